using System.Numerics;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Input;

/// <summary>
/// Pointer, touches, keys and typed text. The window and tests push events in; they take effect at the beginning of
/// the next frame: widgets first, the world gets what no widget caught.
/// </summary>
public sealed partial class InputState
{
    readonly List<Touch> touches = [];
    readonly HashSet<Key> down = [], pressed = [];

    /// <summary>The mouse, or where the last finger was, in units of the interface.</summary>
    public Vector2 Pointer { get; private set; }
    /// <summary>All fingers on the screen, also those that were lifted in this frame.</summary>
    public IReadOnlyList<Touch> Touches => touches;
    /// <summary>The first finger, or none.</summary>
    public Touch? Touch => touches.Count > 0 ? touches[0] : null;
    public bool IsPressed => Touch is { Phase: not (TouchPhase.Ended or TouchPhase.Cancelled) };
    public bool WasPressed => Touch is { Phase: TouchPhase.Began };
    public bool WasReleased => Touch is { Phase: TouchPhase.Ended };

    /// <summary>The widget under the pointer that catches taps; none over the world.</summary>
    public Widget? UiHit { get; private set; }

    /// <summary>A tap on the world in this frame: where, in units of the interface.</summary>
    public Vector2? WorldTap { get; private set; }

    /// <summary>Wheel or pinch over the world in this frame: above 0 = closer, one notch of the wheel is 1.</summary>
    public float Zoom { get; private set; }

    /// <summary>Text typed in this frame; Chinese arrives here too.</summary>
    public string Typed { get; private set; } = "";

    public bool IsDown(Key key) => down.Contains(key);
    public bool WasKeyPressed(Key key) => pressed.Contains(key);
}
