namespace Lamplight.Desktop.Sound;

/// <summary>A sound that is being played. The game sets how loud, the sound card takes the samples.</summary>
public sealed class Voice(float[] samples, bool loop)
{
    double at;
    float left, right;

    public float Left { get; set; }
    public float Right { get; set; }
    public float Pitch { get; set; } = 1;
    public bool Paused { get; set; }
    public bool HasEnded { get; private set; }

    /// <summary>Adds its next samples, left and right by turns. Volumes glide, since a jump would crack.</summary>
    public void AddTo(Span<float> sum)
    {
        if (Paused || HasEnded) return;
        for (var i = 0; i < sum.Length; i += 2)
        {
            if (at >= samples.Length)
            {
                if (!loop)
                {
                    HasEnded = true;
                    return;
                }
                at -= samples.Length;
            }
            var index = (int)at;
            var next = index + 1 < samples.Length ? samples[index + 1] : loop ? samples[0] : 0;
            var value = samples[index] + (next - samples[index]) * (float)(at - index);
            left += (Left - left) * .002f;
            right += (Right - right) * .002f;
            sum[i] += value * left;
            sum[i + 1] += value * right;
            at += Pitch;
        }
    }

    /// <summary>Starts at full volume instead of gliding up to it.</summary>
    public Voice AtOnce()
    {
        (left, right) = (Left, Right);
        return this;
    }
}

/// <summary>All voices together, as the sound card hears them.</summary>
public sealed class Voices
{
    readonly List<Voice> playing = [];
    readonly Lock only = new();

    public int Count { get { lock (only) return playing.Count; } }

    public void Add(Voice voice)
    {
        lock (only) playing.Add(voice);
    }

    public void Remove(Voice voice)
    {
        lock (only) playing.Remove(voice);
    }

    /// <summary>Called by the sound card's own thread.</summary>
    public void Fill(Span<float> samples)
    {
        samples.Clear();
        lock (only)
        {
            foreach (var voice in playing) voice.AddTo(samples);
            playing.RemoveAll(voice => voice.HasEnded);
        }
        foreach (ref var sample in samples) sample = MathF.Tanh(sample);
    }
}
