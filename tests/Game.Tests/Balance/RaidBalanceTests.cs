using System.Globalization;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class RaidBalanceTests
{
    static readonly string[] Difficulties = ["easy", "normal", "hard"];

    /// <summary>
    /// Printed by <c>./test --balance</c>: the raids of twelve weeks on each difficulty, with the guns that the road expects, and with fewer.
    /// LAMPLIGHT_NIGHTS fights more of each, LAMPLIGHT_WEEKS=8,12 only those.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void Raid_nights()
    {
        var nights = int.TryParse(Environment.GetEnvironmentVariable("LAMPLIGHT_NIGHTS"), out var wanted) ? wanted : 1;
        var lines = new List<string>
            { "raids      week  won  turret left  attackers     HP  at once  rounds  minutes  coins   "
                + "seven tenths of the guns  half  as found  and pointing  half and ten soldiers" };
        var weeks = Environment.GetEnvironmentVariable("LAMPLIGHT_WEEKS") is { Length: > 0 } some
            ? some.Split(',').Select(int.Parse)
            : Enumerable.Range(1, 12);
        var cells = (from difficulty in Enumerable.Range(0, 3) from week in weeks select (difficulty, week)).ToArray();
        var rows = new string[cells.Length];
        Parallel.For(0, cells.Length, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, i =>
        {
            var (difficulty, week) = cells[i];
            var fought = Enumerable.Range(1, nights).Select(seed => RaidNight.Fight(difficulty, week, difficulty == 2 ? 1.4f : 1, seed)).ToArray();
            var (fewer, half, found, pointing, helped) = (RaidNight.Fight(difficulty, week, .7f), RaidNight.Fight(difficulty, week, .5f),
                RaidNight.Fight(difficulty, week, 0), RaidNight.Fight(difficulty, week, 0, points: true), RaidNight.Fight(difficulty, week, .5f, soldiers: 10));
            float Mean(Func<RaidNight, float> figure) => fought.Average(figure);
            rows[i] = string.Create(CultureInfo.InvariantCulture,
                $"{Difficulties[difficulty],-10} {week,4} {fought.Count(night => night.IsWon) * 100 / nights,3}% "
                + $"{Mean(night => night.TurretLeft) * 100,11:0}% {Mean(night => night.Attackers),10:0} {Mean(night => night.HitPoints),7:0} "
                + $"{fought.Max(night => night.MostAtOnce),7} {Mean(night => night.Rounds),7:0} {Mean(night => night.Minutes),8:0.0} "
                + $"{Mean(night => night.Coins),6:0} {Left(fewer),26} {Left(half),5} {Left(found),9} {Left(pointing),13} {Left(helped),22}"
                + $"{(fought.Sum(night => night.Faults) > 0 ? "  FAULTS" : "")}");
        });
        Figures.Note([.. lines, .. rows, ""]);
    }

    static string Left(RaidNight night) => night.IsWon ? $"{night.TurretLeft * 100:0}%" : "lost";
}
