/*
 * Checks the end of a week: its settlement window, the choice and payment of missions, the diary,
 * and when the window appears, waits or comes back. Tests of the window alone use AtTheEndOfAWeek,
 * which puts the real settlement into a ready game; tests of timing or of other panels use the
 * whole bunker. The usual path is to report events with TrigerLog, call FlashData and then tap
 * confirmBut. FlashData(true) ends the week, while FlashData(false) merely looks at it. Tests of
 * saving open several games one after another on the same store.
 */
namespace Lamplight.Game.Tests.Flow;

public class WeekTests
{
    /// <summary>The game with its real window for the end of the week.</summary>
    static (Play Play, SettlementManager Week, LogAndMisWin Window) AtTheEndOfAWeek()
    {
        // The caller has to dispose of this Play, which is why the tests bind it with using at
        // once.
        var play = Play.Ready();
        play.Find<SettlementManager>().Object.Destroy();
        // The step lets the destroyed manager go before the real one is made, so that Instance
        // means the new one afterwards.
        play.Stage.Step(.01f);
        play.Stage.Resources.Make("Flow/Weeks/SettlementManager");
        TimeSystem.Instance.curDay = 14.1f;
        play.Run(.1f);
        return (play, SettlementManager.Instance, SettlementManager.Instance.logAndMisWin!);
    }

    [Fact]
    public void The_player_chooses_up_to_three_missions_for_the_next_week()
    {
        var (play, week, window) = AtTheEndOfAWeek();
        using var _ = play;
        week.FlashData(true);
        play.Run(.2f);
        var offers = window.nextWeekMisUnitList.Where(row => row.Object.Active).ToList();
        // The offers depend on chance. With three or fewer the test couldn't try a fourth choice,
        // and it says so here.
        Assert.True(offers.Count > 3, "the seed gives too few offers");
        // Four are tapped. The fourth is refused with a message, and the first three become the
        // missions of the week.
        foreach (var offer in offers.Take(4)) play.Stage.Tap(offer.isChoicet!);
        Assert.Contains($"waringLine {play.Stage.Texts["最多只能选择3个"]}", play.Said);
        play.Stage.Tap(window.confirmBut);
        play.Run(.2f);
        Assert.Equal(offers.Take(3).Select(row => row.mis!.ID), Missions.Instance.weekMissionList.Select(mission => mission.ID));
        // Confirming closes the window and has the clock running at its usual speed.
        Assert.Equal((false, 1f), (week.view!.IsShown, play.Stage.Clock.Scale));
        // What was chosen must be a copy: counting on the row itself would change the table for
        // later weeks.
        Assert.DoesNotContain(Missions.Instance.weekMissionList[0], play.Game.misDefData.Values);
    }

    [Fact]
    public void Whoever_has_learnt_everything_is_asked_for_something_else()
    {
        var (play, _, window) = AtTheEndOfAWeek();
        using var __ = play;
        var centre = play.Build<ResearchCenter>(101);
        Assert.False(IsOffered());
        // One science that can still go three steps is now open, so a mission about learning makes
        // sense again.
        centre.data.scienceDataList = [new ScienceData { maxStep = 3 }];
        Assert.True(IsOffered());

        // Draws new offers up to 30 times, because one draw may miss the kind by chance. A false
        // therefore means that 30 draws in a row were without it.
        bool IsOffered()
        {
            for (var week = 0; week < 30; week++)
            {
                window.FlashData(true);
                if (window.nextWeekMisUnitList.Exists(row => row.Object.Active && row.mis!.type == misType.activeSCNum)) return true;
            }
            return false;
        }
    }

    [Fact]
    public void What_was_earned_in_a_week_is_paid_though_nobody_collects_it()
    {
        var (play, week, window) = AtTheEndOfAWeek();
        using var _ = play;
        // Clones again, since the goal and the reward are changed below and the table should keep
        // its own.
        Missions.Instance.weekMissionList = [play.Game.misDefData[401].Clone(), play.Game.misDefData[402].Clone()];
        var (done, missed) = (Missions.Instance.weekMissionList[0], Missions.Instance.weekMissionList[1]);
        (done.curNum, done.rewardA, done.rewardANum) = (done.defNum, 0, 70);
        var coins = play.Game.curCoinNum;
        week.FlashData(true);
        play.Run(.2f);
        play.Stage.Tap(window.confirmBut);
        // Reward 0 is coins: the finished mission pays its 70 on confirming, the other one pays
        // nothing and stays uncollected.
        Assert.Equal((coins + 70, true, false), (play.Game.curCoinNum, done.hasGeted, missed.hasGeted));
    }

    [Fact]
    public void Every_fifth_task_that_is_kept_brings_a_parcel_of_water_and_after_the_third_one_it_begins_anew()
    {
        using var play = Play.InBunker();
        play.Run(1);
        TimeSystem.Instance.curDay = 15;
        var task = play.Game.misDefData[404].Clone();
        task.curNum = task.defNum;
        Missions.Instance.weekMissionList = [task];
        // Four tasks are on record before the page opens, and the reward collected below makes the
        // fifth.
        play.Stage.Store.Set(Missions.ScoreKey, 4);
        InfoPanel.Instance.FlashData();
        play.Run(.3f);
        play.Stage.Tap(InfoPanel.Instance.misBut);
        play.Run(1);
        var page = InfoPanel.Instance.misShowWin;
        // Sorted by step, so that the numbers 1 to 3 in WaterIn mean the parcels in the order of
        // their thresholds.
        var parcels = page.score.Object.All<MisReward>().OrderBy(parcel => parcel.step).ToList();
        Assert.Equal(0, WaterIn(1));
        play.Stage.Tap(page.uiUnitBG.Cells.Single().Get<MisUnit>()!.getBut);
        // At a score of 5 the first parcel gives 10 once and nothing at a second tap; the second
        // parcel isn't due yet.
        Assert.Equal([10, 0, 0], [WaterIn(1), WaterIn(1), WaterIn(2)]);
        play.Stage.Store.Set(Missions.ScoreKey, 16); // whoever opens them late loses nothing
        // With 16 on record the third and second parcels are both due, in whichever order they are
        // opened. The first was taken before and gives nothing.
        Assert.Equal([20, 15, 0], [WaterIn(3), WaterIn(2), WaterIn(1)]);
        // The round uses up 15 of the 16, and the one left over counts towards the next.
        Assert.Equal(1, Missions.Instance.crossMisNum);

        // Measures the water by the difference, so that a tap without effect simply gives 0.
        // Parcels are counted from 1.
        int WaterIn(int parcel)
        {
            var had = play.Game.curdiamond;
            play.Stage.Tap(parcels[parcel - 1].getRewardBut);
            play.Run(.3f);
            return play.Game.curdiamond - had;
        }
    }

    [Fact]
    public void A_look_in_the_middle_of_a_week_changes_nothing()
    {
        var (play, week, window) = AtTheEndOfAWeek();
        using var _ = play;
        Missions.Instance.weekMissionList = [play.Game.misDefData[401].Clone()];
        Missions.Instance.weekMissionList[0].curNum = 7;
        week.TrigerLog(mLogType.live, 14);
        // False asks for a look without settling: no choice for the next week is shown, and
        // neither the count of 7 nor the diary entry may be lost.
        week.FlashData(false);
        play.Run(.2f);
        Assert.False(window.nextMisG.Object.IsShown);
        play.Stage.Tap(window.previewButs[0]);
        Assert.Equal((7, 1), (Missions.Instance.weekMissionList[0].curNum, week.gameLogdataDic.Count));
    }

    [Fact]
    public void The_diary_tells_five_things_and_first_that_everybody_is_alive()
    {
        var (play, week, window) = AtTheEndOfAWeek();
        using var _ = play;
        foreach (var kind in new[]
        {
            mLogType.SC, mLogType.addCrew, mLogType.admin, mLogType.rocketRate, mLogType.agrementA, mLogType.agrementB, mLogType.sacrifice,
        })
            week.TrigerLog(kind, 1);
        week.TrigerLog(mLogType.live, 13);
        week.TrigerLog(mLogType.live, 14);
        week.TrigerLog(mLogType.agrementB, 1);
        // The two kinds count differently: 13 and then 14 days alive leave 14, while two
        // agreements of 1 add up to 2.
        Assert.Equal((14, 2), (week.gameLogdataDic[mLogType.live].curV, week.gameLogdataDic[mLogType.agrementB].curV));
        week.TrigerLog(mLogType.rocketRate, 57);
        Assert.Contains("{diary_32_subGCA}", week.gameLogdataDic[mLogType.rocketRate].GetGameLogStr()); // half of it works
        week.FlashData(true);
        var lines = window.logContent.text.Split('\n');
        // Eight kinds were reported and five lines are left, each beginning with its number.
        Assert.Equal(["1.", "2.", "3.", "4.", "5."], lines.Select(line => line[..2]));
        var alive = play.Game.gameLogDefData.Values.Where(rule => rule is { type: mLogType.live, GCStar.Length: > 0 });
        // The line about being alive comes first, although it was reported after seven other
        // kinds. Any wording of a rule of this kind will do.
        Assert.Contains(alive, rule => lines[0].Contains(play.Stage.Texts[rule.GCStar]));

        // The page keeps the text with its keys in braces, as above, and Words puts in the
        // language of the moment. A finished sentence in the store couldn't follow the change.
        var page = new LogData(14, week.gameLogdataDic[mLogType.sacrifice].GetGameLogStr());
        var written = page.Words;
        play.Stage.Texts.Language = play.Stage.Texts.Language == Language.Chinese ? Language.English : Language.Chinese;
        Assert.NotEqual(written, page.Words); // a diary that was kept in one language can be read in the other
    }

    /// <summary>
    /// A gate held with -1 gives the general line, and with 3 a second one too. The first agreement
    /// to work leaves no entry, the second does. A part is written down together with its number.
    /// </summary>
    [Theory]
    [InlineData(Deed.HeldGate, -1, "diary_68_GCStar")]
    [InlineData(Deed.HeldGate, 3, "diary_68_GCStar diary_70_GCStar")]
    [InlineData(Deed.AgreedToWork, 1, "")]
    [InlineData(Deed.AgreedToWork, 2, "diary_72_GCStar")]
    [InlineData(Deed.HeardOfPart, 10201, "diary_74_GCStar 10201")]
    public void The_diary_hears_of_it(Deed deed, int about, string words)
    {
        using var play = Play.InBunker();
        var week = SettlementManager.Instance;
        // Starts from an empty diary, so that what is found below comes from this one deed.
        week.gameLogdataDic.Clear();
        Deeds.Tell(deed, about: about);
        var written = string.Concat(week.gameLogdataDic.Values.Select(counter => counter.GetGameLogStr()));
        // Needed for the case without words: splitting an empty text gives one empty word, which
        // any text contains.
        Assert.Equal(words.Length > 0, written.Length > 0);
        foreach (var word in words.Split(' ')) Assert.Contains(word, written);
    }

    [Fact]
    public void The_page_of_a_week_shows_who_came_and_what_was_learnt()
    {
        using var play = Play.InBunker();
        var newest = Play.Employ(play.Game.researchCenter!).data;
        // Added at the end of the list, as the latest to arrive; the page is expected to show this
        // look and not another one's.
        AdminstorManager.Instance.adminstorDataList.Add(newest);
        var week = SettlementManager.Instance;
        foreach (var (kind, what) in new[] { (mLogType.admin, 1), (mLogType.SC, 1043), (mLogType.sacrifice, 1) }) week.TrigerLog(kind, what);
        week.FlashData(true);
        play.Run(.2f);
        // The page just written is the last in the list. The third picture stays empty, because
        // two subjects were enough to fill the others.
        var page = RocketManager.Instance.resourceCenter!.logList[^1];
        Assert.Equal(($"actor/{newest.GetLook()}", "1043", "", "cry"), (page.image0, page.image1, page.image2, page.feeling));
    }

    /// <summary>Hours later nobody was left in the bunker, and no air.</summary>
    [Fact]
    public void Whoever_goes_away_in_the_middle_of_a_talk_finds_the_bunker_waiting_at_the_end_of_the_week()
    {
        using var play = Play.InBunker();
        (TimeSystem.Instance.curDay, TimeSystem.Instance.preDay) = (6.99f, 6);
        DialogPanel.Instance.FlashData([new ChatData(902, "one")], isGuildChat: false);
        play.Run(1200, .1f);
        // The talk is never closed, yet after this long wait the window stands and the day is
        // still 7. The settlement has stopped the days from running on without the player.
        Assert.Equal((true, 7), (SettlementManager.Instance.view!.IsShown, (int)TimeSystem.Instance.curDay));
    }

    [Fact]
    public void In_the_real_bunker_a_week_ends_with_its_settlement()
    {
        using var play = Play.InBunker();
        var stage = play.Stage;
        TimeSystem.Instance.curDay = 6.99f;
        // The clock stands just before the end of day 6, so the change to day 7 happens within the
        // first run.
        TimeSystem.Instance.preDay = 6;
        DialogPanel.Instance.FlashData([new ChatData(902, "one"), new ChatData(902, "two")], isGuildChat: false);
        stage.Run(14);
        var week = SettlementManager.Instance;
        Assert.Equal((false, true), (week.view!.IsShown, DialogPanel.SomebodyTalks)); // it waits for who is speaking
        DialogPanel.Instance.OnExit();
        // The wait begins when the talk ends. After 6.5 seconds nothing is to be seen yet, and 6
        // more bring the window.
        stage.Run(6.5f);
        Assert.False(week.view.IsShown); // first it is announced
        stage.Run(6);
        Assert.True(week.view.IsShown);
        UICameraManager.Instance.HidePanels(); // something more urgent
        // Hidden from outside, the week isn't settled. The window stays away at first and has to
        // come back by itself within the 14 seconds that follow.
        stage.Run(1);
        Assert.False(week.view.IsShown);
        stage.Run(13);
        Assert.True(week.view.IsShown);
        stage.Tap(week.logAndMisWin!.confirmBut);
        stage.Run(10);
        Assert.False(week.view.IsShown);
        Assert.True(Hurry.FreeLeft > 0); // nobody collected them
        // Prints the whole log when something failed on the way, since the stage goes on after a
        // fault and the checks above might not notice.
        Assert.True(stage.Log.Faults == 0, string.Join("\n", stage.Log.Lines));
    }

    [Fact]
    public void Whoever_leaves_at_the_end_of_a_week_finds_it_again_once()
    {
        var store = new Store();
        // The day is set right before saving, so the week's end is left for the next visit to
        // find.
        Visit(() => TimeSystem.Instance.curDay = 7.01f);
        Visit(() =>
        {
            Assert.True(SettlementManager.Instance.view!.IsShown);
            // Collects the speed-ups but doesn't confirm. The next visit must therefore show the
            // window again, this time without them.
            Stage.Current.Tap(SettlementManager.Instance.logAndMisWin!.weekEndRewardBut);
        });
        Visit(() =>
        {
            Assert.True(SettlementManager.Instance.view!.IsShown);
            Assert.False(SettlementManager.Instance.logAndMisWin!.rewardNum1.Active); // the speed-ups come once
            // Confirming settles the week, and the visit after this one finds no window.
            Stage.Current.Tap(SettlementManager.Instance.logAndMisWin!.confirmBut);
        });
        Visit(() => Assert.False(SettlementManager.Instance.view!.IsShown));

        // A kept game is taken up, and left again in the same moment.
        using (var play = Play.InBunker(store)) play.Archive.SaveCurArchive(1000);
        // Takes up the game kept under 1000 and closes it without a moment of play; that alone
        // must not bring the settled week back.
        using (Play.InBunker(store, 1000)) { }
        Visit(() => Assert.False(SettlementManager.Instance.view!.IsShown));

        // A lost week is bought back, and ends once more.
        Visit(() =>
        {
            (TimeSystem.Instance.curDay, GameInfo.Instance.curdiamond) = (12, 100);
            GameOverPanel.Instance.FlashData("");
            GameOverPanel.Instance.OnSetBack();
        });
        // Buying back has returned the game to before the end of the week, so passing day 7 again
        // must bring a new settlement although one was confirmed before.
        Visit(() => TimeSystem.Instance.curDay = 7.01f);
        Visit(() => Assert.True(SettlementManager.Instance.view!.IsShown));

        // One sitting at the game: load, 12 seconds in which a waiting window can appear, the
        // deed, then saving. Saving comes after the deed, because the visits pass things on
        // through the store alone.
        void Visit(Action deed)
        {
            using var play = Play.InBunker(store);
            play.Run(12);
            deed();
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Run(.5f);
        }
    }

    [Fact]
    public void The_first_week_has_missions_too_and_a_higher_research_centre_leaves_them_on_the_feed()
    {
        using var play = Play.InBunker();
        play.Run(2);
        SettlementManager.Instance.GiveFirstWeekMissions();
        // The second call must not add to the first: three missions stay three.
        SettlementManager.Instance.GiveFirstWeekMissions();
        Assert.Equal(3, Missions.Instance.weekMissionList.Count);
        play.Game.researchCenter!.data.level++;
        play.Game.researchCenter.Run(play.Game.researchCenter.ShowUpGrapeTip());
        play.Run(2);
        // The feed is refreshed when the centre rises, and the entries for the missions of the
        // week have to be there afterwards.
        Assert.All(Missions.Instance.weekMissionList, mission => Assert.NotNull(InfoTipManager.Instance.FindMission(mission)));
    }

    [Fact]
    public void Missions_and_diary_of_the_week_are_saved_and_a_damaged_piece_costs_only_itself()
    {
        using var play = Play.Ready();
        Missions.Instance.weekMissionList = [play.Game.misDefData[401].Clone(), play.Game.misDefData[402].Clone()];
        (Missions.Instance.weekMissionList[0].defNum, Missions.Instance.weekMissionList[0].curNum) = (900, 800); // in an older version
        SettlementManager.Instance.TrigerLog(mLogType.addCrew, 2);
        play.Archive.SaveCurArchive(ArchiveInfo.Running);
        // Broken text is put in front of the saved missions. Loading has to skip it and still find
        // both of them behind it.
        play.Stage.Store.Set("weekMisKey_-1", "{damagedα" + play.Stage.Store.Text("weekMisKey_-1"));

        using var again = Play.Ready(play.Stage.Store);
        Assert.Equal([401, 402], Missions.Instance.weekMissionList.Select(mission => mission.ID));
        // The goal comes from the table and not from the saved 900, and the saved count of 800 is
        // cut down to it, which gives 150 of 150.
        Assert.Equal("150/150", Missions.Instance.weekMissionList[0].Progress);
        var counter = SettlementManager.Instance.gameLogdataDic[mLogType.addCrew];
        Assert.Equal(2, counter.curV);
        // The saved counter needs its rules again after loading, or it would know its number but
        // have nothing to tell.
        Assert.NotEmpty(counter.GetGameLogStr());
    }
}
