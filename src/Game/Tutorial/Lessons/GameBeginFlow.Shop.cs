namespace Lamplight.Game.Tutorial;

// The shop in three short lessons: more on the shelves, selling by itself, and calling customers.
public sealed partial class GameBeginFlow
{
    IEnumerable<Wait> FillShelves()
    {
        if (Room(Ids.wareHouseID) is not { } shop) yield break;
        yield return Run(Say("shelvesChatList"));
        var shown = Shelved(shop);
        yield return Run(Lead(() => Shelved(shop) > shown || !Game.wareHouse.warehouseObjDic.Keys.Any(id => IsForSale(id, shop.data)),
            () => In<WarehousePanelB>(GoodsToShelve),
            () => Only<WarehousePanelB>.OrNull is { IsOpen: true } ? null : ButtonOf(shop, 1)));

        static int Shelved(Building shop) => shop.data.saleItemList.Count(id => id > 0);
    }

    /// <summary>The switch of something that could be sold and isn't.</summary>
    static Widget? GoodsToShelve(WarehousePanelB panel) => panel.sections.Object.All<MatUnit>()
        .FirstOrDefault(cell => IsForSale(cell.id, panel.data))?.saleBut;

    /// <summary>
    /// Food that is there and on no shelf yet, and what a factory makes more of than anybody here can use. Everything else the
    /// bunker may need itself.
    /// </summary>
    static bool IsForSale(int id, BuildingData shop) => Game.GetObjStoredNum(id) is > 0 and var stored && !shop.saleItemList.Contains(id)
        && Game.itemDefData.GetValueOrDefault(id)?.building is { } maker
        && (maker == Ids.foodFactoryID || stored > Plenty && Home.GetBuildingsByID(maker).Exists(room => room.data.lineProcessList.Contains(id)));

    const int Plenty = 100;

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
