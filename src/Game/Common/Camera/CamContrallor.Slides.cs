namespace Lamplight.Game.Common;

// The game leads the camera: to a room, to a person, far away and back.
public sealed partial class CamContrallor
{
    const float SlideSeconds = .5f, OverviewSeconds = .3f, FollowSeconds = 3, FollowSmoothness = 8;
    /// <summary>Half of what is in view in an upright window.</summary>
    const float ColumnHalf = 15;
    /// <summary>How far under the notices a room stands, and over a wide window's panel.</summary>
    const float UnderNotices = 8, LowerOverWindow = 2;
    /// <summary>So far below or above the middle of a wide picture something is still well in view; higher up the display covers it.</summary>
    const float FreeInWide = 7, UnderDisplay = 2;
    /// <summary>Where the eye stands: so far over the ground, and aside of what it looks at.</summary>
    const float OverWindow = -3.2f, MiddleInWide = 8, BesideWindow = 17;
    static readonly Vector3 Overview = new(0, 0, -200);

    Tween? slide;
    Routine? follow;

    /// <summary>The camera is on its way.</summary>
    public bool inSlider => slide?.IsRunning == true;

    Vector3 leftAt; // where the player looked before the overview

    /// <summary>To the whole bunker, or back to where the player was.</summary>
    public void Zoom() => ZoomForce(!isZoomIn);

    public void ZoomForce(bool isZommIn)
    {
        if (isZommIn && !isZoomIn) leftAt = Rig;
        SetOverview(isZommIn);
        Slide(isZommIn ? Overview : leftAt, OverviewSeconds);
    }

    /// <summary>Brings a room into view; without <paramref name="slider"/> at once.</summary>
    public void SliderToBuildingPos(UnitBase? building, bool slider)
    {
        if (building.Exists()) LeadTo(PlaceFor(building, UnderNotices), slider);
    }

    /// <summary>In a wide picture a room stands over its open window, and comes back into the middle afterwards.</summary>
    public void MakeWayForWindow(UnitBase? building, bool isOpen)
    {
        if (building.Exists()) LeadTo(PlaceFor(building, isOpen ? LowerOverWindow : UnderNotices), slider: true, free: 0);
    }

    static Vector3 PlaceFor(UnitBase building, float lower) => new(MathF.Truncate(building.Position.X), building.Position.Y + lower, 0);

    /// <summary>Glides just so far that a place stands clear of the screen's edges, in units of the interface.</summary>
    public void BringClear(Vector3 place, float under, float over, float beside = 0)
    {
        if (Stage.Shown.MainEye is not { } eye || Clock.Scale < .5f) return;
        var (seen, half) = (Stage.Screen.ToUi(place, eye), Stage.Screen.Size / 2);
        var (aside, lowest) = (MathF.Max(0, half.X - beside), under - half.Y);
        var (x, y) = (Math.Clamp(seen.X, -aside, aside), Math.Clamp(seen.Y, lowest, MathF.Max(lowest, half.Y - over)));
        if (Vector2.Distance(new Vector2(x, y), new Vector2(seen.X, seen.Y)) <= 1) return;
        var unit = Stage.Screen.ToUi(place + new Vector3(1, 1, 0), eye) - seen; // one unit of the world, as large as it is seen
        Slide(Rig - new Vector3((x - seen.X) / unit.X, (y - seen.Y) / unit.Y, 0), SlideSeconds);
    }

    /// <summary>Brings a place into the middle of the view; in a wide picture it may stay where it is well in view already.</summary>
    /// <param name="mayStay">False for something that nobody must miss.</param>
    public void SliderToPos(Vector3 pos, bool slider, bool mayStay = true) => LeadTo(OverPlace(pos), slider, mayStay ? FreeInWide : 0);

    /// <summary>Stays with a person for a few seconds, until the player takes the view.</summary>
    public void FllowActor(ActorBase actor)
    {
        SliderToPos(actor.Position, true);
        follow = Run(Follow(actor));
    }

    IEnumerable<Wait> Follow(ActorBase actor)
    {
        yield return Until(() => !inSlider);
        for (var left = FollowSeconds; left > 0 && actor.Exists() && !inMove; left -= Delta)
        {
            Rig = Vector3.Lerp(Rig, OverPlace(actor.Position), 1 - MathF.Exp(-FollowSmoothness * Clock.RealDelta));
            yield return NextFrame;
        }
    }

    static Vector3 OverPlace(Vector3 pos) => new(pos.X, pos.Y + LooksBelow, 0);

    /// <summary>
    /// Brings something above the ground into the part of the view that a large window leaves free: above
    /// it, in a wide picture beside it.
    /// </summary>
    public void LookBeside(Vector3 pos)
    {
        if (homeCam == null) return;
        SetOverview(false);
        var (eye, wide) = (homeCam.Object.WorldPosition - Rig, Stage.Screen.Breadth);
        Slide(new Vector3(pos.X + wide * BesideWindow, pos.Y + float.Lerp(OverWindow, MiddleInWide, wide), Nearest) - eye with { Z = 0 },
            SlideSeconds);
    }

    /// <summary>A wide window shows all columns side by side; there the view goes only as far as it has to.</summary>
    void LeadTo(Vector3 place, bool slider, float free = FreeInWide)
    {
        SetOverview(false);
        var (aside, wide) = (MathF.Max(0, HalfWidth - ColumnHalf), Stage.Screen.Breadth);
        place = Vector3.Clamp(Rig with { Z = place.Z },
            place - new Vector3(aside, MathF.Min(free, UnderDisplay) * wide, 0), place + new Vector3(aside, free * wide, 0));
        // While the game all but stands still, nobody waits for a camera.
        if (slider && Clock.Scale > .5f) Slide(place, SlideSeconds);
        else
        {
            Rest();
            (Rig, zoomV) = (place, place.Z);
        }
    }

    void Slide(Vector3 place, float seconds)
    {
        Rest();
        zoomV = place.Z;
        slide = Object.MoveTo(place, seconds).Ease(Ease.InOutSine).RealTime();
    }

    /// <summary>Neither fling nor slide nor person moves the view any more.</summary>
    void Rest()
    {
        speed = Vector2.Zero;
        StopSlides();
    }

    void StopSlides()
    {
        slide?.Stop();
        follow?.Stop();
    }

    /// <summary>From afar, rooms are easier to hit and nobody can read what people say.</summary>
    void SetOverview(bool isFar)
    {
        if (isZoomIn == isFar) return;
        isZoomIn = isFar;
        foreach (var target in Stage.Objects.Every<BuildingClick>()) target.Zoom(isFar);
        if (MainUIPanel.InstanceOrNull is not { } display) return;
        foreach (var layer in (SceneObject[])[display.moodG, .. display.buildingMoodGList]) layer.Get<Widget>()!.alpha = isFar ? 0 : 1;
    }
}
