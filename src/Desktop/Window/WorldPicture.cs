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
    readonly record struct Part(Texture2D Picture, Rectangle Place)
    {
        /// <summary>There is nothing to mix then, and a processor reads a single point several times quicker.</summary>
        public bool FitsPixelForPixel => Place.Size == new Vector2(Picture.Width, Picture.Height)
            && Place.Position == Vector2.Round(Place.Position);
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
        parts.Clear();
        Paint(stage, eye, stage.Screen, window);
        foreach (var thing in stage.Shown.Of<Eye>())
            if (thing is Eye { IsInset: true } inset) Paint(stage, inset, stage.Screen, window);
    }

    void Paint(Stage stage, Eye eye, Screen screen, Tiles window)
    {
        var (part, whole) = (eye.part, screen.PictureSize);
        var place = new Rectangle(screen.PictureCorner + new Vector2(part.X, 1 - part.Y - part.W) * whole, new Vector2(part.Z, part.W) * whole);
        var fine = stage.Host.PaintsCoarsely ? Fineness.Coarsest : fineness.Now;
        var picture = renderer.Draw(stage, eye, (int)(place.Width * fine), (int)(place.Height * fine), out var renewed);
        parts.Add(new Part(picture, place));
        var (corner, scale) = (new Vector2(place.X, window.Height - place.Y - place.Height),
            new Vector2(place.Width / picture.Width, place.Height / picture.Height));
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
        foreach (var part in parts)
        {
            if (part.FitsPixelForPixel) Raylib.SetTextureFilter(part.Picture, TextureFilter.Point);
            foreach (var box in window.Changed) Show(part, box, window.Height);
            Rlgl.DrawRenderBatchActive();
            Raylib.SetTextureFilter(part.Picture, TextureFilter.Bilinear);
        }
        Rlgl.EnableColorBlend();
    }

    static void Show(Part part, Box box, int height)
    {
        var (picture, place) = part;
        var corner = new Vector2(place.X, height - place.Y - place.Height);
        var (low, high) = box.Within(new Box(corner, corner + place.Size));
        if (low.X >= high.X || low.Y >= high.Y) return;
        var scale = new Vector2(picture.Width, picture.Height) / place.Size;
        var (from, size) = ((low - corner) * scale, (high - low) * scale);
        // The card keeps its pictures upside down.
        Raylib.DrawTexturePro(picture, new Rectangle(from.X, from.Y, size.X, -size.Y),
            new Rectangle(low.X, height - high.Y, high - low), default, 0, Color.White);
    }

    public void Dispose() => surroundings.Dispose();
}
