/*
 * Plays 56 days at the gate with a well-stocked bunker and judges the mix of visitors. The test
 * furnishes the bunker once, then lives one day after another, each of which refills the stores,
 * fends off raiders, answers whoever waits and records who came. Visits are kept by week and
 * stories by day, in the order in which they happen, and the checks on new and repeated stories
 * rely on that order. The table is written before anything is asserted, so a failing run still
 * leaves its figures.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Gate;

/// <summary>Eight weeks at the gate: who came, how often, and who never did.</summary>
public sealed class EightWeeksTests
{
    const int Weeks = 8;

    /// <summary>
    /// Weeks count from 0 here, day / 7, while the heading of the table counts from 1.
    /// </summary>
    readonly List<(int Week, string Kind)> visits = [];
    readonly List<(int Day, int Story)> told = [];
    readonly List<string> faults = [];

    /// <summary>Printed by <c>./test --balance</c>. Stories told twice within two weeks are a fault; each week brings new ones, most of them three.</summary>
    [Fact, Trait("Category", "Balance")]
    public void Each_week_brings_new_stories_and_none_twice_in_two_weeks()
    {
        using var play = Play.InBunker(difficulty: 0);
        // Only log lines that contain "Exception" are kept; they fail the test at the end and
        // don't stop the run.
        play.Stage.Log.Written += line => faults.AddRange(line.Contains("Exception") ? [line] : []);
        var start = System.Diagnostics.Stopwatch.StartNew();
        BuildWhatVisitorsNeed(play);
        while ((int)TimeSystem.Instance.curDay is < 7 * Weeks and var day) LiveDay(play, day);

        var stories = StoryBook.Instance.Stories;
        var silent = stories.Where(story => !told.Exists(one => one.Story == story.ID)).ToList();
        Figures.Note([$"eight weeks at the gate: {start.Elapsed.TotalSeconds:0} s",
            "kind".PadRight(28) + string.Concat(Enumerable.Range(1, Weeks).Select(week => $"{week,4}")),
            .. visits.GroupBy(visit => visit.Kind).OrderBy(kind => kind.Key).Select(kind =>
                kind.Key.PadRight(28) + string.Concat(Enumerable.Range(0, Weeks).Select(week => $"{kind.Count(visit => visit.Week == week),4}"))),
            $"{stories.Count - silent.Count} of {stories.Count} stories; never: "
                + string.Join(", ", silent.Select(story => $"{story.ID} (after {story.after}, {(story.answer == 1 ? "yes" : "no")})")),
            ""]);
        Assert.Empty(faults);
        // Each story counts once, in the week of its first telling: first told on day 16, it
        // belongs to week 16 / 7 = 2. A week without a new story has no entry at all, which is why
        // the number of entries is checked as well.
        var fresh = told.GroupBy(one => one.Story).CountBy(story => story.Min(one => one.Day) / 7).ToDictionary();
        Assert.True(fresh.Count == Weeks && fresh.Values.Min() >= 2 && fresh.Values.Sum() >= 3 * Weeks, $"new stories: {string.Join(" ", fresh)}");
        // Neighbouring tellings are compared. A story told on days 3, 20 and 30 has gaps of 17 and
        // 10 days, and the second one fails; one told only once has no pairs and passes.
        foreach (var again in told.GroupBy(one => one.Story))
            Assert.All(again.Zip(again.Skip(1)), pair =>
                Assert.True(pair.Second.Day - pair.First.Day >= 14, $"story {again.Key} came again after {pair.Second.Day - pair.First.Day} days"));
    }

    static void BuildWhatVisitorsNeed(Play play)
    {
        var game = play.Game;
        game.researchCenter!.data.level = 14;
        foreach (var research in game.researchCenter.data.scienceDataList) research.isActive = true;
        foreach (var (cave, kind) in new[] { (41, Ids.adminHouseID), (42, Ids.wareHouseID), (43, Ids.greenHouseID), (34, Ids.foodFactoryID) })
            Play.Furnish(cave, kind);
        play.Run(1);
        var kitchen = HomeFieldManager.Instance.GetBuildingByID(Ids.foodFactoryID)!;
        kitchen.SetProcess(Ids.foodId, putOn: true, index: 0); // who makes nothing is closed
    }

    void LiveDay(Play play, int day)
    {
        // Stocks are set to these amounts, not added to, so each day starts alike and no visitor
        // is turned down because of what the day before used up.
        play.Game.curCoinNum = 20_000;
        foreach (var station in play.Game.powerStation!.GetPowerList()) station.data.curCapacityV = station.maxCapacity;
        foreach (var id in new[] { 1, 3, 11, 12, Ids.foodId, 1001 }) play.Game.wareHouse.warehouseObjDic[id] = 200;
        var known = new HashSet<Visit>();
        while ((int)TimeSystem.Instance.curDay == day)
        {
            play.Stage.Run(10, .1f);
            // The copy allows the list to change while raiders die.
            foreach (var raider in HomeBattle.Instance.baseMonsList.ToList()) // the turret does its work
                if (raider.Exists() && raider.IsAlive) raider.OnHurt(10_000_000);
            if (SettlementManager.Instance.view is { Active: true }) SettlementManager.Instance.OnExit();
            BatterBattlePanel.Instance.monInfoWin.OnClose();
            // The Add stands last in the condition, so only kinds 6 and 21 are marked here, and
            // each coming is counted once, however many rounds it stays in the list.
            foreach (var coming in RandomSystem.Instance.randomEventList.Where(coming => coming.curType is 6 or 21 && noted.Add(coming)))
                visits.Add((day / 7, coming.curType == 6 ? nameof(JobSeeker) : nameof(TimeGift)));
            foreach (var visit in play.Stage.Objects.Every<Visit>().Where(known.Add)) Note(visit, day);
            // The answer depends on the story alone: numbers divisible by 3 get a no, so 101 is
            // accepted and 132 refused. Without a story the remainder is null, which isn't 0, and
            // the answer is yes.
            foreach (var visitor in Visitors.Instance.allClientsList.ToList())
                if (visitor.Exists() && visitor.actionState == ActionState.waitForEvent)
                    visitor.OnResPonseEvent(visitor.eventData?.story?.ID % 3 != 0);
        }
    }

    /// <summary>
    /// Lasts for the whole test, unlike the set of known visits, which starts empty each day. It
    /// keeps a visit that stays past midnight from being counted again by its coming.
    /// </summary>
    readonly HashSet<RandomEvent> noted = [];

    void Note(Visit visit, int day)
    {
        if (visit.coming is { } coming && !noted.Add(coming)) return;
        visits.Add((day / 7, visit is StoryVisit ? "story" : visit.GetType().Name));
        if (visit is StoryVisit or Beggar && visit.coming is { itemId: > 0 and var story }) told.Add((day, story)); // beggars have stories, too
    }
}
