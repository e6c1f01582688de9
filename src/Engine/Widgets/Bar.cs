namespace Lamplight.Engine.Widgets;

/// <summary>How full something is, from 0 to 1: progress, health, stock. Its colour is that of the full part.</summary>
public partial class Bar : Widget
{
    public float value;
    /// <summary>Asked in each frame; it goes before <see cref="value"/>.</summary>
    public Func<float>? Value;
}
