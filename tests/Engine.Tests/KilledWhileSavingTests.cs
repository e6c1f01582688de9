/*
 * Every pass writes its own number under all keys and flushes once, so a save is whole exactly
 * when all keys hold the same number. Each kill has its own process and its own file, and four run
 * at a time.
 */
using System.Diagnostics;
using Lamplight.Engine.Saving;

namespace Lamplight.Engine.Tests;

/// <summary>
/// Starts this very program as a process that saves without end, kills it at any moment, and loads what is left.
/// LAMPLIGHT_KILLS says how often.
/// </summary>
public class KilledWhileSavingTests
{
    const int KeysAPass = 200;

    [Fact]
    public void A_process_killed_at_any_moment_leaves_its_last_whole_save()
    {
        var kills = int.TryParse(Environment.GetEnvironmentVariable("LAMPLIGHT_KILLS"), out var asked) ? asked : 24;
        var folder = Directory.CreateTempSubdirectory("lamplight").FullName;
        try
        {
            var passes = new int[kills];
            // Spreads the waits over 0 to 100 milliseconds: 0, 37, 74, 10, 47 and so on.
            Parallel.For(0, kills, new ParallelOptions { MaxDegreeOfParallelism = 4 }, i =>
                passes[i] = KillAndLoad(Path.Combine(folder, $"{i}.db"), milliseconds: i * 37 % 101));
            Assert.All(passes, pass => Assert.True(pass > 0));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>The number of the pass that was found again in every key.</summary>
    static int KillAndLoad(string file, int milliseconds)
    {
        using var saving = Process.Start(new ProcessStartInfo(Environment.ProcessPath!.Contains("dotnet")
            ? Environment.ProcessPath! : "dotnet", [typeof(SavingProcess).Assembly.Location, file]) { RedirectStandardOutput = true })!;
        // Waits for the line written after the first flush. Without it a kill could come before
        // any save, and no pass above 0 could be demanded.
        saving.StandardOutput.ReadLine();
        Thread.Sleep(milliseconds);
        saving.Kill();
        // Kill returns before the process is gone, and the file must not be opened while it may
        // still be writing.
        saving.WaitForExit();
        using var store = new Store(file);
        Assert.Null(store.Rescue);
        // Keys from passes 7 and 8 side by side would leave two numbers, and Single would fail.
        return Assert.Single(Enumerable.Range(0, KeysAPass).Select(key => store.Int($"key{key}")).Distinct());
    }

    static class SavingProcess
    {
        static void Main(string[] arguments)
        {
            using var store = new Store(arguments[0]);
            for (var pass = 1; ; pass++)
            {
                for (var key = 0; key < KeysAPass; key++) store.Set($"key{key}", pass);
                store.Flush();
                if (pass == 1) Console.WriteLine("saved");
            }
        }
    }
}
