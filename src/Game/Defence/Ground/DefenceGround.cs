namespace Lamplight.Game.Defence;

/// <summary>The ground before the turret in a battle: eight places for barriers and squads, and the marks that lie on it.</summary>
public sealed class DefenceGround : Manager<DefenceGround>
{
    public List<DefenceBaseSign> defenceBaseSignList = [];
    public SceneObject limetRangeShow = null!; // how far things can be thrown
    public MonAttackSign monAttackSign = null!;

    bool showDefenceBase;

    protected override void Start()
    {
        limetRangeShow.Active = false;
        foreach (var place in defenceBaseSignList) place.Object.Active = false;
        if (HomeBattle.InstanceOrNull is { } battle) battle.WaveBegan += monAttackSign.FlashData;
    }

    /// <summary>The player chooses what shall stand on a place.</summary>
    public bool IsChoosing => defenceBaseSignList.Exists(place => place.defenceSignMood.Exists());

    /// <summary>Something of the player's could still be set on a place.</summary>
    public bool OffersPlaces => defenceBaseSignList.Exists(place => place.Object.Active && place.IsFree);

    /// <summary>Shows the free places, or hides them; none is chosen then. Who has nothing to set there doesn't see them.</summary>
    public void ShowDefenceBase(bool show, bool force)
    {
        show = show && (showDefenceBase || Barriers.AtHand.Any() || Squads.Waiting.Any());
        if (!force && show == showDefenceBase) return;
        showDefenceBase = show;
        foreach (var place in defenceBaseSignList)
        {
            place.Object.Active = show;
            place.OnClick(false);
        }
    }

    /// <summary>While the player has a squad or a barrier in his hand all free places are seen.</summary>
    public void OfferPlaces(bool isCarried)
    {
        foreach (var place in defenceBaseSignList) place.Object.Active = isCarried || showDefenceBase;
    }

    /// <summary>A squad has gone from where it stood.</summary>
    public void Leave(ProjectTeamData team)
    {
        foreach (var place in defenceBaseSignList)
            if (place.curTeam == team) place.Init();
    }

    /// <summary>After the battle: what still stands goes back to the warehouse.</summary>
    public void CleanDefenceBase()
    {
        var standing = defenceBaseSignList.Count(place => place.curDefence.Exists());
        foreach (var place in defenceBaseSignList) place.Clean();
        ShowDefenceBase(false, true);
        if (standing > 0) InfoTipManager.InstanceOrNull?.InsetTopInfoTip(new InfoTipData($"{Text("防御单元返还仓库")}x{standing}", 7, infoTipType.info));
    }

    public void ShowLimitRange(bool show) => limetRangeShow.Active = show;

    /// <summary>The mark of a weapon that is being aimed.</summary>
    public RangeSignUnit CreateRangeUnit(WeaponData weapon)
    {
        var mark = new SceneObject("rangeSign", Object).Add<RangeSignUnit>();
        mark.FlashData(weapon);
        return mark;
    }

    public DefenceUnit CreateDefenceUnit(int id)
    {
        var unit = Stage.Resources.Make("Defence/Ground/DefenceUnit", Object)!.Get<DefenceUnit>()!;
        unit.FlashData(id);
        return unit;
    }
}
