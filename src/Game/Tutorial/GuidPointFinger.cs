namespace Lamplight.Game.Tutorial;

/// <summary>A pulsing hand over whatever shall be tapped: a widget, or something in the bunker.</summary>
public sealed class GuidPointFinger : Script
{
    const float Beats = 5; // radians a second

    /// <summary>What has no shape of its own to tap stands on the ground; the finger points at its middle.</summary>
    static readonly Vector3 AboveGround = new(0, 1.4f, 0);

    /// <summary>Where in a room it may point, in parts of half its width: somebody's sign may hang before the middle.</summary>
    static readonly float[] Asides = [0, .5f, -.5f];

    public Widget hand = null!, cicle = null!;

    SceneObject? target;

    public SceneObject? Target => target;

    /// <summary>False also while a window lies over the target.</summary>
    public bool IsVisible => hand.Active;

    public void PointAt(SceneObject? target)
    {
        if (target == this.target) return;
        this.target = target;
        if (!target.Exists()) Show(false);
        else target.ShakeScale(.3f, target.Get<Widget>() != null ? .3f : .1f).RealTime();
    }

    public bool IsNear(Vector2 tap, float distance) => Vector2.Distance(tap, Here) < distance;

    Vector2 Here => new(Object.WorldPosition.X, Object.WorldPosition.Y);

    protected override void LateUpdate()
    {
        if (target.Exists() && PlaceOf(target) is { } place)
        {
            Object.WorldPosition = new Vector3(place, 0);
            Show(target.IsShown && !IsFadedOut(target) && IsFree(place, target));
        }
        else if (target != null) Show(false);

        var time = Clock.RealNow * Beats;
        hand.Object.Scale = new Vector3(1 + .1f * MathF.Sin(time));
        cicle.alpha = (MathF.Sin(3 * time) + 1) / 2;
        cicle.Object.Scale = new Vector3(.6f + .6f * MathF.Abs(MathF.Sin(1.5f * time)));
    }

    Vector2? PlaceOf(SceneObject thing)
    {
        if (thing.Get<Widget>() != null) return Flat(thing.WorldPosition);
        if (Stage.Shown.MainEye is not { } eye) return null;
        if (thing.Get<Collider>()?.Bounds is not { } bounds) return Seen(thing.WorldPosition + AboveGround);
        var places = Asides.Select(aside => Seen(bounds.Middle + aside * bounds.Half.X * Vector3.UnitX)).ToArray();
        return places.FirstOrDefault(place => Stage.Widgets.At(place) == null, places[0]);

        Vector2 Seen(Vector3 point) => Flat(Stage.Screen.ToUi(point, eye));
        static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
    }

    /// <summary>The notices are still there while a room is being moved, but nobody sees them.</summary>
    bool IsFadedOut(SceneObject thing) => thing.Get<Widget>() is { } widget && Stage.Widgets.PlaceOf(widget) is { Alpha: 0 };

    /// <summary>No window lies over it. Signs and bubbles hang over the bunker itself.</summary>
    bool IsFree(Vector2 place, SceneObject thing) =>
        Stage.Widgets.At(place) is not { } hit || hit.Object.IsIn(thing) || thing.IsIn(hit.Object)
        || (thing.Get<Widget>() == null && (hit.Object.GetAbove<FollowWorld>() != null || hit.Object.GetAbove<Bubble>() != null));

    void Show(bool visible) => hand.Active = cicle.Active = visible;
}
