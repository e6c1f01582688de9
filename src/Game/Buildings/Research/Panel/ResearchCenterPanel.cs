namespace Lamplight.Game.Buildings;

/// <summary>
/// Switches the research centre on for the first time, shows what each of its levels brings, and who works there. Researches have
/// a screen of their own.
/// </summary>
public sealed class ResearchCenterPanel : PanelBase<ResearchCenterPanel>
{
    public ActiveRCWin activeRCWin = null!;
    public RCUpgradeWin RCUpgradeWin = null!;
    public ResearchersWin researchersWin = null!;

    protected override bool KeepsPace => true;

    protected override void Start() => view.Get<Widget>()!.Back = OnExit;

    public override void FlashData()
    {
        if (ResearchCenter.IsDark) ShowActiveWin();
        else Open(researchersWin, researchersWin.FlashData);
        MakeWay(isOpen: true);
    }

    /// <summary>In a wide window the researchers can be seen over what is said about them.</summary>
    void MakeWay(bool isOpen)
    {
        if (researchersWin.Object.Active) researchersWin.Object.GetBelow<FitsGrid>()?.MakeWay(GameInfo.Instance.researchCenter, isOpen);
    }

    public void ShowActiveWin() => Open(activeRCWin, activeRCWin.FlashData);
    public void ShowUpgrade() => Open(RCUpgradeWin, RCUpgradeWin.FlashData);

    void Open(Script window, Action fill)
    {
        foreach (var one in new Script[] { activeRCWin, RCUpgradeWin, researchersWin }) one.Object.Active = one == window;
        fill();
        base.FlashData();
    }

    public override void OnExit()
    {
        if (IsOpen) MakeWay(isOpen: false);
        base.OnExit();
        if (GameInfo.Instance.researchCenter is not { } centre || !centre.Exists()) return;
        centre.needSave = true;
        centre.homeClickUnit?.ShowOrHideDetail(false);
    }
}
