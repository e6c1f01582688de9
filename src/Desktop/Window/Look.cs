using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Input;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.Window;

/// <summary>Puts one scene, prefab, panel, model or person on the stage, lets it run for a moment and saves a picture of it.</summary>
public sealed class Look(Session session)
{
    const float Frame = 1 / 30f, FieldOfView = 20;
    const string Landed = "beginFlow"; // the lessons of the game that are over

    static readonly Dictionary<string, string> Scenes = new(StringComparer.OrdinalIgnoreCase) { ["Start"] = "starGame", ["Home"] = "game" };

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
        session.Step(Frame);
        Stage.Screen.Orientation = Orientation.Any;
        Show(Scenes.GetValueOrDefault(name, name), wide);
        for (var left = wait; left > 0; left -= Frame) session.Step(Frame);
    }

    void Show(string name, float wide)
    {
        if (Stage.Resources.Has("scenes/" + name))
        {
            LoadScene(name);
            return;
        }
        var situation = File.Exists(name) ? name : ContentFolder.File("..", "tests", "Game.Tests", "Situations", name + ".xml");
        if (File.Exists(situation))
        {
            Stage.Resources.Add(name, File.ReadAllText(situation));
            if (Stage.Resources.SceneOf(name) is { } scene) LoadScene(scene);
            session.Step(Frame);
        }
        var thing = Stage.Resources.Make(name) ?? MakeByFileName(name) ?? MakeModel(name);
        // A panel hides itself until the game opens it.
        thing.Active = true;
        if (thing.Find("view") is { } view) view.Active = true;
        foreach (var sample in thing.All<IHasSample>().ToArray())
            if (((Script)sample).Object.Parent?.GetAbove<IHasSample>() == null) sample.ShowSample(); // a panel fills its own cells
        if (!Stage.Shown.Of<Eye>().Any()) AddEye(thing, wide);
    }

    /// <summary>Who looks at the bunker doesn't want to land there first.</summary>
    void LoadScene(string name)
    {
        if (!Stage.Store.Has(Landed)) Stage.Store.Set(Landed, "dropFromRocket");
        Stage.Scenes.Load(name);
    }

    /// <summary>Nobody has to know in which folder "ExitPanel" lies.</summary>
    SceneObject? MakeByFileName(string name)
    {
        var file = name[(name.LastIndexOf('/') + 1)..] + ".xml";
        var layout = LayoutFiles.All.FirstOrDefault(layout => layout.FileName.Equals(file, StringComparison.OrdinalIgnoreCase));
        return layout == null ? null : Stage.Resources.Make(layout.Path);
    }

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
