/*
 * Compares frames of the same grown home in a wide window, first upright, then filling it. One
 * session serves both measurements, so only the orientation differs between them.
 */
using Lamplight.Desktop.Window;
using Lamplight.Engine.Input;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests;

/// <summary>What it costs to fill a wide window instead of standing upright in its middle.</summary>
[Trait("Category", "Speed"), Collection("Screen")]
public class WideSpeedTests(Screen screen)
{
    [Theory, InlineData(1366, 768), InlineData(1920, 1080)]
    public void A_grown_bunker_in_a_wide_window(int width, int height) => screen.Do(() =>
    {
        // Called directly, as this already is the window's thread; another screen.Do in here would
        // wait for itself forever.
        screen.Resize(width, height);
        using var game = new PassingGame(screen, "grown");
        var session = game.Session;
        new Look(session).Show("grown", wait: 20);
        session.PrepareWorld();
        foreach (var (shape, place) in new[] { (Orientation.Portrait, "upright in the middle of"), (Orientation.Any, "filling") })
        {
            session.Stage.Screen.Orientation = shape;
            Figures.Say($"the home view {place} a window of {width} x {height}, software graphics", Figures.Measure(Next, times: 40));
        }
        // The window is shared, and other tests count on its size: Draw and Pixels use the
        // constants.
        screen.Resize(Screen.Width, Screen.Height);

        void Next()
        {
            session.Step(1 / 30f);
            session.Draw();
        }
    });
}
