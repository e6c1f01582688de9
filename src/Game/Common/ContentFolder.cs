namespace Lamplight.Game.Common;

/// <summary>Where the game's data files lie: the folder "content" beside the program or above it.</summary>
public static class ContentFolder
{
    static readonly Lazy<string> Folder = new(Find);

    public static string File(params string[] path) => Path.Combine([Folder.Value, .. path]);

    static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "tables"))) return content;
        }
        throw new DirectoryNotFoundException("The folder \"content\" with the game's data is missing.");
    }
}
