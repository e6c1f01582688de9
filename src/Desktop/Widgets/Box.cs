using System.Numerics;

namespace Lamplight.Desktop.Widgets;

/// <summary>An upright rectangle in pixels, y down.</summary>
public readonly record struct Box(Vector2 Low, Vector2 High)
{
    public Box Within(Box other) => new(Vector2.Max(Low, other.Low), Vector2.Min(High, other.High));

    /// <summary>Whether they have more than an edge in common.</summary>
    public bool Overlaps(Box other) => Low.X < other.High.X && Low.Y < other.High.Y && High.X > other.Low.X && High.Y > other.Low.Y;

    public static Box Around(ReadOnlySpan<Corner> shape)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in shape) (low, high) = (Vector2.Min(low, corner.Place), Vector2.Max(high, corner.Place));
        return new Box(low, high);
    }
}
