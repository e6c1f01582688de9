/*
 * Checks what becomes of the caves: which are open at the start, how crews dig them, how rooms are
 * put in them and what is left of that after saving. Several tests play two or more sessions on
 * one Store, and the using block closes the first before the next one loads. Home and Cave ask for
 * the current manager at each call, so a cave must be looked up again in every session and not be
 * carried over. House places a finished room without a crew; digging and CreateNewBuilding need
 * one.
 */
namespace Lamplight.Game.Tests.Bunker;

public class CaveTests
{
    static HomeFieldManager Home => HomeFieldManager.Instance;
    static Cave Cave(int index) => Home.GetCaveByIndex(index)!;

    static Building House(int cave, int id) => Play.Furnish(cave, id);

    [Fact]
    public void A_new_game_begins_with_one_open_mine()
    {
        using var play = Play.InBunker();
        Assert.Equal([48], Home.allCaveList.Where(cave => cave.isActive).Select(cave => cave.index));
        // Cave 48 is open from the start; the other five hide their ore until they are dug. Order
        // sorts the numbers, so the order of the caves in the list doesn't matter here.
        Assert.Equal([7, 17, 18, 27, 37, 48], Home.allCaveList.Where(cave => cave.hasMine).Select(cave => cave.index).Order());
        Assert.All(Home.allCaveList, cave => Assert.Null(cave.building));
        Assert.Equal([34, 39, 41, 42], Home.allCaveList.Where(cave => cave.CanShowMood()).Select(cave => cave.index).Order());
    }

    [Fact]
    public void A_crew_digs_a_cave_open_and_the_room_in_it_is_still_there_tomorrow()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            Play.HireCrew(House(41, 125));
            var crew = ProjectTeamManager.Instance.GetOneIdleProjectTeam()!;
            ProjectTeamManager.Instance.SendTeamCrewToDragCave(Cave(42), crew);
            play.Run(5);
            // The rocks vanish before the work is done, so their absence doesn't mean that the
            // cave is ready. CanBuilind is what tells.
            Assert.False(Cave(42).CanBuilind());
            Assert.False(Cave(42).rocks!.Active);
            play.Run(8);
            Assert.True(Cave(42).CanBuilind());
            Assert.False(crew.InWork);

            // A copy, because changing the row itself would change the definition for other rooms
            // too. The stamp 4711 serves to recognise the same room in the next session.
            var row = play.Game.buildingDefData[Ids.drugFactoryID].Clone();
            (row.hasBuilded, row.dateStamp) = (false, 4711);
            // Building takes the crew that has just become free, and the game is saved before it
            // can finish.
            Assert.True(Cave(42).CreateNewBuilding(row, createNew: true));
            Assert.True(crew.InWork);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            // Whoever leaves during the work finds it done, and learns what the room is for.
            Assert.True(Cave(42).building!.data is { ID: Ids.drugFactoryID, hasBuilded: true, dateStamp: 4711 });
            // The step is taken off the list first, so it is the five seconds with the finished
            // room that have to make hygiene count.
            GameBeginFlow.Instance.hasActivedStepList.Remove(flowStep.drugAdd);
            play.Run(5);
            Assert.True(GameInfo.HygieneCounts);
            Assert.Equal(125, Cave(41).building!.ID);
            Cave(42).CleanBuildingData();
            // Clearing the room leaves an open cave that can be built in again, not one that has
            // to be dug anew.
            Assert.True(Cave(42).CanBuilind());
            Assert.True(Cave(42).mainObj!.Active);
        }
    }

    /// <summary>However often the game is left in between.</summary>
    [Theory, InlineData(53, Ids.oldKeyID, Ids.greenHouseID, 179), InlineData(54, Ids.chemistKeyID, Ids.drugFactoryID, 180)]
    public void Behind_an_old_door_stands_a_room_for_whoever_finds_its_key(int oldest, int key, int room, int story)
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            play.Game.GetObjByExploreOrEvent(key, 1); // nobody knows what for
            play.Run(6);
            // A key that is found before anybody has reached the door tells no story.
            Assert.False(IsStoryKnown());
            Play.HireCrew(House(41, 125));
            ProjectTeamManager.Instance.SendTeamCrewToDragCave(Cave(oldest), ProjectTeamManager.Instance.GetOneIdleProjectTeam()!);
            play.Run(20);
            // Digging alone isn't enough: the lock remains and nothing can be built here. The next
            // session checks that saving keeps exactly this state.
            Assert.Equal((false, true), (Cave(oldest).CanBuilind(), Cave(oldest).isLock));
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            Assert.Equal((false, true), (Cave(oldest).CanBuilind(), Cave(oldest).isLock));
            play.Game.researchCenter!.data.level = 6;
            Assert.True(IsKeyInAStory());
            // Read before the key is found, for comparison. The room behind the door must not use
            // up one of those the player may build, so the limit rises by one.
            var allowed = new NewRoomOrder(room).Allowed;
            play.Game.GetObjByExploreOrEvent(key, 1);
            // With the key in hand, no story that is still to be told may offer it as a reward.
            Assert.False(IsKeyInAStory());
            Assert.Equal(allowed + 1, new NewRoomOrder(room).Allowed); // nobody has learnt to run one more for nothing
            play.Run(6);
            Assert.True(IsStoryKnown()); // the chapter can be completed without it
            Assert.True(Cave(oldest).building is { data.hasBuilded: true, door.isOpen: true } behind && behind.ID == room);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.HasNoFaults();
        }
        using (Play.InBunker(store)) Assert.Equal((room, false), (Cave(oldest).building!.ID, Cave(oldest).isLock));

        bool IsStoryKnown() => RocketManager.Instance.resourceCenter!.data.activedPlotsIdList.Contains(story);
        // Looks among the stories that are not yet active for one that gives this key.
        bool IsKeyInAStory() => RocketManager.Instance.resourceCenter!.GetUnActivePlotList(true).Exists(told => told.rewardId == key);
    }

    [Fact]
    public void Rooms_of_a_kind_keep_their_numbers()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            // Built out of order on purpose: cave 43 gets number 0, 41 gets 1 and 42 gets 2.
            // Numbers given out afresh in the order of the caves would be 0, 1, 2 instead of the
            // 1, 2, 0 expected after loading.
            foreach (var cave in (int[])[43, 41, 42]) House(cave, 102);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (Play.InBunker(store))
            Assert.Equal([1, 2, 0], new[] { 41, 42, 43 }.Select(cave => Cave(cave).building!.data.xuhao));
    }

    [Fact]
    public void Whoever_leaves_while_a_cave_is_dug_finds_it_open_and_counted()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            // With 203 as the passed mission, the next session has the digging of a cave as its
            // current one, and its count can be checked.
            play.Stage.Store.Set("passedMisKey", 203);
            Play.HireCrew(House(41, 125));
            ProjectTeamManager.Instance.SendTeamCrewToDragCave(Cave(42), ProjectTeamManager.Instance.GetOneIdleProjectTeam()!);
            play.Run(5);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            Assert.True(Cave(42).CanBuilind());
            // The cave is open at once after loading, but its yield comes during the next seconds,
            // so the stock is read before they run.
            var copper = play.Game.GetObjStoredNum(Ids.mineB);
            play.Run(3);
            Assert.Equal(10, play.Game.GetObjStoredNum(Ids.mineB) - copper);
            Assert.True(Missions.Instance.curMainMisData is { type: Game.Flow.misType.drageCave, curNum: 1 });
        }
    }

    [Fact]
    public void Without_a_crew_nothing_is_built_and_the_player_hears_why()
    {
        using var play = Play.InBunker();
        var row = play.Game.buildingDefData[102].Clone();
        row.hasBuilded = false;
        // Cave 48 is open, so the missing crew is the sole reason to refuse. A refusal must leave
        // no half-made room behind, and the cave stays free.
        Assert.False(Cave(48).CreateNewBuilding(row, createNew: true));
        Assert.Null(Cave(48).building);
        Assert.True(Cave(48).CanBuilind());
        Assert.StartsWith("waringLine", play.Said.Last());
    }

    [Fact]
    public void Each_saved_game_has_its_own_caves()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            House(41, 125);
            play.Archive.SaveCurArchive(1000);
            // Happens after slot 1000 was saved. The running game then has a closed cave 41, while
            // the slot must still have the room in it.
            Cave(41).CleanData();
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (Play.InBunker(store)) Assert.False(Cave(41).isActive);
        using (Play.InBunker(store, slot: 1000)) Assert.Equal(125, Cave(41).building!.ID);
    }

    [Fact]
    public void The_ore_that_was_promised_is_there_once_the_cave_is_dug()
    {
        using var play = Play.InBunker();
        Play.HireCrew(House(41, 125));
        ProjectTeamManager.Instance.SendTeamCrewToDragCave(Cave(37), ProjectTeamManager.Instance.GetAllTeamDataList()[0]);
        // As long as digging takes in the test above, 5 and 8 seconds.
        play.Run(13);
        Assert.Equal((true, true, true), (Cave(37).isActive, Cave(37).hasMine, Cave(37).mineG!.Active));
    }
}
