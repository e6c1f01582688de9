/*
 * Measures frames of a grown bunker's home view and reports the figures without asserting a limit.
 * All of it runs inside screen.Do: first with a still view, then with a moving one, then with the
 * draw calls left out, and last the update alone.
 */
using System.Diagnostics;
using System.Numerics;
using Lamplight.Desktop.Window;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine.Show;
using Lamplight.Game.Bunker;
using Lamplight.Tests;
using Raylib_cs;

namespace Lamplight.Desktop.Tests;

/// <summary>Whole frames of the home view as players see it: a grown bunker with everything over it.</summary>
[Trait("Category", "Speed"), Collection("Screen")]
public class HomeSpeedTests(Screen screen)
{
    const float Frame = 1 / 30f;

    [Fact]
    public void A_grown_bunker() => screen.Do(() =>
    {
        using var game = new PassingGame(screen, "grown");
        var session = game.Session;
        new Look(session).Show("grown", wait: 20);
        session.PrepareWorld();
        var taken = new Stopwatch();
        var still = Figures.Measure(Next);
        // Read before the eye moves, so that they belong to the still view.
        var (calls, triangles) = (DrawCalls.Count, DrawCalls.Triangles);
        var eye = session.Stage.Shown.MainEye!.Object;
        var moving = Figures.Measure(() =>
        {
            // A small step down in each frame keeps the view moving throughout the measurement.
            eye.Position += new Vector3(0, -.02f, 0);
            Next();
        });
        DrawCalls.AreLeftOut = true;
        // The empty frame's share is taken off, so the cost of opening and closing a frame doesn't
        // count.
        var unpainted = Figures.ProcessorTime(Next) - Figures.ProcessorTime(EmptyFrame);
        DrawCalls.AreLeftOut = false;

        var (rooms, people) = (HomeFieldManager.Instance.GetAllBuilding().Count, session.Stage.Shown.Of<Figure>().Count());
        Figures.Say($"a whole frame of the home view with {rooms} rooms and {people} people, software graphics", still);
        Figures.Say("the same while the view moves", moving);
        Figures.Say("processor time of its update and of telling the graphics card, without painting", unpainted);
        Figures.Say("its update alone", Figures.Measure(() => session.Step(Frame)));
        Figures.Say($"draw calls for its {triangles:N0} triangles", calls, "");

        // What it takes to bring any picture at all to the window.
        void EmptyFrame()
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            Raylib.EndDrawing();
        }

        void Next()
        {
            // As in play, a slow frame lets the next ones be coarser.
            session.Adapt((float)taken.Elapsed.TotalSeconds);
            // Restarted only after Adapt has read it, so that Adapt learns how long the frame
            // before took. On the first call the watch has never run and gives 0.
            taken.Restart();
            session.Step(Frame);
            session.Draw();
        }
    });
}
