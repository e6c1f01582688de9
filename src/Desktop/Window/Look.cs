using Lamplight.Engine;

namespace Lamplight.Desktop.Window;

/// <summary>Puts one scene, prefab or panel on the stage, lets it run for a moment and saves a picture of it.</summary>
public sealed class Look(Session session)
{
    const float Frame = 1 / 30f;

    public void Save(string name, float wait, string file)
    {
        Show(session.Stage, name);
        for (var left = wait; left > 0; left -= Frame) session.Step(Frame);
        session.Draw(file);
        foreach (var line in session.Stage.Log.Lines) Console.Error.WriteLine(line);
        foreach (var missing in session.Pictures.Missing) Console.Error.WriteLine($"No picture \"{missing}\"");
    }

    static void Show(Stage stage, string name)
    {
        if (stage.Resources.Make(name) == null)
            throw new FormatException($"There is no scene, prefab or panel \"{name}\".");
    }
}
