namespace Lamplight.Game.Screens;

/// <summary>A list that is only as high as what stands in it, until it has to be scrolled; in a wide window, which is low, that is sooner.</summary>
public sealed class FitsList : Script
{
    const float PartInWide = .6f;

    public float least = 210, most = 1200;
    /// <summary>The same in a wide window, if that part of it doesn't suit.</summary>
    public float? mostInWide;
    /// <summary>As high as ever since it was opened: whoever takes out one after the other finds the next one where it was.</summary>
    public bool keepsHeight;

    float longest;

    protected override void OnEnable() => longest = 0;

    protected override void LateUpdate() => Fit();

    /// <summary>At once, for whoever wants to scroll to something that has just grown.</summary>
    public void Fit()
    {
        var list = Get<ScrollView>()!;
        var isInSecondColumn = Object.Parent?.Get<Grid>()?.IsFolded == true;
        var inWide = mostInWide ?? (isInSecondColumn ? most : most * PartInWide);
        var limit = float.Lerp(most, inWide, Stage.Screen.Breadth);
        longest = keepsHeight ? MathF.Max(longest, list.ContentLength) : list.ContentLength;
        list.size.Y = Math.Clamp(longest, least, MathF.Max(least, limit));
    }
}
