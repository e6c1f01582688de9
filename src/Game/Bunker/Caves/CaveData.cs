namespace Lamplight.Game.Bunker;

/// <summary>How far the digging of a cave has come.</summary>
public sealed class CaveData
{
    public float buildingRate;
    public float curCycle;
    public int defCycle = 300;
}
