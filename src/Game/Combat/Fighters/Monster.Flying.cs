/*
 * Runs a flyer's fight as a routine that DoAttack starts: one long glide in, then rounds of
 * hovering, aiming, striking and resting while IsUp holds, with tweens moving it during the waits.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// A flyer hovers over the turret and dives at it.
public sealed partial class Monster
{
    const float Arrives = 14, Dive = 3.1f, HoversFrom = 34, HoversTo = 42;

    /// <summary>
    /// Stopping the routine from outside skips its last lines, so OnDeath stops this flight too.
    /// </summary>
    Tween? t; // where it flies just now

    IEnumerable<Wait> DoAttackBatteryInAir()
    {
        inAttack = true;
        StandStill();
        GetEnemy();
        attackPos = target?.Position + Vector3.UnitX ?? new Vector3(Chance.Range(8f, 14), Chance.Range(HoversFrom, HoversTo), Chance.Range(2f, 7));
        FlyTo(attackPos, Chance.Range(Arrives, Arrives + 7));
        while (IsUp && ((attackPos - Position) with { Y = 0 }).Length() > attackRange) yield return Seconds(1);
        while (IsUp)
        {
            var hover = new Vector3(Chance.Range(0f, 8), Chance.Range(HoversFrom, HoversTo), Chance.Range(5.2f, 5.7f));
            // Half a second for each unit along X, but at least one second: from 12 to 4 takes 4.
            var way = MathF.Max(1, MathF.Abs(hover.X - Position.X) * 0.5f);
            FlyTo(hover, way);
            yield return Seconds(way);
            GetEnemy();
            var aim = target?.Position ?? new Vector3(-1, 33, 6);
            Face(aim);
            if (type == Strikes)
            {
                // Ends 3.1 short of the aim; the blow lands after 0.8 + 0.15 seconds, just before
                // this flight's full second is over.
                FlyTo(aim - Vector3.Normalize(aim - Position) * Dive, 1);
                yield return Seconds(0.8f);
            }
            if (!IsUp) break;
            PlayBlow();
            yield return Seconds(Lunge);
            Strike();
            yield return Seconds(MathF.Max(0.5f, Rest));
        }
        t?.Stop();
        inAttack = false;
    }

    bool IsUp => actionState == fight && IsAlive;

    void FlyTo(Vector3 place, float seconds)
    {
        t?.Stop();
        t = Object.MoveToWorld(place, seconds);
    }
}
