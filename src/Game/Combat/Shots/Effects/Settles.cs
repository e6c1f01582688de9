namespace Lamplight.Game.Combat;

/// <summary>
/// It comes down between their feet, stays and leaves something on the ground for as long as it is at work. High in the air it
/// passes everybody.
/// </summary>
public sealed class Settles : ShotPart
{
    const float High = 32, Lies = 30.8f, Shortest = .5f;

    public SceneObject? body; // what is seen in the air; on the ground it breaks
    public SceneObject? ground; // what is seen there afterwards
    public bool remains; // the body lies there on

    bool hasLanded;

    public override void Arm()
    {
        hasLanded = false;
        body?.Active = true;
    }

    public override bool Fly() => hasLanded;

    public override bool Touch(SceneObject thing)
    {
        if (Position.Y > High || hasLanded) return true;
        if (!Bullet.IsSolid(thing)) Shot.DoHit(thing);
        else Land();
        return true;
    }

    /// <summary>Whoever is in its way is hurt, but doesn't stop it.</summary>
    public override bool Hit(SceneObject thing)
    {
        if (Shot.belongPlayer && thing.Layer == Layers.monLayer) thing.Get<ActorBase>()?.OnHurtByBullet(Shot);
        return true;
    }

    void Land()
    {
        hasLanded = true;
        Rest(Lies);
        if (!remains) body?.Active = false;
        var left = MathF.Max(Shortest, Shot.lives - Shot.Age);
        Shot.lives = Shot.Age + left;
        if (Shot.hitVfx.Exists()) EffectPool.Here.Leave(Shot.hitVfx, Position with { Y = Floor }, ground == null ? left : 0);
        if (ground.Exists()) EffectPool.Here.Leave(ground, Position with { Y = Floor }, left);
        Shot.DoBomb();
    }
}
