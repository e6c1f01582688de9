namespace Lamplight.Game.Buildings;

/// <summary>Under a research about steam: what the pipes cost, and the button that sends a crew to lay them.</summary>
public sealed class PipeOrder : Script
{
    public Label steamTitle = null!;
    public PriceLine steamBuildingCostLabel = null!, steamMatLabel = null!;
    public Button callWorkerBut = null!;

    static SteamManager? Pipes => SteamManager.InstanceOrNull;

    protected override void Awake()
    {
        callWorkerBut.Click = OnCallWorkerToBuildingSteam;
        callWorkerBut.Enabled = () => Pipes is { inBuilding: false } pipes && pipes.Price.CanPay();
        callWorkerBut.Why = () => Pipes is not { inBuilding: false } pipes ? Text("steam_in_work") : pipes.Price.WhyInShort();
        callWorkerBut.Lead = () => Pipes is { inBuilding: false } pipes && pipes.Price.LeadToLacking();
    }

    public void Show(ScienceData research)
    {
        Object.Active = IsAboutSteam(research.ID) && (Pipes?.CanUpgrade == true || Pipes?.inBuilding == true);
        if (!Object.Active) return;
        steamTitle.text = Text(Pipes!.steamLevel == 0 ? "建造蒸汽管道，以充分利用蒸汽能量。" : "升级到超级蒸汽模式，可使用强化蒸汽进行特殊加工。");
        var price = Pipes.Price.Parts;
        steamBuildingCostLabel.Show(price[0]);
        steamMatLabel.Show(price[1]);
    }

    static bool IsAboutSteam(int research) => (scienceType)research is scienceType.powerSteam || RunsOnSteam(research);

    /// <summary>It teaches a factory what to do with steam, and is worth nothing without pipes.</summary>
    internal static bool RunsOnSteam(int research) => (scienceType)research is >= scienceType.superProduce_102 and <= scienceType.superProduce_106;

    void OnCallWorkerToBuildingSteam()
    {
        if (Pipes?.UpGradeSteamSys() != true) return;
        Notices.ShowTip(Text("维修信息发布成功"));
        UICameraManager.Instance.HidePanels();
    }
}
