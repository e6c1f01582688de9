namespace Lamplight.Desktop.Sound;

/// <summary>Turns written sounds into samples: one channel, from -1 to 1.</summary>
public sealed class Synthesiser(IReadOnlyDictionary<string, Recipe> recipes)
{
    public const int Rate = 44100;
    const float LowestHeard = 28; // what swings slower only presses the loudspeaker out of its middle

    readonly Dictionary<(string, int, int), float[]> notes = [];

    public float[] Render(Recipe recipe)
    {
        var samples = new float[Math.Max(1, (int)((recipe.Length + recipe.Round) * Rate))];
        if (recipe.IsMusic) PlayParts(recipe, samples);
        else RenderLayers(recipe, samples, pitch: 1, longer: 0);
        if (recipe.Round > 0) samples = CloseRound(samples, (int)(recipe.Round * Rate));
        if (recipe.Hall > 0) new Hall().AddTo(samples, recipe.Hall, goesRound: recipe.IsMusic || recipe.Round > 0);
        if (recipe.Loudness is { } decibels) Loudness.Set(samples, decibels, onAverage: recipe.IsMusic);
        Soften(samples);
        return samples;
    }

    /// <summary>What rings on at the end is heard at the beginning, so that the piece can go round.</summary>
    void PlayParts(Recipe recipe, float[] samples)
    {
        var begins = 0;
        foreach (var part in recipe.Order)
        {
            foreach (var track in part.Tracks)
                for (var step = 0; step < part.Steps; step++)
                {
                    var at = step % track.Notes.Length;
                    var loudness = track.Volume * Touch(begins + step, track.Volume);
                    foreach (var note in track.Notes[at])
                    {
                        var sound = NoteOf(track.Instrument, note, track.Lengths[at], recipe.Step);
                        var start = (int)((begins + step) * recipe.Step * Rate);
                        for (var i = 0; i < sound.Length; i++) samples[(start + i) % samples.Length] += sound[i] * loudness;
                    }
                }
            begins += part.Steps;
        }
    }

    /// <summary>No hand strikes twice alike.</summary>
    static float Touch(int step, float track) => 1 - .22f * MathF.Abs(MathF.Sin(step * 12.9898f + track * 78.233f));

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
        var samples = new float[(int)((recipe.Length + longer) * Rate)];
        RenderLayers(recipe, samples, MathF.Pow(2, note / 12f), longer);
        return notes[(instrument, note, steps)] = samples;
    }

    static void RenderLayers(Recipe recipe, float[] samples, float pitch, float longer)
    {
        for (var i = 0; i < recipe.Layers.Count; i++)
        {
            var layer = recipe.Layers[i];
            for (var time = 0; time < layer.Times; time++)
                Render(layer with { For = layer.For + longer }, samples, (int)((layer.At + time * layer.Every) * Rate), pitch, seed: i * 31 + time);
        }
    }

    static void Render(Layer layer, float[] samples, int from, float pitch, int seed)
    {
        var length = Math.Min((int)(layer.For * Rate), samples.Length - from);
        var (below, above, middle) = (new Filter(layer.Ring), new Filter(layer.Ring), new Filter(0));
        var noise = new Random(seed);
        double phase = 0;
        float rumble = 0;
        for (var i = 0; i < length; i++)
        {
            var (part, seconds) = ((float)i / length, (float)i / Rate);
            var bend = layer.Wobble > 0 ? MathF.Pow(2, MathF.Sin(seconds * layer.Wobble * MathF.Tau) * layer.WobbleBy / 12) : 1;
            phase += layer.Pitch.At(part) * pitch * bend / Rate;
            var turn = (float)(phase - Math.Floor(phase));
            var value = layer.Wave switch
            {
                Wave.Sine => MathF.Sin(turn * MathF.Tau),
                Wave.Triangle => 1 - 4 * MathF.Abs(turn - .5f),
                Wave.Saw => 2 * turn - 1,
                Wave.Square => turn < .5f ? .7f : -.7f,
                Wave.Noise => noise.NextSingle() * 2 - 1,
                _ => rumble = rumble * .98f + (noise.NextSingle() - .5f) * .4f,
            };
            if (layer.Below.From > 0) value = below.Low(value, layer.Below.At(part) * bend);
            if (layer.Above.From > 0) value = above.High(value, layer.Above.At(part) * bend);
            if (layer.Rough > 0) value = MathF.Tanh(value * (1 + layer.Rough * 12)) * (1 - layer.Rough * .3f);
            if (layer.Rough > 0 || layer.Wave == Wave.Rumble) value = middle.High(value, LowestHeard);
            samples[from + i] += value * layer.Volume * Envelope(layer, seconds);
        }
    }

    static float Envelope(Layer layer, float seconds)
    {
        var swell = layer.Swell > 0 ? MathF.Min(1, seconds / layer.Swell) : 1;
        var fade = Math.Clamp((layer.For - seconds) / MathF.Max(.003f, MathF.Min(layer.Fade, layer.For - layer.Swell)), 0, 1);
        return swell * fade * fade;
    }

    /// <summary>Loud places are pressed together instead of cracking.</summary>
    static void Soften(float[] samples)
    {
        for (var i = 0; i < samples.Length; i++)
            if (MathF.Abs(samples[i]) > .6f) samples[i] = MathF.CopySign(.6f + .4f * MathF.Tanh((MathF.Abs(samples[i]) - .6f) / .4f), samples[i]);
    }
}
