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

    /// <summary>A saved one keeps what has been done; goal, words and reward are those of today's table.</summary>
    public void Init()
    {
        if (!GameInfo.Instance.achievementDefData.TryGetValue(ID, out var row)) return;
        (defNum, content, rewardNum, rewardID) = (row.defNum, row.content, row.rewardNum, row.rewardID);
    }
}
