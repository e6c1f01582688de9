namespace Lamplight.Game.Combat;

/// <summary>Hops over a gun that will soon have nothing to fire, and shows what it wants.</summary>
public sealed class HungrySign : Script
{
    const float Lasts = 4.95f, Above = 1.9f;

    public Billboard bullet = null!;

    float since;

    public void Show(int bulletId)
    {
        (bullet.picture, since) = (bulletId.ToString(), Now);
        Object.Active = true;
    }

    protected override void Update()
    {
        Object.Position = new Vector3(0, Above + 0.15f * MathF.Abs(MathF.Sin(4 * (Now - since))), -0.6f);
        if (Now - since > Lasts) Object.Active = false;
    }
}
