using System.Diagnostics;
using System.Globalization;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.State;

/// <summary>
/// Starts this very program as a process that plays, kills it at any moment, and looks how much play is gone.
/// LAMPLIGHT_KILLS says how often.
/// </summary>
public class KilledWhilePlayingTests
{
    /// <summary>Seconds of play in a second.</summary>
    const int Pace = 10;

    [Fact]
    public void A_game_that_breaks_off_loses_no_more_than_fifteen_seconds()
    {
        var kills = int.TryParse(Environment.GetEnvironmentVariable("LAMPLIGHT_KILLS"), out var asked) ? asked : 4;
        var folder = Directory.CreateTempSubdirectory("lamplight").FullName;
        var lost = new float[kills];
        Parallel.For(0, kills, new ParallelOptions { MaxDegreeOfParallelism = 3 }, i =>
            lost[i] = KillAndLoad(Path.Combine(folder, $"{i}", "games.db"), playFor: 20 + i * 37 % 50));
        Directory.Delete(folder, recursive: true);
        Array.Sort(lost);
        Figures.Say($"seconds of play lost by {kills} kills, median", lost[kills / 2], "s");
        Figures.Say("the same, worst", lost[^1], "s");
        Assert.InRange(lost[^1], 0, 15);
    }

    /// <summary>The coins count the seconds that were played: what the process had last, less what is found again.</summary>
    static float KillAndLoad(string file, float playFor)
    {
        using var playing = Process.Start(new ProcessStartInfo("dotnet", [typeof(PlayingProcess).Assembly.Location, file])
            { RedirectStandardOutput = true })!;
        var played = 0f;
        while (played < playFor && playing.StandardOutput.ReadLine() is { } line) played = float.Parse(line, CultureInfo.InvariantCulture);
        playing.Kill();
        while (playing.StandardOutput.ReadLine() is { } line)
            if (float.TryParse(line, CultureInfo.InvariantCulture, out var last)) played = last;
        playing.WaitForExit();
        using var play = Play.Ready(new Store(file));
        return played - play.Game.curCoinNum * .1f;
    }

    static class PlayingProcess
    {
        static void Main(string[] arguments)
        {
            using var play = Play.InBunker(new Store(arguments[0]));
            foreach (var (cave, id) in HomeFieldManager.Instance.allCaveList.Zip([102, 103, 104, 105, 106, 108, 109, 110, 111, 112, 125, 126]))
                cave.BuildingForceById(id);
            play.Game.AddOrSubCoin(-play.Game.curCoinNum);
            for (var tenths = 1; ; tenths++)
            {
                play.Run(.1f);
                play.Game.AddOrSubCoin(1);
                Console.WriteLine((tenths * .1f).ToString(CultureInfo.InvariantCulture));
                Thread.Sleep(100 / Pace);
            }
        }
    }
}
