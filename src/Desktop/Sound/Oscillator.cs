namespace Lamplight.Desktop.Sound;

/// <summary>Makes a layer's wave, sample by sample.</summary>
struct Oscillator(Layer layer, int rate, Random noise)
{
    const float Plucked = .18f; // how far from its end a string is plucked
    const int LongestString = 2048;

    readonly float[]? line = layer.Wave == Wave.String ? new float[LongestString] : null;
    double phase, shaking;
    float rumble, last;
    int at;

    /// <param name="metal">How hard the other wave shakes this one just now.</param>
    public float Next(float pitch, float metal)
    {
        var step = pitch / rate;
        phase += step;
        var turn = (float)(phase - Math.Floor(phase));
        if (layer.Metal > 0)
        {
            shaking += step * layer.Metal;
            turn += MathF.Sin((float)(shaking - Math.Floor(shaking)) * MathF.Tau) * metal / MathF.Tau;
            turn -= MathF.Floor(turn);
        }
        return layer.Wave switch
        {
            Wave.Sine => MathF.Sin(turn * MathF.Tau),
            Wave.Triangle => 1 - 4 * MathF.Abs(turn - .5f),
            Wave.Saw => 2 * turn - 1 - Corner(turn, step),
            Wave.Square => .7f * ((turn < .5f ? 1 : -1) + Corner(turn, step) - Corner((turn + .5f) % 1, step)),
            Wave.String => Swing(step),
            Wave.Noise => noise.NextSingle() * 2 - 1,
            _ => rumble = rumble * .98f + (noise.NextSingle() - .5f) * .4f,
        };
    }

    /// <summary>Rounds off the place where a wave jumps; a sharp edge whistles at every pitch but its own.</summary>
    static float Corner(float turn, float step)
    {
        if (turn < step) return 2 * turn / step - turn * turn / (step * step) - 1;
        var before = (turn - 1) / step;
        return before > -1 ? before * before + 2 * before + 1 : 0;
    }

    /// <summary>What a finger did to a string runs to its end and back, and loses its edges on the way.</summary>
    float Swing(float step)
    {
        var way = Math.Clamp(1 / step - .5f, 2, LongestString - 2);
        var from = at - way + LongestString;
        var index = (int)from;
        var back = line![index % LongestString] + (line[(index + 1) % LongestString] - line[index % LongestString]) * (from - index);
        var value = phase <= 1 ? (phase < Plucked ? 1 - Plucked : -Plucked) + (noise.NextSingle() - .5f) * .15f : (back + last) / 2 * .997f;
        last = back;
        line[at] = value;
        at = (at + 1) % LongestString;
        return value;
    }
}
