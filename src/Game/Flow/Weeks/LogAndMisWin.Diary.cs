namespace Lamplight.Game.Flow;

// What the week leaves in the diary.
public sealed partial class LogAndMisWin
{
    const int MostLines = 5, ShortestSentence = 6;

    void FlshLogData()
    {
        var page = new LogData((int)TimeSystem.Instance.curDay, WriteDiary());
        logContent.text = page.logStr.Length > 0 ? page.Words : Text("日记还空着");
        if (!isSettlement) return;
        AddFigures(page);
        Illustrate(page);
        RocketManager.InstanceOrNull?.resourceCenter?.ActiveOnLog(page);
    }

    /// <summary>Beside the photograph: what customers have paid, and which promises were kept.</summary>
    static void AddFigures(LogData page)
    {
        if (TimeSystem.Instance.salesOfWeek is > 0 and var sales) page.logStr1 = "{diary_till}" + Short(sales);
        var kept = Missions.Instance.weekMissionList.FindAll(mission => mission.IsFinished());
        if (kept.Count > 0) page.logStr2 = "{diary_kept}" + string.Join(" · ", kept.Select(mission => $"{{{mission.misContent}}}"));
    }

    /// <summary>Below the words: who came this week, or just stood about, what was learnt, bolted to the Ember or kept out.</summary>
    void Illustrate(LogData page)
    {
        var week = SettlementManager.Instance.gameLogdataDic;
        if (week.ContainsKey(mLogType.sacrifice)) page.feeling = "cry";
        var staff = AdminstorManager.Instance.adminstorDataList;
        if (staff.Count > 0)
            page.SetImage(0, "actor/" + (week.ContainsKey(mLogType.admin) ? staff[^1] : Chance.Pick(staff)).GetLook(), -250, -430);
        if (week.GetValueOrDefault(mLogType.SC) is { } learnt && Game.scienceDefData.TryGetValue(learnt.curV, out var research))
            page.SetImage(1, ResearchSign.PictureOf(research), -15, -534);
        if (week.ContainsKey(mLogType.rocketRate)) page.SetImage(2, "rocket", 165, -534);
        if (week.ContainsKey(mLogType.defence)) page.SetImage(3, "zombie", 345, -534);
    }

    /// <summary>A few numbered sentences; that everybody is still alive comes first.</summary>
    string WriteDiary()
    {
        var counters = SettlementManager.Instance.gameLogdataDic.Values
            .Where(counter => LogData.Read(counter.GetGameLogStr()).Length >= ShortestSentence).ToList();
        Chance.Shuffle(counters);
        var lines = counters.OrderByDescending(counter => counter.type == mLogType.live).Take(MostLines)
            .Select((counter, line) => $"{line + 1}. {counter.GetGameLogStr()}");
        return string.Join("\n", lines);
    }
}
