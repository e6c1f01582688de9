namespace Lamplight.Game.State;

// Goods of the bunker and of the rocket's hold. Coins, pure water and power can be asked for here as well.
public sealed partial class GameInfo
{
    Every fullStoreNotice = new(30);

    /// <summary>
    /// Adds goods and says how many came in. What was bought, found or given comes in by force; what is made here waits
    /// for room.
    /// </summary>
    public int AddObjToWareHouse(int objId, int num, bool force)
    {
        if (IsKeptElsewhere(objId, num)) return num;
        if (objId != Ids.honorID && IsOverWareHouse())
        {
            if (fullStoreNotice.Due()) InfoTipManager.Tell(Text("地堡所有仓储空间已满"), infoTipType.warning, seconds: 15);
            if (!force) return 0;
        }
        var old = GetObjStoredNum(objId);
        var wanted = (int)Math.Min((long)old + num, int.MaxValue);
        var now = force ? wanted : Math.Max(old, Math.Min(wanted, GetMaxStoreNumByObjId(objId, false)));
        wareHouse.warehouseObjDic[objId] = now;
        Deeds.Tell(Deed.Stored, now - old, objId);
        return now - old;
    }

    /// <summary>Takes goods; asking for more than there is takes all.</summary>
    public void SubObjFormWareHouse(int objId, int num)
    {
        if (IsKeptElsewhere(objId, -num)) return;
        if (!wareHouse.warehouseObjDic.TryGetValue(objId, out var held)) Notices.ShowLine(Notices.lackMat);
        else
        {
            wareHouse.warehouseObjDic[objId] = (int)Math.Max(held - Math.Abs((long)num), 0);
        }
    }

    /// <summary>Purses and power stations keep their own; what is added or taken goes there.</summary>
    bool IsKeptElsewhere(int objId, int change)
    {
        switch (objId)
        {
            case Ids.coinID: AddOrSubCoin(change); return true;
            case Ids.diamondID: AddOrSubDiamond(change); return true;
            case Ids.luckyCoinID: AddOrSubLuckCoin(change); return true;
            case Ids.electricID: powerStation?.AddOrSubCapcity(change); return true;
            default: return false;
        }
    }

    public int GetObjStoredNum(int objId) => objId switch
    {
        Ids.coinID => curCoinNum,
        Ids.diamondID => curdiamond,
        Ids.luckyCoinID => curLuckyCoin,
        Ids.electricID => (int)(powerStation?.GetCurCapcity() ?? 0),
        _ => wareHouse.warehouseObjDic.GetValueOrDefault(objId),
    };

    /// <summary>What all warehouses hold together.</summary>
    public int GetTotalStoreByWarehouseList() =>
        3000 + (HomeFieldManager.InstanceOrNull?.GetWarehouseList().Sum(house => house.data.GetStoreV(false)) ?? 0);

    /// <summary>
    /// All goods that lie in the warehouses. Money takes no room, neither the bunker's nor the living area's, nor does what
    /// has room of its own.
    /// </summary>
    public int GetHasedGoodsCapcity()
    {
        var held = 0;
        foreach (var (id, num) in wareHouse.warehouseObjDic)
            if (id is not (Ids.coinID or Ids.honorID)) held += Math.Max(0, num - OwnRoomOf(id, GetGrowLvByObjId(id)));
        return held;
    }

    /// <summary>So many pieces lie on taller shelves, or as food in the larder.</summary>
    int OwnRoomOf(int id, int shelves) =>
        (shelves > 0 ? shelves * GetStepMaxNum(id) : 0) + (id == Ids.foodId ? GetMaxFoodStoriedV() : 0);

    /// <summary>
    /// What grows and what is sorted leaves a tenth free, for goods that people need. Only what is scarce always finds a corner: a
    /// larger warehouse is built of scrap, and a store full of potatoes mustn't keep that out.
    /// </summary>
    public bool HasRoomForHarvest(int material)
    {
        var total = GetTotalStoreByWarehouseList();
        return GetHasedGoodsCapcity() < .9f * total
            || GetObjStoredNum(material) < Math.Max(Scarce * total, OwnRoomOf(material, GetGrowLvByObjId(material)));
    }

    const float Scarce = .05f;

    public bool IsOverWareHouse() => GetHasedGoodsCapcity() > GetTotalStoreByWarehouseList();

    /// <summary>How many of one thing fit in, now or with one more level of its shelf.</summary>
    public int GetMaxStoreNumByObjId(int id, bool isNext)
    {
        if (id < 0) return 0;
        if (id == Ids.electricID) return (int)(powerStation?.GetMaxCapcity() ?? 0); // in the power stations
        var total = GetTotalStoreByWarehouseList();
        return (total < 100 ? 50 : total / 2) + OwnRoomOf(id, GetGrowLvByObjId(id) + (isNext ? 1 : 0));
    }

    int GetStepMaxNum(int id) =>
        matDefData.TryGetValue(id, out var mat) ? mat.stepMaxNum
        : itemDefData.TryGetValue(id, out var item) ? item.stepMaxNum
        : 0;

    public int GetGrowLvByObjId(int id) => wareHouse.objCacityLevelDic.GetValueOrDefault(id);

    public void GrowObjCapcity(int id) => wareHouse.objCacityLevelDic[id] = GetGrowLvByObjId(id) + 1;

    /// <summary>What would fill the new room is worth ten times as much. 0 for what needs no shelf, such as pure water.</summary>
    public int GetGrowCostByObjId(int id)
    {
        var price = matDefData.TryGetValue(id, out var mat) ? mat.defPrice : itemDefData.TryGetValue(id, out var item) ? item.defPrice : 0;
        return GetStepMaxNum(id) * price / 10;
    }

    public void AddObjToRocket(int objId, int num)
    {
        if (objId == Ids.coinID) return;
        wareHouse.rocketWarehouseObjDic[objId] = wareHouse.rocketWarehouseObjDic.GetValueOrDefault(objId) + num;
    }

    public int GetTotalStoreByRocket()
    {
        var store = RocketManager.Instance.totalStoreV;
        return store + UserData.periodNum * (store / 2);
    }

    public int GetRocketHasedGoodsCapcity() =>
        wareHouse.rocketWarehouseObjDic.Where(entry => entry.Key != Ids.coinID).Sum(entry => entry.Value);
}
