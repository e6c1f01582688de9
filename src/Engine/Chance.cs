using System.Numerics;

namespace Lamplight.Engine;

/// <summary>The stage's random numbers. The same seed gives the same game.</summary>
public sealed class Chance
{
    ulong state;

    public Chance(int seed) => Seed(seed);

    /// <summary>Neighbouring seeds begin far from each other: their rows of numbers have nothing in common.</summary>
    public void Seed(int seed) => state = Mix((uint)seed + 0x1234567UL);

    internal ulong State => state;

    /// <summary>From 0 to 1.</summary>
    public float Value => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>A whole number; both ends can come. Ends in the wrong order are swapped.</summary>
    public int Range(int from, int to)
    {
        if (to < from) (from, to) = (to, from);
        return from + (int)(Next() % (ulong)((long)to - from + 1));
    }

    public float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>True with the given likelihood.</summary>
    public bool Roll(float likelihood) => Value < likelihood;

    public T Pick<T>(IReadOnlyList<T> list) => list[Range(0, list.Count - 1)];

    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var other = Range(0, i);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public Vector3 OnSphere()
    {
        var z = Range(-1f, 1f);
        var angle = Range(0f, MathF.Tau);
        var r = MathF.Sqrt(1 - z * z);
        return new Vector3(r * MathF.Cos(angle), r * MathF.Sin(angle), z);
    }

    public Vector3 InSphere() => OnSphere() * MathF.Cbrt(Value);

    public Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(Range(0f, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(Value);
    }

    ulong Next() => Mix(state += 0x9E3779B97F4A7C15);

    static ulong Mix(ulong z)
    {
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
