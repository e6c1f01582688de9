namespace Lamplight.Game.Flow;

/// <summary>A light that isn't quite steady: its widget grows brighter and darker between two opacities.</summary>
public sealed class Flicker : Script
{
    public float from = .6f, to = 1;
    /// <summary>How many times a second it changes its mind.</summary>
    public float rate = 6;

    float last, next, part;

    protected override void Awake() => last = next = to;

    protected override void Update()
    {
        part += Clock.RealDelta * rate;
        if (part >= 1) (last, next, part) = (next, Chance.Range(from, to), 0);
        Get<Widget>()!.alpha = float.Lerp(last, next, part);
    }
}
