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
        var screen = stage.Screen;
        var size = screen.PictureSize * fineness;
        var view = eye.View;
        var stands = stage.Clock.Scale < StandingStill && view == lastView && framesLeft > 0;
        (lastView, framesLeft) = (view, stands ? framesLeft - 1 : FramesBetween);
        renderer.Frozen = stands;
        var texture = renderer.Draw(stage, eye, (int)size.X, (int)size.Y);
        // The card keeps its pictures upside down.
        Raylib.DrawTexturePro(texture, new Rectangle(0, 0, texture.Width, -texture.Height),
            new Rectangle(screen.PictureCorner, screen.PictureSize), default, 0, Color.White);
    }
}
