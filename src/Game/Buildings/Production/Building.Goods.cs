namespace Lamplight.Game.Buildings;

// Which goods a factory knows, and which of them are kept from sale.
public partial class Building
{
    /// <summary>Everything it can make, as far as research has come.</summary>
    public IEnumerable<int> KnownGoods => MarketSystem.GoodsOf(ID).Select(item => item.ID);

    bool IsForSale(int itemId) => !data.lockItemList.Contains(itemId);

    /// <summary>What customers may ask for; goods on a line are asked for twice as often.</summary>
    List<int> GoodsForSale() =>
    [
        .. processDisplayList.Select(line => line.curItem).Where(item => item > Open && IsForSale(item)),
        .. KnownGoods.Where(IsForSale),
    ];

    /// <summary>Whoever has ordered this can still have it.</summary>
    public virtual bool Offers(int itemId) => IsForSale(itemId);

    /// <summary>Something that the next customer will want; 0 when there is nothing.</summary>
    public virtual int GetCanOrderItem() =>
        ID != Ids.campID && GoodsForSale() is { Count: > 0 } goods ? Chance.Pick(goods) : 0;

    /// <summary>What lies on its shelves and was made in one of these factories.</summary>
    public List<int> WaresFrom(params int[] factories) =>
        data.saleItemList.FindAll(id => Game.itemDefData.TryGetValue(id, out var item) && factories.Contains(item.building));

    /// <summary>Keeps goods from sale, or offers them again. What is kept comes off the shelves, and no tribe asks for it.</summary>
    public void OnSetItemLock(int itemId, bool isLock)
    {
        if (data.lockItemList.Contains(itemId) == isLock || !KnownGoods.Contains(itemId)) return;
        needSave = true;
        if (!isLock)
        {
            data.lockItemList.Remove(itemId);
            return;
        }
        data.lockItemList.Add(itemId);
        foreach (var shop in HomeFieldManager.Instance.GetWarehouseList().OfType<WareHouse>()) shop.ClearShelvesOf(itemId);
        Deeds.Tell(Deed.KeptBack, about: itemId);
    }

    /// <summary>Without this one nothing would be left to sell.</summary>
    public bool IsLastUnLockItem(int itemId) => !KnownGoods.Any(id => id != itemId && IsForSale(id));
}
