/*
 * Finds the game's data folder once by walking up from the program's own directory to the first
 * ancestor that holds content/texts, and throws if none does.
 */
namespace Lamplight.Desktop;

public static class Content
{
    public static string Folder { get; } = Find();

    static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "texts"))) return Path.Combine(folder.FullName, "content");
        throw new DirectoryNotFoundException("The folder \"content\" with the game's data is missing.");
    }
}
