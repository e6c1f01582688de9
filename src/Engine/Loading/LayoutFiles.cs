namespace Lamplight.Engine.Loading;

/// <summary>A scene, prefab or panel as a file: its path without ending, and the name by which people know it.</summary>
public sealed record LayoutFile(string Path, string FileName, Func<TextReader> Open)
{
    public string Name => System.IO.Path.GetFileNameWithoutExtension(FileName);
}

/// <summary>
/// All layouts of the game by their path, letter case ignored: "Hud/MainUIPanel" lies beside its script,
/// "scenes/game" and "prefabs/client/200" in the content folder. Folders inside a room of the game may be left out:
/// "Buildings/FactoryPanelB" also finds "Buildings/Production/Panel/FactoryPanelB".
/// </summary>
public static class LayoutFiles
{
    /// <summary>A file of this name serves all paths of its folder that have none of their own.</summary>
    public const string ForAnyName = "any";

    const string Ending = ".xml";

    static readonly Lazy<Dictionary<string, LayoutFile>> Found = new(FindAll);
    static readonly Lazy<Dictionary<string, LayoutFile>> Short = new(FindShort);

    public static IReadOnlyCollection<LayoutFile> All => Found.Value.Values;

    public static LayoutFile? Find(string path)
    {
        if (Found.Value.TryGetValue(path, out var file) || Short.Value.TryGetValue(path, out file)) return file;
        return Found.Value.GetValueOrDefault(path[..(path.LastIndexOf('/') + 1)] + ForAnyName);
    }

    /// <summary>Those that this one is a part of, or a cell.</summary>
    public static IEnumerable<LayoutFile> UsersOf(LayoutFile part) => All.Where(file =>
    {
        using var text = file.Open();
        return file != part && text.ReadToEnd().Contains($"/{part.Name}\"", StringComparison.OrdinalIgnoreCase);
    });

    static Dictionary<string, LayoutFile> FindAll()
    {
        var files = new Dictionary<string, LayoutFile>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Embedded().Concat(InContent())) files.TryAdd(file.Path, file);
        return files;
    }

    static Dictionary<string, LayoutFile> FindShort()
    {
        var files = new Dictionary<string, LayoutFile>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Embedded())
            files.TryAdd(file.Path[..(file.Path.IndexOf('/') + 1)] + file.Path[(file.Path.LastIndexOf('/') + 1)..], file);
        return files;
    }

    static IEnumerable<LayoutFile> Embedded() =>
        from assembly in GameTypes.Assemblies
        from name in assembly.GetManifestResourceNames()
        where name.EndsWith(Ending, StringComparison.OrdinalIgnoreCase)
        select Make(name, () => new StreamReader(assembly.GetManifestResourceStream(name)!));

    static IEnumerable<LayoutFile> InContent() =>
        from folder in new[] { "scenes", "prefabs" }
        from file in ContentFolder.Files(folder, Ending)
        select Make(Path.GetRelativePath(ContentFolder.Root, file), () => new StreamReader(file));

    static LayoutFile Make(string name, Func<TextReader> open)
    {
        name = name.Replace('\\', '/');
        return new LayoutFile(name[..^Ending.Length], name[(name.LastIndexOf('/') + 1)..], open);
    }
}
