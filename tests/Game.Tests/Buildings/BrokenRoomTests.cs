/*
 * Checks how a factory breaks, what a broken one can't do, and how parts bring it back, bought
 * from a dealer or fitted by a crew. A room breaks through robbers sent by SendWreckers, through
 * the victors of a lost raid, or directly through OnDestoring with few hit points and an open
 * door. CrewWithSparePart prepares the state that several tests share: a broken factory, a part in
 * store and a crew on its way. Tests about leaving the game save the running one and load its
 * store into a second.
 */
namespace Lamplight.Game.Tests.Buildings;

/// <summary>Robbers take a factory apart, and somebody brings it back.</summary>
public sealed class BrokenRoomTests : IDisposable
{
    const int WeaponFactory = 104;

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each starts with a fresh bunker,
    /// which Dispose ends.
    /// </summary>
    readonly Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    Building Factory(int id = WeaponFactory, int cave = 42)
    {
        var room = Play.Furnish(cave, id);
        play.Run(2);
        return room;
    }

    static void SendWreckers(Building room)
    {
        // Each robber needs the target and a place inside it before changing state, because he is
        // to start on this room at once.
        for (var i = 0; i < 15; i++)
        {
            var wrecker = Visitors.Instance.CreatClient(200, null)!;
            (wrecker.isBad, wrecker.curBuilding, wrecker.Position) = (true, room, room.GetRandomPos());
            wrecker.TransState(ActionState.goDestroy);
        }
    }

    [Fact]
    public void Robbers_wreck_a_factory_and_whoever_pays_the_dealer_gets_it_back()
    {
        var room = Factory();
        Assert.True(room.CanRobed());
        SendWreckers(room);
        play.Run(60);
        Assert.Equal((true, true, false), (room.IsBroken(), room.isDown, room.CanRobed()));
        // Part 0 stays in a wreck and -1 marks a missing one, so three parts have to be replaced.
        Assert.Equal([0, -1, -1, -1], room.partsIndexDic.OrderBy(part => part.Key).Take(4).Select(part => part.Value));
        room.data.lineProcessList[0] = 1050;
        play.Run(3);
        Assert.False(room.turnOnPower); // work and power are there, but it can't
        // Material for a hundred pieces is laid in, so that a lack of it can't be the reason why
        // nothing is made.
        foreach (var part in play.Game.itemDefData[1050].GetMatDic()) play.Game.AddObjToWareHouse(part.Key, 100 * part.Value, true);
        room.LeaveOutputProduce(10_000); // nor while nobody looks
        Assert.Equal(0, play.Game.GetObjStoredNum(1050));

        play.Game.curCoinNum = 10_000;
        // The dealer comes for part 1, which is item 10401 in this factory.
        HomeFieldManager.Instance.CreateSaleBuildingPartClient(room.GetMissedPartId(1));
        play.Run(60);
        var dealer = Visitors.Instance.allClientsList.Find(visitor => visitor.Exists() && visitor.eventData?.objId == 10401)!;
        Assert.Equal(ActionState.waitForEvent, dealer.actionState);
        dealer.OnResPonseEvent(true);
        // From 10,000 coins at most 9,000 may remain: the part costs at least 1,000, but not
        // everything.
        Assert.InRange(play.Game.curCoinNum, 1, 9_000);
        play.Run(120);
        // One part is enough to set the factory going again, though 10402 is missing next. The
        // bought part goes into the room and doesn't stay in the warehouse.
        Assert.Equal((false, true, true), (room.isDown, room.HasPart(1), room.FactoryIsRePaired()));
        Assert.Equal(0, play.Game.GetObjStoredNum(10401));
        Assert.Equal(10402, room.GetMissedPartId());
        Assert.False(dealer.Exists());
    }

    /// <summary>A broken factory, and the crew that has just been sent to fit a part from the warehouse.</summary>
    (Building Room, ProjectTeamData Crew) CrewWithSparePart()
    {
        var room = Factory();
        play.HireFirstCrew();
        play.Run(60);
        (room.hp, room.door!.isOpen) = (4, true);
        // A blow of 4 meets 4 hit points and an open door, so the room breaks without robbers
        // having to come.
        room.OnDestoring(4);
        play.Run(2);
        Assert.True(room.isDown);
        // The part must be in store before the repair is ordered; the crew that is sent comes back
        // as the result.
        play.Game.AddObjToWareHouse(10401, 1, true);
        return (room, HomeFieldManager.Instance.ShowHomeRepair(room, 1)!);
    }

    [Fact]
    public void A_crew_fits_a_part_that_lies_in_the_warehouse()
    {
        var (room, crew) = CrewWithSparePart();
        play.Run(90);
        Assert.Equal((false, true, 0), (room.isDown, room.HasPart(1), play.Game.GetObjStoredNum(10401)));
        // The part is fitted before the crew is free again, so it gets another minute for that.
        play.Run(60);
        Assert.False(crew.InWork);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)] // somebody has sold it
    public void A_crew_that_was_saved_with_a_spare_part_goes_on_or_goes_home(int parts)
    {
        var (_, crew) = CrewWithSparePart();
        play.Run(2);
        Assert.True(crew.InWork);
        // The part vanishes while the crew is already at work, so the loaded game finds an order
        // that can't be carried out. The room then stays broken and the crew must be free within
        // six seconds, instead of being stuck with the order.
        if (parts == 0) play.Game.SubObjFormWareHouse(10401, 1);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var again = Play.InBunker(play.Stage.Store);
        again.Run(parts == 0 ? 5 : 90);
        var room = HomeFieldManager.Instance.GetBuildingByID(WeaponFactory)!;
        Assert.Equal((parts == 0, parts == 1), (room.isDown, room.HasPart(1)));
        again.Run(parts == 0 ? 1 : 60);
        Assert.All(ProjectTeamManager.Instance.Crews, team => Assert.False(team.InWork));
    }

    [Fact]
    public void Leaving_the_game_mends_nothing_and_one_part_after_the_other_can_be_fitted()
    {
        var (_, crew) = CrewWithSparePart();
        play.RunUntil(() => !crew.InWork, most: 120);
        play.Game.AddObjToWareHouse(10402, 1, true);
        var room = HomeFieldManager.Instance.GetBuildingByID(WeaponFactory)!;
        HomeFieldManager.Instance.ShowHomeRepair(room, 2);
        play.RunUntil(() => room.HasPart(2), most: 90);
        Assert.Equal((true, false), (room.HasPart(2), room.HasPart(3)));
        // A second wreck is saved beside the mended factory, to show that loading neither repairs
        // the one nor damages the other.
        var wreck = Factory(WeaponFactory, cave: 43);
        wreck.hp = 4;
        wreck.OnDestoring(4);
        play.Run(2);

        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var again = Play.InBunker(play.Stage.Store);
        again.Run(3);
        // The numbers of the parts present are strung together: "012" for the factory mended
        // twice, "0" for the wreck.
        Assert.Equal([(false, "012"), (true, "0")], HomeFieldManager.Instance.GetBuildingsByID(WeaponFactory)
            .Select(factory => (factory.isDown, string.Concat(Enumerable.Range(0, 4).Where(factory.HasPart)))));
        var running = HomeFieldManager.Instance.GetBuildingsByID(WeaponFactory).First(factory => !factory.isDown);
        running.BeginRepair(100);
        Assert.False(running.FactoryIsRePaired()); // the next part is as much work as the last one
    }

    [Fact]
    public void Helpers_who_finish_late_leave_the_crew_at_its_next_work()
    {
        var (_, crew) = CrewWithSparePart();
        // Stops at the moment the crew counts as free, when helpers may still be finishing. The
        // turret gives it new work at once.
        play.RunUntil(() => !crew.InWork, most: 90);
        var turret = play.Game.battery!;
        turret.data.hp = 1;
        ProjectTeamManager.Instance.SendTeamCrewAndWork(turret, crew, CrewMission.Repair);
        play.Run(20);
        // Room and stamp are both compared, because a late helper who cleared either would cut the
        // crew off from its new work.
        Assert.Equal((turret, turret.data.dateStamp), (crew.workBuilding, crew.workBuildingDataStamp));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Doors_that_have_learnt_to_shut_keep_the_victors_of_a_raid_out_of_an_empty_factory(bool haveLearnt)
    {
        var room = Factory();
        play.Game.researchCenter!.data.scienceDataList.Find(science => science.ID == (int)scienceType.joyCB)!.isActive = haveLearnt;
        HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, gangs: null);
        play.Run(4);
        // The raid itself bars the door, but only if the science is active.
        Assert.Equal(haveLearnt, room.IsBarred);
        room.turnOnPower = true;
        // Power is on when the plug is pulled: behind a barred door it stays on, otherwise it goes
        // off.
        Wreckers.PullAPlug();
        Assert.Equal(haveLearnt, room.turnOnPower);
        // The factory has to stand idle when the victors come, since a running one is robbed and
        // not taken apart.
        room.turnOnPower = false;
        HomeBattle.Instance.ShowHomeCleaning(isWin: false);
        play.Run(60);
        // The door is open again afterwards in both cases, and only the factory that wasn't barred
        // is broken.
        Assert.Equal((true, !haveLearnt), (room.door!.isOpen, room.isDown));
    }

    /// <summary>An empty factory is taken apart, a running one is robbed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_the_game_doesnt_keep_the_victors_out(bool isRunning)
    {
        var room = Factory();
        HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, gangs: null);
        play.Run(4);
        // Power decides which visit follows the lost raid: Plunder with it, Wreckers without.
        room.turnOnPower = isRunning;
        HomeBattle.Instance.ShowHomeCleaning(isWin: false);
        // Two seconds are enough for the visit to begin but not to end, so it is saved midway.
        play.Run(2);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var again = Play.InBunker(play.Stage.Store);
        again.Run(10);
        Assert.Contains(again.Stage.Objects.Every<Visit>(), visit => visit is Wreckers or Plunder);
        again.Run(60);
        // The visit must also come to an end after loading: Plunder is gone, and Wreckers may
        // remain only with nobody left to come.
        Assert.DoesNotContain(again.Stage.Objects.Every<Visit>(), visit => visit is Plunder || visit is Wreckers { coming: not null });
    }

    [Fact]
    public void Doors_that_shut_before_a_lost_night_are_open_in_the_week_that_is_bought_back()
    {
        var room = Factory();
        room.DoorClose();
        (TimeSystem.Instance.curDay, play.Game.curdiamond) = (20, 100);
        // The panel is opened first, as after a lost night; setting back then has to undo the
        // closed door as well.
        GameOverPanel.Instance.FlashData("");
        GameOverPanel.Instance.OnSetBack();
        Assert.True(room.door!.isOpen);
    }

    [Theory]
    [InlineData(5, true, false)] // something still holds
    [InlineData(4, true, true)]
    [InlineData(4, false, false)] // nobody gets through the door
    public void A_blow_breaks_a_room_that_has_nothing_left_and_stands_open(int hp, bool isOpen, bool isDown)
    {
        var room = Factory();
        (room.hp, room.door!.isOpen) = (hp, isOpen);
        // With 5 hit points the room outlasts a blow of 4; with 4 it breaks, but only if the door
        // is open.
        room.OnDestoring(4);
        Assert.Equal(isDown, room.isDown);
    }
}
