using Lamplight.Game.Common;

namespace Lamplight.Game.People;

/// <summary>Keeps all bubbles over their heads, and none over another: the newer one gives way upwards.</summary>
public sealed class BubbleLayer : Manager<BubbleLayer>
{
    const float Between = 2;
    const float MostLift = 260; // higher up nobody would know whose bubble it is
    const float GivesWayIn = 0.08f; // seconds
    static readonly Vector3 OutOfSight = new(0, -1e5f, 0);

    /// <summary>Over the world, under everything else.</summary>
    const int Depth = -50;

    readonly List<Bubble> bubbles = [];
    readonly List<Area> taken = [];
    int made;

    /// <summary>The layer of this stage, which opens with the first bubble.</summary>
    public static BubbleLayer Here => InstanceOrNull ?? new SceneObject("bubbles", stage: Stage.Current).Add<BubbleLayer>();

    protected override void Awake() => Object.GetOrAdd<Widget>().depth = Depth;

    /// <summary>A new bubble of this kind; its layout stands beside its script.</summary>
    public T Make<T>(SceneObject? parent = null) where T : Bubble =>
        Stage.Resources.Make("People/Bubbles/" + typeof(T).Name, parent ?? Object)!.Get<T>()!;

    internal void Add(Bubble bubble)
    {
        bubble.Number = ++made;
        bubbles.Add(bubble);
    }

    internal void Remove(Bubble bubble) => bubbles.Remove(bubble);

    protected override void LateUpdate()
    {
        if (bubbles.Count == 0 || Stage.Shown.MainEye is not { } eye) return;
        taken.Clear();
        var scale = CamContrallor.InstanceOrNull?.GetUIUnitScaleRateByCamZ() ?? 1;
        foreach (var bubble in bubbles)
            if (bubble.Exists() && bubble.Floats) Place(bubble, eye, scale);
    }

    void Place(Bubble bubble, Eye eye, float scale)
    {
        var seen = bubble.Anchor is { } anchor ? Stage.Screen.ToUi(anchor, eye) : new Vector3(0, 0, -1);
        if (seen.Z <= 0 || MathF.Abs(seen.X) > Stage.Screen.Width || MathF.Abs(seen.Y) > Stage.Screen.Height)
        {
            bubble.Object.WorldPosition = OutOfSight;
            return;
        }
        bubble.Object.Scale = new Vector3(scale * bubble.Scale);
        var at = new Vector2(seen.X, seen.Y);
        if (bubble.GivesWay) at.Y += LiftOf(bubble, at, bubble.Room * scale * bubble.Scale);
        bubble.Object.WorldPosition = new Vector3(at, 0);
    }

    float LiftOf(Bubble bubble, Vector2 at, Vector2 room)
    {
        var lift = FreeLift(at, room);
        taken.Add(Area.Around(at + new Vector2(0, lift), room));
        var part = bubble.Lift < 0 ? 1 : MathF.Min(1, Clock.RealDelta / GivesWayIn);
        return bubble.Lift = MathF.Max(0, bubble.Lift) + (lift - MathF.Max(0, bubble.Lift)) * part;
    }

    /// <summary>As little as it takes to lie over nobody.</summary>
    float FreeLift(Vector2 at, Vector2 room)
    {
        var lift = 0f;
        for (var i = 0; i < taken.Count && lift < MostLift; i++)
        {
            var place = Area.Around(at + new Vector2(0, lift), room);
            if (!Overlap(place, taken[i])) continue;
            lift = taken[i].High.Y + Between + room.Y / 2 - at.Y;
            i = -1;
        }
        return lift;
    }

    static bool Overlap(Area a, Area b) =>
        a.Low.X < b.High.X && b.Low.X < a.High.X && a.Low.Y < b.High.Y && b.Low.Y < a.High.Y;
}
