#pragma warning disable RS0030 // Here the others' files are read.

namespace Lamplight.Engine.Loading;

/// <summary>The game's data files: the folder "content" beside the program or above it.</summary>
public static class ContentFolder
{
    static readonly Lazy<string> Found = new(Find);

    public static string Root => Found.Value;

    /// <summary>The full path of a file or folder: <c>File("tables", "matDefData.csv")</c>.</summary>
    public static string File(params string[] path) => Path.Combine([Root, .. path]);

    /// <summary>The files of a folder and of all folders in it, always in the same order; none where there is no such folder.</summary>
    public static IEnumerable<string> Files(string folder, string ending) => Directory.Exists(File(folder))
        ? Directory.EnumerateFiles(File(folder), "*" + ending, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        : [];

    public static IEnumerable<string> Lines(params string[] path) => System.IO.File.ReadLines(File(path));

    /// <summary>Some of its letters were saved in another encoding and can't be told any more.</summary>
    public static bool IsGarbled(string line) => line.Contains('\uFFFD');

    static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "texts"))) return content;
        }
        throw new DirectoryNotFoundException("The folder \"content\" with the game's data is missing.");
    }
}
