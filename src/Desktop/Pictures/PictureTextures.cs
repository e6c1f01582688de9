using Raylib_cs;

namespace Lamplight.Desktop.Pictures;

/// <summary>Brings pages to the graphics card when something on them is first drawn, and again after they have changed.</summary>
public sealed unsafe class PictureTextures : IDisposable
{
    readonly Dictionary<PicturePage, (Texture2D Texture, int Version)> textures = [];

    public Texture2D Of(PicturePage page)
    {
        if (textures.TryGetValue(page, out var known) && known.Version == page.Version) return known.Texture;
        var texture = known.Texture;
        fixed (byte* pixels = page.ReadPixels())
        {
            if (texture.Id == 0) texture = Upload(page, pixels);
            else Raylib.UpdateTexture(texture, pixels);
        }
        textures[page] = (texture, page.Version);
        return texture;
    }

    public void Dispose()
    {
        foreach (var (texture, _) in textures.Values) Raylib.UnloadTexture(texture);
        textures.Clear();
    }

    static Texture2D Upload(PicturePage page, byte* pixels)
    {
        var image = new Image
        {
            Data = pixels, Width = page.Width, Height = page.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
        };
        var texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        return texture;
    }
}
