namespace Lamplight.Game.Gate;

/// <summary>Somebody has heard that there are free beds in the managers' house.</summary>
public sealed class JobSeeker : Visit
{
    const int Sergeant = 907;
    static readonly List<int> Kinds = [901, 902, 903, 904, 905, 906, Sergeant, 908];

    /// <summary>Whoever has heard of a free post knows that trade.</summary>
    List<int> Trades => coming is { actorId: > 0 } called ? [called.actorId] : Kinds.FindAll(Knows);

    /// <summary>The sergeant only comes where there are heroes to shout at.</summary>
    public static bool Knows(int trade) => Kinds.Contains(trade) && (trade != Sergeant || Game.barracks != null);

    public override int CurType => (int)infoType.askForJob;

    public override InfoTipData Announce(RandomEvent coming) =>
        TopTip("有人发布求职信息", "有人急需一份能糊口的工作，已经游荡了很久，近期可能会到达这块区域。", "askJob", coming.delayTime + 5);

    public static List<Building> HousesWithBeds() =>
        Home.GetActivedBuildingListByID(Ids.adminHouseID).FindAll(house => house.actorList.Count < house.data.GetMaxActorNum());

    protected override IEnumerable<Wait> Come()
    {
        if (HousesWithBeds() is { Count: > 0 } houses) RandomSystem.Instance.CallActorByBuilding(Trades, Chance.Pick(houses), 1, false);
        yield break;
    }
}
