namespace Lamplight.Game.World;

/// <summary>Where somebody is on the map, and the cell he is on his way to.</summary>
public abstract class TravellerData
{
    public Vector3 pos;
    public bool inWalk;
    public int rowIndex, lineIndex;
}
