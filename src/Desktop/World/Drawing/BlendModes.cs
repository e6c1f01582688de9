using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Ways to lay colour over the picture while its alpha, the mask of what glows, stays as it is.</summary>
static class BlendModes
{
    const int Zero = 0, One = 1, SourceAlpha = 0x0302, OneMinusSourceAlpha = 0x0303, AddUp = 0x8006;

    public static void KeepGlow(bool premultiplied)
    {
        Rlgl.SetBlendFactorsSeparate(premultiplied ? One : SourceAlpha, OneMinusSourceAlpha, Zero, One, AddUp, AddUp);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    public static void Normal() => Rlgl.SetBlendMode(BlendMode.Alpha);
}
