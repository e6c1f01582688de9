/*
 * Tests what TimeSystem does as curDay moves. Its whole part is the day, counted from 0, and its
 * fraction the hour. The clock compares the day with preDay, and a difference sets off the work of
 * a new day: greeting, autosave, week, month and countdown. Most tests therefore place both fields
 * shortly before a boundary and let the game run across it. Others save and load near such a
 * moment to see that nothing is skipped.
 */
namespace Lamplight.Game.Tests.Flow;

public class ClockTests
{
    static TimeSystem Clock => TimeSystem.Instance;

    /// <summary>A game just before this moment, so that the next step of the clock reaches it.</summary>
    static Play Before(float day)
    {
        var play = Play.Ready();
        // At 600 seconds a day, 0.005 is 3 seconds, so Run(7) crosses the boundary and stops about
        // 4 seconds into the new day.
        Clock.curDay = day - .005f;
        // Must be the day before the boundary; if it already equalled the new day, no change would
        // be noticed.
        Clock.preDay = (int)Clock.curDay;
        return play;
    }

    [Fact]
    public void A_day_lasts_ten_minutes_at_home_and_no_time_passes_abroad()
    {
        using var play = Play.Ready();
        Assert.Equal(.5f, Clock.curDay);
        play.Run(60);
        // 60 of 600 seconds are 0.1 of a day. The tolerance of 0.011 allows for about 6.6 seconds.
        Assert.Equal(.6f, Clock.curDay, .011f);
        play.Game.InHome = false;
        var left = Clock.curDay;
        play.Run(60);
        Assert.Equal(left, Clock.curDay);
        play.Game.InHome = true;
        play.Run(12);
        // The expected 0.02 is larger than the tolerance, so a clock that still stood would fail
        // here.
        Assert.Equal(left + .02f, Clock.curDay, .011f);
    }

    [Fact]
    public void A_new_day_is_greeted_and_saved()
    {
        using var play = Before(1);
        play.Run(7);
        var words = play.Stage.Texts;
        // Days are shown one higher than they are counted: curDay 1 is greeted as day 2.
        Assert.Contains($"waringLine {words["生存"]}2{words["day"]} {words["自动存档完成"]}", play.Said);
        Assert.False(Clock.inFlash);
        Assert.Equal(1, (int)play.Archive.curArchive!.day);
        Assert.True(Clock.manualClick >= 30);
    }

    /// <summary>Three such lines a day would drive out what somebody wants to read again.</summary>
    [Fact]
    public void What_time_it_is_is_told_and_not_kept_among_the_news()
    {
        using var play = Play.InBunker();
        (Clock.curDay, Clock.preDay) = (1.995f, 1);
        play.Run(12);
        var saved = play.Stage.Texts["自动存档完成"];
        Assert.Contains(play.Said, line => line.Contains(saved));
        Assert.DoesNotContain(InfoPanel.Instance.infoList, news => news.content.Contains(saved));
    }

    [Fact]
    public void The_eighth_day_begins_a_week_that_wants_to_be_settled()
    {
        using var play = Before(7);
        Clock.curWeek = 0;
        play.Run(7);
        // The flash is still on about 4 seconds after the boundary and over by 11 seconds, when
        // the second check comes.
        Assert.True(Clock.inFlash);
        Assert.Equal(1, Clock.curWeek);
        Assert.Contains(play.Said, said => said.Contains(play.Stage.Texts["即将进行周结算，请准备好资金！"]));
        play.Run(7);
        Assert.False(Clock.inFlash);
    }

    /// <summary>
    /// The results fit day / 30 rounded down, looked at on four-week marks: 56 gives 1 and 84 gives
    /// 2, where dividing by 28 would give 2 and 3.
    /// </summary>
    [Theory]
    [InlineData(28, 0)] // the thirtieth day hasn't come
    [InlineData(56, 1)]
    [InlineData(84, 2)]
    public void Months_are_counted_every_fourth_week(int day, int month)
    {
        using var play = Before(day);
        play.Run(7);
        Assert.Equal(month, Clock.premouth);
    }

    [Fact]
    public void A_step_back_in_time_begins_that_day_again()
    {
        using var play = Before(13);
        // preDay is 12 by now, so the day is lower than the last one seen. It still counts as a
        // change, and day 7 starts its week with the flash.
        Clock.curDay = 7.01f;
        play.Run(7);
        Assert.Equal((7, 1, true), (Clock.preDay, Clock.curWeek, Clock.inFlash));
    }

    [Fact]
    public void When_the_countdown_is_over_the_game_is_lost_or_a_week_is_bought_back()
    {
        using var play = Play.InBunker();
        (Clock.curDay, Clock.preDay) = (10.995f, 10);
        // Has to precede SetCountDown, which counts DieLine days from the current day.
        play.Game.settingData.DieLine = 1;
        Clock.SetCountDown();
        MainUIPanel.Instance.dayAndDebt!.FlashDay(true);
        Assert.Equal((1, "001"), (Clock.GetLastDay(), MainUIPanel.Instance.dayAndDebt.dayNum.text));
        play.Run(12);
        // The day on which the game is lost is not autosaved, so the lost state doesn't overwrite
        // the running save here.
        Assert.DoesNotContain(play.Said, line => line.Contains(play.Stage.Texts["自动存档完成"]));
        var end = GameOverPanel.Instance;
        Assert.Equal((true, true, play.Stage.Texts["时间到了，任务失败！"]), (play.Game.isLost, end.view.IsShown, end.overTip.text));
        // Buying back needs diamonds, so they are supplied before OnSetBack.
        play.Game.curdiamond = 100;
        end.OnSetBack();
        Assert.Equal((false, 6), (play.Game.isLost, Clock.GetLastDay()));
    }

    /// <summary>Whoever takes up a game from before the countdown has as many days as the first time.</summary>
    [Fact]
    public void Each_kept_game_counts_down_for_itself()
    {
        var store = new Store();
        using (var play = Play.Ready(store))
        {
            // Kept before the countdown starts; the running save below is written after it. Both
            // lie in the same store, so a countdown shared between saves would show up in the
            // older one.
            play.Archive.SaveCurArchive(1000);
            play.Game.settingData.DieLine = 30;
            Clock.curDay = 20;
            Clock.SetCountDown();
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (Play.Ready(store)) Assert.Equal((true, 30), (Clock.isCountDown, Clock.GetLastDay()));
        using var older = Play.Begin(store, 1000);
        // Begin alone doesn't finish loading, so the game is run until isInit before its state is
        // read.
        older.RunUntil(() => older.Game.isInit, most: 20);
        Assert.False(Clock.isCountDown);
        Clock.SetCountDown();
        // Counted from the older game's own day, not from day 20 of the other.
        Assert.Equal(30, Clock.GetLastDay());
    }

    /// <summary>
    /// Only the fraction matters, and 0.5 itself is already night.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(3.49f, false)]
    [InlineData(3.5f, true)]
    [InlineData(3.99f, true)]
    public void The_second_half_of_a_day_is_night(float day, bool night)
    {
        using var play = Play.Ready();
        Clock.curDay = day;
        Assert.Equal(night, Clock.IsNight());
    }

    [Fact]
    public void Nobody_escapes_a_raid_by_loading_the_game_afterwards()
    {
        using var play = Play.Ready();
        (Clock.curDay, Clock.preDay, Clock.zombieBattleDay) = (13.8f, 13, 13);
        play.Archive.SaveCurArchive(ArchiveInfo.Running);
        using var again = Play.Ready(play.Stage.Store);
        // Saved at 13.8 on the raid's own day, the game resumes at 13.6, which leaves the raid
        // still to come.
        Assert.Equal(13.6f, Clock.curDay, .001f);
        Assert.Equal(1, Clock.curWeek); // by it the raiders know how strong they are
    }

    [Fact]
    public void Who_lures_the_dead_is_raided_at_the_end_of_the_week()
    {
        using var play = Before(14);
        play.Build<ResearchCenter>(101).data.scienceDataList = [new() { ID = 4304, type = 103, forItemId = 104, isActive = true }];
        play.Run(7);
        // The week that starts on day 14 runs to day 20, its last day.
        Assert.Equal(20, Clock.zombieBattleDay);
    }

    /// <summary>A won raid and a week that was bought back set the clock to a new day, which begins with its next step.</summary>
    [Theory, InlineData(21), InlineData(14)]
    public void Who_leaves_in_the_first_moment_of_a_day_finds_it_beginning(int day)
    {
        using var play = Before(21);
        // Moves the clock into the new day without a step, so the save is made before that day's
        // work is done. Loading must not take the day as already begun.
        Clock.curDay = day + .01f;
        play.Archive.SaveCurArchive(ArchiveInfo.Running);
        using var again = Play.Ready(play.Stage.Store);
        again.Run(7);
        Assert.Contains(again.Said, said => said.Contains($"{day + 1}{again.Stage.Texts["day"]} {again.Stage.Texts["自动存档完成"]}"));
    }
}
