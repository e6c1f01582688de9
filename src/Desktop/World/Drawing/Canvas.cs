using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The textures on which one view is painted: the scene, its glow, and the finished picture.</summary>
public sealed class Canvas : IDisposable
{
    public int Width { get; }
    public int Height { get; }
    public RenderTexture2D Scene { get; }
    public RenderTexture2D Picture { get; }
    public StillLayer Still { get; }
    /// <summary>A quarter of the size, and a twelfth; two each, since a blur reads one and writes the other.</summary>
    public RenderTexture2D[] SmallGlow { get; }
    public RenderTexture2D[] WideGlow { get; }

    public Canvas(int width, int height)
    {
        (Width, Height) = (width, height);
        (Scene, Picture, Still) = (New(width, height), New(width, height), new StillLayer(New(width, height)));
        SmallGlow = [New(width / 4, height / 4), New(width / 4, height / 4)];
        WideGlow = [New(width / 12, height / 12), New(width / 12, height / 12)];
    }

    public void Dispose()
    {
        foreach (var texture in (RenderTexture2D[])[Scene, Picture, Still.Texture, .. SmallGlow, .. WideGlow]) Raylib.UnloadRenderTexture(texture);
    }

    static RenderTexture2D New(int width, int height)
    {
        var texture = Raylib.LoadRenderTexture(Math.Max(1, width), Math.Max(1, height));
        Raylib.SetTextureFilter(texture.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture.Texture, TextureWrap.Clamp);
        return texture;
    }
}
