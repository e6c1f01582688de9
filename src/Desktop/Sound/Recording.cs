/*
 * Drives a session step by step, pulls the matching stretch of sound from the voices and holds it
 * all in memory; nothing reaches the disk before Dispose.
 */
using System.Globalization;
using Lamplight.Desktop.Window;

namespace Lamplight.Desktop.Sound;

/// <summary>Saves what a player would have heard, and beside it a list of what began when.</summary>
sealed class Recording : IDisposable
{
    readonly string file;
    readonly Session session;
    readonly Voices voices;
    readonly List<float> samples = [];
    readonly List<string> names = [];

    double seconds;

    public Recording(string file, Session session, Voices voices)
    {
        (this.file, this.session, this.voices) = (file, session, voices);
        session.Sounds.Began = name => names.Add(string.Create(CultureInfo.InvariantCulture, $"{seconds,8:0.00} {name}"));
    }

    public void Step(float passed)
    {
        // The session goes first, so what begins in this step is stamped with the step's start and
        // can be heard in its samples.
        session.Step(passed);
        seconds += passed;
        // Counted from the total time, not from passed, so that rounding never adds up; a frame is
        // two floats.
        var next = new float[((int)(seconds * Synthesiser.Rate) - samples.Count / 2) * 2];
        voices.Fill(next);
        samples.AddRange(next);
    }

    public void Dispose()
    {
        WaveFile.Save(file, [.. samples], channels: 2);
        File.WriteAllLines(Path.ChangeExtension(file, ".txt"), names);
    }
}
