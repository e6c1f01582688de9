/*
 * Moves by the coroutine Sweep, which Arm starts; Fly only answers true so that nothing else
 * steers the shot. Sweep and Touch both hand whoever they meet to Catch. The first one caught
 * takes the single place in cachedMon and is lifted, while others are spun as long as that place
 * is taken. Both ways end in FreeActor, unless the lifted one is thrown away or the actor is gone.
 */
namespace Lamplight.Game.Combat;

/// <summary>Sweeps over the field, lifts one after the other, throws some of them away for good and spins the rest.</summary>
public sealed class Whirlwind : ShotPart
{
    const float Hop = 0.5f, Lifts = 1, Spins = 1;

    public float reach = 2.5f;

    ActorBase? cachedMon;

    public override void Arm()
    {
        Body.isKinematic = true;
        cachedMon = null;
        Run(Sweep());
    }

    public override bool Fly() => true;

    IEnumerable<Wait> Sweep()
    {
        while (true)
        {
            var (from, to) = (Position, MonPlace() + new Vector3(Chance.Range(-7f, 5), 0, Chance.Range(1f, 3)));
            // The place is set after the wait, when the loop resumes, so the wind moves once a
            // frame for half a second.
            for (var began = Now; Now - began < Hop; Position = Vector3.Lerp(from, to, (Now - began) / Hop)) yield return NextFrame;
            foreach (ActorBase actor in Reach.Ball<ActorBase>(Stage, Position, reach, Shot.Foes)) Catch(actor);
            yield return Seconds(Hop);
        }
    }

    /// <summary>Where one of them stands, or here.</summary>
    Vector3 MonPlace()
    {
        // The first to win its roll is chosen, so earlier ones are likelier: 40% for the first,
        // 24% for the second. With two in reach, the wind keeps its own place as the centre 36% of
        // the time.
        foreach (ActorBase actor in Reach.Ball<ActorBase>(Stage, Position, 30, Shot.Foes))
            if (Chance.Roll(0.4f)) return actor.Position;
        return Position;
    }

    public override bool Touch(SceneObject thing)
    {
        if ((Shot.Foes & 1 << thing.Layer) != 0 && thing.Get<ActorBase>() is { } actor) Catch(actor);
        return true;
    }

    void Catch(ActorBase actor)
    {
        // Spin and Lift make their actor dizzy, so whoever is already held fails this test and
        // isn't caught twice.
        if (actor.isDead || actor.actionState != ActionState.fight) return;
        // Exists also fails for a destroyed holder, which frees the place without anybody clearing
        // it.
        if (cachedMon.Exists()) Run(Spin(actor));
        else
        {
            cachedMon = actor;
            Run(Lift(actor));
        }
    }

    IEnumerable<Wait> Spin(ActorBase actor)
    {
        actor.TransState(ActionState.dizzy);
        for (var began = Now; Now - began < Spins && actor.Exists(); actor.Object.Angles = new Vector3(0, 720 * (Now - began) % 360, 0)) yield return NextFrame;
        FreeActor(actor);
    }

    /// <summary>The stronger the wind's skill, the more of them come down again: <see cref="Bullet.attack"/> is that part.</summary>
    IEnumerable<Wait> Lift(ActorBase actor)
    {
        actor.TransState(ActionState.dizzy);
        var (from, height) = (actor.Position, Chance.Range(2f, 8));
        for (var began = Now; Now - began < Hop + Lifts && actor.Exists();)
        {
            // Reaches 1 after half a second; for the remaining second the actor hangs at the goal,
            // which is worked out anew from the wind's place and so moves with it.
            var part = MathF.Min(1, (Now - began) / Hop);
            actor.Position = Vector3.Lerp(from, Position + new Vector3(0, height + MathF.Sin(3 * Now), 0), part);
            actor.Object.Angles = new Vector3(0, 360 * (Now - began) % 360, 0);
            yield return NextFrame;
        }
        if (!actor.Exists()) yield break;
        // With an attack of 0.3, about 70% are thrown away. They rise to 30 above the wind; the
        // others go back to where they were picked up.
        var isGone = Chance.Value > Shot.attack;
        var (top, end) = (actor.Position, isGone ? Position + new Vector3(0, 30, 0) : from);
        for (var began = Now; Now - began < Hop && actor.Exists(); actor.Position = Vector3.Lerp(top, end, (Now - began) / Hop)) yield return NextFrame;
        if (isGone && actor.Exists()) actor.DoDestroy();
        else FreeActor(actor);
    }

    void FreeActor(ActorBase? actor)
    {
        // Spun actors come through here too; only the lifted one gives up the place.
        if (actor == cachedMon) cachedMon = null;
        if (!actor.Exists() || actor.isDead) return;
        actor.TransState(ActionState.fight);
        actor.Object.Angles = new Vector3(0, -90, 0);
    }

    public override bool End()
    {
        // The lifted one may hang high up, so it is brought to the wind's own height before it
        // fights again.
        if (cachedMon.Exists()) cachedMon.Position = cachedMon.Position with { Y = Position.Y };
        FreeActor(cachedMon);
        return false;
    }
}
