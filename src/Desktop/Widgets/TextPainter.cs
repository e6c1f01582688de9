using System.Numerics;
using System.Text;
using Lamplight.Engine;
using Lamplight.Engine.Widgets.Text;

namespace Lamplight.Desktop.Widgets;

/// <summary>Draws laid text, letter by letter, sharp at every scale.</summary>
public sealed class TextPainter(GlyphAtlas glyphs, FlatBatch batch)
{
    /// <summary>From the middle of a line down to the feet of its letters, in parts of the font size.</summary>
    const float FeetBelowMiddle = .36f;
    static readonly Colour Ink = Colour.Parse("0B0E14");

    readonly Corner[] corners = new Corner[4];

    /// <param name="text">Broken into lines and placed round its label's middle, in units of the interface.</param>
    /// <param name="toPixels">From units round that middle, y down, to pixels.</param>
    /// <param name="colour">Of everything that the text itself doesn't colour.</param>
    /// <param name="outline">A dark edge, to be read over anything.</param>
    /// <param name="shown">How many letters show; below 0 all.</param>
    public void Draw(LaidText text, Matrix3x2 toPixels, Colour colour, bool outline = false, int shown = -1)
    {
        if (colour.A <= 0) return;
        // All edges first, so that none covers the letter beside it.
        if (outline) DrawRuns(text, toPixels, Ink.WithAlpha(colour.A), GlyphStyle.Outline, shown);
        DrawRuns(text, toPixels, colour, GlyphStyle.Bold, shown);
    }

    void DrawRuns(LaidText text, Matrix3x2 toPixels, Colour colour, GlyphStyle style, int shown)
    {
        var pen = new Pen(text.FontSize, toPixels, style);
        if (pen.Size < GlyphAtlas.SmallestSize) return;
        foreach (var run in text.Runs)
        {
            var own = style == GlyphStyle.Outline || run.Colour is not { } inline ? colour : inline.WithAlpha(inline.A * colour.A);
            var at = new Vector2(run.Start.X, -run.Start.Y + text.FontSize * FeetBelowMiddle);
            foreach (var letter in run.Text.EnumerateRunes())
            {
                if (shown-- == 0) return;
                Draw(letter, Vector2.Transform(at, toPixels), pen, own);
                at.X += LetterWidths.Of(letter) * text.FontSize;
            }
        }
    }

    /// <summary>How letters of one size lie on the pixels of the screen.</summary>
    readonly struct Pen
    {
        public readonly GlyphStyle Style;
        public readonly int Size;
        /// <summary>Upright letters of a drawn size stand on whole pixels; all others are stretched or turned.</summary>
        public readonly bool Snaps;
        public readonly Vector2 Right, Down;

        public Pen(float fontSize, Matrix3x2 toPixels, GlyphStyle style)
        {
            var scale = MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant()));
            var wanted = fontSize * scale;
            (Style, Size) = (style, GlyphAtlas.SizeFor(wanted));
            Snaps = MathF.Abs(toPixels.M12) < 1e-4f && toPixels.M11 > 0 && MathF.Abs(Size - wanted) < .6f;
            if (wanted < GlyphAtlas.SmallestSize) Size = 0;
            var stretch = wanted / scale / MathF.Max(1, Size);
            Right = Snaps ? Vector2.UnitX : Vector2.TransformNormal(Vector2.UnitX, toPixels) * stretch;
            Down = Snaps ? Vector2.UnitY : Vector2.TransformNormal(Vector2.UnitY, toPixels) * stretch;
        }
    }

    void Draw(Rune letter, Vector2 at, in Pen pen, Colour colour)
    {
        var whole = pen.Snaps ? new Vector2(MathF.Floor(at.X), MathF.Round(at.Y)) : at;
        if (glyphs.Find(letter, pen.Size, pen.Style, at.X - whole.X) is not { } glyph) return;

        const float pixel = 1f / GlyphPage.Size;
        var (low, high) = (new Vector2(glyph.X, glyph.Y) * pixel, new Vector2(glyph.X + glyph.Width, glyph.Y + glyph.Height) * pixel);
        var from = whole + glyph.Offset.X * pen.Right + glyph.Offset.Y * pen.Down;
        var (width, height) = (pen.Right * glyph.Width, pen.Down * glyph.Height);
        corners[0] = new Corner(from, low);
        corners[1] = new Corner(from + width, new Vector2(high.X, low.Y));
        corners[2] = new Corner(from + width + height, high);
        corners[3] = new Corner(from + height, new Vector2(low.X, high.Y));
        batch.Add(glyph.Page.Texture, corners, colour, isLetter: true);
    }
}
