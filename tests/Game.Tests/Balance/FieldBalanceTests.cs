/*
 * Measures how walks and fights outside the bunker turn out, and hands the tables to Figures
 * instead of asserting any balance. Each test spreads its games over parallel workers; each worker
 * makes its own Play through Ready, lets FieldWalk do the walking or fighting, and writes only to
 * its own places in a shared array. The rows are put together after all workers are done.
 * Environment variables set the number of fields, the seed, forced walks and the luck.
 */
using System.Globalization;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class FieldBalanceTests
{
    const int Workers = 4;
    const int Enough = 10; // walks; fewer say nothing about an area
    static readonly int[] Heroes = [800, 802, 803, 804, 805];

    /// <summary>Printed by <c>./test --balance</c>: so many fields walked over all areas, by careful, bold, greedy and reckless people.</summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void Fields_walked()
    {
        var wanted = int.TryParse(Environment.GetEnvironmentVariable("LAMPLIGHT_FIELDS"), out var fields) ? fields : 60;
        var isForced = Environment.GetEnvironmentVariable("LAMPLIGHT_FORCED") == "1"; // by heroes who have never fought
        var seed = int.TryParse(Environment.GetEnvironmentVariable("LAMPLIGHT_SEED"), out var given) ? given : 0;
        var walks = new (int Area, FieldWalk.Manner Manner, FieldWalk Walk)[wanted];
        // Worker 1 takes walks 1, 5, 9 and so on, so no two workers write to the same place and no
        // lock is needed.
        Parallel.For(0, Workers, new ParallelOptions { MaxDegreeOfParallelism = Workers }, worker =>
        {
            // The worker is part of the seed, so that the four games differ: with seed 2, worker 3
            // plays 204.
            using var play = Ready(seed: worker + 1 + 100 * seed);
            for (var i = worker; i < wanted; i += Workers)
            {
                // Four walks in a row share an area, one for each manner: walk 9 is a bold one in
                // area 2. As there are also four workers, each of them plays a single manner, and
                // Sly is never chosen here.
                var (area, manner) = (i / 4 % AreaUIUnit.Count, (FieldWalk.Manner)(i % 4));
                // Whoever is missing from the barracks is hired again before each walk, so that a
                // lost party doesn't leave the next one short.
                foreach (var hero in Heroes.Where(kind => play.Game.barracks!.heroDataList.All(known => known.ID != kind)).ToList())
                    play.Game.barracks!.AddNewHero(hero);
                walks[i] = (area, manner,
                    new FieldWalk(play, manner).Go(area, isForced: isForced, carried: isForced ? 3000 : 4000, level: isForced ? 0 : 3));
                // The places that this worker hasn't filled keep a null Walk, which the rows below
                // have to skip.
                if (walks[i].Walk.end == "stuck") return; // the rest would be, too
            }
            play.HasNoFaults();
        });
        Figures.Note([$"fields      walked  crossed  turned back  lost  stuck  steps  minutes  sneaked  fights  won  finds in coins  coins",
            .. Enum.GetValues<FieldWalk.Manner>().SelectMany(manner => Rows(manner.ToString().ToLower(), walk => walk.Manner == manner)),
            .. Enumerable.Range(0, AreaUIUnit.Count).SelectMany(area => Rows("area " + area, walk => walk.Area == area)),
            .. walks.Where(walk => walk.Walk?.end == "stuck").Select(walk => "stuck: " + walk.Walk.where), ""]);

        // One row for the walks that are meant, or none if there are fewer than Enough. The
        // default of 60 fields gives each of the four manners 15 walks.
        IEnumerable<string> Rows(string name, Func<(int Area, FieldWalk.Manner Manner, FieldWalk Walk), bool> isMeant)
        {
            var all = walks.Where(walk => walk.Walk != null && isMeant(walk)).Select(walk => walk.Walk).ToList();
            if (all.Count < Enough) yield break;
            // A whole percentage, rounded down: 2 of 12 gives 16.
            int Part(string end) => all.Count(walk => walk.end == end) * 100 / all.Count;
            yield return string.Create(CultureInfo.InvariantCulture,
                $"{name,-10} {all.Count,7} {Part("crossed"),7}% {Part("turned back"),11}% {Part("lost"),4}% {Part("stuck"),5}% "
                + $"{all.Average(walk => walk.steps),6:0.0} {all.Average(walk => walk.minutes),8:0.0} {all.Average(walk => walk.sneaked),8:0.0} "
                + $"{all.Average(walk => walk.fights),7:0.0} {all.Sum(walk => walk.won) * 100 / Math.Max(1, all.Sum(walk => walk.fights)),3}% "
                + $"{all.Average(walk => walk.finds),15:0} {all.Average(walk => walk.coins),6:0}");
        }
    }

    /// <summary>How often three heroes of a level win against whom they may meet.</summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void Fights_on_the_way()
    {
        var lines = new List<string> { "fights on the way: won, health left, minutes   heroes at level 0, 3, 6, 10" };
        foreach (var (name, type, robType) in new[]
        {
            ("one robber", exploreEventType.rob, 1), ("two robbers", exploreEventType.rob, 2), ("soldiers", exploreEventType.rob, 0),
            ("to help somebody", exploreEventType.assisting, 1), ("a caravan", exploreEventType.deal, 1),
        })
        {
            var cells = new string[4];
            Parallel.For(0, 4, new ParallelOptions { MaxDegreeOfParallelism = Workers }, i =>
            {
                using var play = Ready(seed: i + 1);
                var level = new[] { 0, 3, 6, 10 }[i];
                foreach (var kind in new[] { 802, 803, 800 }) play.Game.barracks!.AddNewHero(kind);
                var luck = int.TryParse(Environment.GetEnvironmentVariable("LAMPLIGHT_LUCK"), out var coins) ? coins : 30;
                // The list is needed because the same walks are counted first and averaged
                // afterwards; a lazy query would make new ones that never fought. The place in the
                // list also serves as the area, 0 to 7.
                var fights = Enumerable.Range(0, 8).Select(_ => new FieldWalk(play, FieldWalk.Manner.Bold)).ToList();
                var won = fights.Count(fight => fight.Fight(fights.IndexOf(fight), type, robType, level, luck));
                // Five won of eight gives 62%. A lost fight counts with no health left, which
                // lowers the average.
                cells[i] = $"{won * 100 / 8,5}% {fights.Average(fight => fight.left) * 100,3:0}% {fights.Average(fight => fight.minutes),3:0.0}";
            });
            lines.Add($"{name,-20}{string.Join(" |", cells)}");
        }
        Figures.Note([.. lines, ""]);
    }

    /// <summary>The same three against the same enemies, in each order in which they can stand.</summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void Who_walks_in_front()
    {
        const int fights = 24;
        // Each order holds places in the party, not IDs: [1, 0, 2] turns 800, 803, 802 into 803,
        // 800, 802.
        int[][] orders = [[0, 1, 2], [0, 2, 1], [1, 0, 2], [1, 2, 0], [2, 0, 1], [2, 1, 0]];
        var lines = new List<string> { "who walks in front: health left, by order of the line" };
        foreach (var (kinds, foes) in new (int[], int)[] { ([800, 803, 802], 2), ([800, 803, 802], 0), ([810, 807, 805], 0) })
        {
            var cells = new string[orders.Length];
            Parallel.For(0, orders.Length, new ParallelOptions { MaxDegreeOfParallelism = Workers }, i =>
            {
                // All orders start from the same seed, so that the line-up is what differs between
                // them.
                using var play = Ready(seed: 7);
                var party = kinds.Select(kind => play.Game.barracks!.AddNewHero(kind)!.data).ToList();
                var line = orders[i].Select(place => party[place]).ToList();
                // Has to come before the fights, since Fight isn't told the order itself.
                LineUp.Remember(line);
                // Lost fights count as 0, so the figure falls both with wounds and with defeats.
                var left = Enumerable.Range(0, fights).Average(fight =>
                {
                    var walk = new FieldWalk(play, FieldWalk.Manner.Bold);
                    walk.Fight(fight % AreaUIUnit.Count, exploreEventType.rob, foes, level: 3);
                    return walk.left;
                });
                cells[i] = $"{string.Join(' ', line.Select(hero => hero.ID))} {left * 100:0}%";
            });
            lines.Add($"{(foes == 0 ? "soldiers" : "two robbers"),-12}{string.Join(" | ", cells)}");
        }
        Figures.Note([.. lines, ""]);
    }

    /// <summary>
    /// The tests add heroes through the barracks, so it has to be furnished before a game is handed
    /// out.
    /// </summary>
    static Play Ready(int seed)
    {
        var play = Play.InBunker(seed: seed);
        play.Game.researchCenter!.data.level = 6;
        Play.Furnish(33, Ids.barracksID);
        return play;
    }
}
