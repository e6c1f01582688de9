using Lamplight.Desktop.World.Models;
using Raylib_cs;
using SkiaSharp;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Grey surface patterns such as bricks and planks, drawn when the game starts. Half grey changes nothing; each tile
/// of 256 pixels has a margin of 32 in which it goes on, so that blurred copies don't show its neighbour.
/// </summary>
public static unsafe class PatternAtlas
{
    const int Tile = 256, Margin = 32, Cell = Tile + 2 * Margin, Size = 4 * Cell;

    public static uint Load()
    {
        using var atlas = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888));
        using var canvas = new SKCanvas(atlas);
        for (var tile = 0; tile < PatternNames.All.Length; tile++)
        {
            using var pattern = new PatternBrush(PatternNames.All[tile], tile).Draw();
            int left = tile % 4 * Cell, top = tile / 4 * Cell;
            canvas.Save();
            canvas.ClipRect(new SKRect(left, top, left + Cell, top + Cell));
            for (var x = -1; x <= 1; x++)
                for (var y = -1; y <= 1; y++) canvas.DrawImage(pattern, left + Margin + x * Tile, top + Margin + y * Tile, SKSamplingOptions.Default);
            canvas.Restore();
        }
        return Upload(atlas);
    }

    static uint Upload(SKBitmap atlas)
    {
        var colours = atlas.GetPixelSpan();
        var greys = new byte[Size * Size];
        for (var i = 0; i < greys.Length; i++) greys[i] = colours[i * 4];
        fixed (byte* pixels = greys)
        {
            var image = new Image { Data = pixels, Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedGrayscale };
            var texture = Raylib.LoadTextureFromImage(image);
            Raylib.GenTextureMipmaps(ref texture);
            Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
            return texture.Id;
        }
    }
}
