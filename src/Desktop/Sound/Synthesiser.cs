namespace Lamplight.Desktop.Sound;

/// <summary>Turns written sounds into samples from -1 to 1.</summary>
/// <param name="take">No two takes of a sound that varies are alike.</param>
public sealed class Synthesiser(IReadOnlyDictionary<string, Recipe> recipes, int rate = Synthesiser.Rate, int take = 0)
{
    public const int Rate = 44100;
    const float LowestHeard = 28; // what swings slower only presses the loudspeaker out of its middle
    const float NarrowestNoise = 600; // Hz
    const int Moment = 16; // samples after which slides and swings are looked at again
    const float RolledChord = .011f, Hurried = .005f; // seconds
    const float Neighbours = .4f; // how far apart those sit who play a chord together

    readonly Dictionary<(string, int, int), float[]> notes = [];

    /// <summary>A channel for each ear if the sound has two sides, then the same for the players who only join in.</summary>
    public float[][] Render(Recipe recipe)
    {
        var channels = new List<float[]>();
        for (var joinsIn = 0; joinsIn <= (recipe.CanThinOut ? 1 : 0); joinsIn++)
            for (var ear = 0; ear <= (recipe.HasTwoSides ? 1 : 0); ear++) channels.Add(Render(recipe, ear, joinsIn == 1));
        if (recipe.Loudness is { } decibels) Loudness.Set(channels, decibels, recipe.IsMusic, rate);
        foreach (var samples in channels) Soften(samples);
        return [.. channels];
    }

    float[] Render(Recipe recipe, int ear, bool joinsIn)
    {
        var samples = new float[Math.Max(1, (int)((recipe.Length + recipe.Round) * rate))];
        if (recipe.IsMusic) PlayParts(recipe, samples, ear, joinsIn);
        else RenderLayers(recipe, samples, pitch: 1, longer: 0, ear);
        if (recipe.Dense > 0) Press(samples, recipe.Dense);
        if (recipe.Round > 0) samples = CloseRound(samples, (int)(recipe.Round * rate));
        if (recipe.Hall > 0) new Hall(recipe.Size, ear, rate).AddTo(samples, recipe.Hall, recipe.GoesRound);
        return samples;
    }

    /// <summary>What rings on at the end is heard at the beginning, so that the piece can go round.</summary>
    void PlayParts(Recipe recipe, float[] samples, int ear, bool joinsIn)
    {
        var begins = 0;
        foreach (var part in recipe.Order)
        {
            foreach (var track in part.Tracks.Where(track => track.JoinsIn == joinsIn))
                for (var step = 0; step < part.Steps; step++)
                {
                    var at = step % track.Notes.Length;
                    var chord = track.Notes[at];
                    var touch = Touch(begins + step, track.Lengths.Length);
                    var loudness = track.Volume.At((float)step / part.Steps) * (1 - .22f * touch);
                    for (var i = 0; i < chord.Length; i++)
                    {
                        var start = (begins + step) * recipe.Step + touch * Hurried + i * RolledChord;
                        var side = Math.Clamp(track.Side + (i - (chord.Length - 1) / 2f) * Neighbours, -1, 1);
                        var sound = NoteOf(track.Instrument, chord[i], track.Lengths[at], recipe.Step);
                        Add(sound, samples, (int)(start * rate), loudness * AtEar(ear, side));
                    }
                }
            begins += part.Steps;
        }
    }

    static void Add(float[] sound, float[] samples, int start, float loudness)
    {
        start %= samples.Length;
        foreach (var sample in sound)
        {
            samples[start] += sample * loudness;
            if (++start == samples.Length) start = 0;
        }
    }

    /// <summary>From 0 to 1: no hand strikes twice alike.</summary>
    static float Touch(int step, float track) => MathF.Abs(MathF.Sin(step * 12.9898f + track * 78.233f));

    /// <summary>The end blends into the beginning, equally loud all the way whether the two are alike or not.</summary>
    static float[] CloseRound(float[] samples, int blend)
    {
        var length = samples.Length - blend;
        float alike = 0, all = 1e-6f;
        for (var i = 0; i < blend; i++)
        {
            alike += samples[i] * samples[length + i];
            all += (samples[i] * samples[i] + samples[length + i] * samples[length + i]) / 2;
        }
        for (var i = 0; i < blend; i++)
        {
            var part = (float)i / blend;
            var sum = part * part + (1 - part) * (1 - part) + 2 * part * (1 - part) * Math.Clamp(alike / all, 0, 1);
            samples[i] = (samples[i] * part + samples[length + i] * (1 - part)) / MathF.Sqrt(sum);
        }
        return samples[..length];
    }

    float[] NoteOf(string instrument, int note, int steps, float step)
    {
        if (notes.TryGetValue((instrument, note, steps), out var known)) return known;
        if (!recipes.TryGetValue(instrument, out var recipe)) return [];
        var longer = (steps - 1) * step;
        var samples = new float[(int)((recipe.Length + longer) * rate)];
        RenderLayers(recipe, samples, MathF.Pow(2, note / 12f), longer, ear: 0);
        return notes[(instrument, note, steps)] = samples;
    }

    void RenderLayers(Recipe recipe, float[] samples, float pitch, float longer, int ear)
    {
        for (var i = 0; i < recipe.Layers.Count; i++)
        {
            var layer = recipe.Layers[i] with { For = recipe.Layers[i].For + longer };
            // The same for every layer, so that all of one blow hurry and drag together; only their noise is their own.
            var chance = new Random(take);
            for (var time = 0; time < layer.Times; time++)
            {
                // The first take is the sound as it is written.
                var (tune, louder) = (1 + (take == 0 ? 0 : recipe.Varies * Either(chance)), 1 - layer.Loose * .8f * chance.NextSingle());
                tune *= 1 + layer.Loose * .35f * Either(chance);
                var at = layer.At * (take == 0 ? 1 : 1 + recipe.Varies * Either(chance)) + (time + layer.Loose * .9f * Either(chance)) * layer.Every;
                louder *= AtEar(ear, recipe.Wide * (layer.Times > 1 ? Either(chance) : 0)) * Evened(layer);
                var noise = new Random(chance.Next() + i * 31 + ear);
                Play(layer with { Volume = layer.Volume * louder }, samples, Math.Max(0, (int)(at * rate)), pitch, tune, noise);
            }
        }
    }

    /// <summary>The less of a noise passes its filters, the louder it has to be to count for as much.</summary>
    float Evened(Layer layer)
    {
        if (layer.Wave != Wave.Noise) return 1;
        var passes = (layer.Below.From > 0 ? layer.Below.Middle : rate / 2f) - layer.Above.Middle;
        return MathF.Sqrt(rate / 2f / MathF.Max(NarrowestNoise, passes));
    }

    /// <param name="side">-1 = on the left, 1 = on the right.</param>
    static float AtEar(int ear, float side) => MathF.Sqrt(1 + (ear == 0 ? -side : side));

    static float Either(Random chance) => chance.NextSingle() * 2 - 1;

    void Play(Layer layer, float[] samples, int from, float pitch, float tune, Random noise)
    {
        var length = Math.Min((int)(layer.For * rate), samples.Length - from);
        var (below, above, middle) = (new Filter(layer.Ring, rate), new Filter(layer.Ring, rate), new Filter(0, rate));
        var source = new Oscillator(layer, rate, noise);
        float tone = 0, lowEdge = 0, highEdge = 0, loudness = 0, grows = 0, shape = 0;
        for (var i = 0; i < length; i++)
        {
            if (i % Moment == 0)
            {
                var swing = layer.Wobble > 0 ? Swing(layer, (float)i / rate) : 0;
                var bend = tune * (swing == 0 ? 1 : MathF.Pow(2, swing * layer.WobbleBy / 12));
                var part = 1 - MathF.Pow(1 - (float)i / length, layer.Sharp / 2);
                (tone, lowEdge, highEdge) = (layer.Pitch.At(part) * pitch * bend, layer.Below.At(part) * bend, layer.Above.At(part) * bend);
                shape = Envelope(layer, (float)i / rate);
                if (i == 0) loudness = shape;
                grows = (Envelope(layer, (float)(i + Moment) / rate) * (1 - layer.Throb * (.5f + swing / 2)) - loudness) / Moment;
            }
            var value = source.Next(tone, layer.MetalBy * shape);
            if (layer.Below.From > 0) value = below.Low(value, lowEdge);
            if (layer.Above.From > 0) value = above.High(value, highEdge);
            if (layer.Rough > 0) value = MathF.Tanh(value * (1 + layer.Rough * 12)) * (1 - layer.Rough * .3f);
            if (layer.Rough > 0 || layer.Wave is Wave.String or Wave.Noise or Wave.Rumble) value = middle.High(value, LowestHeard);
            samples[from + i] += value * layer.Volume * loudness;
            loudness += grows;
        }
    }

    /// <summary>From -1 to 1. A loose swing hurries and lingers, as wind does.</summary>
    static float Swing(Layer layer, float seconds)
    {
        var turn = seconds * layer.Wobble * MathF.Tau;
        return MathF.Sin(turn + layer.Loose * 3 * MathF.Sin(turn * .381f));
    }

    static float Envelope(Layer layer, float seconds)
    {
        var swell = layer.Swell > 0 ? MathF.Min(1, seconds / layer.Swell) : 1;
        var fade = Math.Clamp((layer.For - seconds) / MathF.Max(.003f, MathF.Min(layer.Fade, layer.For - layer.Swell)), 0, 1);
        return swell * MathF.Pow(fade, layer.Sharp);
    }

    static void Press(float[] samples, float howMuch)
    {
        var harder = (1 + howMuch * 12) / MathF.Max(1e-6f, samples.Max(MathF.Abs));
        foreach (ref var sample in samples.AsSpan()) sample = MathF.Tanh(sample * harder);
    }

    /// <summary>Loud places are pressed together instead of cracking.</summary>
    static void Soften(float[] samples)
    {
        for (var i = 0; i < samples.Length; i++)
            if (MathF.Abs(samples[i]) > .6f) samples[i] = MathF.CopySign(.6f + .4f * MathF.Tanh((MathF.Abs(samples[i]) - .6f) / .4f), samples[i]);
    }
}
