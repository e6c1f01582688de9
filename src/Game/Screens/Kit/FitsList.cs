namespace Lamplight.Game.Screens;

/// <summary>A list that is only as high as what stands in it, until it has to be scrolled; in a wide window, which is low, that is sooner.</summary>
public sealed class FitsList : Script
{
    const float PartInWide = .6f;

    public float least = 210, most = 1200;
    /// <summary>In the second column of a wide window, over which the room can be seen; otherwise as high as elsewhere.</summary>
    public float? mostBeside;

    protected override void LateUpdate() => Fit();

    /// <summary>At once, for whoever wants to scroll to something that has just grown.</summary>
    public void Fit()
    {
        var list = Get<ScrollView>()!;
        var limit = Object.Parent?.Get<Grid>()?.IsFolded == true ? mostBeside ?? most : most * float.Lerp(1, PartInWide, Stage.Screen.Breadth);
        list.size.Y = Math.Clamp(list.ContentLength, least, MathF.Max(least, limit));
    }
}
