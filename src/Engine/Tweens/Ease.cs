/*
 * Maps the part of a tween's time that has passed to the part of the way to show. Tween.Step asks
 * At only for parts below 1, since Tween.Finish shows the end as exactly 1 without a curve. The
 * back and elastic curves leave the range from 0 to 1 on their way.
 */
namespace Lamplight.Engine.Tweens;

/// <summary>How a movement gathers speed and comes to rest.</summary>
public enum Ease
{
    Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic,
    OutCirc, OutExpo, InBack, OutBack, OutElastic, OutBounce,
}

public static class Easing
{
    /// <summary>
    /// Sets how far the back curves swing out: at t = .5 InBack gives about -.088 and OutBack about
    /// 1.088.
    /// </summary>
    const float Overshoot = 1.70158f;

    /// <summary>How far the movement has come when this part of its time is over; both from 0 to 1.</summary>
    public static float At(this Ease ease, float t)
    {
        var left = 1 - t;
        // OutExpo needs its own end, since 1 - 2^-10 is only about .999. Linear has no arm and
        // takes the last one.
        return ease switch
        {
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
            Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
            Ease.InQuad => t * t,
            Ease.OutQuad => 1 - left * left,
            Ease.InOutQuad => t < .5f ? 2 * t * t : 1 - 2 * left * left,
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1 - left * left * left,
            Ease.InOutCubic => t < .5f ? 4 * t * t * t : 1 - 4 * left * left * left,
            Ease.OutCirc => MathF.Sqrt(1 - left * left),
            Ease.OutExpo => t >= 1 ? 1 : 1 - MathF.Pow(2, -10 * t),
            Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
            Ease.OutBack => 1 - left * left * ((Overshoot + 1) * left - Overshoot),
            Ease.OutElastic => t is <= 0 or >= 1 ? t : 1 + MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - .75f) * MathF.Tau / 3),
            Ease.OutBounce => Bounce(t),
            _ => t,
        };
    }

    /// <summary>
    /// Pieces of one parabola, each raised so that neighbours meet at 1: at t = 1 / 2.75 the first
    /// gives 1, and the second .25 + .75.
    /// </summary>
    static float Bounce(float t)
    {
        const float height = 7.5625f, length = 2.75f;
        return t switch
        {
            < 1 / length => height * t * t,
            < 2 / length => height * Square(t - 1.5f / length) + .75f,
            < 2.5f / length => height * Square(t - 2.25f / length) + .9375f,
            _ => height * Square(t - 2.625f / length) + .984375f,
        };

        static float Square(float x) => x * x;
    }
}
