namespace Lamplight.Game.World;

/// <summary>
/// "Where to?" Some words at the pointer say what lies there and how many days it is; a click is the answer. A finger can't rest over a
/// place: its first tap asks for these words, and the second one, or the button below, sends somebody there.
/// </summary>
public sealed class TargetPick : PanelBase<TargetPick>
{
    const float HomeReach = WorldCamContral.HomeReach, DepositReach = 5, Again = 6;
    const float UnderBar = 216; // from the upper edge to the middle of words that leave the question in sight
    const float LowestGo = 126; // from the lower edge to a place that has room for the button under it

    public Widget follower = null!;
    public Label words = null!, note = null!, question = null!, ourAttack = null!;
    public Button goBut = null!;
    public Sprite pin = null!; // its tip touches the place that was asked for

    readonly record struct Target(Vector3 Place, string Name, Func<string> Note, float Reach = DepositReach);

    Vector3 from;
    float speed, lasts;
    bool digs;
    Action<Vector3>? taken;
    Action? cancelled;
    Target? asked; // by a finger
    int answeredIn; // the tap that answers is heard by everybody in that frame

    protected override void Start() => goBut.Click = () =>
    {
        if (asked is { } place) Take(place.Place);
    };

    /// <summary>Taps on the map are meant for this question and open nothing.</summary>
    public static bool IsOn => InstanceOrNull is { } pick && (pick.IsOpen || pick.answeredIn == pick.Clock.Frame);

    static WorldScenceManager World => WorldScenceManager.Instance;

    public void Begin(MapTraveller traveller) =>
        Begin(traveller.Position, traveller.Speed, traveller.Lasts, point =>
        {
            if (traveller.Exists()) traveller.DoChengePos(point);
        }, () => traveller.ShowOrHideMood(true), digs: traveller is WorldArmyUnit, (traveller as WorldArmyUnit)?.data.GetTotalAttack() ?? 0);

    /// <param name="speed">Units of the map in a second.</param>
    /// <param name="lasts">Days until power or supplies are used up.</param>
    /// <param name="digs">Whoever goes could stay there and dig.</param>
    /// <param name="attack">Of whoever goes, beside that of those who stand there.</param>
    public void Begin(Vector3 from, float speed, float lasts, Action<Vector3> taken, Action cancelled, bool digs = false, int attack = 0)
    {
        (this.from, this.speed, this.lasts, this.digs, this.taken, this.cancelled) = (from, speed, lasts, digs, taken, cancelled);
        asked = null;
        ourAttack.text = attack > 0 ? string.Format(Text("map_our_attack"), Short(attack)) : "";
        question.At = question.At with { Y = attack > 0 ? 14 : 0 };
        WorldCamContral.InstanceOrNull?.LookRound(from);
        FlashData();
        foreach (var cell in World.worldGridUnitList) cell.ShowIfRich(digs);
    }

    public override void HideOrShow(bool isShow)
    {
        if (!isShow && IsOpen)
            foreach (var cell in World.worldGridUnitList) cell.ShowIfRich(false);
        base.HideOrShow(isShow);
    }

    protected override void Update()
    {
        if (!IsOpen || WorldCamContral.InstanceOrNull is not { } eye) return;
        if (Stage.Input.HasMouse) asked = null;
        if (asked is { } place) ShowWay(place, Stage.Screen.ToUi(place.Place, eye.cam) is var seen ? new(seen.X, seen.Y) : default);
        else if (Stage.Input is { HasMouse: true, UiHit: null, Pointer: var pointer } && TargetAt(pointer) is { } there) ShowWay(there, pointer);
        else follower.Active = false;
        pin.Active = asked != null;
        if (Stage.Input.WorldTap is not { } tap || TargetAt(tap) is not { } target) return;
        if (Stage.Input.HasMouse) Take(target.Place);
        else if (asked is { } before && Vector3.Distance(before.Place, target.Place) < Again * MapScale.ReachTimes(eye.cam, Stage.Screen))
            Take(before.Place);
        else asked = target;
    }

    /// <summary>Whoever wouldn't get there alive is asked once more.</summary>
    void Take(Vector3 place)
    {
        if (Vector3.Distance(from, place) < MapTraveller.TooNear)
        {
            Notices.ShowLine(Text("距离当前位置太近！"));
            return;
        }
        var days = DaysTo(place);
        if (days <= lasts) Answer();
        else WarringPanel.Instance.warringWin.FlashData(string.Format(Text("map_too_far"), Days(days), Days(lasts)), Answer);

        void Answer()
        {
            HideOrShow(false);
            answeredIn = Clock.Frame;
            taken!(place);
        }
    }

    void ShowWay(Target there, Vector2 at)
    {
        (follower.Active, goBut.Active, pin.At) = (true, asked != null, at + new Vector2(0, 24));
        var edge = (Stage.Screen.Width - follower.size.X) / 2;
        var above = at.Y + (asked == null ? 76 : 104);
        var hasRoom = above < Stage.Screen.Height / 2 - UnderBar;
        follower.At = new Vector2(Math.Clamp(at.X, -edge, edge), hasRoom ? above : at.Y - 76);
        var isAtFoot = at.Y < LowestGo - Stage.Screen.Height / 2;
        goBut.At = new Vector2(0, isAtFoot ? 100 : hasRoom ? -170 : -100);
        words.text = $"{there.Name}  {Days(DaysTo(there.Place))}";
        note.text = World.WithAddress(there.Note(), there.Place);
        words.colour = DaysTo(there.Place) <= lasts ? Tones.Text : Tones.Bad;
    }

    float DaysTo(Vector3 place) => Vector3.Distance(from, place) / speed / TimeSystem.Instance.oneDayTime;

    /// <summary>What lies under a point of the screen. Whoever taps a house doesn't mean the field behind it.</summary>
    Target? TargetAt(Vector2 screen)
    {
        if (WorldCamContral.InstanceOrNull is not { } eye || eye.GroundAt(screen) is not { } ground) return null;
        var larger = MapScale.ReachTimes(eye.cam, Stage.Screen);
        return Things().Where(thing => Vector3.Distance(thing.Place, ground) < thing.Reach * larger)
            .OrderBy(thing => Vector3.Distance(thing.Place, ground) / thing.Reach).Select(thing => (Target?)thing).FirstOrDefault()
            ?? GroundAt(ground);
    }

    static Target GroundAt(Vector3 ground) =>
        World.CellAt(ground) is var (row, line) && World.GetGridByIndex(row, line) is { data.HasMaterial: true } deposit
            ? TargetOf(deposit) with { Place = ground }
            : new(ground, Text("空地"), () => World.OwnerOf(ground));

    static Target TargetOf(WorldGrid deposit) => new(deposit.Middle, GUItool.NameOf(deposit.data.matId), () => deposit.AtAGlance);
    static Target TargetOf(MapUnit unit, string name) => new(unit.Position, name, () => unit.AtAGlance, unit.Reach);

    /// <summary>What a tap beside it can mean. Only whoever doesn't dig himself, an airship, is sent to armies.</summary>
    IEnumerable<Target> Things() =>
        World.Places.OfType<MapUnit>().Select(place => TargetOf(place, ((IMapPlace)place).NameOnMap))
            .Prepend(new(World.Home, Text("map_the_bunker"), () => "", HomeReach))
            .Concat(World.worldGridUnitList.Where(cell => cell.rich.Active).Select(TargetOf))
            .Concat(World.worldArmyList.Where(army => !digs && !army.data.inGarrison).Select(army => TargetOf(army, army.NameOnMap)))
            .Concat(World.Strangers.Select(group => TargetOf(group, $"{group.NameOnMap} x{group.data.GetActorNum()}")));

    public override void OnExit()
    {
        HideOrShow(false);
        cancelled?.Invoke();
    }
}
