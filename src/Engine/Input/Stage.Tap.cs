using System.Numerics;
using Lamplight.Engine.Bodies;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine;

/// <summary>Playing by hand, for tests: real touches at real places.</summary>
public sealed partial class Stage
{
    const float TapFrame = 1 / 60f;

    /// <summary>Presses and releases at the middle of a widget; says so if a player couldn't do that.</summary>
    public void Tap(Widget widget)
    {
        widget.Object.Parent?.GetAbove<ScrollView>()?.Reveal(widget.Object);
        Widgets.Refresh();
        var place = Widgets.PlaceOf(widget) ?? throw new InvalidOperationException($"{widget.Object.Path} is hidden and can't be tapped.");
        var hit = Widgets.At(place.Middle);
        if (hit == null || !hit.Object.IsIn(widget.Object) && !widget.Object.IsIn(hit.Object))
            throw new InvalidOperationException($"A tap on {widget.Object.Path} reaches {hit?.Object.Path ?? "nothing that catches it"}.");
        Tap(place.Middle);
    }

    /// <summary>Taps a thing of the world, or the widget that it is.</summary>
    public void Tap(SceneObject thing)
    {
        if (thing.Get<Widget>() is { } widget)
        {
            Tap(widget);
            return;
        }
        var eye = Shown.MainEye ?? throw new InvalidOperationException("No eye is open.");
        var seen = Screen.ToUi(thing.Get<Collider>()?.Bounds.Middle ?? thing.WorldPosition, eye);
        var point = new Vector2(seen.X, seen.Y);
        if (seen.Z < 0 || !Screen.Area.Contains(point)) throw new InvalidOperationException($"{thing.Path} isn't in the picture.");
        Widgets.Refresh();
        if (Widgets.At(point) is { } hit) throw new InvalidOperationException($"A tap on {thing.Path} reaches {hit.Object.Path}.");
        Tap(point);
    }

    /// <summary>Taps a point of the interface.</summary>
    public void Tap(Vector2 point)
    {
        Input.Press(Screen.ToPixels(point));
        Step(TapFrame);
        Input.Release(Screen.ToPixels(point));
        Step(TapFrame);
    }
}
