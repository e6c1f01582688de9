/*
 * Packs baked light into rows from left to right, each new row below the tallest sheet of the
 * last. Only the newest page is filled further, and left, top and rowHeight refer to it. Dispose
 * frees the textures, so what Add returned is usable only until then.
 */
using System.Numerics;
using Lamplight.Desktop.World.Baking;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Large textures on which the baked light of all models lies side by side.</summary>
public sealed unsafe class LightPages : IDisposable
{
    public const int Size = 2048;

    readonly List<uint> pages = [];
    int left, top, rowHeight;

    /// <summary>The page's texture, and which part of it: left, top, width and height from 0 to 1.</summary>
    public (uint Page, Vector4 Part) Add(BakedLight light)
    {
        // With left at 1800, a sheet 300 wide goes to 0 in the next row; one ending exactly at
        // 2048 still fits.
        if (left + light.Width > Size) (left, top, rowHeight) = (0, top + rowHeight, 0);
        if (pages.Count == 0 || top + light.Height > Size)
        {
            pages.Add(NewPage());
            (left, top, rowHeight) = (0, 0, 0);
        }
        fixed (byte* pixels = light.Pixels)
            Rlgl.UpdateTexture(pages[^1], left, top, light.Width, light.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
        var part = new Vector4(left, top, light.Width, light.Height) / Size;
        left += light.Width;
        rowHeight = Math.Max(rowHeight, light.Height);
        return (pages[^1], part);
    }

    public void Dispose()
    {
        foreach (var page in pages) Rlgl.UnloadTexture(page);
    }

    static uint NewPage()
    {
        // Null reserves the texture without pixels; Add writes each part later.
        var id = Rlgl.LoadTexture(null, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
        var texture = new Texture2D { Id = id, Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return id;
    }
}
