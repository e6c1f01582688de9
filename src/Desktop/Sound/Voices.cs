namespace Lamplight.Desktop.Sound;

/// <summary>A sound that is being played. The game sets how loud, the sound card takes the samples.</summary>
/// <param name="glide">Seconds in which it comes and goes; a jump would crack.</param>
public sealed class Voice(Tape tape, bool loop, float glide = Voice.Quick)
{
    public const float Quick = .012f;
    const float Inaudible = 1e-3f, Follow = 1 / (Quick * Synthesiser.Rate), JoinIn = 1f / Synthesiser.Rate;

    readonly float comeOrGo = 1 / (glide * Synthesiser.Rate);
    double at;
    float left, right, presence, fullness = 1;
    float leftHeard, rightHeard;

    public Tape Tape => tape;
    public float Left { get; set; }
    public float Right { get; set; }
    public float Pitch { get; set; } = 1;
    /// <summary>How much is left of what is bright; the way through the air takes it first.</summary>
    public float Brightness { get; set; } = 1;
    /// <summary>How many players of a piece join in, from 0 to 1.</summary>
    public float Fullness { get; set; } = 1;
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
            var now = tape.At(at, fullness);
            leftHeard += (now.Left - leftHeard) * Brightness;
            rightHeard += (now.Right - rightHeard) * Brightness;
            left += (Left - left) * Follow;
            right += (Right - right) * Follow;
            presence += (wanted - presence) * comeOrGo;
            fullness += Math.Clamp(Fullness - fullness, -JoinIn, JoinIn);
            sum[i] += leftHeard * left * presence;
            sum[i + 1] += rightHeard * right * presence;
            at += Pitch * tape.Speed;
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
    /// <summary>What is louder turns everything down for a moment, as an ear does, instead of cracking.</summary>
    const float Loudest = .8f, Recovery = 1 / (.35f * Synthesiser.Rate);

    readonly List<Voice> playing = [];
    readonly Lock only = new();
    float level = 1;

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
        for (var i = 0; i < samples.Length; i += 2)
        {
            var tip = MathF.Max(MathF.Abs(samples[i]), MathF.Abs(samples[i + 1]));
            level = MathF.Min(level + (1 - level) * Recovery, Loudest / MathF.Max(Loudest, tip));
            samples[i] *= level;
            samples[i + 1] *= level;
        }
    }
}
