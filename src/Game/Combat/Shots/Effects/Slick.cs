namespace Lamplight.Game.Combat;

/// <summary>Oil on the road: some get stuck in it, and once something lights it, it burns.</summary>
public sealed class Slick : Pulse
{
    const float Reaches = 10, Flames = 7, LongestFire = 10, Feet = 30.8f;

    public SceneObject? fireVfx;

    Every second = new(1);

    protected override void Act()
    {
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Reaches, Reach.Monsters))
        {
            if (Chance.Roll(0.2f) && monster.Position.Y < Feet) monster.OnHold(2);
            if (Shot.infire && Chance.Roll(0.1f)) monster.OnHurtByBullet(Shot);
        }
    }

    /// <summary>A canister of oil that falls on somebody's head only makes a mess.</summary>
    public override bool Hit(SceneObject thing) => true;

    public override bool Fly()
    {
        if (Shot.infire && second.Due()) Scorch();
        return base.Fly();
    }

    void Scorch()
    {
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Flames, Reach.Monsters))
            monster.OnHurt(Chance.Range(0.05f, 0.15f) * monster.data.GetDefHP(), Shot.weapon);
    }

    /// <summary>The fire eats up what is left, faster than it would have dried.</summary>
    public override void SetOff()
    {
        if (Shot.infire) return;
        Shot.infire = true;
        var burns = MathF.Min(LongestFire, Shot.lives - Shot.Age);
        Shot.lives = Shot.Age + burns;
        if (fireVfx.Exists()) EffectPool.Here.Leave(fireVfx, Position with { Y = Floor }, burns);
    }
}
