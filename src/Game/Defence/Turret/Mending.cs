namespace Lamplight.Game.Defence;

/// <summary>What one crew was called to the turret for: to mend the damage it finds there, in one shift.</summary>
/// <param name="damage">When it was called.</param>
/// <param name="price">What it was promised for it.</param>
public sealed class Mending(float damage, int price)
{
    public int Price => price;

    float mended;
    float? began;

    public void Strike(float blow, float now)
    {
        mended += blow;
        began ??= now;
    }

    /// <summary>The part that it has earned. The way there is no work, and who is quick has done as much as who is slow.</summary>
    public float Done(float now) =>
        began is { } at ? Math.Clamp(MathF.Max(mended / MathF.Max(1, damage), (now - at) / CrewJobs.TurretPatience), 0, 1) : 0;
}
