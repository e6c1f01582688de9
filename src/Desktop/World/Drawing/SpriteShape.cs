/*
 * Paints sixteen shapes onto one sheet and measures how far each can be seen, so that sprites can
 * be cut down to their visible part. Load gives each shape a fresh SpriteBrush, confined to its
 * own field, and then lets Measure record the highest opacities in static tables. Visible and
 * VisibleBetween read those tables, so Load has to run first: until then they find every shape
 * empty. The caller owns the texture that Load returns.
 */
using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Soft white shapes that smoke, fire, sparks and light are made of.</summary>
public enum SpriteShape
{
    /// <summary>
    /// The number of a shape picks its field on the sheet, its entries in the tables and the seed
    /// of its brush, so a new order changes how the random ones look. Sixteen fill the sheet; one
    /// more needs a larger Fields.
    /// </summary>
    Glow, Smoke, Cone, Streak, Ring, Star, Shadow, Flame, Dot, Cloud, Rain, Muzzle, Ray, Leaf, Shard, Bolt,
}

/// <summary>Draws the shapes onto one texture of four by four fields.</summary>
static class SpriteSheet
{
    public const int Fields = 4;
    const int Field = 256, Half = Field / 2;
    /// <summary>From a field's middle to its edge.</summary>
    const int Steps = 16;

    /// <summary>The highest opacity at each step from the middle: sideways, and up and down.</summary>
    static readonly byte[,] Across = new byte[Fields * Fields, Steps], Along = new byte[Fields * Fields, Steps];
    /// <summary>The same sideways in each of some strips, from the top of the field to its end.</summary>
    static readonly byte[,,] InStrips = new byte[Fields * Fields, Steps, Steps];

    /// <summary>The part of a shape, from its middle to its sides, that a screen can show; the paler, the less. All around it is empty.</summary>
    /// <param name="strength">Of its brightest colour, from 0 to 1.</param>
    public static Vector2 Visible(SpriteShape shape, float strength)
    {
        return new Vector2(Reach(Across), Reach(Along));

        // Walks inwards from the rim past steps whose opacity, times the strength, stays below 1
        // of 255. If step 9 is the outermost to pass, steps is 10 and the reach 11/16. A visible
        // pixel counts in both tables, so both reaches are zero together or neither is.
        float Reach(byte[,] opacities)
        {
            var steps = Steps;
            while (steps > 0 && opacities[(int)shape, steps - 1] * strength < 1) steps--;
            // Seen from afar a shape blurs beyond its edge.
            return steps == 0 ? 0 : MathF.Min(1, (steps + 1f) / Steps);
        }
    }

    /// <summary>How much of its visible width a shape fills between two heights, from 0 at its visible top to 1 at the end.</summary>
    /// <param name="visible">What <see cref="Visible"/> says of it at the same strength.</param>
    public static float VisibleBetween(SpriteShape shape, float from, float to, float strength, Vector2 visible)
    {
        // The .01 keeps a strip that ends on a border out of the next row. With visible.Y at .5,
        // heights 0 to .5 take in rows 4 to 7 of the 16.
        var (first, last) = (StripAt(from + .01f), StripAt(to - .01f));
        // The first hit from outside decides. Its outer edge is step + 1, and one more is for the
        // blur, as in Visible: step 5 with visible.X at 11/16 gives (7/16) / (11/16), about .64.
        for (var step = Steps - 1; step >= 0; step--)
            for (var strip = first; strip <= last; strip++)
                if (InStrips[(int)shape, strip, step] * strength >= 1) return MathF.Min(1, (step + 2f) / Steps / visible.X);
        return 0;

        int StripAt(float height) => (int)Math.Clamp((1 + (height * 2 - 1) * visible.Y) / 2 * Steps, 0, Steps - 1);
    }

    public static unsafe uint Load()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Fields * Field, Fields * Field, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        foreach (var shape in Enum.GetValues<SpriteShape>())
        {
            var (left, top) = ((int)shape % Fields * Field, (int)shape / Fields * Field);
            canvas.Save();
            // Clipping keeps a shape out of its neighbours' fields, and the shift puts the origin
            // in the middle, so brushes draw from -128 to 128. Star, number 5, gets the field at
            // 256, 256.
            canvas.ClipRect(new SKRect(left, top, left + Field, top + Field));
            canvas.Translate(left + Half, top + Half);
            // A new brush for each shape, since some leave their paint set to strokes.
            using var brush = new SpriteBrush(canvas, (int)shape);
            brush.Draw(shape);
            canvas.Restore();
            Measure(shape, bitmap, left, top);
        }
        var image = new Image
        {
            Data = (void*)bitmap.GetPixels(), Width = bitmap.Width, Height = bitmap.Height, Mipmaps = 1, Format = PixelFormat.UncompressedGrayscale,
        };
        var texture = Raylib.LoadTextureFromImage(image);
        // Comes before the filter, which uses the smaller levels only when the texture already
        // counts them.
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        return texture.Id;
    }

    static void Measure(SpriteShape shape, SKBitmap bitmap, int left, int top)
    {
        var opacities = bitmap.GetPixelSpan();
        for (var y = 0; y < Field; y++)
            for (var x = 0; x < Field; x++)
            {
                var opacity = opacities[(top + y) * bitmap.RowBytes + left + x];
                Raise(ref Across[(int)shape, StepOf(x)], opacity);
                Raise(ref Along[(int)shape, StepOf(y)], opacity);
                Raise(ref InStrips[(int)shape, y * Steps / Field, StepOf(x)], opacity);
            }

        // Folds both halves together, eight pixels to a step: places 127 and 128 give 0, places 0
        // and 255 give 15. The stronger side counts, so the reach holds for both.
        static int StepOf(int place) => (place < Half ? Half - 1 - place : place - Half) * Steps / Half;
        static void Raise(ref byte highest, byte opacity) => highest = Math.Max(highest, opacity);
    }
}

/// <summary>Draws one shape round the middle of its field.</summary>
sealed class SpriteBrush(SKCanvas canvas, int seed) : IDisposable
{
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Random chance = new(seed);

    /// <summary>
    /// A shape without a case leaves its field empty; Visible then gives zero and SpriteBatch drops
    /// it.
    /// </summary>
    public void Draw(SpriteShape shape)
    {
        switch (shape)
        {
            case SpriteShape.Glow: Soft(0, 0, 126, 1, 2.4f); break;
            case SpriteShape.Smoke or SpriteShape.Cloud: Puffs(); break;
            case SpriteShape.Cone: Cone(); break;
            case SpriteShape.Streak: Squeezed(1, .09f, () => { Soft(0, 0, 126, 1, 1.1f); Soft(0, 0, 100, 1, .8f); }); break;
            case SpriteShape.Ring: Ring(); break;
            case SpriteShape.Star: Star(); break;
            case SpriteShape.Shadow: Soft(0, 0, 126, 1, 1); break;
            case SpriteShape.Flame: Flame(); break;
            case SpriteShape.Dot: Soft(0, 0, 60, 1, .6f); break;
            case SpriteShape.Rain: Squeezed(.02f, 1, () => Soft(0, 0, 120, 1, .8f)); break;
            case SpriteShape.Muzzle: Muzzle(); break;
            case SpriteShape.Ray: Squeezed(.5f, 1, () => Soft(0, 0, 126, 1, 1.6f)); break;
            case SpriteShape.Leaf: Solid(new(-70, 0), new(0, -34), new(80, 0), new(0, 34)); break;
            case SpriteShape.Shard: Solid(new(-60, 34), new(-30, -56), new(50, -40), new(64, 28), new(6, 60)); break;
            case SpriteShape.Bolt: Bolt(); break;
        }
    }

    public void Dispose() => paint.Dispose();

    /// <summary>A disc that fades from its middle to its edge.</summary>
    void Soft(float x, float y, float radius, float strength, float fall)
    {
        const int Steps = 12;
        var colours = new SKColor[Steps];
        var places = new float[Steps];
        for (var i = 0; i < Steps; i++)
        {
            places[i] = i / (Steps - 1f);
            // A higher fall fades sooner: halfway out, 1 leaves half of the strength and 2.4 about
            // a fifth. The last stop is 0, so the disc ends without a hard edge.
            colours[i] = SKColors.White.WithAlpha((byte)(255 * strength * MathF.Pow(1 - places[i], fall)));
        }
        using var shader = SKShader.CreateRadialGradient(new(x, y), radius, colours, places, SKShaderTileMode.Clamp);
        paint.Shader = shader;
        canvas.DrawCircle(x, y, radius, paint);
        // Let go before the shader is disposed of at the end of the method.
        paint.Shader = null;
    }

    void Puffs()
    {
        for (var i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos((float)chance.NextDouble() * MathF.Tau);
            // At most 62 away with a radius below 62, so no puff is cut off by the field's edge.
            // Even steps in distance, not in area, crowd them in the middle.
            var away = (float)chance.NextDouble() * 62;
            Soft(cos * away, sin * away, 30 + (float)chance.NextDouble() * 32, .22f, 1.1f);
        }
    }

    void Cone()
    {
        using var shader = SKShader.CreateLinearGradient(new(0, -126), new(0, 120),
            [SKColors.White.WithAlpha(16), SKColors.White.WithAlpha(5), SKColors.White.WithAlpha(0)], [0, .5f, 1], SKShaderTileMode.Clamp);
        paint.Shader = shader;
        // The beams lie over each other, all 40 in the middle and only the widest at the sides,
        // which makes the sides soft. At the top 16 of 255 adds up to about .92. The gradient ends
        // at 120, above the foot at 126, so no lower edge shows.
        for (var i = 0; i < 40; i++)
        {
            var width = .18f + i / 40f * .82f;
            using var beam = Outlines.Path(new(-14 * width, -126), new(14 * width, -126), new(122 * width, 126), new(-122 * width, 126));
            canvas.DrawPath(beam, paint);
        }
        paint.Shader = null;
    }

    void Ring()
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.Color = SKColors.White.WithAlpha(24);
        // All 14 strokes share one circle and add up to about .75 on it; the widest, 42, fades out
        // 21 to either side.
        for (var i = 0; i < 14; i++)
        {
            paint.StrokeWidth = 3 + i * 3;
            canvas.DrawCircle(0, 0, 96, paint);
        }
    }

    void Star()
    {
        Soft(0, 0, 60, 1, 2);
        // Each ray runs both ways from the middle, so half a turn is enough. The slanting ones are
        // shorter.
        for (var angle = 0; angle < 180; angle += 45)
            Turned(angle, () => Squeezed(angle % 90 == 0 ? 1 : .6f, .05f, () => Soft(0, 0, 126, 1, 1.2f)));
    }

    void Flame()
    {
        for (var i = -2; i <= 2; i++)
        {
            canvas.Save();
            canvas.Translate(i * 20, 20 + Math.Abs(i) * 12);
            Squeezed(.45f, 1 - Math.Abs(i) * .2f, () => Soft(0, 0, 96, .7f, 1.2f));
            canvas.Restore();
        }
    }

    void Muzzle()
    {
        for (var i = 0; i < 9; i++)
        {
            // The longest, 86, set 40 off the middle, ends at 126, just inside the field.
            var length = 70 + i % 3 * 8;
            Turned(i * 40 + i % 3 * 9, () => Squeezed(1, .16f, () => Soft(40, 0, length, .9f, 1.1f)));
        }
        Soft(0, 0, 70, 1, 1.5f);
    }

    void Bolt()
    {
        var points = new SKPoint[11];
        for (var i = 0; i < points.Length; i++) points[i] = new((float)chance.NextDouble() * 54 - 27, i * 24.6f - 123);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        // Five passes, from 22 down to about 2.9, with opacity growing from 15 to about 115.
        for (var width = 22f; width > 2; width *= .6f)
        {
            paint.StrokeWidth = width;
            paint.Color = SKColors.White.WithAlpha((byte)MathF.Min(255, 330 / width));
            // A thin bright core in wide, faint light.
            canvas.SaveLayer(paint);
            // The layer already holds the faint opacity and applies it once, at Restore. Lines
            // inside it are solid, so their overlapping ends don't show as brighter knots.
            paint.Color = SKColors.White;
            for (var i = 0; i + 1 < points.Length; i++) canvas.DrawLine(points[i], points[i + 1], paint);
            canvas.Restore();
        }
    }

    void Solid(params ReadOnlySpan<SKPoint> points)
    {
        paint.Color = SKColors.White;
        using var path = Outlines.Path(points);
        canvas.DrawPath(path, paint);
    }

    void Squeezed(float x, float y, Action draw)
    {
        canvas.Save();
        canvas.Scale(x, y);
        draw();
        canvas.Restore();
    }

    /// <summary>
    /// With Squeezed inside it, the shape is squeezed along its own axes first and turned
    /// afterwards.
    /// </summary>
    void Turned(float degrees, Action draw)
    {
        canvas.Save();
        canvas.RotateDegrees(degrees);
        draw();
        canvas.Restore();
    }
}
