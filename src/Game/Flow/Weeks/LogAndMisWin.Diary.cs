namespace Lamplight.Game.Flow;

// What the week leaves in the diary.
public sealed partial class LogAndMisWin
{
    const int MostLines = 5, ShortestSentence = 6;

    void FlshLogData()
    {
        var page = new LogData((int)TimeSystem.Instance.curDay, WriteDiary());
        logContent.text = page.logStr.Length > 0 ? page.Words : Text("日记还空着");
        if (isSettlement) RocketManager.InstanceOrNull?.resourceCenter?.ActiveOnLog(page);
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
