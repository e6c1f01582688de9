using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Input;
using Lamplight.Engine.Widgets;

namespace Lamplight.Desktop.Window;

/// <summary>Plays a list of taps as a player would and saves a picture at each mark.</summary>
public sealed class TapPlayer(Session session, string folder)
{
    const float Frame = 1 / 30f, Patience = 30;

    Stage Stage => session.Stage;

    public void Play(IEnumerable<Deed> deeds)
    {
        foreach (var deed in deeds) Do(deed);
    }

    void Do(Deed deed)
    {
        switch (deed.Name)
        {
            case "tap" when deed.HasPoint: Stage.Tap(PointOf(deed, 0)); break;
            case "tap": Tap(deed); break;
            case "drag": Drag(PointOf(deed, 0), PointOf(deed, 2), deed.Number(4, .3f)); break;
            case "wheel":
                Stage.Input.PointAt(Stage.Screen.ToPixels(PointOf(deed, 0)));
                Stage.Input.Wheel(deed.Number(2));
                break;
            case "wait": Run(deed.Number(0)); break;
            case "key": Press(deed); break;
            case "type": Stage.Input.Type(deed.Text); break;
            case "mark": session.Save(Path.Combine(folder, deed.Text)); break;
            case "until": WaitFor(deed); break;
        }
        session.Step(Frame);
    }

    void Run(float seconds)
    {
        for (var left = seconds; left > 0; left -= Frame) session.Step(Frame);
    }

    void Tap(Deed deed)
    {
        var thing = Find(deed.Text) ?? throw new FormatException($"{deed.Place}: nothing called \"{deed.Text}\" is shown.");
        try { Stage.Tap(thing); }
        catch (InvalidOperationException problem) { throw new FormatException($"{deed.Place}: {problem.Message}"); }
    }

    void Drag(Vector2 from, Vector2 to, float seconds)
    {
        var screen = Stage.Screen;
        Stage.Input.Press(screen.ToPixels(from));
        var steps = Math.Max(1, (int)(seconds / Frame));
        for (var step = 1; step <= steps; step++)
        {
            session.Step(Frame);
            Stage.Input.Move(screen.ToPixels(Vector2.Lerp(from, to, (float)step / steps)));
        }
        session.Step(Frame);
        Stage.Input.Release(screen.ToPixels(to));
    }

    void Press(Deed deed)
    {
        if (!Enum.TryParse<Key>(deed.Text, ignoreCase: true, out var key)) throw new FormatException($"{deed.Place}: no key is called \"{deed.Text}\".");
        Stage.Input.KeyDown(key);
        session.Step(Frame);
        Stage.Input.KeyUp(key);
    }

    void WaitFor(Deed deed)
    {
        var limit = deed.Number(1, Patience);
        for (var waited = 0f; Find(deed.Text) == null; waited += Frame)
        {
            if (waited > limit)
            {
                session.Save(Path.Combine(folder, "gave-up"));
                throw new FormatException($"{deed.Place}: \"{deed.Text}\" was not shown within {limit} seconds; gave-up.png shows what was.");
            }
            session.Step(Frame);
        }
    }

    /// <summary>Something shown whose path ends so; the topmost when there are several.</summary>
    SceneObject? Find(string path)
    {
        var found = Stage.Objects.All.Where(thing => thing.IsShown && (thing.Path == path || thing.Path.EndsWith("/" + path, StringComparison.Ordinal)));
        return found.OrderByDescending(thing => thing.Get<Widget>() != null).FirstOrDefault();
    }

    /// <summary>From the picture's upper left corner, 1080 wide, to the interface's units.</summary>
    Vector2 PointOf(Deed deed, int word)
    {
        var size = Stage.Screen.Size;
        return new Vector2(deed.Number(word) - size.X / 2, size.Y / 2 - deed.Number(word + 1));
    }
}
