using System.Runtime.InteropServices;
using Raylib_cs;

namespace Lamplight.Desktop.Window;

/// <summary>The game as a player plays it: frame after frame until somebody closes the window.</summary>
public sealed class Playing(GameWindow window, Session session)
{
    /// <summary>After a hitch the game goes on where it was instead of leaping.</summary>
    const float LongestFrame = .1f;

    /// <summary>Seconds without a touch until a view that stands still is painted less often.</summary>
    const float Patience = 2;

    readonly InputReader input = new(window);

    public void Run()
    {
        // Whoever ends the program from outside must not lose what happened since the last save.
        using var closed = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        var host = session.Stage.Host;
        (host.FillsScreen, host.PaintsCoarsely) = (window.FillsScreen, window.PaintsCoarsely);
        session.LightBunkerAhead();
        while (!host.HasEnded)
        {
            if (window.IsAsleep)
            {
                session.Sleep();
                Thread.Sleep(100);
                Raylib.PollInputEvents();
                if (window.WasClosed) host.End();
                continue;
            }
            ReadInput();
            var (begun, rests) = (Raylib.GetTime(), input.RestsFor > Patience && session.PicturesWanted > 0);
            // A minute behind other windows is no slow frame.
            var seconds = Math.Min(Raylib.GetFrameTime(), LongestFrame);
            if (!rests) session.Adapt(seconds);
            session.Step(seconds);
            (window.FillsScreen, window.PaintsCoarsely) = (host.FillsScreen, host.PaintsCoarsely);
            // On a slow machine a quick click can begin and end between two pictures; asked twice, it is seen.
            Raylib.PollInputEvents();
            ReadInput();
            session.Draw();
            if (rests) Rest(Raylib.GetTime() - begun);
        }
    }

    /// <summary>Leaves a slow machine half of its time for other things, and a quick one nearly all.</summary>
    void Rest(double worked) => Thread.Sleep((int)(1000 * Math.Min(.2, Math.Max(1 / session.PicturesWanted - worked, worked))));

    void ReadInput()
    {
        if (window.WasClosed) session.Stage.Host.End();
        if (Raylib.IsKeyPressed(KeyboardKey.F11)) session.Stage.Host.FillsScreen ^= true;
        input.Read(session.Stage.Input);
    }

    void End(PosixSignalContext signal)
    {
        // Whoever asks twice means at once.
        signal.Cancel = !session.Stage.Host.HasEnded;
        session.Stage.Host.End();
    }
}
