/*
 * Checks the life of a room on a simulated stage: construction, upgrade, speed-up, cancellation
 * and demolition, with their prices and refunds. Room puts a single room into a cave of its own,
 * and RichRoom adds a research centre, stored power and the goods for the next upgrade. Tests then
 * call the room's work methods in place of a crew, let the clock run, and compare room data, stock
 * and power with values read beforehand. The test with a hired crew uses a furnished bunker
 * instead and lets the crew do the work.
 */
namespace Lamplight.Game.Tests.Buildings;

/// <summary>Rooms are built, raised and torn down.</summary>
public class BuildingWorkTests
{
    /// <summary>
    /// Cave and room refer to each other and share one index, taken as 10 plus the number of caves
    /// so far: with an empty list the first gets 10, the next 11. So two rooms of the same kind in
    /// one test stay apart.
    /// </summary>
    static Building Room(Play play, int id, bool isBuilt = true)
    {
        var room = (Building)play.Stage.Resources.Make($"Prefabs/Scence/Building/{id}")!.Scripts[0];
        var cave = play.Make<Cave>();
        cave.isActive = true;
        (cave.index, cave.building, room.cave) = (10 + play.Find<HomeFieldManager>().allCaveList.Count, room, cave);
        (cave.rocks, cave.dirty, cave.mainObj) = (new SceneObject("rocks"), new SceneObject("dirty"), new SceneObject("hall"));
        play.Find<HomeFieldManager>().allCaveList.Add(cave);
        room.index = cave.index;
        // Works on a clone, so that marking this room as built or unbuilt does not write into the
        // definition other rooms are made from.
        room.data = play.Game.buildingDefData[id].Clone();
        room.data.hasBuilded = isBuilt;
        // Comes last, because Init should find the cave, the index and the data already in place.
        room.Init();
        return room;
    }

    /// <summary>
    /// The centre's level lies well above the room's, so it doesn't block the upgrade. The station
    /// has no base output, so the stored power changes through payments and refunds rather than
    /// through production.
    /// </summary>
    static Building RichRoom(Play play, int id, int researchLevel = 5)
    {
        play.Build<ResearchCenter>(101).data.level = researchLevel;
        var station = play.Build<PowerStation>(109);
        (station.data.basePower, station.data.curCapacityV) = (0, 100000);
        play.Game.powerStation = play.Make<PowerStationCenter>();
        var room = Room(play, id);
        play.Game.curCoinNum = 0;
        // Seven more than the price of each thing: one payment leaves exactly 7, and a second one
        // would show.
        foreach (var (thing, amount) in room.data.UpgradeCostDic()) play.Game.AddObjToWareHouse(thing, amount + 7, true);
        return room;
    }

    /// <summary>
    /// Asks for the price at the room's present level, so two purses can be compared only while the
    /// level is the same.
    /// </summary>
    static Dictionary<int, int> Purse(Play play, Building room) =>
        room.data.UpgradeCostDic().Keys.ToDictionary(id => id, play.Game.GetObjStoredNum);

    [Fact]
    public void A_room_grows_in_stages_by_the_calendar_and_is_finished_when_the_crew_looks()
    {
        using var play = Play.Ready();
        var room = Room(play, 102, isBuilt: false);
        Assert.False(room.buildingG!.Active);
        room.OnBuildingUnit(null);
        play.Stage.Clock.Scale = 0; // a paused game doesn't stop the crew
        play.Run(2.5f);
        // The first stage has cleared rocks and dirt, and the hall still stands in for the
        // building.
        Assert.Equal((false, false, true), (room.cave!.rocks!.Active, room.cave.dirty!.Active, room.cave.mainObj!.Active));
        play.Run(3);
        room.OnBuildingUnit(null); // later blows don't start the clock again
        // At 5.5 seconds the building has replaced the hall, with two of its parts showing. Had
        // the second blow restarted the clock, it would still be in the first stage.
        Assert.Equal((true, false, 2), (room.buildingG.Active, room.cave.mainObj.Active, room.partsList.Count(part => part.Active)));
        play.Run(5);
        // The time is up, but the room counts as built only once FinishBuilding is called, which
        // is what a crew does when BuildingIsOver tells it so.
        Assert.False(room.data.hasBuilded);
        Assert.True(room.BuildingIsOver());
        room.FinishBuilding();
        Assert.Equal((true, 0, 4), (room.data.hasBuilded, room.data.xuhao, room.partsList.Count(part => part.Active)));
        Assert.Equal([1, 1, 1, 0, 0], room.data.lineProcessList);
        Assert.False(room.cave.mainObj.Active);
        Assert.Contains(play.Said, said => said.StartsWith("showTip "));

        var second = Room(play, 102, isBuilt: false);
        second.OnBuildingUnit(null);
        play.Run(45); // its crew never looks again
        // Without any call to FinishBuilding the room completes itself, and as the second of its
        // kind it gets the number 1 after 0.
        Assert.Equal((true, 1), (second.data.hasBuilded, second.data.xuhao));
    }

    [Fact]
    public void An_upgrade_is_paid_once_and_raises_the_level_after_its_work()
    {
        using var play = Play.Ready();
        var room = RichRoom(play, 103);
        Assert.True(room.CanUpGrade(true));
        var power = play.Game.powerStation!.GetCurCapcity();
        room.DoUpgrade(false);
        Assert.All(Purse(play, room).Values, left => Assert.Equal(7, left));
        Assert.Equal(power - room.data.GetUpgradePower(), play.Game.powerStation.GetCurCapcity(), 0.1f);
        // A second order during the running upgrade must take nothing, so 7 of each thing are
        // still left.
        room.DoUpgrade(false);
        Assert.All(Purse(play, room).Values, left => Assert.Equal(7, left));
        // This upgrade takes ten pieces of work: nine leave the level at 0, the tenth raises it to
        // 1 and refills the hit points.
        for (var piece = 0; piece < 9; piece++) room.OnUpgradeAction(null);
        Assert.Equal((0, true), (room.data.level, room.data.inUpgrade));
        room.OnUpgradeAction(null);
        Assert.Equal((1, false, -1, (float)room.data.GetDefHP()), (room.data.level, room.data.inUpgrade, room.data.upgradeCircyle, room.data.hp));
        // One blow too many must not start a new count, so the counter stays at -1, its value when
        // no upgrade runs.
        room.OnUpgradeAction(null);
        Assert.Equal(-1, room.data.upgradeCircyle);
        play.Run(1);
        // Levels count from 0 in the data but from 1 in the message, so level 1 is announced as 2.
        var gain = $" +{room.data.levelRate}%";
        Assert.Contains(play.Said, said => said.Contains("  2") && said.EndsWith(gain));
    }

    [Fact]
    public void A_speed_up_counts_for_the_missions_about_it()
    {
        using var play = Play.Ready();
        Missions.Instance.weekMissionList = [.. play.Game.misDefData.Values.Where(mission => mission.type == misType.fMulSpeedNum)];
        Room(play, 102).SetMulSpeed(true);
        Room(play, 108).SetMulSpeed(true);
        // Two rooms were speeded up, yet each mission stands at 1, so none may count both.
        Assert.All(Missions.Instance.weekMissionList, mission => Assert.Equal(1, mission.curNum));
        // Assert.All also passes on an empty list, so this makes sure that there were missions to
        // check.
        Assert.NotEmpty(Missions.Instance.weekMissionList);
    }

    [Fact]
    public void A_cancelled_upgrade_gives_back_its_price_and_a_paid_one_ends_at_once()
    {
        using var play = Play.Ready();
        var room = RichRoom(play, 103);
        var (purse, power) = (Purse(play, room), play.Game.powerStation!.GetCurCapcity());
        room.DoUpgrade(false);
        room.CancalUpgrade();
        Assert.Equal(purse, Purse(play, room));
        Assert.False(room.data.inUpgrade);
        Assert.Equal(power, play.Game.powerStation.GetCurCapcity(), 0.1f);
        // Nothing is left to cancel, so a second call must not refund the price again.
        room.CancalUpgrade();
        Assert.Equal(purse, Purse(play, room));

        room.DoUpgrade(false);
        room.UpgradeAtOnce();
        Assert.Equal(1, room.data.level);
    }

    /// <summary>
    /// The changes build on one another, so the order of the steps matters: each one clears the
    /// obstacle before it, except that the power stays drained at the end.
    /// </summary>
    [Fact]
    public void Each_obstacle_to_an_upgrade_is_named()
    {
        using var play = Play.Ready();
        var room = RichRoom(play, 103);
        Expect(null, () => { });
        Expect("建筑还未建造完成！", () => room.data.hasBuilded = false);
        Expect("正在升级中！", () => (room.data.hasBuilded, room.data.inUpgrade) = (true, true));
        // Centre and room are both at level 0 here, so a room may not rise even one level above
        // the centre.
        Expect(Notices.cantOverRCLevel, () => (room.data.inUpgrade, play.Game.researchCenter!.data.level) = (false, 0));
        play.Game.researchCenter!.data.level = 5;
        Expect(Notices.lackPower, () => play.Game.powerStation!.AddOrSubCapcity(-1e6f));
        // Power is still missing too, but just one warning is expected, so missing goods are
        // reported ahead of missing power.
        Expect(Notices.lackItem, () => play.Game.SubObjFormWareHouse(room.data.matB, int.MaxValue));

        void Expect(string? obstacle, Action change)
        {
            change();
            // Cleared after the change, so that only what CanUpGrade says is compared. A null
            // obstacle expects silence and consent.
            play.Said.Clear();
            Assert.Equal(obstacle == null, room.CanUpGrade(true));
            Assert.Equal(obstacle == null ? [] : ["waringLine " + obstacle], play.Said);
        }
    }

    [Theory]
    [InlineData(0, 75)] // the first five make haste
    [InlineData(2, 255)]
    [InlineData(3, 780)]
    [InlineData(5, 3000)]
    public void The_research_centre_takes_longer_with_each_level(int level, int pieces)
    {
        using var play = Play.Ready();
        var centre = play.Build<ResearchCenter>(101);
        centre.data.level = level;
        Assert.Equal(pieces, centre.GetUpgradeInterval());
        // It rises above itself, which no other room may do.
        Assert.NotEqual(Notices.cantOverRCLevel, centre.UpgradeObstacle());
    }

    /// <summary>
    /// An upgradeCircyle of 0 with inUpgrade set means paid for but not yet begun. Loading must
    /// take it up with the 210 pieces of level 1 and leave the coins alone.
    /// </summary>
    [Fact]
    public void A_loaded_upgrade_goes_on_without_a_new_price_even_before_the_first_piece_of_work()
    {
        using var play = Play.Ready();
        var centre = play.Build<ResearchCenter>(101);
        (centre.data.level, centre.data.upgradeCircyle, centre.data.inUpgrade) = (1, 0, true);
        var coins = play.Game.curCoinNum;
        centre.Init();
        play.Run(0.5f);
        Assert.Equal((210, coins), (centre.upgradeInterval, play.Game.curCoinNum));
    }

    [Fact]
    public void Work_that_is_torn_down_with_its_room_is_paid_back()
    {
        using var play = Play.Ready();
        var room = RichRoom(play, 103);
        var (half, purse, power) = (room.GetDemolishBackedMats(), Purse(play, room), play.Game.powerStation!.GetCurCapcity());
        room.DoUpgrade(false);
        room.BuildingBeDemolish();
        // The purse was read before paying, so this expects the full price of the broken-off
        // upgrade back, plus half of what the standing room had cost.
        Assert.All(purse, entry => Assert.Equal(entry.Value + half[entry.Key], play.Game.GetObjStoredNum(entry.Key)));
        Assert.Equal(power, play.Game.powerStation.GetCurCapcity(), .1f);
    }

    [Fact]
    public void A_free_crew_tears_the_room_down_and_whoever_asks_again_need_not_wait()
    {
        using var play = Play.InBunker();
        var crew = Play.HireCrew(Play.Furnish(42, Ids.trainRoomID));
        // In the first round the crew finishes by itself; in the second the room is torn down
        // while they are still at it.
        foreach (var isHurried in new[] { false, true })
        {
            var room = Play.Furnish(43, Ids.greenHouseID);
            var (cave, iron) = (room.cave!, play.Game.GetObjStoredNum(room.data.matA));
            var refund = room.GetDemolishBackedMats()[room.data.matA];
            crew.physicalV = 0; // worn out, they do it all the same
            Assert.True(room.CallDemolitionCrew());
            FactoryPanelB.Instance.FlashData(room);
            play.Run(8);
            Assert.Same(room, cave.building);
            // False means that a crew is already on its way or at work, and the caller may then
            // tear the room down directly.
            Assert.False(room.CallDemolitionCrew());
            if (isHurried) room.BuildingBeDemolish();
            else play.RunUntil(() => !cave.building.Exists(), most: 20);
            Assert.Equal(iron + refund, play.Game.GetObjStoredNum(room.data.matA));
            // Bags are checked only when the crew did the work itself; after a hurried end just
            // the way home counts.
            Assert.All(crew.GetTeamActor(), member => Assert.Equal((ActionState.goBackAndRest, true), (member.actionState, isHurried || member.isFillBag)));
            play.Run(.1f);
            Assert.False(FactoryPanelB.Instance.IsOpen); // or somebody would pay for work in a room that is gone
            // The crew must be free again, or the next round could not call it.
            play.RunUntil(() => !crew.InWork, most: 90);
        }
    }

    [Fact]
    public void Tearing_down_gives_back_half_of_every_level_and_leaves_nothing_in_the_store()
    {
        using var play = Play.Ready();
        var room = Room(play, 103);
        room.data.level = 2;
        var expected = new Dictionary<int, int>();
        // Each level is halved by itself in whole numbers: costs of 5, 7 and 9 give back 2 + 3 + 4
        // = 9, not 10. If both materials are the same, their shares add up under one key.
        foreach (var id in new[] { room.data.matA, room.data.matB }.Where((id, place) => place == 0 || id > 0))
            expected[id] = expected.GetValueOrDefault(id) + Enumerable.Range(0, 3).Sum(level => room.data.GetUpgradeMatCost(id, level) / 2);
        Assert.Equal(expected, room.GetDemolishBackedMats());
        var before = expected.Keys.ToDictionary(id => id, play.Game.GetObjStoredNum);
        // Puts a record into the store, so that its absence at the end proves that demolition
        // removed it.
        room.SaveCurData(-1);
        var cave = room.cave!;
        room.BuildingBeDemolish();
        Assert.All(expected, entry => Assert.Equal(before[entry.Key] + entry.Value, play.Game.GetObjStoredNum(entry.Key)));
        Assert.Equal((false, 0, null), (room.data.hasBuilded, room.data.level, cave.building));
        Assert.DoesNotContain(play.Stage.Store.Keys, key => key.StartsWith("unit_10300"));
    }
}
