namespace Lamplight.Game.Combat;

/// <summary>The ring under a hero's feet, and the health over the head.</summary>
public sealed class HeroBar : Script
{
    const float Full = 1.22f;

    public Billboard hp = null!;

    /// <param name="part">From 0 to 1.</param>
    public void Show(float part)
    {
        hp.width = MathF.Max(.16f, Full * part);
        hp.Object.Position = hp.Object.Position with { X = (hp.width - Full) / 2 };
    }

    /// <summary>Whichever way the hero turns, it is read from the front.</summary>
    protected override void LateUpdate() => Object.WorldRotation = Quaternion.Identity;
}
