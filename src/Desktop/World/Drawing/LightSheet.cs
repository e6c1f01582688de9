using Lamplight.Desktop.World.Baking;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The baked light of one model on the graphics card. Each has a texture of its own: on common ones half the memory lay empty.</summary>
public sealed unsafe class LightSheet : IDisposable
{
    public uint Texture { get; }

    public LightSheet(BakedLight light)
    {
        fixed (byte* pixels = light.Pixels)
            Texture = Rlgl.LoadTexture(pixels, light.Width, light.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        var texture = new Texture2D
        {
            Id = Texture, Width = light.Width, Height = light.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
    }

    public void Dispose() => Rlgl.UnloadTexture(Texture);
}
