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
