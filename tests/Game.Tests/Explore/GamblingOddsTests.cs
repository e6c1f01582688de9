/*
 * Measures over many rounds how much of the laid money each game pays back and how often the
 * dealer folds. CallingHand takes the place of both screen and player: PlayRound answers whatever
 * the table asks, and the show methods finish at once, so no time passes. The sums run over all
 * dealers before they are compared with Odds.
 */
using Xunit.Abstractions;

namespace Lamplight.Game.Tests.Explore;

/// <summary>Plays the real rounds without showing them. The player only ever calls, and loads one round.</summary>
public class GamblingOddsTests(ITestOutputHelper output)
{
    const int Rounds = 100_000, Capital = 1000, Tolerance = 3;

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void A_table_pays_what_it_says(int game)
    {
        using var stage = new Stage();
        var (laid, gained, turns, folds) = (0L, 0L, 0, 0);
        foreach (var dealer in Dealer.All)
        {
            var hand = new CallingHand(dealer);
            for (var i = 0; i < Rounds / Dealer.All.Count; i++)
            {
                gained += hand.PlayRound(game);
                laid += hand.table.laid;
            }
            (turns, folds) = (turns + hand.turns, folds + hand.folds);
        }
        // gained is net of what was laid: with 1000 laid and -50 gained, 95 of 100 come back.
        var back = 100 + 100f * gained / laid;
        output.WriteLine($"game {game}: {back:0.0} of 100 come back");
        // The cast matters: xUnit would take an int as a number of decimals, not as a tolerance.
        Assert.Equal(Odds.Of(game)!.back, back, (float)Tolerance);
        if (game is 1 or 2) Assert.InRange((float)folds / turns, .08f, .12f); // one turn in ten
    }

    sealed class CallingHand : ITableShow, IRevolverShow
    {
        public int turns, folds; // of the dealer

        public readonly GamblingTable table;

        public CallingHand(Dealer dealer) => table = new GamblingTable(new Chance(dealer.ID + 3), dealer, this);

        public int PlayRound(int type)
        {
            // Capital starts afresh each round, so earlier losses can't limit a later call.
            table.Prepare(table.curCapital = Capital);
            var game = TableGame.Of(type, table, this);
            game.LayAntes();
            foreach (var _ in Wait.Each(game.Play()))
            {
                if (game is Pairs { MustDiscard: true } pairs) pairs.OnDiscardByPlayer(0);
                if (!table.isAsked) continue;
                // If the call is refused, the player gives up, otherwise the table would go on
                // asking.
                if (!table.OnStakeByPlayer(table.curCallStakeIndex)) table.OnGiveUpByPlayer();
            }
            return game.Settle();
        }

        /// <summary>
        /// Turns are counted by the opening words of the tip, so a new wording there has to be
        /// followed here.
        /// </summary>
        void ITableShow.Tip(string words, int y) => turns += words.StartsWith("庄家下注") ? 1 : 0;
        void ITableShow.Remark(string occasion) => folds += occasion == "folds" ? 1 : 0;

        IEnumerable<Wait> IRevolverShow.Load(Revolver revolver)
        {
            // One round in the first chamber; the spin alone decides where it ends up.
            revolver.OnLoadBullet(0);
            revolver.Spin(table.chance);
            yield break;
        }

        IEnumerable<Wait> IRevolverShow.TurnAround(Action<bool> playerIsFirst)
        {
            playerIsFirst(table.chance.Roll(.5f));
            yield break;
        }

        IEnumerable<Wait> IRevolverShow.Gather(int onlookers)
        {
            for (var i = 0; i < onlookers; i++) table.OnStakeByAroundPerson();
            yield break;
        }

        IEnumerable<Wait> IRevolverShow.Shoot(Roulette game, Gambler shooter, int index)
        {
            game.OnShot(shooter);
            yield break;
        }
    }
}
