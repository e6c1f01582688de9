using System.Numerics;
using Lamplight.Engine.Input;

namespace Lamplight.Engine.Widgets;

/// <summary>A visible widget and where it stands on the screen, in units of the interface.</summary>
public struct PlacedWidget
{
    public Widget Widget;
    public Vector2 Middle;
    /// <summary>Its size with the scale of all parents.</summary>
    public Vector2 Size;
    public Vector2 Scale;
    /// <summary>Against the clock, in radians.</summary>
    public float Turn;
    /// <summary>Its opacity with that of all parents.</summary>
    public float Alpha;
    /// <summary>What lies outside isn't drawn; <see cref="Area.Everything"/> where nothing clips.</summary>
    public Area Clip;

    public readonly bool Covers(Vector2 point)
    {
        if (!Clip.Contains(point)) return false;
        var from = point - Middle;
        if (Turn != 0) from = Vector2.Transform(from, Matrix3x2.CreateRotation(-Turn));
        return MathF.Abs(from.X) <= MathF.Abs(Size.X) / 2 && MathF.Abs(from.Y) <= MathF.Abs(Size.Y) / 2;
    }
}
