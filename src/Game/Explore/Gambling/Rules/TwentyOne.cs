/*
 * Plays the round as a chain of waits: four cards are dealt in turn, then the player's and the
 * dealer's turns alternate until somebody has won or both have stopped, and the showdown closes
 * it. The turns return nothing; they leave isWin and isGiveup on the gamblers, and Play reads
 * those to see whether to go on. Judge turns a total into a win after a drawn card, and ShowDown
 * compares totals only if nobody has won yet.
 */
namespace Lamplight.Game.Explore;

/// <summary>
/// Each bet draws a card, and whoever won't draw has lost. Twenty-one wins at once, more loses at once; when neither can pay for
/// another card, the higher hand wins.
/// </summary>
public sealed class TwentyOne(GamblingTable table) : TableGame(table)
{
    public const int Best = 21;

    public override IEnumerable<Wait> Play()
    {
        for (var i = 0; i < 4; i++)
        {
            table.FaPaiToGamber(i % 2 == 0, false);
            yield return Seconds(i % 2 == 0 ? .2f : .5f);
        }
        yield return Seconds(1);
        // Both must have stopped in the same wave, since each wave clears the flags first. If only
        // the player is short of capital, the dealer still has a turn, and the loop goes round
        // again unless that turn brings a winner.
        for (; !IsWon && !table.gamblerList.TrueForAll(gambler => gambler.isGiveup); table.waveNum++)
        {
            foreach (var gambler in table.gamblerList) gambler.isGiveup = false;
            Show.ShowTotal(table.Player);
            yield return Seconds(1);
            yield return Wait.ToEnd(PlayersTurn());
            if (IsWon) break;
            yield return Seconds(2);
            yield return Wait.ToEnd(DealersTurn());
        }
        yield return Wait.ToEnd(ShowDown());
    }

    IEnumerable<Wait> PlayersTurn()
    {
        if (table.curCapital < table.Call)
        {
            Show.Tip("本金不足，停牌", PlayersSide);
            table.Player.isGiveup = true;
            yield break;
        }
        Ask("玩家下注并拿牌", canCall: false, canGiveUp: true);
        yield return Wait.ToEnd(WaitForPlayer());
        // The answer may already have settled the round, and then no card may be dealt.
        if (IsWon) yield break;
        table.FaPaiToGamber(true, true);
        yield return Seconds(1);
        Show.ShowTotal(table.Player);
        Judge(table.Player, "牌爆了！！！！", "21点！！！！");
    }

    IEnumerable<Wait> DealersTurn()
    {
        if (table.otherCapital < table.Call)
        {
            Announce("本金不足，停牌");
            table.Other.isGiveup = true;
            yield return Seconds(2);
            yield break;
        }
        Announce("庄家下注并拿牌");
        yield return Seconds(1);
        // quits counts in hundredths: 25 rolls with .25.
        if (Chance.Roll(table.dealer.quits / 100f))
        {
            Show.Tip("庄家停牌了！！！！", DealersSide);
            Show.Remark("folds");
            table.OnGiveUp(table.Other);
            yield return Seconds(2);
            yield break;
        }
        yield return Seconds(1);
        table.OnStakeByOther(table.GetStakeNumForOther());
        table.FaPaiToGamber(false, true);
        yield return Seconds(1);
        Judge(table.Other, "庄家爆了！！！！", "庄家21点！！！！");
        yield return Seconds(2);
    }

    void Judge(Gambler gambler, string bust, string best)
    {
        var total = GamblingTable.Get21PointNum(gambler);
        if (total < Best) return;
        Show.Tip(total == Best ? best : bust, gambler.isPlayer ? PlayersSide : DealersSide);
        // A player with 21 gives true == true and wins; with 24 it is true == false, so the dealer
        // does. A dealer with 24 gives false == false, and the player wins.
        Decide(playerWins: gambler.isPlayer == (total == Best));
    }

    IEnumerable<Wait> ShowDown()
    {
        yield return Seconds(1);
        Show.Tip("游戏结束，开牌！！！");
        Show.Ring();
        Show.Reveal(table.Other);
        Show.Reveal(table.Player);
        yield return Seconds(1);
        Show.ShowTotal(table.Other);
        yield return Seconds(2);
        // Decide only sets isWin and clears nothing, so comparing after a win could leave two
        // winners.
        if (IsWon) yield break;
        Compare(GamblingTable.Get21PointNum(table.Player), GamblingTable.Get21PointNum(table.Other));
        yield return Seconds(2);
    }
}
