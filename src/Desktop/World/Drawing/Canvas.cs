using Lamplight.Desktop.Widgets;
using Lamplight.Engine;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The textures on which one view is painted: the scene, its glow, and the finished picture.</summary>
public sealed class Canvas : IDisposable
{
    const int FramesToNextGlow = 4;

    /// <summary>A game that is paused or waits for an answer runs at this pace at most. What still moves then may do so in leaps.</summary>
    const float Creeping = .02f, SecondsBetweenLeaps = 5, SecondsToSettle = 1;

    readonly GlowOnTiles shine;

    int glowAge, lastLook;
    bool glowIsOld;
    float awakeUntil, nextLeap;

    /// <summary>Seconds of real time.</summary>
    public float UsedAt { get; set; }

    public int Width { get; }
    public int Height { get; }
    public RenderTexture2D Scene { get; }
    public RenderTexture2D Picture { get; }
    public StillLayer Still { get; }
    /// <summary>Where the scene differs from the last one.</summary>
    public Tiles Tiles { get; }
    /// <summary>What shines, at a quarter of the size.</summary>
    public RenderTexture2D Bright { get; }
    /// <summary>An eighth of the size, and a twenty-fourth; two each, since a blur reads one and writes the other.</summary>
    public RenderTexture2D[] SmallGlow { get; }
    public RenderTexture2D[] WideGlow { get; }

    /// <summary>Glow is so soft that nobody sees it come a little late.</summary>
    public bool NeedsGlow => glowIsOld && (Tiles.AllChanged || glowAge >= FramesToNextGlow);

    /// <summary>What the next picture has to take over: whatever has changed, and all on which the last glow shines differently.</summary>
    public IReadOnlyList<Box> Renewed()
    {
        glowAge++;
        glowIsOld |= Tiles.Changed.Count > 0;
        return shine.Renew(Tiles, SmallGlow[1].Texture);
    }

    /// <summary>The glow has been worked out anew.</summary>
    public void TakeGlow()
    {
        (glowAge, glowIsOld) = (0, false);
        shine.Forget();
    }

    /// <summary>Whether the picture is good enough as it is: hardly any time passes, and the view rests.</summary>
    /// <param name="look">Changes with the view.</param>
    public bool MayRest(Clock clock, int look)
    {
        if (clock.Scale > Creeping || look != lastLook) (lastLook, awakeUntil) = (look, clock.RealNow + SecondsToSettle);
        if (clock.RealNow > awakeUntil && clock.RealNow < nextLeap) return true;
        nextLeap = clock.RealNow + SecondsBetweenLeaps;
        return false;
    }

    /// <summary>Something is ready that the picture doesn't show yet.</summary>
    public void Wake() => nextLeap = 0;

    public Canvas(int width, int height)
    {
        (Width, Height) = (width, height);
        (Scene, Picture, Still) = (NewWithDepth(width, height), New(width, height), new StillLayer(NewWithDepth(width, height)));
        if (Tiles.AreSmall) PlainCopy.OrderLikeWindow(Picture.Texture);
        (Tiles, shine, Bright) = (new Tiles(width, height), new GlowOnTiles(width, height), New(width / 4, height / 4));
        SmallGlow = [New(width / 8, height / 8), New(width / 8, height / 8)];
        WideGlow = [New(width / 24, height / 24), New(width / 24, height / 24)];
    }

    public void Dispose()
    {
        foreach (var texture in (RenderTexture2D[])[Scene, Picture, Still.Texture, Bright, .. SmallGlow, .. WideGlow])
            Raylib.UnloadRenderTexture(texture);
    }

    static RenderTexture2D NewWithDepth(int width, int height) => Smooth(Raylib.LoadRenderTexture(Math.Max(1, width), Math.Max(1, height)));

    /// <summary>For flat pictures. The library would always add depths, which are as large again.</summary>
    static unsafe RenderTexture2D New(int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
        var texture = new Texture2D { Id = Rlgl.LoadTexture(null, width, height, Format, 1), Width = width, Height = height, Mipmaps = 1, Format = Format };
        var canvas = new RenderTexture2D { Id = Rlgl.LoadFramebuffer(), Texture = texture };
        Rlgl.FramebufferAttach(canvas.Id, texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return Smooth(canvas);
    }

    static RenderTexture2D Smooth(RenderTexture2D canvas)
    {
        Raylib.SetTextureFilter(canvas.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(canvas.Texture, TextureWrap.Clamp);
        return canvas;
    }
}
