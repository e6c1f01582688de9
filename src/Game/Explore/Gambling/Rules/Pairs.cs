/*
 * Runs a round in which a pair wins. Play deals one open card each, then takes turns between Bet
 * and Draw until IsWon; if one side can't pay the call, CompareTotals decides instead.
 * PrepareToBet holds up the betting while a gambler has three cards. The dealer throws one away by
 * chance, while the player's choice comes in through OnDiscardByPlayer, which listens only while
 * MustDiscard is set.
 */
namespace Lamplight.Game.Explore;

/// <summary>An open card more after each betting turn, never more than two kept, until somebody holds a pair.</summary>
public sealed class Pairs(GamblingTable table) : BettingGame(table)
{
    const int Kept = 2, None = -1, Ace = 1;

    /// <summary>The player has a card too many and has to throw one away.</summary>
    public bool MustDiscard { get; private set; }

    public override IEnumerable<Wait> Play()
    {
        table.FaPaiToGamber(true, true);
        yield return Seconds(.2f);
        table.FaPaiToGamber(false, true);
        yield return Seconds(1);
        for (; !IsWon; table.waveNum++)
        {
            // Asked before each turn, as a raise lifts the call for good. With a capital of 1000
            // the chips are 100, 200 and 400; once 400 has been laid, both need 400 to go on.
            if (!table.BothCanPay)
            {
                yield return Wait.ToEnd(CompareTotals());
                break;
            }
            yield return Seconds(1);
            yield return Wait.ToEnd(Bet());
            if (IsWon) break;
            yield return Seconds(1);
            yield return Wait.ToEnd(Draw());
        }
    }

    protected override IEnumerable<Wait> LetDealerBet()
    {
        yield return Seconds(2);
        table.OnStakeByOther(table.GetStakeNumForOther());
    }

    /// <summary>Whoever holds a card too many throws one away first.</summary>
    protected override IEnumerable<Wait> PrepareToBet(Gambler gambler)
    {
        if (gambler.hasedPaiList.Count <= Kept) yield break;
        Show.Tip(Text(gambler.isPlayer ? "玩家" : "庄家") + Text("先打出一张"), gambler.isPlayer ? PlayersSide : DealersSide);
        if (!gambler.isPlayer)
        {
            yield return Seconds(1);
            // Range includes both ends, so this picks any of the places 0, 1 and 2.
            table.Discard(gambler, Chance.Range(0, Kept));
            yield return Seconds(1);
        }
        // For the player the loop below waits, frame by frame, for OnDiscardByPlayer; the dealer's
        // card is already gone, so it ends at once.
        MustDiscard = gambler.isPlayer;
        while (gambler.hasedPaiList.Count > Kept) yield return Wait.Frame;
    }

    public void OnDiscardByPlayer(int place)
    {
        if (!MustDiscard) return;
        // Lowered before the card goes, so a second tap throws nothing away.
        MustDiscard = false;
        table.Discard(table.Player, place);
    }

    IEnumerable<Wait> Draw()
    {
        foreach (var gambler in table.gamblerList)
        {
            table.FaPaiToGamber(gambler.isPlayer, true);
            yield return Seconds(.5f);
        }
        yield return Seconds(1);
        var (mine, theirs) = (GetPeiduiNum(table.Player), GetPeiduiNum(table.Other));
        // Without a pair on either side nothing is decided, and Play goes on to the next turn.
        if (mine == None && theirs == None) yield break;
        // Aces beat every other pair, and no pair counts as -1. Equal pairs go to the player, 9
        // against 9 for instance, but two aces against two aces go to the dealer.
        var playerWins = theirs != Ace && (mine == Ace || mine >= theirs);
        Decide(playerWins);
        Show.Tip(playerWins ? "玩家对子大！！！" : "庄家对子大！！！！");
        yield return Seconds(3);
    }

    /// <summary>The number that comes twice; with two of them the one that came last.</summary>
    static int GetPeiduiNum(Gambler gambler)
    {
        var numbers = gambler.hasedPaiList.ConvertAll(card => card.Number);
        // First and last index differ only for a number that repeats. 5, 9, 5 finds index 2 and
        // gives 5; 5, 9, 3 finds -1 and gives None.
        var at = numbers.FindLastIndex(number => numbers.IndexOf(number) != numbers.LastIndexOf(number));
        return at >= 0 ? numbers[at] : None;
    }

    IEnumerable<Wait> CompareTotals()
    {
        Show.Tip("本金不足此次下注，判断双方大小定输赢");
        yield return Seconds(2);
        // Adds up the hands as they are, even with three cards, since the discard would only come
        // with the next bet. King and 5 make 15 and lose to 9 and 7 with 16.
        Compare(GamblingTable.Get21PointNum(table.Player), GamblingTable.Get21PointNum(table.Other));
        yield return Seconds(2);
    }
}
