using Raylib_cs;

namespace Lamplight.Desktop.Widgets;

/// <summary>A texture full of letters, filled row by row; only rows that have changed travel to the graphics card.</summary>
public sealed unsafe class GlyphPage : IDisposable
{
    public const int Size = 1024;
    const int BytesPerPixel = 2, Gap = 1;

    readonly byte[] pixels = new byte[Size * Size * BytesPerPixel];
    int left = Gap, top = Gap, rowHeight;
    int changedFrom = Size, changedTo;
    Texture2D texture;

    /// <summary>Exists from the first letter on, so that shapes can already name it.</summary>
    public uint Texture => texture.Id;

    public GlyphPage()
    {
        fixed (byte* first = pixels)
        {
            var image = new Image { Data = first, Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedGrayAlpha };
            texture = Raylib.LoadTextureFromImage(image);
        }
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
    }

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        if (left + width + Gap > Size) (left, top, rowHeight) = (Gap, top + rowHeight + Gap, 0);
        (x, y) = (left, top);
        if (left + width + Gap > Size || top + height + Gap > Size) return false;
        (left, rowHeight) = (left + width + Gap, Math.Max(rowHeight, height));
        return true;
    }

    /// <summary>Takes over how opaque each pixel is; the colour comes with the drawing.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> opacity, int rowBytes)
    {
        for (var row = 0; row < height; row++)
        {
            var to = pixels.AsSpan(((y + row) * Size + x) * BytesPerPixel);
            for (var i = 0; i < width; i++) to[i * 2] = to[i * 2 + 1] = opacity[row * rowBytes + i];
        }
        (changedFrom, changedTo) = (Math.Min(changedFrom, y), Math.Max(changedTo, y + height));
    }

    public void Upload()
    {
        if (changedTo <= changedFrom) return;
        fixed (byte* first = pixels)
            Rlgl.UpdateTexture(texture.Id, 0, changedFrom, Size, changedTo - changedFrom, PixelFormat.UncompressedGrayAlpha,
                first + changedFrom * Size * BytesPerPixel);
        (changedFrom, changedTo) = (Size, 0);
    }

    public void Dispose() => Raylib.UnloadTexture(texture);
}
