namespace Lamplight.Game.Screens;

/// <summary>A list that is only as high as what stands in it, until it has to be scrolled.</summary>
public sealed class FitsList : Script
{
    public float least = 210, most = 1200;

    protected override void LateUpdate()
    {
        var list = Get<ScrollView>()!;
        list.size.Y = Math.Clamp(list.ContentLength, least, most);
    }
}
