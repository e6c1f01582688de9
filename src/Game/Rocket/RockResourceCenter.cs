namespace Lamplight.Game.Rocket;

/// <summary>The archive of the Ember: whom the bunker has met, its diary and its achievements.</summary>
public sealed class RockResourceCenter : RocketPart
{
    const int MostPages = 31;

    public List<LogData> logList = [];

    /// <summary>Keeps a page of the diary, as long as there is room on the shelf.</summary>
    public void ActiveOnLog(LogData log)
    {
        if (logList.Count >= MostPages) return;
        logList.Add(log);
        needSave = true;
    }

    /// <summary>Keeps whom the bunker has met.</summary>
    public void ActiveOneActor(ActorData actor)
    {
        if (!HasData || data.activedActorIdList.Contains(actor.ID)) return;
        data.activedActorIdList.Add(actor.ID);
        needSave = true;
    }

    /// <summary>Stories that nobody has told us yet, and could: in the bunker, or outside.</summary>
    public List<PlotsData> GetUnActivePlotList(bool inHome) =>
        [.. GameInfo.Instance.plotsDefData.Values.Where(plots => plots.inHome == (inHome ? 1 : 0) && plots.activeLevel <= GameInfo.Instance.ResearchLevel && HasData && !data.activedPlotsIdList.Contains(plots.ID))];

    /// <summary>Keeps a story that has been told.</summary>
    public void ActiveOnePlots(PlotsData plots)
    {
        if (!HasData || data.activedPlotsIdList.Contains(plots.ID)) return;
        data.activedPlotsIdList.Add(plots.ID);
        needSave = true;
    }

    /// <summary>Each row of the table, with what has been done so far; a row that is new in the table begins at nothing.</summary>
    public override void LoadCurData()
    {
        base.LoadCurData();
        logList = SavedText.ReadInnerRecords<LogData>(data.logListStr);
        var saved = data.achievmentStrList.Select(Json.Read<AchievementData>).OfType<AchievementData>().ToList();
        data.achievmentList = [.. GameInfo.Instance.achievementDefData.Values.Select(row => saved.Find(known => known.ID == row.ID) ?? Copy(row))];
        foreach (var achievement in data.achievmentList) achievement.Init();
    }

    static AchievementData Copy(AchievementData row) => Json.Read<AchievementData>(Json.Write(row))!;

    public override void SaveCurData(int curWeek)
    {
        data.logListStr = SavedText.InnerRecords(logList);
        data.achievmentStrList = data.achievmentList.ConvertAll(Json.Write);
        base.SaveCurData(curWeek);
    }
}
