namespace Lamplight.Game.Platform;

/// <summary>The leaderboards.</summary>
public static partial class RankPanel
{
    [NotBuilt] public static void OnSetRank(bool isSurvivalDay, int value) { }
}
