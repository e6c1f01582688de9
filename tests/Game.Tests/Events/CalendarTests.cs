/*
 * Checks which random events the calendar plans on which day, and that the kinds of visits can be
 * told apart by their numbers. The first two tests empty randomEventList before they call
 * TrigerEventByDayTime, so they count what that call planned and nothing older. The last one
 * starts no game and compares the numbers of the registered Visit kinds.
 */
namespace Lamplight.Game.Tests.Events;

public class CalendarTests
{
    const int Weeks = 14;

    /// <summary>Somebody who has everything: nobody else meets more kinds of people.</summary>
    [Fact]
    public void No_later_week_brings_more_that_is_new_than_the_second_and_none_is_like_the_one_before()
    {
        using var play = Play.InBunker();
        Play.Furnish(33, Ids.barracksID);
        play.Game.barracks!.AddNewHero(800);
        play.Game.researchCenter!.data.level = 14;
        foreach (var research in play.Game.researchCenter.data.scienceDataList) research.isActive = true;
        var (calendar, weeks) = (RandomSystem.Instance, Enumerable.Range(0, Weeks).Select(_ => new HashSet<int>()).ToList());
        for (var day = 0; day < 7 * Weeks; day++)
        {
            TimeSystem.Instance.curDay = day;
            calendar.randomEventList.Clear();
            calendar.TrigerEventByDayTime(day);
            // Days 0 to 97 fall into weeks 0 to 13; a set per week, so a kind that comes twice in
            // it counts once.
            weeks[day / 7].UnionWith(calendar.randomEventList.Select(coming => coming.curType));
        }
        var known = new HashSet<int>();
        // Add is true only for a kind that no earlier week had, so the weeks must be counted in
        // their order.
        var news = weeks.ConvertAll(week => week.Count(known.Add));
        Assert.True(news.Skip(2).All(num => num <= news[1]), string.Join(" ", news));
        // Ten pairs of neighbours, from weeks 3 and 4 to weeks 12 and 13, counted from 0; earlier
        // weeks may be alike.
        Assert.All(weeks.Skip(3).Zip(weeks.Skip(4)), pair => Assert.False(pair.First.SetEquals(pair.Second)));
    }

    [Theory, InlineData(misType.dealToGameBusnessman, 1), InlineData(misType.plantNum, 0)]
    public void The_travelling_merchant_sets_out_at_once_when_the_main_mission_waits_for_him(misType asked, int merchants)
    {
        using var play = Play.InBunker();
        foreach (var research in play.Game.researchCenter!.data.scienceDataList) research.isActive = true;
        Missions.Instance.mainActiveMisList = [new MissionData { type = asked, defNum = 1 }];
        var calendar = RandomSystem.Instance;
        calendar.randomEventList.Clear();
        calendar.TrigerEventByDayTime(6); // a Sunday, on which he never travels otherwise
        Assert.Equal(merchants, calendar.randomEventList.Count(coming =>
            coming.curType == (int)infoType.askForSale && coming.delayTime < TimeSystem.Instance.oneDayTime));
    }

    /// <summary>After loading, and as the calendar knows them, one would come in place of the other.</summary>
    [Fact]
    public void No_two_kinds_of_visits_have_the_same_number()
    {
        // The label is part of what is compared: a visit and a crew event may share a number, two
        // visits may not. Negative numbers are left out.
        var numbers = Kinds<Visit>.All.SelectMany(kind => new[] { ("visit", kind.CurType), ("crew event", kind.CrewEvent) }).Where(number => number.Item2 >= 0);
        Assert.Empty(numbers.GroupBy(number => number).Where(group => group.Count() > 1).Select(group => group.Key));
    }
}
