namespace Lamplight.Desktop.Sound;

/// <summary>A sound that is being played. The game sets how loud, the sound card takes the samples.</summary>
/// <param name="glide">Seconds in which it comes and goes; a jump would crack.</param>
public sealed class Voice(Tape tape, bool loop, float glide = Voice.Quick)
{
    public const float Quick = .012f;
    const float Inaudible = 1e-3f, Follow = 1 / (Quick * Synthesiser.Rate);

    readonly float comeOrGo = 1 / (glide * Synthesiser.Rate);
    double at;
    float left, right, presence;

    public Tape Tape => tape;
    public float Left { get; set; }
    public float Right { get; set; }
    public float Pitch { get; set; } = 1;
    /// <summary>It dies away and waits where it is.</summary>
    public bool Paused { get; set; }
    /// <summary>It dies away and ends.</summary>
    public bool Leaves { get; set; }
    public bool HasEnded { get; private set; }

    /// <summary>Adds its next samples, left and right by turns.</summary>
    public void AddTo(Span<float> sum)
    {
        var wanted = Paused || Leaves ? 0 : 1;
        HasEnded |= Leaves && presence < Inaudible;
        if (HasEnded || wanted == 0 && presence < Inaudible) return;
        for (var i = 0; i < sum.Length; i += 2)
        {
            if (at >= tape.Count)
            {
                if (!loop)
                {
                    HasEnded = true;
                    return;
                }
                at -= tape.Count;
            }
            var index = (int)at;
            var now = tape[index];
            var next = index + 1 < tape.Count ? tape[index + 1] : loop ? tape[0] : 0;
            var value = now + (next - now) * (float)(at - index);
            left += (Left - left) * Follow;
            right += (Right - right) * Follow;
            presence += (wanted - presence) * comeOrGo;
            sum[i] += value * left * presence;
            sum[i + 1] += value * right * presence;
            at += Pitch;
        }
    }

    /// <summary>Starts at full volume instead of gliding up to it.</summary>
    public Voice AtOnce()
    {
        (left, right, presence) = (Left, Right, 1);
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

    /// <summary>A voice that dies away just now and can be taken up where it is.</summary>
    public Voice? Leaving(Tape tape)
    {
        lock (only) return playing.Find(voice => voice is { Leaves: true, HasEnded: false } && voice.Tape == tape);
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
