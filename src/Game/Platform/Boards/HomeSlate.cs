namespace Lamplight.Game.Platform;

/// <summary>The slate by the stairs: this game, and those that were played here before it.</summary>
public sealed class HomeSlate : ILeaderboard
{
    const int Lines = 20;

    static Store Store => Stage.Current.Store;

    static string Key(string board) => "rank_" + board;
    static string Before(string board) => Key(board) + "_before";

    public void Report(string board, string name, int value) =>
        Store.Set(Key(board), Json.Write(new RankData(name, value, 0) { isSelf = true }));

    public IReadOnlyList<RankData> Top(string board) => [.. Ranked(board).Take(Lines)];

    public RankData? Own(string board) => Ranked(board).Find(line => line.isSelf);

    static List<RankData> Ranked(string board)
    {
        var lines = SavedText.ReadRecords<RankData>(Store.Text(Before(board)));
        if (Json.Read<RankData>(Store.Text(Key(board))) is { } own) lines.Insert(0, own);
        lines = [.. lines.OrderByDescending(line => line.value)];
        foreach (var (place, line) in lines.Index()) line.order = place;
        return lines;
    }

    /// <summary>What a new game writes into its empty store, so that this one stands among those before it.</summary>
    public static Dictionary<string, string> ForNewGame(params string[] boards) => boards.ToDictionary(Before, board =>
    {
        var lines = Ranked(board).FindAll(line => line.value > 1); // whoever gives up on the first day hasn't begun
        foreach (var line in lines) line.isSelf = false;
        return SavedText.Records(lines.Take(Lines));
    });
}
