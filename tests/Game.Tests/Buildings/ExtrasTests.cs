/*
 * Checks the extras of a room through its window, its saved record and its effect on finished
 * goods. Each test gets a bunker of its own; Room furnishes a room there, and Use sets an extra
 * directly where buying it isn't the point. An extra's curLv is -1 until it is bought, and isUsed
 * marks the one that is running. Effects are measured as differences in power, pace, experience or
 * stock around a call.
 */
namespace Lamplight.Game.Tests.Buildings;

/// <summary>What factories and greenhouses can be fitted with: bought, raised, and one at a time in use.</summary>
public sealed class ExtrasTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test and each theory case, so no bunker is
    /// shared, and Dispose closes it afterwards.
    /// </summary>
    readonly Screens.Bunker bunker = new();

    public void Dispose() => bunker.Dispose();

    Building Room(int id = Ids.foodFactoryID, int level = 3)
    {
        var room = bunker.Room(42, id);
        room.data.level = level;
        // Only factories are given something to make; the other rooms run without a process.
        if (room.isFactory) room.SetProcess(1000, true, 0);
        bunker.Play.Run(2);
        return room;
    }

    /// <summary>Bought and switched on, without its window.</summary>
    static void Use(Building room, int id, int level = 0)
    {
        // Everything is switched off first, to keep the rule that one extra runs at a time. An
        // extra this kind of room doesn't have ends in a null reference.
        foreach (var extra in room.data.setDataList) extra.isUsed = false;
        (room.GetSetData(id)!.curLv, room.GetSetData(id)!.isUsed) = (level, true);
    }

    /// <summary>
    /// Searches the window's cells anew at each call, so a test doesn't hold on to a row across a
    /// tap. The window must be open and show that extra, or First throws.
    /// </summary>
    static BuildingSetUnit Row(int id) => FactoryPanelB.Instance.extras.rows.Cells.Select(cell => cell.Get<BuildingSetUnit>()!).First(row => row.data!.ID == id);

    [Fact]
    public void One_buys_extras_in_the_window_of_a_factory_and_runs_one_at_a_time()
    {
        var room = Room();
        var (power, pace, coins) = (room.GetCurPower(), room.GetCurEffectV(), bunker.Game.curCoinNum);
        // Read before the purchase, while the extra is still at the level this price belongs to.
        var price = room.GetSetData(SetData.Pace)!.GetUpgradeCost();
        FactoryPanelB.Instance.FlashData(room);
        bunker.Tap(FactoryPanelB.Instance.extras.extrasTab);
        bunker.Tap(Row(SetData.Pace).upgradeBut);
        // Buying alone brings the extra to level 0 and takes the coins; the power use changes only
        // when it is switched on.
        Assert.Equal((0, coins - price, power), (room.GetSetData(SetData.Pace)!.curLv, bunker.Game.curCoinNum, room.GetCurPower()));

        bunker.Tap(Row(SetData.Pace).useBut);
        Assert.Equal(power * 105 / 100, room.GetCurPower());
        Assert.Equal(pace * 1.1f, room.GetCurEffectV(), .001f);
        var emblems = room.display!.setManager!;
        Assert.Equal((true, "skillTexture/sc_72"), (emblems.setGList[0].Active, emblems.setSignList[0].picture));

        bunker.Tap(Row(SetData.Thrift).upgradeBut);
        bunker.Tap(Row(SetData.Thrift).useBut);
        Assert.Equal((true, false), (room.SetIsActived(SetData.Pace), Row(SetData.Thrift).useBut.on)); // the other one is still running
        // Tapping the running extra switches it off, and only then does the other one accept its
        // tap.
        bunker.Tap(Row(SetData.Pace).useBut);
        bunker.Tap(Row(SetData.Thrift).useBut);
        // The saving counts from the plain power, not from the raised one: a room using 200 goes
        // to 210 with Pace and to 180 with Thrift.
        Assert.Equal((SetData.Thrift, power * 90 / 100), (room.ExtraInUse!.ID, room.GetCurPower()));

        // Too few coins for the next level, so neither level nor coins may change.
        bunker.Game.curCoinNum = 10;
        bunker.Tap(Row(SetData.Thrift).upgradeBut);
        Assert.Equal((0, 10), (room.GetSetData(SetData.Thrift)!.curLv, bunker.Game.curCoinNum));
    }

    [Theory]
    [InlineData(Ids.foodFactoryID, new[] { 72, 71, 70 })]
    [InlineData(Ids.greenHouseID, new[] { 73, 74 })]
    [InlineData(Ids.scrapFactoyID, new int[0])]
    [InlineData(Ids.trainRoomID, new int[0])]
    public void Each_kind_of_room_has_its_own_and_a_new_one_none_to_sell(int id, int[] extras)
    {
        var room = Room(id, level: 0);
        // Compares the order as well, since the lists are compared as sequences.
        Assert.Equal(extras, room.data.setDataList.Select(extra => extra.ID));
        Assert.False(room.KnowsExtras);
    }

    [Fact]
    public void What_was_bought_is_saved_and_a_damaged_text_costs_only_what_it_was_about()
    {
        var room = Room();
        Use(room, SetData.Practice, level: 2);
        room.SaveCurData(ArchiveInfo.Running);
        var saved = Json.Read<BuildingData>(bunker.Stage.Store.Text(UnitBase.RecordKey(room.ID, room.index)))!;
        // Cuts off the text of the first extra, so that it can't be read as JSON any more; the
        // other two entries stay whole.
        saved.setDataStrList[0] = "{\"ID\":72,";
        room.data = saved;
        // Rebuilds the extras from their saved texts. The broken one is left out, and the others
        // keep their level and use.
        room.InitSetList();
        Assert.Equal([71, 70], room.data.setDataList.Select(extra => extra.ID));
        Assert.Equal((true, 2), (room.SetIsActived(SetData.Practice), room.GetSetData(SetData.Practice)!.curLv));

        // Whoever goes on with this game can buy the lost one anew.
        bunker.Stage.Store.Set(UnitBase.RecordKey(room.ID, room.index), Json.Write(saved));
        var again = bunker.Play.Make<Building>();
        (again.ID, again.index) = (room.ID, room.index);
        // Loading goes further than InitSetList alone: the lost extra is there again at -1, ready
        // to be bought, while Practice keeps its level 2.
        again.LoadCurData();
        Assert.Equal((2, -1), (again.GetSetData(SetData.Practice)!.curLv, again.GetSetData(SetData.Pace)!.curLv));
    }

    /// <summary>Of a point and a half for each cake nothing is lost.</summary>
    [Fact]
    public void Also_the_simplest_goods_teach_more()
    {
        var room = Room();
        var (centre, cakes) = (bunker.Game.researchCenter!, bunker.Game.itemDefData[Ids.foodId]);
        Use(room, SetData.Practice, level: 0);
        var known = centre.GetBuildingExp(room.ID);
        // Ten pieces at 1.5 points make 15. Rounding at each piece would give 10 or 20.
        for (var piece = 0; piece < 10; piece++) room.FinishLine(new ItemData(cakes) { belong = room }, 1);
        Assert.Equal(15, centre.GetBuildingExp(room.ID) - known);
    }

    [Fact]
    public void Practice_comes_sooner_and_materials_last_longer()
    {
        var room = Room();
        var (centre, potatoes) = (bunker.Game.researchCenter!, bunker.Game.itemDefData[1001]);
        Assert.Equal((0, 1, 2), (Learnt(SetData.Thrift), Learnt(SetData.Practice), Learnt(SetData.Practice, level: 3)));

        Use(room, SetData.Thrift, level: 4);
        room.processPlanList[1] = 0; // the last piece each time
        var before = bunker.Stored(1);
        for (var piece = 0; piece < 100; piece++) room.FinishLine(new ItemData(potatoes) { belong = room }, 1);
        // A hundred pieces hold about 33 thirds, which makes some 67 potatoes saved; the range
        // asks only for that order of size.
        Assert.InRange(bunker.Stored(1) - before, 30, 90); // two potatoes of each third piece

        // Returns what was learnt beyond the potato's own experience, so 0 means that the extra
        // adds nothing. The extra stays in use afterwards, until the next Use replaces it.
        int Learnt(int extra, int level = 0)
        {
            Use(room, extra, level);
            var known = centre.GetBuildingExp(room.ID);
            room.FinishLine(new ItemData(potatoes) { belong = room }, 1);
            return centre.GetBuildingExp(room.ID) - known - potatoes.exp;
        }
    }
}
