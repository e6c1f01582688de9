using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>What the graphics card has painted, as pixels for a photograph.</summary>
static class Film
{
    /// <summary>RGBA without gaps. The card keeps its pictures upside down, and what glows in the opacity.</summary>
    public static unsafe byte[] Develop(Texture2D film)
    {
        var image = Raylib.LoadImageFromTexture(film);
        Raylib.ImageFlipVertical(ref image);
        var pixels = new Span<byte>(image.Data, image.Width * image.Height * 4).ToArray();
        Raylib.UnloadImage(image);
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return pixels;
    }
}
