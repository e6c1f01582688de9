namespace Lamplight.Engine.Widgets;

/// <summary>A knob on a line, for a value between two ends.</summary>
public partial class Slider : Widget
{
    public float from, to = 1;
    /// <summary>Values in between are rounded to such steps; 0 = any value.</summary>
    public float step;
    public float value;

    /// <summary>Heard at every change, also one made by code.</summary>
    public Action<float>? Changed;
}
