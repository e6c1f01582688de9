namespace Lamplight.Game.Common;

/// <summary>
/// Lies over a page that comes up by itself, and keeps the first taps off it: they were meant for what could be seen there before.
/// </summary>
public sealed class EarlyTaps : Widget
{
    const float Lasts = 1; // real seconds

    float shownAt;

    public override bool CatchesTaps => Clock.RealNow < shownAt + Lasts;

    protected override void OnEnable()
    {
        base.OnEnable();
        shownAt = Clock.RealNow;
    }
}
