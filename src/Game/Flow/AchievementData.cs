namespace Lamplight.Game.Flow;

/// <summary>A long count with one reward at its end.</summary>
public sealed partial class AchievementData
{
    public int ID;
    public int forObjId; // whose icon it shows
    public string name = "", content = "";
    public int rewardNum, rewardID;
    public int defNum, curV;
    public bool hasGet;
    public string type = ""; // the name of its kind
}
