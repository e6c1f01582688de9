using System.Runtime.InteropServices;
using Lamplight.Desktop.Pictures;
using Raylib_cs;
using SkiaSharp;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>What the graphics card has painted, as a photograph.</summary>
static class Film
{
    /// <summary>The card paints upside down, and keeps what glows in the opacity.</summary>
    /// <param name="isUpright">It has been turned already.</param>
    public static unsafe SKBitmap Develop(Texture2D film, bool isUpright = false)
    {
        const uint Opaque = 0xff000000;
        var image = Raylib.LoadImageFromTexture(film);
        var photo = new SKBitmap(DrawingPainter.ShapeOf(image.Width, image.Height));
        var to = MemoryMarshal.Cast<byte, uint>(photo.GetPixelSpan());
        for (var row = 0; row < image.Height; row++)
        {
            var from = (uint*)image.Data + (isUpright ? row : image.Height - 1 - row) * image.Width;
            for (var i = 0; i < image.Width; i++) to[row * image.Width + i] = from[i] | Opaque;
        }
        Raylib.UnloadImage(image);
        return photo;
    }
}
