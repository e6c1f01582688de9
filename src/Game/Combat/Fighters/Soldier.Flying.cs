/*
 * Flies a jet-pack fighter through one attack. DoAttackInAir walks up to the enemy, takes off,
 * repeats a pass and a short rest while somebody is in view, then sinks and lands. Passes move it
 * through FlyTo, which keeps one tween in inAirTween; the sinking loop stops that tween and
 * changes Position itself. inAttack stays true until just before landing, so Fight starts no
 * second attack meanwhile.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// With a jet pack: up, over whom it fights, and down again beside its post.
public partial class Soldier
{
    const float Lands = 32, Hovers = 30.5f, Sinks = 5;

    public float fightPosInterval = 8; // width of its post
    public bool inAir;

    protected Tween? inAirTween;

    /// <summary>How near it comes with a blow, and from how far it begins: some arms are better kept at a distance.</summary>
    (float Stop, float From, float To) Distance => Arm switch
    {
        Ids.grenadeID => (6, 11, 13),
        Ids.bombID => (10, 10, 14),
        Ids.rpgID => (25, 20, 25),
        _ => (3.1f, 10, 13),
    };

    public void FlyOrLand(bool fly)
    {
        if (!data.Flies || inAir == fly) return;
        inAir = fly;
        mAnimator?.flies = fly;
        if (fly)
        {
            StandStill();
            return;
        }
        inAirTween?.Stop();
        Object.TurnTo(new Vector3(0, 90, 0), 0.3f);
        // Min only lowers: from above it comes down to Surface + 1, from below it keeps its
        // height.
        if (!isDead) Position = Position with { Y = MathF.Min(Position.Y, Surface + 1) };
        WalkOn();
        if (actionState == fight) GoBattleIdlePos();
    }

    protected void FlyTo(Vector3 place, float seconds)
    {
        inAirTween?.Stop();
        inAirTween = Object.MoveToWorld(place, seconds);
    }

    bool HasTargetInView => target is { IsAlive: true } && target.Exists() && !IsOutView(target.Object);

    IEnumerable<Wait> DoAttackInAir()
    {
        inAttack = true;
        var (stop, from, to) = Distance;
        attackRange = Chance.Range(from, to);
        while (HasTargetInView && ((target!.Position - Position) with { Y = 0 }).Length() > attackRange)
        {
            // With its post at X 10 and a width of 8 it is sent no farther than 18, and from 17 on
            // it takes off, however far away the enemy still is.
            SetTarget(target.Position with { X = MathF.Min(target.Position.X, attackIdlePos.X + fightPosInterval) });
            if (Position.X >= attackIdlePos.X + fightPosInterval - 1) break;
            yield return Seconds(0.5f);
        }
        FlyOrLand(true);
        while (data.curHp > 0 && actionState == fight)
        {
            if (!HasTargetInView)
            {
                target = null;
                refGetEnemyTime = -1;
                GetEnemy();
                if (!HasTargetInView) break;
            }
            yield return ToEnd(type == Shoots ? PassShooting() : PassStriking(stop));
            yield return Seconds(0.5f);
        }
        if (MathF.Abs(Position.X - attackPos.X) > fightPosInterval / 2 || Chance.Roll(0.05f)) GoBattleIdlePos();
        yield return Seconds(1);
        inAirTween?.Stop();
        // From 43 down to 32 at 5 a second takes 2.2 seconds. After 3 seconds the loop ends at any
        // height, and FlyOrLand takes off the rest.
        for (var began = Now; Now - began < 3 && Position.Y > Lands; Position -= new Vector3(0, Sinks * Delta, 0)) yield return NextFrame;
        inAttack = false;
        FlyOrLand(false);
    }

    IEnumerable<Wait> PassShooting()
    {
        // Below 32.5 it goes to a new place, higher up only in 70 of 100 cases. The flight lasts 2
        // seconds but the burst begins after 0.3, so it shoots on the move.
        if (Position.Y < Hovers + 2 || Chance.Roll(0.7f))
            FlyTo(new Vector3(attackIdlePos.X + Chance.Range(-10f, 10), Chance.Range(34f, 43), Chance.Range(5.2f, 5.7f)), 2);
        return DoShotInHomeE();
    }

    /// <summary>Dives at him, strikes and rises.</summary>
    IEnumerable<Wait> PassStriking(float stop)
    {
        var (aim, yaw) = (target!.Position + Vector3.UnitY, target.Position.X > Position.X ? 90 : -90);
        var way = aim - Position;
        // From 9 away with a stop of 3.1 it flies 5.9; already within the stop, it strikes from
        // where it is.
        if (way.Length() > stop) FlyTo(aim - Vector3.Normalize(way) * stop, 1);
        Object.TurnTo(new Vector3(30, yaw, 0), 0.5f);
        yield return Seconds(0.8f);
        if (!target.Exists()) yield break;
        DoAttackEnemyByNear();
        yield return Seconds(0.3f);
        Object.TurnTo(new Vector3(-30, yaw, 0), 0.5f);
        FlyTo(Position with { Y = Chance.Range(34f, 40) }, 1);
        yield return Seconds(0.5f);
        Object.TurnTo(new Vector3(0, yaw, 0), 0.5f);
    }
}
