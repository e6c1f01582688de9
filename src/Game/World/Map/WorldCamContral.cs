namespace Lamplight.Game.World;

/// <summary>
/// The eye over the map. It looks straight down on the country: a drag moves it, wheel and pinch bring it closer, and a tap asks what
/// lies there.
/// </summary>
public sealed class WorldCamContral : Manager<WorldCamContral>
{
    public const float Near = 100;
    const float Middle = 200, Whole = 530;
    const float Afar = .85f; // of the way up
    const float Nearest = 60, OverGround = 80;
    const float ZoomsPerNotch = 1.1f, Smoothness = 9, Rises = 2.6f, SlideSeconds = .3f;
    const float Friction = 5, LeastSpeed = .01f; // of a fling, in screens a second

    /// <summary>Where the land ends, seen from its middle.</summary>
    static readonly Vector2 South = new(-278, -300), North = new(316, 332);

    /// <summary>From here all four homes and their names are in view.</summary>
    Vector3 Overview => new(0, OverGround, Stage.Screen.Breadth < 1 ? -12 : -19);
    const float SecondsToRise = 1.2f;

    /// <summary>So near the bunker a tap on the map means it.</summary>
    public const float HomeReach = 18;

    public Eye cam = null!;

    float height = Whole, smoothness = Smoothness; // where the eye is heading, and how fast
    bool staysUnderPointer; // wheel and fingers zoom at what they point to
    Tween? slide;
    Vector2 speed; // of the fling: the map glides on when the finger lifts

    static WorldScenceManager World => WorldScenceManager.Instance;

    /// <summary>A wide window sees the same land, but not what lies beside it.</summary>
    float Highest => MathF.Min(Whole, (North.X - South.X) / Stage.Screen.Aspect);

    public bool IsNear => height <= Near;

    /// <summary>All of the country lies below, or nearly all. How high that is depends on the shape of the window.</summary>
    public bool IsAfar => cam.flatSize > Afar * Highest;

    /// <summary>As close as it gets, and the bunker lies below.</summary>
    public bool IsOverLamp => cam.flatSize <= Nearest + 1 && height <= Nearest && Vector3.Distance(Place with { Y = 0 }, default) < HomeReach;

    Vector3 Place { get => Object.Position; set => Object.Position = value; }

    /// <summary>From just over the lamp it rises until the country lies below.</summary>
    public void SetInitPos()
    {
        Place = new Vector3(0, OverGround, 0);
        cam.flatSize = Nearest;
        Rise();
    }

    /// <summary>High enough to see the whole country, wherever it was.</summary>
    public void Rise()
    {
        Glide(Overview, SecondsToRise);
        HeadFor(Highest, Rises);
    }

    /// <summary>So high that a day's way round this place is in view, and small bands can still be told apart. Whoever is higher stays there.</summary>
    public void LookRound(Vector3 place)
    {
        if (height >= Middle) return;
        SliderToPos(place);
        HeadFor(Middle, Rises);
    }

    /// <summary>Over a place of which one sees too little from up here.</summary>
    public void ComeCloser(Vector3 place)
    {
        SliderToPos(place);
        HeadFor(MathF.Min(Middle, (Afar - .05f) * Highest));
    }

    void HeadFor(float height, float smoothness = Smoothness, bool atPointer = false) =>
        (this.height, this.smoothness, staysUnderPointer) = (height, smoothness, atPointer);

    /// <summary>Closer in two steps, and then back to the whole country.</summary>
    public void OnZoomIn()
    {
        if (IsNear) Rise();
        else HeadFor(height > Middle ? Middle : Near);
    }

    /// <summary>Stands over a place of the map at once.</summary>
    public void LookAt(Vector3 place, float height)
    {
        Hold();
        (cam.flatSize, this.height) = (height, height);
        Place = Within(place);
    }

    /// <summary>Glides over a place.</summary>
    public void SliderToPos(Vector3 pos) => Glide(Within(pos - World.Position), SlideSeconds);

    /// <summary>Comes down to a place about which a window opens: in an upright picture it can be seen over that.</summary>
    public void ComeDownTo(Vector3 pos)
    {
        HeadFor(Near);
        var aside = new Vector3(0, 0, Stage.Screen.Breadth >= 1 ? 0 : -.36f * Near);
        Glide((pos - World.Position + aside) with { Y = OverGround }, SlideSeconds);
    }

    void Glide(Vector3 place, float seconds)
    {
        Hold();
        slide = Object.MoveTo(place, seconds).RealTime();
    }

    /// <summary>Neither the game nor the last swing of the hand moves it any further.</summary>
    void Hold()
    {
        slide?.Stop();
        speed = default;
    }

    protected override void Update()
    {
        Approach();
        var fingers = Stage.Input.Touches;
        if (fingers is [{ OnWorld: true, IsOver: false } finger]) Drag(finger.Moved);
        else if (fingers.Count > 1) speed = default;
        else Fling();
        if (Stage.Input.Zoom != 0) Zoom(Stage.Input.Zoom);
        if (Stage.Input.WorldTap is { } at && !TargetPick.IsOn) OnClickGrid(at);
    }

    void Drag(Vector2 moved)
    {
        moved /= Stage.Screen.Height;
        speed = Vector2.Lerp(speed, moved / MathF.Max(Clock.RealDelta, .001f), .4f);
        if (moved != Vector2.Zero) MoveBy(moved);
    }

    void Fling()
    {
        if (speed == default) return;
        speed *= MathF.Exp(-Friction * Clock.RealDelta);
        if (speed.Length() < LeastSpeed) speed = default;
        else MoveBy(speed * Clock.RealDelta);
    }

    /// <summary>So much of the screen's height.</summary>
    void MoveBy(Vector2 way)
    {
        slide?.Stop();
        Place = Within(Place - new Vector3(way.X, 0, way.Y) * cam.flatSize);
    }

    void Zoom(float notches) => HeadFor(Math.Clamp(height / MathF.Pow(ZoomsPerNotch, notches), Nearest, Highest), atPointer: true);

    void Approach()
    {
        height = MathF.Min(height, Highest);
        if (cam.flatSize == height) return;
        var size = float.Lerp(cam.flatSize, height, 1 - MathF.Exp(-smoothness * Clock.RealDelta));
        if (MathF.Abs(size - height) < .05f) size = height;
        var pointer = Stage.Input.Pointer / Stage.Screen.Height;
        if (staysUnderPointer && Stage.Input.UiHit == null) Place += new Vector3(pointer.X, 0, pointer.Y) * (cam.flatSize - size);
        cam.flatSize = size;
        Place = Within(Place);
    }

    /// <summary>Nobody sees where the land ends.</summary>
    Vector3 Within(Vector3 place)
    {
        var half = new Vector2(cam.flatSize * Stage.Screen.Aspect, cam.flatSize) / 2;
        return new Vector3(Clamp(place.X, South.X + half.X, North.X - half.X), OverGround, Clamp(place.Z, South.Y + half.Y, North.Y - half.Y));

        static float Clamp(float value, float from, float to) => from > to ? (from + to) / 2 : Math.Clamp(value, from, to);
    }

    /// <summary>What lies under a point of the screen gets its say; the orders of everybody else are put away.</summary>
    void OnClickGrid(Vector2 at)
    {
        if (GroundAt(at) is not { } ground) return;
        World.PutOrdersAway();
        var larger = MapScale.ReachTimes(cam, Stage.Screen);
        var unit = World.Units.Where(unit => Aside(unit) < unit.Reach * larger).MinBy(unit => Aside(unit) / unit.Reach);
        if (unit is ITapped tapped) tapped.OnTapped();
        else if (Vector3.Distance(World.Home, ground) < HomeReach * larger) Panels.Open("WorldBatteryWin");
        else if (World.CellAt(ground) is var cell)
            (Panels.Find("WorldMapInfoWin") as ICellWindow)?.FlashData(World.GetGridByIndex(cell.Row, cell.Line), ground);

        // Whoever taps an airship means neither its shadow nor the houses behind it.
        float Aside(MapUnit unit)
        {
            var seen = Stage.Screen.ToUi(unit.Seen, cam);
            return MathF.Min(Vector3.Distance(unit.Position, ground), Vector3.Distance(GroundAt(new Vector2(seen.X, seen.Y)) ?? unit.Position, ground));
        }
    }

    /// <summary>What lies under a point of the screen; nothing over the horizon.</summary>
    public Vector3? GroundAt(Vector2 screen)
    {
        var (from, way) = Stage.Screen.Ray(screen, cam);
        return way.Y >= 0 ? null : from + way * ((World.Position.Y - from.Y) / way.Y);
    }
}

/// <summary>The window that tells about a square of the map, or about empty ground.</summary>
public interface ICellWindow
{
    void FlashData(WorldGrid? grid, Vector3 ground);
}
