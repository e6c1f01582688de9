namespace Lamplight.Game.Common;

/// <summary>A tap is one piece; whoever goes on holding the button takes more and more at a time.</summary>
public struct Handful()
{
    const float SameHold = .35f;
    const int OneByOne = 4, Steps = 20;

    float last = float.NegativeInfinity;
    int held;

    public int Next(int whole)
    {
        var now = Stage.Current.Clock.RealNow;
        (held, last) = (now - last < SameHold ? held + 1 : 0, now);
        return held < OneByOne ? 1 : Math.Max(1, whole / Steps);
    }
}
