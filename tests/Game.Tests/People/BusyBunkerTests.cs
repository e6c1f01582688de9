/*
 * Runs a BusyBunker for 600 or 4200 seconds and fails with the watch's report if anybody got
 * stuck.
 */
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

    [Fact, Trait("Category", "Balance")]
    public void Nobody_gets_stuck_in_a_week()
    {
        using var bunker = new BusyBunker(seed: 7);
        var watch = Watch(bunker, seconds: 7 * 600);
        Assert.True(watch.IsEmpty, watch.Report);
    }

    static StuckWatch Watch(BusyBunker bunker, float seconds)
    {
        var watch = new StuckWatch(bunker.Stage);
        // BusyBunker.Run calls this after each simulated second, and People is read anew, so
        // newcomers are watched too.
        bunker.Run(seconds, Frame, () => watch.Look(bunker.People));
        return watch;
    }
}
