namespace Lamplight.Game.Gate;

/// <summary>A neighbour who can't get rid of somebody, and has heard that there are people here who can.</summary>
public sealed class HelpWanted : GateVisit
{
    const int HeldByPeople = 0, HeldByRobbers = 1; // kinds of places
    static readonly int[] Neighbours = [200, 250, 300, 350];

    public override int CurType => (int)infoType.plotsMis;

    protected override EventData? Wish() => !Game.mapDefData.TryGetValue(coming!.itemId, out var place) ? null : new EventData
    {
        type = infoType.plotsMis, isNormalInfo = false, objId = coming.itemId, actorId = coming.actorId,
        content = place.mapType == HeldByRobbers ? "help_wanted" : IsCaptive(place.endNpc) ? "help_captive" : "help_night",
    };

    /// <summary>Everybody hears who it is that sits in chains.</summary>
    protected override void BringAlong(Client visitor)
    {
        if (visitor.eventData!.content == "help_captive")
            TradeNews.InstanceOrNull?.ShowWoldInfoByBanner(Text("在世界发现被困在角色：") + GUItool.NameOf(Game.mapDefData[coming!.itemId].endNpc));
    }

    /// <summary>A place with more guests than it wants, none too strong for the bunker as it is.</summary>
    public static (int Place, int Asks)? Somewhere()
    {
        var places = Game.mapDefData.Values.Where(NeedsHelp).ToList();
        if (places.Count == 0 || Game.barracks is not { heroList.Count: > 0 }) return null;
        return (Stage.Current.Chance.Pick(places).ID, Stage.Current.Chance.Pick(Neighbours));
    }

    public static bool NeedsHelp(MapData place) => place.mapType switch
    {
        HeldByRobbers => place.diffLevel <= 1 + Game.ResearchLevel / 6,
        HeldByPeople => (place.beginNpc > 0 || IsCaptive(place.endNpc))
            && !(Game.monsterDefData.GetValueOrDefault(place.endMon)?.activeLevel > Game.ResearchLevel),
        _ => false,
    };

    /// <summary>Somebody sits in chains there; nobody who has a bunk here already.</summary>
    public static bool IsCaptive(int hero) => hero > 0 && !Barracks.AllHeroes.Exists(known => known.ID == hero);
}
