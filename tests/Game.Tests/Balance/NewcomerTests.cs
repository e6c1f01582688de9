using System.Collections.Concurrent;
using System.Globalization;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class NewcomerTests
{
    const int Games = 4, FirstRaid = 21;
    const float Patience = 2.5f; // days

    /// <summary>
    /// Printed by <c>./test --balance</c>: how somebody fares who only does what the finger, the missions and the warnings say. Nobody may
    /// suffocate, starve, fall ill or leave unpaid by that.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void Whoever_trusts_the_game_loses_nobody_before_the_first_raid()
    {
        var (lines, losses) = (new ConcurrentBag<string>(), new ConcurrentBag<string>());
        Parallel.For(1, Games + 1, seed =>
        {
            using var play = Play.InBunker(seed: seed, difficulty: 1, isNew: true);
            play.Archive.Enabled = false;
            (Newcomer.Instance.plays, Newcomer.Instance.pace) = (true, 2);
            var (people, asked, since) = (0, (MissionData?)null, 0f);
            for (var day = 0f; day < FirstRaid - .1f; day = TimeSystem.Instance.curDay)
            {
                play.Run(1);
                var (staff, mission) = (AdminstorManager.Instance, Missions.Instance.curMainMisData);
                var now = staff.adminstorDataList.Count + staff.crewDataList.Count;
                if (now < people) losses.Add($"seed {seed}, day {day + 1:0.0}: {people} people, then {now}");
                people = now;
                if (mission != asked) (asked, since) = (mission, day);
                // The finger can't bring a merchant or a thief. Everybody but this one would see them by himself.
                else if (mission is { type: misType.dealToGameBusnessman or misType.driveThief } && day - since > Patience) mission.curNum = mission.defNum;
            }
            var game = play.Game;
            lines.Add(string.Create(CultureInfo.InvariantCulture, $"newcomer, seed {seed}, at the first raid: {game.curCoinNum} coins, air for "
                + $"{game.GetOxygenLastDay():0.0} days, food for {game.GetFoodLastDay():0}, centre {game.ResearchLevel}, mission {asked?.ID}"));
        });
        Figures.Note([.. lines.Order()]);
        Assert.Empty(losses);
    }
}
