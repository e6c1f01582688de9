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
        Illustrate(page);
        RocketManager.InstanceOrNull?.resourceCenter?.ActiveOnLog(page);
    }

    /// <summary>Below the words: who came this week, or just stood about, and what has been learnt or bolted to the Ember.</summary>
    void Illustrate(LogData page)
    {
        var week = SettlementManager.Instance.gameLogdataDic;
        if (week.ContainsKey(mLogType.sacrifice)) page.feeling = "cry";
        var staff = AdminstorManager.Instance.adminstorDataList;
        if (staff.Count > 0)
            page.SetImage(0, "actor/" + (week.ContainsKey(mLogType.admin) ? staff[^1] : Chance.Pick(staff)).GetLook(), -250, -430);
        if (week.GetValueOrDefault(mLogType.SC) is { } learnt && Game.scienceDefData.TryGetValue(learnt.curV, out var research))
            page.SetImage(1, ResearchSign.PictureOf(research), 0, -440);
        if (week.ContainsKey(mLogType.rocketRate)) page.SetImage(2, "rocket", 250, -440);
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
