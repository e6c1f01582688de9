namespace Lamplight.Game.Platform;

/// <summary>A place where players compare themselves.</summary>
public interface ILeaderboard
{
    void Report(string board, string name, int value);

    /// <summary>The best, the first of them first.</summary>
    IReadOnlyList<RankData> Top(string board);

    /// <summary>The player's own entry, or none before the first report.</summary>
    RankData? Own(string board);
}

/// <summary>The slate by the stairs: nobody else writes on it.</summary>
sealed class HomeSlate : ILeaderboard
{
    static string Key(string board) => "rank_" + board;

    public void Report(string board, string name, int value) =>
        Stage.Current.Store.Set(Key(board), Json.Write(new RankData(name, value, 0) { isSelf = true }));

    public IReadOnlyList<RankData> Top(string board) => Own(board) is { } own ? [own] : [];

    public RankData? Own(string board) => Json.Read<RankData>(Stage.Current.Store.Text(Key(board)));
}
