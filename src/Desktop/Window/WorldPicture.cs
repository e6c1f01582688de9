using System.Numerics;
using Lamplight.Desktop.World;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Lamplight.Engine.Show;
using Raylib_cs;

namespace Lamplight.Desktop.Window;

/// <summary>
/// The world behind the widgets, painted no more often and no finer than it pays: coarser on slow machines, there first
/// of all while the view moves, and seldom while the game stands still.
/// </summary>
public sealed class WorldPicture(WorldRenderer renderer) : IDisposable
{
    const float SlowFrame = 1 / 28f, Coarser = .75f, Coarsest = .5f;
    /// <summary>Seconds of slow frames that a player puts up with. What moves is soon forgotten.</summary>
    const float TooLong = 1.5f, TooLongOnTheWay = .15f;
    /// <summary>Below this pace nothing moves that the eye could follow.</summary>
    const float StandingStill = .02f;
    const int FramesBetween = 8;

    readonly Surroundings surroundings = new();

    Matrix4x4 lastView;
    float whenStill = 1, whenMoving = 1, slowSeconds;
    bool moves;
    int framesLeft;
    float paintedAt;

    float Fineness => moves ? whenMoving : whenStill;

    /// <summary>Says how long the last frame took, so that a slow machine gets less to do.</summary>
    public void Adapt(float seconds)
    {
        slowSeconds = seconds > SlowFrame ? slowSeconds + seconds : 0;
        if (slowSeconds < (moves ? TooLongOnTheWay : TooLong) || Fineness <= Coarsest) return;
        var next = MathF.Max(Coarsest, Fineness * Coarser);
        if (!moves) whenStill = next;
        whenMoving = MathF.Min(whenMoving, next);
        slowSeconds = 0;
    }

    /// <summary>What was painted last lacks something that has been made since.</summary>
    public void Renew() => (framesLeft, paintedAt) = (0, float.MinValue);

    public void Draw(Stage stage, Eye eye)
    {
        var view = eye.View;
        if (moves != (view != lastView)) (moves, slowSeconds) = (!moves, 0);
        // In parts of the time from one picture to the next that this eye wants.
        var sinceLast = (stage.Clock.RealNow - paintedAt) * eye.rate;
        var stands = !moves && (stage.Clock.Scale < StandingStill && framesLeft > 0 || eye.rate > 0 && sinceLast is >= 0 and < .8f);
        (lastView, framesLeft) = (view, stands ? framesLeft - 1 : FramesBetween);
        if (!stands) paintedAt = stage.Clock.RealNow;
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
        var fineness = stage.Host.PaintsCoarsely ? Coarsest : Fineness;
        var texture = renderer.Draw(stage, eye, (int)(place.Width * fineness), (int)(place.Height * fineness));
        if (DrawCalls.AreLeftOut) return;
        if (!eye.IsInset) surroundings.Draw(texture, place, screen.Window);
        // The card keeps its pictures upside down.
        Raylib.DrawTexturePro(texture, new Rectangle(0, 0, texture.Width, -texture.Height), place, default, 0, Color.White);
    }

    public void Dispose() => surroundings.Dispose();
}
