using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// In a trap: it goes nowhere until the trap is broken.
public sealed partial class Monster
{
    public void SetTrapped(TrappedObj trap)
    {
        if (!IsAlive || motionType == Flies || actionState == trapped) return;
        StopFighting();
        TransState(trapped);
        if (actionState == trapped) Run(BreakTrap(trap));
    }

    IEnumerable<Wait> BreakTrap(TrappedObj trap)
    {
        // Whoever is stunned in it is still trapped when he comes round.
        while (IsAlive && (actionState == dizzy || actionState == trapped && trap.Exists()))
        {
            if (actionState == dizzy)
            {
                yield return NextFrame;
                continue;
            }
            StandStill();
            Face(trap.Position);
            PlayBlow();
            yield return Seconds(Lunge);
            if (trap.Exists()) trap.OnHurt(data.GetDefAttack());
            yield return Seconds(MathF.Max(0.3f, Rest));
        }
        if (!IsAlive || actionState != trapped) yield break;
        WalkOn();
        TransState(fight, true);
    }
}
