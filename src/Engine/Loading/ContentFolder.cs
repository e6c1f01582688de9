namespace Lamplight.Engine.Loading;

/// <summary>Where the game's data files lie: the folder "content" beside the program or above it.</summary>
public static class ContentFolder
{
    static readonly Lazy<string> Found = new(Find);

    public static string Root => Found.Value;

    /// <summary>The full path of a file or folder: <c>File("tables", "matDefData.csv")</c>.</summary>
    public static string File(params string[] path) => Path.Combine([Root, .. path]);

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
