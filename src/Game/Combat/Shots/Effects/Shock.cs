/*
 * The first pulse after Arm stretches the coil from a fifth of its height to full size in 0.4
 * seconds; later ones find it active and leave it. Each pulse also hurts around it and shocks the
 * monsters in range.
 */
namespace Lamplight.Game.Combat;

/// <summary>A coil rises from it and strikes everybody around.</summary>
public sealed class Shock : Pulse
{
    const float Rises = 0.4f;

    public SceneObject? elecVfx, finalObj;

    public override void Arm()
    {
        base.Arm();
        finalObj?.Active = false;
    }

    protected override void Act()
    {
        if (finalObj is { Active: false })
        {
            (finalObj.Active, finalObj.Scale) = (true, new Vector3(1, 0.2f, 1));
            finalObj.ScaleTo(1, Rises);
        }
        if (elecVfx.Exists()) EffectPool.Here.Leave(elecVfx, Position + Vector3.UnitY, attackInterval);
        Shot.HurtAround(Shot.range);
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Shot.range, Reach.Monsters)) monster.OnEleShock(null);
        Shot.FlashEffectAround();
    }
}
