using System.Numerics;
using Lamplight.Desktop.Widgets;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Remembers under which glow each tile of a picture was finished. A bolt of lightning throws it over half a country, a lamp over a
/// table: what something shines on is known only when its glow is there.
/// </summary>
sealed class GlowOnTiles(int width, int height)
{
    /// <summary>Of 255; less can't be seen, not even where such a tile meets its neighbour.</summary>
    const int Seen = 2;

    readonly Tiles lit = new(width, height);
    Color[] shown = [], glow = [];
    bool isKnown;

    /// <summary>There is a new glow, and nobody has looked yet where it differs.</summary>
    public void Forget() => isKnown = false;

    /// <summary>All tiles that have changed, and those on which the glow now shines differently.</summary>
    /// <param name="last">The glow of the last picture, at any size.</param>
    public IReadOnlyList<Box> Renew(Tiles picture, Texture2D last)
    {
        if (picture.AllChanged)
        {
            // It is finished under a glow of its own, which isn't there yet.
            shown = [];
            return picture.Changed;
        }
        if (!isKnown) Read(last);
        if (shown.Length == 0) shown = [.. glow];
        for (var tile = 0; tile < shown.Length; tile++)
        {
            if (!picture.HasChanged(tile) && !Differ(shown[tile], glow[tile])) continue;
            lit.Renew(tile);
            shown[tile] = glow[tile];
        }
        lit.Begin(0);
        lit.End();
        return lit.Changed;
    }

    unsafe void Read(Texture2D from)
    {
        isKnown = true;
        if (glow.Length == 0) glow = new Color[lit.Count];
        var pixels = (Color*)Rlgl.ReadTexturePixels(from.Id, from.Width, from.Height, from.Format);
        for (var tile = 0; tile < glow.Length; tile++)
        {
            var at = lit.MiddleOf(tile) * new Vector2(from.Width - 1, from.Height - 1);
            glow[tile] = pixels[(int)at.Y * from.Width + (int)at.X];
        }
        Raylib.MemFree(pixels);
    }

    static bool Differ(Color one, Color other) =>
        Math.Abs(one.R - other.R) > Seen || Math.Abs(one.G - other.G) > Seen || Math.Abs(one.B - other.B) > Seen;
}
