using System.Collections;
using System.Numerics;

namespace Lamplight.Desktop.Sound;

/// <summary>
/// A finished sound. It is kept at 16 bits, as on a disc: a game holds many minutes of them. Music and places have nothing as
/// bright as a shot, so half as many samples a second do.
/// </summary>
public sealed class Tape : IReadOnlyList<float>
{
    const float Whole = short.MaxValue;
    const int Before = 1, After = 2; // samples beyond both ends, for whoever reads between them

    readonly short[][] channels;
    readonly int later; // samples by which the second ear is behind

    /// <summary>How many of its samples pass for one of the loudspeakers'.</summary>
    public double Speed { get; }
    public int Count { get; }
    public float this[int index] => channels[0][index + Before] / Whole;

    /// <param name="goesRound">A loop with one side is heard by the second ear half a round later, and so it is all around.</param>
    public Tape(float[][] channels, int rate = Synthesiser.Rate, bool goesRound = false)
    {
        (Count, Speed) = (channels[0].Length, (double)rate / Synthesiser.Rate);
        later = goesRound && channels.Length == 1 ? Count / 2 : 0;
        this.channels = [.. channels.Select(samples => Pack(samples, goesRound))];
    }

    static short[] Pack(float[] samples, bool goesRound)
    {
        var packed = new short[samples.Length + Before + After];
        for (var i = 0; i < packed.Length; i++)
        {
            var from = i - Before;
            if (goesRound) from = (from + samples.Length) % samples.Length;
            if (from >= 0 && from < samples.Length) packed[i] = (short)MathF.Round(Math.Clamp(samples[from], -1, 1) * Whole);
        }
        return packed;
    }

    /// <summary>What both ears hear from a place between two samples on, left and right. Behind the end it begins anew.</summary>
    /// <param name="speed">So many of its samples pass for each that is wanted.</param>
    /// <param name="fullness">How much is heard of those who only join in, from 0 to 1.</param>
    public void Read(double place, double speed, float fullness, Span<Vector2> heard)
    {
        heard.Clear();
        Add(channels[0], channels[channels.Length > 1 ? 1 : 0], place, speed, 1, heard);
        if (channels.Length == 4 && fullness > 0) Add(channels[2], channels[3], place, speed, fullness, heard);
    }

    void Add(short[] left, short[] right, double place, double speed, float loudness, Span<Vector2> sum)
    {
        loudness /= Whole;
        foreach (ref var sample in sum)
        {
            var index = (int)place;
            var part = (float)(place - index);
            var second = index + later < Count ? index + later : index + later - Count;
            sample += new Vector2(Between(left.AsSpan(index, 4), part), Between(right.AsSpan(second, 4), part)) * loudness;
            place += speed;
            if (place >= Count) place -= Count;
        }
    }

    /// <summary>A curve through four neighbours; a straight line between two would hiss.</summary>
    static float Between(ReadOnlySpan<short> near, float part)
    {
        float a = near[0], b = near[1], c = near[2], d = near[3];
        return part == 0 ? b : b + .5f * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
    }

    public IEnumerator<float> GetEnumerator() => Enumerable.Range(0, Count).Select(index => this[index]).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
