using System.Numerics;
using Jitter2;
using Jitter2.Dynamics;

namespace Lamplight.Engine.Bodies;

/// <summary>
/// All shapes of the stage: lets bodies fall in steps of equal length, reports touches, and answers
/// rays and overlaps by layer.
/// </summary>
public sealed partial class BodyWorld : IStagePart, IDisposable
{
    public static readonly Vector3 Gravity = new(0, -9.81f, 0);
    public const float StepLength = 1 / 60f;
    const int MostStepsAFrame = 8;
    const float TouchGap = .06f;

    readonly List<Collider> colliders = [];
    readonly List<Body> bodies = [];
    readonly uint[] meets = Enumerable.Repeat(uint.MaxValue, 32).ToArray();
    float time;
    int lastNumber;

    World? rigid;

    /// <summary>
    /// Takes some megabytes, and on most small stages nothing ever falls. Left to itself it would take contacts in another order each
    /// time the program runs, and no game could be repeated.
    /// </summary>
    internal World Rigid => rigid ??= new() { Gravity = Gravity.ToJitter(), SolveMode = SolveMode.Deterministic };

    /// <summary>Solid shapes on these layers hold bodies up.</summary>
    public int GroundLayers { get; set; } = LayerMask.Of(0, 1);

    /// <summary>From now on shapes on these two layers don't report each other.</summary>
    public void Ignore(int layer, int other)
    {
        meets[layer] &= ~(1u << other);
        meets[other] &= ~(1u << layer);
        foreach (var collider in colliders) collider.HasChanged = true;
    }

    internal void Add(Collider collider)
    {
        collider.Number = ++lastNumber;
        collider.HasChanged = true;
        colliders.Add(collider);
        extents.Add(default); // measured as soon as touches are looked for
    }

    internal void Add(Body body) => bodies.Add(body);
    internal void Remove(Body body) => bodies.Remove(body);

    internal void Remove(Collider collider)
    {
        var index = colliders.IndexOf(collider);
        if (index < 0) return;
        colliders.RemoveAt(index);
        extents.RemoveAt(index);
        foreach (var other in collider.Touching) other.Touching.Remove(collider);
        collider.Touching.Clear();
        RemoveGround(collider);
    }

    void IStagePart.Step(Stage stage, FramePhase phase)
    {
        if (phase != FramePhase.Move) return;
        foreach (var collider in colliders) collider.Refresh();
        if (bodies.Count > 0) MoveBodies(stage.Clock.Delta);
        ReportTouches(stage);
    }

    public void Dispose() => rigid?.Dispose();

    void MoveBodies(float seconds)
    {
        time = MathF.Min(time + seconds, MostStepsAFrame * StepLength);
        if (time < StepLength) return;
        BuildGround();
        foreach (var body in bodies) body.Push();
        var somethingFalls = bodies.Exists(body => !body.isKinematic); // a step costs the same without
        for (; time >= StepLength; time -= StepLength)
            if (somethingFalls) Rigid.Step(StepLength, multiThread: false);
        foreach (var body in bodies) body.Pull();
        foreach (var collider in colliders)
            if (collider.Body != null) collider.Refresh();
    }

    void BuildGround()
    {
        foreach (var collider in colliders)
        {
            var holds = !collider.isTrigger && collider.Body is null or { isKinematic: true }
                && (GroundLayers & 1 << collider.Layer) != 0;
            if (holds == (collider.Ground != null) && !(holds && collider.HasMoved)) continue;
            RemoveGround(collider);
            if (holds) collider.Ground = MakeGround(collider);
        }
    }

    void RemoveGround(Collider collider)
    {
        if (collider.Ground != null) Rigid.Remove(collider.Ground);
        collider.Ground = null;
    }

    RigidBody MakeGround(Collider collider)
    {
        var ground = Rigid.CreateRigidBody();
        var shape = collider.Shape;
        ground.AddShape(shape.IsBall
            ? new Jitter2.Collision.Shapes.SphereShape(shape.Radius)
            : new Jitter2.Collision.Shapes.BoxShape((shape.Half * 2).ToJitter()));
        ground.Position = shape.Middle.ToJitter();
        ground.Orientation = collider.Object.WorldRotation.ToJitter();
        ground.MotionType = MotionType.Static;
        return ground;
    }
}

public static class LayerMask
{
    public const int All = ~0;

    public static int Of(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers) mask |= 1 << layer;
        return mask;
    }
}
