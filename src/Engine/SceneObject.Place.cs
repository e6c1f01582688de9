/*
 * Keeps place, turn and size relative to the parent, and works out the world values only when
 * somebody reads them. Setters and SetParent call MarkMoved, which flags this object and what lies
 * below; the next world read runs Settle, which brings the parents up to date first. A world value
 * that is set is converted below the parent and kept only in that form, so the object still
 * follows when the parent moves later.
 */
using System.Numerics;

namespace Lamplight.Engine;

/// <summary>Where the object is: place, turn and size below its parent, and the same in the world.</summary>
public sealed partial class SceneObject
{
    Vector3 position, scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity;
    Vector3 worldPosition, worldScale = Vector3.One;
    Quaternion worldRotation = Quaternion.Identity;
    bool moved;

    /// <summary>Another number than before says that it may stand elsewhere now.</summary>
    internal int Moves { get; private set; }

    public Vector3 Position
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            MarkMoved();
        }
    }

    public Quaternion Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            MarkMoved();
        }
    }

    public Vector3 Scale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees round x (down), y (to the right) and z (against the clock), each from 0 to 360.</summary>
    public Vector3 Angles
    {
        get => Turn.ToAngles(rotation);
        set => Rotation = Turn.FromAngles(value);
    }

    public Vector3 WorldPosition
    {
        get { Settle(); return worldPosition; }
        set => Position = parent == null ? value : parent.ToLocal(value);
    }

    public Quaternion WorldRotation
    {
        get { Settle(); return worldRotation; }
        // Undoes the product in Settle: parent turn * own turn gives the value again. The order
        // matters, as quaternions don't commute.
        set => Rotation = parent == null ? value : Quaternion.Inverse(parent.WorldRotation) * value;
    }

    public Vector3 WorldScale { get { Settle(); return worldScale; } }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, WorldRotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, WorldRotation);

    /// <summary>A point given below this object, as a point of the world.</summary>
    public Vector3 ToWorld(Vector3 point) =>
        WorldPosition + Vector3.Transform(point * WorldScale, WorldRotation);

    public Vector3 ToLocal(Vector3 worldPoint)
    {
        var turned = Vector3.Transform(worldPoint - WorldPosition, Quaternion.Inverse(WorldRotation));
        var size = WorldScale;
        return new Vector3(Divide(turned.X, size.X), Divide(turned.Y, size.Y), Divide(turned.Z, size.Z));

        // A size of 0 squashes every point onto one plane, so there is no way back; 0 keeps
        // infinity and NaN out of the position.
        static float Divide(float value, float by) => by == 0 ? 0 : value / by;
    }

    /// <summary>
    /// Vectors are rows here, so the leftmost factor acts first: size, turn, place, as in ToWorld.
    /// </summary>
    public Matrix4x4 WorldMatrix =>
        Matrix4x4.CreateScale(WorldScale) * Matrix4x4.CreateFromQuaternion(WorldRotation)
        * Matrix4x4.CreateTranslation(WorldPosition);

    public void LookAt(Vector3 worldPoint)
    {
        var way = worldPoint - WorldPosition;
        // Nearer than 0.0001 (squared 1e-8) there is no usable direction, and the turn stays.
        if (way.LengthSquared() > 1e-8f) WorldRotation = Turn.Towards(way);
    }

    void Settle()
    {
        if (!moved) return;
        moved = false;
        if (parent == null)
        {
            (worldPosition, worldRotation, worldScale) = (position, rotation, scale);
            return;
        }
        // With the parent at x = 10 and size 2, a position of x = 3 becomes 10 + 3 * 2 = 16.
        worldPosition = parent.ToWorld(position);
        worldRotation = parent.WorldRotation * rotation;
        worldScale = parent.WorldScale * scale;
    }

    void MarkMoved()
    {
        // A child can't settle without settling its parents, so below a flagged object all are
        // flagged already. Moves therefore grows once between two reads, however many changes
        // there were.
        if (moved) return;
        moved = true;
        Moves++;
        foreach (var child in children) child.MarkMoved();
    }
}
