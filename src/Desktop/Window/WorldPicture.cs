using System.Numerics;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.World;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Lamplight.Engine.Input;
using Lamplight.Engine.Show;
using Raylib_cs;

namespace Lamplight.Desktop.Window;

/// <summary>The world behind the widgets, painted coarser where the machine is slow.</summary>
public sealed class WorldPicture(WorldRenderer renderer) : IDisposable
{
    /// <summary>What one eye sees, and where in the window.</summary>
    readonly record struct Part(RenderTexture2D Canvas, Rectangle Place)
    {
        public Texture2D Picture => Canvas.Texture;

        /// <summary>There is nothing to mix then.</summary>
        public bool FitsPixelForPixel => Place.Size == new Vector2(Picture.Width, Picture.Height)
            && Place.Position == Vector2.Round(Place.Position);

        /// <summary>Tiles count from the lower edge.</summary>
        public Box PlaceOn(Tiles window)
        {
            var corner = new Vector2(Place.X, window.Height - Place.Y - Place.Height);
            return new Box(corner, corner + Place.Size);
        }
    }

    readonly Surroundings surroundings = new();
    readonly List<Part> parts = [];
    readonly Fineness fineness = new();

    Matrix4x4 lastView;
    float movedAt = float.MinValue;

    /// <summary>Seconds since the view last moved.</summary>
    public float RestsFor(Stage stage) => stage.Clock.RealNow - movedAt;

    /// <summary>Says how long the last frame took, so that a slow machine gets less to do.</summary>
    public void Adapt(float seconds, bool isAwaited) => fineness.Adapt(seconds, isAwaited);

    /// <summary>Paints whatever has changed, and tells the window's tiles where.</summary>
    public void Paint(Stage stage, Eye eye, Tiles window)
    {
        var view = eye.View;
        fineness.Moves = view != lastView;
        if (view != lastView) (lastView, movedAt) = (view, stage.Clock.RealNow);
        var before = parts.ToArray();
        parts.Clear();
        Paint(stage, eye, stage.Screen, window);
        foreach (var thing in stage.Shown.Of<Eye>())
            if (thing is Eye { IsInset: true } inset) Paint(stage, inset, stage.Screen, window);
        // Where a part has come or gone, or another canvas takes its turn, the window still shows what was there before.
        foreach (var part in before.Except(parts).Concat(parts.Except(before))) window.Renew(part.PlaceOn(window));
    }

    void Paint(Stage stage, Eye eye, Screen screen, Tiles window)
    {
        var (part, whole) = (eye.part, screen.PictureSize);
        var place = new Rectangle(screen.PictureCorner + new Vector2(part.X, 1 - part.Y - part.W) * whole, new Vector2(part.Z, part.W) * whole);
        var fine = stage.Host.PaintsCoarsely ? Fineness.Coarsest : fineness.Now;
        var canvas = renderer.Paint(stage, eye, (int)(place.Width * fine), (int)(place.Height * fine), out var renewed);
        var shown = new Part(canvas, place);
        parts.Add(shown);
        var (corner, scale) = (shown.PlaceOn(window).Low, new Vector2(place.Width / canvas.Texture.Width, place.Height / canvas.Texture.Height));
        // A picture that is stretched runs a little over its edges.
        var run = scale == Vector2.One ? Vector2.Zero : Vector2.One;
        foreach (var (low, high) in renewed) window.Renew(new Box(corner + low * scale - run, corner + high * scale + run));
    }

    /// <summary>Lays the picture onto the changed tiles.</summary>
    public void Show(Tiles window)
    {
        if (DrawCalls.AreLeftOut) return;
        surroundings.Draw(parts[0].Picture, parts[0].Place, new Vector2(window.Width, window.Height));
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        foreach (var part in parts) Show(part, window);
        Rlgl.EnableColorBlend();
    }

    static void Show(Part part, Tiles window)
    {
        var place = part.PlaceOn(window);
        var seen = window.Changed.Select(box => box.Within(place)).Where(box => box.Low.X < box.High.X && box.Low.Y < box.High.Y);
        if (Tiles.AreSmall && part.FitsPixelForPixel)
        {
            using var copy = new PlainCopy(part.Canvas.Id, PlainCopy.Window);
            foreach (var box in seen) copy.TakeUpright(box, place);
            return;
        }
        var scale = new Vector2(part.Picture.Width, part.Picture.Height) / part.Place.Size;
        foreach (var (low, high) in seen)
        {
            var (from, size) = (new Vector2(low.X - place.Low.X, place.High.Y - high.Y), high - low);
            Raylib.DrawTexturePro(part.Picture, new Rectangle(from * scale, size * scale),
                new Rectangle(low.X, window.Height - high.Y, size), default, 0, Color.White);
        }
        Rlgl.DrawRenderBatchActive();
    }

    public void Dispose() => surroundings.Dispose();
}
