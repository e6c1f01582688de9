/*
 * Measures a step and a drawing of the journey's field in two situations, on the window's thread.
 */
using Lamplight.Desktop.Window;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests.World;

[Trait("Category", "Speed"), Collection("Screen")]
public class FieldSpeedTests(Screen screen)
{
    [Theory, InlineData("field"), InlineData("field-all")]
    public void The_field_of_a_journey(string situation) => screen.Do(() =>
    {
        using var game = new PassingGame(screen, situation);
        var session = game.Session;
        new Look(session).Show(situation, wait: 24);
        session.PrepareWorld();
        Figures.Say($"{situation}, software graphics", Figures.Measure(() =>
        {
            session.Step(1 / 30f);
            session.Draw();
        }));
        // The counts are those of the drawing just measured, so they have to be read after it.
        Figures.Say($"draw calls for its {DrawCalls.Triangles:N0} triangles", DrawCalls.Count, "");
    });
}
