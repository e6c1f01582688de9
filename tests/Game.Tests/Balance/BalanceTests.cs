using Lamplight.Tests;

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
        Assert.True(game.Days.Sum(day => day.Earned) > 500 && last is { Food: > 20, People: >= 7, Rooms: >= 10 }, $"{Fortnight.Header}\n{string.Join("\n", game.Days)}");
    }

    /// <summary>Printed by <c>./test --balance</c>: what two weeks bring on each difficulty, and where the player waits.</summary>
    [Theory]
    [Trait("Category", "Balance")]
    [InlineData(0, 5, "easy")]
    [InlineData(1, 5, "normal")]
    [InlineData(2, 5, "hard")]
    [InlineData(1, 300, "normal, one look in five minutes")]
    public void Two_weeks(int difficulty, float attention, string name)
    {
        using var game = new Fortnight(difficulty, attention);
        var start = System.Diagnostics.Stopwatch.StartNew();
        game.Live(14);
        Figures.Note([
            $"{name}: {start.Elapsed.TotalSeconds:0.0} s, {game.Keeper.WagesPaid} coins for wages, {game.Keeper.AirBought} for air",
            Fortnight.Header, .. game.Days.Select(day => day.ToString()), .. game.Faults.Take(5), ""]);
    }
}
