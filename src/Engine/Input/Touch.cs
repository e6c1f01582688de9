using System.Numerics;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Input;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>A finger on the screen, or the mouse with its left button down. Places are units of the interface.</summary>
public sealed class Touch
{
    /// <summary>A short touch that hardly moves is a tap.</summary>
    public const float TapSeconds = .3f, TapDistance = 30;

    public int Finger { get; internal init; }
    public TouchPhase Phase { get; internal set; }
    public Vector2 Start { get; internal init; }
    public Vector2 At { get; internal set; }
    /// <summary>How far it moved in this frame.</summary>
    public Vector2 Moved { get; private set; }
    /// <summary>Real seconds since it began.</summary>
    public float Held { get; private set; }
    /// <summary>The furthest it ever was from its start.</summary>
    public float Strayed { get; private set; }

    /// <summary>The widget that it began on; none for the world.</summary>
    public Widget? Widget { get; internal set; }
    public bool OnWorld => Widget is null;

    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
    public bool IsTap => Phase == TouchPhase.Ended && Held < TapSeconds && Strayed < TapDistance;

    /// <summary>The list that it moves; then the widget under it is no longer pressed.</summary>
    internal ScrollView? Scrolls { get; set; }

    internal void BeginFrame(float seconds)
    {
        Held += seconds;
        Moved = Vector2.Zero;
        Phase = TouchPhase.Stationary;
    }

    internal void MoveTo(Vector2 at)
    {
        Moved += at - At;
        At = at;
        Strayed = MathF.Max(Strayed, Vector2.Distance(at, Start));
        if (Phase != TouchPhase.Began) Phase = TouchPhase.Moved;
    }
}
