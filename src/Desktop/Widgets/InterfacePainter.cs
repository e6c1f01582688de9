using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.Widgets;

/// <summary>Everything flat over the world, in one batch: the signs that stand there, then the widgets.</summary>
public sealed class InterfacePainter : IDisposable
{
    readonly PictureTextures textures = new();
    readonly WidgetPainter widgets;
    readonly WorldSignPainter signs;
    readonly Lettering lettering;

    public InterfacePainter(Lettering lettering, PictureLibrary library)
    {
        this.lettering = lettering;
        var pictures = new PicturePainter(textures, lettering.Batch);
        signs = new WorldSignPainter(lettering.Text, pictures, library);
        widgets = new WidgetPainter(library, pictures, lettering.Text, lettering.Batch);
    }

    /// <summary>Whether a photograph fills the whole window, so that nobody sees the world behind it.</summary>
    public bool HidesWorld => lettering.Batch.CoversAll;

    /// <summary>Gathers everything that is going to be drawn.</summary>
    public void Collect(Stage stage, Eye? eye)
    {
        var screen = stage.Screen;
        var batch = lettering.Batch;
        batch.Begin((int)screen.Window.X, (int)screen.Window.Y);
        batch.Clip = new Box(screen.PictureCorner, screen.PictureCorner + screen.PictureSize);
        if (eye != null) signs.Draw(stage, eye);
        widgets.Draw(stage.Widgets.Placed, screen);
        widgets.Draw(stage.FadingWidgets.Placed, screen);
    }

    /// <summary>Says where it lies.</summary>
    public void Mark(Tiles tiles) => lettering.Batch.Mark(tiles);

    /// <summary>Draws it where the window has changed.</summary>
    public void Draw(Tiles tiles)
    {
        lettering.Batch.End(tiles);
        lettering.Glyphs.Tidy();
        textures.Tidy();
    }

    public void Dispose() => textures.Dispose();
}
