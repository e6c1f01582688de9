/*
 * Plays the first days with Newcomer, a simulated player who acts while its plays flag is set, and
 * checks that lessons lead to their goal, are told again after a break and stay silent once told.
 * Follow starts a new game, lets Newcomer play until a goal is met and hands the running Play to
 * the caller, who has to dispose it. To start a lesson again in a saved game, a test takes its
 * step out of hasActivedStepList and then calls ActiveGuildByFinishMis. To see what is remembered,
 * it saves and opens another Play on the same Store.
 */
using Xunit.Abstractions;

namespace Lamplight.Game.Tests.Tutorial;

/// <summary>From the landing through the first days, by nothing but taps.</summary>
public sealed class LessonTests(ITestOutputHelper output)
{
    /// <summary>
    /// A mission's ID: the skipping test is done once the main mission has this ID or a higher one.
    /// Without a current mission the comparison is false and the play goes on.
    /// </summary>
    const int AfterTheShelves = 214;

    static bool HasSold => TimeSystem.Instance.WeekTakings > 0;

    [Fact]
    public void Whoever_follows_the_finger_gets_to_the_first_sale_and_is_then_left_alone()
    {
        using var play = Follow(skips: false, () => HasSold);
        Assert.Contains(Ids.foodId, HomeFieldManager.Instance.GetBuildingByID(Ids.wareHouseID)!.data.saleItemList); // as the lesson said
        // From here on nobody taps. After 100 seconds alone ShowWay must accept the mission, which
        // it wouldn't do while a lesson still held the finger.
        Newcomer.Instance.plays = false;
        play.Run(100);
        Assert.True(GameBeginFlow.Instance.ShowWay(Missions.Instance.curMainMisData!), "the finger is still busy with customers");
    }

    /// <summary>In the middle of whatever lesson that is.</summary>
    [Theory]
    [InlineData(70)]
    [InlineData(95)]
    public void Whoever_leaves_the_game_again_and_again_gets_there_too(int seconds)
    {
        var store = new Store();
        for (var visit = 0; visit < 15; visit++)
        {
            // The difficulty is given on the first visit only, -1 on later ones. Nothing is saved
            // by hand here: a visit can build only on what the game itself has put in the store
            // before it was left.
            using var play = Play.InBunker(store, isNew: true, difficulty: visit == 0 ? 1 : -1);
            Newcomer.Instance.plays = true;
            play.Run(seconds);
            if (HasSold) return;
        }
        Assert.Fail("nothing was ever sold");
    }

    /// <summary>Nobody else says that a second manager can be called. The other one waits until it is day and something is broken.</summary>
    [Theory, InlineData(flowStep.callAdmin), InlineData(flowStep.showBattery)]
    public void A_lesson_of_a_later_day_that_was_broken_off_is_told_again_once(flowStep lesson)
    {
        using var first = Play.GoOnWith("week-1");
        (first.Game.battery!.data.hp, first.Game.curCoinNum) = (100, 10_000);
        // A step that is in the list counts as done, so it has to go before the lesson can be
        // started.
        GameBeginFlow.Instance.hasActivedStepList.Remove(lesson);
        GameBeginFlow.Instance.ActiveGuildByFinishMis(lesson);
        Assert.True(IsHeard(first));
        var store = first.Stage.Store;
        // Saved while the lesson is still open. The second game must therefore tell it again, and
        // only after Newcomer has heard it out there may the third stay silent.
        first.Archive.SaveCurArchive(ArchiveInfo.Running);
        using (var second = Play.InBunker(store, isNew: true))
        {
            Assert.True(IsHeard(second), "it was never told to its end");
            Newcomer.Instance.plays = true;
            second.RunUntil(() => !DialogPanel.SomebodyTalks, most: 60);
            Newcomer.Instance.plays = false;
            second.Run(2); // the finger still shows the way
            second.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var third = Play.InBunker(store, isNew: true);
        Assert.False(IsHeard(third));
    }

    [Fact]
    public void A_lesson_that_waits_for_the_end_of_a_journey_isnt_over_because_somebody_talks_there()
    {
        using var first = Play.GoOnWith("week-1");
        GameBeginFlow.Instance.hasActivedStepList.Remove(flowStep.callAdmin);
        // Away from home the lesson has to wait, so the talk opened below belongs to somebody
        // else. Closing that talk mustn't mark the waiting lesson as told.
        first.Game.InHome = false;
        GameBeginFlow.Instance.ActiveGuildByFinishMis(flowStep.callAdmin);
        first.Run(2);
        DialogPanel.Instance.FlashData([new ChatData(Ids.caretakerID, "plot_171_a")], false);
        first.Run(1);
        DialogPanel.Instance.OnExit();
        first.Run(1);
        first.Archive.SaveCurArchive(ArchiveInfo.Running);
        using var second = Play.InBunker(first.Stage.Store, isNew: true);
        Assert.True(IsHeard(second));
    }

    /// <summary>
    /// Waits up to 10 seconds for the dialogue window and doesn't look at what is said, so it suits
    /// games in which no other talk is due.
    /// </summary>
    static bool IsHeard(Play play)
    {
        play.RunUntil(() => DialogPanel.Instance.IsOpen, most: 10);
        return DialogPanel.Instance.IsOpen;
    }

    /// <summary>In the first hour there is enough to hear.</summary>
    [Theory, InlineData(6, false), InlineData(9, true)]
    public void A_manager_without_work_is_led_to_a_factory_without_a_manager(int day, bool isTold)
    {
        using var play = Play.GoOnWith("week-2");
        var factories = HomeFieldManager.Instance.GetAllBuilding().FindAll(room => room.isFactory && room.ID != Ids.foodFactoryID);
        // Takes each manager out of these factories, walking a copy because the removal may change
        // actorList.
        foreach (var factory in factories)
            foreach (var manager in factory.actorList.ToList()) factory.OnAddOrSubAdminForFactory(manager, false);
        GameBeginFlow.Instance.hasActivedStepList.Remove(flowStep.setAdminToWork);
        TimeSystem.Instance.curDay = day + .1f;
        // Setting the day alone isn't enough: the lesson hangs on the news that a day has begun,
        // which is told here by hand.
        Deeds.Tell(Deed.BeganDay, day);
        play.Game.InHome = false; // at that moment somebody sets out on a journey, where it would lie over everything
        play.Run(4);
        // Silence is demanded in both cases while the keeper is away; only after he is home again
        // does the day decide, with 6 silent and 9 told.
        Assert.False(DialogPanel.SomebodyTalks);
        play.Game.InHome = true;
        play.RunUntil(() => DialogPanel.SomebodyTalks, most: 10);
        Assert.Equal(isTold, DialogPanel.SomebodyTalks);
        if (!isTold) return;
        Newcomer.Instance.plays = true;
        play.RunUntil(() => factories.Exists(factory => factory.actorList.Count > 0), most: 60);
        Assert.Contains(factories, factory => factory.actorList.Count > 0);
    }

    [Fact]
    public void Whoever_skips_the_lessons_is_led_by_the_missions() =>
        Follow(skips: true, () => Missions.Instance.curMainMisData?.ID >= AfterTheShelves).Dispose();

    Play Follow(bool skips, Func<bool> goal)
    {
        var play = Play.InBunker(isNew: true, difficulty: 1);
        var newcomer = Newcomer.Instance;
        (newcomer.plays, newcomer.skipsLessons) = (true, skips);
        // Gives Newcomer 1800 seconds of play at most and stops as soon as the goal holds.
        play.RunUntil(goal, most: 30 * 60); // not a tap further
        // Prints when each lesson came, in minutes: 90 seconds appear as 1.5. It's written before
        // the assertion, so a failing run shows how far it got.
        foreach (var (step, at) in newcomer.Lessons) output.WriteLine($"{at / 60,6:0.0} min  {step}");
        Assert.True(goal(), $"stuck after {newcomer.Lessons.Keys.LastOrDefault()} with mission {Missions.Instance.curMainMisData?.ID}");
        return play;
    }

    /// <summary>Nobody could build anything any more, not even beds for the next ones.</summary>
    [Fact]
    public void A_crew_comes_again_after_the_last_one_and_its_quarters_are_gone()
    {
        var store = new Store();
        using (var before = Play.InBunker(store))
        {
            before.HireFirstCrew();
            before.Run(60);
            before.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var play = Play.InBunker(store, isNew: true);
        HomeFieldManager.Instance.GetCaveByIndex(42)!.BuildingForceById(Ids.wareHouseID);
        Assert.Equal(3, AdminstorManager.Instance.crewDataList.Count);
        for (var time = 0; time < 2; time++) // the second time while the next ones are on their way
        {
            // The second pass finds quarters to tear down only if the game has set up new ones
            // after the first, so the repetition tests that too.
            HomeFieldManager.Instance.GetBuildingByID(Ids.trainRoomID)!.BuildingBeDemolish();
            // Takes the cave of the quarters at once, so the next crew's beds must find another
            // place.
            HomeFieldManager.Instance.GetCaveByIndex(41)!.BuildingForceById(Ids.foodFactoryID);
            Assert.Empty(AdminstorManager.Instance.crewDataList);
            for (var second = 0; second < 120 && !AskJobWin.Applicants().Any(); second++) play.Run(1, .1f);
        }
        for (var second = 0; second < 900 && AdminstorManager.Instance.crewDataList.Count == 0; second++)
        {
            play.Run(1, .1f);
            // Plays the keeper who takes in each applicant that waits for an answer. The list is
            // copied, as an answer may take an applicant off it.
            foreach (var applicant in AskJobWin.Applicants().Where(applicant => applicant.actionState == ActionState.waitForEvent).ToList())
                applicant.OnResPonseEvent(AdminstorManager.Instance.FindHome(applicant.eventData!));
        }
        play.Run(120, .1f);
        // The new quarters must be finished and hold exactly one crew, though they were torn down
        // twice.
        Assert.True(HomeFieldManager.Instance.GetBuildingByID(Ids.trainRoomID) is { data.hasBuilded: true, teamList.Count: 1 });
        play.HasNoFaults();
    }
}
