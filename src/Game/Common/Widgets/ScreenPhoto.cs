namespace Lamplight.Game.Common;

/// <summary>
/// A photograph behind a whole panel, taken for the shape of the window: "handbook" shows photo/tall/handbook or
/// photo/wide/handbook. One metre of its models is 100 units of the interface, so what lies on it finds its place.
/// </summary>
public sealed class ScreenPhoto : Script
{
    public string photo = "";

    protected override void OnEnable() => Choose();
    protected override void LateUpdate() => Choose();

    void Choose()
    {
        var picture = Get<Sprite>()!;
        var isWide = Stage.Screen.Breadth >= 1;
        picture.sprite = (isWide ? "photo/wide/" : "photo/tall/") + photo;
        picture.size = isWide ? new(1920, 1080) : new(1080, 1920);
    }
}
