/*
 * Turns a drag into a value between two ends and shows it with a line, a filled part and a knob.
 * Dragged only writes the value; LateUpdate then rounds and clamps it, compares it with the last
 * known one and calls Changed, so drags and plain assignments are heard the same way, once a frame
 * at most.
 */
using System.Numerics;
using Lamplight.Engine.Input;

namespace Lamplight.Engine.Widgets;

/// <summary>A knob on a line, for a value between two ends.</summary>
public class Slider : Widget
{
    static readonly Vector2 KnobSize = new(56, 60);
    const float LineHeight = 20;
    const int Notches = 16;

    public float from, to = 1;
    /// <summary>Values in between are rounded to such steps; 0 = any value.</summary>
    public float step;
    public float value;

    /// <summary>Heard at every change, also one made by code.</summary>
    public Action<float>? Changed;

    /// <summary>
    /// Null until Show or Start has run, which lets Start tell whether a value was already shown.
    /// </summary>
    float? known;
    int notch; // the last one heard
    Frame? line, full, knob;

    public Slider() => size = new Vector2(400, 60);

    /// <summary>Stands at this value without telling anybody.</summary>
    public void Show(float shown) => known = value = Allowed(shown);

    public override bool CatchesTaps => true;
    internal override bool HoldsDrag => true;

    float Part01 => to == from ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);
    /// <summary>
    /// The knob's travel, 344 for a width of 400; at least 1, because Dragged divides by it.
    /// </summary>
    float Length => MathF.Max(1, size.X - KnobSize.X);

    protected override void Start()
    {
        value = known ?? Allowed(value);
        known = value;
    }

    protected override void LateUpdate()
    {
        value = Allowed(value);
        if (value != known)
        {
            known = value;
            Changed?.Invoke(value);
        }
        ShowValue();
    }

    internal override void Dragged(Touch touch)
    {
        var place = Stage.Widgets.PlaceOf(this);
        if (place is not { Scale.X: not 0 } at) return;
        // A touch 86 units right of the middle gives 86 / 344 + .5 = .75.
        var part = (touch.At.X - at.Middle.X) / at.Scale.X / Length + .5f;
        value = Allowed(from + Math.Clamp(part, 0, 1) * (to - from));
        if ((int)(Part01 * Notches) != notch) Stage.Widgets.PlaySound("notch");
        notch = (int)(Part01 * Notches);
        base.Dragged(touch);
    }

    /// <summary>
    /// Steps count from the first end: from 1 by .5, 1.7 becomes 1.5. The ends are put in order
    /// because Math.Clamp throws when they are reversed.
    /// </summary>
    float Allowed(float wanted)
    {
        if (step > 0) wanted = from + MathF.Round((wanted - from) / step) * step;
        return Math.Clamp(wanted, MathF.Min(from, to), MathF.Max(from, to));
    }

    void ShowValue()
    {
        line ??= Part<Frame>("line", -3);
        full ??= Part<Frame>("full", -2);
        knob ??= Part<Frame>("knob", -1);
        (line.style, full.style, knob.style) = ("slider", "slider.fill", IsPressed ? "slider.knob.pressed" : "slider.knob");
        var x = (Part01 - .5f) * Length;
        line.size = new Vector2(size.X, LineHeight);
        full.size = new Vector2(x + size.X / 2, LineHeight);
        // Keeps its left end on the line's: at half way it is 200 wide around -100.
        full.At = new Vector2((x - size.X / 2) / 2, 0);
        knob.size = KnobSize;
        knob.At = new Vector2(x, 0);
    }
}
