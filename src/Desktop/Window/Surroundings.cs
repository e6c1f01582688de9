using System.Numerics;
using Lamplight.Desktop.World.Drawing;
using Raylib_cs;

namespace Lamplight.Desktop.Window;

/// <summary>
/// What a window has left beside the picture: its own light, blurred and dim, as a lit room shines on the wall behind it.
/// </summary>
sealed class Surroundings : IDisposable
{
    const int Columns = 24, Rows = 14, Border = 3;
    /// <summary>How much of each new picture is taken over, so that nothing there flickers.</summary>
    const int Share = 24;

    static readonly Color Dim = new(92, 92, 104), Shadow = new(0, 0, 0, 190), NoShadow = new(0, 0, 0, 0);

    /// <summary>Where the start picture has its road.</summary>
    const float Road = .563f;
    static readonly Color Night = new(9, 8, 18), Dusk = new(66, 34, 34), Earth = new(26, 19, 24), Depth = new(5, 5, 9);

    RenderTexture2D? light;

    /// <param name="place">Where the picture stands in the window.</param>
    public void Draw(Texture2D picture, Rectangle place, Vector2 window)
    {
        if (place.Width > window.X - 1 && place.Height > window.Y - 1) return;
        Take(picture);
        // Pictures laid over each other a little at a time leave nearly no opacity.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Raylib.DrawTexturePro(light!.Value.Texture, new Rectangle(0, 0, Columns, -Rows), new Rectangle(Vector2.Zero, window), default, 0, Dim);
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
        Shade(place);
    }

    /// <summary>Round a picture that is made of widgets alone: evening above the road, and rock.</summary>
    public static void DrawEvening(Rectangle place, Tiles window)
    {
        foreach (var (low, high) in window.Changed) Raylib.DrawRectangleV(new Vector2(low.X, window.Height - high.Y), high - low, Color.Black);
        int width = window.Width, road = (int)(window.Height * Road);
        if (place.Width > width - 1 && place.Height > window.Height - 1) return;
        Raylib.DrawRectangleGradientV(0, 0, width, road, Night, Dusk);
        Raylib.DrawRectangleGradientV(0, road, width, window.Height - road, Earth, Depth);
        Shade(place);
    }

    /// <summary>The picture stands before the wall and darkens it.</summary>
    static void Shade(Rectangle place)
    {
        int width = (int)(place.Width * .12f), top = (int)place.Y, high = (int)place.Height;
        Raylib.DrawRectangleGradientH((int)place.X - width, top, width, high, NoShadow, Shadow);
        Raylib.DrawRectangleGradientH((int)(place.X + place.Width), top, width, high, Shadow, NoShadow);
        Raylib.DrawRectangle((int)place.X - Border, top, (int)place.Width + 2 * Border, high, Color.Black);
    }

    void Take(Texture2D picture)
    {
        var isFirst = light == null;
        light ??= Make();
        Raylib.BeginTextureMode(light.Value);
        Raylib.DrawTexturePro(picture, new Rectangle(0, 0, picture.Width, picture.Height), new Rectangle(0, 0, Columns, Rows), default, 0,
            Color.White with { A = (byte)(isFirst ? 255 : Share) });
        Raylib.EndTextureMode();
    }

    static RenderTexture2D Make()
    {
        var light = Raylib.LoadRenderTexture(Columns, Rows);
        Raylib.SetTextureFilter(light.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(light.Texture, TextureWrap.Clamp);
        return light;
    }

    public void Dispose()
    {
        if (light is { } made) Raylib.UnloadRenderTexture(made);
        light = null;
    }
}
