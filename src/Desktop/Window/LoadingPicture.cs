/*
 * Paints a lamp, a title and a progress bar while the game loads, and the same lamp once more as
 * the window's icon. Draw paints one complete frame per call, so the caller has to repeat it with
 * a growing part for the bar to move. The shapes come straight from Raylib, the words from the
 * lettering's batch after them. Both need an open window, since they draw with its graphics
 * context.
 */
using System.Numerics;
using Lamplight.Desktop.Widgets;
using Lamplight.Engine;
using Lamplight.Engine.Widgets;
using Lamplight.Engine.Widgets.Text;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Lamplight.Desktop.Window;

/// <summary>The one lamp that kept burning: what the player sees from the first moment until the game stands.</summary>
public sealed class LoadingPicture(Lettering lettering)
{
    /// <summary>
    /// Light fades into NoLight, whose alpha of 0 lets the glow end without an edge.
    /// </summary>
    static readonly Color Night = new(11, 14, 20), Iron = new(61, 68, 77), Glass = new(255, 224, 150), Light = new(255, 178, 92, 70),
        NoLight = new(255, 150, 60, 0), Track = new(29, 37, 51), Amber = new(255, 196, 90);
    static readonly Colour Cream = Colour.Parse("F4E9CF"), Dim = Colour.Parse("9FB0C4");

    /// <param name="part">How much is done, from 0 to 1.</param>
    public void Draw(int width, int height, float part)
    {
        BeginDrawing();
        ClearBackground(Night);
        // The layout is designed for 1080 by 1350 and the tighter side decides: 1920 by 1080 gives
        // .8.
        var unit = MathF.Min(width / 1080f, height / 1350f);
        var lamp = new Vector2(width / 2f, height / 2f - 170 * unit);
        // Swings between .9 and 1 by the clock, so its pace doesn't depend on how often Draw is
        // called.
        DrawLamp(lamp, unit, flicker: .95f + .05f * MathF.Sin((float)GetTime() * 9));
        DrawBar(new Vector2(width / 2f, height / 2f + 420 * unit), unit, Math.Clamp(part, 0, 1));

        lettering.Batch.Begin(width, height);
        Write("灯火地堡", 104, 190, Cream);
        Write("L A M P L I G H T   B U N K E R", 34, 290, Dim);
        lettering.Batch.End();
        EndDrawing();

        void Write(string words, float size, float below, Colour colour) => lettering.Text.Draw(
            TextLayout.Lay(words, new TextStyle(Vector2.Zero, size, Align.Centre, Fit.Overflow, 1, Top: false)),
            Matrix3x2.CreateScale(unit) * Matrix3x2.CreateTranslation(width / 2f, height / 2f + below * unit), colour);
    }

    /// <summary>The same lamp as the window's icon.</summary>
    public static void ShowAsIcon()
    {
        const int size = 128;
        var canvas = LoadRenderTexture(size, size);
        BeginTextureMode(canvas);
        ClearBackground(Night);
        // At this scale the lamp's body reaches from about pixel 9 to 120 of 128; the cable runs
        // off the top.
        DrawLamp(new Vector2(size / 2f, size * .55f), size / 210f, flicker: 1);
        EndTextureMode();
        var image = LoadImageFromTexture(canvas.Texture);
        // OpenGL keeps a render texture's rows from the bottom up, while an icon is read from the
        // top.
        ImageFlipVertical(ref image);
        // Raylib takes window icons only in this format.
        ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        SetWindowIcon(image);
        UnloadImage(image);
        UnloadRenderTexture(canvas);
    }

    /// <summary>
    /// Offsets are in units from the lamp's middle, y down. Later shapes cover earlier ones: the
    /// glow lies beneath everything, and the iron bars go over the edges of the glass.
    /// </summary>
    static void DrawLamp(Vector2 at, float unit, float flicker)
    {
        DrawCircleGradient((int)at.X, (int)at.Y, 520 * unit * flicker, Light, NoLight);
        DrawCircleGradient((int)at.X, (int)at.Y, 210 * unit * flicker, Light, NoLight);
        DrawLineEx(at with { Y = 0 }, at - new Vector2(0, 120 * unit), 5 * unit, Iron);
        DrawRing(at - new Vector2(0, 118 * unit), 16 * unit, 24 * unit, 0, 360, 32, Iron);
        Block(-34, -100, 68, 22);
        Block(-58, -80, 116, 16);
        DrawRectangleRounded(Place(-46, -64, 92, 124), .5f, 12, Glass);
        Block(-46, -64, 7, 124);
        Block(39, -64, 7, 124);
        Block(-62, 58, 124, 24);

        Rectangle Place(float x, float y, float w, float h) => new(at.X + x * unit, at.Y + y * unit, w * unit, h * unit);
        void Block(float x, float y, float w, float h) => DrawRectangleRounded(Place(x, y, w, h), .35f, 6, Iron);
    }

    static void DrawBar(Vector2 at, float unit, float part)
    {
        var size = new Vector2(420, 10) * unit;
        DrawRectangleRounded(new Rectangle(at - size / 2, size), 1, 8, Track);
        // At .03 the bar is 12.6 units long and 10 high; a shorter one would have no room for its
        // round ends.
        if (part > .03f) DrawRectangleRounded(new Rectangle(at - size / 2, size with { X = size.X * part }), 1, 8, Amber);
    }
}
