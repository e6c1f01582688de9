using System.Runtime.InteropServices;
using Lamplight.Desktop.Widgets;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Copies parts of one picture to another, pixel for pixel. A processor that paints does so many times quicker than it could paint
/// them, as long as both keep their colours in the same order.
/// </summary>
readonly ref struct PlainCopy
{
    /// <summary>Where the window itself is painted.</summary>
    public const uint Window = 0;

    /// <summary>Colour, depth, and the stencil that some drivers keep beside it: only a whole copy is a quick one.</summary>
    const int Colours = 0x4000, Everything = Colours | 0x100 | 0x400;
    const uint ReadFrom = 0x8CA8, WriteTo = 0x8CA9;

    public PlainCopy(uint from, uint to)
    {
        BindFramebuffer(ReadFrom, from);
        BindFramebuffer(WriteTo, to);
    }

    /// <summary>From now on the window is painted and read again.</summary>
    public void Dispose()
    {
        BindFramebuffer(ReadFrom, Window);
        BindFramebuffer(WriteTo, Window);
    }

    /// <summary>Onto the same place, with its depths.</summary>
    public void Take(Box box)
    {
        var (left, bottom, right, top) = Sides(box);
        BlitFramebuffer(left, bottom, right, top, left, bottom, right, top, Everything);
    }

    /// <summary>Only the colours, from a picture that stands upright and shall lie there.</summary>
    public void TakeUpright(Box box, Box picture)
    {
        var ((left, bottom, right, top), (x, _, _, y)) = (Sides(box), Sides(picture));
        BlitFramebuffer(left - x, y - top, right - x, y - bottom, left, top, right, bottom, Colours);
    }

    /// <summary>
    /// An empty texture that keeps its colours as windows do: blue, green, red. Elsewhere than on Linux a processor hardly ever paints,
    /// and a copy works with any order.
    /// </summary>
    public static void OrderLikeWindow(Texture2D texture)
    {
        const uint Flat = 0x0DE1, Colour = 0x1908, BlueFirst = 0x80E1, Bytes = 0x1401;
        if (!OperatingSystem.IsLinux()) return;
        Rlgl.EnableTexture(texture.Id);
        try { DescribeTexture(Flat, 0, (int)Colour, texture.Width, texture.Height, 0, BlueFirst, Bytes, 0); }
        catch (Exception problem) when (problem is DllNotFoundException or EntryPointNotFoundException) { }
        Rlgl.DisableTexture();
    }

    static (int Left, int Bottom, int Right, int Top) Sides(Box box) => ((int)box.Low.X, (int)box.Low.Y, (int)box.High.X, (int)box.High.Y);

    [DllImport("raylib", EntryPoint = "rlBindFramebuffer")]
    static extern void BindFramebuffer(uint target, uint framebuffer);

    [DllImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    static extern void BlitFramebuffer(int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int parts);

    [DllImport("libGL.so.1", EntryPoint = "glTexImage2D")]
    static extern void DescribeTexture(uint kind, int level, int kept, int width, int height, int border, uint given, uint type, nint pixels);
}
