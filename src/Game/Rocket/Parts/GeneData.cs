namespace Lamplight.Game.Rocket;

/// <summary>A gene sample taken aboard.</summary>
public sealed class GeneData
{
    public int getDay, getHour; // when it was taken
    public int quality, special;

    public float GetRate() => MathF.Min((quality + special) * 0.005f, 1);
}
