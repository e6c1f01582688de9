namespace Lamplight.Game.Common;

/// <summary>
/// Lies over a page that comes up by itself, and keeps the first taps off it, also those of the right mouse button: they were meant for
/// what could be seen there before.
/// </summary>
public sealed class EarlyTaps : Widget
{
    const float Lasts = 1; // real seconds

    float shownAt;

    public override bool CatchesTaps => Clock.RealNow < shownAt + Lasts;

    protected override void OnEnable()
    {
        base.OnEnable();
        (shownAt, Back) = (Clock.RealNow, () => { });
    }

    protected override void Update()
    {
        if (!CatchesTaps) Back = null;
    }
}
