namespace Lamplight.Game.Tutorial;

// The shop in three short lessons: more on the shelves, selling by itself, and calling customers.
public sealed partial class GameBeginFlow
{
    IEnumerable<Wait> FillShelves() => Room(Ids.wareHouseID) is WareHouse shop ? Teach("shelvesChatList", () => LeadToFreeShelf(shop)) : [];

    /// <summary>To whoever waits at the counter; else to the goods that should lie on a shelf, or no longer.</summary>
    IEnumerable<Wait> LeadToBetterSales(WareHouse shop) =>
        shop.ReadyToPay.Any() ? LeadToSale()
        : shop.WorthShowing == null && shop.TooCheap is { } cheap
            ? LeadToSwitch(shop, panel => SwitchOf(panel, cheap), () => !shop.data.saleItemList.Contains(cheap))
            : LeadToFreeShelf(shop);

    /// <summary>To the switch of something that could be sold and isn't.</summary>
    IEnumerable<Wait> LeadToFreeShelf(WareHouse shop)
    {
        var shown = Shelved();
        return LeadToSwitch(shop, GoodsToShelve, () => Shelved() > shown || !shop.Unshown.Any());

        int Shelved() => shop.data.saleItemList.Count(id => id > 0);
    }

    IEnumerable<Wait> LeadToSwitch(WareHouse shop, Func<WarehousePanelB, Widget?> way, Func<bool> done) => Lead(done,
        () => In(way),
        () => Only<WarehousePanelB>.OrNull is { IsOpen: true } ? null : ButtonOf(shop, 1));

    static Widget? GoodsToShelve(WarehousePanelB panel) => SwitchOf(panel, panel.building.Unshown.FirstOrDefault());

    /// <summary>What puts these goods on a shelf, or takes them off.</summary>
    static Widget? SwitchOf(WarehousePanelB panel, int goods) =>
        panel.sections.Object.All<MatUnit>().FirstOrDefault(cell => cell.id == goods)?.saleBut;

    IEnumerable<Wait> SellAlone() => Room(Ids.wareHouseID) is { data.isAuto: true } ? [] : Teach("autoSaleChatList", () => Lead(
        () => Room(Ids.wareHouseID) is not { data.isAuto: false },
        () => In<WarehousePanelB>(panel => panel.autoBut),
        () => ButtonOf(Room(Ids.wareHouseID), 1)));

    /// <summary>The shelves are full and nobody stands there: a call brings customers. False if none would come.</summary>
    public bool ShowCall()
    {
        if (MainUIPanel.InstanceOrNull is not { CanCall: true } display || Customers.Instance.callLotsClientNum > 0
            || Home.GetCanDealBuildingList().Count == 0) return false;
        ClearView();
        ShowFingerForUI(display.callClientBut, hold: true);
        return true;
    }

    /// <summary>As soon as there is a button for it. Whoever has used up today's free calls has found it alone.</summary>
    IEnumerable<Wait> CallCustomers() => Teach("callClientChatList", () => MainUIPanel.InstanceOrNull is { freeAskNum: < 1 } ? [] : LeadToCall());

    /// <summary>To the radio; but as long as nobody else fits into the queue, to somebody who can be served.</summary>
    IEnumerable<Wait> LeadToCall()
    {
        var calls = Customers.Instance.callLotsClientNum;
        return Lead(() => Customers.Instance.callLotsClientNum > calls,
            () => Home.GetCanDealBuildingList().Count == 0 ? FirstInLine(Room(Ids.wareHouseID)) : null,
            () => MainUIPanel.InstanceOrNull?.callClientBut.Object);
    }
}
