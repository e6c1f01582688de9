/*
 * Checks how single rooms behave over time and across saving: speed-ups, stored records, waiting
 * customers, staff, lights, signs and gates. The tests that need a room open their own game with
 * Play.Ready and dispose of it at the end. A room comes from play.Build, or from Made, which
 * leaves Init to the test so that index, position or data can be set first. Time passes either by
 * calling a per-second method directly or by play.Run, which lets the game go on by itself. The
 * theories at the end call static functions and need no game.
 */
namespace Lamplight.Game.Tests.Buildings;

/// <summary>Speed-ups, records, people and signs of rooms.</summary>
public class RoomLifeTests
{
    /// <summary>
    /// Gives the person the stamps by which rooms know people: its own, that of its home, and -1
    /// for the room it is in, which means none.
    /// </summary>
    static T Person<T>(Play play, int stamp, int home = -1) where T : ActorBase, new()
    {
        var person = play.Make<T>();
        (person.data.dateStamp, person.data.belongDataStamp, person.data.curBuildingDateStamp) = (stamp, home, -1);
        return person;
    }

    /// <summary>
    /// Init is left to the caller, because a room looks for its saved record there and needs its
    /// index by then. The cast fails unless the first script of the prefab is a Building.
    /// </summary>
    static Building Made(Play play, int id) => (Building)play.Stage.Resources.Make($"Prefabs/Scence/Building/{id}")!.Scripts[0];

    [Fact]
    public void A_speed_up_lasts_its_time_and_may_begin_anew()
    {
        using var play = Play.Ready();
        var room = play.Build<Building>(102);
        room.SetMulSpeed(false);
        // The limit is passed, not reached: after 1200 calls the count stands at 1200 and the
        // speed-up still holds. The 1201st call below ends it and sets the count to 10000.
        for (var second = 0; second < 1200; second++) room.JudgeMulSpeedIsOver();
        Assert.Equal((true, 1200), (room.data.isMulSpeed, room.data.mulSpeedDate));
        // Beginning anew puts the count back to 0, so the full time has to run again.
        room.SetMulSpeed(true);
        Assert.Equal(0, room.data.mulSpeedDate);
        for (var second = 0; second < 1201; second++) room.JudgeMulSpeedIsOver();
        Assert.Equal((false, 10000), (room.data.isMulSpeed, room.data.mulSpeedDate));
    }

    [Fact]
    public void A_room_comes_back_as_it_was_saved()
    {
        using var play = Play.Ready();
        var room = Made(play, 102);
        room.index = 3;
        room.Position = new Vector3(5, 6, 0);
        room.Init();
        room.data.lineProcessList = [1000, 1, 1000, 1, 0];
        (room.data.processRateStr, room.data.hasBuilded) = ("0_", true);
        room.LoadCurData();
        room.efficient = 1.5f;
        // A share of 0.127 is stored as the whole percentage 12, so the room comes back with 0.12
        // and not with 0.127.
        room.processDataDic[0]!.curCycle = room.processDataDic[0]!.GetDefCycleByFactory() * 0.127f;
        room.processDisplayList[0].inWorking = true;
        room.teamList.Add(new ProjectTeamData { dateStamp = 77, teamName = "moles" });
        room.SaveCurData(-1);
        // One entry for each line: 12 for the one under way, 0 for the one that has an item but no
        // progress, -1 for the three without an item.
        Assert.Equal("12_-1_0_-1_-1_", room.data.processRateStr);
        // The key holds the room's index, 3, and the -1 handed to SaveCurData.
        Assert.True(play.Stage.Store.Has("unit_10200_3_-1"));

        var again = Made(play, 102);
        // Must come before Init, or the room would look under another key and find no record.
        again.index = 3;
        again.Init();
        Assert.Equal((new Vector3(5, 6, 0), "102_3", true), (again.Position, again.Name, again.data.hasBuilded));
        var item = again.processDataDic[0]!;
        Assert.Equal((1.5f, 0.12f), (again.efficient, MathF.Round(again.GetItemRate(item), 3)));
        // A piece that was never started has no materials in it and must not run.
        Assert.Equal((true, false), (again.processDisplayList[0].inWorking, again.processDisplayList[2].inWorking));
        Assert.Equal("moles", Assert.Single(again.teamList).teamName);
        // Crews are read from the record once. A second Init on the same room must not bring back
        // those that have left since.
        again.teamList.Clear();
        again.Init();
        Assert.Empty(again.teamList);
    }

    [Fact]
    public void An_unreadable_record_gives_a_fresh_room()
    {
        using var play = Play.Ready();
        // This is the key that room 105 with index 0 reads. Init has to get over text that is no
        // valid record and fall back to the defaults: level 0 and a line list that starts with 1.
        play.Stage.Store.Set("unit_10500_0_-1", "{broken");
        var room = Made(play, 105);
        room.Init();
        Assert.Equal((105, 0), (room.data.ID, room.data.level));
        Assert.Equal([1, 0, 0, 0, 0], room.data.lineProcessList);
    }

    [Fact]
    public void Customers_before_a_dark_counter_leave_and_cost_popularity()
    {
        using var play = Play.Ready();
        var room = play.Build<Building>(102);
        for (var i = 0; i < 3; i++) room.waitPersonDic[Person<Client>(play, i + 1)] = new ItemData();
        room.turnOnPower = false;
        var popularity = play.Game.curPopularity;
        // Three customers cost 6 points, two for each. The second call must find nobody left to
        // send away, or the loss would be 12.
        room.SetBuilingByType();
        room.SetBuilingByType();
        Assert.Equal(popularity - 6, play.Game.curPopularity);
    }

    [Fact]
    public void Experience_is_shared_and_the_last_one_switches_off_the_light()
    {
        using var play = Play.Ready();
        var room = play.Build<Building>(102);
        room.data.level = 2;
        var staff = Enumerable.Range(1, 4).Select(stamp => Person<Administrator>(play, stamp, home: 5)).ToList();
        foreach (var person in staff) room.OnAddOrSubAdminForFactory(person, true);
        // Adding somebody who is already there changes nothing; the count stays at 4.
        room.OnAddOrSubAdminForFactory(staff[0], true);
        Assert.Equal(4, room.actorList.Count);
        room.AddAdminExp(10);
        // An even split of 10 among four would be 2.5. Each gets 2.75, which makes 11 in all.
        Assert.All(staff, person => Assert.Equal(2.75f, person.data.exp, 0.001f));

        room.turnOnPower = true;
        foreach (var person in staff)
        {
            // Checked before each departure, so the light has to stay on until the fourth person
            // goes.
            Assert.True(room.turnOnPower);
            room.OnAddOrSubAdminForFactory(person, false);
        }
        Assert.Equal((false, -1), (room.turnOnPower, staff[0].data.curBuildingDateStamp));
    }

    /// <summary>Until then they sleep in the research centre, where one of them may also work.</summary>
    [Fact]
    public void The_administrators_move_into_their_finished_house_and_research_goes_on()
    {
        using var play = Play.Ready();
        var centre = play.Build<ResearchCenter>(101);
        // Both have the centre as their home, but the researcher also works there from the moment
        // OnAddOrSubAdminForFactory is called. That difference decides who stays on the centre's
        // list.
        var (guest, researcher) = (Person<Administrator>(play, 1, centre.data.dateStamp), Person<Administrator>(play, 2, centre.data.dateStamp));
        centre.actorList.AddRange([guest, researcher]);
        play.Find<AdminstorManager>().adminstorList.AddRange([guest, researcher]);
        centre.OnAddOrSubAdminForFactory(researcher, true);
        Assert.Equal(centre, researcher.mBuilding);

        var house = play.Build<AdminHouse>(126);
        // The room is set back to unfinished so that FinishBuilding, which moves the people, has
        // something to finish.
        house.data.hasBuilded = false;
        house.FinishBuilding();
        Assert.Equal([guest, researcher], house.actorList);
        Assert.All(house.actorList, person => Assert.Equal((house.data.dateStamp, house), (person.data.belongDataStamp, person.belongHouse)));
        // The guest is off the list, and the researcher stands on it once, as a worker, although
        // his home is now the house.
        Assert.Equal([researcher], centre.actorList);
    }

    [Fact]
    public void A_training_room_is_lit_while_some_crew_rests()
    {
        using var play = Play.Ready();
        var room = play.Build<TrainingRoom>(125);
        // The second crew keeps the default misType and counts as resting; 2 and 5 count as being
        // away. One resting crew is enough for light, and with none the room goes dark.
        room.teamList = [new ProjectTeamData { misType = 2 }, new ProjectTeamData()];
        room.UpdateFunctionPreSec();
        Assert.True(room.turnOnPower);
        room.teamList[1].misType = 5;
        room.UpdateFunctionPreSec();
        Assert.False(room.turnOnPower);
    }

    [Fact]
    public void A_factory_tells_what_it_lacks_and_stops_telling_when_it_has_it()
    {
        using var play = Play.Ready();
        var texts = play.Stage.Texts;
        var room = Made(play, 102);
        room.data.ID = 0;
        room.Init();
        room.Enabled = false; // the test decides what happens in each second
        room.data.hasBuilded = true;
        room.display!.Object.Active = true;
        room.turnOnPower = true;
        Show();
        Assert.Equal(texts["闲置中！"], Said());
        room.processDataDic[0] = new ItemData(play.Game.itemDefData[1000]);
        room.lackMat = true;
        Show();
        Assert.Equal((texts["材料不足！"], true), (Said(), room.display.warrignSign!.Active));
        play.Game.AddObjToWareHouse(1000, 100000, true);
        // lackMat is still true here, so the full warehouse is told before the missing materials.
        room.processDataDic[0]!.curCycle = 1000; // finished, and nowhere to put it
        Show();
        Assert.Equal(texts["仓库已满！"], Said());
        play.Game.SubObjFormWareHouse(1000, 100000);
        room.processDataDic[0]!.curCycle = 0;
        room.lackMat = false;
        // The sign falls silent when nothing is in the way: materials, space in the warehouse, a
        // worker and power are all there. The text needs some seconds to go, hence the run below.
        room.actorList.Add(Person<Administrator>(play, 1));
        Show();
        play.Run(3.5f);
        Assert.Equal(("", false), (Said(), room.display.warrignSign.Active));
        room.turnOnPower = false;
        // Show is not called this time; the room's display has to notice the missing power by
        // itself.
        play.Run(1.2f);
        Assert.Equal(texts["turnOff"], Said());

        void Show() => room.display.ShowProcess(0, 0);
        string Said() => room.display.displayText!.text;
    }

    [Fact]
    public void Gates_shut_when_asked_and_are_out_of_sight_when_open()
    {
        using var play = Play.Ready();
        var room = Made(play, 103);
        room.Init();
        var door = room.door!;
        Assert.Equal((true, false), (door.isOpen, door.left!.Active));
        room.DoorClose();
        play.Run(1.5f);
        Assert.Equal((false, true, 1), (door.isOpen, door.left.Active, door.left.Scale.X));
        room.DoorOpen();
        play.Run(4);
        // The gate already counts as open after 4 seconds while its leaf can still be seen. It is
        // hidden by 5.5 seconds, so isOpen must not be taken for the end of the movement.
        Assert.Equal((true, true), (door.isOpen, door.left.Active));
        play.Run(1.5f);
        Assert.False(door.left.Active);
    }

    /// <summary>
    /// Four characters give 1.4, eight give 1 and twenty give 0.5. The size does not shrink in
    /// proportion: 20 is two and a half times 8, yet the size is just halved.
    /// </summary>
    [Theory]
    [InlineData("四个字啊", 1.4f)]
    [InlineData("八个字的房间名字", 1)]
    [InlineData("二十个字的房间名字二十个字的房间名字加油", 0.5f)]
    public void Short_names_grow_and_long_ones_shrink(string name, float size) => Assert.Equal(size, BuilingDisplay.SizeFor(name), 0.01f);

    /// <summary>Levels count from 0, the names of the looks from 1, as the player reads them.</summary>
    [Theory]
    [InlineData(110, 1, "room.110")]
    [InlineData(110, 2, "room.110.3")]
    [InlineData(110, 40, "room.110.6")]
    [InlineData(109, 40, "room.109")]
    public void A_room_looks_as_its_level_has_earned(int room, int level, string look) => Assert.Equal(look, Building.LookOf(room, level));
}
