using System.Runtime.InteropServices;
using Lamplight.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Lamplight.Desktop.Window;

/// <summary>The game as a player plays it: frame after frame until somebody closes the window.</summary>
public sealed class Playing : IDisposable
{
    /// <summary>
    /// After a hitch the game goes on where it was instead of leaping; the rare pictures of a game in the background are no hitch.
    /// Its steps stay short all the same, and no shorter than they have to be.
    /// </summary>
    const double LongestFrame = .5, LongestStep = .11;

    /// <summary>
    /// So many pictures a second: with a graphics card, without one, and there while the player's hands are busy or something
    /// gripping happens. Where nothing has changed a few glances are enough.
    /// </summary>
    const double Quick = 60, Calm = 12, Busy = 30, Still = 10;

    /// <summary>A view that may stand there for hours is content with this part of its pictures when the processor paints them.</summary>
    const double Fewer = 4;

    /// <summary>While the player works in another window: with a graphics card, and without one.</summary>
    const double Behind = 20, CalmBehind = 3;

    /// <summary>Seconds from picture to picture there, when the processor paints them. The game itself goes on in between.</summary>
    const double Glance = 2;

    /// <summary>Seconds since the last touch after which hands are no longer busy, and after which the player may have left.</summary>
    const double Patience = 1, LongRest = 60;

    /// <summary>What is left of the pictures by then, where the processor paints them.</summary>
    const double Dozing = .4;

    /// <summary>Seconds between two looks at the player's hands: while they are busy, while they rest, and while they work elsewhere.</summary>
    const double Nap = .004, LongNap = .02, NapBehind = .08;

    /// <summary>Seconds after which the game gives back what windows, faces and fights have left behind, and when that is much.</summary>
    const double Untidy = 30, VeryUntidy = 5;
    const long Much = 20 << 20; // bytes

    readonly GameWindow window;
    readonly Session session;
    readonly InputReader input;
    readonly PosixSignalRegistration closed, interrupted;
    double last = Raylib.GetTime(), looked, tidied, due, painted;
    long lean = long.MaxValue - Much; // bytes in use after the last tidying

    public Playing(GameWindow window, Session session)
    {
        (this.window, this.session, input) = (window, session, new InputReader(window));
        // Whoever ends the program from outside must not lose what happened since the last save.
        closed = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        (Host.FillsScreen, Host.PaintsCoarsely) = (window.FillsScreen, window.PaintsCoarsely);
        session.LightBunkerAhead();
    }

    Host Host => session.Stage.Host;

    public void Run()
    {
        while (!Host.HasEnded) Next();
    }

    /// <summary>Plays for so many seconds, for a list of taps that somebody watches. A late picture makes the next ones due sooner.</summary>
    public void Pass(float seconds)
    {
        due = Math.Max(due, Raylib.GetTime() - LongestFrame) + seconds;
        while (!Host.HasEnded && Raylib.GetTime() < due) Next();
    }

    void Next()
    {
        if (window.IsAsleep)
        {
            session.Sleep();
            Thread.Sleep(100);
            Listen();
            return;
        }
        var begun = Raylib.GetTime();
        ScreenSaver.PutOff(begun);
        input.Point(session.Stage.Input);
        Step(Math.Min(begun - last, LongestFrame));
        last = begun;
        (window.FillsScreen, window.PaintsCoarsely) = (Host.FillsScreen, Host.PaintsCoarsely);
        Tidy();
        Rest(begun, isNew: !MayWait && Paint(begun));
    }

    void Step(double passed)
    {
        var steps = Math.Ceiling(passed / LongestStep);
        for (var i = 0; i < steps; i++) session.Step((float)(passed / steps));
    }

    bool Paint(double begun)
    {
        session.IsWatchedClosely = IsBusy || session.IsGripping;
        var isNew = session.Draw();
        painted = Raylib.GetTime();
        session.Adapt((float)(painted - begun), isAwaited: IsBusy || session.IsFight);
        return isNew;
    }

    /// <summary>The player looks at something else.</summary>
    bool MayWait => !GameWindow.HasGraphicsCard && !Raylib.IsWindowFocused() && !IsBusy && Raylib.GetTime() < painted + Glance;

    /// <summary>Until the next picture is due, or the player does something.</summary>
    void Rest(double begun, bool isNew)
    {
        Listen();
        var soonest = begun + 1 / (GameWindow.HasGraphicsCard ? Quick : Busy);
        var nap = IsBusy ? Nap : Raylib.IsWindowFocused() ? LongNap : NapBehind;
        // What is left after the last whole nap is too short to sleep through.
        while (Raylib.GetTime() + nap is var next && next < begun + 1 / Rate(isNew) && (next < soonest || input.RestsFor > next - begun))
        {
            Thread.Sleep(TimeSpan.FromSeconds(nap));
            Listen();
        }
    }

    /// <summary>Beside the game, and while nobody would notice a late picture.</summary>
    void Tidy()
    {
        var now = Raylib.GetTime();
        if (IsBusy || session.IsGripping || now < looked + VeryUntidy) return;
        looked = now;
        if (now < tidied + Untidy && Environment.WorkingSet < lean + Much) return;
        tidied = now;
        Task.Run(() =>
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            Thread.Sleep(1000); // until the collection has ended
            SKGraphics.PurgeResourceCache();
            NativeMemory.GiveBack();
            lean = Environment.WorkingSet;
        });
    }

    bool IsBusy => input.RestsFor < Patience;

    /// <summary>Pictures a second that are worth their while just now.</summary>
    double Rate(bool isNew)
    {
        var (hasCard, enough) = (GameWindow.HasGraphicsCard, session.PicturesWanted);
        if (IsBusy || session.IsGripping && Raylib.IsWindowFocused()) return !isNew ? Still : hasCard ? Quick : Busy;
        var rate = hasCard ? Quick : Calm;
        if (enough > 0) rate = Math.Min(rate, hasCard ? enough : enough / Fewer);
        if (!hasCard && input.RestsFor > LongRest) rate *= Dozing;
        if (!Raylib.IsWindowFocused()) rate = Math.Min(rate, hasCard ? Behind : CalmBehind);
        return isNew ? rate : Math.Min(rate, Still);
    }

    void Listen()
    {
        input.Listen(session.Stage.Input);
        if (window.WasClosed) Host.Leave();
        if (Raylib.IsKeyPressed(KeyboardKey.F11)) Host.FillsScreen ^= true;
    }

    void End(PosixSignalContext signal)
    {
        // Whoever asks twice means at once.
        signal.Cancel = !Host.HasEnded;
        Host.End();
    }

    public void Dispose()
    {
        closed.Dispose();
        interrupted.Dispose();
    }
}
