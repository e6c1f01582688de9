namespace Lamplight.Game.Buildings;

// What would bring more on the shelves: customers take any of the goods that they see there.
public sealed partial class WareHouse
{
    const int Plenty = 100;

    List<int> Shown => [.. data.saleItemList.Where(item => item > 0).Distinct().OrderBy(MarketSystem.GetObjCurPrice)];

    /// <summary>
    /// What could be sold and lies on no shelf, the dearest first: food, and what a factory makes more of than anybody here can use.
    /// Everything else the bunker may need itself.
    /// </summary>
    public IEnumerable<int> Unshown => Game.wareHouse.warehouseObjDic.Keys.Where(IsSpare).OrderByDescending(MarketSystem.GetObjCurPrice);

    bool IsSpare(int id) => Game.GetObjStoredNum(id) is > 0 and var stored && !data.saleItemList.Contains(id)
        && Game.itemDefData.GetValueOrDefault(id)?.building is { } maker
        && (maker == Ids.foodFactoryID
            || stored > Plenty && HomeFieldManager.Instance.GetBuildingsByID(maker).Exists(room => room.data.lineProcessList.Contains(id)));

    /// <summary>Something for an empty shelf, dearer than most of what lies on the others.</summary>
    public int? WorthShowing => Game.researchCenter?.SaleUnitIsActived() == true && data.saleItemList.Exists(item => item < 1)
        && Unshown.FirstOrDefault() is > 0 and var best && Game.GetObjStoredNum(best) >= FewLeft
        && MarketSystem.GetObjCurPrice(best) > Shown.Select(MarketSystem.GetObjCurPrice).DefaultIfEmpty().Average() ? best : null;

    /// <summary>Lies there among much dearer things, of which there is plenty.</summary>
    public int? TooCheap => Shown is [var cheapest, .. { Count: > 0 } others] && others.Sum(Game.GetObjStoredNum) > Plenty
        && 2 * MarketSystem.GetObjCurPrice(cheapest) < others.Average(MarketSystem.GetObjCurPrice) ? cheapest : null;
}
