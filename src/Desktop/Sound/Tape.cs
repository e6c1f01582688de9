using System.Collections;

namespace Lamplight.Desktop.Sound;

/// <summary>A finished sound. It is kept at 16 bits, as on a disc: a game holds many minutes of them.</summary>
public sealed class Tape : IReadOnlyList<float>
{
    const float Whole = short.MaxValue;

    readonly short[] samples;

    public Tape(float[] samples)
    {
        this.samples = new short[samples.Length];
        for (var i = 0; i < samples.Length; i++) this.samples[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * Whole);
    }

    public int Count => samples.Length;
    public float this[int index] => samples[index] / Whole;

    public IEnumerator<float> GetEnumerator() => samples.Select(sample => sample / Whole).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
