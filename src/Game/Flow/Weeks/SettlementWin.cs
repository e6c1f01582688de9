using Lamplight.Game.Hud;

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
        HideOtherUI();
        TimeSystem.Instance.InitSettlementDataList();
    }

    /// <summary>Panels bear the names of their scripts.</summary>
    void HideOtherUI()
    {
        foreach (var panel in Stage.Objects.Roots)
            if (Others.Contains(panel.Name) && panel.Find("view") is { } open) open.Active = false;
    }
}
