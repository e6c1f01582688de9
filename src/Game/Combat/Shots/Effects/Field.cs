/*
 * Hurts the shot's foes within its range on each call of Act, then passes its effect on to shots
 * nearby.
 */
namespace Lamplight.Game.Combat;

/// <summary>Everybody who stands in it is hurt.</summary>
public sealed class Field : Pulse
{
    protected override void Act()
    {
        foreach (ActorBase actor in Reach.Ball<ActorBase>(Stage, Position, Shot.range, Shot.Foes)) actor.OnHurtByBullet(Shot);
        // Foes means only people here, so turrets need their own search among solid things.
        if (!Shot.belongPlayer)
            foreach (Battery turret in Reach.Ball<Battery>(Stage, Position, Shot.range, Reach.Solid)) turret.OnHurt(Shot.attack);
        Shot.FlashEffectAround();
    }
}
