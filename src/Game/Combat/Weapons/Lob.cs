namespace Lamplight.Game.Combat;

/// <summary>The throw that comes down where it should.</summary>
public static class Lob
{
    const float Nearest = 0.1f;
    static readonly float HalfFall = -BodyWorld.Gravity.Y / 2;

    /// <summary>The velocity with which something must leave to land there, so many units a second along the field.</summary>
    public static Vector3 Velocity(Vector3 from, Vector3 to, float along)
    {
        var way = to - from;
        var seconds = MathF.Max(Nearest, MathF.Abs(way.X)) / along;
        return new Vector3(along, way.Y / seconds + HalfFall * seconds, way.Z / seconds);
    }
}
