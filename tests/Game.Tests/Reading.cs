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
}
