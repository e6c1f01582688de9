namespace Lamplight.Game.Combat;

// Shots that don't only hurt: they drag, electrify and throw about.
public sealed partial class Monster
{
    const float Shudders = 0.25f;

    public bool beDrag; // a shot has got hold of it, and no other takes it

    internal MonsterBall? ball; // it comes in one, and that takes the hits

    float shookAt = -1, tossedAt = -1;

    public bool CanBeDragged => IsAlive && !beDrag && motionType != Flies;

    /// <summary>Electricity runs through it: it flickers, and is hurt if a shot sent the current.</summary>
    public void OnEleShock(Bullet? by)
    {
        if (by != null) OnHurtByBullet(by);
        if (Now - shookAt < Shudders || !IsAlive) return;
        shookAt = Now;
        EffectPool.Here.Play(VFX.fx_lighted, Position);
        HitBack();
    }

    /// <summary>Whatever moves it now, it doesn't walk.</summary>
    public void Grab()
    {
        beDrag = inFlyAndFall = true;
        StopFighting();
        StandStill();
    }

    public void Release()
    {
        beDrag = inFlyAndFall = false;
        if (IsAlive) WalkOn();
    }

    /// <summary>A blast throws the fallen up once more.</summary>
    public void Toss(Vector3 from)
    {
        if (inFlyAndFall || Now - tossedAt < 0.5f || motionType == Flies) return;
        tossedAt = Now;
        var aside = (Position - from) with { Y = 0 };
        if (aside.LengthSquared() > 0.01f) aside = Vector3.Normalize(aside);
        Run(Leap(Position + aside * Chance.Range(0.5f, 2), Chance.Range(0.6f, 1.6f)));
    }
}
