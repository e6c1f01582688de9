using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Lamplight.Engine.Bodies;

/// <summary>
/// Lets an object fall, fly and roll. A kinematic body stays where its object is put. Colliders on the object and
/// below it give the shape.
/// </summary>
public sealed class Body : Script
{
    public float mass = 1, friction = .4f, bounce = .2f;
    public bool useGravity = true, isKinematic;

    RigidBody? rigid;
    Vector3 startVelocity, startSpin;
    Vector3 writtenPlace;
    Quaternion writtenTurn;

    /// <summary>World units per game second.</summary>
    public Vector3 Velocity
    {
        get => rigid == null ? startVelocity : rigid.Velocity.ToVector() - HalfStep;
        set
        {
            startVelocity = value;
            if (rigid == null) return;
            rigid.Velocity = (value + HalfStep).ToJitter();
            rigid.SetActivationState(true);
        }
    }

    /// <summary>Degrees per game second round each axis.</summary>
    public Vector3 Spin
    {
        get => rigid == null ? startSpin : rigid.AngularVelocity.ToVector() * (180 / MathF.PI);
        set
        {
            startSpin = value;
            if (rigid != null) rigid.AngularVelocity = (value * (MathF.PI / 180)).ToJitter();
        }
    }

    public void AddForce(Vector3 force) => rigid?.AddForce(force.ToJitter());

    /// <summary>Puts it somewhere, at rest.</summary>
    public void PlaceAtRest(Vector3 at)
    {
        Object.WorldPosition = at;
        Velocity = Spin = Vector3.Zero;
    }

    /// <summary>
    /// Gravity works at the end of each step and would let a thrown body fly half a step too high;
    /// with this much less speed it keeps to the arc.
    /// </summary>
    Vector3 HalfStep => useGravity && !isKinematic ? BodyWorld.Gravity * (BodyWorld.StepLength / 2) : Vector3.Zero;

    BodyWorld World => Stage.Bodies;

    protected override void OnEnable() => World.Add(this);

    protected override void OnDisable()
    {
        (startVelocity, startSpin) = (Velocity, Spin);
        World.Remove(this);
        if (rigid == null) return;
        World.Rigid.Remove(rigid);
        rigid = null;
    }

    /// <summary>Before the physics step: takes over what the game has set since.</summary>
    internal void Push()
    {
        if (isKinematic)
        {
            if (rigid == null) return;
            World.Rigid.Remove(rigid);
            rigid = null;
            (startVelocity, startSpin) = (Vector3.Zero, Vector3.Zero);
            return;
        }
        if (rigid == null) Create();
        if (Object.WorldPosition != writtenPlace || Object.WorldRotation != writtenTurn)
        {
            rigid!.Position = Object.WorldPosition.ToJitter();
            rigid.Orientation = Object.WorldRotation.ToJitter();
            rigid.SetActivationState(true);
        }
        rigid!.AffectedByGravity = useGravity;
    }

    /// <summary>After the physics step: the object goes where the body went.</summary>
    internal void Pull()
    {
        if (rigid == null || !rigid.IsActive) return;
        Object.WorldPosition = writtenPlace = rigid.Position.ToVector();
        Object.WorldRotation = writtenTurn = rigid.Orientation.ToQuaternion();
    }

    void Create()
    {
        rigid = World.Rigid.CreateRigidBody();
        var hasShape = false;
        foreach (var collider in Object.All<Collider>())
        {
            if (collider.isTrigger) continue;
            hasShape = true;
            collider.Refresh();
            rigid.AddShape(MakeShape(collider));
        }
        if (!hasShape) rigid.SetMassInertia(JSymmetricOne, mass);
        else rigid.SetMassInertia(mass);
        (rigid.Friction, rigid.Restitution, rigid.Damping) = (friction, bounce, (0f, 0.02f));
        rigid.Tag = this;
        rigid.Position = (writtenPlace = Object.WorldPosition).ToJitter();
        rigid.Orientation = (writtenTurn = Object.WorldRotation).ToJitter();
        Velocity = startVelocity;
        Spin = startSpin;
    }

    static readonly JSymmetricMatrix JSymmetricOne = new() { M11 = 1, M22 = 1, M33 = 1 };

    RigidBodyShape MakeShape(Collider collider)
    {
        var offset = Vector3.Transform(collider.Shape.Middle - Object.WorldPosition, Quaternion.Inverse(Object.WorldRotation));
        RigidBodyShape shape = collider.Shape.IsBall
            ? new SphereShape(collider.Shape.Radius)
            : new BoxShape((collider.Shape.Half * 2).ToJitter());
        return offset.LengthSquared() < 1e-6f ? shape : new TransformedShape(shape, offset.ToJitter());
    }
}

static class JitterVectors
{
    public static JVector ToJitter(this Vector3 v) => new(v.X, v.Y, v.Z);
    public static Vector3 ToVector(this JVector v) => new(v.X, v.Y, v.Z);
    public static JQuaternion ToJitter(this Quaternion q) => new(q.X, q.Y, q.Z, q.W);
    public static Quaternion ToQuaternion(this JQuaternion q) => new(q.X, q.Y, q.Z, q.W);
}
