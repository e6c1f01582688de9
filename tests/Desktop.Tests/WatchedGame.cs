/*
 * Prepares a data folder, starts the program on it and then plays by writing taps to its input.
 * Each tap is answered by one line, so a test and the game run in step. Memory and processor time
 * are read from outside, from the process.
 */
using System.Diagnostics;
using Lamplight.Desktop.Window;
using Lamplight.Engine;
using Lamplight.Engine.Saving;

namespace Lamplight.Desktop.Tests;

/// <summary>The program in a window of its own, with a kept game; whoever plays types what he does there.</summary>
sealed class WatchedGame : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lamplight").FullName;
    readonly Process program;

    public WatchedGame(string kept, int width, int height)
    {
        // Stage and store are closed before the program starts, because it opens the same folder.
        using (var store = new Store(Path.Combine(folder, "lamplight.db")))
        using (var stage = new Stage(store: store)) KeptGame.Take(stage, kept);
        new WindowPlace(0, 0, width, height, FullScreen: false).Write(Path.Combine(folder, "window.json"));
        program = TheProgram.Begin("--taps", Options.Typed, "--watch", "--data", folder, "--to", folder, "--language", "en");
    }

    /// <summary>In MB.</summary>
    public double Memory
    {
        get
        {
            // A Process keeps the values it has once read; Refresh makes it ask again.
            program.Refresh();
            return program.WorkingSet64 / 1048576.0;
        }
    }

    public void Play(params string[] taps)
    {
        foreach (var tap in taps)
        {
            program.StandardInput.WriteLine(tap);
            // No answer at all means that the output was closed.
            var answer = program.StandardOutput.ReadLine();
            Assert.True(answer == "done", $"{tap}: {answer ?? "the program has ended"}");
        }
    }

    /// <summary>What the game takes of a processor's core while nobody touches it, in percent.</summary>
    public double ProcessorShare(int seconds)
    {
        var (before, begun) = (program.TotalProcessorTime, Stopwatch.GetTimestamp());
        Play($"wait {seconds}");
        program.Refresh();
        // Half a second of processor time within 10 seconds gives 5. Several busy threads can
        // bring it above 100.
        return 100 * (program.TotalProcessorTime - before) / Stopwatch.GetElapsedTime(begun);
    }

    public void Dispose()
    {
        // The end of its input lets the program finish by itself; the folder can go only after
        // that.
        program.StandardInput.Close();
        program.WaitForExit();
        program.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
