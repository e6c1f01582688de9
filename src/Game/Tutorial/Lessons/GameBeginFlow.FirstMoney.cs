namespace Lamplight.Game.Tutorial;

// Power, research, and the first money.
public sealed partial class GameBeginFlow
{
    IEnumerable<Wait> SpeedUpPowerStation()
    {
        yield return Run(Say("mulPowerStationChatList"));
        var station = Home.powerStation;
        SlideTo(station);
        yield return Run(Lead(() => station is not { data.isMulSpeed: false } || Only<PowerStationPanel>.OrNull is { IsOpen: true },
            () => ButtonOf(station, 1)));
    }

    /// <summary>The warehouse first: only there can anything be sold.</summary>
    IEnumerable<Wait> FirstResearch()
    {
        yield return Run(Say("firstResearchChatListA"));
        SlideTo(Game.researchCenter);
        if (Game.FindScience((int)scienceType.buildingActive, Ids.wareHouseID) is { } warehouse) yield return Run(LeadToResearch(warehouse));
    }

    /// <summary>Six people who have seen the lamp, and something to sell them.</summary>
    IEnumerable<Wait> FirstSale()
    {
        Home.CreateFirstClient();
        yield return Run(Say("firstClientSaleChatListA"));
        if (Room(Ids.wareHouseID) is not WareHouse warehouse) yield break;
        SlideTo(warehouse);
        warehouse.TurnOnPower = true;
        yield return Run(LeadToShelf());
        yield return Run(Lead(() => Only<WarehousePanelB>.OrNull is not { IsOpen: true }, () => In<WarehousePanelB>(panel => panel.closeBut)));
        yield return Run(Lead(() => TimeSystem.Instance.WeekTakings > 0, () => FirstInLine(warehouse)));
    }

    /// <summary>Somebody stands at the counter, and a tap would sell. False if nobody does.</summary>
    public bool ShowWaitingCustomer(Building shop)
    {
        if (FirstInLine(shop) is not { } bubble) return false;
        ClearView();
        SlideTo(shop);
        ShowFingerForObj(bubble, hold: true);
        return true;
    }

    /// <summary>The bubble of the first one to whom a tap would sell.</summary>
    static SceneObject? FirstInLine(Building? shop) =>
        (shop as WareHouse)?.ReadyToPay.Select(customer => customer.moodUnit).FirstOrDefault(bubble => bubble.Exists())?.Object;
}
