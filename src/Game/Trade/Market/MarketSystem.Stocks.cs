namespace Lamplight.Game.Trade;

// What the world outside holds. Tribes make materials and use up goods; the bunker sells to them and buys from them.
public sealed partial class MarketSystem
{
    const int LastMarketItem = 1074; // what comes after it is no business of the tribes

    /// <summary>A trade: above 0 the bunker has sold, below 0 it has got something from outside.</summary>
    public void DoDeal(int objId, int num)
    {
        needSave = true;
        if (IsGoods(objId)) DealItem(objId, num);
        else DealMat(objId, num);
    }

    void DealMat(int id, float num)
    {
        if (id < 1) return;
        if (matWorldCapcityDic.TryGetValue(id, out var stock))
            matWorldCapcityDic[id] = MathF.Max(MathF.Min(stock + num, matStandardCapcity[id] * Game.MatMarketCapacityRate), 0);
        else Log($"{matWorldCapcityDic.Count} no mat in capcity {id}");
    }

    void DealItem(int id, float num)
    {
        if (itemWorldCapcityDic.TryGetValue(id, out var stock))
            itemWorldCapcityDic[id] = MathF.Min(MathF.Max(stock + num, 0), itemStandardCapcity[id] * Game.ItemMarketCapacityRate);
    }

    /// <summary>What the tribes use up of these goods in a day.</summary>
    void ItemTribeUsed(ItemData item)
    {
        if (item.ID > LastMarketItem) return;
        var used = Game.marketFlashInterval / (item.GetDefCycleByFactory() * 5);
        itemOutputDic[item.ID] = used;
        var usual = used * (item.marketPeriod / Game.marketFlashInterval);
        itemStandardCapcity[item.ID] = usual * (usual > 10 ? 3 : usual > 3 ? 4 : 8);
        if (IsUnlocked(item)) DealItem(item.ID, -used);
    }

    /// <summary>What the tribe that owns this material makes in a day.</summary>
    void MatTribeOutput(MatData mat)
    {
        var made = mat.defCycle > 0 ? Game.marketFlashInterval / mat.defCycle * Game.matOuputMul : 0;
        if (mat.tribe is >= 0 and <= 3 && TribeSystem.InstanceOrNull?.tribeList.ElementAtOrDefault(mat.tribe) is { } tribe)
            made *= tribe.GetMatOuputRate() * 0.01f;
        matStandardCapcity[mat.ID] = Game.GetMaxStoreNumByObjId(mat.ID, false) / 10 * 10;
        matOutputDic[mat.ID] = made;
        if (made > 0) DealMat(mat.ID, made);
    }

    /// <summary>The kinds of factories that are switched on.</summary>
    public static IEnumerable<int> Factories => HomeFieldManager.Instance.GetActivedFactroyList().Select(room => room.ID).Distinct();

    /// <summary>What a factory of this kind can make, whether or not it stands on a line just now.</summary>
    public static IEnumerable<ItemData> GoodsOf(int factory) =>
        Game.itemDefData.Values.Where(item => item.building == factory && IsGoods(item.ID) && IsUnlocked(item));

    /// <summary>Somebody here knows how it is made.</summary>
    public static bool IsUnlocked(ItemData item) => Game.researchCenter is { } centre && centre.Exists() && centre.IsUnlocked(item.ID);
}
