namespace Lamplight.Game.Explore;

/// <summary>Cards on which both bet in turn; whoever was dealt the higher last card begins.</summary>
public abstract class BettingGame(GamblingTable table) : TableGame(table)
{
    /// <summary>One betting turn. It ends early when somebody gives up.</summary>
    protected IEnumerable<Wait> Bet()
    {
        table.ReOrderGamblerList(table.GetMaxPukeGamber().isPlayer);
        for (var i = 0; i < table.gamblerList.Count && !IsWon; i++)
        {
            var gambler = table.gamblerList[i];
            yield return Wait.ToEnd(PrepareToBet(gambler));
            table.isFollowed = i == 0;
            if (gambler.isPlayer)
            {
                Ask("玩家下注", canCall: i > 0, canGiveUp: table.waveNum > 0);
                yield return Wait.ToEnd(WaitForPlayer());
            }
            else
            {
                Announce("庄家下注");
                yield return Wait.ToEnd(LetDealerBet());
            }
            if (!IsWon) yield return Seconds(1);
        }
    }

    /// <summary>What somebody has to do before they may bet.</summary>
    protected virtual IEnumerable<Wait> PrepareToBet(Gambler gambler) => [];

    protected abstract IEnumerable<Wait> LetDealerBet();
}
