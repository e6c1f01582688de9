/*
 * Runs the desktop program from its command line to its exit code. Main reads the options and
 * prints help, saves samples or calls Run, which opens folder, log, window, sound and session in
 * that order. ShowFirst then loads a scene or shows or photographs what was asked for, and
 * PlayTaps or the playing loop carries on from there. With options.WorksAlone the window is
 * hidden, and there is neither a sound card nor a Playing.
 */
using System.Diagnostics;
using Lamplight.Desktop.Sound;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop;

/// <summary>Reads what is wanted, opens a window for it, and says in one sentence why when that can't be done.</summary>
static class Program
{
    static int Main(string[] words)
    {
        try
        {
            var options = Options.Read(words);
            // What is tried out there must not touch the player's own games.
            if (options.IsWorkshop && !options.IsTrial)
                options = options with { Data = options.Data ?? PlayerFolder.FileIn(null, Session.Workshop) };
            // The first match wins: help before pictures, pictures before a sound, and the game
            // only when none of them is asked for.
            if (options.WantsHelp) Console.WriteLine(Options.Help);
            else if (options.Pictures != null) Samples.SavePictures(options.Pictures, options.To);
            else if (options.Sound != null) Samples.SaveSound(options.Sound, options.To);
            else Run(options);
            return 0;
        }
        catch (Exception problem) when (problem is FormatException or CannotStartException or IOException or UnauthorizedAccessException)
        {
            // Other exceptions are not caught here; once Run has registered its handler, that one
            // writes them to the log.
            Refusal.Tell(problem.Message, problem.InnerException?.Message);
            return 1;
        }
    }

    static void Run(Options options)
    {
        NativeMemory.KeepWhatPicturesNeed();
        if (!options.WorksAlone) Refusal.Log = PlayerFolder.FileIn(options.Data, LogFile.Name);
        // Null for typed taps as well as for none, so later steps ask options.Taps whether there
        // are taps.
        var taps = options.Taps is null or Options.Typed ? null : TapList.Read(options.Taps);
        // Everything held by a using in this method closes in reverse order: playing and session
        // early, log and folder last, so the others can still use them while closing.
        using var folder = options.IsTrial && options.Data == null ? PlayerFolder.OpenPassing() : PlayerFolder.Open(options.Data);
        using var log = new LogFile(folder.File(LogFile.Name), alsoToTerminal: options.WorksAlone);
        // Registered only now because it needs both the folder and the log.
        AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
        {
            log.Write($"The program broke off: {crash.ExceptionObject}");
            if (options.WorksAlone) return;
            var place = folder.File(LogFile.Name);
            Refusal.Tell(SystemLanguage.IsChinese ? $"灯火地堡出了故障，只好停下。存档都还在；出了什么事，写在 {place} 里。"
                : $"Lamplight Bunker had to stop because of a fault. Your saved games are safe; {place} says what went wrong.");
        };

        CannotStartException.ThrowIfScenesAreDamaged();
        using var window = options.WorksAlone
            ? GameWindow.OpenHidden(options.Width, options.Height)
            : GameWindow.Open(folder.File("window.json"));
        using var lettering = new Lettering();
        if (lettering.Fonts.Problem is { } problem) log.Write(problem);
        new LoadingPicture(lettering).Draw(window.Width, window.Height, 0);
        if (!options.WorksAlone) LoadingPicture.ShowAsIcon();
        log.Note($"First picture after {MillisecondsSinceStart} ms");

        var library = new SoundLibrary(ContentFolder.File("sounds")) { Waits = options.Hear != null };
        foreach (var mistake in library.Problems) log.Write(mistake);
        var voices = new Voices();
        using var card = options.WorksAlone ? null : new SoundCard(voices);
        using var session = Session.Open(window, lettering, library, voices, options, folder, log);
        // A null card doesn't match the pattern, so without a card only a recording makes the
        // session heard.
        session.IsHeard = card is { IsThere: true } || options.Hear != null;
        log.Note($"Stage ready after {MillisecondsSinceStart} ms");

        ShowFirst(session, options, goesOn: options.Taps != null);
        using var playing = options.WorksAlone ? null : new Playing(window, session);
        // When the program works alone and has no taps, playing is null and nothing is left to run
        // after ShowFirst.
        if (options.Taps != null) PlayTaps(taps, session, playing, voices, options, log);
        else playing?.Run();
        log.Note($"Memory in use {Environment.WorkingSet >> 20} MB");
    }

    /// <summary>The first scene of the game, or whatever is to be looked at. Unless something is tapped there, that is only photographed.</summary>
    static void ShowFirst(Session session, Options options, bool goesOn)
    {
        if (options.Look is not { } name)
        {
            session.Stage.Scenes.Load(options.IsWorkshop ? Session.Workshop : Session.FirstScene);
            return;
        }
        // options.To is a folder for several names but the target itself for a single one:
        // "inn/bar,cellar" with To "out" goes to out/inn-bar and out/cellar, while "inn/bar" alone
        // goes to out.
        var look = new Look(session, options.Game);
        if (goesOn) look.Show(name, options.Wait, options.Wide);
        else if (name.Split(',') is { Length: > 1 } several)
            foreach (var one in several) look.Save(one, options.Wait, options.Wide, Path.Combine(options.To ?? ".", one.Replace('/', '-')));
        else look.Save(name, options.Wait, options.Wide, options.To ?? name.Replace('/', '-'));
    }

    /// <param name="taps">None: they are typed.</param>
    /// <param name="playing">None: nobody watches.</param>
    static void PlayTaps(List<Deed>? taps, Session session, Playing? playing, Voices voices, Options options, LogFile log)
    {
        using var recording = options.Hear == null ? null : new Recording(options.Hear, session, voices);
        // Time is moved on by Playing if there is one, otherwise by the recording, otherwise by
        // the session itself.
        Action<float> step = playing != null ? playing.Pass : recording != null ? recording.Step : session.Step;
        var player = new TapPlayer(session.Stage, step, Mark);
        if (taps != null) player.Play(taps);
        else player.PlayTyped(Console.In, Console.Out);

        void Mark(string name)
        {
            // The hash is padded to 16 hex digits, so that the lines of two runs are easy to
            // compare.
            log.Note($"State at {name}: {session.Stage.StateHash():x16}");
            session.Save(Path.Combine(options.To ?? ".", name));
        }
    }

    /// <summary>
    /// Counted from the start of the process, so the time before Main is included. Both times are
    /// local.
    /// </summary>
    static int MillisecondsSinceStart => (int)(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
}
