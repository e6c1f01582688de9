namespace Lamplight.Game.Buildings;

// Which goods a factory knows, and which of them are kept from sale.
public partial class Building
{
    /// <summary>Research has taught the bunker something. The factory that makes it gets materials to begin with.</summary>
    public virtual void SetCanUsedItemByResearchCenter(ItemData item)
    {
        if (!item.isActive || item.building != ID) return;
        if (data.lineProcessList.Contains(item.ID) || data.unShelvedItemList.Contains(item.ID)) return;
        data.unShelvedItemList.Add(item.ID);
        needSave = true;
        if (!Game.itemDefData.TryGetValue(item.ID, out var definition)) return;
        var pieces = ID < Ids.drugFactoryID ? 10 : 3;
        foreach (var (material, num) in definition.GetMatDic())
            if (material < 1000) Game.AddObjToWareHouse(material, pieces * num, true);
    }

    bool IsForSale(int itemId) => !data.lockItemList.Contains(itemId);

    /// <summary>What customers may ask for; goods on a line are asked for twice as often.</summary>
    List<int> GoodsForSale() =>
    [
        .. processDisplayList.Select(line => line.curItem).Where(item => item > Open && IsForSale(item)),
        .. data.unShelvedItemList.Where(IsForSale),
    ];

    /// <summary>Something that the next customer will want; 0 when there is nothing.</summary>
    public virtual int GetCanOrderItem() =>
        ID != Ids.campID && GoodsForSale() is { Count: > 0 } goods ? Chance.Pick(goods) : 0;

    /// <summary>Keeps goods from sale, or offers them again.</summary>
    public void OnSetItemLock(int itemId, bool isLock)
    {
        if (!data.unShelvedItemList.Contains(itemId) || data.lockItemList.Contains(itemId) == isLock) return;
        if (isLock)
        {
            data.lockItemList.Add(itemId);
            Game.FlashMissionData(misType.lookGoods, 1, 0);
        }
        else data.lockItemList.Remove(itemId);
        needSave = true;
    }

    /// <summary>Without this one nothing would be left to sell.</summary>
    public bool IsLastUnLockItem(int itemId) =>
        !data.unShelvedItemList.Where(Game.itemDefData.ContainsKey)
            .Concat(processDataDic.Values.OfType<ItemData>().Select(piece => piece.ID).Where(id => id >= 1000))
            .Any(id => id != itemId && IsForSale(id));
}
