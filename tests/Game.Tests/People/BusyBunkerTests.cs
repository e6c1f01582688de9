using Lamplight.Tests;

namespace Lamplight.Game.Tests;

public class BusyBunkerTests
{
    const float Frame = 1 / 15f;

    [Fact]
    public void Nobody_gets_stuck_in_a_busy_hour()
    {
        using var bunker = new BusyBunker();
        var watch = Watch(bunker, seconds: 600);
        Assert.True(watch.IsEmpty, watch.Report);
    }

    [Fact, Trait("Category", "Speed")]
    public void Nobody_gets_stuck_in_a_week()
    {
        using var bunker = new BusyBunker(seed: 7);
        var start = System.Diagnostics.Stopwatch.StartNew();
        var watch = Watch(bunker, seconds: 7 * 600);
        Figures.Say($"a week of {bunker.People.Count} people without a window", start.Elapsed.TotalSeconds, "s");
        Assert.True(watch.IsEmpty, watch.Report);
    }

    static StuckWatch Watch(BusyBunker bunker, float seconds)
    {
        var watch = new StuckWatch(bunker.Stage);
        bunker.Run(seconds, Frame, () => watch.Look(bunker.People));
        return watch;
    }
}
