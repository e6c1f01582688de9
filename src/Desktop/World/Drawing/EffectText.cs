using System.Numerics;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Particles of one kind within an effect. Lengths are metres of the models.</summary>
public sealed record ParticleKind(SpriteShape Shape)
{
    /// <summary>So many at once, or so many a second without end.</summary>
    public int Count { get; init; }
    public float Rate { get; init; }
    /// <summary>The burst is spread over this many seconds, and begins after a pause.</summary>
    public float Over { get; init; }
    public float After { get; init; }
    public Vector2 Life { get; init; }
    public Vector2 Speed { get; init; }
    public Vector3 Way { get; init; }
    /// <summary>0 = all fly the same way, 1 = in all directions.</summary>
    public float Spread { get; init; }
    public float Fall { get; init; }
    public float Drag { get; init; }
    public Vector3 At { get; init; }
    public Vector3 Box { get; init; }
    /// <summary>From birth to end.</summary>
    public Vector2 Size { get; init; }
    /// <summary>So many times longer than wide, along its flight.</summary>
    public float Long { get; init; }
    public float Spin { get; init; }
    public Vector3[] Colours { get; init; } = [Vector3.One];
    public float Alpha { get; init; }
    public bool IsLight { get; init; }
    public bool IsFlat { get; init; }
    /// <summary>It sinks to the road, however high over it the shell bursts.</summary>
    public bool LiesOnRoad { get; init; }
    public bool IsUpright { get; init; }
    /// <summary>One that is always there, such as the beam of a searchlight; it sways by so many degrees.</summary>
    public bool IsSteady { get; init; }
    public float Turn { get; init; }
    public float Sway { get; init; }

    /// <summary>Clouds that drift for so long and so slowly that nobody sees them do it.</summary>
    public bool HardlyMoves => Shape == SpriteShape.Cloud && Rate > 0 && Life.X >= 8 && Speed.Y <= .1f;

    /// <summary>
    /// Seconds after which soft smoke has drifted by a small part of its size and life. It may do so in leaps, all of it at the same
    /// moments: a processor then has less to paint in between.
    /// </summary>
    public float Leap
    {
        get
        {
            const float PartOfSize = .1f, PartOfLife = 1 / 12f, Longest = .25f;
            if (Shape is not (SpriteShape.Cloud or SpriteShape.Smoke) || Rate <= 0) return 0;
            var seconds = MathF.Min(Size.Y * PartOfSize / MathF.Max(.01f, Speed.Y), Life.X * PartOfLife);
            return seconds >= Longest ? Longest : seconds >= Longest / 2 ? Longest / 2 : 0;
        }
    }
}

/// <summary>Light that an effect throws on its surroundings.</summary>
public readonly record struct EffectLight(Vector3 Colour, float Range, float Power, float Life);

public sealed record EffectRecipe(List<ParticleKind> Particles, List<EffectLight> Lights)
{
    public bool IsEndless => Particles.Exists(kind => kind.Rate > 0 || kind.IsSteady);

    /// <summary>About how many sprites it has in the air at this age.</summary>
    public float SpritesAt(float age)
    {
        var sprites = 0f;
        foreach (var kind in Particles)
            if (kind.Rate > 0) sprites += kind.Rate * (kind.Life.X + kind.Life.Y) / 2;
            else if (age < kind.After + kind.Over + kind.Life.Y) sprites += kind.Count;
        return sprites;
    }

    /// <summary>Smoke, fire and the like by name, as written in content/effects.</summary>
    /// <param name="report">Hears of every line that can't be read; the effect goes without it.</param>
    public static Dictionary<string, EffectRecipe> Load(string folder, Palette palette, Action<string> report)
    {
        var effects = new Dictionary<string, EffectRecipe>();
        if (!Directory.Exists(folder)) return effects;
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt").Order())
        {
            var number = 0;
            EffectRecipe? open = null;
            foreach (var raw in File.ReadLines(file))
            {
                number++;
                var text = raw.Trim();
                if (text.Length == 0 || text.StartsWith("//")) continue;
                try
                {
                    var line = new ModelLine(text);
                    if (line.Command == "effect")
                    {
                        effects[line.Words[1]] = open = new EffectRecipe([], []);
                        foreach (var other in line.Words.Skip(2)) effects[other] = open;
                    }
                    else if (open == null) throw new FormatException("a line before the first effect");
                    else if (line.Command == "light") open.Lights.Add(ReadLight(line, palette));
                    else open.Particles.Add(ReadParticles(line, palette));
                }
                catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
                {
                    report($"{Path.GetFileName(file)} line {number}: {fault.Message}");
                }
            }
        }
        return effects;
    }

    static EffectLight ReadLight(ModelLine line, Palette palette) => new(
        palette[line.Words[1]], line.Option("range", 6f), line.Option("power", 2f), line.Option("life", 0f));

    static ParticleKind ReadParticles(ModelLine line, Palette palette)
    {
        if (!Enum.TryParse<SpriteShape>(line.Command, ignoreCase: true, out var shape))
            throw new FormatException($"no shape \"{line.Command}\"");
        return new ParticleKind(shape)
        {
            Count = (int)line.Option("n", 0f), Rate = line.Option("rate", 0f), Over = line.Option("over", 0f), After = line.Option("after", 0f),
            Life = Range(line, "life", 1), Speed = Range(line, "speed", 0), Way = Place(line, "way", Vector3.UnitY),
            Spread = line.Option("spread", .3f), Fall = line.Option("fall", 0f), Drag = line.Option("drag", 0f),
            At = Place(line, "at", default), Box = Place(line, "box", default), Size = Range(line, "size", .3f),
            Long = line.Option("long", 1f), Spin = line.Option("spin", 0f), Alpha = line.Option("alpha", 1f),
            Colours = [.. line.Option("colour", "white").Split('/').Select(name => palette[name])],
            IsLight = line.Option("glow", 0f) > 0, IsFlat = line.Option("flat", 0f) > 0, LiesOnRoad = line.Option("lies", 0f) > 0,
            IsUpright = line.Option("upright", 0f) > 0,
            IsSteady = line.Option("steady", 0f) > 0, Turn = line.Option("turn", 0f), Sway = line.Option("sway", 0f),
        };
    }

    /// <summary>"1..3", or one number for both.</summary>
    static Vector2 Range(ModelLine line, string key, float otherwise)
    {
        if (line.Find(key) is not { } text) return new Vector2(otherwise);
        var ends = text.Split("..");
        return new Vector2(ModelLine.ToNumber(ends[0]), ModelLine.ToNumber(ends[^1]));
    }

    static Vector3 Place(ModelLine line, string key, Vector3 otherwise)
    {
        if (line.Find(key) is not { } text) return otherwise;
        return text.Split(',').Select(ModelLine.ToNumber).ToArray() is [var x, var y, var z] ? new Vector3(x, y, z)
            : throw new FormatException($"{key}={text} needs three numbers");
    }
}
