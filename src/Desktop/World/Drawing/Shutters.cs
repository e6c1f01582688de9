using System.Numerics;
using Lamplight.Desktop.Widgets;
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

    /// <summary>Empties the changed tiles of the open picture and shuts all others.</summary>
    public void Open(Tiles tiles, Color background)
    {
        if (tiles.AllChanged)
        {
            Raylib.ClearBackground(background);
            return;
        }
        Rlgl.EnableScissorTest();
        foreach (var (low, high) in tiles.Changed)
        {
            Rlgl.Scissor((int)low.X, (int)low.Y, (int)(high.X - low.X), (int)(high.Y - low.Y));
            Raylib.ClearBackground(background);
        }
        Rlgl.DisableScissorTest();
        Shut(tiles);
    }

    public void Shut(Tiles tiles)
    {
        if (tiles.AllChanged) return;
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.ColorMask(false, false, false, false);
        program.Use();
        mesh.Draw(tiles.Unchanged, new Vector2(tiles.Width, tiles.Height));
        Rlgl.DisableShader();
        Rlgl.ColorMask(true, true, true, true);
    }

    public void Dispose()
    {
        program.Dispose();
        mesh.Dispose();
    }
}
