using System.Numerics;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>The rectangle of a light sheet that belongs to one face.</summary>
public sealed class LightPatch
{
    const int MostTexels = 200;

    readonly Face face;
    readonly Vector2[] corners;
    readonly Vector3 origin, across, along;

    public int Left, Top;
    public int Width { get; }
    public int Height { get; }

    public LightPatch(Face face, float texelsPerMetre)
    {
        this.face = face;
        var points = face.Corners;
        if (face.IsQuad)
        {
            corners = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
            Width = Texels(Longer(points[0], points[1], points[3], points[2]));
            Height = Texels(Longer(points[1], points[2], points[0], points[3]));
        }
        else
        {
            Vector2 size;
            (origin, across, along, size) = Frame(points);
            corners = [.. points.Select(point =>
                new Vector2(Vector3.Dot(point - origin, across), Vector3.Dot(point - origin, along)) / size)];
            (Width, Height) = (Texels(size.X), Texels(size.Y));
            (across, along) = (across * size.X, along * size.Y);
        }

        int Texels(float length) => Math.Clamp((int)MathF.Ceiling(length * texelsPerMetre) + 1, 2, MostTexels);
    }

    /// <summary>Where a corner of the face lies in the whole sheet, in texels.</summary>
    public Vector2 Texel(int corner) =>
        new(Left + .5f + corners[corner].X * (Width - 1), Top + .5f + corners[corner].Y * (Height - 1));

    /// <summary>A point of the face and its normal, for places from 0 to 1 across and along the patch.</summary>
    public (Vector3 Point, Vector3 Normal) Sample(float x, float y)
    {
        // Not quite on the edge, where a neighbour would cover the point.
        (x, y) = (Math.Clamp(x, .02f, .98f), Math.Clamp(y, .02f, .98f));
        var outward = Vector3.Normalize(face.Facing) * .006f;
        if (face.IsQuad) return (Mix(face.Corners) + outward, Vector3.Normalize(Mix(face.Normals)));
        var normal = Vector3.Zero;
        foreach (var one in face.Normals) normal += one;
        return (origin + across * x + along * y + outward, Vector3.Normalize(normal));

        Vector3 Mix(Vector3[] at) => Vector3.Lerp(Vector3.Lerp(at[0], at[1], x), Vector3.Lerp(at[3], at[2], x), y);
    }

    static float Longer(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => MathF.Max(Vector3.Distance(a, b), Vector3.Distance(c, d));

    /// <summary>The rectangle round a face along its first edge.</summary>
    static (Vector3 Origin, Vector3 Across, Vector3 Along, Vector2 Size) Frame(Vector3[] points)
    {
        var normal = Vector3.Normalize(Vector3.Cross(points[1] - points[0], points[2] - points[0]));
        var across = Vector3.Normalize(points[1] - points[0]);
        var along = Vector3.Cross(normal, across);
        Vector2 low = new(1e9f), high = new(-1e9f);
        foreach (var point in points)
        {
            var at = new Vector2(Vector3.Dot(point - points[0], across), Vector3.Dot(point - points[0], along));
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        return (points[0] + across * low.X + along * low.Y, across, along, Vector2.Max(high - low, new Vector2(1e-4f)));
    }
}
