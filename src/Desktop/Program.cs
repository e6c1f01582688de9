using System.Diagnostics;
using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.Sound;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;
using Raylib_cs;

namespace Lamplight.Desktop;

/// <summary>Reads what is wanted, opens a window for it, and says in one sentence why when that can't be done.</summary>
static class Program
{
    const string FirstScene = "starGame";

    static int Main(string[] words)
    {
        try
        {
            var options = Options.Read(words);
            if (options.WantsHelp) Console.WriteLine(Options.Help);
            else if (options.Pictures != null) SaveSheet(options);
            else if (options.Sound != null) SaveSound(options.Sound, options.To ?? options.Sound + ".wav");
            else Run(options);
            return 0;
        }
        catch (Exception problem) when (problem is FormatException or CannotStartException or IOException)
        {
            Console.Error.WriteLine(problem.Message);
            return 1;
        }
    }

    static void Run(Options options)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        var taps = options.Taps == null ? null : TapList.Read(options.Taps);
        var folder = new PlayerFolder(options.Data);
        using var log = new LogFile(folder.File("log.txt"));
        using var window = options.WorksAlone
            ? GameWindow.OpenHidden(options.Width, options.Height)
            : GameWindow.Open(folder.File("window.json"));
        using var lettering = new Lettering();
        if (lettering.Fonts.Problem is { } problem) log.Write(problem);
        var library = new SoundLibrary(ContentFolder.File("sounds"));
        foreach (var mistake in library.Problems) log.Write(mistake);
        var voices = new Voices();
        using var card = options.WorksAlone ? null : new SoundCard(voices);
        new LoadingPicture(lettering).Draw(window.Width, window.Height, 0);
        if (!options.WorksAlone) LoadingPicture.ShowAsIcon();
        log.Write($"First picture after {MillisecondsSinceStart} ms");
        using var session = Session.Open(window, lettering, new SoundPlayer(library, voices), options, folder, log);
        session.Stage.Mixer.LengthOf = library.LengthOf;
        log.Write($"Stage ready after {MillisecondsSinceStart} ms");
        if (options.Look != null) new Look(session).Save(options.Look, options.Wait, options.Wide, options.To ?? options.Look.Replace('/', '-'));
        else
        {
            session.Stage.Scenes.Load(FirstScene);
            if (taps != null) new TapPlayer(session, options.To ?? ".").Play(taps);
            else new Playing(window, session).Run();
        }
        log.Write($"Memory in use {Environment.WorkingSet >> 20} MB");
    }

    static int MillisecondsSinceStart => (int)(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;

    static void SaveSound(string name, string file)
    {
        var library = new SoundLibrary(ContentFolder.File("sounds"));
        foreach (var problem in library.Problems) Console.Error.WriteLine(problem);
        if (library.LengthOf(name) == 0) throw new FormatException($"Nobody has written a sound \"{name}\".");
        float[]? samples;
        while ((samples = library.Find(name)) == null) Thread.Sleep(5);
        WaveFile.Save(file, samples);
    }

    /// <summary>Everything that one file of content/pictures draws, on one sheet.</summary>
    static void SaveSheet(Options options)
    {
        var file = ContentFolder.File("pictures", Path.GetFileName(options.Pictures!));
        var names = File.ReadLines(file).Select(line => line.Split(' ')).Where(words => words[0] is "icon" or "frame" or "scene").Select(words => words[1]);
        var library = PictureLibrary.Open(ContentFolder.Root, Path.Combine(new PlayerFolder(options.Data).Cache, "pictures"));
        foreach (var problem in library.Problems) Console.Error.WriteLine(problem);
        using var fonts = new Fonts();
        PictureSheet.Save(library, [.. names], options.To ?? Path.ChangeExtension(Path.GetFileName(file), ".png"), fonts.Bold);
    }
}
