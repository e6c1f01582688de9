/*
 * Arm starts ShotOut, which moves the shot itself: up for half a second, a short wait, then round
 * after round through the monsters in sight while the battle lasts. Touch deals the damage on the
 * way and counts down through; below 1 the shot ends. The end of the battle ends it as well.
 */
namespace Lamplight.Game.Combat;

/// <summary>Hangs in the air, then darts through one after the other in straight lines; with nobody near it wanders and looks again.</summary>
public sealed class Darts : ShotPart
{
    const float Sees = 40, Speed = 30, Wanders = 16;

    public int hits = 6; // so many at least before it is blunt

    readonly HashSet<ActorBase> hitedActorList = [];
    readonly List<Monster> goals = [];

    public override void Arm()
    {
        hitedActorList.Clear();
        (Shot.through, Shot.lives) = (Math.Max(Shot.through, hits), MathF.Max(Shot.lives, Shot.liftTime));
        Run(ShotOut());
    }

    public override bool Fly() => Body.isKinematic;

    IEnumerable<Wait> ShotOut()
    {
        Body.isKinematic = true;
        var rise = Chance.Range(2f, 7);
        for (var began = Now; Now - began < 0.5f; Position += new Vector3(0, rise * 2 * Delta, 0)) yield return NextFrame;
        yield return Seconds(Chance.Range(0, 1f));
        while (HomeBattle.InstanceOrNull?.InBattle() == true)
        {
            goals.Clear();
            foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Sees, Reach.Monsters)) goals.Add(monster);
            Chance.Shuffle(goals);
            foreach (var monster in goals)
            {
                // The list was filled before the flights to the others, so this one may have died
                // or vanished since.
                if (!monster.Exists() || !monster.IsAlive) continue;
                // Taken once for each goal: the dart flies to where the monster stood and doesn't
                // follow it.
                var to = monster.Position + Vector3.UnitY;
                Shot.Face(to - Position);
                while (!GoTo(to, Speed)) yield return NextFrame;
            }
            if (goals.Count == 0)
                for (var to = new Vector3(Chance.Range(10f, 79), Chance.Range(35f, 40), 6); !GoTo(to, Wanders);) yield return NextFrame;
            yield return Seconds(0.5f);
        }
        Shot.DoDell();
    }

    public override bool Touch(SceneObject thing)
    {
        if (Bullet.IsSolid(thing) || thing.Get<ActorBase>() is not { isDead: false } actor || thing.Layer != Layers.monLayer) return true;
        actor.OnHurtByBullet(Shot);
        // Only the first hit on each actor counts: from 6, three hits on one monster and one on
        // another leave 4, though all four hurt.
        if (hitedActorList.Add(actor)) Shot.through--;
        actor.HitBack();
        Surfaces.Spark(thing, Position);
        if (Shot.through < 1) Shot.DoDell();
        return true;
    }
}
