using System.Numerics;

namespace Lamplight.Desktop.World.Models;

/// <summary>
/// A text model worked out: flat faces, lamps and named places, in metres. x right, y up, z into the picture.
/// </summary>
public sealed class ModelShape
{
    public List<Face> Faces { get; } = [];
    public List<LampSpot> Lamps { get; } = [];
    public List<Halo> Halos { get; } = [];
    public List<Joint> Joints { get; } = [new Joint("root", Vector3.Zero)];
    public List<Mover> Movers { get; } = [];
    public Dictionary<string, Vector3> Marks { get; } = [];
    public List<Puff> Puffs { get; } = [];
    /// <summary>How a person stands who has nothing to do.</summary>
    public string Stance { get; set; } = "idle";
    /// <summary>How many lines made it: the steps in which it can be built.</summary>
    public int Parts { get; set; }

    public (Vector3 Low, Vector3 High) Bounds()
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var face in Faces)
            foreach (var corner in face.Corners) (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
        return Faces.Count == 0 ? (default, default) : (low, high);
    }
}

/// <summary>A flat face with three or more corners, seen from the side from which they run with the clock.</summary>
public sealed class Face
{
    /// <summary>One without curvature: all its corners look the same way.</summary>
    public static Face Flat(Vector3[] corners, Vector3 colour) =>
        new() { Corners = corners, Normals = [.. Enumerable.Repeat(NormalOf(corners), corners.Length)], Colour = colour };

    public static Vector3 NormalOf(Vector3[] corners) => Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]));

    public required Vector3[] Corners;
    public required Vector3[] Normals;
    /// <summary>The corners that it has on a simpler solid without bevels; empty when it vanishes there, null when nothing changes.</summary>
    public Vector3[]? SharpCorners;
    /// <summary>How wide the bevels of its solid are.</summary>
    public float Bevel;
    public bool IsBevel;
    public Vector2[] Pattern = [];
    public Vector3 Colour;
    public float Emission;
    public int Tile;
    public int Joint;
    /// <summary>Number of the moving part it belongs to, or -1.</summary>
    public int Mover = -1;
    /// <summary>The line of the model that made it, counted from 0.</summary>
    public int Part;

    /// <summary>Its corners when bevels up to this width are left out, for a view from afar; none when it is one itself.</summary>
    public Vector3[] CornersWithout(float bevels) => SharpCorners == null || Bevel > bevels ? Corners : SharpCorners;

    public bool IsQuad => Corners.Length == 4;

    public void Move(Matrix4x4 where)
    {
        for (var i = 0; i < Corners.Length; i++)
        {
            Corners[i] = Vector3.Transform(Corners[i], where);
            Normals[i] = Vector3.Normalize(Vector3.TransformNormal(Normals[i], where));
        }
        for (var i = 0; i < SharpCorners?.Length; i++) SharpCorners[i] = Vector3.Transform(SharpCorners[i], where);
    }

    /// <summary>Towards the viewer of this face, as long as twice its first triangle is large.</summary>
    public Vector3 Facing => Vector3.Cross(Corners[1] - Corners[0], Corners[2] - Corners[0]);
}

/// <summary>A light that is baked into the model.</summary>
public readonly record struct LampSpot(Vector3 Place, Vector3 Light, float Radius, float Reach = 10);

/// <summary>The shine in the air around a lamp.</summary>
public readonly record struct Halo(Vector3 Place, Vector3 Colour, float Size, bool IsCone);

/// <summary>Smoke, steam or sparks that belong to the thing: while it works, or always.</summary>
public readonly record struct Puff(string Effect, Vector3 Place, float Size, bool IsAlwaysThere);

/// <summary>A body part of a figure and the point round which it turns.</summary>
public readonly record struct Joint(string Name, Vector3 Pivot);

public enum Movement { Spin, Swing, Slide, Run }

/// <summary>A part that moves while the thing works: a fan, a press, a conveyor.</summary>
public readonly record struct Mover(Movement Kind, Vector3 Pivot, Vector3 Axis, float Amount, float Seconds, float Start)
{
    public Matrix4x4 At(float time)
    {
        var round = (time / Seconds + Start) * MathF.Tau;
        return Kind switch
        {
            Movement.Slide => Matrix4x4.CreateTranslation(Axis * Amount * (.5f - .5f * MathF.Cos(round))),
            Movement.Run => Matrix4x4.CreateTranslation(Axis * Amount * (round / MathF.Tau - MathF.Floor(round / MathF.Tau))),
            Movement.Swing => Turned(Amount * MathF.Sin(round)),
            _ => Turned(Amount * time + Start * 360),
        };
    }

    Matrix4x4 Turned(float degrees) =>
        Matrix4x4.CreateTranslation(-Pivot)
        * Matrix4x4.CreateFromAxisAngle(Axis, -degrees * MathF.PI / 180)
        * Matrix4x4.CreateTranslation(Pivot);
}
