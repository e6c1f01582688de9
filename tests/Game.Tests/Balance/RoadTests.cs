using System.Diagnostics;
using System.Globalization;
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
        var wanted = (Environment.GetEnvironmentVariable("LAMPLIGHT_ROAD") ?? "1,60,20,1").Split(',').Select(int.Parse).ToArray();
        using var game = new Fortnight(wanted[0], wanted[1], wanted[3]);
        Figures.Note([$"difficulty {wanted[0]}, one look in {wanted[1]} s, seed {wanted[3]}", Chronicle.Header]);
        Figures.Note([Weigh(game, "at the beginning")]);
        game.Keeper.Leaving += () => Figures.Note([$"THE LAUNCH, on day {(int)TimeSystem.Instance.curDay + 1}", .. SumUp(game)]);
        new Chronicle(game).Play(wanted[2], line => Figures.Note([line]));
        if (!game.Keeper.HasLeft) Figures.Note(SumUp(game));
        Figures.Note([$"used: {string.Join(", ", game.Keeper.Used.Order())}", .. game.Faults.Distinct().Take(20), ""]);
        Assert.Empty(game.Faults);
    }

    static string[] SumUp(Fortnight game) => [Weigh(game, "at the end"), $"never seen: {string.Join(", ", game.NeverSeen())}"];

    /// <summary>What a frame takes, what is saved and how soon it is loaded again, and the memory for all that.</summary>
    static string Weigh(Fortnight game, string when)
    {
        var frame = Figures.Measure(() => game.Play.Stage.Step(1 / 60f), times: 600);
        game.Play.Archive.SaveCurArchive(ArchiveInfo.Running);
        var size = game.Store.Keys.Sum(key => key.Length + game.Store.Text(key).Length);
        var saved = new Store();
        foreach (var key in game.Store.Keys.ToList())
            if (game.Store.Text(key) is { Length: > 0 } text) saved.Set(key, text);
            else if (game.Store.Int(key) is not 0 and var whole) saved.Set(key, whole);
            else saved.Set(key, game.Store.Float(key));
        var clock = Stopwatch.StartNew();
        using (Play.InBunker(saved)) clock.Stop();
        game.Play.Stage.Enter();
        return string.Create(CultureInfo.InvariantCulture, $"{when}: {frame:0.00} ms a frame, {size / 1000} KB saved, loaded in {clock.Elapsed.TotalSeconds:0.0} s, {GC.GetTotalMemory(true) / 1_000_000} MB of memory");
    }
}
