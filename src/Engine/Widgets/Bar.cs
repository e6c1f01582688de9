using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>How full something is, from 0 to 1: progress, health, stock. Its colour is that of the full part.</summary>
public class Bar : Widget
{
    const float Edge = 3;

    public float value;
    /// <summary>Asked in each frame; it goes before <see cref="value"/>.</summary>
    public Func<float>? Value;

    Frame? back, full;

    public Bar() => (size, colour) = (new Vector2(200, 28), Colour.Parse("FFC45A"));

    protected override void LateUpdate()
    {
        if (Value != null) value = Value();
        back ??= Part<Frame>("back", -2);
        full ??= Part<Frame>("full", -1);
        (back.style, full.style) = ("bar.back", "bar");
        back.size = size;

        var inside = size - new Vector2(2 * Edge);
        var width = inside.X * Math.Clamp(value, 0, 1);
        full.Active = width > .5f;
        // The round ends need some room.
        full.size = new Vector2(MathF.Max(width, inside.Y * .6f), inside.Y);
        full.At = new Vector2((full.size.X - inside.X) / 2, 0);
        full.colour = colour;
    }
}
