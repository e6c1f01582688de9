namespace Lamplight.Game.Flow;

/// <summary>Prepares the end of the week: closes what is open, writes the bills, and hands over to the diary.</summary>
public sealed class SettlementWin : Script
{
    static readonly string[] Others =
    [
        "BatteryPanel", "SciencePanel", "ResearchCenterPanel", "FactoryPanelB", "BarracksPanel", "GreenhousePanel",
        "PowerStationPanel", "InfoPanel", "ExplorePanel", "StorePanel", "CharacterInfoWin", "WarehousePanelB",
        "IllustratedHandbookPanel", "RockControlRoom_Panel", "DialogPanel", "ExploreInfoShowPanel", "ItemInfoWin", "EventShowPanel",
    ];

    public void FlashData(bool isSettlement)
    {
        foreach (var panel in Others) Panels.Find(panel)?.CloseWithAll();
        SettlementManager.Instance.ShowLogAndMisWin(isSettlement);
        TimeSystem.Instance.InitSettlementDataList();
    }
}
