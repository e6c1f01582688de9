using System.Numerics;
using Lamplight.Engine.Input;

namespace Lamplight.Engine.Widgets;

/// <summary>Brings touches to widgets: who is pressed, clicked, dragged, scrolled, and who takes the way back.</summary>
static class WidgetPointing
{
    /// <summary>So far a finger may slip off a button before its tap is lost, and move before a list scrolls.</summary>
    const float Tolerance = 20;

    public static void Hover(Stage stage, Widget? hit)
    {
        var before = stage.Widgets.Hovered;
        if (hit == before && hit is not { IsHovered: false }) return;
        if (before != null) before.IsHovered = false;
        if (hit != null) hit.IsHovered = true;
        stage.Widgets.Hovered = hit;
    }

    public static void Press(Stage stage, Touch touch)
    {
        var widget = stage.Widgets.At(touch.At);
        touch.Widget = widget;
        if (stage.Widgets.Focus != widget) stage.Widgets.Focus = null;
        if (widget == null) return;
        widget.IsPressed = true;
        Call(widget, "press", widget.Pressed);
        Drag(widget, touch);
    }

    public static void Move(Touch touch)
    {
        if (touch.Scrolls is { } list)
        {
            list.DragBy(touch.Moved);
            return;
        }
        if (touch.Widget is not { } widget || !widget.Exists()) return;
        if (!widget.HoldsDrag && FindList(widget, touch.At - touch.Start) is { } scrolled)
        {
            touch.Scrolls = scrolled;
            LetGo(widget);
            scrolled.DragBy(touch.Moved);
        }
        else Drag(widget, touch);
    }

    public static void Release(Stage stage, Touch touch)
    {
        touch.Scrolls?.Throw();
        if (touch.Widget is not { } widget || !widget.Exists()) return;
        var wasPressed = widget.IsPressed;
        Drag(widget, touch);
        LetGo(widget);
        if (wasPressed && touch.Phase == TouchPhase.Ended && !WasCarried(widget, touch) && StillCovers(stage, widget, touch))
            Call(widget, "click", widget.Clicked);
    }

    /// <summary>Fingers that rest still count for buttons that repeat.</summary>
    public static void Hold(List<Touch> touches)
    {
        foreach (var touch in touches)
            if (touch is { IsOver: false, Widget: { IsPressed: true } widget } && widget.Exists())
                Call(widget, "hold", () => widget.Held(touch.Held));
    }

    /// <summary>What this finger does from now on is no tap, unless holding it has a meaning of its own.</summary>
    public static bool Forget(Touch touch)
    {
        if (touch.Widget is not { } widget || !widget.Exists()) return true;
        if (widget.TakesHolding || touch.Scrolls != null) return false;
        LetGo(widget);
        return true;
    }

    /// <summary>The topmost widget with a way back takes it; a veil keeps it from what lies behind.</summary>
    public static bool GoBack(Stage stage)
    {
        if (stage.Widgets.Focus != null)
        {
            stage.Widgets.Focus = null;
            return true;
        }
        var topmost = stage.Widgets.FindTopmost(widget => widget.Back != null || widget is Modal);
        if (topmost == null) return false;
        for (var at = topmost.Object; at != null; at = at.Parent)
        {
            if (at.Get<Widget>() is not { } widget || (widget.Back ?? (widget as Modal)?.Click) is not { } back) continue;
            Call(widget, "back", back);
            break;
        }
        return true;
    }

    /// <summary>
    /// Presses what the topmost window is for: its main button, or one that agrees and has no other beside it. Whoever
    /// reads on in a hurry must not have answered a question.
    /// </summary>
    public static void Confirm(Stage stage)
    {
        if (stage.Widgets.FindTopmost(widget => widget is Modal)?.Object.Parent is not { } window) return;
        var buttons = window.All<Button>().Where(button => button.Object.IsShown).ToList();
        if ((Only("button.main") ?? Only("button.yes", isAlone: true)) is { } chosen) Call(chosen, "click", chosen.Clicked);

        Button? Only(string style, bool isAlone = false) =>
            buttons.FindAll(button => button.style == style) is [var one] && !(isAlone && buttons.Exists(other => IsBeside(other, one))) ? one : null;

        static bool IsBeside(Button other, Button one) => other != one && other.Object.Parent == one.Object.Parent;
    }

    static ScrollView? FindList(Widget widget, Vector2 way)
    {
        for (var at = widget.Object; at != null; at = at.Parent)
            if (at.Get<ScrollView>() is { } list && list.TakesDrag(way, Tolerance)) return list;
        return null;
    }

    /// <summary>Whatever was lifted and put back hasn't been tapped.</summary>
    static bool WasCarried(Widget widget, Touch touch) => widget.Drag != null && touch.Strayed > Touch.TapDistance;

    static bool StillCovers(Stage stage, Widget widget, Touch touch) =>
        stage.Widgets.PlaceOf(widget) is { } place && (place.Covers(touch.At) || touch.Strayed < Tolerance);

    static void LetGo(Widget widget)
    {
        if (!widget.IsPressed) return;
        widget.IsPressed = false;
        Call(widget, "release", widget.Released);
    }

    /// <summary>What was hidden under the finger has no place any more.</summary>
    static void Drag(Widget widget, Touch touch)
    {
        if (widget.Object.IsShown) Call(widget, "drag", () => widget.Dragged(touch));
    }

    static void Call(Widget widget, string what, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            widget.Stage.Log.Fault($"{widget.Object.Path}, {what}", exception);
        }
    }
}
