/*
 * Times a panel of 150 cards, each a frame with an icon and a name, 450 widgets in all: first the
 * stage's step without painting, then the painting by InterfacePainter. Work with the painter goes
 * through screen.Do or screen.Draw, and the times are reported, not held against a limit.
 */
using System.Numerics;
using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Widgets;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests;

[Trait("Category", "Speed"), Collection("Screen")]
public class PaintingSpeedTests(Screen screen)
{
    [Fact]
    public void A_full_panel()
    {
        using var stage = new Stage { Screen = { Window = new Vector2(Screen.Width, Screen.Height) } };
        var grid = new SceneObject("grid").Add(new Grid { columns = 10, cellSize = new Vector2(90, 90) }).Object;
        for (var i = 0; i < 150; i++)
        {
            var card = new SceneObject("card", grid).Add(new Frame { size = new Vector2(90) }).Object;
            new SceneObject("icon", card).Add(new Sprite { sprite = (1000 + i % 90).ToString(), size = new Vector2(60) });
            new SceneObject("name", card).Add(new Label { text = $"货物 {i}", fontSize = 20, outline = true });
        }
        // Run beforehand, so that the measured steps aren't the stage's very first.
        stage.Run(.1f);
        Figures.Say("a frame of 450 widgets, without painting", Figures.Measure(() => stage.Step(1 / 60f)));
        var library = PictureLibrary.Open(ContentFolder.Root, Path.Combine(Path.GetTempPath(), "lamplight-test-pictures"));
        InterfacePainter? painter = null;
        // Made and disposed of outside the measurement, so that only Paint is timed.
        screen.Do(() => painter = new InterfacePainter(screen.Lettering, library));
        var taken = 0.0;
        screen.Draw(() => taken = Figures.Measure(Paint));
        Figures.Say($"painting 450 widgets in {screen.Lettering.Batch.Calls} calls, software graphics", taken);
        screen.Do(painter!.Dispose);

        void Paint()
        {
            // Each pass collects, marks and draws anew, in that order, and Mark and Draw share the
            // same tiles.
            var tiles = new Tiles(Screen.Width, Screen.Height);
            painter!.Collect(stage, eye: null);
            painter.Mark(tiles);
            painter.Draw(tiles);
        }
    }
}
