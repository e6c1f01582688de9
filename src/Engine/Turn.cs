/*
 * Converts degrees to quaternions and back, and a direction to a quaternion. One order holds
 * throughout: roll round z first, then pitch round x, then yaw round y, and ToAngles relies on it
 * to undo FromAngles.
 */
using System.Numerics;

namespace Lamplight.Engine;

/// <summary>Rotations in degrees, as people write them.</summary>
public static class Turn
{
    const float Degree = MathF.PI / 180;

    public static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    public static Quaternion FromAngles(float x, float y, float z) => FromAngles(new Vector3(x, y, z));

    public static Vector3 ToAngles(Quaternion q)
    {
        var sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1f, 1f);
        var x = MathF.Asin(sinX);
        float y, z;
        // Near 90 degrees up or down, y and z turn round the same axis and can't be told apart, so
        // z becomes 0 and y takes the whole turn.
        if (MathF.Abs(sinX) > 0.9999f)
        {
            y = MathF.Atan2(-2 * (q.X * q.Z - q.W * q.Y), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Positive(x), Positive(y), Positive(z));
    }

    /// <summary>The turn that lets a thing's front (+z) point this way.</summary>
    public static Quaternion Towards(Vector3 way)
    {
        way = Vector3.Normalize(way);
        var yaw = MathF.Atan2(way.X, way.Z);
        // A positive pitch tips the front down, so straight up gives -90 degrees.
        var pitch = -MathF.Asin(Math.Clamp(way.Y, -1f, 1f));
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    static float Positive(float radians)
    {
        var degrees = radians / Degree;
        // -90 becomes 270, but a rounding error such as -0.00005 becomes 0 instead of nearly 360.
        return degrees < -1e-4f ? degrees + 360 : MathF.Max(0, degrees);
    }
}
