namespace Lamplight.Game.Weather;

/// <summary>One cloud of the storm on the map, some of them with a bolt below that strikes now and then.</summary>
public sealed class DisasterSign : Script
{
    const float BoltLasts = .2f;

    public Model cloud = null!, flash = null!;

    bool hasBolt, strikes;
    float nextBolt;

    /// <summary>Clouds of one size in rows would be a field of cabbages.</summary>
    internal void Stray(bool hasBolt)
    {
        this.hasBolt = hasBolt;
        Object.Scale = new Vector3(hasBolt ? 1.6f : MathF.Pow(Chance.Range(.72f, 1.32f), 2));
        Object.Angles = new Vector3(0, Chance.Range(-35f, 35f), 0);
        cloud.Object.Position = new Vector3(Chance.Range(-6f, 6f), 0, Chance.Range(-6f, 6f));
        flash.Object.Angles = -Object.Angles;
    }

    internal void Show(Colour tint, float thick, bool strikes)
    {
        (cloud.tint, cloud.opacity, this.strikes) = (tint, thick, strikes && hasBolt);
        flash.Object.Active = false;
    }

    protected override void Update()
    {
        if (!strikes || Now < nextBolt) return;
        flash.Object.Active = !flash.Object.Active;
        nextBolt = Now + (flash.Object.Active ? BoltLasts : Chance.Range(.6f, 5));
    }
}
