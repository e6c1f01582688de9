using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.Sound;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop;

/// <summary>Saves written pictures and sounds for whoever writes them. Needs no window.</summary>
static class Samples
{
    public static void SaveSound(string name, string file)
    {
        var library = new SoundLibrary(ContentFolder.File("sounds"));
        Tell(library.Problems);
        if (library.LengthOf(name) == 0) throw new FormatException($"Nobody has written a sound \"{name}\".");
        Tape? samples;
        while ((samples = library.Find(name)) == null) Thread.Sleep(5);
        WaveFile.Save(file, samples);
    }

    /// <summary>Everything that one file of content/pictures draws, on one sheet.</summary>
    public static void SavePictures(string name, string? to)
    {
        var file = ContentFolder.File("pictures", Path.GetFileName(name));
        var names = File.ReadLines(file).Select(line => line.Split(' ')).Where(words => words[0] is "icon" or "frame" or "scene").Select(words => words[1]);
        var library = PictureLibrary.Open(ContentFolder.Root, Path.Combine(PlayerFolder.Cache, "pictures"));
        Tell(library.Problems);
        using var fonts = new Fonts();
        PictureSheet.Save(library, [.. names], to ?? Path.ChangeExtension(Path.GetFileName(file), ".png"), fonts.Bold);
    }

    static void Tell(IEnumerable<string> problems)
    {
        foreach (var problem in problems) Console.Error.WriteLine(problem);
    }
}
