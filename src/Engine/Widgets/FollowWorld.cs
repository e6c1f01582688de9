using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>Keeps its widget over a point of the world: bubbles, name plates, bars over heads.</summary>
public partial class FollowWorld : Script
{
    public SceneObject? target;
    /// <summary>From the target, in units of the world.</summary>
    public Vector3 offset;
    /// <summary>In place of a target: the point itself.</summary>
    public Func<Vector3>? Point;
    /// <summary>The widget's scale, asked in each frame; without it the widget keeps its own.</summary>
    public Func<float>? Scale;
}
