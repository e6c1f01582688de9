using System.Numerics;
using Jitter2.Dynamics;

namespace Lamplight.Engine.Bodies;

/// <summary>
/// The shape of a thing for rays, touches and collisions. A trigger only reports; a solid one also holds bodies up.
/// </summary>
public abstract class Collider : Script
{
    public Vector3 centre;
    public bool isTrigger;

    internal Shape Shape;
    internal bool HasMoved;
    /// <summary>Since touches were last looked for.</summary>
    internal bool HasChanged;
    /// <summary>Some script here or on its body wants to hear what it touches.</summary>
    internal bool IsHeard;
    internal readonly List<Collider> Touching = [];
    /// <summary>What holds bodies up here, if it does.</summary>
    internal RigidBody? Ground;
    /// <summary>Older shapes have lower numbers; reports follow them, so that a game can be repeated.</summary>
    internal int Number;
    Vector3 lastPlace, lastScale;
    (int Layer, bool IsTrigger, int Scripts) lastKind;
    Quaternion lastTurn;
    bool known;
    int lastMoves;

    /// <summary>The body that carries this shape, if any.</summary>
    public Body? Body { get; private set; }

    public int Layer => Object.Layer;

    /// <summary>The smallest upright box round the shape: its middle and half its size.</summary>
    public (Vector3 Middle, Vector3 Half) Bounds
    {
        get
        {
            Refresh();
            return ((Shape.Min + Shape.Max) / 2, (Shape.Max - Shape.Min) / 2);
        }
    }

    protected override void OnEnable()
    {
        Body = Object.GetAbove<Body>();
        Stage.Bodies.Add(this);
    }

    protected override void OnDisable() => Stage.Bodies.Remove(this);

    /// <summary>After a change of size or centre.</summary>
    public void Reshape() => known = false;

    internal void Refresh()
    {
        HasMoved = false;
        var kind = (Layer, isTrigger, Object.Scripts.Length + (Body?.Object.Scripts.Length ?? 0));
        if (kind != lastKind)
        {
            (lastKind, HasChanged) = (kind, true);
            IsHeard = (Object.Get<ITouched>() ?? Body?.Object.Get<ITouched>()) != null;
        }
        if (known && Object.Moves == lastMoves) return;
        lastMoves = Object.Moves;
        var (place, turn, scale) = (Object.WorldPosition, Object.WorldRotation, Object.WorldScale);
        HasMoved = known && (place != lastPlace || turn != lastTurn);
        if (known && !HasMoved && scale == lastScale) return;
        HasChanged = true;
        (lastPlace, lastTurn, lastScale, known) = (place, turn, scale, true);
        Shape = MakeShape(Object.ToWorld(centre), turn, scale);
    }

    internal abstract Shape MakeShape(Vector3 middle, Quaternion turn, Vector3 scale);
}

public sealed class BoxCollider : Collider
{
    public Vector3 size = Vector3.One;

    internal override Shape MakeShape(Vector3 middle, Quaternion turn, Vector3 scale) =>
        Shape.Box(middle, Vector3.Abs(size * scale) / 2, turn);
}

public sealed class SphereCollider : Collider
{
    public float radius = .5f;

    internal override Shape MakeShape(Vector3 middle, Quaternion turn, Vector3 scale) =>
        Shape.Ball(middle, radius * MathF.Max(MathF.Abs(scale.X), MathF.Max(MathF.Abs(scale.Y), MathF.Abs(scale.Z))));
}

/// <summary>A script that hears when another collider begins or ceases to touch its object's colliders.</summary>
public interface ITouched
{
    void TouchBegins(Collider other);
    void TouchEnds(Collider other) { }
}
