/*
 * Plays through hiring, housing, losing a room, saving and coming back, mostly against the shared
 * managers AdminstorManager for the staff and HomeFieldManager for the caves. Each test begins a
 * Play before it touches them. Room then puts a finished building into a cave, and Person makes
 * data that belongs to it. The checks compare the data lists, the lists of living actors and the
 * lists a building keeps of its own people, which have to change together.
 */
namespace Lamplight.Game.Tests;

public class RosterTests
{
    /// <summary>
    /// The building is read back from its cave, which holds one at a time, so a test that needs
    /// several rooms gives each its own cave index.
    /// </summary>
    static Building Room(int id, int cave = 0)
    {
        var place = HomeFieldManager.Instance.allCaveList[cave];
        place.BuildingForceById(id);
        place.building!.MarkBuilt();
        return place.building;
    }

    /// <summary>
    /// The tie between a person and a home is the building's dateStamp, copied into
    /// belongDataStamp. A stamp that fits no building leaves the person without a home.
    /// </summary>
    static ActorData Person(int kind, int stamp, Building home) => new(kind) { dateStamp = stamp, belongDataStamp = home.data.dateStamp };

    [Fact]
    public void A_hired_crew_is_three_people_in_one_team()
    {
        using var play = Play.InBunker();
        var home = Room(125);
        var staff = AdminstorManager.Instance;
        Play.HireCrew(home);
        // The three share kind 484 and are told apart by consecutive stamps from 5000. Sequences
        // are compared in order, so the order of hiring counts too.
        Assert.Equal([(484, 5000), (484, 5001), (484, 5002)], staff.crewDataList.Select(member => (member.ID, member.dateStamp)));
        Assert.Equal(3, staff.crewList.Count);
        var team = Assert.Single(home.teamList);
        Assert.Equal(("夜班", 3), (team.teamName, team.GetTeamActor().Count));
    }

    /// <summary>A crew is known by its own name, and three people short of breath are one piece of news.</summary>
    [Fact]
    public void A_crew_that_suffocates_is_missed_once()
    {
        using var play = Play.InBunker();
        var home = Room(125);
        Play.HireCrew(home);
        foreach (var member in AdminstorManager.Instance.crewList) member.data.oxyenFelling = 1;
        // Keyed by the notice itself, because one notice can stay in the list for many seconds and
        // would otherwise be counted at each look.
        var told = new Dictionary<InfoTipUnit, string>();
        for (var second = 0; second < 500 && AdminstorManager.Instance.crewDataList.Count > 0; second++)
        {
            (play.Game.curOxygenV, play.Game.curCoinNum) = (0, 0);
            // Oxygen and coins are set back to zero before each second, so nothing earned
            // meanwhile can help the crew out. The loop ends with the last member, or after 500
            // rounds, in which case the check for an empty list fails.
            play.Run(1);
            foreach (var notice in InfoTipManager.Instance.infoList)
                if (notice.data?.infoContent is { } news && news.StartsWith("夜班")) told[notice] = news;
        }
        Assert.Empty(AdminstorManager.Instance.crewDataList);
        Assert.Equal(1, Times("喘不上气"));
        var (left, died) = (Times("出去找口气"), Times("憋死了")); // some of them may do the one and some the other
        // Each fate may be told once at most although three people share it, and at least one of
        // the two must be told.
        Assert.True((left, died) is (1, 0) or (0, 1) or (1, 1), $"{left} notices of leaving, {died} of death");

        int Times(string fate) => told.Values.Count(news => news.Contains(fate));
    }

    /// <summary>Until then she sleeps in the research centre.</summary>
    [Fact]
    public void A_manager_who_gets_a_day_off_goes_to_the_house_for_managers()
    {
        using var play = Play.InBunker();
        var (centre, kitchen, house) = (play.Game.researchCenter!, Room(102), Room(126, 1));
        var cook = AdminstorManager.Instance.OnAddActor(Person(3902, 1, centre), centre, "")!;
        // Work given and taken away again. She was added with the research centre as her home, so
        // the house in cave 1 can only have become her home through these two calls.
        kitchen.OnAddOrSubAdminForFactory(cook, true);
        kitchen.OnAddOrSubAdminForFactory(cook, false);
        Assert.Same(house, cook.belongHouse);
        Assert.Same(cook, Assert.Single(house.actorList));
    }

    [Fact]
    public void The_room_decides_what_becomes_of_a_newcomer()
    {
        using var play = Play.InBunker();
        var house = Room(126);
        var staff = AdminstorManager.Instance;
        var admin = staff.OnAddActor(Person(3905, 1, house), house, "");
        // The data goes in with ID 3905 and is kept with 905, which is 3000 less. The next check
        // shows that the actor and the list share one object, so a change to either is seen in
        // both.
        Assert.Equal(905, staff.adminstorDataList[0].ID);
        Assert.Same(admin!.data, staff.adminstorDataList[0]);

        // Letting somebody go has to clear three places: the data, the living actors and the
        // house's own list.
        staff.OnSubActor(admin);
        Assert.Empty(staff.adminstorDataList);
        Assert.Empty(staff.adminstorList);
        Assert.DoesNotContain(admin, house.actorList);

        // Without a barracks a hero has nowhere to go.
        Assert.Null(staff.OnAddActor(new ActorData(3801), null, ""));
        // The refusal gives null to the caller and a warning to the player, which has to be the
        // last thing said.
        Assert.StartsWith("waringLine", play.Said.Last());
    }

    [Fact]
    public void Whoever_loses_a_room_moves_to_another_or_leaves()
    {
        using var play = Play.InBunker();
        Building[] houses = [Room(126), Room(126, cave: 1)];
        var staff = AdminstorManager.Instance;
        var admin = staff.OnAddActor(Person(3905, 1, houses[0]), houses[0], "")!;

        // The first number is how many live there, the second how many of them would have nowhere
        // else to go. It is 0 here because the second house could take the admin in.
        Assert.Equal((1, 0), staff.ResidentsOf(houses[0]));
        staff.OnBuildingDemolish(houses[0]);
        Assert.Same(houses[1], admin.belongHouse);
        Assert.Contains(admin, houses[1].actorList);
        // Takes the first house out of its cave. Only then is there no other home left, and the
        // second number for the remaining house rises from 0 to 1.
        houses[0].cave!.CleanBuildingData();
        Assert.Equal((1, 1), staff.ResidentsOf(houses[1]));
        staff.OnBuildingDemolish(houses[1]);
        // The actor is still there and on the way out, while the data is already gone from the
        // list.
        Assert.Equal(ActionState.leave, admin.actionState);
        Assert.Empty(staff.adminstorDataList);
    }

    [Fact]
    public void Whoever_loses_only_the_workplace_goes_home()
    {
        using var play = Play.InBunker();
        var (house, quarters, factory) = (Room(126), Room(125, cave: 1), Room(102, cave: 2));
        var staff = AdminstorManager.Instance;
        var admin = staff.OnAddActor(Person(3905, 1, house), house, "")!;
        var crew = Play.HireCrew(quarters);
        factory.OnAddOrSubAdminForFactory(admin, true);
        // Now the factory has both an admin at work and a crew on an upgrade, so its loss must set
        // both free without costing either of them their home.
        ProjectTeamManager.Instance.SendTeamCrewAndWork(factory, crew, CrewMission.Upgrade);
        // Remembers how much was said so far, so that the later checks read only the lines that
        // came after.
        var before = play.Said.Count;

        factory.BuildingBeDemolish();
        play.Run(1);
        Assert.Equal((1, 3), (staff.adminstorDataList.Count, staff.crewDataList.Count));
        // The workplace is kept twice, as a stamp in the data and as a reference in the actor.
        // Both must be reset, the stamp to -1 and the reference to null.
        Assert.Equal((-1, null, false), (admin.data.curBuildingDateStamp, admin.mBuilding, crew.InWork));
        Assert.DoesNotContain(play.Said.Skip(before), said => said.Contains("也走了"));

        Assert.Equal((3, 3), staff.ResidentsOf(quarters));
        quarters.BuildingBeDemolish();
        play.Run(1);
        Assert.Empty(staff.crewDataList);
        // Three people lose their home at once, but the player is told in exactly one line.
        Assert.Single(play.Said.Skip(before), said => said.Contains("也走了"));
    }

    [Fact]
    public void The_staff_comes_back_to_the_homes_that_still_stand()
    {
        var store = new Store();
        // The block ends the first game before another one opens the same store.
        using (var play = Play.InBunker(store))
        {
            var home = Room(125);
            var house = Room(126, cave: 1);
            Play.HireCrew(home);
            AdminstorManager.Instance.OnAddActor(Person(3905, 1, house), house, "");
            // No building has the stamp 123456. After loading, this soldier must still be in the
            // data but must not appear as an actor, hence 1 and 0 in the counts below.
            AdminstorManager.Instance.soldierDataList.Add(new ActorData(700) { dateStamp = 9, belongDataStamp = 123456 });
        }
        // The second round loads what the first one left in the store, so it finds anything that
        // shifts with each load, such as a person added twice or an ID changed again.
        for (var time = 0; time < 2; time++)
        {
            using var play = Play.InBunker(store);
            var staff = AdminstorManager.Instance;
            Assert.Equal((1, 3, 1), (staff.adminstorDataList.Count, staff.crewDataList.Count, staff.soldierDataList.Count));
            Assert.Equal((1, 3, 0), (staff.adminstorList.Count, staff.crewList.Count, staff.soldierList.Count));
            Assert.Equal(905, staff.adminstorDataList[0].ID);
            Assert.All(staff.crewList, member => Assert.Equal("夜班", member.team?.teamName));
            play.Run(2);
            Assert.Equal(ActionState.idle, staff.crewList[0].team!.state); // not on the way home for ever
        }
    }

    /// <summary>
    /// Before the γ stands a limit in minutes, after it the moment of leaving. 7200 seconds since
    /// 10:00 means that the test clock shows 12:00 on that day. From the day before it would be 26
    /// hours, cut to 300 minutes or 18000 seconds. A moment still to come, an unreadable date or a
    /// missing part gives 0.
    /// </summary>
    [Theory]
    [InlineData("300γ2027-03-01 10:00:00", 7200)]
    [InlineData("300γ2027-02-28 10:00:00", 18000)]
    [InlineData("30γ2027-03-02 10:00:00", 0)]
    [InlineData("30γyesterday", 0)]
    [InlineData("30", 0)]
    [InlineData("", 0)]
    public void Things_go_on_for_as_long_as_was_paid_for(string note, int seconds)
    {
        using var play = Play.Begin();
        play.Stage.Store.Set("leaveKey", note);
        Assert.Equal(seconds, TimeAway.Seconds(play.Stage));
    }

    [Fact]
    public void Crews_rest_while_the_player_is_away()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            var home = Room(125);
            Play.HireCrew(home);
            home.teamList[0].OnIdle();
            // A rested team has 2000, as the last check shows, so 100 are left here.
            home.teamList[0].ChengePhysical(-1900);
        }
        // Written after the first game has ended, so that its own note cannot replace this one. An
        // hour has passed but 10 minutes are the limit: 600 seconds at one point each bring 100 up
        // to 700. The range leaves a little room for rest after loading.
        store.Set("leaveKey", "10γ2027-03-01 11:00:00");
        using var again = Play.InBunker(store);
        var team = HomeFieldManager.Instance.GetBuildingByID(125)!.teamList[0];
        Assert.InRange(team.physicalV, 700, 705);
        // The note must be gone once it is used, or the same absence would count again.
        Assert.False(store.Has("leaveKey"));

        // Far more seconds than are needed, to show that rest stops at 2000.
        AdminstorManager.Instance.LeaveOutputProduce(100000);
        Assert.Equal(2000, team.physicalV);
    }

    [Fact]
    public void Who_was_hired_in_one_language_has_a_name_in_the_other()
    {
        using var play = Play.InBunker();
        play.HireFirstCrew();
        var texts = play.Stage.Texts;
        // The leader and the crew get names from the Chinese lists, at positions 7 and 2. Their
        // translations are expected at the same positions in the English lists, so both lists must
        // keep the same order.
        var (leader, crew) = (AdminstorManager.Instance.crewDataList[0],
            HomeFieldManager.Instance.GetAllBuilding().SelectMany(home => home.teamList).First());
        (leader.actorName, crew.teamName) =
            (texts.In(Language.Chinese, "sigleNameStr").Split(',')[7], texts.In(Language.Chinese, "teamNameDic_0").Split(',')[2]);
        // A name that stands in no list was made up by the player and has to stay as it is.
        AdminstorManager.Instance.crewDataList[1].actorName = "我自己取的";
        // A squad's name is a whole text entry and not one item of a list, so it has to be found
        // in another way than the crew's.
        var squad = new ProjectTeamData { teamName = texts.In(Language.Chinese, "armyType_1701") };
        HomeFieldManager.Instance.GetAllBuilding().First().teamList.Add(squad);
        texts.Language = Language.English;
        Translator.TranslateNames();
        Assert.Equal(texts["sigleNameStr"].Split(',')[7], leader.actorName);
        Assert.Equal(("Square Corners", "Sentries"), (crew.teamName, squad.teamName));
        Assert.Equal("我自己取的", AdminstorManager.Instance.crewDataList[1].actorName);
    }

    [Theory]
    [InlineData("work_begins", "902", "102")] // made of a name and a thing
    [InlineData("招募成功")]
    public void A_notice_is_read_in_the_language_that_was_chosen_since(string key, params string[] parts)
    {
        using var play = Play.InBunker();
        var texts = play.Stage.Texts;
        // Reads the texts in the language of the moment: the call before the switch gives the
        // notice as it was told, the one after it the expected translation.
        string InWords() => string.Format(texts[key], [.. parts.Select(part => texts[part])]);
        var told = InWords();
        texts.Language = Language.English;
        Assert.Equal(InWords(), Translator.Translate(told));
        // A sentence that fits no text gives null, not the sentence itself.
        Assert.Null(Translator.Translate("没人写过这句话"));
        // A name followed directly by a phrase, with no pattern that joins them, must be taken
        // apart and translated piece by piece.
        var aboutSomebody = texts.In(Language.Chinese, "902") + texts.In(Language.Chinese, "可以升级了！");
        Assert.Equal(texts["902"] + texts["可以升级了！"], Translator.Translate(aboutSomebody));
    }
}
