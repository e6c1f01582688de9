namespace Lamplight.Game.Flow;

/// <summary>A bubble that explains something once.</summary>
public sealed class GuidData
{
    public int ID;
    public string trigeObj = ""; // a tap on something with this name calls it
    public int trigeLevel = -1; // or this level of the research centre
    public int guidType; // or this situation, a GuidType
    public string pointObj = ""; // what the finger points at
    public int nextId;
    public int actorId;
    public string content = "";
    public string image = "";
    public int camMoveToBuidId = -1;
}
