namespace Lamplight.Game.Combat;

/// <summary>The health over a monster that has been hit, and its level.</summary>
public sealed class MonBloodUnit : Script
{
    const float Full = 1.58f;

    public Billboard hp = null!;
    public Text3D lv = null!;
    public int level = 1;
    public float health = 1;

    float shown = -1;

    protected override void Update()
    {
        if (shown == health) return;
        shown = health;
        hp.width = MathF.Max(.2f, Full * health);
        hp.Object.Position = hp.Object.Position with { X = (hp.width - Full) / 2 };
        lv.text = level.ToString();
    }

    /// <summary>Whichever way its owner turns, it is read from the front.</summary>
    protected override void LateUpdate() => Object.WorldRotation = Quaternion.Identity;
}
