using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.Sound;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop;

/// <summary>Saves written pictures and sounds for whoever writes them. Needs no window.</summary>
static class Samples
{
    /// <summary>A sound to listen to, or a picture of it, or of all that one file of content/sounds makes.</summary>
    public static void SaveSound(string name, string? to)
    {
        var library = new SoundLibrary(ContentFolder.File("sounds")) { Waits = true };
        Tell(library.Problems);
        var isFile = name.EndsWith(".txt");
        string[] names = isFile ? [.. library.NamesIn(Path.GetFileName(name))] : [name];
        if (names.Length == 0 || library.LengthOf(names[0]) == 0) throw new FormatException($"Nobody has written a sound \"{name}\".");
        to ??= Path.ChangeExtension(Path.GetFileName(name), isFile ? ".png" : ".wav");
        if (!to.EndsWith(".png"))
        {
            WaveFile.Save(to, SoundSheet.Play(library, names[0]), channels: 2);
            return;
        }
        using var fonts = new Fonts();
        SoundSheet.Save(library, names, to, fonts.Bold);
    }

    /// <summary>Everything that one file of content/pictures draws, on one sheet.</summary>
    public static void SavePictures(string name, string? to)
    {
        var file = ContentFolder.File("pictures", Path.GetFileName(name));
        var names = File.ReadLines(file).Select(line => line.Split(' '))
            .Where(words => words[0] is "icon" or "frame" or "scene").Select(words => words[1]);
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
