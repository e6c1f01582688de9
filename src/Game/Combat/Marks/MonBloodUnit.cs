namespace Lamplight.Game.Combat;

/// <summary>The health over a monster that has been hit, and its level.</summary>
public sealed class MonBloodUnit : HealthMark
{
    public Text3D lv = null!;
    public int level = 1;
    public float health = 1;

    float shown = -1;

    protected override void Update()
    {
        if (shown == health) return;
        shown = health;
        Fill(health, full: 1.58f, least: .2f);
        lv.text = level.ToString();
    }
}
