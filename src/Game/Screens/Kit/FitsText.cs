namespace Lamplight.Game.Screens;

/// <summary>A plate that is as high as the words on it, which have no height of their own, and never lower than in the layout.</summary>
public sealed class FitsText : Script
{
    const float Margin = 12;

    public Label words = null!;

    float least;

    protected override void Awake() => least = Get<Widget>()!.size.Y;

    protected override void LateUpdate() => Get<Widget>()!.size.Y = MathF.Max(least, words.TextSize.Y + 2 * Margin);
}
