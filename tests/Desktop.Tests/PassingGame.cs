using Lamplight.Desktop.Sound;
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop.Tests;

/// <summary>The whole game in the window of the tests, opened for one situation. No file of it stays.</summary>
sealed class PassingGame : IDisposable
{
    readonly PlayerFolder folder = PlayerFolder.OpenPassing();
    readonly LogFile log;

    public Session Session { get; }

    public PassingGame(Screen screen, string situation)
    {
        log = new LogFile(folder.File("log.txt"));
        Session = Session.Open(screen.Window, screen.Lettering, new SoundLibrary(ContentFolder.File("sounds")), new Voices(),
            new Options { Seed = 1, Look = situation }, folder, log);
    }

    public void Dispose()
    {
        Session.Dispose();
        log.Dispose();
        folder.Dispose();
    }
}
