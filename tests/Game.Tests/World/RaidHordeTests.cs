/*
 * Follows the horde of the raid on day 20 over several days and checks that its distance to the
 * gate shrinks, then taps it on the map to open its window.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>The raid of the week, seen from the map.</summary>
public sealed class RaidHordeTests
{
    [Fact]
    public void It_appears_days_before_it_knocks_and_is_nearer_each_day()
    {
        using var play = Play.InBunker();
        var clock = TimeSystem.Instance;
        clock.curDay = 15.2f;
        RaidCalendar.Instance.Prepare();
        MapWin.Instance.FlashData();
        var horde = play.Find<RaidHorde>();
        var away = new List<float>();
        foreach (var day in new[] { 15.2f, 17, 18, 20.3f })
        {
            clock.curDay = day;
            play.Run(1.2f);
            // A horde that isn't coming yet counts as infinitely far away, so the first day fits
            // into the falling order and needs no special case.
            away.Add(horde.IsComing ? horde.Object.Position.Length() : float.PositiveInfinity);
        }
        Assert.Equal(20, clock.zombieBattleDay);
        Assert.Equal(float.PositiveInfinity, away[0]);
        Assert.Equal(away.OrderDescending(), away);
        Assert.InRange(away[^1], 10, 30); // at the gate tonight
        play.Stage.Tap(play.Stage.Screen.ToUi(horde.Position, WorldCamContral.Instance.cam) is var at ? new Vector2(at.X, at.Y) : default);
        play.Run(.5f);
        Assert.True(RaidHordeWin.Instance.IsOpen);
        play.HasNoFaults();
    }
}
