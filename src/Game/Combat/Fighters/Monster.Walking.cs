using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// How it gets over the field: straight on, faster when it is in a hurry, and now and then aside.
public sealed partial class Monster
{
    const float SlowInRain = 0.5f;
    const float Jumpy = 7; // who is faster has no need to dodge

    public bool inRandomMove;

    bool hasDodged; // nobody does it twice

    float OwnPace => data.speed * 0.01f;

    void InitSpeed()
    {
        var hurries = data is { type: 0, motionType: 0, step: <= 1 }
            && Chance.Roll(MathF.Min(0.05f * (Calendar?.WeekIndex ?? 0) - 0.08f, 0.2f));
        var rains = HomeWeatherManager.Current == Disaster.inRain;
        maxSpeed = rains ? OwnPace * SlowInRain : OwnPace;
        SetMaxSpeed(hurries && !rains ? Chance.Range(7f, 9) : maxSpeed);
        if (aiPath is FieldPath path && Physique.Of(data.ID) is { } build) path.Radius *= build.Size;
    }

    /// <summary>Straight on: on the open field nobody keeps places free.</summary>
    public override void SetTarget(Vector3 target)
    {
        if (aiPath == null || isDead) return;
        aiPath.Destination = target;
        WalkOn();
    }

    /// <summary>Zigzags for about so many seconds: fire from one direction misses it more often.</summary>
    public void DoRandomMove(float randomeMoveTime)
    {
        if (Position.X is < 13 or > 90 || motionType != 0 || hasDodged || !IsAlive) return;
        hasDodged = inRandomMove = true;
        Run(DoRandomMoveAction(randomeMoveTime + MathF.Min(0, Chance.Range(-1, 3))));
    }

    IEnumerable<Wait> DoRandomMoveAction(float lasts)
    {
        if (OwnPace < Jumpy && crewList.Count == 0) SetMaxSpeed(OwnPace * (monLeader.Exists() ? 4 : 2.5f));
        var until = Now + (monLeader.Exists() ? lasts * 2 : lasts);
        while (KeepsDodging(until))
        {
            var aside = Position + new Vector3(-8, 0, Chance.Range(-5f, 5));
            aside.Z = Math.Clamp(aside.Z, 0, 11);
            SetTarget(aside);
            while (KeepsDodging(until) && Vector3.Distance(Position, aside) > 1.5f) yield return NextFrame;
        }
        inRandomMove = false;
        if (IsAlive && actionState == fight) SetTarget(attackPos);
    }

    bool KeepsDodging(float until) => IsAlive && inRandomMove && Position.X >= 10 && Now < until;
}
