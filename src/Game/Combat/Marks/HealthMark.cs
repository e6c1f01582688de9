namespace Lamplight.Game.Combat;

/// <summary>The health over somebody's head. Whichever way its owner turns, it is read from the front.</summary>
public abstract class HealthMark : Script
{
    public Billboard hp = null!;

    /// <summary>It shrinks towards the left, and something of it is always seen.</summary>
    /// <param name="part">From 0 to 1.</param>
    protected void Fill(float part, float full, float least)
    {
        hp.width = MathF.Max(least, full * part);
        hp.Object.Position = hp.Object.Position with { X = (hp.width - full) / 2 };
    }

    protected override void LateUpdate() => Object.WorldRotation = Quaternion.Identity;
}
