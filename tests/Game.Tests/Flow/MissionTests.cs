/*
 * Checks how missions count, follow one another, pay and are saved. Reports come in through
 * FlashMissionData, or through Deeds.Tell, which turns one deed into reports for the kinds of
 * mission it concerns. The tests replace the shared lists of Missions.Instance, one for main
 * missions and one for the week, and then read curNum. Tests about the chain, room levels or saved
 * progress build a research centre as well, and a restart is played by opening a second game on
 * the first one's store.
 */
namespace Lamplight.Game.Tests.Flow;

public class MissionTests
{
    /// <summary>
    /// With adds, reports are summed up; without, a report stands for a level that has been
    /// reached. A condition of 0 means anything. The mission is new at each call, so tests share no
    /// counts.
    /// </summary>
    static MissionData Mission(misType type, int goal, int condition = 0, bool adds = true, int id = 200) =>
        new() { ID = id, type = type, defNum = goal, conditionId = condition, accumulated = adds ? 1 : 0, isActiveOnce = 1 };

    /// <summary>
    /// The first row counts 1 for condition 0 and 1 for condition 5, but nothing for 6, which makes
    /// 2. The second mission has condition 0 and passes over the report about 5. In the third, 8 +
    /// 5 would be 13 and stops at 10. In the fourth, 2 after 3 leaves 3.
    /// </summary>
    public static TheoryData<string, MissionData, (int Num, int Condition)[], int> Reports() => new()
    {
        { "a report about anything reaches all", Mission(misType.createGood, 9, condition: 5), [(1, 0), (1, 5), (1, 6)], 2 },
        { "a mission about anything hears only such reports", Mission(misType.createGood, 9), [(1, 5), (1, 0)], 1 },
        { "no more than the goal", Mission(misType.createGood, 10), [(8, 0), (5, 0)], 10 },
        { "what was reached stays", Mission(misType.createGood, 9, adds: false), [(3, 0), (2, 0)], 3 },
    };

    [Theory, MemberData(nameof(Reports))]
    public void Deeds_are_counted(string what, MissionData mission, (int Num, int Condition)[] reports, int counted)
    {
        using var play = Play.Ready();
        // The clone takes the counting, so the mission in the table of cases stays at zero.
        Missions.Instance.mainActiveMisList = [mission.Clone()];
        foreach (var (num, condition) in reports) play.Game.FlashMissionData(misType.createGood, num, condition);
        // Assert.True is used for its message, which names the case and the count that was found.
        Assert.True(counted == Missions.Instance.mainActiveMisList[0].curNum, $"{what}: {Missions.Instance.mainActiveMisList[0].curNum}");
    }

    /// <summary>
    /// One deed can serve several kinds: raising room 109 to level 4 counts as 1 for the number of
    /// raised rooms, and as 4 for the mission about that room's level. Making 1020 counts for
    /// createGoods, but not for createFood or for a mission about 1000.
    /// </summary>
    [Theory]
    [InlineData(Deed.Sold, 3, 1000, misType.saleGood, 0, 3)]
    [InlineData(Deed.Made, 2, 1000, misType.createGood, 1000, 2)]
    [InlineData(Deed.Made, 2, 1020, misType.createGood, 1000, 0)] // something else
    [InlineData(Deed.Made, 2, 1020, misType.createGoods, 0, 2)] // anything
    [InlineData(Deed.Made, 2, 1020, misType.createFood, 0, 0)]
    [InlineData(Deed.RaisedRoom, 4, 109, misType.upgradeBuildingNum, 0, 1)] // once, whatever the level
    [InlineData(Deed.RaisedRoom, 4, 109, misType.upgradeBuilding_109, 109, 4)]
    public void A_deed_brings_forward_what_is_about_it(Deed deed, int num, int about, misType kind, int condition, int counted)
    {
        using var play = Play.Ready();
        Missions.Instance.mainActiveMisList = [Mission(kind, 9, condition)];
        Deeds.Tell(deed, num, about);
        Assert.Equal(counted, Missions.Instance.mainActiveMisList[0].curNum);
    }

    /// <summary>
    /// Both missions get 3 and then 2. The one that doesn't add follows the stock down to 2; the
    /// adding one reaches 5, although its reward has been taken already.
    /// </summary>
    [Fact]
    public void Missions_of_the_week_follow_the_last_report_and_go_on_after_their_reward()
    {
        using var play = Play.Ready();
        var (reach, collected) = (Mission(misType.foodNum, 9, adds: false), Mission(misType.foodNum, 9));
        collected.hasGeted = true;
        Missions.Instance.weekMissionList = [reach, collected];
        play.Game.FlashMissionData(misType.foodNum, 3, 0);
        play.Game.FlashMissionData(misType.foodNum, 2, 0);
        Assert.Equal((2, 5), (reach.curNum, collected.curNum));
    }

    /// <summary>
    /// Levels 5 and then 2 leave 5. A room's level is kept at its highest here, unlike the food in
    /// the test above, which follows the last report.
    /// </summary>
    [Fact]
    public void A_second_room_that_is_lower_takes_nothing_back_from_a_mission_of_the_week()
    {
        using var play = Play.Ready();
        var mission = Mission(misType.upgradeBuilding_125, 6, condition: Ids.trainRoomID, adds: false);
        Missions.Instance.weekMissionList = [mission];
        foreach (var level in new[] { 5, 2 }) Deeds.Tell(Deed.RaisedRoom, level, Ids.trainRoomID);
        Assert.Equal(5, mission.curNum);
    }

    [Fact]
    public void A_finished_mission_marks_the_way_to_its_reward_until_somebody_looks()
    {
        using var play = Play.InBunker();
        Missions.Instance.weekMissionList = [Mission(misType.saleGood, 1)];
        var mark = MainUIPanel.Instance.signList[1];
        Assert.False(mark.Active);
        // The goal is 1, so this one report finishes the mission and lights the mark on the main
        // screen and the one on the tasks tab.
        play.Game.FlashMissionData(misType.saleGood, 1, 0);
        Assert.True(mark.Active && InfoPanel.Instance.signList[InfoPanel.Tasks].Active);
        // Opening the information panel is enough to put the mark out; the reward isn't collected
        // here.
        MainUIPanel.Instance.infoBut.Click!();
        Assert.False(mark.Active);
    }

    /// <summary>
    /// Both missions want the same thing, and the first in the list uses the report up. Counted for
    /// both, one harvest would pay two rewards.
    /// </summary>
    [Fact]
    public void One_harvest_finishes_one_mission()
    {
        using var play = Play.Ready();
        Missions.Instance.mainActiveMisList = [Mission(misType.plantNum, 1, id: 200), Mission(misType.plantNum, 1, id: 201)];
        play.Game.FlashMissionData(misType.plantNum, 1, 0);
        Assert.Equal([1, 0], Missions.Instance.mainActiveMisList.Select(mission => mission.curNum));
    }

    [Fact]
    public void A_lesson_that_is_a_mission_can_be_finished()
    {
        using var play = Play.Ready();
        // The mission arrives through ShowMainMis, and the report has to reach it as the current
        // main mission.
        Missions.Instance.ShowMainMis(Mission(misType.saleGood, 2, id: 804));
        play.Game.FlashMissionData(misType.saleGood, 2, 0);
        Assert.True(Missions.Instance.curMainMisData!.IsFinished());
    }

    [Fact]
    public void Main_missions_follow_one_another_and_survive_a_restart()
    {
        using var play = Play.Ready();
        // The chain is read after the research centre stands and has had two seconds; the
        // restarted game below repeats both before its list is compared.
        play.Build<ResearchCenter>(101);
        play.Run(2);
        var game = play.Game;
        var missions = Missions.Instance;
        var (first, second) = (missions.mainActiveMisList[0], missions.mainActiveMisList[1]);
        Assert.Equal((200, first), (first.ID, missions.curMainMisData));

        var row = Row(play);
        row.FlashData(first);
        row.OnGetMisReward();
        Assert.False(first.hasGeted); // nothing has been done for it yet
        first.curNum = first.defNum;
        // Keeps the second mission unfinished, so that the repeated claim below can't pay for it.
        second.curNum = 0;
        row.OnGetMisReward();
        // A second claim must neither pay again nor pass over the next mission; the stock below
        // shows exactly one reward.
        row.OnGetMisReward();
        Assert.Equal((second, first.ID), (missions.curMainMisData, game.UserData.curMisId));
        // The starting stock is taken off, because a new game may already hold some of the reward.
        Assert.Equal(first.rewardANum, game.GetObjStoredNum(first.rewardA) - StockOfNewGame(play, first.rewardA));
        missions.mainActiveMisList[1].curNum = 1;
        missions.SaveOnceMisData();
        // One piece has no number for its mission and the other speaks of 999. Neither may cost
        // the progress saved in front of them.
        play.Stage.Store.Set("OnceMisKey", play.Stage.Store.Text("OnceMisKey") + ",x_1,999_3");

        using var again = Play.Ready(play.Stage.Store);
        again.Build<ResearchCenter>(101);
        again.Run(2);
        Assert.Equal((second.ID, 1), (Missions.Instance.curMainMisData!.ID, Missions.Instance.mainActiveMisList[1].curNum));
    }

    /// <summary>An older game knows only the number of its last mission.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_saved_game_keeps_what_is_behind_it_when_the_chain_gets_another_order(bool isOld)
    {
        using var play = Play.Ready();
        // The same key holds either a single number, 201, or the list of missions passed. Both
        // have to hide 200 and 201.
        if (isOld) play.Stage.Store.Set("passedMisKey", 201);
        else play.Stage.Store.Set("passedMisKey", "200,201");
        var rows = play.Game.misDefData;
        // ToList copies the rows before Clear empties the table; a query left open would find
        // nothing afterwards.
        var (first, others) = (rows[201], rows.Values.Where(row => row.ID is not 201 and not 230).ToList());
        var moved = rows[230];
        rows.Clear();
        // Mission 230 now leads and 201 comes last. Reading the old number as everything above
        // that row would throw away the whole chain, so the expected start is 230, 202, 203.
        foreach (var row in others.Prepend(moved).Append(first)) rows.Add(row.ID, row);
        play.Build<ResearchCenter>(101);
        play.Run(2);
        Assert.Equal([230, 202, 203], Missions.Instance.mainActiveMisList.Take(3).Select(mission => mission.ID));
        Assert.DoesNotContain(Missions.Instance.mainActiveMisList, mission => mission.ID is 200 or 201);
    }

    /// <summary>
    /// Opens a second game to read its untouched stock. Enter then makes the caller's stage the
    /// current one again, which the shared instances need for the rest of the test.
    /// </summary>
    static int StockOfNewGame(Play play, int id)
    {
        using var fresh = Play.Ready();
        var stock = fresh.Game.GetObjStoredNum(id);
        play.Stage.Enter();
        return stock;
    }

    static MisUnit Row(Play play) => play.Stage.Resources.Make("Flow/Missions/MisUnit")!.Get<MisUnit>()!;

    /// <summary>
    /// The goal is level 4. From level 1 it is three steps away and too far, from 2 or 3 it is near
    /// enough, and at 4 nothing is left to do.
    /// </summary>
    [Theory, InlineData(1, false), InlineData(2, true), InlineData(3, true), InlineData(4, false)]
    public void A_week_asks_for_no_level_that_is_too_far_or_reached_already(int level, bool asks)
    {
        using var play = Play.Ready();
        var mission = Mission(misType.upgradeBuilding_101, 4, condition: Ids.reseachCenterID, adds: false);
        Assert.False(mission.IsWithinReach); // nothing there to be raised
        play.Build<ResearchCenter>(101).data.level = level;
        Assert.Equal(asks, mission.IsWithinReach);
    }

    [Theory, InlineData(misType.foodNum, Ids.foodId), InlineData(misType.powerCapcity, Ids.electricID)]
    public void A_week_asks_for_no_stock_that_is_there_already(misType kind, int goods)
    {
        using var play = Play.Ready();
        var stock = play.Game.GetObjStoredNum(goods);
        // One more than the stock can be asked for; a goal equal to the stock would be finished at
        // once.
        Assert.True(Mission(kind, stock + 1, adds: false).IsWithinReach);
        Assert.False(Mission(kind, stock, adds: false).IsWithinReach);
    }

    [Theory, InlineData(2, 2), InlineData(3, 3), InlineData(5, 3)]
    public void A_promise_counts_the_level_that_a_room_has_by_then(int level, int counted)
    {
        using var play = Play.Ready();
        play.Build<ResearchCenter>(101).data.level = level;
        var wish = Mission(misType.upgradeBuilding_101, 3, condition: Ids.reseachCenterID, adds: false);
        // Level 2 reads as 3/4. Level 5 is cut to the goal of 3 and reads as 4/4.
        Assert.Equal($"{counted + 1}/4", wish.Offer().Progress); // rooms count from 1
        wish.Accept();
        Assert.Equal((true, counted), (wish.hasChoiced, wish.curNum));
    }

    /// <summary>
    /// No deed is told here: showing the mission has to look up the level of the standing room by
    /// itself.
    /// </summary>
    [Fact]
    public void What_stands_already_need_not_be_built_again()
    {
        using var play = Play.Ready();
        play.Build<ResearchCenter>(101).data.level = 3;
        var mission = Mission(misType.upgradeBuilding_101, 3, condition: Ids.reseachCenterID, adds: false);
        Missions.Instance.ShowMainMis(mission);
        Assert.Equal(3, mission.curNum);
    }

    /// <summary>
    /// The current mission stays set after the last reward, so hasGeted decides whether the page
    /// shows its row or the note that all is done.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Behind_the_last_main_mission_the_page_of_tasks_shows_no_old_one(bool isOver)
    {
        using var play = Play.Ready();
        var mission = Mission(misType.testRunNum, 5);
        (mission.hasGeted, Missions.Instance.curMainMisData) = (isOver, mission);
        var page = play.Stage.Resources.Make("Flow/Missions/MisShowWin")!.Get<MisShowWin>()!;
        page.FlashData();
        Assert.Equal((isOver, !isOver), (page.allDone.Active, page.mainMisUnit.Object.Active));
    }

    /// <summary>
    /// The empty piece and the x are dropped on loading, and 7 isn't written twice although it is
    /// marked again. The comma in front belongs to the stored form.
    /// </summary>
    [Fact]
    public void Bubbles_once_seen_are_remembered()
    {
        using var play = Play.Ready();
        play.Stage.Store.Set("guidKey", ",3,,x,7");
        Guides.Instance.Load();
        Guides.Instance.MarkSeen(9);
        Guides.Instance.MarkSeen(7);
        Assert.Equal(",3,7,9", play.Stage.Store.Text("guidKey"));
    }
}
