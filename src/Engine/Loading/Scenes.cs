namespace Lamplight.Engine.Loading;

/// <summary>
/// Changes what stands on the stage. A scene is content/scenes/NAME.xml, all files in content/scenes/NAME/, and every
/// layout of the game that says scene="NAME" in its first element.
/// </summary>
public sealed class Scenes(Stage stage) : IStagePart
{
    string? next;
    SceneLoad? slowLoad;
    bool isLeaving;

    /// <summary>The name of the scene that stands; empty before the first.</summary>
    public string Current { get; private set; } = "";

    /// <summary>How far something else is with getting ready for a scene, from 0 to 1; told by the window.</summary>
    public Func<string, float>? Preparing { get; set; }

    /// <summary>The new scene's objects are awake.</summary>
    public event Action<string>? Loaded;

    /// <summary>At the end of this frame everything but the survivors makes room for the scene.</summary>
    public void Load(string name)
    {
        // Who says goodbye to a scene that is being left can't choose another one.
        if (!isLeaving) next = name;
    }

    /// <summary>Reads the scene bit by bit over several frames, for a bar that shows how far it is.</summary>
    public SceneLoad LoadSlowly(string name) => slowLoad = new SceneLoad(name, FilesOf(name));

    void IStagePart.Step(Stage _, FramePhase phase)
    {
        if (phase != FramePhase.End) return;
        if (slowLoad is { } load)
        {
            load.Advance(stage.Resources, Preparing?.Invoke(load.Name) ?? 1);
            if (load is { IsReady: true, MayActivate: true }) next = load.Name;
        }
        if (next is not { } name) return;
        next = null;
        Change(name);
    }

    void Change(string name)
    {
        isLeaving = true;
        stage.Objects.Clear(alsoSurvivors: false);
        isLeaving = false;

        var files = FilesOf(name);
        if (files.Count == 0) stage.Resources.Report($"No scene is called \"{name}\".");
        Current = name;
        // However the last scene was left, a new one begins at its normal pace.
        stage.Clock.Scale = 1;
        using (stage.Objects.Assemble()) stage.Resources.Make(files, null);
        if (slowLoad?.Name == name) slowLoad.Finish();
        slowLoad = null;
        Loaded?.Invoke(name);
    }

    List<string> FilesOf(string name)
    {
        var files = new List<string>();
        var main = "scenes/" + name;
        if (stage.Resources.Has(main)) files.Add(main);
        var others = LayoutFiles.All.Where(file => file.Path.StartsWith(main + "/", StringComparison.OrdinalIgnoreCase) || IsPartOf(file, name));
        files.AddRange(others.Select(file => file.Path).Order(StringComparer.OrdinalIgnoreCase));
        return files;
    }

    bool IsPartOf(LayoutFile file, string scene) =>
        !file.Path.StartsWith("scenes/", StringComparison.OrdinalIgnoreCase) && !file.Path.EndsWith("/" + LayoutFiles.ForAnyName)
            && stage.Resources.BlueprintOf(file.Path)?.Scene == scene;
}

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad
{
    /// <summary>In how many frames the files are read.</summary>
    const int Frames = 20;

    readonly List<string> files;
    int read;

    internal SceneLoad(string name, List<string> files) => (Name, this.files) = (name, files);

    public string Name { get; }
    /// <summary>From 0 to 0.9 while it is read; 1 when it stands.</summary>
    public float Progress { get; private set; }
    /// <summary>Set to false, the scene waits when it is ready.</summary>
    public bool MayActivate { get; set; } = true;
    public bool IsDone { get; private set; }

    internal bool IsReady => Progress >= .9f;

    internal void Advance(Resources resources, float prepared)
    {
        for (var i = 0; i <= files.Count / Frames && read < files.Count; i++) resources.BlueprintOf(files[read++]);
        Progress = .9f * MathF.Min(prepared, files.Count == 0 ? 1 : (float)read / files.Count);
    }

    internal void Finish() => (Progress, IsDone) = (1, true);
}
