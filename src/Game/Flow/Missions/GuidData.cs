namespace Lamplight.Game.Flow;

/// <summary>A bubble that explains something once.</summary>
public sealed class GuidData
{
    public int ID;
    public string trigeObj = ""; // tapping an object named here calls it
    public int trigeLevel;
    public int guidType; // or this situation, a GuidType
    public string pointObj = ""; // what the finger points at
    public int nextId;
    public int actorId;
    public string content = "";
    public string image = "";
    public int camMoveToBuidId = -1;
}
