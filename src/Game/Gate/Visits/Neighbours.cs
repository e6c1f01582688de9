namespace Lamplight.Game.Gate;

/// <summary>
/// Somebody from the town looks in when the lamp has burned low: with air cans, water, fuel and a meal, and with people who
/// look for work where nobody is left to do it. So no bunker stands still for ever.
/// </summary>
public sealed class Neighbours : Visit
{
    const int Carrier = 480;

    static readonly (int Id, int Num)[] Basket = [(Ids.foodId, 20), (Ids.powerEngerIdA, 10), (Ids.drugId, 5)];
    const int Coins = 1500, Water = 3;

    protected override IEnumerable<Wait> Come()
    {
        Notice("neighbours_come");
        if (Visitors.CreatClient(Carrier, null) is { } neighbour)
        {
            neighbour.FillBag(-1);
            neighbour.TransState(ActionState.goTalkWithPlayer);
            yield return Seconds(20);
            if (neighbour.Exists())
            {
                neighbour.Say("neighbours_say");
                yield return Seconds(3);
                neighbour.TransState(ActionState.leave);
            }
        }
        Game.AddOrSubCoin(Coins);
        Game.AddOrSubDiamond(Water);
        foreach (var (id, num) in Basket) Game.AddObjToWareHouse(id, num, true);
        Notice("neighbours_gift");
        SendWhoLooksForWork();
    }

    static void SendWhoLooksForWork()
    {
        if (RandomSystem.InstanceOrNull is not { } events) return;
        var staff = AdminstorManager.Instance;
        if (staff.crewDataList.Count == 0 && Home.GetActivedBuildingListByID(Ids.trainRoomID) is [var room, ..])
            events.CallActorByBuilding([Ids.stoneAndSteamWorkerID], room, 1, false);
        if (staff.adminstorDataList.Count == 0) events.ActiveAdminAskJobByObjId(-1);
    }

    void Notice(string key) =>
        InfoTipManager.Tell(Text(key), infoTipType.gather, seconds: 20, Home.researchCenter.Exists() ? Home.researchCenter.Position : default);
}
