using SkiaSharp;

namespace Lamplight.Desktop.Widgets;

/// <summary>The typefaces of this machine that the game writes with. One without Chinese still starts the game.</summary>
public sealed class Fonts : IDisposable
{
    /// <summary>Bold ones, the best first, each with the number of its typeface for Simplified Chinese.</summary>
    static readonly (string File, int Number)[] Known =
    [
        ("NotoSansCJK-Bold.ttc", 2),
        ("NotoSansCJKsc-Bold.otf", 0),
        ("NotoSansSC-Bold.otf", 0),
        ("SourceHanSansSC-Bold.otf", 0),
        ("msyhbd.ttc", 0),
        ("STHeiti Medium.ttc", 1),
        ("PingFang.ttc", 2),
        ("wqy-microhei.ttc", 0),
        ("DejaVuSans-Bold.ttf", 0),
    ];

    static readonly string[] Folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts", "/System/Library/Fonts", "/Library/Fonts",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
    ];

    const int SizesRemembered = 16;

    public SKTypeface Bold { get; }

    /// <summary>What is wrong with the typeface that was found, or nothing.</summary>
    public string? Problem { get; }

    public Fonts()
    {
        // Each letter is drawn once and then kept on a texture; the library would keep its outline for every size as well.
        SKGraphics.SetFontCacheCountLimit(SizesRemembered);
        var files = Folders.Where(Directory.Exists).SelectMany(FilesIn).ToLookup(f => Path.GetFileName(f), StringComparer.OrdinalIgnoreCase);
        foreach (var (name, number) in Known)
        {
            if (files[name].FirstOrDefault() is not { } file || SKTypeface.FromFile(file, number) is not { } found) continue;
            Bold = found;
            using var font = new SKFont(Bold);
            if (font.ContainsGlyph('灯')) return;
            Problem = "No typeface with Chinese characters was found; install Noto Sans CJK to read Chinese.";
            return;
        }
        Bold = SKTypeface.Default;
        Problem = "No typeface was found; install Noto Sans CJK, or the game stays without words.";
    }

    public void Dispose() => Bold.Dispose();

    static IEnumerable<string> FilesIn(string folder) =>
        Directory.EnumerateFiles(folder, "*.*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true });
}
