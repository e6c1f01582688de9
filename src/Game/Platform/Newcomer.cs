namespace Lamplight.Game.Platform;

/// <summary>
/// Plays by itself like somebody who has never played: reads what is said, taps where the finger points, takes what is
/// offered, follows warnings that lead somewhere, and asks the mission when nothing happens. A list of taps calls it:
/// <c>set Newcomer.plays true</c>.
/// </summary>
public sealed class Newcomer : Manager<Newcomer>
{
    const int WithoutIdea = 10, Reading = 2; // taps' time

    public bool plays;
    public bool skipsLessons;
    public float pace = 1; // seconds between two taps

    /// <summary>When each lesson began, in seconds.</summary>
    public Dictionary<flowStep, float> Lessons { get; } = [];

    bool hasPlayed;
    float next;
    int idle; // taps' time without an idea
    int read; // taps' time before a window without a finger
    Vector2 shownPlace; // where the finger pointed last
    readonly HashSet<InfoTipUnit> followed = [];

    protected override void Update()
    {
        if (hasPlayed && !plays) UICameraManager.Instance.HidePanels(); // leaves a tidy table
        hasPlayed = plays;
        if (!plays || Clock.RealNow < next || GameBeginFlow.InstanceOrNull is not { } lessons) return;
        next = Clock.RealNow + pace;
        foreach (var step in lessons.hasActivedStepList) Lessons.TryAdd(step, Now);
        if (Next(lessons) is { } target) Tap(target);
    }

    SceneObject? Next(GameBeginFlow lessons)
    {
        if (DialogPanel.Instance is { IsOpen: true } talk)
            return Shown(skipsLessons ? talk.skipGuildBut : null) ?? Shown(talk.skipBut);
        if (GuidPanel.Instance is { IsOpen: true } bubble && IsFree(bubble.nextBut)) return bubble.nextBut.Object;
        if (WarringPanel.Instance.warringWin is { IsOpen: true } question) return Shown(question.confirmBut);
        if (GameOverPanel.InstanceOrNull is { view.Active: true } lost) return Shown(lost.goBackBut);
        if (InBattle() is { } advised) return advised;
        if (Wages() is { CanBeUsed: true } wages) return Shown(wages);
        if (Reward() is { } reward) return Shown(reward);
        if (SettlementManager.InstanceOrNull?.logAndMisWin?.confirmBut is { } nextWeek && IsFree(nextWeek)) return nextWeek.Object;
        // A window that was opened by mistake may lie over what the finger shows.
        if (lessons.newfinger is { IsVisible: true } finger && (HasMoved(finger.Object) || !IsStuck())) return finger.Object;
        if (Panels.CoverGame)
        {
            if (++read < Reading) return null;
            (read, idle) = (0, 0);
            Stage.Input.GoBack(); // nothing of interest here
            return null;
        }
        var news = InfoTipManager.Instance.infoList.Except(followed);
        if (news.FirstOrDefault(notice => notice is { opens: not null, isLeaving: false }) is { } advice
            && advice.Get<Widget>() is { } words && IsFree(words))
        {
            followed.Add(advice);
            return advice.Object;
        }
        if (++idle < WithoutIdea) return null;
        idle = 0;
        // What was it again that they want?
        return InfoTipManager.Instance.infoList.Find(row => row.data?.mis != null && row.Object.IsShown)?.Object ?? Shown(InfoTipManager.Instance.tasks);
    }

    /// <summary>In a raid: off with the guns as they are, and then whatever the display advises.</summary>
    SceneObject? InBattle() => RepairBattlePanel.InstanceOrNull is { IsOpen: true } choice && IsFree(choice.begianBattleBut) ? choice.begianBattleBut.Object
        : BatterBattlePanel.InstanceOrNull?.monInfoWin is { IsOpen: true } stranger ? Shown(stranger.closeBut)
        : BatterBattlePanel.InstanceOrNull?.lackBulletWin is { IsOpen: true } empty ? Shown(empty.closeBut)
        : Shown(Stage.Objects.Every<BattleAdvice>().FirstOrDefault()?.frame);

    /// <summary>Whoever works here gets what he wants, and stays.</summary>
    static Button? Wages() => PayActorOrTeamWin.InstanceOrNull is not { IsOpen: true } payday ? null
        : payday.payG.Active ? payday.payBut : payday.continueBut;

    bool HasMoved(SceneObject finger)
    {
        var place = PlaceOf(finger);
        if (Vector2.Distance(place, shownPlace) < 1) return false;
        (shownPlace, idle) = (place, 0);
        return true;
    }

    bool IsStuck() => ++idle >= WithoutIdea && Panels.CoverGame;

    static SceneObject? Shown(Widget? widget) => widget != null && widget.Object.IsShown ? widget.Object : null;

    Widget? Reward() => Stage.Objects.Every<MisUnit>()
        .FirstOrDefault(row => IsFree(row.getBut))?.getBut;

    /// <summary>No window lies over it.</summary>
    bool IsFree(Widget widget) => widget.Object.IsShown && Stage.Widgets.At(PlaceOf(widget.Object)) == widget;

    void Tap(SceneObject thing)
    {
        var place = Stage.Screen.ToPixels(PlaceOf(thing));
        Stage.Input.Press(place);
        Stage.Input.Release(place);
    }

    static Vector2 PlaceOf(SceneObject thing) => new(thing.WorldPosition.X, thing.WorldPosition.Y);
}
