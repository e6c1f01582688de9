/*
 * Paints the SVG of a drawing into a new bitmap that the caller owns. Frames and scenes are drawn
 * as they are, in their own size. Icons go through PaintIcon, which first paints the flat shapes,
 * derives an outline and a lit version from them, and then stacks shadow, outline and lit shape.
 * The helpers work on whole layers of the icon's size, so these fit over each other without
 * further placing. Shrink makes smaller copies of finished bitmaps.
 */
using SkiaSharp;
using Svg.Skia;

namespace Lamplight.Desktop.Pictures;

/// <summary>Turns drawings into pixels. All icons get the same outline, light from above, shade below and soft shadow.</summary>
public static class DrawingPainter
{
    /// <summary>Raise it when icons come out differently, so that stored pictures are painted again.</summary>
    public const int LookVersion = 5;

    const int IconSize = 128;

    static readonly SKColor Ink = SKColor.Parse("#171920");
    static readonly SKSamplingOptions Sharp = new(SKCubicResampler.Mitchell), Smooth = new(SKFilterMode.Linear);

    public static SKBitmap Paint(Drawing drawing)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(drawing.Document) ?? throw new FormatException("no SVG");
        if (drawing.Kind == DrawingKind.Icon) return PaintIcon(picture, IconSize);
        var plain = NewBitmap(drawing.Width, drawing.Height);
        using var canvas = new SKCanvas(plain);
        canvas.ClipRect(new SKRect(0, 0, drawing.Width, drawing.Height));
        canvas.DrawPicture(picture);
        return plain;
    }

    public static SKBitmap Shrink(SKBitmap picture, int size) => Shrink(picture, size, size);

    public static SKBitmap Shrink(SKBitmap picture, int width, int height)
    {
        var small = NewBitmap(width, height);
        using var canvas = new SKCanvas(small);
        using var image = SKImage.FromBitmap(picture);
        canvas.DrawImage(image, new SKRect(0, 0, width, height), Sharp);
        return small;
    }

    /// <summary>
    /// Four bytes a pixel, with colour already multiplied by alpha. PageFiller copies rows by that
    /// width, so another format here would break its pages.
    /// </summary>
    public static SKImageInfo ShapeOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>
    /// Erased to full transparency, since layers are drawn over it and untouched pixels must stay
    /// empty.
    /// </summary>
    public static SKBitmap NewBitmap(int width, int height)
    {
        var bitmap = new SKBitmap(ShapeOf(width, height));
        bitmap.Erase(SKColor.Empty);
        return bitmap;
    }

    static SKBitmap PaintIcon(SKPicture picture, int size)
    {
        // A margin of 4 units round the 64 grid leaves room for outline and shadow.
        var unit = size / 72f;
        using var flat = NewBitmap(size, size);
        using (var canvas = new SKCanvas(flat))
        {
            // The 64 grid lands at 4 to 68 units across and 3 to 67 down, of 72. The extra unit
            // below is for the shadow, which falls downwards.
            canvas.Translate(4 * unit, 3 * unit);
            canvas.Scale(unit);
            canvas.DrawPicture(picture);
        }
        using var shape = SKImage.FromBitmap(flat);
        using var outline = Outline(shape, size, unit);
        using var lit = Light(shape, size, unit);
        var icon = NewBitmap(size, size);
        using var onIcon = new SKCanvas(icon);
        // The shadow is the outline, blurred, 3 units lower and at 110/255 of its opacity. It has
        // to be drawn first so that outline and shape cover it.
        using (var soft = SKImageFilter.CreateBlur(1.6f * unit, 1.6f * unit))
        using (var shadow = new SKPaint { ImageFilter = soft, Color = SKColors.Black.WithAlpha(110) })
            onIcon.DrawImage(outline, 0, 3 * unit, Smooth, shadow);
        onIcon.DrawImage(outline, 0, 0, Smooth);
        onIcon.DrawImage(lit, 0, 0, Smooth);
        return icon;
    }

    /// <summary>The silhouette stamped round a circle: corners come out round, unlike those of a dilate filter.</summary>
    static SKImage Outline(SKImage shape, int size, float unit)
    {
        // Sixteen stamps are 22.5 degrees apart. At 128 pixels a unit is about 1.78 pixels, so the
        // circle has a radius of about 5 pixels.
        const int stamps = 16;
        using var silhouette = Painted(size, canvas =>
        {
            using var ink = Silhouette(Ink);
            canvas.DrawImage(shape, 0, 0, Smooth, ink);
        });
        return Painted(size, canvas =>
        {
            for (var i = 0; i < stamps; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / stamps);
                canvas.DrawImage(silhouette, 2.8f * unit * cos, 2.8f * unit * sin, Smooth);
            }
        });
    }

    /// <summary>
    /// The canvas is closed before the bitmap is made immutable; Skia can then let the image share
    /// the pixels instead of copying them. The caller disposes the image.
    /// </summary>
    static SKImage Painted(int size, Action<SKCanvas> paint)
    {
        using var bitmap = NewBitmap(size, size);
        using (var canvas = new SKCanvas(bitmap)) paint(canvas);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    static SKImage Light(SKImage shape, int size, float unit) => Painted(size, canvas =>
    {
        canvas.DrawImage(shape, 0, 0, Smooth);
        // A copy moved down and to the right leaves the upper left edge uncovered, which becomes
        // the bright rim. The next call moves it the other way for the dark rim at the lower
        // right.
        DrawRim(canvas, shape, size, new SKColor(255, 255, 255, 120), .8f * unit, 2.4f * unit);
        DrawRim(canvas, shape, size, new SKColor(20, 8, 40, 95), -.8f * unit, -3 * unit);
        SKColor[] colours = [new(255, 250, 230, 46), new(255, 255, 255, 0), new(30, 10, 50, 66)];
        // Warm light fades to nothing at 45 % of the way, about 30 units down, and turns into
        // shade towards the bottom.
        using var fall = SKShader.CreateLinearGradient(new(0, 4 * unit), new(0, 62 * unit), colours, [0, .45f, 1], SKShaderTileMode.Clamp);
        // SrcATop keeps the alpha of what is already there, so the rectangle over the whole canvas
        // tints only the shape.
        using var paint = new SKPaint { BlendMode = SKBlendMode.SrcATop, Shader = fall };
        canvas.DrawRect(0, 0, size, size, paint);
    });

    /// <summary>The part of the silhouette that a copy moved by dx, dy leaves uncovered.</summary>
    static void DrawRim(SKCanvas canvas, SKImage shape, int size, SKColor colour, float dx, float dy)
    {
        using var rim = Painted(size, onRim =>
        {
            using var paint = Silhouette(colour);
            onRim.DrawImage(shape, 0, 0, Smooth, paint);
            // DstOut erases the silhouette wherever the moved copy is opaque, so only the strip
            // between the two remains.
            using var cut = new SKPaint { BlendMode = SKBlendMode.DstOut };
            onRim.DrawImage(shape, dx, dy, Smooth, cut);
        });
        canvas.DrawImage(rim, 0, 0, Smooth);
    }

    /// <summary>
    /// SrcIn takes the given colour and multiplies it by the image's alpha: the colours of the
    /// shape vanish, its soft edges stay.
    /// </summary>
    static SKPaint Silhouette(SKColor colour) => new() { ColorFilter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn) };
}
