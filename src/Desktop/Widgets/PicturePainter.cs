/*
 * Turns pictures into corners that pair a pixel position with a spot on a texture, and adds them
 * to the batch. The public methods choose rectangles round the middle and the part of the picture,
 * from 0 to 1, that each one shows; the private Draw makes a quad of both. Only the radial fill
 * goes its own way, as a fan of triangles. The array of corners is shared and overwritten, so
 * calls must not overlap.
 */
using System.Numerics;
using Lamplight.Desktop.Pictures;
using Lamplight.Engine;
using Lamplight.Engine.Widgets;

namespace Lamplight.Desktop.Widgets;

/// <summary>
/// Draws pictures of the library: plain, stretched in the middle, in tiles, or only a part of them.
/// Sizes are units round the picture's middle, y down.
/// </summary>
public sealed class PicturePainter(PictureTextures textures, FlatBatch batch)
{
    /// <summary>
    /// Divisible by 8, so that the corners of the square fall on whole steps (6, 18, 30 and 42) and
    /// no triangle cuts one off.
    /// </summary>
    const int RadialSteps = 48;

    readonly Corner[] corners = new Corner[4];

    public void Draw(Picture picture, Vector2 size, Matrix3x2 toPixels, Colour colour, float grey = 0) =>
        Draw(picture, -size / 2, size / 2, Vector2.Zero, Vector2.One, toPixels, colour, grey);

    /// <summary>The borders keep their size, unless there is no room for them.</summary>
    public void DrawSliced(Picture picture, Vector2 size, Matrix3x2 toPixels, Colour colour, float grey = 0)
    {
        var borders = picture.Borders;
        var (columns, columnParts) = Slices(size.X, picture.Width, borders.Left, borders.Right);
        var (rows, rowParts) = Slices(size.Y, picture.Height, borders.Top, borders.Bottom);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                Draw(picture, new Vector2(columns[column], rows[row]), new Vector2(columns[column + 1], rows[row + 1]),
                    new Vector2(columnParts[column], rowParts[row]), new Vector2(columnParts[column + 1], rowParts[row + 1]), toPixels, colour, grey);
    }

    public void DrawTiled(Picture picture, Vector2 size, Matrix3x2 toPixels, Colour colour, float grey = 0)
    {
        var tile = new Vector2(picture.Width, picture.Height);
        // Starts at the upper left and cuts the last column and row: a width of 100 with tiles of
        // 40 gives 40, 40 and 20, the last showing half the picture's width.
        for (var y = 0f; y < size.Y; y += tile.Y)
            for (var x = 0f; x < size.X; x += tile.X)
            {
                var low = new Vector2(x, y);
                var high = Vector2.Min(low + tile, size);
                Draw(picture, low - size / 2, high - size / 2, Vector2.Zero, (high - low) / tile, toPixels, colour, grey);
            }
    }

    public void DrawCropped(Picture picture, Vector2 size, Matrix3x2 toPixels, Colour colour, float grey = 0)
    {
        var drawn = new Vector2(picture.Width, picture.Height);
        var share = size / drawn;
        // Keeps the proportions and fills the size: 200 x 100 from a picture of 100 x 100 gives
        // shares of 2 and 1, then 1 and .5. A picture too wide loses both sides alike, one too
        // high loses its top.
        share /= MathF.Max(share.X, share.Y);
        var low = new Vector2((1 - share.X) / 2, 1 - share.Y);
        Draw(picture, -size / 2, size / 2, low, low + share, toPixels, colour, grey);
    }

    public void DrawFilled(Picture picture, Vector2 size, float fill, FillFrom from, Matrix3x2 toPixels, Colour colour, float grey = 0)
    {
        fill = Math.Clamp(fill, 0, 1);
        if (from == FillFrom.Radial)
        {
            DrawRadial(picture, size, fill, toPixels, colour, grey);
            return;
        }
        var (low, high) = from switch
        {
            FillFrom.Left => (Vector2.Zero, new Vector2(fill, 1)),
            FillFrom.Right => (new Vector2(1 - fill, 0), Vector2.One),
            FillFrom.Top => (Vector2.Zero, new Vector2(1, fill)),
            _ => (new Vector2(0, 1 - fill), Vector2.One),
        };
        // The same numbers choose the place and the part, so the picture is uncovered, not
        // squeezed: .25 from the bottom shows its lowest quarter where it would lie anyway.
        Draw(picture, (low - new Vector2(.5f)) * size, (high - new Vector2(.5f)) * size, low, high, toPixels, colour, grey);
    }

    /// <summary>Clockwise from the top, out to the picture's square edge.</summary>
    void DrawRadial(Picture picture, Vector2 size, float fill, Matrix3x2 toPixels, Colour colour, float grey)
    {
        var place = textures.Of(picture);
        // The last triangle ends where the fill does: .26 gives 12.48 steps, so twelve whole
        // triangles and one of .48.
        for (var step = 0f; step < fill * RadialSteps; step++)
        {
            corners[0] = At(new Vector2(.5f));
            corners[1] = At(Edge(step));
            corners[2] = At(Edge(MathF.Min(step + 1, fill * RadialSteps)));
            batch.Add(place.Texture, corners.AsSpan(0, 3), colour, grey);
        }

        static Vector2 Edge(float step)
        {
            var (sin, cos) = MathF.SinCos(step / RadialSteps * MathF.Tau);
            // Stretches the direction until its longer side is .5, which puts it on the square's
            // edge: step 6, an eighth of a turn, lands on the upper right corner (1, 0).
            var reach = .5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
            return new Vector2(.5f + sin * reach, .5f - cos * reach);
        }

        Corner At(Vector2 part) => new(Vector2.Transform((part - new Vector2(.5f)) * size, toPixels), place.Corner + part * place.Size);
    }

    void Draw(Picture picture, Vector2 low, Vector2 high, Vector2 partLow, Vector2 partHigh, Matrix3x2 toPixels, Colour colour, float grey)
    {
        // Drops pieces without area, such as the middle between squeezed borders or a fill of 0.
        if (high.X <= low.X || high.Y <= low.Y) return;
        var place = textures.Of(picture);
        var (from, to) = (place.Corner + partLow * place.Size, place.Corner + partHigh * place.Size);
        corners[0] = new Corner(Vector2.Transform(low, toPixels), from);
        corners[1] = new Corner(Vector2.Transform(new Vector2(high.X, low.Y), toPixels), new Vector2(to.X, from.Y));
        corners[2] = new Corner(Vector2.Transform(high, toPixels), to);
        corners[3] = new Corner(Vector2.Transform(new Vector2(low.X, high.Y), toPixels), new Vector2(from.X, to.Y));
        batch.Add(place.Texture, corners, colour, grey, picture.IsOpaque);
    }

    /// <summary>Where the borders lie on the screen, and on the picture from 0 to 1.</summary>
    static (float[] Places, float[] Parts) Slices(float size, int drawn, int first, int last)
    {
        // Borders of 10 and 10 in a size of 15 shrink by .75 and meet at 0, leaving the middle
        // empty; the 1 avoids a division by zero when there are no borders.
        var squeeze = MathF.Min(1, size / Math.Max(1, first + last));
        return ([-size / 2, -size / 2 + first * squeeze, size / 2 - last * squeeze, size / 2],
            [0, (float)first / drawn, 1 - (float)last / drawn, 1]);
    }
}
