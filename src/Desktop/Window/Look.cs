using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Input;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Saving;
using Lamplight.Engine.Show;
using Lamplight.Game.Platform;
using Lamplight.Game.State;

namespace Lamplight.Desktop.Window;

/// <summary>
/// Puts one scene, prefab, panel, model or person on the stage, lets it run for a moment and saves a picture of it. The windows of
/// the game open in one that is under way.
/// </summary>
/// <param name="game">The kept game in which they do.</param>
public sealed class Look(Session session, string? game = null)
{
    const float Frame = 1 / 30f, FieldOfView = 20, Patience = 300, Arrives = 8, Soon = 3;
    const string Landed = "beginFlow"; // the lessons of the game that are over
    const string Bunker = "game";

    static readonly Dictionary<string, string> Scenes = new(StringComparer.OrdinalIgnoreCase) { ["Start"] = "starGame", ["Home"] = Bunker };

    Stage Stage => session.Stage;

    /// <param name="name">"Home", "Buildings/FactoryPanelB", "prefabs/client/200", a situation of the tests, or the name of a model.</param>
    /// <param name="wait">Seconds of play before the picture.</param>
    /// <param name="wide">How much of the world the picture shows of a thing that brings no camera, in units.</param>
    public void Save(string name, float wait, float wide, string file)
    {
        Show(name, wait, wide);
        session.Save(file);
        foreach (var missing in session.Pictures.Missing) Console.Error.WriteLine($"No picture \"{missing}\"");
    }

    public void Show(string name, float wait, float wide = 12)
    {
        Clear();
        session.Step(Frame);
        Stage.Screen.Orientation = Orientation.Any;
        Show(Scenes.GetValueOrDefault(name, name), wide);
        Step(wait);
    }

    /// <summary>Puts away what the last picture showed. Whoever leaves a game saves it once more, so that comes first.</summary>
    void Clear()
    {
        if (!Stage.Objects.All.Any()) return;
        Stage.Scenes.Load(Session.FirstScene);
        session.Step(Frame);
        foreach (var thing in Stage.Objects.All.Where(thing => thing.Parent == null).ToArray()) thing.Destroy();
    }

    void Step(float seconds)
    {
        for (var left = seconds; left > 0; left -= Frame) session.Step(Frame);
    }

    void Show(string name, float wide)
    {
        if (Stage.Resources.Has("scenes/" + name))
        {
            if (game != null && name == Bunker) GoOnWith(game);
            else LoadScene(name);
            return;
        }
        if (WayTo(name) is { } way)
        {
            GoOnWith(game ?? Ways.GameFor(way), Ways.SceneFor(way));
            Take(way);
            return;
        }
        var situation = File.Exists(name) ? name : ContentFolder.File("..", "tests", "Game.Tests", "Situations", name + ".xml");
        if (File.Exists(situation)) Stage.Resources.Add(name, File.ReadAllText(situation));
        var thing = Stage.Resources.Make(name) ?? MakeByFileName(name) ?? MakeModel(name);
        // A panel hides itself until the game opens it.
        thing.Active = true;
        if (thing.Find("view") is { } view) view.Active = true;
        foreach (var sample in thing.All<IHasSample>()) sample.ShowSample();
        if (!Stage.Shown.Of<Eye>().Any()) AddEye(thing, wide);
    }

    /// <summary>Who looks at the bunker doesn't want to land there first.</summary>
    void LoadScene(string name)
    {
        if (!Stage.Store.Has(Landed)) Stage.Store.Set(Landed, "dropFromRocket");
        Stage.Scenes.Load(name);
    }

    /// <summary>The bunker as it was when this game was kept, with everybody at their places.</summary>
    void GoOnWith(string saved, string scene = Bunker)
    {
        KeptGame.Take(Stage, saved);
        Stage.Scenes.Load(scene);
        if (scene == Bunker) StepUntil(() => GameInfo.InstanceOrNull is { isInit: true }, Patience);
        Step(Arrives);
    }

    /// <summary>What leads to this moment or window of the bunker, or to the window of which it is a part.</summary>
    string? WayTo(string name)
    {
        if (Ways.Lead(name)) return name;
        if (FileOf(name) is not { } file) return null;
        var (known, next) = (new HashSet<LayoutFile> { file }, new Queue<LayoutFile>([file]));
        while (next.TryDequeue(out var layout))
        {
            if (Ways.Lead(layout.Name) || Stage.Resources.SceneOf(layout.Path) == Bunker) return layout.Name;
            foreach (var user in LayoutFiles.UsersOf(layout).Where(known.Add)) next.Enqueue(user);
        }
        return null;
    }

    void Take(string way)
    {
        try
        {
            Ways.Take(way);
            if (Begins(way)) return;
        }
        catch (Exception problem) when (problem is InvalidOperationException or ArgumentException) { } // something on the way isn't there
        Console.Error.WriteLine($"{way} did not appear in this game; --game chooses another one.");
    }

    bool Begins(string way)
    {
        if (Ways.WindowAt(way) is { } window) return StepUntil(() => Ways.IsOpen(Stage, window), Patience);
        Step(Soon);
        return StepUntil(() => !Ways.SomebodyComes(Stage), Patience);
    }

    bool StepUntil(Func<bool> isSo, float patience)
    {
        for (var left = patience; left > 0 && !isSo(); left -= Frame) session.Step(Frame);
        return isSo();
    }

    /// <summary>Nobody has to know in which folder "ExitPanel" lies.</summary>
    static LayoutFile? FileOf(string name)
    {
        var file = name[(name.LastIndexOf('/') + 1)..] + ".xml";
        return LayoutFiles.All.FirstOrDefault(layout => layout.FileName.Equals(file, StringComparison.OrdinalIgnoreCase));
    }

    SceneObject? MakeByFileName(string name) => FileOf(name) is { } layout ? Stage.Resources.Make(layout.Path) : null;

    SceneObject MakeModel(string name)
    {
        if (!session.KnowsModel(name)) throw new FormatException($"Nothing is called \"{name}\": no scene, panel, prefab, model or person.");
        var thing = new SceneObject(name, stage: Stage);
        if (name.StartsWith("p.")) thing.Add(new Figure { look = name });
        else thing.Add(new Model { use = name });
        return thing;
    }

    void AddEye(SceneObject thing, float wide)
    {
        var aspect = Stage.Screen.Aspect;
        var distance = wide / aspect / 2 / MathF.Tan(FieldOfView * MathF.PI / 360);
        var middle = thing.WorldPosition + new Vector3(0, wide * .2f, 0);
        var eye = new SceneObject("eye", stage: Stage) { Position = middle - new Vector3(0, 0, distance) };
        eye.Add(new Eye { fieldOfView = FieldOfView });
        new SceneObject("sky", stage: Stage).Add<Sky>();
    }
}
