using System.Numerics;

namespace Lamplight.Engine.Input;

/// <summary>An upright rectangle in units of the interface, y up.</summary>
public readonly record struct Area(Vector2 Low, Vector2 High)
{
    public static readonly Area Everything = new(new(-1e9f), new(1e9f));

    public static Area Around(Vector2 middle, Vector2 size) => new(middle - size / 2, middle + size / 2);

    public Vector2 Size => High - Low;
    public Vector2 Middle => (Low + High) / 2;
    public bool IsEmpty => High.X <= Low.X || High.Y <= Low.Y;

    public bool Contains(Vector2 point) =>
        point.X >= Low.X && point.Y >= Low.Y && point.X < High.X && point.Y < High.Y;

    /// <summary>What both cover.</summary>
    public Area Within(Area other) => new(Vector2.Max(Low, other.Low), Vector2.Min(High, other.High));

    /// <summary>The smallest area that covers both.</summary>
    public Area With(Area other) => new(Vector2.Min(Low, other.Low), Vector2.Max(High, other.High));
}
