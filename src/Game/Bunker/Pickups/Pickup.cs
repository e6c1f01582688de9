namespace Lamplight.Game.Bunker;

/// <summary>
/// A small thing that flies, falls or lies about to show what moves. A flight itself credits nothing: whoever throws a
/// thing books it. Those that are done wait in a pool for the next shower.
/// </summary>
public abstract class Pickup : Script
{
    public int id;

    protected Body Rig => Object.GetOrAdd<Body>();

    /// <summary>As new, at rest: nothing of its last use is left.</summary>
    public virtual void Reset(Vector3 pos)
    {
        Object.Scale = Vector3.One;
        SetSolid(true);
        Object.Active = true;
        Rig.PlaceAtRest(pos);
    }

    protected void SetSolid(bool isSolid) => Get<SphereCollider>()?.isTrigger = !isSolid;

    /// <summary>Turns towards a place and says how far it is. A step is never longer than the way.</summary>
    protected float StepTo(Vector3 place, float speed)
    {
        var way = place - Position;
        var distance = way.Length();
        Rig.Velocity = distance <= 1e-5f ? Vector3.Zero : way / distance * MathF.Min(speed, distance / MathF.Max(Delta, 0.001f));
        return distance;
    }

    public void DoDestroyDelay(float time) => Run(GoBackToPool(time));

    IEnumerable<Wait> GoBackToPool(float time)
    {
        yield return Seconds(time);
        HomeFieldManager.Instance.ReturnPickup(this);
    }
}
