namespace Lamplight.Game.Buildings;

/// <summary>Levels that two rooms and an administrator must have before a research opens.</summary>
public sealed class ResearchUnLockData
{
    public int ID;
    public int buildingAId, buildingALv;
    public int buildingBId, buildingBLv;
    public int adimId, adimLv;
}
