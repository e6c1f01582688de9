namespace Lamplight.Game.Combat;

/// <summary>Something that a shot does again and again as long as it lies on the ground.</summary>
public abstract class Pulse : ShotPart
{
    public float attackInterval = 0.5f;

    float refTime;

    public override void Arm() => refTime = Now;

    public override bool Fly()
    {
        if (Position.Y > Low || Now - refTime < attackInterval) return false;
        refTime = Now;
        Act();
        return false;
    }

    protected abstract void Act();

    /// <summary>It bursts as often as it acts, not when somebody touches it.</summary>
    public override bool Burst()
    {
        Act();
        return true;
    }

    public override bool End() => true;
}
