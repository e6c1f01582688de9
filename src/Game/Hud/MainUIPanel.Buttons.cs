namespace Lamplight.Game.Hud;

// The buttons to all other screens.
public sealed partial class MainUIPanel
{
    public Button zoomBut_ = null!, storeBut = null!, characterBut = null!, SCBut = null!, wareHouseBut = null!,
        worldBut = null!, exploreBut = null!, infoBut = null!, manualClickBut = null!, settingBut = null!, rankBut = null!;
    /// <summary>The readouts that open a window when tapped.</summary>
    public Button coinBut = null!, diamondBut = null!, popularityBut = null!, oxygenBut = null!, foodBut = null!,
        hygienicBut = null!, powerBut = null!;

    /// <summary>Which panel a button opens. It is found by its name, so that a button waits for a panel that doesn't stand yet.</summary>
    (Button Button, string Panel)[] Doors =>
    [
        (storeBut, "StorePanel"), (diamondBut, "StorePanel"), (characterBut, "CharacterPanel"), (SCBut, "SciencePanel"),
        (wareHouseBut, "WarehousePanel"), (worldBut, "ExplorePanelB"), (exploreBut, "ExplorePanel"), (infoBut, "InfoPanel"), (rankBut, "RankPanel"),
        (settingBut, "GameSettingPanel"), (powerBut, "PowerStationPanel"),
    ];

    void WireButtons()
    {
        foreach (var (button, panel) in Doors) button.Click = () => Panels.Open(panel);
        storeBut.Click = () => OpenAndReadSign("StorePanel", sign: 0);
        infoBut.Click = () => OpenAndReadSign("InfoPanel", sign: 1);
        exploreBut.Click = () => ExplorePanel.Instance.FlashByExploreBut();
        (exploreBut.Enabled, exploreBut.Why) = (() => ExplorePanel.Why.Length == 0, () => ExplorePanel.Why);
        exploreBut.Lead = LeadToLookout;
        zoomBut_.Click = () => CamContrallor.Instance.Zoom();
        manualClickBut.Click = OnShowManulClickInfo;
        saveBut.Click = SaveGame;
        callClientBut.Click = OnAskLostClient;
        callClientBut.Tip = () => Customers.HasBadWeather ? string.Format(Text("tip_call_in_weather"), Customers.CustomersPerCall)
            : Text(callClientBut.tip);
        // Without a shop nobody sells water; where it comes from is worth knowing all the more.
        if (!Panels.Stands("StorePanel")) diamondBut.Click = () => OnShowMainUnitInfo(MainUIInfoShowWin.Water);
        coinBut.Click = () => OnShowMainUnitInfo(MainUIInfoShowWin.Coins);
        popularityBut.Click = () => OnShowMainUnitInfo(MainUIInfoShowWin.Popularity);
        oxygenBut.Click = () => OnShowMainUnitInfo(MainUIInfoShowWin.Oxygen);
        foodBut.Click = () => OnShowMainUnitInfo(MainUIInfoShowWin.Food);
        hygienicBut.Click = () => OnShowMainUnitInfo(MainUIInfoShowWin.Drugs);
    }

    /// <summary>Without power in the airship nobody can see where to go.</summary>
    static bool LeadToLookout()
    {
        if (!Airships.KnowsFarSight) return false;
        HomeFeitingPanel.Instance.FlashData(Airships.Instance.feiting);
        return true;
    }

    void OpenAndReadSign(string panel, int sign)
    {
        Panels.Open(panel);
        signList[sign].Active = false;
    }

    /// <summary>Buttons to rooms of the house that aren't furnished yet stay out of sight.</summary>
    public void ShowOnlyWhatStands()
    {
        exploreBut.Active = ExplorePanel.IsKnown;
        foreach (var (button, panel) in Doors)
            if (button.Parent != topInfoWin.Object && !Panels.Stands(panel)) button.Active = false;
        CloseRanks();
    }

    /// <summary>The buttons below stand side by side, whichever are still missing. Six of them are a little narrower.</summary>
    void CloseRanks()
    {
        const float Left = -527, Room = 830, Gap = 8, Widest = 158, Edge = 10;
        Button[] row = [characterBut, SCBut, wareHouseBut, worldBut, exploreBut, storeBut];
        var shown = row.Where(button => button.Active).ToList();
        var width = MathF.Min(Widest, (Room + Gap) / shown.Count - Gap);
        foreach (var (place, button) in shown.Index())
        {
            (button.size.X, button.At) = (width, new(Left + width / 2 + place * (width + Gap), 0));
            button.Object.GetBelow<Label>()!.size.X = width - Edge;
        }
    }

    void OnShowManulClickInfo() => InfoTipManager.Instance.OnShowInfoDetail("手动点击",
        "对于正在生产或工作的建筑，有时候也可以通过手动点击的方式加速相关的进程。\n各类工厂：点击一次减少一秒生产时间。\n"
        + "种植场：作物生长时点击一次减少一秒生长时间。成熟后，点击一次进行一些收割\n分拣厂，熔炼场：点击一次减少一秒生产时间。\n"
        + "科研中心：点击一次减少一秒研究时间。");

    /// <summary>Explains a value of the display, or opens the window in which a supply is set.</summary>
    public void OnShowMainUnitInfo(int unitType) => MainUIInfoShowWin.Instance.FlashData(unitType);
}
