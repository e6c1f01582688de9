using System.Numerics;
using System.Runtime.InteropServices;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// What was just hidden fades away for a moment on top of everything. It is only a picture: the widgets themselves are
/// gone at once, so nobody can tap them and whoever asks hears that they are hidden.
/// </summary>
public sealed class FadingWidgets(Stage stage)
{
    const float Sinks = 24;

    sealed record Fade(List<PlacedWidget> Widgets, float Begin, float Seconds);

    readonly List<Fade> fades = [];
    readonly List<PlacedWidget> placed = [];

    /// <summary>The lowest first, as they look in this frame.</summary>
    public ReadOnlySpan<PlacedWidget> Placed
    {
        get
        {
            placed.Clear();
            Forget();
            foreach (var fade in fades) Place(fade, (stage.Clock.RealNow - fade.Begin) / fade.Seconds);
            return CollectionsMarshal.AsSpan(placed);
        }
    }

    /// <summary>Hides an object and lets the picture of its widgets fade.</summary>
    public void Hide(SceneObject view, float seconds)
    {
        if (view.IsShown)
        {
            Forget(); // nobody else does while no picture is drawn
            var widgets = new List<PlacedWidget>();
            foreach (ref readonly var place in stage.Widgets.Placed)
                if (place.Widget.Object.IsIn(view)) widgets.Add(place);
            if (widgets.Count > 0) fades.Add(new Fade(widgets, stage.Clock.RealNow, seconds));
        }
        view.Active = false;
    }

    void Forget() => fades.RemoveAll(fade => stage.Clock.RealNow >= fade.Begin + fade.Seconds);

    void Place(Fade fade, float part)
    {
        foreach (var widget in fade.Widgets)
            placed.Add(widget with { Alpha = widget.Alpha * (1 - part), Middle = widget.Middle - new Vector2(0, Sinks * part) });
    }
}
