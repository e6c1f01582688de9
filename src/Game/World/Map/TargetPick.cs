namespace Lamplight.Game.World;

/// <summary>
/// "Where to?" The next tap on the map is the answer. Until then a line at the pointer says what lies there and how many days it is.
/// </summary>
public sealed class TargetPick : PanelBase<TargetPick>
{
    const float HomeReach = WorldCamContral.HomeReach, DepositReach = 5;

    public Widget follower = null!;
    public Label words = null!;

    Vector3 from;
    float speed, lasts;
    bool digs;
    Action<Vector3>? taken;
    Action? cancelled;
    int answeredIn; // the tap that answers is heard by everybody in that frame

    /// <summary>Taps on the map are meant for this question and open nothing.</summary>
    public static bool IsOn => InstanceOrNull is { } pick && (pick.IsOpen || pick.answeredIn == pick.Clock.Frame);

    static WorldScenceManager World => WorldScenceManager.Instance;

    public void Begin(MapTraveller traveller) =>
        Begin(traveller.Position, traveller.Speed, traveller.Lasts, point =>
        {
            if (traveller.Exists()) traveller.DoChengePos(point);
        }, () => traveller.ShowOrHideMood(true), digs: traveller is WorldArmyUnit);

    /// <param name="speed">Units of the map in a second.</param>
    /// <param name="lasts">Days until power or supplies are used up.</param>
    /// <param name="digs">Whoever goes could stay there and dig.</param>
    public void Begin(Vector3 from, float speed, float lasts, Action<Vector3> taken, Action cancelled, bool digs = false)
    {
        (this.from, this.speed, this.lasts, this.digs, this.taken, this.cancelled) = (from, speed, lasts, digs, taken, cancelled);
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
        if (!IsOpen) return;
        follower.Active = Stage.Input.HasMouse && Stage.Input.UiHit == null;
        if (follower.Active && PlaceAt(Stage.Input.Pointer) is { } there) ShowWay(there);
        if (Stage.Input.WorldTap is not { } at || PlaceAt(at) is not { } target) return;
        Take(target.Place);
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

    void ShowWay((Vector3 Place, string Name) there)
    {
        var edge = (Stage.Screen.Width - follower.size.X) / 2;
        follower.At = new Vector2(Math.Clamp(Stage.Input.Pointer.X, -edge, edge), Stage.Input.Pointer.Y + 60);
        words.text = $"{there.Name}  {Days(DaysTo(there.Place))}";
        words.colour = DaysTo(there.Place) <= lasts ? Tones.Text : Tones.Bad;
    }

    float DaysTo(Vector3 place) => Vector3.Distance(from, place) / speed / TimeSystem.Instance.oneDayTime;

    /// <summary>What lies under a point of the screen. Whoever taps a house doesn't mean the field behind it.</summary>
    (Vector3 Place, string Name)? PlaceAt(Vector2 screen)
    {
        if (WorldCamContral.InstanceOrNull is not { } eye || eye.GroundAt(screen) is not { } ground) return null;
        var larger = MapScale.ReachTimes(eye.cam, Stage.Screen);
        return Things().Where(thing => Vector3.Distance(thing.Place, ground) < thing.Reach * larger)
            .OrderBy(thing => Vector3.Distance(thing.Place, ground) / thing.Reach)
            .Select(thing => ((Vector3, string)?)(thing.Place, thing.Name)).FirstOrDefault()
            ?? (ground, NameOf(ground));
    }

    static string NameOf(Vector3 ground) =>
        World.CellAt(ground) is var cell && World.GetGridByIndex(cell.Row, cell.Line) is { data: { HasMaterial: true, matId: var material } }
            ? GUItool.NameOf(material)
            : Text("空地");

    /// <summary>What a tap beside it can mean. Only whoever doesn't dig himself, an airship, is sent to armies.</summary>
    IEnumerable<(Vector3 Place, string Name, float Reach)> Things() =>
        World.Places.Select(place => (place.Position, place.NameOnMap, (place as MapUnit)?.Reach ?? HomeReach))
            .Prepend((World.Home, Text("map_the_bunker"), HomeReach))
            .Concat(World.worldGridUnitList.Where(cell => cell.rich.Active)
                .Select(cell => (cell.Middle, GUItool.NameOf(cell.data.matId), DepositReach)))
            .Concat(World.worldArmyList.Where(army => !digs && !army.data.inGarrison).Select(army => (army.Position, army.NameOnMap, army.Reach)))
            .Concat(World.Strangers.Select(group => (group.Position, $"{group.NameOnMap} x{group.data.GetActorNum()}", group.Reach)));

    public override void OnExit()
    {
        HideOrShow(false);
        cancelled?.Invoke();
    }
}
