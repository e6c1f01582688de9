namespace Lamplight.Game.State;

// What a new game begins with.
public sealed partial class GameInfo
{
    // The stock, in the order in which it is carried in. What isn't forced needs room.
    static readonly (int Id, int Num, bool Force)[] StartingStock =
    [
        (1, 8, true), (2, 7, true), (Ids.mineA, 20, true), (Ids.mineB, 15, false), (21, 100, true), (Ids.zombieClipID, 50, true),
        (Ids.foodId, 5, true), (Ids.exploreWeaponId, 30, true), (Ids.powerEngerIdA, 100, true), (Ids.soldierTool, 20, true), (1140, 200, true),
        (1150, 100, true), (1081, 40, true),
    ];

    /// <summary>Happens once in a store; the start screen empties the store for a new game.</summary>
    public void InitNewGameData()
    {
        if (Stage.Store.Has("initGameData")) return;
        (curCoinNum, curdiamond, curPopularity) = (0, 0, 100);
        curPowerId = Ids.powerEngerIdA;
        (curFoodId, curFoodNum) = (Ids.foodId, 70);
        (curDrugId, curDrugNum) = (Ids.drugId, 50);
        AddObjToWareHouse(Ids.drugId, 50, false);
        OnSetAutoAddOxygen(0.7f);
        OnSetAutoAddFoodRate(0.7f);
        OnSetAutoAddHygienicRate(0.7f);
        Run(InitOriBuildings());
        Stage.Store.Set("initGameData", 1);
    }

    IEnumerable<Wait> InitOriBuildings()
    {
        yield return Seconds(0.1f);
        wareHouse.warehouseObjDic[Ids.enengyID] = 30;
        foreach (var (id, num, force) in StartingStock) AddObjToWareHouse(id, num, force);
        TimeSystem.Instance.zombieBattleDay = 146;
        wareHouse.warehouseObjDic[Ids.powerEngerIdA] = 25;
        GetOxygenLastRate();
        curOxygenV = maxOxygenCapacity;
        if (battery.Exists()) battery.data.dateStamp = Ids.batteryID;
        if (researchCenter.Exists()) researchCenter.data.dateStamp = Ids.reseachCenterID;
        if (HomeFieldManager.InstanceOrNull?.powerStation is { } station) station.data.curCapacityV = 15000;
        SaveUserData(ArchiveInfo.Running);
        researchCenter?.SaveCurData(ArchiveInfo.Running);
    }
}
