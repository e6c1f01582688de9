using System.Numerics;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Input;

/// <summary>
/// Pointer, touches, keys and typed text of this frame. Widgets hear of them first; the world gets what none caught.
/// </summary>
public sealed partial class InputState(Stage stage) : IStagePart
{
    /// <summary>Fingers that move apart by this factor zoom like one notch of the wheel.</summary>
    const float PinchNotch = 1.1f;

    readonly List<Touch> touches = [];
    readonly HashSet<Key> down = [], struck = [];

    /// <summary>The mouse, or where the last finger was, in units of the interface.</summary>
    public Vector2 Pointer { get; private set; }
    /// <summary>There is a mouse, so that the pointer stands somewhere also when nothing is pressed.</summary>
    public bool HasMouse { get; private set; }
    /// <summary>All fingers on the screen, also those that were lifted in this frame.</summary>
    public IReadOnlyList<Touch> Touches => touches;
    /// <summary>The first finger, or none.</summary>
    public Touch? Touch => touches.Count > 0 ? touches[0] : null;
    public bool IsPressed => Touch is { IsOver: false };
    public bool WasPressed => Touch is { Phase: TouchPhase.Began };
    public bool WasReleased => Touch is { Phase: TouchPhase.Ended };

    /// <summary>The widget under the pointer that catches taps; none over the world.</summary>
    public Widget? UiHit => stage.Widgets.At(Pointer);

    /// <summary>A tap on the world in this frame: where, in units of the interface.</summary>
    public Vector2? WorldTap { get; private set; }

    /// <summary>Wheel or pinch over the world in this frame: above 0 = closer, one notch of the wheel is 1.</summary>
    public float Zoom { get; private set; }

    /// <summary>Escape, the back key or the right mouse button, when no widget took it.</summary>
    public bool WasBackPressed { get; private set; }

    /// <summary>Text typed in this frame; Chinese arrives here too.</summary>
    public string Typed { get; private set; } = "";

    public bool IsDown(Key key) => down.Contains(key);

    /// <summary>In this frame. A key that is held counts once, whoever asks.</summary>
    public bool WentDown(Key key) => struck.Contains(key);

    void IStagePart.Step(Stage _, FramePhase phase)
    {
        if (phase != FramePhase.Begin) return;
        BeginFrame();
        TakeEvents();
        WidgetPointing.Hold(touches);
        WorldTap = touches.Find(touch => touch is { OnWorld: true, IsTap: true })?.At;
        Zoom += Pinch();
    }

    void BeginFrame()
    {
        touches.RemoveAll(touch => touch.IsOver);
        foreach (var touch in touches) touch.BeginFrame(stage.Clock.RealDelta);
        struck.Clear();
        (Typed, Zoom, WasBackPressed) = ("", 0, false);
    }

    float Pinch()
    {
        if (touches is not [{ OnWorld: true, IsOver: false } one, { OnWorld: true, IsOver: false } other, ..]) return 0;
        var now = Vector2.Distance(one.At, other.At);
        var before = Vector2.Distance(one.At - one.Moved, other.At - other.Moved);
        return now < 1 || before < 1 ? 0 : MathF.Log(now / before, PinchNotch);
    }
}
