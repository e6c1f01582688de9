namespace Lamplight.Desktop.Sound;

public enum Wave { Sine, Triangle, Saw, Square, String, Noise, Rumble }

/// <summary>A value that slides from one number over a second to a third while its layer sounds.</summary>
public readonly record struct Slide(float From, float Middle, float To)
{
    public Slide(float from, float to) : this(from, from == to ? from : MathF.Sqrt(from * to), to) { }

    public float At(float part) => From == Middle && Middle == To ? From
        : part < .5f ? From * MathF.Pow(Middle / From, part * 2) : Middle * MathF.Pow(To / Middle, part * 2 - 1);
}

/// <summary>One voice of a sound: a wave, how it swells and fades, and what is filtered out.</summary>
public sealed record Layer
{
    public Wave Wave { get; init; }
    public Slide Pitch { get; init; } = new(440, 440);
    /// <summary>Seconds: when it begins, how long it lasts, and how much of that it swells and fades.</summary>
    public float At { get; init; }
    public float For { get; init; } = .2f;
    public float Swell { get; init; } = .002f;
    public float Fade { get; init; } = 1000;
    /// <summary>How soon most of a fade and of all slides is over: 2 = steadily, 8 = like a blow.</summary>
    public float Sharp { get; init; } = 2;
    public float Volume { get; init; } = .5f;
    /// <summary>Swings in a second; how far pitch and filters follow, in half tones; and how far the loudness does, from 0 to 1.</summary>
    public float Wobble { get; init; }
    public float WobbleBy { get; init; } = .3f;
    public float Throb { get; init; }
    /// <summary>Only what lies below or above passes, in Hz; 0 = everything. Ring makes the edge sing.</summary>
    public Slide Below { get; init; }
    public Slide Above { get; init; }
    public float Ring { get; init; } = .1f;
    /// <summary>Another wave, so many times as high, shakes this one: bells, pans and plates. And how hard.</summary>
    public float Metal { get; init; }
    public float MetalBy { get; init; } = 2;
    /// <summary>Overdriven, from 0 to 1.</summary>
    public float Rough { get; init; }
    /// <summary>Played so often, so far apart.</summary>
    public int Times { get; init; } = 1;
    public float Every { get; init; } = .1f;
    /// <summary>How little these times, and the swings of a wobble, are like clockwork; from 0 to 1.</summary>
    public float Loose { get; init; }

    public float End => At + For + (Times - 1 + (Times > 1 ? Loose : 0)) * Every;
}

/// <summary>Notes for one instrument, one chord for each step: half tones from C4; none for rests and held notes.</summary>
public sealed record Track(string Instrument, int[][] Notes, int[] Lengths)
{
    /// <summary>It may grow or fade over its part.</summary>
    public Slide Volume { get; init; } = new(1, 1);
    /// <summary>Where the player sits: -1 = on the left, 1 = on the right.</summary>
    public float Side { get; init; }
    /// <summary>Plays along only while the piece is full.</summary>
    public bool JoinsIn { get; init; }
}

/// <summary>Some bars of a piece; shorter tracks begin again until the longest ends.</summary>
public sealed record Part(string Name)
{
    public List<Track> Tracks { get; } = [];
    public int Steps => Tracks.Count == 0 ? 0 : Tracks.Max(track => track.Notes.Length);
}

/// <summary>A sound as it is written: layers, and for music the parts of the piece.</summary>
public sealed record Recipe(string Name, string Place)
{
    /// <summary>Seconds of a step; 0 = no music.</summary>
    public float Step { get; init; }
    /// <summary>The parts in the order in which they are played, a letter each; empty = as they are written.</summary>
    public string Plays { get; init; } = "";
    /// <summary>Decibels of the loudest moment, of music on average; none = as the layers are written.</summary>
    public float? Loudness { get; init; }
    /// <summary>How much it differs from one time to the next; .1 = a tenth.</summary>
    public float Varies { get; init; }
    /// <summary>A loop: its last seconds, so many, blend into its first.</summary>
    public float Round { get; init; }
    /// <summary>How much of a room is heard with it, and how large that is.</summary>
    public float Hall { get; init; }
    public float Size { get; init; } = 1;
    /// <summary>All layers overdriven together, from 0 to 1, as a blow too close to the ear.</summary>
    public float Dense { get; init; }
    /// <summary>It is so large that each ear hears another side of it, from 0 to 1.</summary>
    public float Wide { get; init; }

    public List<Layer> Layers { get; } = [];
    public List<Part> Parts { get; } = [];

    public bool IsMusic => Step > 0;
    public bool GoesRound => IsMusic || Round > 0;
    public bool HasTwoSides => IsMusic || Wide > 0;
    public bool CanThinOut => Parts.Exists(part => part.Tracks.Exists(track => track.JoinsIn));

    public IEnumerable<Part> Order =>
        Plays.Length == 0 ? Parts : Plays.Select(letter => Parts.Find(part => part.Name == letter.ToString())).OfType<Part>();

    public float Length => IsMusic ? Order.Sum(part => part.Steps) * Step
        : Layers.Count == 0 ? 0 : Layers.Max(layer => layer.End) - Round + (Hall > 0 && Round == 0 ? Sound.Hall.LastsFor(Size) : 0);
}
