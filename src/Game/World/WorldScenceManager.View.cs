namespace Lamplight.Game.World;

// The player looks at the country, or at the bunker.
public sealed partial class WorldScenceManager
{
    const int HomeMusic = 0, MapMusic = 20;

    /// <summary>Everything that is only there to be seen: land, homes, squares, and the eye over them.</summary>
    public SceneObject? country;

    /// <summary>Everybody who can be seen and tapped.</summary>
    public IEnumerable<MapUnit> Units => Everybody.Where(unit => unit.Object.Active);

    IEnumerable<MapUnit> Everybody => worldArmyList.Where(army => !army.data.inGarrison).Concat<MapUnit>(worldFeitingUnitList).Concat(Strangers)
        .Concat(worldStrongpointUnitList).Concat(tribeStrongpointUnitList).Concat(worldTribeList)
        .Concat(worldTribeList.Select(home => home.camps).Where(camps => camps.IsShown)).Concat(RaidOnItsWay);

    IEnumerable<MapUnit> RaidOnItsWay => country?.GetBelow<RaidHorde>() is { IsComing: true } horde ? [horde] : [];

    /// <summary>The orders that float over armies and airships.</summary>
    public void PutOrdersAway()
    {
        foreach (var traveller in worldArmyList.Concat<MapTraveller>(worldFeitingUnitList)) traveller.ShowOrHideMood(false);
    }

    public void ShowWorld(bool showWorld)
    {
        GameInfo.Instance.InHome = !showWorld;
        country?.Active = showWorld;
        HomeWeatherManager.InstanceOrNull?.sky?.Enabled = !showWorld;
        MainUIPanel.InstanceOrNull?.moodG.Active = !showWorld;
        HomeFieldManager.InstanceOrNull?.PlayBgAudioByType(showWorld ? MapMusic : HomeMusic);
        if (showWorld) WorldCamContral.InstanceOrNull?.SetInitPos();
        else PutOrdersAway();
    }
}
