/*
 * Paints widgets in the order given, so the caller must pass them from lowest to topmost. For each
 * one the public Draw narrows the clip of the shared batch, builds a matrix from widget units to
 * window pixels and picks an overload by the widget's type. Sprites go on to the picture painter
 * according to their mode, labels to the text painter; a widget of another kind leaves no mark.
 */
using System.Numerics;
using Lamplight.Desktop.Pictures;
using Lamplight.Engine;
using Lamplight.Engine.Input;
using Lamplight.Engine.Widgets;

namespace Lamplight.Desktop.Widgets;

/// <summary>Draws the interface of a stage, from the lowest widget to the topmost.</summary>
public sealed class WidgetPainter(PictureLibrary library, PicturePainter pictures, TextPainter text, FlatBatch batch)
{
    /// <summary>
    /// Endings after the last dot of a picture's name that ask for a frame of that state instead of
    /// a picture of the whole name.
    /// </summary>
    static readonly string[] States = ["hover", "pressed", "selected", "disabled"];

    public void Draw(ReadOnlySpan<PlacedWidget> widgets, Screen screen)
    {
        var all = batch.Clip;
        foreach (ref readonly var placed in widgets)
        {
            if (placed.Alpha <= .002f) continue;
            // Starts from the clip found on entry, not from the previous widget's, so neighbours
            // don't narrow each other.
            batch.Clip = ToPixels(placed.Clip, screen).Within(all);
            Draw(placed, MatrixOf(placed, screen));
        }
        batch.Clip = all;
    }

    void Draw(in PlacedWidget placed, Matrix3x2 toPixels)
    {
        // Fades multiply: a colour with alpha .5 on a widget placed with alpha .5 is drawn with
        // .25.
        var colour = placed.Widget.colour with { A = placed.Widget.colour.A * placed.Alpha };
        switch (placed.Widget)
        {
            case Sprite sprite: Draw(sprite, toPixels, colour); break;
            case Label label: Draw(label, toPixels, colour); break;
        }
    }

    void Draw(Sprite sprite, Matrix3x2 toPixels, Colour colour)
    {
        var picture = Find(sprite.Shown);
        if (!picture.IsDrawn) return;
        // Only a size of zero on both sides means the picture's own measure.
        var size = sprite.size == Vector2.Zero ? new Vector2(picture.Width, picture.Height) : sprite.size;
        var grey = sprite.grey ? 1 : 0;
        switch (sprite.mode)
        {
            case SpriteMode.Sliced:
                pictures.DrawSliced(picture, size, toPixels, colour, grey);
                break;
            case SpriteMode.Tiled:
                pictures.DrawTiled(picture, size, toPixels, colour, grey);
                break;
            case SpriteMode.Filled:
                pictures.DrawFilled(picture.At(PixelsOf(size, toPixels)), size, sprite.fill, sprite.from, toPixels, colour, grey);
                break;
            case SpriteMode.Cropped:
                pictures.DrawCropped(picture, size, toPixels, colour, grey);
                break;
            default:
                pictures.Draw(picture.At(PixelsOf(size, toPixels)), size, toPixels, colour, grey);
                break;
        }
    }

    void Draw(Label label, Matrix3x2 toPixels, Colour colour) =>
        text.Draw(label.Laid, toPixels, colour, label.outline, label.shownCharacters);

    /// <summary>A frame that doesn't look different in some state is drawn as always.</summary>
    Picture Find(string name)
    {
        // The place after the last dot, or 0 without one. "door.hover" gives 5, hence "door" and
        // "hover"; "door.big" and ".hover" are looked up whole.
        var dot = name.LastIndexOf('.') + 1;
        return dot > 1 && States.Contains(name[dot..]) ? library.Frame(name[..(dot - 1)], name[dot..]) : library.Find(name);
    }

    /// <summary>
    /// The longer side in pixels. The root of the determinant is the scale whatever the rotation:
    /// 100 by 40 at double scale has determinant 4, so 200.
    /// </summary>
    static float PixelsOf(Vector2 size, Matrix3x2 toPixels) =>
        MathF.Max(size.X, size.Y) * MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant()));

    /// <summary>From units round the widget's middle, y down, to pixels of the window.</summary>
    static Matrix3x2 MatrixOf(in PlacedWidget placed, Screen screen) =>
        Matrix3x2.CreateScale(placed.Scale * screen.UiScale) * Matrix3x2.CreateRotation(-placed.Turn)
        * Matrix3x2.CreateTranslation(screen.ToPixels(placed.Middle));

    static Box ToPixels(Area area, Screen screen)
    {
        // Pixels count downwards, so the high corner has the smaller Y: low (10, 90) and high (50,
        // 20) become a box from (10, 20) to (50, 90).
        var (left, right) = (screen.ToPixels(area.Low), screen.ToPixels(area.High));
        return new Box(new Vector2(left.X, right.Y), new Vector2(right.X, left.Y));
    }
}
