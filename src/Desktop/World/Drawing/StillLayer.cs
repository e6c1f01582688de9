using System.Runtime.InteropServices;
using Lamplight.Desktop.Widgets;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Sky and models that don't change, kept as a picture with its depths. On a machine without a graphics card most of
/// a frame's work would otherwise go into painting the same walls again.
/// </summary>
public sealed class StillLayer(RenderTexture2D texture)
{
    /// <summary>Colour, depth, and the stencil that some drivers keep beside it: only a whole copy is a quick one.</summary>
    const int Everything = 0x4000 | 0x100 | 0x400;
    const uint ReadFrom = 0x8CA8, WriteTo = 0x8CA9;

    static readonly Color Nothing = new(6, 8, 12, 0);

    int lastView;

    public RenderTexture2D Texture => texture;
    public Tiles Tiles { get; } = new(texture.Texture.Width, texture.Texture.Height);

    /// <summary>
    /// Lays the layer below whatever has changed in the scene. What has changed of the layer itself is painted there and
    /// then kept, unless the view moves: then all of it changes again in the next frame.
    /// </summary>
    /// <param name="view">The same number as long as the view stands still.</param>
    public void Lay(int view, RenderTexture2D scene, Tiles changedInScene, Shutters shutters, Action paint)
    {
        var moves = view != lastView;
        lastView = view;
        if (Tiles.Changed.Count > 0)
        {
            Raylib.BeginTextureMode(scene);
            shutters.Empty(changedInScene, Tiles, Nothing);
            Rlgl.DisableColorBlend();
            Rlgl.EnableDepthTest();
            paint();
            Raylib.EndTextureMode();
            if (moves) Tiles.Forget();
            else Copy(scene, texture, Tiles.Changed);
        }
        if (!Tiles.AllChanged) Copy(texture, scene, changedInScene.Changed);
    }

    static void Copy(RenderTexture2D from, RenderTexture2D to, IReadOnlyList<Box> boxes)
    {
        if (DrawCalls.AreLeftOut) return;
        BindFramebuffer(ReadFrom, from.Id);
        BindFramebuffer(WriteTo, to.Id);
        foreach (var (low, high) in boxes)
        {
            var (left, bottom, right, top) = ((int)low.X, (int)low.Y, (int)high.X, (int)high.Y);
            BlitFramebuffer(left, bottom, right, top, left, bottom, right, top, Everything);
        }
    }

    [DllImport("raylib", EntryPoint = "rlBindFramebuffer")]
    static extern void BindFramebuffer(uint target, uint framebuffer);

    [DllImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    static extern void BlitFramebuffer(int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int parts);
}
