namespace Lamplight.Desktop.Sound;

/// <summary>Lets low or high tones through; stable at every pitch.</summary>
struct Filter(float ring)
{
    readonly float damping = 2 - 1.9f * Math.Clamp(ring, 0, 1);
    float first, second;

    public float Low(float value, float edge) => Step(value, edge).Low;
    public float High(float value, float edge) => Step(value, edge).High;

    (float Low, float High) Step(float value, float edge)
    {
        var g = MathF.Tan(MathF.PI * Math.Clamp(edge, 10, Synthesiser.Rate * .45f) / Synthesiser.Rate);
        var high = (value - (damping + g) * first - second) / (1 + g * (damping + g));
        var band = first + g * high;
        var low = second + g * band;
        (first, second) = (band + g * high, low + g * band);
        return (low, high);
    }
}
