using System.Numerics;
using System.Text;
using Lamplight.Engine;

namespace Lamplight.Desktop.Widgets;

/// <summary>Draws set text, letter by letter, sharp at every scale.</summary>
public sealed class TextPainter(GlyphAtlas glyphs, FlatBatch batch)
{
    const int MostBlocks = 3000;
    static readonly Colour Ink = Colour.Parse("0B0E14");

    readonly Dictionary<TextOrder, TextBlock> blocks = [];
    readonly Corner[] corners = new Corner[4];

    public TextBlock Set(TextOrder order)
    {
        if (blocks.TryGetValue(order, out var block)) return block;
        if (blocks.Count >= MostBlocks) blocks.Clear();
        return blocks[order] = new TextBlock(order, rune => glyphs.Advance(rune, bold: true));
    }

    /// <param name="order">The text and the room it has, in units of the interface.</param>
    /// <param name="toPixels">From units round the label's middle, y down, to pixels.</param>
    /// <param name="colour">Of everything that the text itself doesn't colour.</param>
    /// <param name="outline">A dark edge, to be read over anything.</param>
    /// <param name="shown">How many letters show; below 0 all.</param>
    public void Draw(TextOrder order, Matrix3x2 toPixels, Colour colour, bool outline = false, int shown = -1)
    {
        if (order.Text == "" || colour.A <= 0) return;
        var block = Set(order);
        var letters = shown < 0 ? block.Letters : block.Letters.AsSpan(0, Math.Min(shown, block.Letters.Length));
        // All edges first, so that none covers the letter beside it.
        if (outline) Draw(letters, block.FontSize, toPixels, Ink.WithAlpha(colour.A), GlyphStyle.Outline);
        Draw(letters, block.FontSize, toPixels, colour, GlyphStyle.Bold);
    }

    void Draw(ReadOnlySpan<Letter> letters, float fontSize, Matrix3x2 toPixels, Colour colour, GlyphStyle style)
    {
        var scale = MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant()));
        var wanted = fontSize * scale;
        if (wanted < 2) return;
        var size = GlyphAtlas.SizeFor(wanted);
        var isUpright = MathF.Abs(toPixels.M12) < 1e-4f && toPixels.M11 > 0;
        // Letters of another size than drawn can't stand on whole pixels anyway.
        var snaps = isUpright && MathF.Abs(size - wanted) < .6f;
        var stretch = snaps ? 1 : wanted / size;
        foreach (var letter in letters)
        {
            var pen = Vector2.Transform(letter.Pen, toPixels);
            var whole = new Vector2(MathF.Floor(pen.X), MathF.Round(pen.Y));
            var glyph = glyphs.Find(letter.Rune, size, style, snaps ? pen.X - whole.X : 0);
            if (glyph == null) continue;
            var own = style == GlyphStyle.Outline || letter.Colour is not { } inline ? colour : inline.WithAlpha(inline.A * colour.A);
            if (snaps) Add(glyph, whole + glyph.Offset, Vector2.UnitX, Vector2.UnitY, own);
            else
            {
                var (right, down) = (Turned(Vector2.UnitX), Turned(Vector2.UnitY));
                Add(glyph, pen + glyph.Offset.X * right + glyph.Offset.Y * down, right, down, own);
            }
        }

        Vector2 Turned(Vector2 way) => Vector2.TransformNormal(way, toPixels) / scale * stretch;
    }

    void Add(Glyph glyph, Vector2 from, Vector2 right, Vector2 down, Colour colour)
    {
        const float pixel = 1f / GlyphPage.Size;
        var (low, high) = (new Vector2(glyph.X, glyph.Y) * pixel, new Vector2(glyph.X + glyph.Width, glyph.Y + glyph.Height) * pixel);
        var (width, height) = (right * glyph.Width, down * glyph.Height);
        corners[0] = new Corner(from, low);
        corners[1] = new Corner(from + width, new Vector2(high.X, low.Y));
        corners[2] = new Corner(from + width + height, high);
        corners[3] = new Corner(from + height, new Vector2(low.X, high.Y));
        batch.Add(glyph.Page.Texture, corners, colour);
    }
}
