namespace Lamplight.Engine.Loading;

/// <summary>Makes prefabs and panels by their path; letter case doesn't matter.</summary>
public sealed class Resources(Stage stage)
{
    const int DeepestNesting = 20;

    static readonly Dictionary<string, (Blueprint Blueprint, string[] Problems)> Read = new(StringComparer.OrdinalIgnoreCase);

    readonly Dictionary<string, LayoutFile> own = new(StringComparer.OrdinalIgnoreCase);
    readonly HashSet<string> problems = [];
    int nesting;

    /// <summary>What didn't fit in the files used so far: "FactoryPanel.xml line 12: no object "view/list"".</summary>
    public IReadOnlyCollection<string> Problems => problems;

    public bool Has(string path) => Find(path) != null;

    /// <summary>
    /// "Prefabs/Client/200" of the content folder or "Screens/GoodsCard" of the game; none if there is no such file.
    /// </summary>
    public SceneObject? Make(string path, SceneObject? parent = null)
    {
        using var _ = stage.Objects.Assemble();
        return Make([path], parent).FirstOrDefault();
    }

    /// <summary>A layout that stands in no file, for tests and tools.</summary>
    public void Add(string path, string xml) =>
        own[path] = new LayoutFile(path, path[(path.LastIndexOf('/') + 1)..] + ".xml", () => new StringReader(xml));

    /// <summary>Builds several files whose objects may name each other.</summary>
    internal List<SceneObject> Make(IEnumerable<string> paths, SceneObject? parent)
    {
        var roots = new List<SceneObject>();
        var builders = new List<(BlueprintBuilder Builder, List<SceneObject> Top)>();
        nesting++;
        foreach (var path in paths)
        {
            if (nesting > DeepestNesting) Report($"{path} contains itself");
            else if (BlueprintOf(path) is { } blueprint)
            {
                var builder = new BlueprintBuilder(this, blueprint, stage);
                var top = builder.Build(parent);
                builders.Add((builder, top));
                roots.AddRange(top);
            }
        }
        nesting--;
        var all = new References.Scope(roots);
        foreach (var (builder, top) in builders) builder.Connect(new References(builders.Count == 1 ? all : new References.Scope(top), all));
        return roots;
    }

    /// <summary>The scene in which a layout says that it stands.</summary>
    public string? SceneOf(string path) => BlueprintOf(path)?.Scene;

    internal Blueprint? BlueprintOf(string path)
    {
        if (Find(path) is not { } file) return null;
        if (own.ContainsKey(path)) return BlueprintReader.Read(file, path, Report);
        lock (Read)
        {
            if (!Read.TryGetValue(path, out var read))
            {
                var found = new List<string>();
                Read[path] = read = (BlueprintReader.Read(file, path, found.Add), found.ToArray());
            }
            foreach (var problem in read.Problems) Report(problem);
            return read.Blueprint;
        }
    }

    /// <summary>Each problem is told once, however often its file is used.</summary>
    internal void Report(string problem)
    {
        if (problems.Add(problem)) stage.Log.Damage(problem);
    }

    LayoutFile? Find(string path) => own.GetValueOrDefault(path) ?? LayoutFiles.Find(path);
}
