namespace Lamplight.Game.Tutorial;

// The finger that shows what to tap next, on the screen or in the bunker. There is one, and one lesson at a time has it.
public sealed partial class GameBeginFlow
{
    /// <summary>How long a finger stays when nobody follows it, and from when on any tap sends it away.</summary>
    const float Stays = 5, StaysHeld = 15, AnyTapAfter = 2, AnyTapAfterHeld = 12;

    /// <summary>A tap this near to the target counts as one on it, in units of the interface.</summary>
    const float Near = 120;

    /// <summary>Whoever doesn't follow the finger for this long has other plans, and whoever does so for that long goes in circles.</summary>
    const float Patience = 90, LongestWay = 300;

    public GuidPointFinger? newfinger;

    bool isLeading;
    int turn; // of whoever leads; one that isn't his any more ends a way
    Routine? answer; // to somebody who has asked for a way
    object? question; // what he has asked about
    SceneObject? goal, asked; // where a lesson leads to; what somebody wants to see just now, which goes first
    Every rewardCheck = new(.5f);
    SceneObject? reward;
    float finishedAt;

    /// <summary>What the finger shows, if this tap follows it.</summary>
    public SceneObject? ShownAt(Vector2 tap, float near = Near) =>
        newfinger is { IsVisible: true } finger && finger.IsNear(tap, near) ? finger.Target : null;

    /// <summary>Points at a button until it is tapped.</summary>
    /// <param name="hold">Only a tap on the target itself sends the finger away.</param>
    public void ShowFingerForUI(Widget target, bool hold = false) => ShowFingerForObj(target.Object, hold);

    /// <summary>Points at something in the bunker, or at a widget.</summary>
    public void ShowFingerForObj(SceneObject target, bool hold = false) => Run(PointOnce(target, hold));

    IEnumerable<Wait> PointOnce(SceneObject target, bool hold)
    {
        asked = target;
        yield return NextFrame; // the finger moves there first
        var start = Clock.RealNow;
        while (asked == target && target.Exists() && Clock.RealNow - start < (hold ? StaysHeld : Stays))
        {
            var anyTap = Clock.RealNow - start > (hold ? AnyTapAfterHeld : AnyTapAfter);
            if (Stage.Input.WasPressed && (anyTap || newfinger?.IsNear(Stage.Input.Pointer, Near) == true)) break;
            yield return NextFrame;
        }
        if (asked == target) asked = null;
    }

    /// <summary>The first one of its kind is shown as soon as there is time for it. From then on the notices lead there.</summary>
    public void ShowFirst(flowStep kind, SceneObject place)
    {
        if (hasActivedStep(kind) || !HasTime) return;
        ActiveStepByOutside(kind);
        SlideTo(place);
        ShowFingerForObj(place);
    }

    /// <summary>
    /// Leads the player to a goal. Of the ways the first counts that can be taken just now, so the finger is right whatever
    /// the player has opened or closed meanwhile: begin with the last tap and end with the first.
    /// </summary>
    IEnumerable<Wait> Lead(Func<bool> done, params Func<SceneObject?>[] ways)
    {
        if (isLeading) yield return Until(() => !isLeading);
        var mine = TakeTurn();
        var reminder = new Every(12);
        var begun = Clock.RealNow;
        for (var since = begun; turn == mine && !done() && Clock.RealNow - since < Patience && Clock.RealNow - begun < LongestWay;)
        {
            var next = ways.Select(way => way()).FirstOrDefault(thing => thing is { IsShown: true });
            if (next != goal)
            {
                (goal, since) = (next, Clock.RealNow);
                BringIntoView(next);
            }
            // Something else may have led the view away, or the player has looked round for long enough.
            else if (reminder.Due() && !Stage.Input.IsPressed) BringIntoView(next);
            if (next?.Get<Button>() is { CanBeUsed: false } grey)
            {
                yield return Run(LeadToMissing(grey));
                break;
            }
            yield return NextFrame;
        }
        EndTurn(mine);
    }

    int TakeTurn()
    {
        isLeading = true;
        return ++turn;
    }

    void EndTurn(int whose)
    {
        if (turn == whose) (isLeading, goal) = (false, null);
    }

    /// <summary>Somebody asks for a way: he has other plans than whatever the finger shows just now, unless he asks again for the same.</summary>
    void Answer(object about, IEnumerable<Wait> way)
    {
        if (answer is { IsRunning: true } && about.Equals(question)) return;
        question = about;
        answer?.Stop();
        (isLeading, goal, turn) = (false, null, turn + 1);
        answer = Run(way);
    }

    /// <summary>
    /// On a button that can't be pressed yet stands what it lacks. The finger stays there until a tap opens where that comes
    /// from, and then goes on to it.
    /// </summary>
    /// <param name="further">So many grey buttons more may stand in the way: iron lacks, and for iron a crew.</param>
    /// <param name="wanted">What all this is about, if it is known.</param>
    IEnumerable<Wait> LeadToMissing(Button grey, int further = 2, int wanted = 0)
    {
        if (grey.Lead == null) yield break;
        var (mine, begun) = (turn, Clock.RealNow);
        goal = grey.Object;
        yield return Until(() => grey.LedAt >= begun || turn != mine || !grey.Object.IsShown || grey.CanBeUsed || Clock.RealNow - begun > StaysHeld);
        if (grey.LedAt < begun) yield break;
        yield return RealSeconds(.2f);
        yield return ToEnd(FollowWindows(further, wanted));
    }

    /// <summary>From what is known about a thing to the room where it is made, grown, sold or waited for, as one window opens the next.</summary>
    IEnumerable<Wait> FollowWindows(int further = 2, int wanted = 0)
    {
        const float Shown = 12, Opens = .5f; // until the next window stands
        var (seen, mine) = (Clock.RealNow, turn);
        for (var until = Clock.RealNow + Shown; turn == mine && Clock.RealNow < until && Clock.RealNow - seen < Opens;)
        {
            if (ItemInfoWin.InstanceOrNull is { IsOpen: true } info) wanted = info.id;
            var before = goal;
            goal = WayToThing()
                ?? CardOf<ScrapFactoryPanel>(wanted) ?? CardOf<GreenhousePanel>(wanted) ?? CardOf<SmelterPanel>(wanted) ?? CardOfGoods(wanted)
                ?? In<WarehousePanelB>(GoodsToShelve) ?? In<StorePanel>(shop => shop.ExchangeBut)
                ?? In<CrewsAtWorkPanel>(crews => crews.rows.Object.All<CrewAtWork>().Select(row => row.WayOut).FirstOrDefault(way => way != null));
            if (goal != before) BringIntoView(goal);
            if (goal != null) seen = Clock.RealNow;
            if (further > 0 && goal?.Get<Button>() is { CanBeUsed: false } grey)
            {
                yield return ToEnd(LeadToMissing(grey, --further, wanted));
                if (!grey.CanBeUsed) yield break;
                (seen, until) = (Clock.RealNow, Clock.RealNow + Shown); // the beds are free now: back to the seeds
            }
            else if (further > 0 && goal == null && AwaitedFor(wanted) is > 0 and var part)
            {
                further--;
                ItemInfoWin.Instance.FlashDataById(part);
            }
            yield return NextFrame;
        }
    }

    /// <summary>What lies elsewhere in the bunker, or hangs over something there, must be in the picture to be tapped.</summary>
    void BringIntoView(SceneObject? thing)
    {
        if (thing?.Get<Widget>() != null) thing.GetAbove<ScrollView>()?.Reveal(thing);
        var place = thing?.Get<Widget>() == null ? thing?.WorldPosition
            : thing.GetAbove<FollowWorld>()?.target?.WorldPosition ?? thing.GetAbove<Bubble>()?.Anchor;
        if (place is not { } there || Stage.Shown.MainEye is not { } eye) return;
        var seen = Stage.Screen.ToUi(there, eye);
        // With room for the buttons round a room, which the notices above must not cover.
        const float side = .22f, above = .14f, below = .36f;
        var (x, y) = (seen.X / Stage.Screen.Width, seen.Y / Stage.Screen.Height);
        if (x is < -side or > side || y is < -below or > above) SlideTo(there);
    }

    protected override void LateUpdate()
    {
        var target = HomeBattle.InstanceOrNull is { IsFought: true } ? null // the rooms can wait
            : asked.Exists() ? asked : isLeading ? goal : RewardToTake();
        if (target == null && !newfinger.Exists()) return;
        if (!newfinger.Exists()) newfinger = Stage.Resources.Make("Tutorial/GuidPointFinger")?.Get<GuidPointFinger>();
        newfinger?.PointAt(target);
    }

    /// <summary>
    /// Nothing goes on before the reward of a main mission has been taken. On the first day the finger shows at once where,
    /// later for a moment now and then, to those who seem to have forgotten it.
    /// </summary>
    SceneObject? RewardToTake()
    {
        if (!rewardCheck.Due()) return reward.Exists() && reward.IsShown ? reward : null;
        var button = DialogPanel.SomebodyTalks ? null
            : InfoTipManager.InstanceOrNull?.infoList.Find(notice => notice.data?.mis is { isActiveOnce: 1 })?.misUnit?.getBut;
        if (button is not { Active: true }) finishedAt = Clock.RealNow;
        var waits = Clock.RealNow - finishedAt;
        return reward = (Missions.Instance.IsFirstDay ? waits > 2 : waits % 120 is > 30 and < 50) ? button!.Object : null;
    }

    /// <summary>The way into a room: its buttons if they are open, else the room itself.</summary>
    static SceneObject? ButtonOf(Building? room, int button) =>
        !room.Exists() ? null
        : room.homeClickUnit is { show: true } menu && menu.typeList.Count > button ? menu.typeList[button].Object
        : room.buildingClick?.Object;
}
