namespace Lamplight.Desktop.Sound;

/// <summary>How loud samples are to an ear, which hears little of the deep and much of the bright.</summary>
public static class Loudness
{
    const float Silence = 1e-9f, HighestPeak = .7f;
    /// <summary>Seconds over which an ear adds up what it hears.</summary>
    const float Moment = .2f;

    /// <summary>Makes the samples louder or softer until they are as loud as this, or until their tips would crack.</summary>
    public static void Set(float[] samples, float decibels, bool onAverage)
    {
        var factor = MathF.Pow(10, (decibels - Of(samples, onAverage)) / 20);
        factor = MathF.Min(factor, HighestPeak / MathF.Max(Silence, samples.Max(MathF.Abs)));
        foreach (ref var sample in samples.AsSpan()) sample *= factor;
    }

    /// <summary>Decibels of the loudest moment, or of all of it on average.</summary>
    public static float Of(float[] samples, bool onAverage)
    {
        var energy = new float[samples.Length];
        Filter deep = new(ring: .3f), bright = new(ring: .1f);
        for (var i = 0; i < samples.Length; i++)
        {
            var heard = deep.High(samples[i], 120);
            heard += .6f * bright.High(heard, 1500);
            energy[i] = heard * heard;
        }
        return 10 * MathF.Log10(MathF.Max(Silence, onAverage ? energy.Average() : Loudest(energy, (int)(Moment * Synthesiser.Rate))));
    }

    static float Loudest(float[] energy, int moment)
    {
        double sum = 0, most = 0;
        for (var i = 0; i < energy.Length; i++)
        {
            sum += energy[i];
            if (i >= moment) sum -= energy[i - moment];
            most = Math.Max(most, sum);
        }
        return (float)(most / moment);
    }
}
