using System.Collections.Concurrent;
using System.Globalization;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

public class NewcomerTests
{
    const int Games = 4, FirstDays = 12, FirstRaid = 21, AfterRedMoon = 29;
    const float Patience = 2.5f; // days

    /// <summary>
    /// Printed by <c>./test --balance</c>: how somebody fares who only does what the finger, the missions and the warnings say.
    /// Before the first raid nobody may suffocate, starve, fall ill or leave unpaid by that, and the gate has to hold, also under the
    /// first blood moon. LAMPLIGHT_NEWCOMER=36,5 plays so many days with seed 5 alone, and tells how long each mission took.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void Whoever_trusts_the_game_loses_nobody_and_holds_the_gate()
    {
        var asked = Environment.GetEnvironmentVariable("LAMPLIGHT_NEWCOMER")?.Split(',').Select(int.Parse).ToArray();
        var (lines, losses) = (new ConcurrentBag<string>(), new ConcurrentBag<string>());
        Parallel.ForEach(asked?[1..] ?? [.. Enumerable.Range(1, Games)],
            seed => PlayOne(seed, asked?[0] ?? AfterRedMoon, isLong: asked != null, lines, losses));
        Figures.Note([.. lines.Order()]);
        Assert.Empty(losses);
    }

    static void PlayOne(int seed, int days, bool isLong, ConcurrentBag<string> lines, ConcurrentBag<string> losses)
    {
        using var play = Play.InBunker(seed: seed, difficulty: 1, isNew: true);
        play.Stage.Texts.Language = Language.English;
        play.Archive.Enabled = false;
        (Newcomer.Instance.plays, Newcomer.Instance.pace) = (true, 2);
        HomeBattle.Instance.Ended += won =>
        {
            var turret = play.Game.battery!.data;
            Say($"a raid leaves {100 * turret.hp / turret.GetDefHP():0}% of the turret");
            if (!won) losses.Add($"seed {seed}, day {TimeSystem.Instance.curDay + 1:0.0}: the gate");
        };
        var (interruptions, told) = (Interruptions.Of(play), FirstDays);
        var (people, asked, since, longest) = (0, (MissionData?)null, 0f, (Days: 0f, ID: 0));
        for (var day = 0f; day < days - .1f; day = TimeSystem.Instance.curDay)
        {
            play.Run(1);
            if (day >= told)
            {
                Say($"{interruptions.Tell()}");
                told += 7;
            }
            var (staff, mission) = (AdminstorManager.Instance, Missions.Instance.curMainMisData);
            var now = staff.adminstorDataList.Count + staff.crewDataList.Count;
            if (now < people && day < FirstRaid) losses.Add($"seed {seed}, day {day + 1:0.0}: {people} people, then {now}");
            people = now;
            if (mission == asked)
            {
                // The finger can't bring a merchant or a thief. Everybody but this one would see them by himself.
                if (mission is { type: misType.dealToGameBusnessman or misType.driveThief } && day - since > Patience)
                    mission.curNum = mission.defNum;
                continue;
            }
            if (asked != null && day - since > longest.Days) longest = (day - since, asked.ID);
            if (asked != null && isLong) Say($"{GUItool.LabeStrSet(asked.misContent)}, after {(day - since) * 10:0} minutes");
            (asked, since) = (mission, day);
        }
        var game = play.Game;
        Say($"{game.curCoinNum} coins, {game.curdiamond} water, air for {game.GetOxygenLastDay():0.0} days, food for {game.GetFoodLastDay():0}");
        Say($"centre {game.ResearchLevel}, {ProjectTeamManager.Instance.Crews.Count} crews, mission {asked?.ID}");
        Say($"mission {longest.ID} took longest: {longest.Days * 10:0} minutes");

        void Say(FormattableString what) => lines.Add(FormattableString.Invariant(
            $"newcomer, seed {seed}, day {TimeSystem.Instance.curDay + 1:00.0}: {what.ToString(CultureInfo.InvariantCulture)}"));
    }
}
