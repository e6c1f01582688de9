/*
 * Turns each deed into pointer, wheel or key input on the stage, or into a direct call, and lets
 * time pass by calling step, thirty times for each second played. Do picks the action and ends
 * with one more step, so that the game has answered before the next deed looks at it. Names are
 * looked up by Find only when their deed is reached, among what is shown at that moment. Mistakes
 * in a deed become a FormatException that names its place: it ends Play, while PlayTyped writes it
 * out and reads on.
 */
using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Input;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Widgets;
using Lamplight.Game.Platform;

namespace Lamplight.Desktop.Window;

/// <summary>Plays a list of taps as a player would, with or without a window.</summary>
/// <param name="step">Lets so many seconds pass on the stage.</param>
/// <param name="mark">Keeps the present moment under a name.</param>
public sealed class TapPlayer(Stage stage, Action<float> step, Action<string> mark)
{
    /// <summary>
    /// Both in seconds: what one step lets pass, and how long "until" waits when its line gives no
    /// limit.
    /// </summary>
    const float Frame = 1 / 30f, Patience = 30;

    public void Play(IEnumerable<Deed> deeds)
    {
        foreach (var deed in deeds) Do(deed);
    }

    /// <summary>Plays each line as soon as it is typed, and says when it is done. A mistake ends nothing.</summary>
    public void PlayTyped(TextReader lines, TextWriter answers)
    {
        while (lines.ReadLine() is { } line)
        {
            try
            {
                // Lines are parsed while Play runs through them, so mistakes in reading and in
                // doing both end in the catch below. An empty line or a remark yields no deed and
                // is still answered with "done".
                Play(TapList.Read("typed", [line]));
                answers.WriteLine("done");
            }
            catch (FormatException problem) { answers.WriteLine(problem.Message); }
        }
    }

    void Do(Deed deed)
    {
        switch (deed.Name)
        {
            // Must stand before the plain "tap", which would take the number for a name. A single
            // number is no point, so "tap 540" looks for something called 540.
            case "tap" when deed.HasPoint: stage.Tap(PointOf(deed, 0)); break;
            case "tap": Tap(deed); break;
            case "rest": Rest(deed); break;
            case "drag": Drag(PointOf(deed, 0), PointOf(deed, 2), deed.Number(4, .3f)); break;
            case "wheel":
                stage.Input.PointAt(stage.Screen.ToPixels(PointOf(deed, 0)));
                stage.Input.Wheel(deed.Number(2));
                break;
            case "wait": Run(deed.Number(0)); break;
            case "key": Press(deed); break;
            case "type": stage.Input.Type(deed.Text); break;
            case "mark": mark(deed.Text); break;
            case "until": WaitFor(deed); break;
            case "set": Set(deed); break;
            case "look": Go(deed); break;
        }
        step(Frame);
    }

    void Run(float seconds)
    {
        // A begun frame counts as a whole one: .05 seconds give two steps, and Do adds a third.
        // Zero or less gives none here.
        for (var left = seconds; left > 0; left -= Frame) step(Frame);
    }

    void Tap(Deed deed)
    {
        var thing = Find(deed.Text) ?? throw new FormatException($"{deed.Place}: nothing called \"{deed.Text}\" is shown.");
        // The stage's refusal is turned into a FormatException, the only kind that PlayTyped
        // survives.
        try { stage.Tap(thing); }
        catch (InvalidOperationException problem) { throw new FormatException($"{deed.Place}: {problem.Message}"); }
    }

    void Rest(Deed deed)
    {
        // A named thing must be a widget that has a place; its middle is in the same units that
        // PointOf gives.
        var at = deed.HasPoint ? PointOf(deed, 0)
            : Find(deed.Text)?.Get<Widget>() is { } widget && stage.Widgets.PlaceOf(widget) is { } place ? place.Middle
            : throw new FormatException($"{deed.Place}: no widget called \"{deed.Text}\" is shown.");
        stage.Input.PointAt(stage.Screen.ToPixels(at));
        Run(.6f);
    }

    void Set(Deed deed)
    {
        // Without a second word the field is set to "true".
        try { LiveFields.Set(stage, deed.Text, deed.Words.ElementAtOrDefault(1) ?? "true"); }
        catch (FormatException problem) { throw new FormatException($"{deed.Place}: {problem.Message}"); }
    }

    static void Go(Deed deed)
    {
        try { Ways.Take(deed.Text); }
        catch (Exception problem) when (problem is InvalidOperationException or ArgumentException) { throw new FormatException($"{deed.Place}: {problem.Message}"); }
    }

    void Drag(Vector2 from, Vector2 to, float seconds)
    {
        var screen = stage.Screen;
        stage.Input.Press(screen.ToPixels(from));
        // Parts of a frame are cut off: .25 seconds make 7 steps, not 7.5. At least one is needed,
        // or a drag of no length in time would be released without having moved.
        var steps = Math.Max(1, (int)(seconds / Frame));
        for (var done = 1; done <= steps; done++)
        {
            step(Frame);
            stage.Input.Move(screen.ToPixels(Vector2.Lerp(from, to, (float)done / steps)));
        }
        // The end point gets a frame of its own before the release.
        step(Frame);
        stage.Input.Release(screen.ToPixels(to));
    }

    void Press(Deed deed)
    {
        if (!Enum.TryParse<Key>(deed.Text, ignoreCase: true, out var key))
            throw new FormatException($"{deed.Place}: no key is called \"{deed.Text}\".");
        stage.Input.KeyDown(key);
        // Between down and up a frame must pass, so that the game runs once with the key held.
        step(Frame);
        stage.Input.KeyUp(key);
    }

    void WaitFor(Deed deed)
    {
        var limit = deed.Number(1, Patience);
        // Looks before it waits, so something already shown costs no time. Waiting is counted in
        // played frames, not by a clock.
        for (var waited = 0f; Find(deed.Text) == null; waited += Frame)
        {
            if (waited > limit)
            {
                // Comes before the exception, which leaves the method and points to this very
                // mark.
                mark("gave-up");
                throw new FormatException($"{deed.Place}: \"{deed.Text}\" was not shown within {limit} seconds; gave-up.png shows what was.");
            }
            step(Frame);
        }
    }

    /// <summary>Something that can be seen and whose path ends so; the topmost when there are several.</summary>
    SceneObject? Find(string path)
    {
        // The end of a path matches only from a slash on: "view/close" finds "Shop/view/close" but
        // not "Shop/preview/close".
        var found = stage.Objects.All.Where(thing =>
            thing.IsShown && (thing.Path == path || thing.Path.EndsWith("/" + path, StringComparison.Ordinal)) && !IsFadedOut(thing));
        // Widgets come before other things. The sort is stable, so among equals the first in the
        // stage's own order is taken.
        return found.OrderByDescending(thing => thing.Get<Widget>() != null).FirstOrDefault();
    }

    /// <summary>A menu that only begins to appear can't be tapped by a player either.</summary>
    bool IsFadedOut(SceneObject thing) => thing.Get<Widget>() is { } widget && stage.Widgets.PlaceOf(widget) is { Alpha: 0 };

    /// <summary>From the picture's upper left corner, 1080 wide, to the interface's units.</summary>
    Vector2 PointOf(Deed deed, int word)
    {
        // The interface counts from the middle with y upwards. On a screen of 1080 by 1920 the
        // point 540 900 becomes (0, 60).
        var size = stage.Screen.Size;
        return new Vector2(deed.Number(word) - size.X / 2, size.Y / 2 - deed.Number(word + 1));
    }
}
