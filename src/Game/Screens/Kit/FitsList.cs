namespace Lamplight.Game.Screens;

/// <summary>A list that is only as high as what stands in it, until it has to be scrolled; in a wide window, which is low, that is sooner.</summary>
public sealed class FitsList : Script
{
    const float PartInWide = .6f;

    public float least = 210, most = 1200;
    /// <summary>The same in a wide window, if that part of it doesn't suit.</summary>
    public float? mostInWide;

    protected override void LateUpdate() => Fit();

    /// <summary>At once, for whoever wants to scroll to something that has just grown.</summary>
    public void Fit()
    {
        var list = Get<ScrollView>()!;
        var isInSecondColumn = Object.Parent?.Get<Grid>()?.IsFolded == true;
        var inWide = mostInWide ?? (isInSecondColumn ? most : most * PartInWide);
        var limit = float.Lerp(most, inWide, Stage.Screen.Breadth);
        list.size.Y = Math.Clamp(list.ContentLength, least, MathF.Max(least, limit));
    }
}
