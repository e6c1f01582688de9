namespace Lamplight.Game.Explore;

/// <summary>Ways over the field, by where somebody looks.</summary>
public static class Directions
{
    static readonly Vector2[] Ways = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    public static Vector2 Way(this Dir dir) => Ways[(int)dir];

    /// <summary>Of a way along a row or a column; any other leaves him as he stands.</summary>
    public static Dir Of(Vector2 way, Dir now) => Array.IndexOf(Ways, way) is >= 0 and var dir ? (Dir)dir : now;

    /// <summary>One cell towards a place, along the longer way; none if it is right here.</summary>
    public static Vector2? Towards(Vector2 way)
    {
        if (MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) < .5f) return null;
        return MathF.Abs(way.X) >= MathF.Abs(way.Y) ? new Vector2(MathF.Sign(way.X), 0) : new Vector2(0, MathF.Sign(way.Y));
    }

    public static bool IsFaceToFace(Dir one, Dir other) => Math.Abs((int)one - (int)other) == 2;

    /// <summary>Whether something that way is before him and not behind; what is level with him he still sees.</summary>
    public static bool Sees(this Dir dir, Vector2 way) => Vector2.Dot(dir.Way(), way) >= 0;
}
