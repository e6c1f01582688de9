/*
 * Runs a round of stud. Play deals the hidden cards, then in each turn an open card to both and a
 * Bet. If somebody gives up, the round ends there; otherwise ShowDown turns up both hands and
 * compares their StudHand.Worth.
 */
namespace Lamplight.Game.Explore;

/// <summary>Five-card stud: one card face down, four open ones, a betting turn after each.</summary>
public sealed class ShowHand(GamblingTable table) : BettingGame(table)
{
    const int Turns = 4;

    public override IEnumerable<Wait> Play()
    {
        table.FaPaiToGamber(true, false);
        yield return Seconds(.3f);
        table.FaPaiToGamber(false, false);
        yield return Seconds(1);
        for (; !IsWon && table.waveNum < Turns; table.waveNum++)
        {
            // Settled before the deal and kept for the whole turn, so that the tip and the skipped
            // bet agree.
            var canBet = table.BothCanPay;
            if (!canBet) Show.Tip("有人本金不足此次下注，直接发牌");
            table.FaPaiToGamber(true, true);
            yield return Seconds(.5f);
            table.FaPaiToGamber(false, true);
            yield return Seconds(1.5f);
            // Still passes through waveNum++, so a turn without bets counts too and both hands
            // reach five cards.
            if (!canBet) continue;
            yield return Wait.ToEnd(Bet());
        }
        if (IsWon) yield break;
        yield return Wait.ToEnd(ShowDown());
    }

    protected override IEnumerable<Wait> LetDealerBet()
    {
        yield return Seconds(1);
        // The roll is made only when the dealer is strictly behind: with folds at 30 he then gives
        // up in 30 of 100 cases, and on equal worth not at all.
        if (LooksLost && Chance.Roll(table.dealer.folds / 100f))
        {
            Show.Tip("庄家认输了！！！！", DealersSide);
            Show.Remark("folds");
            table.OnGiveUp(table.Other);
            // Leaves before a chip is laid; OnGiveUp has already made the player the winner.
            yield break;
        }
        yield return Seconds(1);
        table.OnStakeByOther(table.GetStakeNumForOther());
    }

    /// <summary>The dealer knows his own hand and the player's open cards, no more.</summary>
    bool LooksLost => StudHand.Worth(table.Other.hasedPaiList) < StudHand.Worth([.. table.Player.hasedPaiList.Skip(1)]);

    IEnumerable<Wait> ShowDown()
    {
        Show.Tip("游戏结束，开牌！！！");
        yield return Seconds(2);
        Show.Reveal(table.Other);
        Show.Reveal(table.Player);
        yield return Seconds(2);
        // Here the player's hidden first card counts as well, which LooksLost leaves out.
        Compare(StudHand.Worth(table.Player.hasedPaiList), StudHand.Worth(table.Other.hasedPaiList));
        yield return Seconds(1);
    }
}
