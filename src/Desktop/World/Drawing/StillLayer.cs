using Lamplight.Desktop.Widgets;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Sky and models that don't change, kept as a picture with its depths. On a machine without a graphics card most of
/// a frame's work would otherwise go into painting the same walls again.
/// </summary>
public sealed class StillLayer(RenderTexture2D texture)
{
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
        using var copy = new PlainCopy(from.Id, to.Id);
        foreach (var box in boxes) copy.Take(box);
    }
}
