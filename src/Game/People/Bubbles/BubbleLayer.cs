namespace Lamplight.Game.People;

/// <summary>Keeps all bubbles over their heads, and none over another: the newer one gives way upwards.</summary>
public sealed class BubbleLayer : Manager<BubbleLayer>
{
    const float Earshot = 11; // as wide as two sentences side by side
    const float Between = 2;
    const int MostAlike = 3;
    const float MostLift = 260; // higher up nobody would know whose bubble it is
    const float MostAside = 42; // two small marks stand side by side
    const float Outside = 1.4f;
    const float GivesWayIn = 0.08f; // seconds
    const float Touching = .3f; // of a name's height: less of it may lie on another
    static readonly Vector3 OutOfSight = new(0, -1e5f, 0);

    /// <summary>In a wide window the display has a column there, over the road and the first storeys.</summary>
    static float DisplayAtRight => MyTool.InHome && Stage.Current.Screen.Breadth >= 1 ? 150 : 0;

    /// <summary>Over the world, under everything else.</summary>
    const int Depth = -50;

    readonly List<Bubble> bubbles = []; // that can be seen
    readonly List<MoodUnit> moods = []; // hidden ones, too
    readonly List<BuilingDisplay> names = [];
    readonly List<Widget> figures = [];
    readonly List<Area> taken = [], figuresAt = [];
    Every voice = new(1);

    /// <summary>The layer of this stage, which opens with the first bubble.</summary>
    public static BubbleLayer Here => InstanceOrNull ?? new SceneObject("bubbles", stage: Stage.Current).Add<BubbleLayer>();

    protected override void Awake() => Object.GetOrAdd<Widget>().depth = Depth;

    /// <summary>A new bubble of this kind; its layout stands beside its script.</summary>
    public T Make<T>(SceneObject? parent = null) where T : Bubble
    {
        var bubble = Stage.Resources.Make("People/Bubbles/" + typeof(T).Name, parent ?? Object)!.Get<T>()!;
        moods.RemoveAll(mood => !mood.Exists());
        if (bubble is MoodUnit mood) moods.Add(mood);
        return bubble;
    }

    /// <summary>Whoever comes first keeps its place.</summary>
    internal void Add(Bubble bubble) => bubbles.Insert(bubble.StaysPut ? 0 : bubbles.Count, bubble);

    internal void Remove(Bubble bubble) => bubbles.Remove(bubble);

    /// <summary>Bubbles don't cover the name of this room.</summary>
    internal void KeepClear(BuilingDisplay name) => names.Add(name);

    internal void Forget(BuilingDisplay name) => names.Remove(name);

    /// <summary>What a room counts can be read whoever stands below it: names hide there, and words are said above.</summary>
    internal void KeepReadable(Widget figure) => figures.Add(figure);

    internal void Forget(Widget figure) => figures.Remove(figure);

    /// <summary>Nobody speaks nearby. Whoever has nothing important to say waits for that.</summary>
    public bool IsQuietAround(Vector3 place)
    {
        foreach (var bubble in bubbles)
            if (bubble is MoodUnit { Speaks: true, actor: { } speaker } && Vector3.DistanceSquared(speaker.Position, place) < Earshot * Earshot)
                return false;
        return true;
    }

    /// <summary>Three with the same wish are enough, also behind a window; the next one shows up when somebody has been heard.</summary>
    public bool IsNewsThat(Mood wish) => moods.Count(mood => mood.Exists() && !mood.isRigtSide && mood.mood == wish) < MostAlike;

    /// <summary>One voice at a time, or a market would be all the player hears.</summary>
    internal bool MayBeHeard() => voice.Due();

    /// <summary>Heads can be seen in the bunker and where heroes fight, but not on maps or at a card table.</summary>
    static bool SeesHeads => MyTool.InHome || IsOutside;

    /// <summary>Heroes fight, far from the bunker.</summary>
    internal static bool IsOutside => BattleFieldManager.InstanceOrNull is { IsOpen: true };

    protected override void LateUpdate()
    {
        Get<Widget>()!.alpha = SeesHeads ? 1 : 0;
        if (bubbles.Count == 0 || Stage.Shown.MainEye is not { } eye) return;
        taken.Clear();
        foreach (var name in names)
            if (name.NamePlate is { } plate) taken.Add(new Area(OnScreen(plate.Low, eye), OnScreen(plate.High, eye)));
        // Outside it makes no difference how near the bunker was last looked at.
        var scale = IsOutside ? Outside : CamContrallor.InstanceOrNull?.GetUIUnitScaleRateByCamZ() ?? 1;
        figuresAt.Clear();
        foreach (var figure in figures)
            if (figure.Object.IsShown) figuresAt.Add(AreaOf(figure, scale));
        taken.AddRange(figuresAt);
        foreach (var bubble in bubbles)
            if (bubble.Exists() && bubble.Floats) Place(bubble, eye, scale);
    }

    Vector2 OnScreen(Vector3 place, Eye eye)
    {
        var seen = Stage.Screen.ToUi(place, eye);
        return new Vector2(seen.X, seen.Y);
    }

    static Area AreaOf(Widget figure, float scale)
    {
        var at = figure.Object.WorldPosition;
        return Area.Around(new Vector2(at.X, at.Y), figure.size * figure.Object.Scale.X * scale);
    }

    void Place(Bubble bubble, Eye eye, float scale)
    {
        var seen = bubble.Anchor is { } anchor ? Stage.Screen.ToUi(anchor, eye) : new Vector3(0, 0, -1);
        var half = Stage.Screen.Size / 2;
        if (seen.Z <= 0 || MathF.Abs(seen.X) > half.X || MathF.Abs(seen.Y) > half.Y)
        {
            bubble.Object.WorldPosition = OutOfSight;
            return;
        }
        bubble.Object.Scale = new Vector3(scale * bubble.Scale);
        var at = new Vector2(seen.X, seen.Y);
        var room = bubble.Room * scale * bubble.Scale;
        // What is said beside the edge of the picture can still be read.
        var inside = MathF.Max(0, half.X - room.X / 2);
        at.X = Math.Clamp(at.X, -inside, MathF.Max(-inside, inside - (bubble is MoodUnit { Speaks: true } ? DisplayAtRight : 0)));
        if (bubble.IsName) HideUnderFigures(bubble, Area.Around(at, room));
        if (bubble.GivesWay) at += ShiftOf(bubble, at, room);
        bubble.Object.WorldPosition = new Vector3(at, 0);
    }

    /// <summary>Of two names in one place, the second waits as well; and a room's own name is read before those of its people.</summary>
    void HideUnderFigures(Bubble bubble, Area place)
    {
        var isCovered = IsCovered(place);
        if (!isCovered) figuresAt.Add(place);
        bubble.Widget.alpha = Math.Clamp(bubble.Widget.alpha + Clock.RealDelta / GivesWayIn * (isCovered ? -1 : 1), 0, 1);
    }

    bool IsCovered(Area place)
    {
        foreach (var figure in figuresAt)
            if (!figure.Within(place).IsEmpty) return true;
        foreach (var name in taken)
            if (name.Within(place) is { IsEmpty: false } common && common.Size.Y > place.Size.Y * Touching) return true;
        return false;
    }

    Vector2 ShiftOf(Bubble bubble, Vector2 at, Vector2 room)
    {
        var shift = FreeShift(at, room);
        taken.Add(Area.Around(at + shift, room));
        var part = bubble.Shift == null ? 1 : MathF.Min(1, Clock.RealDelta / GivesWayIn);
        bubble.Shift = Vector2.Lerp(bubble.Shift ?? shift, shift, part);
        return bubble.Shift.Value;
    }

    /// <summary>As little as it takes to lie over nobody: a little aside, or upwards.</summary>
    Vector2 FreeShift(Vector2 at, Vector2 room)
    {
        var (shift, isAside) = (Vector2.Zero, false);
        for (var i = 0; i < taken.Count && shift.Y < MostLift; i++)
        {
            var common = Area.Around(at + shift, room).Within(taken[i]);
            if (common.IsEmpty) continue;
            var aside = (common.Size.X + Between) * (at.X < taken[i].Middle.X ? -1 : 1);
            if (!isAside && MathF.Abs(aside) <= MostAside) (shift.X, isAside) = (aside, true);
            else (shift, isAside) = (new Vector2(0, taken[i].High.Y + Between + room.Y / 2 - at.Y), false);
            i = -1;
        }
        return shift;
    }
}
