/*
 * Compares the takings and customers of one week under two skills of the same worker. Each skill
 * is played with the same four seeds, all starting from the saved game "week-6", and the averages
 * are printed side by side. Live swaps the skill before the keeper starts playing, then gathers
 * its figures through the keeper's two events until seven days have passed.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

/// <summary>What a manager who is good with people who wait brings in a week, beside one who isn't.</summary>
public sealed class TalkerWeekTests
{
    /// <summary>Printed by <c>./test --balance</c>.</summary>
    [Fact, Trait("Category", "Balance")]
    public void A_week_with_a_good_talker()
    {
        // Two skills by four seeds make eight games; ToList plays them once, so that the figures
        // and the check use the same results.
        var weeks = (from skill in new[] { 0, 908 } from seed in Enumerable.Range(1, 4) select (skill, seed))
            .AsParallel().Select(week => (week.skill, Week: Live(week.skill, week.seed))).ToList();
        Figures.Note([.. weeks.GroupBy(week => week.skill).OrderBy(kind => kind.Key).Select(kind =>
            $"talker {kind.Key,3}: {kind.Average(week => week.Week.Coins):0} coins, {kind.Average(week => week.Week.Customers):0} customers in week 6"), ""]);
        Assert.All(weeks, week => Assert.True(week.Week.Coins > 0));
    }

    static (int Coins, int Customers) Live(int skill, int seed)
    {
        using var play = Play.GoOnWith("week-6", seed).FightAtOnce();
        GameBeginFlow.Instance.Object.Active = play.Archive.Enabled = false;
        // The strongest person who works in a factory gets the skill, so the save must hold at
        // least one.
        var talker = AdminstorManager.Instance.adminstorList.Where(person => person.mBuilding is { isFactory: true }).MaxBy(person => person.data.physicalV)!;
        talker.data.skillID = skill;
        RandomSystem.Practise(talker.data);
        // A set, because the same customer is met again at many waits.
        var customers = new HashSet<Client>();
        var (coins, before, end) = (0, TimeSystem.Instance.WeekTakings, TimeSystem.Instance.curDay + 7);
        var keeper = new Keeper(play, attention: 60);
        keeper.Waited += () =>
        {
            // Takings of 500 that grow to 620 add 120; if the next reading is 30, the counter has
            // started over and the whole 30 is added.
            var now = TimeSystem.Instance.WeekTakings;
            (coins, before) = (coins + (now >= before ? now - before : now), now); // counted anew from Monday on
            customers.UnionWith(Visitors.Instance.allClientsList.Where(visitor => visitor.Exists() && visitor is { eventData: null, curOrder: not null }));
        };
        // Strength is refilled at every look, so that tiredness doesn't blur the difference
        // between the skills.
        keeper.Looked += () => talker.data.physicalV = talker.data.GetMaxPhysicalV(); // chocolate
        while (TimeSystem.Instance.curDay < end) keeper.Play(60);
        return (coins, customers.Count);
    }
}
