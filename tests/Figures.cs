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

    public static void Say(string what, double value, string unit = "ms") =>
        Note([string.Create(CultureInfo.InvariantCulture, $"{value,10:0.00} {unit,-3} {what}")]);

    public static void Note(IEnumerable<string> lines)
    {
        lock (Pen) // games are played side by side
            if (Environment.GetEnvironmentVariable("LAMPLIGHT_FIGURES") is { } file) File.AppendAllLines(file, lines);
            else Console.WriteLine(string.Join("\n", lines));
    }

    static readonly Lock Pen = new();
}
