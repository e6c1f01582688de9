namespace Lamplight.Game.Buildings;

/// <summary>The quarter of the survivors: its houses, how many live there and what they ask for.</summary>
public sealed partial class LiveAreaData
{
    public List<int> houseLvList = []; // ten houses; -1 not built
    public int gameDay = -1; // on which somebody last went to the games
    public int populaceV;
    public int untold; // who have moved in since somebody spoke of it
    public List<MissionData> misList = [];
    public List<string> misStrList = [];
    public int buildingRate; // percent built
    public float matARate = 1;
    public float matBRate = 1;
}
