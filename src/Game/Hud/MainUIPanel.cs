namespace Lamplight.Game.Hud;

/// <summary>
/// What the player always sees over the bunker: money, supplies, the day, notices, and the buttons to everything else.
/// Other files of this class hold its readouts, gains, floating widgets and the call for customers.
/// </summary>
public sealed partial class MainUIPanel : PanelBase<MainUIPanel>
{
    public Widget topInfoWin = null!, belowG = null!;
    public List<Widget> besideG = []; // the buttons at the right edge
    public DayAndDebt? dayAndDebt;
    public Widget flash = null!;
    public Widget? tribeG; // the badges of the neighbours, which come by themselves
    /// <summary>"New" marks: on the shop and on the information centre.</summary>
    public List<Widget> signList = [];

    Routine? unlocking;

    /// <summary>The display has no way back: Escape leads on to the way out of the game.</summary>
    protected override void Awake() { }

    protected override void Start()
    {
        ShowOrHide(true);
        HideTemplates();
        foreach (var sign in signList) sign.Active = false;
        WireButtons();
        WireReadouts();
        ShowButtonsOfLevel(0); // until the bunker knows better
        InitMainUiUnits();
        flash.Active = false;
        InitAskClientG();
    }

    protected override void Update()
    {
        // While a scene is played, nobody needs to hear what the bunker lacks.
        if (GameInfo.InstanceOrNull is { loadDefDataTable: true, researchCenter: not null } && MoveMask.InstanceOrNull?.inShow != true)
            UpdateReadouts();
    }

    /// <summary>The display stays hidden while the player fights, is away from home or looks at the map.</summary>
    public void ShowOrHide(bool show)
    {
        if (show && (HomeBattle.InstanceOrNull is { IsFought: true } || GameInfo.InstanceOrNull is { InHome: false }
            || Panels.IsOpen("ExplorePanel"))) return;
        view.Active = show;
        BannerForTop.InstanceOrNull?.Init();
    }

    /// <summary>Closing all windows leaves the display where it is.</summary>
    public override void CloseWithAll() { }

    /// <summary>The opening shows the bunker and what people say, and nothing else.</summary>
    public void ShowOrHidePartAsNewGame(bool show)
    {
        topInfoWin.Active = belowG.Active = show;
        foreach (var buttons in besideG) buttons.Active = show;
        dayAndDebt?.Object.Active = show;
        callClientBut.Active = honorCoinG.Active = false;
        if (show)
        {
            dayAndDebt?.FlashDay(true);
            ShowButtonsOfLevel(GameInfo.Instance.ResearchLevel);
        }
        if (InfoTipManager.InstanceOrNull is not { } notices) return;
        // What the bunker lacked in the dark is no news; what is on the feed already stays.
        if (notices.self.Active != show) notices.Clear();
        notices.self.Active = show;
        if (show) notices.FlashDayGif();
        else notices.dayGiftBut.Active = false;
    }

    /// <summary>Marks the button to the store (0) or to the information centre (1), until it is pressed.</summary>
    public void OnSignNewInfo(int type) => signList[type].Active = true;

    /// <summary>Opens the end of the week, or a look at how it stands.</summary>
    public void FlashSettlement(bool isSettlement)
    {
        ShowOrHide(true);
        SettlementManager.Instance.FlashData(isSettlement);
    }

    /// <summary>Opens the window in which this person or this crew is paid.</summary>
    public void ShowPayActorOrTeamWin(ActorBase? person, ProjectTeamData? team = null)
    {
        if (!person.Exists() && team == null || PayActorOrTeamWin.InstanceOrNull is not { } window) return;
        UICameraManager.InstanceOrNull?.HidePanels();
        ShowOrHide(true);
        if (person.Exists()) window.FlashData(person);
        if (team != null) window.FlashData(team);
    }

    /// <summary>Shows the buttons that the research centre's level has opened by now.</summary>
    public void InitMainUiUnits()
    {
        unlocking?.Stop();
        unlocking = Run(ShowUnlocked());
    }

    IEnumerable<Wait> ShowUnlocked()
    {
        yield return Until(() => GameInfo.InstanceOrNull is { researchCenter: not null, isInit: true }
            && !HomeFieldManager.IsLanding);
        var level = GameInfo.Instance.ResearchLevel;
        topInfoWin.Active = true;
        ShowButtonsOfLevel(level);
        yield return Seconds(5);
        if (level > 0) InfoTipManager.InstanceOrNull?.FlashDayGif();
    }

    void ShowButtonsOfLevel(int level)
    {
        characterBut.Active = zoomBut_.Active = storeBut.Active = level > 0;
        wareHouseBut.Active = level > 1;
        callClientBut.Active = level >= 2 || GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.callClientB) == true;
        honorCoinG.Active = level > 4;
        rankBut.Active = level > 7;
        HomeFieldManager.InstanceOrNull?.liveArea?.FlashMood();
        ShowOnlyWhatStands();
    }

    /// <summary>The button to a part of the game.</summary>
    Widget? ButtonTo(string module) => module switch
    {
        "callClient" => callClientBut,
        "world" => worldBut,
        "SC" => SCBut,
        "tribe" => tribeG,
        _ => null,
    };

    /// <summary>A part of the game has just opened: its button pops up in a glow.</summary>
    /// <returns>That button.</returns>
    public Widget? FlashGMBut(string module)
    {
        if (ButtonTo(module) is not { } button) return null;
        button.Active = true;
        button.Object.Scale = default;
        button.Object.ScaleTo(1, .3f).After(.2f).Ease(Ease.OutBack);
        Run(Glow(button));
        return button;
    }

    IEnumerable<Wait> Glow(Widget round)
    {
        flash.Object.SetParent(round.Object, keepPlace: false);
        (flash.Object.Position, flash.Object.Scale, flash.alpha, flash.Active) = (default, default, 0, true);
        flash.Object.ScaleTo(4, .2f);
        flash.FadeTo(.6f, .2f);
        yield return Seconds(.2f);
        flash.Object.ScaleTo(1, .2f);
        yield return Seconds(.3f);
        flash.Active = false;
        flash.Object.SetParent(view, keepPlace: false);
    }
}
