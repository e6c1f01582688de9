namespace Lamplight.Game.Common;

/// <summary>
/// The layer over everything else: warnings that rise and fade, the question "are you sure?", and the mask that darkens or
/// blinds the screen. Others reach it by messages: "waringLine", "getItem", "lackMat", "waringWin".
/// </summary>
public sealed partial class WarringPanel : PanelBase<WarringPanel>
{
    const int Heights = 5;
    const float StepUp = 100, RepeatSeconds = .7f, LineSeconds = 3;

    public Sprite mask = null!;
    public TipLine tipLine = null!;
    public LackMatLine lackMatLine = null!;
    public WarringWin warringWin = null!;

    public int waringLineNum; // warnings so far

    readonly List<TipLine> tipList = [];
    string preStr = "";
    TipLine? preTipline;
    float showWarringRefTime = float.NegativeInfinity;
    Routine? flash;
    Tween? fade;

    public override bool IsOpen => warringWin.IsOpen;
    protected override bool KeepsPace => true;

    /// <summary>Its lines always show; only the question can be put away.</summary>
    public override void HideOrShow(bool isShow)
    {
        if (!isShow) warringWin.OnClose();
    }

    public override void OnExit()
    {
        HideOrShow(false);
        Clock.Scale = UICameraManager.PaceBehindPanels;
    }

    protected override void Awake()
    {
        view.Active = true;
        tipLine.Object.Active = lackMatLine.Object.Active = warringWin.view.Active = false;
        Stage.Messages.Listen<string>(Notices.waringLine, this, ShowWarringLine);
        Stage.Messages.Listen<ItemData>(Notices.lackMat, this, ShowLackMat);
        Stage.Messages.Listen<string, Action>(Notices.waringWin, this, warringWin.FlashData);
        Stage.Messages.Listen<int, int, string>(Notices.getItem, this, OnGetItem);
    }

    /// <summary>Everything begins in the dark. A new game stays there until something falls from the sky.</summary>
    protected override void Start()
    {
        if (!HomeFieldManager.IsLanding) OpenEyes();
        else (mask.colour, mask.alpha, mask.Active, mask.catches) = (Colour.Black, 1, true, true); // nobody clicks in the dark
    }

    void ShowWarringLine(string text)
    {
        Log(text);
        if (InfoTipManager.InstanceOrNull?.Says(Text(text)) == true) return;
        if (text == preStr)
        {
            if (Clock.RealNow - showWarringRefTime < RepeatSeconds) return;
            if (preTipline.Exists()) preTipline.Object.Destroy();
        }
        (showWarringRefTime, preStr) = (Clock.RealNow, text);
        tipList.RemoveAll(line => !line.Exists());
        foreach (var line in tipList) line.PushUp(StepUp);
        preTipline = MakeLine(tipLine);
        preTipline.FlashData(text, waringLineNum++ % Heights);
        Stage.Widgets.PlaySound("notice");
        tipList.Add(preTipline);
    }

    void OnGetItem(int id, int num, string text) => MakeLine(tipLine).FlashData(id, num, text, 2);

    void ShowLackMat(ItemData item)
    {
        Stage.Widgets.PlaySound("error");
        MakeLine(lackMatLine).FlashData(item);
    }

    T MakeLine<T>(T template) where T : MessageLine
    {
        var line = template.Object.Copy(view);
        line.Destroy(LineSeconds);
        return line.Get<T>()!;
    }

    /// <summary>The scene comes out of the dark.</summary>
    public void OpenEyes()
    {
        flash?.Stop();
        fade?.Stop();
        (mask.colour, mask.alpha, mask.Active, mask.catches) = (Colour.Black, 1, true, false);
        fade = mask.FadeTo(0, 1.8f).After(.2f).RealTime().Then(() => mask.Active = false);
    }

    /// <summary>Fades to black or white, waits so many game seconds, and fades back.</summary>
    public void FlashMask(bool isBlack, float flashTime, float fadeTime)
    {
        flash?.Stop();
        fade?.Stop();
        flash = Run(Flash(isBlack ? Colour.Black : Colour.White, flashTime, fadeTime));
    }

    IEnumerable<Wait> Flash(Colour colour, float flashTime, float fadeTime)
    {
        (mask.colour, mask.alpha, mask.Active) = (colour, 0, true);
        fade = mask.FadeTo(1, fadeTime).RealTime();
        yield return Seconds(flashTime);
        fade.Stop();
        fade = mask.FadeTo(0, fadeTime).RealTime().Then(() => mask.Active = false);
    }
}
