namespace Lamplight.Game.Gate;

/// <summary>Two people who come to blows; nobody dies of it on the spot.</summary>
static class Fists
{
    public static void Exchange(ActorBase one, ActorBase other)
    {
        one.Face(other.Position);
        other.Face(one.Position);
        one.mAnimator?.Play("attackNear");
        other.mAnimator?.Play("attackNear");
        MyTool.SetVFX(null, VFX.fx_hitAdmin, (one.Position + other.Position) / 2 + .6f * Vector3.UnitY, false, 2);
    }

    public static bool AreClose(ActorBase one, ActorBase other, float within) =>
        one.Exists() && other.Exists() && !one.inFlyAndFall && Vector3.Distance(one.Position, other.Position) < within;
}
