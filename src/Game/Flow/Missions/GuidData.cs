namespace Lamplight.Game.Flow;

/// <summary>A bubble that explains something once.</summary>
public sealed class GuidData
{
    public int ID;
    public int guidType; // the situation that calls it, a GuidType
    public string pointObj = ""; // what the finger points at
    public int nextId;
    public int actorId;
    public string content = "";
    public string image = "";
    public int camMoveToBuidId = -1;
}
