namespace Lamplight.Game.Combat;

/// <summary>
/// What a shot meets. Earth spurts, armour rings, a shield flares, flesh gives way: each has an effect of its own, with this
/// number behind its name. <c>MyTool.SetVFX(null, VFX.fx_bulletHit, place, id: (int)Surfaces.Of(struck))</c>
/// </summary>
public enum Surface { any, earth, armour, shield, flesh }

public static class Surfaces
{
    public static Surface Of(SceneObject? struck) =>
        struck?.GetAbove<Battery>() != null ? Surface.armour
        : struck?.GetAbove<ActorBase>() is not { } actor ? Surface.earth
        : actor.data.defence > 0 ? Surface.shield
        : Physique.Of(actor.ID)?.Hide ?? Surface.flesh;

    /// <summary>Where a bullet has struck.</summary>
    public static void Spark(SceneObject? struck, Vector3 place) => EffectPool.Here.Play(VFX.fx_bulletHit, place, (int)Of(struck));

    /// <summary>Where a beam burns.</summary>
    public static void Scorch(SceneObject? struck, Vector3 place) => EffectPool.Here.Play(VFX.fx_laserHit, place, (int)Of(struck), seconds: 0.3f);
}
