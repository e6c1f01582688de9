using System.Numerics;
using Lamplight.Engine.Input;

namespace Lamplight.Engine.Widgets;

/// <summary>How much room the widgets of an object take, seen from its own place.</summary>
static class Extent
{
    /// <summary>None where nothing is shown.</summary>
    public static Area? Below(SceneObject thing, SceneObject? except = null)
    {
        if (thing.Get<Widget>() is { } widget && widget is not Grid && widget.size is { X: > 0, Y: > 0 })
            return Area.Around(Vector2.Zero, widget.size);
        // Words without a height of their own take as much as they need.
        if (thing.Get<Label>() is { size: { X: > 0, Y: 0 } } words) return Area.Around(Vector2.Zero, words.size with { Y = words.TextSize.Y });
        Area? all = null;
        for (var i = 0; i < thing.Children.Count; i++)
        {
            var child = thing.Children[i];
            if (!child.Active || child.IsDestroyed || child == except) continue;
            // A window in front of this one has a veil of its own, and finds its own room.
            if (child.Get<Widget>() is Modal) return null;
            if (Below(child) is not { } area) continue;
            var (place, scale) = (new Vector2(child.Position.X, child.Position.Y), new Vector2(child.Scale.X, child.Scale.Y));
            area = new Area(place + area.Low * scale, place + area.High * scale);
            all = all?.With(area) ?? area;
        }
        return all;
    }
}
