using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>Keeps its widget over a point of the world: bubbles, name plates, bars over heads.</summary>
public sealed class FollowWorld : Script
{
    public SceneObject? target;
    /// <summary>From the target, in units of the world.</summary>
    public Vector3 offset;
    /// <summary>From there on the screen, in units of the interface.</summary>
    public Vector2 shift;
    /// <summary>In place of a target: the point itself.</summary>
    public Func<Vector3>? Point;
    /// <summary>The widget's scale, asked in each frame; without it the widget keeps its own.</summary>
    public Func<float>? Scale;
    /// <summary>How much of the picture's upper edge belongs to others; there it would only show in part, and doesn't at all.</summary>
    public Func<float>? Ceiling;

    protected override void OnEnable() => Place();
    protected override void LateUpdate() => Place();

    /// <summary>A widget whose target is gone or behind the eye stands outside of the picture.</summary>
    void Place()
    {
        if (Stage.Shown.MainEye is not { } eye) return;
        var point = Point?.Invoke() ?? (target.Exists() ? target.WorldPosition : null as Vector3?);
        var seen = point is { } there ? Stage.Screen.ToUi(there + offset, eye) : default;
        var isSeen = point != null && seen.Z > 0 && seen.Y <= Stage.Screen.Size.Y / 2 - (Ceiling?.Invoke() ?? float.NegativeInfinity);
        Object.WorldPosition = isSeen ? new Vector3(seen.X + shift.X, seen.Y + shift.Y, 0) : new Vector3(0, -1e5f, 0);
        if (Scale != null) Object.Scale = new Vector3(Scale());
    }
}
