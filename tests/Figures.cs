using System.Diagnostics;
using System.Globalization;

namespace Lamplight.Tests;

/// <summary>
/// How fast things are, for "./test --speed". Tests that measure carry <c>[Trait("Category", "Speed")]</c>;
/// they say what they found and never fail by the clock.
/// </summary>
static class Figures
{
    /// <summary>The middle of many runs in milliseconds; the first ones only warm up.</summary>
    public static double Measure(Action work, int times = 100, int warmUp = 20)
    {
        for (var i = 0; i < warmUp; i++) work();
        var taken = new double[times];
        for (var i = 0; i < times; i++)
        {
            var start = Stopwatch.GetTimestamp();
            work();
            taken[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(taken);
        return taken[times / 2];
    }

    /// <summary>Milliseconds of all cores for one run. Other programs on the machine don't change it.</summary>
    public static double ProcessorTime(Action work, int times = 200, int warmUp = 20)
    {
        for (var i = 0; i < warmUp; i++) work();
        var start = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < times; i++) work();
        return (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / times;
    }

    /// <summary>
    /// What a stretch of the game costs: processor time, and garbage, which hardly depends on the machine. It is played three times, since
    /// other programs can only make it slower.
    /// </summary>
    public static void Cost<T>(string what, Func<T> begin, Action<T> play) where T : IDisposable
    {
        var (seconds, megabytes) = (double.PositiveInfinity, 0d);
        for (var i = 0; i < 3; i++)
        {
            using var game = begin();
            var (time, bytes) = (Environment.CpuUsage.TotalTime, GC.GetAllocatedBytesForCurrentThread());
            play(game);
            seconds = Math.Min(seconds, (Environment.CpuUsage.TotalTime - time).TotalSeconds);
            megabytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / 1e6;
        }
        Say(what, seconds, "s");
        Say("garbage of " + what, megabytes, "MB");
    }

    /// <summary>Behind it stands what it was when this machine measured it the last time.</summary>
    public static void Say(string what, double value, string unit = "ms")
    {
        var name = $" {unit,-3} {what}";
        var before = Before.FirstOrDefault(line => line.Split(Was)[0].EndsWith(name, StringComparison.Ordinal));
        Note([string.Create(CultureInfo.InvariantCulture, $"{value,10:0.00}{name}") + (before == null ? "" : Was + before.Split(name)[0].Trim())]);
    }

    const string Was = ", was ";

    static readonly string[] Before = Environment.GetEnvironmentVariable("LAMPLIGHT_FIGURES_BEFORE") is { } file && File.Exists(file)
        ? File.ReadAllLines(file) : [];

    public static void Note(IEnumerable<string> lines)
    {
        lock (Pen) // games are played side by side
            if (Environment.GetEnvironmentVariable("LAMPLIGHT_FIGURES") is { } file) File.AppendAllLines(file, lines);
            else Console.WriteLine(string.Join("\n", lines));
    }

    static readonly Lock Pen = new();
}
