using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// How it moves and looks.
public partial class ActorBase
{
    public bool animalContralBySpeed = true; // off while a scene moves the body itself
    public Vector3 prePos, curVelocity;

    const float ShowsFaceAfter = 0.15f;
    float standsSince;
    bool isLying;

    /// <summary>What people do with themselves where they stand.</summary>
    static readonly Dictionary<ActionState, string> Standing = new()
    {
        [inAdmin] = "type", [askForHelp] = "wave", [ActionState.dizzy] = "dizzy", [trapped] = "cower", [bited] = "dizzy",
        [askforAdmin] = "talk", [doProtestForWage] = "protest", [talkWithPlayer] = "talk",
        [waitForOrder] = "wait", [waitForEvent] = "wait",
    };

    public virtual void AnimalAction()
    {
        if (Delta > 0) curVelocity = (Position - prePos) / Delta;
        prePos = Position;
        LeaveSeat();
        if (!animalContralBySpeed || !mAnimator.Exists()) return;
        if (!IsSeated) TurnToViewer();
        if (IsOnLadder) mAnimator.Climb(curVelocity.Length());
        else if (isLying) mAnimator.Crawl(curVelocity.Length());
        else mAnimator.Move(actionState == bited ? 0 : curVelocity.Length(), StandingPose, isFillBag);
    }

    /// <summary>Whoever has come to a stop shows its face, half turned to where it was going.</summary>
    void TurnToViewer()
    {
        var before = standsSince;
        standsSince = curVelocity.LengthSquared() > 0.01f || inClimb || inFlyAndFall ? 0 : standsSince + Delta;
        if (before >= ShowsFaceAfter || standsSince < ShowsFaceAfter || actionState is fight or ActionState.dizzy) return;
        var aside = Chance.Range(20f, 55) * (Object.Forward.X < 0 ? 1 : -1);
        Object.TurnTo(new Vector3(0, 180 + aside, 0), 0.35f);
    }

    /// <summary>Also those who climb without being carried.</summary>
    bool IsOnLadder => MathF.Abs(curVelocity.Y) > 0.5f && !inFlyAndFall && (inClimb || aiPath is { Enabled: true });

    string StandingPose =>
        IsSeated && seat != null ? seat.pose
        : inLuckResAction ? "ill"
        : actionState == fight ? FightingPose
        : Standing.GetValueOrDefault(actionState, "idle");

    protected virtual string FightingPose => "fight";

    /// <summary>Turns towards a place, without looking up or down.</summary>
    public void Face(Vector3 place, float seconds = 0.2f)
    {
        var way = (place - Position) with { Y = 0 };
        if (way.LengthSquared() < 1e-4f) return;
        Object.TurnTo(Turn.ToAngles(Turn.Towards(way)), seconds);
    }

    /// <summary>Ladders stand at the back wall.</summary>
    public void FaceLadder() => Object.TurnTo(Vector3.Zero, 0.3f);

    /// <summary>Colours the whole body; white is as drawn.</summary>
    public virtual void ChengeColor(Colour colour)
    {
        if (mAnimator.Exists()) mAnimator.figure.tint = colour;
    }

    /// <summary>Lies down, or gets up again.</summary>
    public void StandOrFall(bool fall)
    {
        if (fall) GetUpFromSeat();
        isLying = fall;
    }
}
