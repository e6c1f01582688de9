using Raylib_cs;

namespace Lamplight.Desktop.Window;

/// <summary>The game as a player plays it: frame after frame until somebody closes the window.</summary>
public sealed class Playing(GameWindow window, Session session)
{
    /// <summary>After a hitch the game goes on where it was instead of leaping.</summary>
    const float LongestFrame = .1f;

    public void Run()
    {
        while (!window.IsClosed && !session.Stage.Host.HasEnded)
        {
            if (window.IsAsleep)
            {
                session.Sleep();
                Thread.Sleep(100);
                Raylib.PollInputEvents();
                continue;
            }
            if (Raylib.IsKeyPressed(KeyboardKey.F11)) window.ToggleFullScreen();
            session.Step(Math.Min(Raylib.GetFrameTime(), LongestFrame));
            session.Draw();
        }
    }
}
