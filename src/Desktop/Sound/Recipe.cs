namespace Lamplight.Desktop.Sound;

public enum Wave { Sine, Triangle, Saw, Square, Noise, Rumble }

/// <summary>A value that may slide from one number to another while its layer sounds.</summary>
public readonly record struct Slide(float From, float To)
{
    public float At(float part) => From == To ? From : From * MathF.Pow(To / From, part);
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
    public float Volume { get; init; } = .5f;
    /// <summary>Swings of pitch and filters in a second, and how far, in half tones.</summary>
    public float Wobble { get; init; }
    public float WobbleBy { get; init; } = .3f;
    /// <summary>Only what lies below or above passes, in Hz; 0 = everything. Ring makes the edge sing.</summary>
    public Slide Below { get; init; }
    public Slide Above { get; init; }
    public float Ring { get; init; } = .1f;
    /// <summary>Overdriven, from 0 to 1.</summary>
    public float Rough { get; init; }
    /// <summary>Played so often, so far apart.</summary>
    public int Times { get; init; } = 1;
    public float Every { get; init; } = .1f;

    public float End => At + For + (Times - 1) * Every;
}

/// <summary>Notes for one instrument, one chord for each step: half tones from C4; none for rests and held notes.</summary>
public sealed record Track(string Instrument, float Volume, int[][] Notes, int[] Lengths);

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
    /// <summary>How much pitch and level differ from one time to the next; .1 = a tenth.</summary>
    public float Varies { get; init; }
    /// <summary>A loop: its last seconds, so many, blend into its first.</summary>
    public float Round { get; init; }
    /// <summary>How much of a large room is heard with it.</summary>
    public float Hall { get; init; }

    public List<Layer> Layers { get; } = [];
    public List<Part> Parts { get; } = [];

    public bool IsMusic => Step > 0;

    public IEnumerable<Part> Order =>
        Plays.Length == 0 ? Parts : Plays.Select(letter => Parts.Find(part => part.Name == letter.ToString())).OfType<Part>();

    public float Length => IsMusic ? Order.Sum(part => part.Steps) * Step
        : Layers.Count == 0 ? 0 : Layers.Max(layer => layer.End) - Round + (Hall > 0 && Round == 0 ? Sound.Hall.Lasts : 0);
}
