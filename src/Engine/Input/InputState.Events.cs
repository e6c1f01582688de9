using System.Numerics;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Input;

/// <summary>What the window and tests tell; it takes effect at the beginning of the next frame. Places are pixels, y down.</summary>
public sealed partial class InputState
{
    /// <summary>Seconds from press to press of a hand that means one thing, and how far apart they may be.</summary>
    internal const float DoubleClick = .3f;
    const float HandShakes = 12;

    readonly List<Event> events = [];
    (Vector2 At, float Time, Widget? Veil, Widget? Hit) lastPress = (default, float.NegativeInfinity, null, null);

    enum Kind { Point, PointAway, Press, Move, Release, Cancel, Wheel, KeyDown, KeyUp, Type, Back }

    record struct Event(Kind Kind, int Finger = 0, Vector2 At = default, float Amount = 0, Key Key = Key.None, string Text = "");

    /// <summary>The mouse stands here, pressed or not.</summary>
    public void PointAt(Vector2 pixels) => events.Add(new Event(Kind.Point, At: pixels));
    /// <summary>The mouse has left the window.</summary>
    public void PointAway() => events.Add(new Event(Kind.PointAway));

    /// <summary>A finger comes down, or the left mouse button (finger 0).</summary>
    public void Press(Vector2 pixels, int finger = 0) => events.Add(new Event(Kind.Press, finger, pixels));
    public void Move(Vector2 pixels, int finger = 0) => events.Add(new Event(Kind.Move, finger, pixels));
    public void Release(Vector2 pixels, int finger = 0) => events.Add(new Event(Kind.Release, finger, pixels));
    /// <summary>The system took the finger away, or the window lost its focus.</summary>
    public void Cancel(int finger = 0) => events.Add(new Event(Kind.Cancel, finger));

    /// <summary>Above 0 = away from the hand.</summary>
    public void Wheel(float notches) => events.Add(new Event(Kind.Wheel, Amount: notches));

    public void KeyDown(Key key) => events.Add(new Event(Kind.KeyDown, Key: key));
    public void KeyUp(Key key) => events.Add(new Event(Kind.KeyUp, Key: key));
    public void Type(string text) => events.Add(new Event(Kind.Type, Text: text));

    /// <summary>The right mouse button or a device's back key; Escape does the same.</summary>
    public void GoBack() => events.Add(new Event(Kind.Back));

    void TakeEvents()
    {
        if (events.Count == 0) return;
        stage.Widgets.Refresh();
        var now = events.ToArray();
        events.Clear();
        foreach (var next in now)
        {
            if (MustWait(next)) events.Add(next);
            else Take(next);
        }
    }

    /// <summary>A click within one frame is still pressed in one frame and released in the next.</summary>
    bool MustWait(Event next)
    {
        if (next.Kind is not (Kind.Press or Kind.Move or Kind.Release or Kind.Cancel)) return false;
        if (events.Exists(waiting => waiting.Finger == next.Finger && waiting.Kind == Kind.Release)) return true;
        return FindTouch(next.Finger) is { } touch && (next.Kind == Kind.Release && touch.Phase == TouchPhase.Began || touch.IsOver);
    }

    void Take(Event next)
    {
        switch (next.Kind)
        {
            case Kind.Point:
                (Pointer, HasMouse) = (stage.Screen.ToUi(next.At), true);
                WidgetPointing.Hover(stage, UiHit);
                break;
            case Kind.PointAway:
                HasMouse = false;
                WidgetPointing.Hover(stage, null);
                break;
            case Kind.Press: Begin(next.Finger, stage.Screen.ToUi(next.At)); break;
            case Kind.Move: MoveTo(next.Finger, stage.Screen.ToUi(next.At)); break;
            case Kind.Release:
                MoveTo(next.Finger, stage.Screen.ToUi(next.At));
                End(next.Finger, TouchPhase.Ended);
                break;
            case Kind.Cancel: End(next.Finger, TouchPhase.Cancelled); break;
            case Kind.Wheel:
                if (UiHit is { } hit) hit.Object.GetAbove<ScrollView>()?.ScrollBy(-next.Amount * ScrollView.WheelStep);
                else Zoom += next.Amount;
                break;
            case Kind.KeyDown:
                // A key that is held repeats; only rubbing out wants that.
                if (down.Add(next.Key)) struck.Add(next.Key);
                else if (next.Key != Key.Backspace) break;
                if (next.Key == Key.Escape) TakeBack();
                else if (stage.Widgets.Focus is { } focus) focus.TakeKey(next.Key);
                else if (next.Key == Key.Enter) WidgetPointing.Confirm(stage);
                break;
            case Kind.KeyUp: down.Remove(next.Key); break;
            case Kind.Type:
                Typed += next.Text;
                stage.Widgets.Focus?.Type(next.Text);
                break;
            case Kind.Back: TakeBack(); break;
        }
    }

    void TakeBack() => WasBackPressed |= !WidgetPointing.GoBack(stage);

    Touch? FindTouch(int finger) => touches.Find(touch => touch.Finger == finger);

    void Begin(int finger, Vector2 at)
    {
        if (FindTouch(finger) != null) return;
        Pointer = at;
        if (IsEcho(at)) return;
        var touch = new Touch { Finger = finger, Start = at, At = at };
        touches.Add(touch);
        WidgetPointing.Press(stage, touch);
    }

    /// <summary>
    /// Whoever clicks twice means the first thing: neither what lies in or behind the window that it has opened or closed, nor what
    /// has moved there in the same window.
    /// </summary>
    bool IsEcho(Vector2 at)
    {
        var (before, now) = (lastPress, stage.Clock.RealNow);
        lastPress = (at, now, stage.Widgets.FindTopmost(widget => widget is Modal), stage.Widgets.At(at));
        return now - before.Time < DoubleClick && Vector2.Distance(at, before.At) < HandShakes
            && (lastPress.Veil != before.Veil || lastPress.Veil != null && lastPress.Hit != before.Hit);
    }

    void MoveTo(int finger, Vector2 at)
    {
        if (FindTouch(finger) is not { IsOver: false } touch || at == touch.At) return;
        if (finger == 0) Pointer = at;
        touch.MoveTo(at);
        WidgetPointing.Move(touch);
    }

    void End(int finger, TouchPhase phase)
    {
        if (FindTouch(finger) is not { IsOver: false } touch) return;
        touch.Phase = phase;
        WidgetPointing.Release(stage, touch);
    }
}
