/*
 * Carries one leaderboard line; the second constructor cuts off the fraction of a value, so 188.8
 * is kept as 188.
 */
namespace Lamplight.Game.Platform;

/// <summary>One row of a leaderboard.</summary>
public sealed class RankData
{
    public string actorName = "";
    public int value;
    public int order; // from 0
    public bool isSelf;

    public RankData() { }

    public RankData(string nickname, double value, int order) =>
        (actorName, this.value, this.order) = (nickname, (int)value, order);
}
