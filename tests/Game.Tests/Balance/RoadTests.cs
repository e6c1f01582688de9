using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class RoadTests
{
    /// <summary>
    /// Printed by <c>./test --balance</c>: the story of a whole game, from the landing to the launch. LAMPLIGHT_ROAD chooses others: difficulty,
    /// seconds between two looks, weeks at most, seed.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void From_the_first_lamp_to_the_launch()
    {
        var wanted = (Environment.GetEnvironmentVariable("LAMPLIGHT_ROAD") ?? "1,5,20,1").Split(',').Select(int.Parse).ToArray();
        using var game = new Fortnight(wanted[0], wanted[1], wanted[3]);
        Figures.Note([$"difficulty {wanted[0]}, one look in {wanted[1]} s, seed {wanted[3]}", Chronicle.Header]);
        var story = new Chronicle(game).Play(wanted[2], line => Figures.Note([line]));
        Figures.Note([$"used: {string.Join(", ", game.Keeper.Used.Order())}", .. game.Faults.Distinct().Take(20), ""]);
        Assert.Empty(game.Faults);
    }
}
