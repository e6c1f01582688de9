namespace Lamplight.Game.Common;

public static class OverTheWorld
{
    /// <summary>Keeps a sign over something that stands in the bunker; from afar it becomes smaller.</summary>
    public static void StandOver(this Script sign, SceneObject? target, Vector3 above)
    {
        var follow = sign.Object.GetOrAdd<FollowWorld>();
        (follow.target, follow.offset) = (target, above);
        follow.Scale = () => CamContrallor.InstanceOrNull?.GetUIUnitScaleRateByCamZ() ?? 1;
    }
}
