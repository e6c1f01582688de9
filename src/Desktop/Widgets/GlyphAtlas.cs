using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Lamplight.Desktop.Widgets;

/// <summary>A letter as it stands on its page. Its upper left corner lies at the offset from the pen.</summary>
public sealed record Glyph(GlyphPage Page, int X, int Y, int Width, int Height, Vector2 Offset);

public enum GlyphStyle { Bold, Outline }

/// <summary>
/// Letters drawn once for each size in pixels in which they are seen, so that text is sharp on every screen.
/// </summary>
public sealed class GlyphAtlas(Fonts fonts) : IDisposable
{
    /// <summary>Thickness of the outline on each side, as a part of the text's size.</summary>
    const float OutlineWidth = .1f;
    /// <summary>Below this size a letter is drawn for four places between two pixels, or small words look uneven.</summary>
    const int FineBelow = 30;
    public const int SmallestSize = 4;
    const int LargestSize = 160, MostPages = 6;

    readonly Dictionary<(Rune, int Size, GlyphStyle, int Part), Glyph?> glyphs = [];
    readonly List<GlyphPage> pages = [];

    /// <summary>The size in pixels that stands in for this one: text that grows or shrinks must not draw itself anew in each frame.</summary>
    public static int SizeFor(float pixels) => pixels switch
    {
        < 48 => Math.Max(SmallestSize, (int)MathF.Round(pixels)),
        < 96 => (int)MathF.Round(pixels / 4) * 4,
        _ => Math.Min(LargestSize, (int)MathF.Round(pixels / 16) * 16),
    };

    /// <summary>A letter for a pen that stands this far behind a whole pixel; none for a blank.</summary>
    public Glyph? Find(Rune letter, int size, GlyphStyle style, float behindPixel)
    {
        var part = size < FineBelow ? (int)(behindPixel * 4) & 3 : 0;
        var key = (letter, size, style, part);
        return glyphs.TryGetValue(key, out var glyph) ? glyph : glyphs[key] = Draw(letter, size, style, part / 4f);
    }

    /// <summary>Between two pictures: forgets all letters when there have been too many sizes.</summary>
    public void Tidy()
    {
        if (pages.Count <= MostPages) return;
        foreach (var page in pages) page.Dispose();
        pages.Clear();
        glyphs.Clear();
    }

    public void Dispose()
    {
        foreach (var page in pages) page.Dispose();
    }

    Glyph? Draw(Rune letter, int size, GlyphStyle style, float shift)
    {
        if (Rune.IsWhiteSpace(letter) || Rune.IsControl(letter)) return null;
        var text = letter.ToString();
        using var font = new SKFont(fonts.Bold, size) { Edging = SKFontEdging.Antialias, Subpixel = true, Hinting = SKFontHinting.Slight };
        font.MeasureText(text, out var bounds);
        var border = 1 + (style == GlyphStyle.Outline ? (int)MathF.Ceiling(size * OutlineWidth) : 0);
        var (left, top) = ((int)MathF.Floor(bounds.Left + shift) - border, (int)MathF.Floor(bounds.Top) - border);
        var width = (int)MathF.Ceiling(bounds.Right + shift) + border - left;
        var height = (int)MathF.Ceiling(bounds.Bottom) + border - top;

        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (style == GlyphStyle.Outline)
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, size * OutlineWidth * 2, SKStrokeJoin.Round);
        canvas.Clear(SKColors.Transparent);
        canvas.DrawText(text, shift - left, -top, SKTextAlign.Left, font, paint);
        canvas.Flush();

        var (page, x, y) = Place(width, height);
        page.Write(x, y, width, height, bitmap.GetPixelSpan(), bitmap.RowBytes);
        return new Glyph(page, x, y, width, height, new Vector2(left, top));
    }

    (GlyphPage, int, int) Place(int width, int height)
    {
        if (pages.Count > 0 && pages[^1].TryPlace(width, height, out var x, out var y)) return (pages[^1], x, y);
        pages.Add(new GlyphPage());
        if (!pages[^1].TryPlace(width, height, out x, out y))
            throw new InvalidOperationException($"A letter of {width} x {height} pixels is too large.");
        return (pages[^1], x, y);
    }
}
