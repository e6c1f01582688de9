/*
 * Turns the painted scene into the finished picture through a chain of full-screen passes. Glow
 * draws the bright parts of the scene into small textures and softens them, and Join lays the
 * result over the scene with grade and grain. Draw settles their order: a wholly new picture gets
 * its glow first, while others are joined with the glow left from before and may make a new one
 * afterwards for the next. Glow and Blur work through Pass, which paints one texture into another.
 */
using System.Numerics;
using Lamplight.Desktop.Widgets;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The last steps of a picture: glow round bright things, smooth edges, vignette and a cool tone in the darks.</summary>
public sealed class Finish : IDisposable
{
    static readonly Vector4 Grade = new(.92f, .97f, 1.12f, .5f);

    readonly ShaderProgram bright = new("screen.vert", "bright.frag"), blur = new("screen.vert", "blur.frag"), join = new("screen.vert", "join.frag");
    readonly ShaderProgram finish = new("screen.vert", "finish.frag", Tiles.AreSmall ? ["UPRIGHT", "QUICK"] : ["UPRIGHT"]);
    readonly ScreenMesh screen = new();

    /// <param name="parts">All that differs from the last picture.</param>
    public void Draw(Canvas canvas, View view, IReadOnlyList<Box> parts)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        // The old glow belongs to another view here, so the new one must be in SmallGlow[1] before
        // Join reads it.
        if (canvas.Tiles.AllChanged) Glow(canvas);
        Join(canvas, view, parts);
        // The next picture takes it over: by then it is known where it differs.
        if (canvas.NeedsGlow) Glow(canvas);
        // Comes last because it softens the joined picture in place, with Bright as scratch space
        // that Glow no longer needs.
        if (view.Eye.blurred) Blur(canvas.Picture, canvas.Bright);
        Rlgl.DisableShader();
        Rlgl.EnableColorBlend();
    }

    public void Dispose()
    {
        foreach (var program in (ShaderProgram[])[bright, blur, join, finish]) program.Dispose();
        screen.Dispose();
    }

    void Join(Canvas canvas, View view, IReadOnlyList<Box> parts)
    {
        Raylib.BeginTextureMode(canvas.Picture);
        finish.Use();
        finish.SetTexture("glow", 1, canvas.SmallGlow[1].Texture.Id);
        finish.Set("grade", Grade);
        // Without grain the time is held at 0; with it only the fraction of the second is passed
        // on.
        finish.Set("film", new Vector2(view.Eye.grain, view.Eye.grain > 0 ? view.Time % 1 : 0));
        finish.SetTexture("source", 0, canvas.Scene.Texture.Id);
        finish.Set("pixel", Pixel(canvas.Scene));
        Rlgl.DisableBackfaceCulling();
        // Paints just these boxes. Nothing clears the target, so the rest of Picture keeps what it
        // held.
        screen.Draw(parts, new Vector2(canvas.Width, canvas.Height));
        Rlgl.EnableBackfaceCulling();
        Raylib.EndTextureMode();
    }

    void Glow(Canvas canvas)
    {
        // Steps are one pixel of Bright: at 400 pixels across .0025, and .0075 in the wide passes,
        // which reach three times as far. Across and down are blurred in turn, from one texture of
        // a pair to the other. small[1] is scratch at first and holds the joined glow at the end,
        // where Join looks for it.
        var (small, wide, pixel) = (canvas.SmallGlow, canvas.WideGlow, Pixel(canvas.Bright));
        Pass(canvas.Scene, canvas.Bright, bright, Pixel(canvas.Scene));
        Pass(canvas.Bright, small[1], blur, pixel with { Y = 0 });
        Pass(small[1], small[0], blur, pixel with { X = 0 });
        Pass(small[0], wide[0], blur, pixel);
        Pass(wide[0], wide[1], blur, pixel with { Y = 0 } * 3);
        Pass(wide[1], wide[0], blur, pixel with { X = 0 } * 3);
        join.Use();
        join.SetTexture("wide", 1, wide[0].Texture.Id);
        Pass(small[0], small[1], join, default);
        canvas.TakeGlow();
    }

    /// <summary>A quarter of the size and back again, for a world that only hints at itself behind a panel.</summary>
    void Blur(RenderTexture2D picture, RenderTexture2D small)
    {
        Pass(picture, small, blur, default);
        Pass(small, picture, blur, default);
    }

    /// <summary>
    /// The two textures must differ, since OpenGL leaves it undefined what is read from a texture
    /// while it is being painted.
    /// </summary>
    void Pass(RenderTexture2D from, RenderTexture2D to, ShaderProgram program, Vector2 pixel)
    {
        Raylib.BeginTextureMode(to);
        program.Use();
        Cover(from, program, pixel);
        Raylib.EndTextureMode();
    }

    void Cover(RenderTexture2D from, ShaderProgram program, Vector2 pixel)
    {
        program.SetTexture("source", 0, from.Texture.Id);
        program.Set("pixel", pixel);
        screen.Draw();
    }

    static Vector2 Pixel(RenderTexture2D texture) => Vector2.One / new Vector2(texture.Texture.Width, texture.Texture.Height);
}
