/*
 * Keeps the memory of one stream of samples in first and second; Low and High both advance it, so
 * each sample needs just one call, on the same instance.
 */
namespace Lamplight.Desktop.Sound;

/// <summary>Lets low or high tones through; stable at every pitch.</summary>
struct Filter(float ring, int rate)
{
    readonly float damping = 2 - 1.9f * Math.Clamp(ring, 0, 1);
    float first, second;
    float knownEdge, steep;

    public float Low(float value, float edge) => Step(value, edge).Low;
    public float High(float value, float edge) => Step(value, edge).High;

    (float Low, float High) Step(float value, float edge)
    {
        // The tangent is worked out anew only when the edge moves; the clamp keeps it finite.
        if (edge != knownEdge) (knownEdge, steep) = (edge, MathF.Tan(MathF.PI * Math.Clamp(edge / rate, .0002f, .45f)));
        var high = (value - (damping + steep) * first - second) / (1 + steep * (damping + steep));
        var band = first + steep * high;
        var low = second + steep * band;
        (first, second) = (band + steep * high, low + steep * band);
        return (low, high);
    }
}
