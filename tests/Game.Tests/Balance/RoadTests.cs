using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class RoadTests
{
    /// <summary>
    /// Printed by <c>./test --balance</c>: the story of whole games, from the landing to the launch, where they left
    /// the road that is wanted, and what no player would ever have met. LAMPLIGHT_ROAD chooses others and tells more of them, parted by
    /// spaces: difficulty, seconds between two looks, weeks at most, seed; and a 1 for somebody who never leaves, a 2 for a crooked one,
    /// a 3 for one who fights on journeys.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void From_the_first_lamp_to_the_launch()
    {
        var asked = Environment.GetEnvironmentVariable("LAMPLIGHT_ROAD");
        var wanted = (asked ?? "0,5,20,1 1,60,20,1 2,300,26,1 1,60,22,2,1 2,300,20,1,2").Split(' ')
            .Select(game => game.Split(',').Select(int.Parse).ToArray()).ToArray();
        var endings = new ConcurrentBag<Ending>();
        Parallel.ForEach(Partitioner.Create(wanted, EnumerablePartitionerOptions.NoBuffering),
            game => endings.Add(PlayOne(game[0], game[1], game[2], game[3], game.ElementAtOrDefault(4),
                isLong: asked != null, isAlone: wanted.Length == 1)));
        var never = endings.SelectMany(ending => ending.Missing).GroupBy(kind => kind.Key, kind => kind.Value)
            .Select(kind => (kind.Key, Things: kind.Aggregate((some, others) => [.. some.Intersect(others)]))).Where(kind => kind.Things.Count > 0)
            .Select(kind => $"never seen, {kind.Key}: {string.Join(", ", kind.Things)}");
        Figures.Note([Ending.Header, .. endings.Select(ending => ending.Line).Order(), .. never,
            $"left out: {string.Join("; ", Album.LeftOut.Select(goods => goods.Why))}", ""]);
        Assert.Empty(endings.SelectMany(ending => ending.Faults));
    }

    const int FirstWeeks = 14; // quarters of an hour in which somebody decides whether to go on

    /// <summary>What remains of a game when the Ember has left.</summary>
    sealed record Ending(string Line, Dictionary<string, List<string>> Missing, List<string> Faults)
    {
        public const string Header = "difficulty, seconds, seed   day of L4   L6   L8  L10  launch   "
            + "raids won lost   most idle coins   lacked most often";
    }

    static Ending PlayOne(int difficulty, int seconds, int weeks, int seed, int kind, bool isLong, bool isAlone)
    {
        using var game = new Fortnight(difficulty, seconds, seed, isCrooked: kind == 2) { Keeper = { Stays = kind == 1, IsBold = kind == 3 } };
        var album = new Album(game.Play, game.Keeper);
        var told = new List<string>();
        Dictionary<string, List<string>>? missing = null;
        Tell([$"difficulty {difficulty}, one look in {seconds} s, seed {seed}", Chronicle.Header]);
        game.Keeper.Leaving += SumUp;
        var chronicle = new Chronicle(game, isMeasured: difficulty == 1, isLong);
        var lulls = isLong && seconds <= 5 ? new Lulls(game.Keeper) : null;
        chronicle.Play(weeks, line => Tell([line]));
        Tell(lulls?.Tell().Take(FirstWeeks) ?? []);
        if (!game.Keeper.HasLeft) SumUp();
        Tell([.. chronicle.Strays, .. game.Faults.Distinct().Take(20), ""]);
        if (!isAlone) Figures.Note(told);

        var lacked = game.Days.SelectMany(day => day.Waits).Select(wait => wait[..wait.IndexOf(':')]).GroupBy(wait => wait)
            .OrderByDescending(wait => wait.Count()).Take(4).Select(wait => $"{wait.Key} {wait.Count()}");
        var nights = game.Keeper.Nights;
        return new Ending(string.Create(CultureInfo.InvariantCulture,
            $"{difficulty,10} {seconds,8} {seed,5} {DayOf(4),12} {DayOf(6),4} {DayOf(8),4} {DayOf(10),4} "
            + $"{(game.Keeper.HasLeft ? game.Days.Count : 0),7} {nights.Count(night => night.IsWon),11} {nights.Count(night => !night.IsWon),4} "
            + $"{game.Days.Max(day => day.Coins),17}   {string.Join(", ", lacked)}"),
            missing!, game.Faults);

        void SumUp()
        {
            missing = album.Missing();
            if (!isLong) return;
            Tell([Weigh(game), $"used: {string.Join(", ", game.Keeper.Used.Order())}"]);
            // Of several games, the end tells what was missing in all of them.
            if (!isAlone) Tell(missing.Select(kind => $"never seen, {kind.Key}: {string.Join(", ", kind.Value)}"));
        }

        // Somebody who waits for a single game wants to follow it.
        void Tell(IEnumerable<string> lines)
        {
            if (isAlone) Figures.Note(lines);
            else told.AddRange(lines);
        }

        // Days that were played: after a lost night the calendar shows some of them a second time.
        int DayOf(int level) => game.Days.FindIndex(day => day.Level >= level) + 1;
    }

    /// <summary>What a frame takes at the end, what is saved and how soon it is loaded again, and the memory for all that.</summary>
    static string Weigh(Fortnight game)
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
        return string.Create(CultureInfo.InvariantCulture,
            $"{frame:0.00} ms a frame, {size / 1000} KB saved, loaded in {clock.Elapsed.TotalSeconds:0.0} s, "
            + $"{GC.GetTotalMemory(true) / 1_000_000} MB of memory");
    }
}
