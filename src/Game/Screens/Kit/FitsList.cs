namespace Lamplight.Game.Screens;

/// <summary>A list that is only as high as what stands in it, until it has to be scrolled; in a wide window, which is low, that is sooner.</summary>
public sealed class FitsList : Script
{
    const float PartInWide = .6f;

    public float least = 210, most = 1200;

    protected override void LateUpdate() => Fit();

    /// <summary>At once, for whoever wants to scroll to something that has just grown.</summary>
    public void Fit()
    {
        var list = Get<ScrollView>()!;
        var part = Object.Parent?.Get<Grid>()?.IsFolded == true ? 1 : float.Lerp(1, PartInWide, Stage.Screen.Breadth);
        list.size.Y = Math.Clamp(list.ContentLength, least, MathF.Max(least, most * part));
    }
}
