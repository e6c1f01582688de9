using System.Numerics;
using Lamplight.Desktop.World;
using Lamplight.Engine;
using Lamplight.Engine.Show;
using Raylib_cs;

namespace Lamplight.Desktop.Window;

/// <summary>
/// The world behind the widgets, painted no more often and no finer than it pays: coarser on slow machines,
/// and seldom while the game stands still.
/// </summary>
public sealed class WorldPicture(WorldRenderer renderer)
{
    const float SlowFrame = 1 / 25f, TooLong = 1.5f, Coarser = .75f, Coarsest = .5f;
    /// <summary>Below this pace nothing moves that the eye could follow.</summary>
    const float StandingStill = .02f;
    const int FramesBetween = 8;

    Matrix4x4 lastView;
    float fineness = 1, slowSeconds;
    int framesLeft;

    /// <summary>Says how long the last frame took, so that a slow machine gets less to do.</summary>
    public void Adapt(float seconds)
    {
        slowSeconds = seconds > SlowFrame ? slowSeconds + seconds : 0;
        if (slowSeconds < TooLong || fineness <= Coarsest) return;
        fineness = MathF.Max(Coarsest, fineness * Coarser);
        slowSeconds = 0;
    }

    public void Draw(Stage stage, Eye eye)
    {
        var view = eye.View;
        var stands = stage.Clock.Scale < StandingStill && view == lastView && framesLeft > 0;
        (lastView, framesLeft) = (view, stands ? framesLeft - 1 : FramesBetween);
        renderer.Frozen = stands;
        DrawPart(stage, eye);
        foreach (var thing in stage.Shown.Of<Eye>())
            if (thing is Eye { IsInset: true } inset) DrawPart(stage, inset);
    }

    /// <summary>What an eye sees, in its part of the picture.</summary>
    void DrawPart(Stage stage, Eye eye)
    {
        var screen = stage.Screen;
        var (part, whole) = (eye.part, screen.PictureSize);
        var place = new Rectangle(screen.PictureCorner + new Vector2(part.X, 1 - part.Y - part.W) * whole, new Vector2(part.Z, part.W) * whole);
        var texture = renderer.Draw(stage, eye, (int)(place.Width * fineness), (int)(place.Height * fineness));
        // The card keeps its pictures upside down.
        Raylib.DrawTexturePro(texture, new Rectangle(0, 0, texture.Width, -texture.Height), place, default, 0, Color.White);
    }
}
