using SkiaSharp;

namespace Lamplight.Desktop.Widgets;

/// <summary>The typefaces of this machine that the game writes with. One without Chinese still starts the game.</summary>
public sealed class Fonts : IDisposable
{
    /// <summary>Bold and regular files, the best first, each with the number of the typeface for Simplified Chinese.</summary>
    static readonly (string Bold, string Regular, int Number)[] Known =
    [
        ("NotoSansCJK-Bold.ttc", "NotoSansCJK-Regular.ttc", 2),
        ("NotoSansCJKsc-Bold.otf", "NotoSansCJKsc-Regular.otf", 0),
        ("NotoSansSC-Bold.otf", "NotoSansSC-Regular.otf", 0),
        ("SourceHanSansSC-Bold.otf", "SourceHanSansSC-Regular.otf", 0),
        ("msyhbd.ttc", "msyh.ttc", 0),
        ("STHeiti Medium.ttc", "STHeiti Light.ttc", 1),
        ("PingFang.ttc", "PingFang.ttc", 2),
        ("wqy-microhei.ttc", "wqy-microhei.ttc", 0),
        ("DejaVuSans-Bold.ttf", "DejaVuSans.ttf", 0),
    ];

    static readonly string[] Folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts", "/System/Library/Fonts", "/Library/Fonts",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
    ];

    public SKTypeface Bold { get; }
    public SKTypeface Regular { get; }

    /// <summary>What is wrong with the typeface that was found, or nothing.</summary>
    public string? Problem { get; }

    public Fonts()
    {
        var files = Folders.Where(Directory.Exists).SelectMany(FilesIn).ToLookup(f => Path.GetFileName(f), StringComparer.OrdinalIgnoreCase);
        foreach (var (bold, regular, number) in Known)
        {
            if (Load(files[bold].FirstOrDefault(), number) is not { } found) continue;
            Bold = found;
            Regular = Load(files[regular].FirstOrDefault(), number) ?? found;
            using var font = new SKFont(Bold);
            if (font.ContainsGlyph('灯')) return;
            Problem = "No typeface with Chinese characters was found; install Noto Sans CJK to read Chinese.";
            return;
        }
        Bold = Regular = SKTypeface.Default;
        Problem = "No typeface was found; install Noto Sans CJK, or the game stays without words.";
    }

    public void Dispose()
    {
        Bold.Dispose();
        Regular.Dispose();
    }

    static SKTypeface? Load(string? file, int number) => file == null ? null : SKTypeface.FromFile(file, number);

    static IEnumerable<string> FilesIn(string folder) =>
        Directory.EnumerateFiles(folder, "*.*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true });
}
