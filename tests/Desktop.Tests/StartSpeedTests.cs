using Lamplight.Desktop.Sound;
using Lamplight.Desktop.Window;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine.Loading;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests;

/// <summary>What the first pictures cost a machine, which may show them for hours.</summary>
[Trait("Category", "Speed"), Collection("Screen")]
public class StartSpeedTests(Screen screen)
{
    [Theory, InlineData("agreement"), InlineData("starGame"), InlineData("cg")]
    public void The_first_pictures(string scene) => screen.Do(() =>
    {
        using var folder = PlayerFolder.OpenPassing();
        using var log = new LogFile(folder.File("log.txt"));
        using var session = Session.Open(screen.Window, screen.Lettering, new SoundLibrary(ContentFolder.File("sounds")), new Voices(),
            new Options { Seed = 1, Look = scene }, folder, log);
        session.Stage.Store.Set("hasGame", 1);
        new Look(session).Show(scene, wait: 2);
        session.PrepareWorld();
        var rate = session.PicturesWanted;
        Figures.Say($"a frame of the scene \"{scene}\", software graphics" + (rate > 0 ? $", {rate} a second" : ""), Figures.Measure(Next, times: 40));
        Figures.Say($"draw calls for its {DrawCalls.Triangles:N0} triangles", DrawCalls.Count, "");

        void Next()
        {
            session.Step(1 / 15f);
            session.Draw();
        }
    });
}
