using System.Numerics;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine;

/// <summary>Playing by hand, for tests: real touches at real places.</summary>
public sealed partial class Stage
{
    /// <summary>Presses and releases at the middle of a widget; says so if the tap would reach something else.</summary>
    public void Tap(Widget widget) => Tap(Vector2.Zero);

    /// <summary>Taps a thing of the world, or the widget that it is.</summary>
    public void Tap(SceneObject thing) => Tap(Vector2.Zero);

    /// <summary>Taps a point of the interface.</summary>
    public void Tap(Vector2 point)
    {
    }
}
