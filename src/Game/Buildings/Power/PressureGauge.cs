namespace Lamplight.Game.Buildings;

/// <summary>The dial for steam pressure.</summary>
public sealed class PressureGauge : Script
{
    public Building? mBuilding;

    /// <param name="rate">From 0 to 1 = full.</param>
    [NotBuilt] public void FlashData(float rate) { }
}
