using System.Runtime.InteropServices;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Sky and models that don't change, kept as a picture with its depths. On a machine without a graphics card most of
/// a frame's work would otherwise go into painting the same walls again.
/// </summary>
public sealed class StillLayer(RenderTexture2D texture)
{
    const int ColourAndDepth = 0x4000 | 0x100;
    const uint ReadFrom = 0x8CA8, WriteTo = 0x8CA9;

    int state, lastState;

    public RenderTexture2D Texture => texture;

    /// <summary>
    /// Lays the layer below the scene, painted anew if its state has changed. While it changes in every frame, as
    /// under a moving camera, it is painted straight onto the scene.
    /// </summary>
    public void Lay(int newState, RenderTexture2D scene, Action paint)
    {
        var changesAlways = newState != lastState;
        lastState = newState;
        if (changesAlways)
        {
            Painting(scene, paint);
            return;
        }
        if (state != newState)
        {
            Painting(texture, paint);
            state = newState;
        }
        if (DrawCalls.AreLeftOut) return;
        var (width, height) = (scene.Texture.Width, scene.Texture.Height);
        BindFramebuffer(ReadFrom, texture.Id);
        BindFramebuffer(WriteTo, scene.Id);
        BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ColourAndDepth);
    }

    static void Painting(RenderTexture2D onto, Action paint)
    {
        Raylib.BeginTextureMode(onto);
        Raylib.ClearBackground(new Color(6, 8, 12, 0));
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        paint();
        Raylib.EndTextureMode();
    }

    [DllImport("raylib", EntryPoint = "rlBindFramebuffer")]
    static extern void BindFramebuffer(uint target, uint framebuffer);

    [DllImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    static extern void BlitFramebuffer(int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int parts);
}
