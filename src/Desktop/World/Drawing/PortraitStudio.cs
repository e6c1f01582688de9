using System.Numerics;
using Lamplight.Desktop.Pictures;
using Lamplight.Engine;
using Lamplight.Engine.Show;
using Raylib_cs;
using SkiaSharp;
using Model = Lamplight.Engine.Show.Model;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Head and shoulders; only their outline, filled with white, before nothing; or all of somebody, in the way he stands.</summary>
public enum Shot { Face, Outline, WholeBody }

/// <summary>Photographs people, so that a face on a card and the person in the bunker always agree.</summary>
public sealed class PortraitStudio : IDisposable
{
    /// <summary>Photographed larger and reduced, for smooth edges.</summary>
    const int Larger = 3;
    const float FieldOfView = 13.5f, WholeBody = 25.5f, UsualHeight = 1.5f, WithLadder = 1.04f, RoundCorner = .13f;
    /// <summary>Any name that is no movement: then neither hands nor weapons cover the face.</summary>
    const string Still = "sitting for a portrait";
    /// <summary>Above the ground, where daylight falls on people.</summary>
    static readonly Vector3 Place = new(0, 40, 0);
    static readonly Color Wall = new(0x24, 0x30, 0x48), WallBehind = new(0x5E, 0x7C, 0xA6),
        Lamp = new(0xFF, 0xB8, 0x6A, 0x78), NoLamp = Lamp with { A = 0 };
    /// <summary>A colour that nobody wears, behind those of whom only the outline is wanted.</summary>
    static readonly Color Nobody = new(255, 0, 255);

    readonly Shelf<PreparedFigure, ReadyFigure> shelf;
    readonly FigurePainter painter;
    readonly SpriteBatch shadows;
    readonly Daylight daylight = new();
    readonly MovingLights lights = new();
    readonly AirOfRooms air = new();
    readonly Stage stage;
    readonly Figure sitter;
    readonly Eye eye;

    /// <param name="painter">Of the world, as are the shadows: no photograph shows any.</param>
    public PortraitStudio(Shelf<PreparedFigure, ReadyFigure> shelf, FigurePainter painter, SpriteBatch shadows)
    {
        (this.shelf, this.painter, this.shadows) = (shelf, painter, shadows);
        var other = Stage.Stands ? Stage.Current : null;
        stage = new Stage();
        sitter = (Figure)new SceneObject("sitter", stage: stage) { Position = Place, Angles = new Vector3(0, 22, 0) }.Add(new Figure());
        eye = (Eye)new SceneObject("eye", stage: stage).Add(new Eye { fieldOfView = FieldOfView });
        other?.Enter();
    }

    /// <summary>None while the person is still being made.</summary>
    public SKBitmap? Take(string look, int size, Shot shot = Shot.Face)
    {
        (sitter.look, sitter.pose, sitter.phase) = (look, shot == Shot.WholeBody ? "idle" : Still, 1);
        painter.Forget(sitter);
        eye.fieldOfView = shot == Shot.WholeBody ? WholeBody : FieldOfView;
        shelf.Collect();
        if (shelf.Find(FigurePainter.NameOf(sitter)) is not { } person) return null;
        // On cards side by side the big ones are bigger.
        var unit = Model.ArtScale * (shot == Shot.WholeBody ? WithLadder : person.Height / UsualHeight);
        eye.Object.Position = Place + new Vector3(0, shot == Shot.WholeBody ? .88f : 1.06f, -4.4f) * unit;
        var view = new View(eye, size * Larger, size * Larger, time: 1);
        daylight.Update(new Sky { hour = .4f, intensity = 1.2f }, eye, view.Time, mayLeap: false);
        shadows.Begin(view);
        var film = Raylib.LoadRenderTexture(view.Width, view.Height);
        var tiles = new Tiles(view.Width, view.Height);
        painter.Collect(stage, view, shadows, lights, tiles);

        Raylib.BeginTextureMode(film);
        if (shot == Shot.Outline) Raylib.ClearBackground(Nobody);
        else HangBackdrop(view.Width);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        painter.Draw(view, daylight, lights, air, tiles);
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Raylib.EndTextureMode();
        using var photo = Film.Develop(film.Texture);
        Raylib.UnloadRenderTexture(film);
        if (shot == Shot.Outline) CutOut(photo.GetPixelSpan());
        return Print(photo, size);
    }

    /// <summary>A wall that is brighter behind the head, and a lamp at the upper left.</summary>
    static void HangBackdrop(int size)
    {
        Raylib.ClearBackground(Wall);
        Raylib.DrawCircleGradient(size / 2, size * 9 / 20, size * .72f, WallBehind, Wall);
        Raylib.DrawCircleGradient(size / 12, size / 12, size * .6f, Lamp, NoLamp);
        Rlgl.DrawRenderBatchActive();
    }

    static void CutOut(Span<byte> pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
            pixels.Slice(i, 4).Fill((byte)(pixels[i] == Nobody.R && pixels[i + 1] == Nobody.G && pixels[i + 2] == Nobody.B ? 0 : 255));
    }

    /// <summary>Whether somebody who couldn't be photographed just now can be soon.</summary>
    public bool IsMaking(string look)
    {
        sitter.look = look;
        return shelf.IsMaking(FigurePainter.NameOf(sitter));
    }

    public void Dispose() => stage.Dispose();

    /// <summary>Reduced, and with round corners, as the frames of portraits have them.</summary>
    static SKBitmap Print(SKBitmap photo, int size)
    {
        var print = DrawingPainter.NewBitmap(size, size);
        using var canvas = new SKCanvas(print);
        using var corners = new SKRoundRect(SKRect.Create(size, size), size * RoundCorner);
        canvas.Clear(SKColors.Transparent);
        canvas.ClipRoundRect(corners, antialias: true);
        using var image = SKImage.FromBitmap(photo);
        canvas.DrawImage(image, SKRect.Create(size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Flush();
        return print;
    }
}
