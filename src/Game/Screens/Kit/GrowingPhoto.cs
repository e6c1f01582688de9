namespace Lamplight.Game.Screens;

/// <summary>
/// The photograph at the top of a window. Where a second column stands beside it and is longer than the first, it grows
/// into the room that would be left empty.
/// </summary>
public sealed class GrowingPhoto : Script
{
    const float Most = 480;

    /// <summary>Higher by so much than in one column.</summary>
    public float Growth { get; private set; }

    internal void Fill(Grid column)
    {
        var growth = column.IsFolded ? Math.Clamp(Growth + column.Hole, 0, Most) : 0;
        if (MathF.Abs(growth - Growth) < 1) return;
        if (Object.Parent?.Get<Widget>() is { } top) Stretch(top, growth - Growth);
        Growth = growth;
        column.FitHeight();
    }

    /// <summary>What stands above or below the middle keeps its distance from the edge.</summary>
    void Stretch(Widget whole, float by)
    {
        whole.size.Y += by;
        foreach (var part in whole.Object.Children.Select(child => child.Get<Widget>()).OfType<Widget>())
            if (part.Object == Object) Stretch(part, by);
            else part.At += new Vector2(0, MathF.Sign(part.At.Y) * by / 2);
    }
}
