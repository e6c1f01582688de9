using System.Collections.Concurrent;
using SkiaSharp;

namespace Lamplight.Desktop.Pictures;

/// <summary>
/// Every icon, frame and scene by name, drawn in content/pictures or photographed while the game runs.
/// Letter case doesn't matter, and a name without a picture gives a blank.
/// </summary>
public sealed class PictureLibrary
{
    /// <summary>Folders whose pictures are the icons of the same name unless they have their own.</summary>
    static readonly string[] FoldersOfIcons = ["item/", "mat/", "uiicon/"];

    readonly Dictionary<string, Picture> pictures;
    readonly HashSet<string> added = new(StringComparer.OrdinalIgnoreCase);
    readonly ConcurrentDictionary<string, bool> missing = new(StringComparer.OrdinalIgnoreCase);
    readonly Picture blank;

    PictureLibrary(Dictionary<string, Picture> pictures, IReadOnlyList<string> problems)
    {
        this.pictures = pictures;
        Problems = problems;
        blank = PictureWorkshop.Plain(DrawingPainter.NewBitmap(4, 4)) with { IsDrawn = false };
    }

    /// <summary>Drawings that could not be read or painted, each with its file and line or its name.</summary>
    public IReadOnlyList<string> Problems { get; }

    /// <summary>Names that were asked for in vain.</summary>
    public IEnumerable<string> Missing => missing.Keys.Order();

    /// <summary>A name was asked for in vain for the first time; whoever can make the picture adds it later.</summary>
    public event Action<string>? NotFound;

    /// <summary>Takes the painted pictures from the store folder, or paints them when a drawing has changed.</summary>
    public static PictureLibrary Open(string contentFolder, string storeFolder)
    {
        var paletteFile = Path.Combine(contentFolder, "models", "palette.txt");
        var files = Directory.GetFiles(Path.Combine(contentFolder, "pictures"), "*.txt", SearchOption.AllDirectories);
        Array.Sort(files, StringComparer.Ordinal);
        var texts = files.Select(File.ReadAllText).ToArray();
        var stored = Path.Combine(storeFolder, NameOf([File.ReadAllText(paletteFile), .. texts]) + PictureStore.Ending);
        if (PictureStore.TryLoad(stored) is { } known) return new PictureLibrary(known, []);

        var palette = Palette.Load(paletteFile);
        var drawings = new DrawingText(palette);
        for (var i = 0; i < files.Length; i++) drawings.Read(Path.GetFileName(files[i]), texts[i]);
        var workshop = new PictureWorkshop(drawings);
        var problems = palette.Problems.Concat(workshop.Problems).ToList();
        // With a problem nothing is stored, so that the next start reports it again.
        if (problems.Count == 0) PictureStore.TrySave(stored, workshop.Pictures);
        // From the store only what is needed comes back into memory.
        return new PictureLibrary(PictureStore.TryLoad(stored) ?? workshop.Pictures, problems);
    }

    public Picture Find(string? name)
    {
        if (string.IsNullOrWhiteSpace(name)) return blank;
        if (pictures.TryGetValue(name, out var picture)) return picture;
        var folder = Array.Find(FoldersOfIcons, f => name.StartsWith(f, StringComparison.OrdinalIgnoreCase));
        if (folder != null) return Find(name[folder.Length..]);
        if (missing.TryAdd(name, true)) NotFound?.Invoke(name);
        return blank;
    }

    /// <summary>A frame in a state: "hover", "pressed", "selected", "disabled". Where that state looks no different: the plain frame.</summary>
    public Picture Frame(string name, string state) =>
        pictures.TryGetValue($"{name}.{state}", out var picture) ? picture : Find(name);

    /// <summary>Adds or replaces a picture made while the game runs, such as a portrait.</summary>
    /// <param name="bitmap">From now on belongs to the library.</param>
    public Picture Add(string name, SKBitmap bitmap, bool isOpaque = false)
    {
        missing.TryRemove(name, out _);
        var (width, height) = (bitmap.Width, bitmap.Height);
        // Only squares are shown as icons and need smaller copies.
        var picture = (width == height ? PictureWorkshop.Icon(bitmap) : PictureWorkshop.Plain(bitmap)) with { IsOpaque = isOpaque };
        if (!added.Add(name) && pictures[name] is var old && old.Width == width && old.Height == height)
        {
            // Whoever shows the old one sees the new one from now on.
            foreach (var (before, after) in old.Copies().Zip(picture.Copies())) before.Pixels.Replace(after.Pixels);
            picture = old;
        }
        foreach (var copy in picture.Copies()) copy.Pixels.PackSoon();
        return pictures[name] = picture;
    }

    static string NameOf(string[] texts)
    {
        var print = new Fingerprint();
        foreach (var text in texts) print.Add<char>(text);
        print.Add<int>([DrawingPainter.LookVersion]);
        return print.ToString();
    }
}
