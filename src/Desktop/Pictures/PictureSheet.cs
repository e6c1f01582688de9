using SkiaSharp;

namespace Lamplight.Desktop.Pictures;

/// <summary>Saves many pictures side by side with their names, large and small, to look at what was drawn.</summary>
public static class PictureSheet
{
    const int Columns = 10, Cell = 176, CellHeight = 184;

    static readonly SKSamplingOptions Smooth = new(SKCubicResampler.Mitchell);

    /// <summary>Icons at 128, 64 and 40 pixels on the colour of a card.</summary>
    public static void Save(PictureLibrary library, IReadOnlyList<string> names, string file, SKTypeface font)
    {
        var rows = (names.Count + Columns - 1) / Columns;
        using var sheet = DrawingPainter.NewBitmap(Columns * Cell, Math.Max(1, rows) * CellHeight);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColor.Parse("#34415A"));
        using var text = new SKFont(font, 17);
        using var pale = new SKPaint { Color = SKColor.Parse("#DCE4EE"), IsAntialias = true };
        for (var i = 0; i < names.Count; i++)
        {
            var picture = library.Find(names[i]);
            float x = i % Columns * Cell, y = i / Columns * CellHeight;
            Draw(picture, x + 2, y + 2, 128);
            Draw(picture.At(64), x + 122, y + 20, 54);
            Draw(picture.At(40), x + 130, y + 84, 40);
            canvas.DrawText(names[i], x + 8, y + 156, SKTextAlign.Left, text, pale);
        }
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 95);

        // Fits the picture into a square of this size.
        void Draw(Picture picture, float x, float y, float size)
        {
            var scale = size / Math.Max(picture.Width, picture.Height);
            using var pixels = picture.Pixels.Read();
            using var image = SKImage.FromBitmap(pixels);
            canvas.DrawImage(image, SKRect.Create(x, y, picture.Width * scale, picture.Height * scale), Smooth);
        }
    }
}
