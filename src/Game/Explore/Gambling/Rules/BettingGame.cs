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
            foreach (var wait in PrepareToBet(gambler)) yield return wait;
            table.isFollowed = i == 0;
            if (gambler.isPlayer)
            {
                Ask("玩家下注", canCall: i > 0, canGiveUp: table.waveNum > 0);
                foreach (var wait in WaitForPlayer()) yield return wait;
            }
            else
            {
                Announce("庄家下注");
                foreach (var wait in LetDealerBet()) yield return wait;
            }
            if (!IsWon) yield return Seconds(1);
        }
    }

    /// <summary>What somebody has to do before they may bet.</summary>
    protected virtual IEnumerable<Wait> PrepareToBet(Gambler gambler) => [];

    protected abstract IEnumerable<Wait> LetDealerBet();
}
