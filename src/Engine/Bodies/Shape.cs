/*
 * Holds a box or ball as a fixed value, with its enclosing upright box worked out once in the
 * constructor. Meets first compares those upright boxes, then measures from a ball's middle to the
 * other shape's Nearest point, or looks for a direction that separates two boxes. Distance answers
 * rays by itself, with a quadratic for balls and three pairs of planes for boxes.
 */
using System.Numerics;

namespace Lamplight.Engine.Bodies;

/// <summary>A box turned anyhow, or a ball, in world units, with the tests that rays and touches need.</summary>
readonly struct Shape
{
    public readonly Vector3 Middle, Half, Min, Max;
    readonly Vector3 x, y, z;
    public readonly float Radius;

    public bool IsBall => Radius >= 0;

    /// <summary>
    /// A radius below 0 marks a box, which is what IsBall reads. The axes x, y and z are the box's
    /// own directions in the world.
    /// </summary>
    Shape(Vector3 middle, Vector3 half, Quaternion turn, float radius)
    {
        (Middle, Half, Radius) = (middle, half, radius);
        x = Vector3.Transform(Vector3.UnitX, turn);
        y = Vector3.Transform(Vector3.UnitY, turn);
        z = Vector3.Transform(Vector3.UnitZ, turn);
        // A turned box reaches along each world axis by the sum of its three half sides' shares:
        // half sides of 1 turned 45° about Z reach about 1.41 in X and Y.
        var reach = radius >= 0 ? new Vector3(radius)
            : Vector3.Abs(x) * half.X + Vector3.Abs(y) * half.Y + Vector3.Abs(z) * half.Z;
        (Min, Max) = (middle - reach, middle + reach);
    }

    public static Shape Box(Vector3 middle, Vector3 half, Quaternion turn) => new(middle, half, turn, -1);
    public static Shape Ball(Vector3 middle, float radius) => new(middle, Vector3.Zero, Quaternion.Identity, radius);

    /// <summary>The point of this shape that lies nearest to another point.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        var away = point - Middle;
        if (IsBall)
        {
            var distance = away.Length();
            // A point beyond a radius of 0 or more has a distance above 0, so the division can't
            // be by zero.
            return distance <= Radius ? point : Middle + away * (Radius / distance);
        }
        // Clamping along each axis leaves a point inside the box where it is.
        return Middle
            + x * Math.Clamp(Vector3.Dot(away, x), -Half.X, Half.X)
            + y * Math.Clamp(Vector3.Dot(away, y), -Half.Y, Half.Y)
            + z * Math.Clamp(Vector3.Dot(away, z), -Half.Z, Half.Z);
    }

    /// <summary>Whether the two meet, or come closer than the given gap.</summary>
    public bool Meets(in Shape other, float gap = 0)
    {
        if (Min.X - gap > other.Max.X || other.Min.X - gap > Max.X || Min.Y - gap > other.Max.Y
            || other.Min.Y - gap > Max.Y || Min.Z - gap > other.Max.Z || other.Min.Z - gap > Max.Z) return false;
        if (IsBall) return BallMeets(this, other, gap);
        if (other.IsBall) return BallMeets(other, this, gap);
        return BoxesMeet(this, other, gap);
    }

    /// <summary>
    /// A middle inside the other shape is its own nearest point, so the distance is 0 and they
    /// meet.
    /// </summary>
    static bool BallMeets(in Shape ball, in Shape other, float gap)
    {
        var reach = ball.Radius + gap;
        return (other.Nearest(ball.Middle) - ball.Middle).LengthSquared() <= reach * reach;
    }

    /// <summary>Two boxes are apart when some direction separates them.</summary>
    static bool BoxesMeet(in Shape a, in Shape b, float gap)
    {
        var between = b.Middle - a.Middle;
        ReadOnlySpan<Vector3> sides = [a.x, a.y, a.z, b.x, b.y, b.z];
        foreach (var side in sides)
            if (Separates(side, a, b, between, gap)) return false;
        // Boxes can also pass each other edge to edge, where no face direction separates them, so
        // the nine cross products are tried too.
        for (var i = 0; i < 3; i++)
            for (var j = 3; j < 6; j++)
            {
                var edge = Vector3.Cross(sides[i], sides[j]);
                // Parallel edges give a cross product near zero, which has no usable direction.
                // The others are normalised so that gap counts in world units.
                if (edge.LengthSquared() > 1e-6f && Separates(Vector3.Normalize(edge), a, b, between, gap)) return false;
            }
        return true;
    }

    static bool Separates(Vector3 way, in Shape a, in Shape b, Vector3 between, float gap) =>
        MathF.Abs(Vector3.Dot(between, way)) > a.Reach(way) + b.Reach(way) + gap;

    float Reach(Vector3 way) =>
        MathF.Abs(Vector3.Dot(x, way)) * Half.X + MathF.Abs(Vector3.Dot(y, way)) * Half.Y
        + MathF.Abs(Vector3.Dot(z, way)) * Half.Z;

    /// <summary>How far along the ray the shape begins, or none. A ray that starts inside doesn't hit.</summary>
    public float? Distance(Vector3 from, Vector3 way, float atMost)
    {
        var towards = from - Middle;
        if (IsBall)
        {
            // Solves t² + 2bt + c = 0, which holds only if way has length 1. The smaller root is
            // the entry; c <= 0 means a start inside or on the ball.
            var b = Vector3.Dot(towards, way);
            var c = towards.LengthSquared() - Radius * Radius;
            var root = b * b - c;
            if (c <= 0 || root < 0) return null;
            var distance = -b - MathF.Sqrt(root);
            return distance >= 0 && distance <= atMost ? distance : null;
        }
        float near = 0, far = atMost;
        var inside = true;
        ReadOnlySpan<(Vector3 Axis, float Half)> slabs = [(x, Half.X), (y, Half.Y), (z, Half.Z)];
        foreach (var (axis, half) in slabs)
        {
            var (at, speed) = (Vector3.Dot(towards, axis), Vector3.Dot(way, axis));
            if (MathF.Abs(at) > half) inside = false;
            if (MathF.Abs(speed) < 1e-7f)
            {
                // A ray parallel to these two planes never crosses them, so it misses unless it
                // already runs between them.
                if (MathF.Abs(at) > half) return null;
                continue;
            }
            // With half 1, at -3 and speed 1, the ray enters at 2 and leaves at 4.
            var (enter, leave) = ((-half - at) / speed, (half - at) / speed);
            if (enter > leave) (enter, leave) = (leave, enter);
            near = MathF.Max(near, enter);
            far = MathF.Min(far, leave);
            // The ray is in the box only while it is between all three pairs, so the latest entry
            // must not follow the earliest exit.
            if (near > far) return null;
        }
        return inside ? null : near;
    }
}
