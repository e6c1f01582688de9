/*
 * Aims and fires in the cycle it inherits: once a step is due, DoFire calls GetShotDir and then
 * DoShot. The first leaves its result in target and shotDir, and DoShot turns the flash by the
 * same shotDir.
 */
namespace Lamplight.Game.Combat;

/// <summary>The gun under a drone. It fires as long as it is ordered to, and aims ahead of whoever walks.</summary>
public sealed class UAV_weapon : Weapon
{
    float offsetV, fre = 2; // how it sweeps the ground when there is nobody
    SceneObject? preTarget;
    Vector3 preTargetPos;
    float aimedAt;

    protected override void Awake() => (offsetV, fre) = (Chance.Range(0f, 5), Chance.Range(2f, 3));

    public override void Fire(SceneObject? target)
    {
        base.Fire(target);
        // The count starts below zero again with each order, so the volley limit in IntervalAction
        // doesn't end the fire.
        shotNum = -1;
    }

    protected override void GetShotDir(SceneObject? shotTarget)
    {
        SetTarget(shotTarget);
        if (target == null)
        {
            shotDir = new Vector3(4 * MathF.Sin(Now * fre + offsetV), -10, 2 * MathF.Sin(offsetV + Now * fre * 0.5f));
            // This shot still sweeps; whoever is found only lets it pass the check for a target in
            // DoShot.
            SetTarget(FindTarget());
        }
        else
        {
            var place = target.WorldPosition + new Vector3(0, 0.5f, 0);
            shotDir = place - Position;
            // The target's speed along x times the time a shot needs for the height: 1 unit in 0.5
            // s, 10 units up at speed 50, gives 0.4 ahead. It needs an earlier place of the same
            // target, and time passed to divide by.
            if (target == preTarget && Now > aimedAt)
                shotDir.X += (place.X - preTargetPos.X) / (Now - aimedAt) * MathF.Abs(Position.Y - place.Y) / speed;
            (preTargetPos, aimedAt) = (place, Now);
        }
        preTarget = target;
    }

    public override void DoShot()
    {
        if (MyTool.InHome && (target == null || !belongPlayer))
        {
            fireVfx?.Active = false;
            return;
        }
        base.DoShot();
        if (MyTool.InHome && fireVfx != null && shotDir.Y != 0) fireVfx.Angles = new Vector3(0, 0, -90 - shotDir.X / shotDir.Y * 45);
    }
}
