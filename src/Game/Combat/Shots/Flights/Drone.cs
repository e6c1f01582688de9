/*
 * Arm starts Hover, which hops about and fires while the battle lasts. Fly watches the time: once
 * Age passes flyTime it replaces Hover with GoBackAction, which flies to the weapon and ends the
 * shot. When the battle is over, Hover sets flyTime to -1, so that Fly sends the drone home early.
 */
namespace Lamplight.Game.Combat;

/// <summary>Hovers where the player looks, hops from place to place, shoots at those below, and flies home when its time is up.</summary>
public sealed class Drone : ShotPart
{
    const float Near = 10, WayHome = 2;

    public Weapon? gun;
    public SceneObject? flashMoveFx; // stays where it hopped away

    readonly List<Monster> below = [];
    float flyTime;
    bool inBack;

    static HomeBattle? Battle => HomeBattle.InstanceOrNull;

    public override void Arm()
    {
        (flyTime, inBack) = (Numbers.GetDurationV(), false);
        Shot.lives = float.MaxValue;
        if (gun != null && Shot.weapon != null)
        {
            // The gun gets a clone, so its own interval of 7 doesn't change that of the weapon
            // which launched the drone.
            var numbers = Shot.weapon.data.Clone();
            (numbers.interval, numbers.isActive) = (7, true);
            gun.Init(numbers);
        }
        Run(Hover());
    }

    public override bool Fly()
    {
        // Once it is on its way back, inBack keeps later calls from starting the way home over
        // again.
        if (Shot.Age <= flyTime || inBack) return Body.isKinematic;
        // Hover sets Position itself and would pull against the flight home if it ran on.
        StopRoutines();
        inBack = true;
        Run(GoBackAction());
        return true;
    }

    public override bool Touch(SceneObject thing) => true;

    IEnumerable<Wait> Hover()
    {
        yield return Seconds(Chance.Range(0.5f, 0.9f)); // as far as it was thrown
        Body.isKinematic = true;
        var height = 0f;
        while (Battle?.InBattle() == true)
        {
            var (from, to) = (Position, NextPlace(height));
            if (flashMoveFx.Exists() && Vector3.Distance(from, to) > 5) EffectPool.Here.Leave(flashMoveFx, from);
            foreach (var frame in FlitTo(to, Chance.Range(0.3f, 0.6f), part => part)) yield return frame;
            Object.Angles = default;
            (height, Monster? target, var (start, stays)) = (0, null, (Now, Chance.Range(1.5f, 3)));
            while (Now - start < stays)
            {
                Position = to + new Vector3(0, 0.8f * MathF.Sin(2 * (Now - start)), 0);
                if (!target.Lives())
                {
                    // With nobody near, it gives up the rest of its stay and hops on.
                    if ((target = FindTarget()) == null) break;
                    // A target that isn't at least 1 below the drone can't be shot at from here,
                    // so the next hop goes 5 above it: a monster at 38 sends the drone to 43. That
                    // height serves for one hop and is then back at 0.
                    if (target.Position.Y > Position.Y - 1)
                    {
                        height = target.Position.Y + 5;
                        break;
                    }
                }
                gun?.Fire(target.Object);
                yield return NextFrame;
            }
            yield return Seconds(0.1f);
        }
        flyTime = -1;
    }

    Vector3 NextPlace(float height)
    {
        var middle = CamContrallor.InstanceOrNull?.MiddleOfField ?? Position.X;
        return new Vector3(middle + 3 + Chance.Range(-4f, 5), height > 0 ? height : 35 + Chance.Range(1f, 6), Chance.Range(1f, 5));
    }

    Monster? FindTarget()
    {
        below.Clear();
        foreach (var monster in Battle?.baseMonsList ?? [])
            if (monster.Exists() && monster.IsAlive && MathF.Abs(monster.Position.X - Position.X) < Near) below.Add(monster);
        return below.Count > 0 ? Chance.Pick(below) : null;
    }

    IEnumerable<Wait> GoBackAction()
    {
        Body.isKinematic = true;
        // Without a weapon, home is the place where it already is, so it hangs there for two
        // seconds and then ends.
        var (from, home) = (Position, Shot.weapon.Exists() ? Shot.weapon.Position : Position);
        for (var began = Now; Now - began < WayHome; Position = Vector3.Lerp(from, home, (Now - began) / WayHome)) yield return NextFrame;
        Shot.DoDell();
    }
}
