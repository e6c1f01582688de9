namespace Lamplight.Game.Flow;

/// <summary>One thing that the diary counts through the week, and the sentences it may become.</summary>
public sealed class gameLogData
{
    /// <summary>Kinds that note the latest number; all others add up.</summary>
    static readonly HashSet<mLogType> Latest =
    [
        mLogType.SC, mLogType.live, mLogType.rareActor, mLogType.admin, mLogType.defenceToTribe, mLogType.getPart,
        mLogType.worldInfo, mLogType.sacrifice, mLogType.rocketRate, mLogType.dimission,
    ];

    public mLogType type;
    [NotSaved] public List<string> GCStarList = [], GCEndList = []; // openings and closings
    public int curV;
    [NotSaved] public List<defLogData> defLogList = []; // what stands between them, by number

    public gameLogData() { }

    public gameLogData(mLogType type)
    {
        this.type = type;
        foreach (var rule in GameInfo.Instance.gameLogDefData.Values.Where(rule => rule.type == type))
        {
            if (rule.GCStar.Length > 0) GCStarList.Add(rule.GCStar);
            if (rule.GCEnd.Length > 0) GCEndList.Add(rule.GCEnd);
            if (rule.defNum >= 1) defLogList.Add(rule);
        }
    }

    public void Count(int num) => curV = Latest.Contains(type) ? num : curV + num;

    /// <summary>A sentence of its own each time, in the keys that <see cref="LogData.Read"/> knows.</summary>
    public string GetGameLogStr()
    {
        // Nobody stops building at exactly half a rocket.
        var middle = defLogList.FindLast(rule => rule.defNum == curV || type == mLogType.rocketRate && rule.defNum < curV);
        var thing = type == mLogType.worldInfo ? curV.ToString() : null; // by its name
        string?[] keys = [Any(GCStarList), thing, middle?.subGCA, middle?.subGCB, Any(GCEndList)];
        return string.Concat(keys.Where(key => !string.IsNullOrEmpty(key)).Select(key => $"{{{key}}}"));
    }

    static string? Any(List<string> keys) => keys.Count == 0 ? null : Stage.Current.Chance.Pick(keys);
}
