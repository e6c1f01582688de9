namespace Lamplight.Game.Common;

/// <summary>
/// A window of the game. Its object always stays; what can be seen lies below <see cref="view"/>, and the panel is open
/// while that is shown. The close button, Escape and the right mouse button lead to <see cref="OnExit"/> by themselves.
/// Who replaces <c>Awake</c>, <c>OnEnable</c> or <c>OnDisable</c> calls the base as well; <c>Start</c> is free.
/// </summary>
public abstract class PanelBase : Script
{
    const float OpenSeconds = .18f, CloseSeconds = .12f, RisesBy = 40;

    public SceneObject view = null!;
    public Button? closeBut;

    Tween? rise, appear;

    public virtual bool IsOpen => view.IsShown;

    /// <summary>Opens over a game that may stand still, and leaves its pace as it is, also when it closes.</summary>
    protected virtual bool KeepsPace => false;

    /// <summary>How fast the game goes on behind it, also after a question that was asked over it.</summary>
    public virtual float Pace => 1;

    /// <summary>Has the screen to itself: the display over the bunker is hidden as long as it is open.</summary>
    protected virtual bool HidesDisplay => false;

    /// <summary>Shows or hides the panel and does nothing else.</summary>
    public virtual void HideOrShow(bool isShow)
    {
        if (isShow == view.Active || view == Parent) return;
        if (isShow) Show();
        else Hide();
    }

    /// <summary>Opens the panel. Panels fill themselves first and then call this.</summary>
    public virtual void FlashData()
    {
        Show();
        if (!KeepsPace) Clock.Scale = UICameraManager.PaceBehindPanels;
        if (HidesDisplay) MainUIPanel.InstanceOrNull?.ShowOrHide(false);
    }

    /// <summary>Opens the panel for a room.</summary>
    public virtual void FlashDataAdmin(Building building) => FlashData();

    /// <summary>Closes the panel; the game goes on at its normal pace, or that of a panel behind this one.</summary>
    public virtual void OnExit()
    {
        Hide();
        if (!KeepsPace) Clock.Scale = UICameraManager.PaceBehindPanels;
        if (HidesDisplay) MainUIPanel.InstanceOrNull?.ShowOrHide(true);
    }

    /// <summary>All panels are being closed. Whoever has something to put away then calls <see cref="OnExit"/> here.</summary>
    public virtual void CloseWithAll()
    {
        if (!HidesDisplay) HideOrShow(false);
        else if (IsOpen) OnExit();
    }

    /// <summary>Windows that belong to it, with a veil and a way back of their own, go with it; otherwise they would lie there when it opens anew.</summary>
    internal void CloseWindowsOver()
    {
        if (closeBut == null) return;
        foreach (var veil in Object.All<Modal>())
            if (veil.Parent is { Active: true } window && window != view && window.Get<Widget>()?.Back != null)
                Stage.FadingWidgets.Hide(window, CloseSeconds);
    }

    protected override void Awake()
    {
        // What has no close button always stays, such as the display over the bunker.
        if (closeBut == null) return;
        closeBut.Click = OnExit;
        view.Get<Widget>()?.Back = OnExit;
    }

    protected override void OnEnable() => UICameraManager.InstanceOrNull?.Add(this);
    protected override void OnDisable() => UICameraManager.InstanceOrNull?.Remove(this);

    /// <summary>It rises a little and fades in, also while the game is slowed, and its lists begin anew. One that is open stays where it is.</summary>
    void Show()
    {
        if (view.Active) return;
        view.Active = true;
        foreach (var list in view.All<ScrollView>())
            if (!list.keepsPlace) list.Reset();
        if (closeBut != null) Stage.Widgets.PlaySound("panelOpens");
        if (view.Get<Widget>() is not { } widget) return;
        rise?.Finish();
        appear?.Finish();
        var (place, alpha) = (widget.At, widget.alpha);
        widget.At = place - new Vector2(0, RisesBy);
        widget.alpha = 0;
        rise = widget.MoveTo(place, OpenSeconds).RealTime();
        appear = widget.FadeTo(alpha, OpenSeconds).RealTime();
    }

    void Hide()
    {
        if (!view.Active) return;
        var isSeen = view.IsShown;
        Stage.FadingWidgets.Hide(view, CloseSeconds);
        CloseWindowsOver();
        if (isSeen && closeBut != null && !IsOneOfSeveral) Stage.Widgets.PlaySound("panelCloses");
    }

    /// <summary>The way from one window to the next is heard as one.</summary>
    bool IsOneOfSeveral => UICameraManager.InstanceOrNull?.panleList.Exists(panel => panel.closeBut != null && panel.IsOpen) == true;
}

/// <summary>A panel that stands once in its scene and is reached as <c>T.Instance</c>.</summary>
public abstract class PanelBase<T> : PanelBase where T : PanelBase<T>
{
    public static T Instance => Only<T>.Instance;
    public static T? InstanceOrNull => Only<T>.OrNull;

    protected override void Register() => Only<T>.Register((T)this);
}
