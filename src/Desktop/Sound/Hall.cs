namespace Lamplight.Desktop.Sound;

/// <summary>The walls of a large room: what was heard comes back softer, darker and later.</summary>
sealed class Hall
{
    /// <summary>Seconds that a room needs to fall silent.</summary>
    public const float Lasts = 1.2f;

    const float Returns = .8f, Dark = .35f, Spread = .6f;

    static readonly int[] Walls = [1557, 1617, 1491, 1422, 1277], Corners = [225, 556];

    readonly (float[] Line, int At, float Last)[] walls = [.. Walls.Select(length => (new float[length], 0, 0f))];
    readonly (float[] Line, int At)[] corners = [.. Corners.Select(length => (new float[length], 0))];

    /// <param name="goesRound">The room still rings from the end when the beginning is played again.</param>
    public void AddTo(float[] samples, float howMuch, bool goesRound)
    {
        if (goesRound)
            foreach (var sample in samples.AsSpan(Math.Max(0, samples.Length - (int)(2 * Lasts * Synthesiser.Rate)))) Answer(sample);
        for (var i = 0; i < samples.Length; i++) samples[i] += Answer(samples[i]) * howMuch;
        if (!goesRound) FadeEnd(samples);
    }

    float Answer(float sample)
    {
        float sum = 0;
        foreach (ref var wall in walls.AsSpan())
        {
            var back = wall.Line[wall.At];
            wall.Last = back * (1 - Dark) + wall.Last * Dark;
            wall.Line[wall.At] = sample + wall.Last * Returns;
            wall.At = (wall.At + 1) % wall.Line.Length;
            sum += back;
        }
        sum /= walls.Length;
        foreach (ref var corner in corners.AsSpan())
        {
            var back = corner.Line[corner.At];
            corner.Line[corner.At] = sum + back * Spread;
            corner.At = (corner.At + 1) % corner.Line.Length;
            sum = back - sum * Spread;
        }
        return sum;
    }

    static void FadeEnd(float[] samples)
    {
        var fade = Math.Min(samples.Length, (int)(Lasts / 2 * Synthesiser.Rate));
        for (var i = 0; i < fade; i++) samples[^(i + 1)] *= (float)i / fade;
    }
}
