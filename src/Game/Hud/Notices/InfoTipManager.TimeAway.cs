namespace Lamplight.Game.Hud;

// What went on while the player was away. All rooms tell of it at once, so one notice waits until it has been read.
public sealed partial class InfoTipManager
{
    const int ReportWaits = 180;
    const float AllHaveTold = 1;
    const int NoThing = 0;

    readonly OrderedDictionary<string, Dictionary<int, float>> gainedAway = [];

    /// <param name="what">The key of a sentence into which the amount fits.</param>
    public static void GainedWhileAway(string what, float amount) => GainedWhileAway(what, NoThing, amount);

    public static void GainedWhileAway(string what, int thing, float amount)
    {
        if (InstanceOrNull is not { } feed) return;
        if (feed.gainedAway.Count == 0) feed.Run(feed.ReportTimeAway());
        feed.gainedAway.TryAdd(what, []);
        var gains = feed.gainedAway[what];
        gains[thing] = gains.GetValueOrDefault(thing) + amount;
    }

    IEnumerable<Wait> ReportTimeAway()
    {
        yield return Seconds(AllHaveTold);
        var lines = gainedAway.Select(gain => string.Format(Text(gain.Key), string.Join(Text("，"), gain.Value.Select(Amount)))).ToList();
        gainedAway.Clear();
        foreach (var line in lines) GUItool.SetInfoMessage(line, true);
        InsetOneInfoTip(new InfoTipData(Text("time_away"), false, ReportWaits))
            ?.ShowWayTo(() => OnShowInfoDetail("time_away", string.Join("\n", lines)));
    }

    static string Amount(KeyValuePair<int, float> gain) =>
        gain.Key == NoThing ? Short((int)gain.Value) : GUItool.Amount(gain.Key, (int)gain.Value);
}
