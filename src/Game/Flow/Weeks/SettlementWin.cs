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
        SettlementManager.Instance.ShowLogAndMisWin(isSettlement);
        MainUIPanel.InstanceOrNull?.dayAndDebt?.FlashDay(true);
        foreach (var panel in Others) Panels.Find(panel)?.HideOrShow(false);
        TimeSystem.Instance.InitSettlementDataList();
    }
}
