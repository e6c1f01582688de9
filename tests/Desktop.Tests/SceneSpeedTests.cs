/*
 * Measures how long whole frames take in situations that are costly to paint. Each case opens the
 * game, lets Look bring it to the situation, prepares the world and then times the same frames in
 * three ways: plain, adapting as in play, and without painting. The figures are reported and not
 * compared with a limit, so a slow scene does not fail the test.
 */
using System.Diagnostics;
using Lamplight.Desktop.Window;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests;

/// <summary>Whole frames of what is dearest to paint: battles, the journey, the maps and the launch.</summary>
[Trait("Category", "Speed"), Collection("Screen")]
public class SceneSpeedTests(Screen screen)
{
    [Theory]
    [InlineData("arsenal-6", 4, "ten guns against 300 monsters")]
    [InlineData("bestiary-2", 4, "eight monsters at the same place")]
    [InlineData("raid-late", 62, "a raid of the eighth week with everything on the screen")]
    [InlineData("dusk", 10, "the evening on which the lights went out")]
    [InlineData("field", 5, "a journey through the car graveyard, under fog")]
    [InlineData("world-now", 5, "the map of the country")]
    [InlineData("region", 5, "the map of the region")]
    [InlineData("ember-leaves", 5, "the launch of the Ember")]
    [InlineData("ember-leaves", 21, "its engines burn, and the whole bunker is in view")]
    [InlineData("ember-leaves", 31, "it climbs over the town while night falls")]
    public void A_scene(string situation, float wait, string name) => screen.Do(() =>
    {
        screen.Resize(1920, 1080);
        using var game = new PassingGame(screen, situation);
        var session = game.Session;
        new Look(session).Show(situation, wait);
        session.PrepareWorld();
        Figures.Say($"{name} at 1920 x 1080, software graphics", Figures.Measure(Next, times: 40));
        Figures.Say("processor time of all cores for that", Figures.ProcessorTime(Next, times: 40));
        Figures.Say($"draw calls for its {DrawCalls.Triangles:N0} triangles", DrawCalls.Count, "");
        // The 100 frames of warm-up give Adapt time to settle before 40 are measured. It acts on
        // the session that the measurements share, so the plain ones are taken before it.
        Figures.Say("the same as in play, where slow frames make the next ones coarser", Figures.Measure(NextInPlay, times: 40, warmUp: 100));
        Figures.Say("processor time of all cores for that", Figures.ProcessorTime(NextInPlay, times: 40));
        // What remains is the cost of the game's step and of preparing the frame; the difference
        // to the figures above is the painting.
        DrawCalls.AreLeftOut = true;
        Figures.Say("the same scene without painting", Figures.Measure(Next, times: 40));
        // The switch is static and the screen is shared with other tests, so both are put back for
        // whatever runs next.
        DrawCalls.AreLeftOut = false;
        screen.Resize(Screen.Width, Screen.Height);

        void NextInPlay()
        {
            var begun = Stopwatch.GetTimestamp();
            Next();
            // Hands over the real time that the frame took, whereas the step in Next is the same
            // for each frame.
            session.Adapt((float)Stopwatch.GetElapsedTime(begun).TotalSeconds);
        }

        void Next()
        {
            // A fixed sixtieth of a second, however long painting takes, so a slow machine does
            // not move the game further in each frame.
            session.Step(1 / 60f);
            session.Draw();
        }
    });
}
