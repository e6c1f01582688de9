using System.Numerics;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Keeps the brush off the tiles that haven't changed: there every depth is set to the nearest that exists, so that
/// whatever is painted afterwards lies behind it.
/// </summary>
public sealed class Shutters : IDisposable
{
    readonly ShaderProgram program = new("screen.vert", "shut.frag", "NEAREST");
    readonly ScreenMesh mesh = new();

    /// <summary>Empties those tiles of the picture that have changed on a layer of it, and shuts all others.</summary>
    public void Empty(Tiles picture, Tiles layer, Color background)
    {
        if (layer.AllChanged) Raylib.ClearBackground(background);
        else
        {
            Rlgl.EnableScissorTest();
            foreach (var (low, high) in layer.Changed)
            {
                Rlgl.Scissor((int)low.X, (int)low.Y, (int)(high.X - low.X), (int)(high.Y - low.Y));
                Raylib.ClearBackground(background);
            }
            Rlgl.DisableScissorTest();
        }
        ShutAllBut(layer, picture);
    }

    /// <summary>Shuts all tiles of the picture but those that have changed there or on a layer of it, whose depths are open already.</summary>
    public void ShutAllBut(Tiles changed, Tiles picture)
    {
        var closing = picture.OpenOnly(changed);
        if (closing.Count == 0) return;
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.ColorMask(false, false, false, false);
        program.Use();
        mesh.Draw(closing, new Vector2(picture.Width, picture.Height));
        Rlgl.DisableShader();
        Rlgl.ColorMask(true, true, true, true);
    }

    public void Dispose()
    {
        program.Dispose();
        mesh.Dispose();
    }
}
