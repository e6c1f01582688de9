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
    /// <summary>How far it reaches to either side and upwards: as long as its point is in the picture, none of that is cut off.</summary>
    public Vector2 reach;

    protected override void OnEnable() => Place();
    protected override void LateUpdate() => Place();

    /// <summary>A widget whose target is gone or behind the eye stands outside of the picture.</summary>
    void Place()
    {
        if (Stage.Shown.MainEye is not { } eye) return;
        var point = Point?.Invoke() ?? (target.Exists() ? target.WorldPosition : null as Vector3?);
        var seen = point is { } there ? Stage.Screen.ToUi(there + offset, eye) : default;
        var isSeen = point != null && seen.Z > 0 && seen.Y <= Stage.Screen.Size.Y / 2 - (Ceiling?.Invoke() ?? float.NegativeInfinity);
        Object.WorldPosition = isSeen ? new Vector3(Whole(new Vector2(seen.X, seen.Y)), 0) : new Vector3(0, -1e5f, 0);
        if (Scale != null) Object.Scale = new Vector3(Scale());
    }

    Vector2 Whole(Vector2 seen)
    {
        var (place, edge) = (seen + shift, Stage.Screen.Size / 2);
        if (reach == default || Vector2.Abs(seen) is var off && (off.X > edge.X || off.Y > edge.Y)) return place;
        return new Vector2(Math.Clamp(place.X, reach.X - edge.X, edge.X - reach.X), MathF.Min(place.Y, edge.Y - reach.Y));
    }
}
