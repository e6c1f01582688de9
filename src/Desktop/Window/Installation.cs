namespace Lamplight.Desktop.Window;

/// <summary>Notices what got lost of the game since it was built: a half copied folder, a scanner that took something away.</summary>
public static class Installation
{
    /// <summary>Files that are gone or empty, such as "sounds/guns.txt".</summary>
    /// <param name="content">The folder of that name.</param>
    public static List<string> FindMissing(string content)
    {
        using var list = new StreamReader(typeof(Installation).Assembly.GetManifestResourceStream("content")!);
        var expected = list.ReadToEnd().Replace('\\', '/').Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var found = new DirectoryInfo(content).EnumerateFiles("*", SearchOption.AllDirectories)
            .Where(file => file.Extension is ".csv" or ".txt" or ".xml")
            .ToDictionary(file => Path.GetRelativePath(content, file.FullName).Replace('\\', '/'), file => file.Length);
        // Where files have been added somebody works on the game, and the list from the last build means nothing.
        return found.Keys.Except(expected).Any() ? [] : [.. expected.Where(file => found.GetValueOrDefault(file) == 0)];
    }
}
