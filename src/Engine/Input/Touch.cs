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
    public Vector2 Moved { get; internal set; }
    /// <summary>Real seconds since it began.</summary>
    public float Held { get; internal set; }
    /// <summary>The furthest it ever was from its start.</summary>
    public float Strayed { get; internal set; }

    /// <summary>The widget that it began on; none for the world.</summary>
    public Widget? Widget { get; internal set; }
    public bool OnWorld => Widget == null;

    public bool IsTap => Phase == TouchPhase.Ended && Held < TapSeconds && Strayed < TapDistance;
}
