/*
 * Keeps letters side by side on one square texture of a byte per pixel. A caller first asks
 * TryPlace for a free spot, then hands the pixels for that spot to Write. Spots are not given back
 * one by one; disposing of the page frees them together.
 */
using Raylib_cs;

namespace Lamplight.Desktop.Widgets;

/// <summary>A texture full of letters, filled row by row.</summary>
public sealed unsafe class GlyphPage : IDisposable
{
    public const int Size = 1024;
    const int Gap = 1;
    const PixelFormat Format = PixelFormat.UncompressedGrayscale;

    readonly Texture2D texture;
    int left = Gap, top = Gap, rowHeight;

    public uint Texture => texture.Id;

    public GlyphPage()
    {
        // Empty, so that nothing shines through the gaps.
        var image = new Image { Data = Raylib.MemAlloc(Size * Size), Width = Size, Height = Size, Mipmaps = 1, Format = Format };
        texture = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
    }

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        // A letter that no longer fits beside the others opens a row below the tallest of this
        // one: with left at 1000, a width of 30 would reach 1031, past 1024.
        if (left + width + Gap > Size) (left, top, rowHeight) = (Gap, top + rowHeight + Gap, 0);
        (x, y) = (left, top);
        if (left + width + Gap > Size || top + height + Gap > Size) return false;
        (left, rowHeight) = (left + width + Gap, Math.Max(rowHeight, height));
        return true;
    }

    /// <summary>Takes over how opaque each pixel is; the colour comes with the drawing.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> opacity, int rowBytes)
    {
        // Rows of the source may be longer than width, but the texture takes them without padding,
        // so they are packed first.
        var pixels = new byte[width * height];
        for (var row = 0; row < height; row++) opacity.Slice(row * rowBytes, width).CopyTo(pixels.AsSpan(row * width));
        fixed (byte* first = pixels) Rlgl.UpdateTexture(texture.Id, x, y, width, height, Format, first);
    }

    public void Dispose() => Raylib.UnloadTexture(texture);
}
