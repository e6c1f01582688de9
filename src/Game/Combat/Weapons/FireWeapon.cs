/*
 * Throws its shots in an arc worked out by Lob, and fires only with a target or when forced.
 */
namespace Lamplight.Game.Combat;

/// <summary>The flamethrower: gulps of burning oil in a low arc.</summary>
public sealed class FireWeapon : Weapon
{
    const float Spread = 0.02f;

    protected override void GetShotDir(SceneObject? shotTarget)
    {
        base.GetShotDir(shotTarget);
        // The scatter widens with the target's distance from x = 0: at 25 its factor is 0.5.
        var aim = target == null
            ? new Vector3(20, 30.5f + Chance.Range(0.5f, 1), 5 + Chance.Range(-1f, 6))
            : target.WorldPosition + new Vector3(0, 0.6f, 0) + Chance.InSphere() * (MathF.Abs(target.WorldPosition.X) * Spread);
        shotDir = Lob.Velocity(Muzzle, aim, speed);
    }

    public override void DoShot()
    {
        if (target != null || forceFire) base.DoShot();
    }
}
