namespace Lamplight.Game.Combat;

// Whom it hurts, and what of that can be seen.
public sealed partial class Bullet
{
    float shownAt = -1;

    /// <summary>Whom this shot may hurt.</summary>
    public int Foes => belongPlayer ? Reach.Monsters : Reach.People;

    float BombRange => weapon?.data.GetBombRange() ?? range;

    /// <summary>It has run into somebody or something.</summary>
    public void DoHit(SceneObject thing)
    {
        foreach (var part in parts)
            if (part.Hit(thing)) return;
        if (thing.Get<ActorBase>() is { } actor) HitActor(actor);
        else
        {
            if (!belongPlayer) thing.GetAbove<Battery>()?.OnHurt(attack);
            DoDell();
        }
    }

    void HitActor(ActorBase actor)
    {
        if (actor.isDead) return;
        actor.OnHurtByBullet(this);
        if (BombRange <= 0) Surfaces.Spark(actor.Object, Position);
        if (!belongPlayer) through = 0;
        else if (through > 0)
        {
            through--;
            ShowHitVFX();
        }
        if (belongPlayer) actor.HitBack();
        if (through < 1) DoDell();
    }

    /// <summary>Hurts everybody around, throws the fallen about and sets off what lies near.</summary>
    public void DoBomb()
    {
        foreach (var part in parts)
            if (part.Burst()) return;
        if (weapon != null) range = BombRange;
        if (range > 0)
        {
            HurtAround(range);
            foreach (Monster fallen in Reach.Ball<Monster>(Stage, Position, range, Reach.Bodies)) fallen.Toss(Position);
            if (!belongPlayer)
                foreach (Battery turret in Reach.Ball<Battery>(Stage, Position, range, Reach.Solid)) turret.OnHurt(attack);
            DoDell();
        }
        FlashEffectAround();
    }

    public void HurtAround(float reach)
    {
        foreach (ActorBase actor in Reach.Ball<ActorBase>(Stage, Position, reach, Foes))
            if (belongPlayer) actor.OnHurtByBullet(this);
            else actor.OnHurt(attack);
    }

    /// <summary>Its fire lights other shots that lie there, its current runs on through needles.</summary>
    public void FlashEffectAround()
    {
        if (weapon?.data is not { effectType: Lights or Electrifies } data || range <= 0) return;
        var flash = data.effectType == Electrifies ? new TransFlashData() : null;
        foreach (Bullet other in Reach.Ball<Bullet>(Stage, Position, range, Reach.Shots))
            if (other == this) continue;
            else if (flash != null) other.OnGetFlash(flash);
            else other.SetOffByFire();
    }

    const int Lights = 0, Electrifies = 1;

    /// <summary>Fire or a blast has reached it: some shots go off.</summary>
    public void SetOffByFire()
    {
        if (IsFlying && !infire && weapon?.data.canEffectType == Lights) ActiveFire();
    }

    public void ActiveFire()
    {
        foreach (var part in parts) part.SetOff();
    }

    public void OnGetFlash(TransFlashData flash)
    {
        if (flash.IsOver()) return;
        foreach (var part in parts) part.Electrify(flash);
    }

    void ShowEnd()
    {
        if (BombRange > 0) ShowBombVFX();
        else ShowHitVFX();
    }

    public void ShowHitVFX() => Show(VFX.fx_bulletHit, Object.Right);
    public void ShowBombVFX() => Show(VFX.fx_missileBomb, default);

    /// <summary>Its own effect, or the one that all share; one is enough for one moment.</summary>
    void Show(VFX shared, Vector3 back)
    {
        if (shownAt == Now) return;
        shownAt = Now;
        if (hitVfx.Exists()) EffectPool.Here.Leave(hitVfx, Position);
        else EffectPool.Here.Play(shared, Position - back);
    }
}
