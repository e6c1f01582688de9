/*
 * Plays two days on difficulty 1 and checks faults, total earnings and the last day's stocks; a
 * failure prints the days as a table.
 */
namespace Lamplight.Game.Tests.Balance;

public class BalanceTests
{
    [Fact]
    public void A_sensible_player_earns_the_first_coins_within_two_days()
    {
        using var game = new Fortnight(difficulty: 1);
        game.Live(2);
        Assert.Empty(game.Faults);
        var last = game.Days[^1];
        Assert.True(game.Days.Sum(day => day.Earned) > 500 && last is { Food: > 20, People: >= 7, Rooms: >= 10 },
            $"{Fortnight.Header}\n{string.Join("\n", game.Days)}");
    }
}
