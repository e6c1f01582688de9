namespace Lamplight.Game.World;

/// <summary>
/// "Where to?" The next tap on the map is the answer. Until then a line at the pointer says what lies there and how many days it is.
/// </summary>
public sealed class TargetPick : PanelBase<TargetPick>
{
    const float HomeReach = 14, UnitReach = 6, SmallMap = 290, MostReach = 1.85f;

    public Widget follower = null!;
    public Label words = null!;

    Vector3 from;
    float speed;
    Action<Vector3>? taken;
    Action? cancelled;

    /// <summary>Taps on the map are meant for this question and open nothing.</summary>
    public static bool IsOn => InstanceOrNull is { IsOpen: true };

    static WorldScenceManager World => WorldScenceManager.Instance;

    public void Begin(MapTraveller traveller, Action<Vector3> taken) =>
        Begin(traveller.Position, traveller.Speed, taken, () => traveller.ShowOrHideMood(true));

    /// <param name="speed">Units of the map in a second.</param>
    public void Begin(Vector3 from, float speed, Action<Vector3> taken, Action? cancelled = null)
    {
        (this.from, this.speed, this.taken, this.cancelled) = (from, speed, taken, cancelled);
        FlashData();
    }

    protected override void Update()
    {
        if (!IsOpen) return;
        follower.Active = Stage.Input.HasMouse && Stage.Input.UiHit == null;
        if (follower.Active && PlaceAt(Stage.Input.Pointer) is { } there) ShowWay(there);
        if (Stage.Input.WorldTap is not { } at || PlaceAt(at) is not { } target) return;
        HideOrShow(false);
        taken?.Invoke(target.Place);
    }

    void ShowWay((Vector3 Place, string Name) there)
    {
        follower.At = Stage.Input.Pointer + new Vector2(0, 60);
        words.text = $"{there.Name}  {Days(DaysTo(from, there.Place, speed))}";
    }

    public static float DaysTo(Vector3 from, Vector3 place, float speed) => Vector3.Distance(from, place) / speed / TimeSystem.Instance.oneDayTime;

    /// <summary>What lies under a point of the screen. Whoever taps a house doesn't mean the field behind it.</summary>
    (Vector3 Place, string Name)? PlaceAt(Vector2 screen)
    {
        if (Stage.Shown.MainEye is not { } eye) return null;
        var (start, way) = Stage.Screen.Ray(screen, eye);
        if (way.Y >= 0) return null;
        var ground = start + way * ((World.Position.Y - start.Y) / way.Y);
        var larger = Math.Clamp(eye.flatSize / SmallMap, 1, MostReach);
        return Things().Where(thing => Vector3.Distance(thing.Place, ground) < thing.Reach * larger)
            .OrderBy(thing => Vector3.Distance(thing.Place, ground) / thing.Reach).Select(thing => ((Vector3, string)?)(thing.Place, thing.Name)).FirstOrDefault()
            ?? (ground, Text("空地"));
    }

    static IEnumerable<(Vector3 Place, string Name, float Reach)> Things() =>
        World.Places.Select(place => (place.Position, place.NameOnMap, HomeReach))
            .Prepend((World.Home, Text("map_the_bunker"), HomeReach))
            .Concat(World.Strangers.Select(group => (group.Position, $"{group.NameOnMap} x{group.data.GetActorNum()}", UnitReach)));

    public override void OnExit()
    {
        HideOrShow(false);
        cancelled?.Invoke();
    }
}
