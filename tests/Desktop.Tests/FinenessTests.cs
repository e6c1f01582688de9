/*
 * Feeds Fineness with made-up frame times and checks Now, where 1 is full sharpness: lasting
 * slowness makes the picture coarser, quick frames sharpen it again.
 */
using Lamplight.Desktop.Window;

namespace Lamplight.Desktop.Tests;

public class FinenessTests
{
    const float Slow = .06f, Quick = .005f;

    readonly Fineness fineness = new();

    [Fact]
    public void A_battle_is_painted_coarser_though_it_shakes_the_view_and_the_quiet_after_it_is_sharp_again()
    {
        for (var i = 0; i < 200; i++) Frame(Slow, moves: i % 10 == 0);
        Frame(Slow);
        Assert.Equal(Fineness.Coarsest, fineness.Now);
        for (var i = 0; i < 1000; i++) Frame(Quick);
        Assert.Equal(1, fineness.Now);
    }

    [Fact]
    public void A_hitch_changes_nothing()
    {
        // Every twentieth frame takes .4 seconds, 25 of the 500, and no two of them follow each
        // other.
        for (var i = 0; i < 500; i++) Frame(i % 20 == 0 ? .4f : Quick);
        Assert.Equal(1, fineness.Now);
    }

    [Fact]
    public void While_only_the_moving_view_is_slow_it_alone_is_coarser()
    {
        for (var i = 0; i < 10; i++) Frame(Slow, moves: true);
        Assert.True(fineness.Now < 1);
        // The view no longer moves here, and a single quick frame must be enough.
        Frame(Quick);
        Assert.Equal(1, fineness.Now);
    }

    [Fact]
    public void While_nobody_plays_a_slow_picture_stays_sharp()
    {
        for (var i = 0; i < 500; i++) fineness.Adapt(Slow, isAwaited: false);
        Assert.Equal(1, fineness.Now);
    }

    /// <summary>
    /// Moves is set first, so that it holds for the frame that Adapt is told of.
    /// </summary>
    void Frame(float seconds, bool moves = false)
    {
        fineness.Moves = moves;
        fineness.Adapt(seconds);
    }
}
