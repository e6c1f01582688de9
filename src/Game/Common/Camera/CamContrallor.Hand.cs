namespace Lamplight.Game.Common;

// Drag, fling and zoom. The bunker follows the finger, also while the game is slowed.
public sealed partial class CamContrallor
{
    const float Nearest = 20, Farthest = -220, OverviewEnds = -150;
    const float ZoomsPerNotch = 1.1f; // a pinch that doubles its width halves the distance
    const float Friction = 5, Smoothness = 14;
    const float EyeDistance = 90, RockHalf = 155;
    const float LeastSpeed = .3f, MostSpeed = 120;

    public float zoomV; // where the rig's z is heading

    Vector2 speed; // of the fling, in units a second

    /// <summary>The player holds the view just now.</summary>
    public bool inMove { get; private set; }

    /// <summary>The whole bunker is in view, and there is no more to see from here.</summary>
    public bool IsFarthest => CanBeLed && zoomV <= Farthest && Rig.Z < Farthest + 1;

    /// <summary>The hand leads only what it can see.</summary>
    bool CanBeLed => MyTool.InHome && EyeInUse is { } eye && Stage.Shown.MainEye == eye;

    void FollowHand()
    {
        if (!CanBeLed)
        {
            (inMove, speed) = (false, Vector2.Zero);
            return;
        }
        var fingers = Stage.Input.Touches;
        var drags = fingers is [{ OnWorld: true, IsOver: false }];
        inMove = drags && (inMove || fingers[0].Strayed > Touch.TapDistance / 2);
        if (inMove) Drag(fingers[0].Moved);
        else if (drags || fingers.Count > 1) speed = Vector2.Zero;
        else Fling();
        if (Stage.Input.Zoom != 0) Zoom(Stage.Input.Zoom);
    }

    void Drag(Vector2 moved)
    {
        StopSlides();
        var way = -moved * UnitsPerStep() * (GameInfo.InstanceOrNull?.settingData.sliderRate ?? 1);
        speed = Vector2.Lerp(speed, way / MathF.Max(Clock.RealDelta, .001f), .4f);
        if (speed.Length() > MostSpeed) speed *= MostSpeed / speed.Length();
        MoveBy(way);
    }

    void Fling()
    {
        if (speed == Vector2.Zero) return;
        speed *= MathF.Exp(-Friction * Clock.RealDelta);
        if (speed.Length() < LeastSpeed) speed = Vector2.Zero;
        MoveBy(speed * Clock.RealDelta);
    }

    void MoveBy(Vector2 way)
    {
        var place = Rig;
        var (left, right) = isZoomIn ? (-20, 50) : inBattle ? (-10, FieldEnds) : (-78, 49);
        if (!frezeX) place.X = Math.Clamp(place.X + way.X, left, right);
        if (!frezeY && !isZoomIn && !inBattle) place.Y = Math.Clamp(place.Y + way.Y, belowY, topY);
        Rig = inBattle ? place : WithinRock(place);
    }

    /// <summary>From afar a wide window would show where the ground ends.</summary>
    Vector3 WithinRock(Vector3 place)
    {
        var free = MathF.Max(0, RockHalf - HalfWidth * (1 - place.Z / EyeDistance));
        return place with { X = Math.Clamp(place.X, -free, free) };
    }

    /// <summary>Half the width of what is in view where the rooms begin, with the rig at its ordinary distance.</summary>
    float HalfWidth => homeCam == null ? 0 : EyeDistance * MathF.Tan(homeCam.fieldOfView * MathF.PI / 360) * Stage.Screen.Aspect;

    /// <summary>World units for each unit of the interface, there where the rooms begin.</summary>
    float UnitsPerStep()
    {
        var eye = EyeInUse!;
        var distance = inBattle ? -eye.Object.Position.Z : -eye.Object.WorldPosition.Z;
        return 2 * distance * MathF.Tan(eye.fieldOfView * MathF.PI / 360) / Stage.Screen.Height;
    }

    void Zoom(float notches)
    {
        if (inSlider || inBattle || HomeBattle.IsOn) return;
        var fromEye = -homeCam!.Object.WorldPosition.Z + Rig.Z; // the rig's own place doesn't count
        var rate = 2 * (GameInfo.InstanceOrNull?.settingData.zoomRate ?? .5f);
        var distance = (fromEye - zoomV) / MathF.Pow(ZoomsPerNotch, notches * rate);
        zoomV = Math.Clamp(fromEye - distance, Farthest, Nearest);
        if (zoomV > OverviewEnds) SetOverview(false);
    }

    /// <summary>The distance changes smoothly, whatever the wheel does.</summary>
    void Approach()
    {
        if (inSlider || Rig.Z == zoomV) return;
        var z = float.Lerp(Rig.Z, zoomV, 1 - MathF.Exp(-Smoothness * Clock.RealDelta));
        Rig = WithinRock(Rig with { Z = MathF.Abs(z - zoomV) < .01f ? zoomV : z });
    }
}
