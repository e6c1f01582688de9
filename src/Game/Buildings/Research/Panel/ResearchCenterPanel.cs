namespace Lamplight.Game.Buildings;

/// <summary>
/// Switches the research centre on for the first time, and shows what each of its levels brings. Staff and researches have
/// screens of their own.
/// </summary>
public sealed class ResearchCenterPanel : PanelBase<ResearchCenterPanel>
{
    public ActiveRCWin activeRCWin = null!;
    public RCUpgradeWin RCUpgradeWin = null!;

    protected override bool KeepsPace => true;

    protected override void Start() => view.Get<Widget>()!.Back = OnExit;

    public override void FlashData() => ShowActiveWin();
    public override void FlashDataAdmin(Building building) => ShowActiveWin();

    public void ShowActiveWin() => Open(activeRCWin, activeRCWin.FlashData);
    public void ShowUpgrade() => Open(RCUpgradeWin, RCUpgradeWin.FlashData);

    void Open(Script window, Action fill)
    {
        (activeRCWin.Object.Active, RCUpgradeWin.Object.Active) = (window == activeRCWin, window == RCUpgradeWin);
        fill();
        base.FlashData();
    }

    public override void OnExit()
    {
        base.OnExit();
        if (GameInfo.Instance.researchCenter is { } centre && centre.Exists()) centre.needSave = true;
    }
}
