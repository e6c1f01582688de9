namespace Lamplight.Game.Buildings;

/// <summary>The dial for steam pressure. It trembles at the red line.</summary>
public sealed class PressureGauge : Script
{
    const float Sweep = 270;

    public SceneObject zhen = null!; // the needle

    Every second = new(1), shake = new(.3f);

    protected override void Update()
    {
        if (second.Due()) FlashData(Boiler.Here?.Rate ?? 0);
    }

    /// <param name="rate">From 0 to 1 = full.</param>
    public void FlashData(float rate)
    {
        zhen.Angles = new Vector3(0, 0, Sweep / 2 - Sweep * rate);
        if (rate >= 1 && shake.Due()) zhen.ShakeTurn(.3f, new Vector3(0, 0, 15));
    }
}
