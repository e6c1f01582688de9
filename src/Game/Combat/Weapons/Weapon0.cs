/*
 * Strikes along a ray at the moment of firing, then sends a tracer from the muzzle to the ray's
 * end. The inherited cycle calls GetShotDir before DoShot. The inherited DoShot only keeps the gun
 * turning, so no pooled Bullet is launched.
 */
namespace Lamplight.Game.Combat;

/// <summary>The tracer gun: what it hits is hit at once, and a streak of light flies there for the eye.</summary>
public sealed class Weapon0 : TurningWeapon
{
    const float Spread = 0.02f; // for each unit of the way

    readonly List<DandaoForShot> tracers = [];

    /// <summary>
    /// Spares the base aim from making a shot just to see whether it falls.
    /// </summary>
    protected override bool ShotsFall => false;

    protected override void GetShotDir(SceneObject? shotTarget)
    {
        base.GetShotDir(shotTarget);
        if (!belongPlayer && MyTool.InHome) return;
        // The scatter grows with the target's distance from x = 0: at x = 50 the random offset is
        // multiplied by 1.
        shotDir = (target == null
            ? new Vector3(50, 30.5f + Chance.Range(-1, 0.5f), 5 + Chance.Range(-3f, 3))
            : target.WorldPosition + new Vector3(0, 0.5f, 0) + Chance.InSphere() * (MathF.Abs(target.WorldPosition.X) * Spread)) - Muzzle;
    }

    public override void DoShot()
    {
        if (target == null && !forceFire) return;
        base.DoShot();
        var end = Ray.Hit(this, shotDir, Surfaces.Spark);
        Tracer().Fly(Muzzle, end, speed * 2);
        CreateFireFx();
    }

    DandaoForShot Tracer()
    {
        // A tracer is free again once its object is inactive; a new one is made only when none is.
        foreach (var idle in tracers)
            if (!idle.Object.Active) return idle;
        var tracer = Stage.Resources.Make("Prefabs/Shot/0")!.Get<DandaoForShot>()!;
        tracers.Add(tracer);
        return tracer;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        foreach (var tracer in tracers)
            if (tracer.Exists()) tracer.Object.Destroy();
    }
}
