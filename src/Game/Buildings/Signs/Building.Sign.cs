namespace Lamplight.Game.Buildings;

// What the round sign over the room shows.
public partial class Building
{
    /// <summary>Fills the sign; false when the room has nothing to do.</summary>
    public virtual bool ShowOnSign(BuildingSignUnit sign)
    {
        sign.Object.Active = isFactory;
        if (!isFactory) return true;
        if (isDown)
        {
            sign.FlashIcon("roomBroken");
            return true;
        }
        if (processDataDic.GetValueOrDefault(0) is not { } item) return false;
        sign.FlashIcon(item.ID);
        sign.FlashCircleRate(GetItemRate(item));
        return true;
    }

    /// <summary>Its lamps run and its wheels turn.</summary>
    public virtual bool IsBusy => !isFactory || InProuce();

    /// <summary>Somebody can be seen at work; where a crew works, the work itself says so.</summary>
    public virtual bool IsManned => IsBusy || actorList.Count > 0;

    /// <summary>"2/3": how many are free, and of how many.</summary>
    protected static void ShowFree(BuildingSignUnit sign, string icon, int free, int all)
    {
        sign.FlashIcon(icon);
        sign.FlashTip($"{free}/{all}");
    }

    protected void ShowFreeTeams(BuildingSignUnit sign, string icon) =>
        ShowFree(sign, icon, teamList.Count(team => !team.InWork), teamList.Count);
}
