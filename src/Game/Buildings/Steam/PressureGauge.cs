namespace Lamplight.Game.Buildings;

/// <summary>The dial for steam pressure. At the red line it trembles, and the station's own counts the seconds until a pipe bursts.</summary>
public sealed class PressureGauge : Script
{
    const float Sweep = 270;

    public SceneObject zhen = null!; // the needle
    public Billboard hand = null!; // and its colour
    public Text3D countdown = null!;

    Every second = new(1), shake = new(.3f);

    protected override void Update()
    {
        if (!second.Due()) return;
        var boiler = Boiler.Here;
        FlashData(boiler?.Rate ?? 0);
        hand.colour = boiler switch { { Rate: >= 1 } => Tones.Bad, { IsHot: true } => Tones.Amber, _ => Colour.White };
        countdown.Object.Active = boiler is { overvoltage: > 0 } && HomeFieldManager.Instance.powerStation!.pressureGauge == this;
        countdown.text = boiler?.SecondsToBurst + Text("second");
    }

    /// <param name="rate">From 0 to 1 = full.</param>
    public void FlashData(float rate)
    {
        zhen.Angles = new Vector3(0, 0, Sweep / 2 - Sweep * rate);
        if (rate >= 1 && shake.Due()) zhen.ShakeTurn(.3f, new Vector3(0, 0, 15));
    }
}
