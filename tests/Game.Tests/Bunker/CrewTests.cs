/*
 * Checks the life of the crews: who is chosen for a job, how strength is spent and won back, how
 * they walk, dig, build and come home, and what happens when they tire, die, flee or move house.
 * House and Hire set up a dormitory and its crew at once; HireFirstCrew instead lets the crew
 * build its home. A crew belongs to the teamList of its dormitory, while its people are found
 * among the actors of that room. FlashTeam makes one step of work or rest without moving anybody,
 * and play.Run is used where people have to walk.
 */
namespace Lamplight.Game.Tests.Bunker;

public class CrewTests
{
    static HomeFieldManager Home => HomeFieldManager.Instance;
    static ProjectTeamManager Crews => ProjectTeamManager.Instance;

    static Building House(int cave, int id) => Play.Furnish(cave, id);

    /// <summary>
    /// The stamp tells the crews of one dormitory apart, so two crews in a test need different
    /// ones.
    /// </summary>
    static ProjectTeamData Hire(Building home, int stamp) => Play.HireCrew(home, stamp, $"crew {stamp}");

    [Fact]
    public void The_freshest_crew_goes_and_comes_home_again()
    {
        using var play = Play.InBunker();
        var home = House(41, 125);
        var (tired, fresh) = (Hire(home, 5000), Hire(home, 6000));
        tired.physicalV = 900;
        var factory = House(42, 102);

        // The crew with the most strength is taken, and the 100 asked for are spent at once: 2000
        // becomes 1900.
        Assert.Same(fresh, Crews.GetOneProjectTeam(CrewMission.GasCleaning, factory, 100));
        Assert.Equal((1900f, 3, ActionState.goGetGas), (fresh.physicalV, fresh.misType, fresh.state));
        Assert.Equal(factory.data.dateStamp, fresh.workBuildingDataStamp);
        var members = fresh.GetTeamActor();
        Assert.All(members, member => Assert.Equal(factory, member.curBuilding));
        // The first member leads. He has the others in mCrew, and each of them points back to him.
        Assert.Equal(members.Skip(1), members[0].mCrew);
        Assert.All(members.Skip(1), member => Assert.Same(members[0], member.leader));

        // The fresh crew is at work and the tired one has 900, less than the 1000 asked for. So
        // nobody is sent and the player gets a warning.
        Assert.Null(Crews.GetOneProjectTeam(CrewMission.GasCleaning, factory, 1000));
        Assert.StartsWith("waringLine", play.Said.Last());

        Crews.GoBackHouse(fresh);
        // The crew is free as soon as it is called back, but its state turns to idle only after
        // the walk home.
        Assert.False(fresh.InWork);
        play.Run(61);
        Assert.Equal(ActionState.idle, fresh.state);
    }

    [Fact]
    public void Who_looks_for_a_fresh_crew_sees_them_all_until_one_has_rested()
    {
        using var play = Play.InBunker();
        var crew = Hire(House(41, 125), 5000);
        crew.physicalV = 100;
        // The crew has 100 and the job needs 500, so the panel opens. It closes by itself once
        // some crew has enough, here 600.
        Assert.True(Crews.LeadToCrew(500));
        play.Run(3);
        Assert.True(CrewsAtWorkPanel.Instance.IsOpen);
        crew.physicalV = 600;
        play.Run(3);
        Assert.False(CrewsAtWorkPanel.Instance.IsOpen);
    }

    [Fact]
    public void The_first_crew_builds_its_own_home()
    {
        using var play = Play.InBunker();
        play.HireFirstCrew();
        var home = Home.GetBuildingByID(125)!;
        // The crew exists before its dormitory is finished, because it is the one that has to
        // build it.
        Assert.False(home.data.hasBuilded);
        Assert.Equal(3, AdminstorManager.Instance.crewList.Count);
        play.Run(30);
        Assert.True(home.data.hasBuilded);
    }

    [Fact]
    public void Whoever_repairs_the_turret_starts_under_its_arch()
    {
        using var play = Play.InBunker();
        var crew = Hire(House(41, 125), 5000);
        Crews.SendTeamCrewAndWork(play.Game.battery!, crew, CrewMission.Repair);
        // The game doesn't run in between: the members must be put under the arch when they are
        // sent, not walk there.
        Assert.All(crew.GetTeamActor(), member => Assert.True(member.Position is { X: -3.5f, Y: > 30, Z: 6 }));
    }

    [Fact]
    public void Work_tires_and_rest_restores()
    {
        using var play = Play.InBunker();
        var home = House(41, 125);
        var crew = Hire(home, 5000);
        crew.physicalV = 1000;
        Crews.FlashTeam();
        // One step of rest in a lit dormitory gives one point. Without power, below, the same step
        // gives nothing.
        Assert.Equal(1001, crew.physicalV);

        home.turnOnPower = false;
        Crews.FlashTeam();
        Assert.Equal(1001, crew.physicalV);

        var plant = House(42, 112);
        Crews.SendTeamCrewAndWork(plant, crew, CrewMission.Planting);
        Crews.FlashTeam();
        // The crew came with 1001, so a step of planting costs at least 0.1 and at most 1 point.
        Assert.InRange(crew.physicalV, 1000, 1000.9f);

        // Worn out, they leave the heap of scrap where it is. Whoever raises the room goes on with that and lets the heap lie.
        foreach (var (mission, goesOn) in new[] { (CrewMission.Planting, false), (CrewMission.Upgrade, true) })
        {
            plant.data.curProduceMat = play.Game.matDefData[30].Clone();
            Crews.SendTeamCrewAndWork(plant, crew, mission);
            crew.physicalV = 0;
            Crews.FlashTeam();
            // One value is checked against both: when the exhausted crew stops planting, the heap
            // is cleared from the room's data; during an upgrade the crew and the heap both stay.
            Assert.Equal((goesOn, goesOn), (crew.InWork, plant.data.curProduceMat != null));
        }
    }

    [Fact]
    public void A_crew_digs_a_cave_builds_a_room_in_it_and_walks_home()
    {
        using var play = Play.InBunker();
        var home = House(41, 125);
        var crew = Hire(home, 5000);
        var cave = Home.GetCaveByIndex(42)!;
        Crews.SendTeamCrewToDragCave(cave, crew);
        play.Run(60);
        var row = play.Game.buildingDefData[102].Clone();
        (row.hasBuilded, row.dateStamp) = (false, 4711);
        Assert.True(cave.CreateNewBuilding(row, createNew: true));
        play.Run(60);
        Assert.True(cave.building!.data.hasBuilded);
        // Height alone is compared, since being on the storey of the dormitory is what matters.
        Assert.All(crew.GetTeamActor(), member => Assert.Equal(home.Position.Y, member.Position.Y, 0.5));
        Assert.Equal(ActionState.idle, crew.state);
    }

    [Fact]
    public void A_crew_that_cannot_reach_its_work_comes_back_and_says_so()
    {
        using var play = Play.InBunker();
        var crew = Hire(House(41, 125), 5000);
        var plant = House(42, 112);
        Crews.SendTeamCrewAndWork(plant, crew, CrewMission.Planting);
        for (var i = 0; i < 70 && crew.InWork; i++)
        {
            // Put back far away each second, they never get near the plant. The crew has to give
            // up within 70 seconds, and the loop ends as soon as it does.
            foreach (var member in crew.GetTeamActor()) member.Position = new Vector3(-60, 30.1f, 2);
            play.Run(1);
        }
        Assert.False(crew.InWork);
    }

    [Fact]
    public void A_crew_without_people_does_not_keep_its_work_waiting()
    {
        using var play = Play.InBunker();
        var crew = Hire(House(41, 125), 5000);
        Crews.SendTeamCrewAndWork(House(42, 112), crew, CrewMission.Planting);
        // Takes the people away but leaves the crew in place. GetTeamActor must return a list of
        // its own, or removing from actorList would break the loop.
        foreach (var member in crew.GetTeamActor()) crew.belongBuilding!.actorList.Remove(member);
        Crews.FlashTeam();
        Assert.False(crew.InWork);
    }

    [Fact]
    public void An_upgrade_that_has_lost_its_crew_gets_another_one_also_where_somebody_plants()
    {
        using var play = Play.InBunker();
        var home = House(41, 125);
        var (planters, _) = (Hire(home, 5000), Hire(home, 6000));
        var field = House(42, Ids.greenHouseID);
        field.data.curProduceMat = play.Game.matDefData[30].Clone();
        field.data.curProduceMat.curTeam = planters;
        // The planters are busy in the very room that is to be upgraded, and they must not be
        // taken for the crew that does the upgrade.
        Crews.SendTeamCrewAndWork(field, planters, CrewMission.Planting);
        field.DoUpgrade(false);
        play.Run(100);
        // The upgrade is done and the planters are still at work, so the second crew, which nobody
        // sent by hand, has done it.
        Assert.Equal((1, false, true), (field.data.level, field.data.inUpgrade, planters.InWork));
    }

    [Fact]
    public void A_crew_that_has_died_leaves_its_place_to_the_next_one()
    {
        using var play = Play.InBunker();
        var home = House(41, 125);
        foreach (var member in Hire(home, 5000).GetTeamActor()) member.TransState(ActionState.death, true);
        // With its last member dead, the crew itself has to leave the dormitory, or it would keep
        // a place that a new one needs.
        Assert.Empty(home.teamList);
    }

    [Fact]
    public void Whoever_flees_from_bad_air_is_off_the_roster()
    {
        using var play = Play.InBunker();
        var home = House(41, 125);
        var crew = Hire(home, 5000);
        // Air matters only once this step is active. Then the people feel none, and with neither
        // air nor coins they can't recover.
        GameBeginFlow.Instance.hasActivedStepList.Add(flowStep.oxygenAdd);
        foreach (var member in crew.GetTeamActor()) member.data.oxyenFelling = 0;
        (play.Game.curOxygenV, play.Game.curCoinNum) = (0, 0); // nothing left to buy air with
        play.Run(500);
        Assert.Empty(AdminstorManager.Instance.crewDataList);
        Assert.Empty(home.teamList);
    }

    [Fact]
    public void A_dormitory_moves_with_each_of_its_crews_once()
    {
        using var play = Play.InBunker();
        var home = House(41, 125);
        var crews = new[] { Hire(home, 5000), Hire(home, 6000) };
        Crews.SendTeamCrewToDragCave(Home.GetCaveByIndex(43)!, crews[1]);
        var cave = Home.GetCaveByIndex(42)!;
        cave.isActive = true;
        // Moving takes two calls: the first remembers which room is to move, the second gives the
        // cave it goes to. The cave was opened by hand because a closed one can't take a room.
        BuildingChoiceWin.Instance.MoveBuilding(home);
        BuildingChoiceWin.Instance.FlashData(cave);
        play.Run(3);
        Assert.Equal(crews, cave.building!.teamList);
        // Two crews of three people make 6. A move that hired the crews again at the new place
        // would give more.
        Assert.Equal(6, AdminstorManager.Instance.crewDataList.Count);
        Assert.Equal([false, true], crews.Select(crew => crew.InWork)); // who digs goes on digging
    }

    [Fact]
    public void A_called_gas_crew_comes_and_clears_the_air()
    {
        using var play = Play.InBunker();
        var factory = House(42, 102);
        factory.data.wastesGasV = 1500;
        play.Run(10);
        factory.CallGasGatherByAdmin();
        // Without a crew the call must not be reported as sent.
        Assert.DoesNotContain(play.Said, said => said.EndsWith(play.Stage.Texts["呼叫采气队消息发送成功"]));

        var crew = Hire(House(41, 125), 5000);
        factory.CallGasGatherByAdmin();
        Assert.Same(factory, crew.workBuilding);
        play.Run(60);
        // The 1500 units of gas are gone and the crew is free again, within the same minute.
        Assert.Equal((0, false), (factory.data.wastesGasV, crew.InWork));
        play.Run(120);
        // The hired hands have gone again.
        Assert.DoesNotContain(Visitors.Instance.allClientsList, client => client.Exists() && client.data.ID is 488 or 489);
        Assert.Equal(3, crew.GetTeamActor().Count);
    }

    [Fact]
    public void Soldiers_come_home_when_their_time_is_over()
    {
        using var play = Play.InBunker();
        var camp = House(41, 110);
        var team = camp.OnAddOneTeam(camp.data.dateStamp);
        (team.soldierId, team.misType, team.workTime, team.outputId, team.outputNum) = (1703, 16, 2, 21, 10);
        team.actorDateStampList.Add(77);
        var iron = play.Game.GetObjStoredNum(21);
        Crews.FlashTeam();
        Assert.Equal(0.1f, team.exp, 0.001);
        Assert.True(team.InWork);
        Crews.FlashTeam();
        Assert.False(team.InWork);
        // The yield may differ from 10 by one either way, hence the range.
        Assert.InRange(play.Game.GetObjStoredNum(21) - iron, 9, 11);
    }
}
