namespace Lamplight.Game.Bunker;

/// <summary>
/// A small thing that flies, falls or lies about to show what moves. A flight itself credits nothing: whoever throws a
/// thing books it. Those that are done wait in a pool for the next shower.
/// </summary>
public abstract class Pickup : Script
{
    const float HeroSpeed = 20, AtTurret = 0.1f;

    public int id;

    protected Body Rig => Object.GetOrAdd<Body>();

    /// <summary>How near to a hero it has to come.</summary>
    protected abstract float AtHero { get; }

    /// <summary>The shortest time it lies about before it flies to a hero.</summary>
    protected abstract float Patience { get; }

    /// <summary>As new, at rest: nothing of its last use is left.</summary>
    public virtual void Reset(Vector3 pos)
    {
        Object.Scale = Vector3.One;
        SetSolid(true);
        Object.Active = true;
        Rig.PlaceAtRest(pos);
    }

    protected void SetSolid(bool isSolid) => Get<SphereCollider>()?.isTrigger = !isSolid;

    /// <summary>Up and a little aside, like all that bursts out of something.</summary>
    public void Leap(Vector3 aside) => Rig.Velocity = new Vector3(aside.X, 8 + aside.Y, 0);

    /// <summary>To some hero of the battle outside; without heroes to the turret.</summary>
    public void FlyToHero()
    {
        if (BattleFieldManager.InstanceOrNull?.heroList is not { Count: > 0 } heroes)
        {
            FlyToBattery();
            return;
        }
        var hero = Chance.Pick(heroes);
        Run(Fly(Chance.Range(Patience, 1.5f), () => hero.Exists() ? hero.Position : null, AtHero, OnAtHero));
    }

    protected virtual void OnAtHero() { }

    public void FlyToBattery()
    {
        var place = new Vector3(Chance.Range(-6f, -4), Chance.Range(31f, 32), 0);
        Run(Fly(Chance.Range(0.5f, 1.5f), () => place, AtTurret));
    }

    IEnumerable<Wait> Fly(float after, Func<Vector3?> target, float near, Action? then = null)
    {
        yield return Seconds(after);
        while (target() is { } place && StepTo(place, HeroSpeed) >= near) yield return NextFrame;
        Rig.Velocity = Vector3.Zero;
        then?.Invoke();
    }

    /// <summary>Turns towards a place and says how far it is. A step is never longer than the way.</summary>
    protected float StepTo(Vector3 place, float speed)
    {
        var way = place - Position;
        var distance = way.Length();
        Rig.Velocity = distance <= 1e-5f ? Vector3.Zero : way / distance * MathF.Min(speed, distance / MathF.Max(Delta, 0.001f));
        return distance;
    }

    public void DoDestroyDelay(float time) => Run(GoBackToPool(time));

    IEnumerable<Wait> GoBackToPool(float time)
    {
        yield return Seconds(time);
        HomeFieldManager.Instance.ReturnPickup(this);
    }
}
