namespace Lamplight.Desktop.Sound;

/// <summary>How loud samples are to an ear, which hears little of the deep and much of the bright.</summary>
public static class Loudness
{
    const float Silence = 1e-9f, HighestPeak = .7f;
    /// <summary>Seconds over which an ear adds up what it hears.</summary>
    const float Moment = .2f;

    /// <summary>Makes all channels of a sound louder or softer until it is as loud as this, or until its tips would crack.</summary>
    /// <param name="onAverage">All of it counts, not only its loudest moment.</param>
    public static void Set(IReadOnlyList<float[]> channels, float decibels, bool onAverage, int rate)
    {
        var factor = MathF.Pow(10, (decibels - Of(channels, onAverage, rate)) / 20);
        factor = MathF.Min(factor, HighestPeak / MathF.Max(Silence, channels.Max(samples => samples.Max(MathF.Abs))));
        foreach (var samples in channels)
            foreach (ref var sample in samples.AsSpan()) sample *= factor;
    }

    /// <summary>Decibels at one ear; every second channel belongs to the other one.</summary>
    public static float Of(IReadOnlyList<float[]> channels, bool onAverage, int rate)
    {
        var energy = channels.Sum(samples => EnergyOf(samples, onAverage ? samples.Length : (int)(Moment * rate), rate));
        return 10 * MathF.Log10(MathF.Max(Silence, energy / Math.Min(2, channels.Count)));
    }

    /// <summary>The most that is heard within so many samples.</summary>
    static float EnergyOf(float[] samples, int moment, int rate)
    {
        var energy = new float[Math.Min(moment, samples.Length)]; // of the last moment, round and round
        Filter deep = new(ring: .3f, rate), bright = new(ring: .1f, rate);
        double sum = 0, most = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var heard = deep.High(samples[i], 120);
            heard += .6f * bright.High(heard, 1500);
            ref var known = ref energy[i % energy.Length];
            sum += heard * heard - known;
            known = heard * heard;
            most = Math.Max(most, sum);
        }
        return (float)(most / moment);
    }
}
