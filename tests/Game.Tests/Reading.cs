namespace Lamplight.Game.Tests;

/// <summary>Looks for words that players can't read: shrunk to a few pixels in a small window, or larger than their place.</summary>
static class Reading
{
    /// <summary>In units of the interface; half as many pixels in a window of 540 x 960.</summary>
    const float Smallest = 18;

    public static IEnumerable<string> Problems(SceneObject panel) =>
        from label in panel.All<Label>()
        where label.Object.IsShown && label.Shown != "" && label.size.X > 0
        let letters = label.Laid.FontSize * label.Object.WorldScale.X
        let isTooLarge = label.TextSize.X > label.size.X + 2 || label.size.Y > 0 && label.TextSize.Y > label.size.Y * 1.25f
        where letters is > 0 and < Smallest || isTooLarge // what is just growing out of nothing is read later
        select $"{label.Object.Path}: \"{label.Shown}\" {(isTooLarge ? "is larger than its place" : $"stands there in size {letters:0}")}";

    /// <summary>Words drawn smaller than so many pixels. What a window shrinks shrinks with it.</summary>
    public static IEnumerable<string> SmallerThan(float pixels, SceneObject panel) =>
        from label in panel.All<Label>()
        where label.Object.IsShown && label.Shown != ""
        let letters = label.Laid.FontSize * label.Object.WorldScale.X * panel.Stage.Screen.UiScale
        where letters > .5f && letters < pixels - .05f // what is just growing out of nothing is read later
        select $"{label.Object.Path}: \"{label.Shown}\" stands there {letters:0.0} pixels high";

    /// <summary>Words of one window that run into each other. On the main display they may: people walk past one another.</summary>
    public static IEnumerable<string> Collisions(SceneObject panel)
    {
        if (panel.Get<MainUIPanel>() != null) yield break;
        var words = new List<(Label Label, Area At)>();
        var frames = new List<(Area At, int Over)>(); // over so many of the words
        foreach (var place in panel.Stage.Widgets.Placed)
            if (place is { Widget: Frame, Alpha: > .5f }) frames.Add((Area.Around(place.Middle, place.Size), words.Count));
            else if (place is { Widget: Label { Shown: not "" } label, Alpha: > .5f, Turn: 0 } && label.Object.IsIn(panel)
                && place.Clip.Contains(place.Middle))
                words.Add((label, new Area(CornerOf(label, place, -1), CornerOf(label, place, 1))));
        for (var i = 0; i < words.Count; i++)
            for (var j = 0; j < i; j++)
            {
                var (one, other) = (words[i], words[j]);
                var common = one.At.Within(other.At);
                if (common.IsEmpty || common.Size.X <= 4 || common.Size.Y <= 6) continue;
                if (frames.Exists(frame => frame.Over > j && frame.Over <= i && frame.At.Within(common) == common)) continue;
                yield return $"{one.Label.Object.Path}: \"{one.Label.Shown}\" runs into \"{other.Label.Shown}\"";
            }
    }

    /// <summary>The lower left one (-1) or the upper right one (1) of the letters themselves.</summary>
    static Vector2 CornerOf(Label label, PlacedWidget place, int side)
    {
        var (letters, gap) = (label.TextSize * place.Scale, label.lineHeight - 1);
        letters.Y -= gap * label.Laid.FontSize * place.Scale.Y;
        var free = Vector2.Max(default, place.Size - letters) / 2;
        var shift = label.align switch { Align.Left => -free.X, Align.Right => free.X, _ => 0 };
        return place.Middle + new Vector2(shift, label.top ? free.Y : 0) + side * letters / 2;
    }
}
