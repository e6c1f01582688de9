/*
 * Covers what can be done with a cave through BuildingChoiceWin: digging it out, ordering a room,
 * emptying a mine and receiving a room that is moved. Choice.FlashData(cave) decides by the state
 * of the cave what the window offers, and while a room is being moved the same call puts that room
 * into the cave. The tests take stocks before a tap and compare them afterwards with the price in
 * the definition tables. Each test case has its own Bunker, whose constructor hires a single crew;
 * the digging test relies on there being no second one.
 */
namespace Lamplight.Game.Tests.Screens;

public sealed class CaveScreenTests : IDisposable
{
    readonly Bunker bunker = new();
    GameInfo Game => bunker.Game;
    static BuildingChoiceWin Choice => BuildingChoiceWin.Instance;

    public void Dispose() => bunker.Dispose();

    /// <summary>
    /// Opens the cave and clears its mine by calling the cave itself, without window or tap, so
    /// that a test can begin with a place where a room may be built. ActiveCave comes first, then
    /// CancelMine.
    /// </summary>
    static Cave Dug(int index)
    {
        var cave = Bunker.Cave(index);
        cave.ActiveCave();
        cave.CancelMine();
        return cave;
    }

    [Fact]
    public void Digging_is_paid_when_a_crew_goes()
    {
        var cave = Bunker.Cave(42);
        Choice.FlashData(cave);
        var iron = bunker.Stored(11);
        bunker.Tap(Choice.activeCaveWin.confirmBut);
        Assert.True(cave.inDrag);
        // The price of digging is baseMatA in row 99 of the building definitions, paid in material
        // 11.
        Assert.Equal(iron - Game.buildingDefData[99].baseMatA, bunker.Stored(11));

        // The only crew is now busy with cave 42. The second order must neither start nor take any
        // iron, and the button has to say that no crew is free.
        Choice.FlashData(Bunker.Cave(34));
        iron = bunker.Stored(11);
        bunker.Tap(Choice.activeCaveWin.confirmBut);
        Assert.Equal((false, iron), (Bunker.Cave(34).inDrag, bunker.Stored(11)));
        Assert.Equal(GUItool.LabeStrSet("当前暂无空闲的工程队"), Choice.activeCaveWin.confirmBut.Why!());
    }

    [Fact]
    public void A_room_is_ordered_with_two_taps_and_costs_what_is_shown()
    {
        var cave = Dug(42);
        Choice.FlashData(cave);
        var window = Choice.factoryBuildWin;
        Assert.DoesNotContain(window.uiUnitBG.Cells, cell => cell.Get<BuildBuilingUnit>()!.id is 109 or 112);
        // The card is found by the number 102 and the price by Ids.foodFactoryID, so both have to
        // mean the same room.
        var food = window.uiUnitBG.Cells.First(cell => cell.Get<BuildBuilingUnit>()!.id == 102);
        bunker.Tap(food.Get<Widget>()!);
        var row = Game.buildingDefData[Ids.foodFactoryID];
        var material = bunker.Stored(row.buildingMat);
        // The first tap chose the kind of room; this one orders it, pays and closes the window.
        bunker.Tap(window.confirmBut);
        Assert.Equal((102, false), (cave.building!.ID, Choice.IsOpen));
        Assert.Equal(material - row.buildingMatNum, bunker.Stored(row.buildingMat));
    }

    [Fact]
    public void The_last_cave_of_a_storey_takes_only_a_power_station()
    {
        Choice.FlashData(Dug(39));
        Assert.Equal([109], Choice.factoryBuildWin.uiUnitBG.Cells.Select(cell => cell.Get<BuildBuilingUnit>()!.id));
    }

    [Fact]
    public void A_mine_is_emptied_once_there_is_a_sorting_plant()
    {
        var mine = Bunker.Cave(48);
        Choice.FlashData(mine);
        // OnDrag is called directly, past the button, so the refusal must lie in the handler
        // itself: without a sorting plant the mine stays.
        Choice.mineBuildingWin.OnDrag();
        Assert.True(mine.hasMine);
        bunker.Room(42, Ids.scrapFactoyID);
        bunker.Game.wareHouse.warehouseObjDic[11] = bunker.Game.GetMaxStoreNumByObjId(11, false); // what has been dug lies there, store or no store
        var before = new[] { 11, 12, 13 }.Select(bunker.Stored).ToArray();
        Choice.FlashData(mine);
        bunker.Tap(Choice.mineBuildingWin.dragMineBut);
        // The mine yields 100, 50 and 25. Material 11 was already at its limit and still has to
        // grow by the full 100.
        Assert.Equal([before[0] + 100, before[1] + 50, before[2] + 25], new[] { 11, 12, 13 }.Select(bunker.Stored));
        Assert.Equal((false, false), (mine.hasMine, Choice.IsOpen));

        // The walls still hold enough for another plant.
        Game.FindScience((int)scienceType.buildingNum, Ids.scrapFactoyID)!.curStep = 2;
        // Puts the price of a second plant into the store, so the order below cannot fail for want
        // of material.
        foreach (var part in new NewRoomOrder(Ids.scrapFactoyID).Price.Parts) Game.AddObjToWareHouse(part.Id, part.Num, true);
        // The mine is empty now, so the same call that offered to clear it offers rooms to build.
        Choice.FlashData(mine);
        var kinds = Choice.factoryBuildWin.uiUnitBG.Cells;
        Assert.Contains(kinds, cell => cell.Get<BuildBuilingUnit>()!.id == Ids.foodFactoryID);
        bunker.Tap(kinds.First(cell => cell.Get<BuildBuilingUnit>()!.id == Ids.scrapFactoyID).Get<Widget>()!);
        bunker.Tap(Choice.factoryBuildWin.confirmBut);
        Assert.Equal(Ids.scrapFactoyID, mine.building!.ID);
    }

    [Fact]
    public void A_room_moves_with_everything_it_knows()
    {
        var old = bunker.Room(42, Ids.foodFactoryID);
        (old.data.level, old.data.strongTypeA) = (2, 1);
        old.SetProcess(1000, true, 0);
        var cook = (Administrator)Play.Employ(old);
        // The manager is entered in the list before the move; afterwards the new room must lead to
        // this very object.
        AdminstorManager.Instance.adminstorList.Add(cook);
        var target = Dug(43);
        BuildingUpgradeWin.Instance.FlashDataAdmin(old);
        old.isDown = true; // whoever wants it repaired has to bring parts
        bunker.Tap(BuildingUpgradeWin.Instance.moveBut);
        Assert.False(Choice.showInBuildingTip.IsShown);
        old.isDown = false;
        bunker.Tap(BuildingUpgradeWin.Instance.moveBut);
        Assert.True(Choice.showInBuildingTip.IsShown);
        // A mine is no place for a room. The choice is ignored and the move stays open, so another
        // cave can still be picked.
        Choice.FlashData(Bunker.Cave(48)); // a mine
        Assert.True(Choice.movedBuilding.Exists());

        // The mission is changed on a clone, not on the row of the definition table.
        var mission = bunker.Game.misDefData.Values.First(row => row.type == misType.createBuilind).Clone();
        (mission.conditionId, mission.curNum) = (Ids.foodFactoryID, 0);
        Missions.Instance.weekMissionList = [mission];
        // With a move under way this call completes it: the room goes into the target cave.
        Choice.FlashData(target);
        Assert.Equal(0, mission.curNum); // only a new one counts
        // Proves that the mission would have counted a building deed, so the 0 above means that
        // the move told of none.
        Deeds.Tell(Deed.BuiltRoom, about: Ids.foodFactoryID);
        Assert.Equal(1, mission.curNum);
        var moved = target.building!;
        Assert.True(moved.data is { ID: Ids.foodFactoryID, level: 2, strongTypeA: 1, hasBuilded: true });
        Assert.Equal((1000, false, false), (moved.data.lineProcessList[0], Bunker.Cave(42).building.Exists(), Choice.IsOpen));
        // Level, strength and planned goods are there at once; the running process and the manager
        // are looked for after the room has had a second to run.
        bunker.Play.Run(1);
        Assert.Equal((1000, cook), (moved.processDataDic[0]?.ID, moved.Manager));
        Assert.True(Bunker.Cave(42).CanBuilind());
    }

    [Fact]
    public void A_warehouse_that_sells_nothing_sells_nothing_after_its_move()
    {
        var store = bunker.Room(42, Ids.wareHouseID);
        store.data.isSale = false;
        var target = Dug(43);
        Choice.MoveBuilding(store);
        bunker.Play.Run(.5f);
        // Here the target is picked by the sign over the cave, the way a player does it, and not
        // by calling FlashData.
        bunker.Tap(Choice.view.All<CaveMood>().Single(sign => sign.cave == target).plate);
        Assert.True(target.building!.data is { hasBuilded: true, isSale: false });
    }

    [Fact]
    public void A_move_that_is_called_off_changes_nothing()
    {
        var room = bunker.Room(42, Ids.foodFactoryID);
        Choice.MoveBuilding(room);
        Assert.False(Choice.IsOpen); // there is nowhere to go
        Dug(43);
        Choice.MoveBuilding(room);
        bunker.Play.Run(.5f);
        bunker.Tap(Choice.canclBuildingBut);
        // Calling off must also bring the main view back, besides leaving the room where it was.
        Assert.Equal((false, true, true), (Choice.movedBuilding.Exists(), room.Exists(), MainUIPanel.Instance.view.IsShown));
    }
}
