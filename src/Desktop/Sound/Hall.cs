namespace Lamplight.Desktop.Sound;

/// <summary>The walls of a room: what was heard comes back softer, darker and later.</summary>
/// <param name="size">1 = a large hall, .2 = a chamber, 3 = a valley.</param>
/// <param name="ear">The second ear stands a little elsewhere, and so the room is heard as wide as it is.</param>
sealed class Hall(float size, int ear, int rate)
{
    const float Lasts = 1.2f, Returns = .8f, Dark = .35f, Spread = .6f, BetweenEars = .00052f;

    static readonly float[] Walls = [.0353f, .0367f, .0338f, .0322f, .029f], Corners = [.0051f, .0126f];

    readonly (float[] Line, int At, float Last)[] walls = [.. Walls.Select(seconds => (LineOf(seconds, size, ear, rate), 0, 0f))];
    readonly (float[] Line, int At)[] corners = [.. Corners.Select(seconds => (LineOf(seconds, size, ear, rate), 0))];

    /// <summary>Seconds that a room needs to fall silent.</summary>
    public static float LastsFor(float size) => Lasts * size;

    static float[] LineOf(float seconds, float size, int ear, int rate) => new float[Math.Max(8, (int)((seconds * size + ear * BetweenEars) * rate))];

    /// <param name="goesRound">The room still rings from the end when the beginning is played again.</param>
    public void AddTo(float[] samples, float howMuch, bool goesRound)
    {
        if (goesRound)
            foreach (var sample in samples.AsSpan(Math.Max(0, samples.Length - (int)(2 * LastsFor(size) * rate)))) Answer(sample);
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
            if (++wall.At == wall.Line.Length) wall.At = 0;
            sum += back;
        }
        sum /= walls.Length;
        foreach (ref var corner in corners.AsSpan())
        {
            var back = corner.Line[corner.At];
            corner.Line[corner.At] = sum + back * Spread;
            if (++corner.At == corner.Line.Length) corner.At = 0;
            sum = back - sum * Spread;
        }
        return sum;
    }

    void FadeEnd(float[] samples)
    {
        var fade = Math.Min(samples.Length, (int)(LastsFor(size) / 2 * rate));
        for (var i = 0; i < fade; i++) samples[^(i + 1)] *= (float)i / fade;
    }
}
