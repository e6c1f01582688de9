using System.Numerics;
using Lamplight.Engine.Input;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// A few words beside the widget on which the mouse has come to rest, or a finger (<see cref="Widget.tip"/>). They go when
/// it is left or pressed. A finger that has held on to read hasn't tapped.
/// </summary>
public sealed class Tips(Stage stage) : IStagePart
{
    const float MouseRests = .45f, FingerRests = .6f, ReasonStays = 2.5f, Still = 2;
    const float FontSize = 25, MostWidth = 440, Gap = 10, Edge = 10;
    /// <summary>What is higher has its words beside the pointer.</summary>
    const float High = 240;
    static readonly Vector2 Border = new(18, 12);

    enum Reading { NotYet, Now, Over }

    Frame? plate;
    Label? words;

    Widget? under;
    Reading reading;
    Vector2 pointer;
    float restsSince, toldUntil;

    /// <summary>The widget whose words can be read just now.</summary>
    public Widget? Explained => plate.Exists() && plate.Active ? under : null;

    /// <summary>Says it at once, such as why a button can't be used.</summary>
    public void Tell(Widget widget)
    {
        (under, toldUntil) = (widget, stage.Clock.RealNow + ReasonStays);
        Refresh();
    }

    void IStagePart.Step(Stage _, FramePhase phase)
    {
        if (phase == FramePhase.End) Refresh();
    }

    void Refresh()
    {
        Watch(stage.Input, stage.Clock.RealNow);
        if (reading == Reading.Now && under.Exists() && stage.Widgets.PlaceOf(under) is { } place && under.Explanation is { Length: > 0 } text)
            Show(text, place);
        else if (plate.Exists()) plate.Active = false;
    }

    void Watch(InputState input, float now)
    {
        if (now < toldUntil)
        {
            reading = Reading.Now;
            return;
        }
        var widget = input.HasMouse || input.IsPressed ? Find(input.Pointer) : null;
        if (widget != under) (under, reading, restsSince) = (widget, Reading.NotYet, now);
        else if (Vector2.Distance(pointer, input.Pointer) > Still) restsSince = now;
        pointer = input.Pointer;

        var touch = input.Touch;
        if (touch is { Phase: TouchPhase.Began }) (reading, restsSince) = (reading == Reading.NotYet ? Reading.NotYet : Reading.Over, now);
        else if (touch is { IsOver: true } || toldUntil > 0) reading = Reading.Over;
        else if (reading == Reading.NotYet && now - restsSince >= (touch == null ? MouseRests : FingerRests)
            && (touch == null || WidgetPointing.Forget(touch)))
        {
            reading = Reading.Now;
        }
        toldUntil = 0;
    }

    Widget? Find(Vector2 at) =>
        stage.Widgets.FindTopmost(at, widget => widget.CatchesTaps || widget.IsExplained) is { IsExplained: true } widget ? widget : null;

    void Show(string text, PlacedWidget place)
    {
        if (!plate.Exists()) Make();
        plate!.Active = true;
        words!.text = text;
        var size = words.TextSize;
        plate.size = size + 2 * Border;
        words.At = new Vector2((words.size.X - size.X) / 2, 0);
        plate.At = PlaceFor(plate.size / 2, place);
        stage.Widgets.Refresh();
    }

    /// <summary>Over the widget, or under it where the screen ends, and never across an edge.</summary>
    Vector2 PlaceFor(Vector2 half, PlacedWidget of)
    {
        var (middle, reach) = of.Size.Y > High ? (pointer, Gap) : (of.Middle, of.Size.Y / 2);
        var most = stage.Screen.Size / 2 - half - new Vector2(Edge);
        var y = middle.Y + reach + Gap + half.Y;
        if (y > most.Y) y = middle.Y - reach - Gap - half.Y;
        return Vector2.Clamp(new Vector2(middle.X, y), -most, most);
    }

    void Make()
    {
        var thing = new SceneObject("Tip", stage: stage) { Survives = true };
        plate = thing.Add<Frame>();
        (plate.style, plate.catches, plate.depth) = ("tooltip", false, int.MaxValue);
        words = new SceneObject("words", thing).Add<Label>();
        (words.fontSize, words.size, words.fit, words.align) = (FontSize, new Vector2(MostWidth, 0), Fit.Wrap, Align.Left);
    }
}
