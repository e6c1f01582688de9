/*
 * Fights the raids of each chosen week on three difficulties and sets them out as a table, one row
 * for each pair. A row comes from six batches of RaidNight.Fight that share the seeds 1 to nights,
 * so its columns differ by guns, soldiers and pointing, not by luck of the seed. The figures are
 * only noted, not held against a limit.
 */
using System.Globalization;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class RaidBalanceTests
{
    static readonly string[] Difficulties = ["easy", "normal", "hard"];

    /// <summary>Under a blood moon the same turret keeps anything from nothing to nine tenths: one such night says little.</summary>
    const int RedMoons = 4;

    /// <summary>
    /// Printed by <c>./test --balance</c>: the raids of twelve weeks on each difficulty, with the guns that the road expects, and with fewer.
    /// LAMPLIGHT_NIGHTS=8 fights so many of each, LAMPLIGHT_WEEKS=8,12 only those.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void Raid_nights()
    {
        // Zero, also from a missing or unreadable number, leaves the count to the moon.
        var wanted = int.TryParse(Environment.GetEnvironmentVariable("LAMPLIGHT_NIGHTS"), out var number) ? number : 0;
        var lines = new List<string>
            { "raids      week  won  turret left, worst to best  attackers     HP  at once  rounds  minutes  coins   "
                + "seven tenths of the guns  half  as found  and pointing  half and ten soldiers" };
        // Weeks have to lie within 1 to 12, since RaidNight looks them up in tables of twelve.
        var weeks = Environment.GetEnvironmentVariable("LAMPLIGHT_WEEKS") is { Length: > 0 } some
            ? some.Split(',').Select(int.Parse)
            : Enumerable.Range(1, 12);
        var cells = (from difficulty in Enumerable.Range(0, 3) from week in weeks select (difficulty, week)).ToArray();
        var rows = new string[cells.Length];
        // Rows finish in any order, but each fills its own slot, so the table stays sorted by
        // difficulty, then week.
        Parallel.For(0, cells.Length, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, i =>
        {
            var (difficulty, week) = cells[i];
            // The same day that RaidNight sets for the week: week 4 is day 27.
            var nights = wanted > 0 ? wanted : HomeBattle.IsBloodMoon(week * 7 - 1) ? RedMoons : 1;
            RaidNight[] Fight(float effort, int soldiers = 0, bool points = false) =>
                [.. Enumerable.Range(1, nights).Select(seed => RaidNight.Fight(difficulty, week, effort, seed, soldiers, points))];
            // Hard expects more: attack 8 becomes (int)11.2 = 11. The shares below are still of
            // the plain road.
            var fought = Fight(difficulty == 2 ? 1.4f : 1);
            var (fewer, half, found, pointing, helped) = (Fight(.7f), Fight(.5f), Fight(0), Fight(0, points: true), Fight(.5f, soldiers: 10));
            float Mean(Func<RaidNight, float> figure) => fought.Average(figure);
            rows[i] = string.Create(CultureInfo.InvariantCulture,
                $"{Difficulties[difficulty],-10} {week,4} {fought.Count(night => night.IsWon) * 100 / nights,3}% "
                + $"{Left(fought),11} {fought.Min(night => night.Kept) * 100,8:0}-{fought.Max(night => night.Kept) * 100,-5:0} "
                + $"{Mean(night => night.Attackers),10:0} {Mean(night => night.HitPoints),7:0} "
                + $"{fought.Max(night => night.MostAtOnce),7} {Mean(night => night.Rounds),7:0} {Mean(night => night.Minutes),8:0.0} "
                + $"{Mean(night => night.Coins),6:0} {Left(fewer),26} {Left(half),5} {Left(found),9} {Left(pointing),13} {Left(helped),22}"
                + $"{(fought.Sum(night => night.Faults) > 0 ? "  FAULTS" : "")}");
        });
        Figures.Note([.. lines, .. rows, ""]);
    }

    /// <summary>
    /// Lost nights count as 0: 80% and 40% kept plus two defeats give 30%.
    /// </summary>
    static string Left(RaidNight[] nights) => nights.Any(night => night.IsWon) ? $"{nights.Average(night => night.Kept) * 100:0}%" : "lost";
}
