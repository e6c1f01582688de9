/*
 * Measures frames of the scenes seen first, drawn by a real session in the shared hidden window.
 * Everything runs inside screen.Do, because the window may only be used from its own thread.
 */
using Lamplight.Desktop.Window;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests;

/// <summary>What the first pictures cost a machine, which may show them for hours.</summary>
[Trait("Category", "Speed"), Collection("Screen")]
public class StartSpeedTests(Screen screen)
{
    [Theory, InlineData("agreement"), InlineData("starGame"), InlineData("cg")]
    public void The_first_pictures(string scene) => screen.Do(() =>
    {
        using var game = new PassingGame(screen, scene);
        var session = game.Session;
        // Set before the scene is shown, so that it starts out with a game already there.
        session.Stage.Store.Set("hasGame", 1);
        new Look(session).Show(scene, wait: 2);
        session.PrepareWorld();
        var rate = session.PicturesWanted;
        Figures.Say($"a frame of the scene \"{scene}\", software graphics" + (rate > 0 ? $", {rate} a second" : ""),
            Figures.Measure(Next, times: 40));
        // Read after the measuring, since the counts come from the drawing itself.
        Figures.Say($"draw calls for its {DrawCalls.Triangles:N0} triangles", DrawCalls.Count, "");

        void Next()
        {
            session.Step(1 / 15f);
            session.Draw();
        }
    });
}
