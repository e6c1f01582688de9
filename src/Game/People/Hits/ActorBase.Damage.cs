/*
 * Turns hits into lost health. Weapons and bullets both scale their attack by GetEffRate and end
 * in OnHurt; a bullet can also slow, stun, or spread its damage over time. For the last,
 * HurtForAWhile writes the figures into fields that the one running HurtSlowly routine reads, so a
 * new hit replaces the old figures instead of adding a second routine.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// What shots and weapons do to a body.
public partial class ActorBase
{
    const float SlowFor = 3, Tick = 0.5f;

    public Bullet? preBullet; // the last one that hit

    bool inSubSpeed;
    Routine? hurtSlowly;
    /// <summary>
    /// The figures of the latest lasting hit; burnsUntil only tells how long the flames are shown.
    /// </summary>
    float hurtEachTick, hurtSince, hurtFor, nextTick, burnsUntil;

    /// <summary>Flamethrowers and the like leave a fire on the body.</summary>
    static readonly HashSet<int> SetsOnFire = [5, 10, 13, 14, 15];

    float OwnSpeed => data.speed * 0.01f;

    public virtual void OnHurt(float hurtV) => HP = data.curHp - hurtV;

    /// <summary>How much this weapon does to this creature: 1 as usual, 2 where it has a weakness.</summary>
    public float GetEffRate(Weapon? weapon) => weapon == null ? 1 : MathF.Max(0, 0.1f * weapon.data.ID switch
    {
        0 => data.effWeapon0,
        1 => data.effWeapon1,
        2 => data.effWeapon2,
        3 => data.effWeapon3,
        4 => data.effWeapon4,
        5 => data.effWeapon5,
        6 => data.effWeapon6,
        7 => data.effWeapon7,
        8 => data.effWeapon8,
        9 => data.effWeapon9,
        _ => 10,
    });

    public virtual void OnHurtByWeapon(float attackV, Weapon weapon)
    {
        // The creature's figures count in tenths: 20 gives rate 2, so an attack of 15 takes 30.
        // Zero or less gives no damage at all.
        var damage = attackV * GetEffRate(weapon);
        if (damage > 0) OnHurt(damage);
    }

    public virtual void OnHurtByBullet(Bullet bullet)
    {
        if (isDead || data.curHp <= 0) return;
        preBullet = bullet;
        // Stands before the damage check, so a bullet that does no harm still slows. During a
        // slowdown further bullets neither deepen nor lengthen it.
        if (bullet.subSpeed > 0 && !inSubSpeed) Run(SubSpeedAction(bullet.subSpeed));
        var damage = bullet.attack * GetEffRate(bullet.weapon);
        if (damage <= 0) return;
        if (bullet.weapon?.data is { } weapon && weapon.GetLastV() > 0) damage = HurtForAWhile(damage, weapon);
        else OnHurt(damage);
        if (damage <= 0) return;
        // A stunned body takes the damage a second time, for a lasting weapon the whole sum at
        // once. It comes before the stun below, so a bullet doesn't profit from its own.
        if (data.curHp > 0 && actionState == dizzy) OnHurt(damage);
        if (bullet.weapon?.data is { } stunner && stunner.dizzy + stunner.stepDizzy * stunner.dizzyLv > 0 && !data.Flies)
            OnDizziness(stunner.GetDizzyV());
    }

    float HurtForAWhile(float damage, WeaponData weapon)
    {
        damage *= weapon.GetLastMul();
        // Above zero, as the caller has checked, so the division holds. Damage 12 over 3 seconds
        // makes 2 a tick, the first at once.
        var lasts = weapon.GetLastV();
        (hurtEachTick, hurtSince, hurtFor) = (damage * Tick / lasts, Now, lasts);
        HurtAgain();
        if (hurtSlowly is not { IsRunning: true }) hurtSlowly = Run(HurtSlowly());
        if (Now < burnsUntil || !SetsOnFire.Contains(weapon.ID)) return damage;
        burnsUntil = Now + lasts;
        EffectPool.Here.Play(VFX.fx_fireOnBody, Position + Vector3.UnitY, seconds: lasts, on: Object);
        return damage;
    }

    void HurtAgain()
    {
        // Counted from this blow, so a new hit also puts off the next tick by half a second.
        nextTick = Now + Tick;
        OnHurt(hurtEachTick);
    }

    /// <summary>Whoever stands in a fire is hit again and again meanwhile, and each blow begins anew.</summary>
    IEnumerable<Wait> HurtSlowly()
    {
        // Reads nextTick afresh at each look, so one condition serves all rounds.
        var due = Until(() => Now >= nextTick);
        yield return due;
        while (Now - hurtSince <= hurtFor)
        {
            HurtAgain();
            yield return due;
        }
    }

    IEnumerable<Wait> SubSpeedAction(float subSpeed)
    {
        inSubSpeed = true;
        SetMaxSpeed(maxSpeed * (1 - subSpeed));
        yield return Seconds(SlowFor);
        SetMaxSpeed(maxSpeed);
        inSubSpeed = false;
    }

    /// <summary>A hero heals somebody who lies on the field.</summary>
    public virtual void OnSave(int hurtV)
    {
        HP += hurtV;
        // One healing may not be enough: at zero or below, the person stays down and calls for
        // help again.
        if (data.curHp > 0)
        {
            if (mCollider.Exists()) mCollider.Enabled = false;
            BattleFieldManager.InstanceOrNull?.OnSaveNpc(this);
            return;
        }
        Say("救救我！！！");
        MyTool.SetVFX(Object, VFX.fx_MakeNoise, Position + Vector3.UnitY, true, 2);
    }
}
