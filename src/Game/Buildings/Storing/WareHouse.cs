namespace Lamplight.Game.Buildings;

/// <summary>Stores what the bunker owns and sells from its shelves, by itself if the player wants it so.</summary>
public sealed partial class WareHouse : Building, ICallsCustomers
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.goods, unitClickType.callClient];

    public override bool ShowsAuto => true;
    protected override bool HasQueue => true;
    protected override int MostInLine => maxWaitOrderNum + LineKeepers.MostMore;
    protected override int LongestQueue => maxWaitOrderNum + LineKeepers.MorePlaces;
    protected override IEnumerable<Gain> OwnGains =>
        [new(Text("容量"), data.GetStoreV(false).ToString(), Plus(data.GetStoreV(true) - data.GetStoreV(false)))];

    public const int FewLeft = 10;

    public SceneObject? saleObjUnit; // the shelves that customers see

    protected override bool SwitchesItself => true;
    protected override bool HasWork => data.hasBuilded;
    protected override bool SendsCustomersAwayWhenOff => true;

    public override void Init()
    {
        base.Init();
        ActiveSaleUnits();
    }

    /// <summary>Research opens the shelves.</summary>
    public void ActiveSaleUnits()
    {
        if (saleObjUnit.Exists()) saleObjUnit.Active = Game.researchCenter is { } centre && centre.Exists() && centre.SaleUnitIsActived();
    }

    public override void BuildingProcess()
    {
        if (ServesItself) ReceiveOrderByAuto();
    }

    /// <summary>Goods on the shelves that are nearly sold out.</summary>
    public IEnumerable<int> Scarce => data.saleItemList.Where(item => item > 999 && Game.GetObjStoredNum(item) < FewLeft);

    /// <summary>Who stands at the counter for something that is there, and only waits for a tap.</summary>
    public IEnumerable<ActorBase> ReadyToPay => ServesItself ? [] : waitPersonDic.Keys.Where(customer =>
        customer.Exists() && customer is { actionState: ActionState.waitForOrder, curOrder: { } order }
            && Game.GetObjStoredNum(order.itemId) >= order.num);

    /// <summary>Something on the shelves is really there.</summary>
    public bool HasStock => data.saleItemList.Exists(item => item > 0 && Game.GetObjStoredNum(item) > 0);

    public override bool HaveGoodForSale() => data.saleItemList.Exists(item => item > 0);

    /// <summary>As long as nothing lies on the shelves, customers wait for what they came for.</summary>
    public override bool Offers(int itemId) => data.saleItemList.Contains(itemId) || !HaveGoodForSale();

    public override int GetCanOrderItem() =>
        data.saleItemList.Where(item => item > 0).Distinct().ToList() is { Count: > 0 } goods ? Chance.Pick(goods) : 0;

    /// <summary>Puts goods on a shelf, or clears it.</summary>
    public void SetSaleGoods(int itemId, bool isShelved, int index)
    {
        if (index < 0 || index >= data.saleItemList.Count) return;
        data.saleItemList[index] = isShelved ? itemId : -1;
        needSave = true;
        if (!isShelved) return;
        // Who puts it there wants to sell it, whatever was said before.
        foreach (var maker in HomeFieldManager.Instance.GetAllBuilding()) maker.OnSetItemLock(itemId, false);
        Deeds.Tell(Deed.Shelved, about: itemId);
    }

    public void ClearShelvesOf(int itemId)
    {
        for (var shelf = 0; shelf < data.saleItemList.Count; shelf++)
            if (data.saleItemList[shelf] == itemId) SetSaleGoods(-1, false, shelf);
    }

    /// <summary>Stored power for one radio call.</summary>
    public int GetCallCost() => 100 * Customers.WaterForCall;

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        var (state, colour) = !turnOnPower ? ("关闭", Faint) : data.isSale ? ("售卖", Tones.Amber) : ("禁售", Faint);
        sign.FlashIcon("shop");
        sign.FlashTip(Text(state), colour);
        return true;
    }

    static readonly Colour Faint = new(0.8f, 0.8f, 0.8f, 0.7f);
}
