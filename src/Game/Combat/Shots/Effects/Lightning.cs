namespace Lamplight.Game.Combat;

/// <summary>A bolt out of the sky: it takes a part of everybody's full health, whatever that is.</summary>
public sealed class Lightning : ShotPart
{
    const float Warns = 0.3f;

    public float reach = 2.5f;

    bool hasStruck;

    public override void Arm() => (Body.isKinematic, hasStruck) = (true, false);

    public override bool Fly()
    {
        if (hasStruck || Shot.Age < Warns) return true;
        hasStruck = true;
        foreach (ActorBase actor in Reach.Ball<ActorBase>(Stage, Position, reach, Shot.Foes)) actor.OnHurt(Shot.attack * actor.data.GetDefHP(actor.team));
        EffectPool.Here.Play(VFX.fx_flashLight, Position);
        return true;
    }

    public override bool Touch(SceneObject thing) => true;
}
