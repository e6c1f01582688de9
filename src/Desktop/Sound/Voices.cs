using System.Numerics;
using System.Runtime.InteropServices;

namespace Lamplight.Desktop.Sound;

/// <summary>A sound that is being played. The game sets how loud, the sound card takes the samples.</summary>
/// <param name="glide">Seconds in which it comes and goes; a jump would crack.</param>
public sealed class Voice(Tape tape, bool loop, float glide = Voice.Quick)
{
    public const float Quick = .012f;
    const float Inaudible = 1e-3f, Silent = 1e-4f, Follow = 1 / (Quick * Synthesiser.Rate), JoinIn = 1f / Synthesiser.Rate;

    /// <summary>So many samples are read at once; the loudness of the last is reckoned, that of the others lies on the way there.</summary>
    const int Grain = 64;

    readonly float comeOrGo = 1 / (glide * Synthesiser.Rate);
    double at;
    float presence, fullness = 1;
    Vector2 volume, heard; // left and right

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

    /// <summary>Adds its next samples, left and right.</summary>
    public void AddTo(Span<Vector2> sum)
    {
        HasEnded |= Leaves && presence < Inaudible;
        if ((Paused || Leaves) && presence < Inaudible) return;
        while (sum.Length > 0 && !HasEnded)
        {
            var speed = Pitch * tape.Speed;
            var count = Math.Min(sum.Length, Grain);
            if (!loop) count = Math.Min(count, (int)Math.Ceiling((tape.Count - at) / speed));
            AddGrain(sum[..count], speed);
            sum = sum[count..];
            at += count * speed;
            if (at < tape.Count) continue;
            at %= tape.Count;
            HasEnded = !loop;
        }
    }

    /// <summary>What is too far away to be heard goes on unheard, which costs nothing.</summary>
    void AddGrain(Span<Vector2> sum, double speed)
    {
        var loudness = volume * presence;
        Glide(sum.Length);
        var last = volume * presence;
        if (MathF.Max(loudness.X + loudness.Y, last.X + last.Y) < Silent) return;

        Span<Vector2> samples = stackalloc Vector2[sum.Length];
        tape.Read(at, speed, fullness, samples);
        var (louder, now, brightness) = ((last - loudness) / sum.Length, heard, Brightness);
        for (var i = 0; i < sum.Length; i++)
        {
            now += (samples[i] - now) * brightness;
            sum[i] += now * (loudness += louder);
        }
        heard = now;
    }

    void Glide(int samples)
    {
        volume += (new Vector2(Left, Right) - volume) * Follow * samples;
        presence += ((Paused || Leaves ? 0 : 1) - presence) * comeOrGo * samples;
        fullness += Math.Clamp(Fullness - fullness, -JoinIn * samples, JoinIn * samples);
    }

    /// <summary>Starts at full volume instead of gliding up to it.</summary>
    public Voice AtOnce()
    {
        (volume, presence) = (new Vector2(Left, Right), 1);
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
        var sum = MemoryMarshal.Cast<float, Vector2>(samples);
        sum.Clear();
        lock (only)
        {
            foreach (var voice in playing) voice.AddTo(sum);
            playing.RemoveAll(voice => voice.HasEnded);
        }
        foreach (ref var sample in sum)
        {
            var tip = MathF.Max(MathF.Abs(sample.X), MathF.Abs(sample.Y));
            level = MathF.Min(level + (1 - level) * Recovery, Loudest / MathF.Max(Loudest, tip));
            sample *= level;
        }
    }
}
