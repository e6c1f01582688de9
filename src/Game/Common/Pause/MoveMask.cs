namespace Lamplight.Game.Common;

/// <summary>The dark bars above and below while a scene is played. As long as they are in, taps on the bunker do nothing.</summary>
public sealed class MoveMask : Manager<MoveMask>
{
    const float SlideSeconds = 1, PartOfScreen = .12f;

    public Anchor maskUp = null!, maskDown = null!;
    public bool inShow;

    Tween? slide;
    float part; // how far they are in, from 0 to 1

    protected override void Start() => ShowMask(false);

    public void FlashData(bool inShow)
    {
        this.inShow = inShow;
        slide?.Stop();
        maskUp.Object.Active = maskDown.Object.Active = true;
        slide = this.Count(part, inShow ? 1 : 0, SlideSeconds, Place).Then(() => ShowMask(inShow));
    }

    /// <summary>At once, and without a word about taps.</summary>
    public void ShowMask(bool show)
    {
        slide?.Stop();
        maskUp.Object.Active = maskDown.Object.Active = show;
        Place(show ? 1 : 0);
    }

    void Place(float part)
    {
        this.part = part;
        var height = maskUp.Get<Widget>()!.size.Y;
        maskUp.offset.Y = height / 2 - MathF.Min(height, PartOfScreen * Stage.Screen.Height) * part;
        maskDown.offset.Y = -maskUp.offset.Y;
    }
}
