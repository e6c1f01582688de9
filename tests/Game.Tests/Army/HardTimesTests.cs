/*
 * Plays squads through bad turns: a killed game, time away, a camp torn down or moved, a call
 * home, losses on an errand. Each test starts a Play in a bunker, builds a camp with squads and
 * lets seconds pass with Play.Run between orders. The orders go through singletons such as
 * HomeBattle.Instance and Errands.Instance, which are touched only once a play is started. A Store
 * handed to two plays in turn carries the saved game from one to the other.
 */
namespace Lamplight.Game.Tests.Army;

/// <summary>Squads whose game, home or luck ends while they are out.</summary>
public sealed class HardTimesTests
{
    /// <summary>
    /// Puts a single entry, 30 of monster 500, in place of the raid's list before the event is
    /// switched on, so the size of the attack is fixed and not left to the game.
    /// </summary>
    static void BeginRaid(Play play)
    {
        TimeSystem.Instance.curDay = 20.55f;
        HomeBattle.Instance.monDicListList = [[new() { [500] = 30 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
    }

    /// <summary>Nothing of the fight is kept: the squad is whole again and on the round from which it was called.</summary>
    [Fact]
    public void A_game_that_is_killed_in_the_middle_of_a_raid_gives_back_the_squad_and_its_patrol()
    {
        var store = new Store();
        using (var play = Play.InBunker(store, difficulty: 1).FightAtOnce())
        {
            var team = play.Squad(play.BuildCamp(), 1703, 4);
            team.SendOnPatrol();
            play.Run(3);
            BeginRaid(play);
            play.Run(8);
            Squads.FillPlaces();
            play.Game.battery!.SendBeforeTheGate(team);
            play.Run(3);
            foreach (var soldier in team.GetTeamActor().Take(3)) soldier.OnHurt(100_000);
            play.Run(4);
            // Makes sure that the three losses have reached the squad before the save. Without it,
            // four soldiers after loading would prove nothing.
            Assert.Single(team.actorDateStampList);
            play.Archive.SaveCurArchive(ArchiveInfo.Running); // refused, or harmless
        }
        using var again = Play.InBunker(store);
        again.Run(5);
        var squad = Assert.Single(again.Game.camp!.teamList);
        Assert.Equal(4, squad.GetTeamActor().Count);
        Assert.Equal((CrewMission.Patrol, ActionState.patrol), (squad.misType, squad.state));
        Assert.Empty(again.Game.camp.data.fallenList);
        again.HasNoFaults();
    }

    [Theory, InlineData(0, 200), InlineData(1, 278)]
    public void Wounds_heal_in_the_time_that_the_player_is_away_and_not_by_loading(int minutes, int health)
    {
        var store = new Store();
        using (var play = Play.InBunker(store, difficulty: 1))
        {
            var team = play.Squad(play.BuildCamp(level: 3), 1703, 2);
            play.Run(1);
            team.GetLeader()!.HP = 200;
            // The save is made with the calendar set back, so the next play finds that many
            // minutes gone by. For 0 the leader must have 199 to 208 health, for 1 minute 277 to
            // 286.
            play.Stage.Clock.SetCalendar(new DateTime(2027, 3, 1, 12, 0, 0).AddMinutes(-minutes));
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        Assert.InRange(Assert.Single(again.Game.camp!.teamList).GetLeader()!.HP, health - 1, health + 8);
    }

    [Fact]
    public void A_camp_that_is_torn_down_in_the_middle_of_a_raid_doesn_t_stop_it()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        var camp = play.BuildCamp();
        var team = play.Squad(camp, 1703, 4);
        BeginRaid(play);
        play.Run(8);
        Squads.FillPlaces();
        play.Game.battery!.SendBeforeTheGate(team);
        play.Run(2);
        camp.BuildingBeDemolish();
        play.Run(20);
        HomeBattle.Instance.GoHome();
        play.Run(60);
        // With their camp gone the four must still leave both the list of soldiers and the
        // battery's, and not stay behind in either after the raid.
        Assert.Empty(AdminstorManager.Instance.soldierList);
        Assert.Empty(play.Game.battery.soliderList);
        play.HasNoFaults();
    }

    /// <summary>One squad walks its round and another is on an errand while their beds are carried elsewhere.</summary>
    [Fact]
    public void A_camp_that_moves_takes_its_squads_and_its_dead_along()
    {
        using var play = Play.InBunker(difficulty: 1);
        var camp = play.BuildCamp();
        var (patrol, away) = (play.Squad(camp, 1703, 4), play.Squad(camp, 1704, 4));
        patrol.SendOnPatrol();
        // The patrol is already out, which leaves the second squad for the errand, as OnStar isn't
        // told whom to take.
        var errand = Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2);
        Assert.True(Errands.Instance.OnStar(errand));
        patrol.GetLeader()!.OnHurt(100_000);
        play.Run(5);
        var wounded = patrol.GetLeader()!;
        wounded.OnHurt(200);
        var health = wounded.HP;
        camp.Train(2);
        // ToList reads the stock now. A lazy query would be read only after the move and would
        // agree with itself even if the move had taken or given back kits.
        var kits = Camp.KitFor(2).Parts.Select(part => part.Stock).ToList();
        var to = HomeFieldManager.Instance.GetCaveByIndex(34)!;
        to.isActive = true;
        BuildingChoiceWin.Instance.MoveBuilding(camp);
        BuildingChoiceWin.Instance.FlashData(to);
        play.Run(5);
        var next = (Camp)to.building!;
        Assert.Same(next, play.Game.camp);
        Assert.Equal(health, wounded.HP); // a move is no doctor
        Assert.Equal(2, next.data.trainNum);
        Assert.Equal(kits, Camp.KitFor(2).Parts.Select(part => part.Stock));
        // The patrol has lost its first leader, so it counts three and the errand four. Sorting
        // makes the check independent of the order in the new camp's list.
        Assert.Equal([3, 4], next.teamList.Select(team => team.GetTeamActor().Count(member => member.Exists())).Order());
        Assert.Equal([CrewMission.Patrol, CrewMission.Errand], next.teamList.OrderBy(team => team.GetTeamActor().Count).Select(team => team.misType));
        Assert.Single(next.buildingModelG, piece => piece.Name == "photograph");
        errand.curCycle = errand.exploreCycle;
        play.Run(60);
        Assert.Single(next.teamList, team => !team.InWork);
        // The errand; the rest were old orders.
        Assert.Equal(1, play.Find<RocketManager>().resourceCenter!.data.achievmentList.Find(deed =>
            deed.type == nameof(achievmentType.soldierMisNum))!.curV);
        play.HasNoFaults();
    }

    [Fact]
    public void A_squad_that_is_called_home_while_it_carries_its_finds_in_stays_at_home()
    {
        using var play = Play.InBunker(difficulty: 1);
        var team = play.Squad(play.BuildCamp(), 1703, 3);
        team.workTime = 1000;
        ProjectTeamManager.Instance.SendTeamCrewAndWork(HomeFieldManager.Instance.exploreBuilding!, team, CrewMission.HardExpedition);
        play.Run(10);
        ProjectTeamManager.Instance.ShowExploreArmyCarryObj(team, 5);
        play.Run(8);
        // The call comes 8 seconds into the carrying. Idle soldiers a minute later show that the
        // carrying hasn't sent them out again.
        ProjectTeamManager.Instance.GoBackHouse(team);
        play.Run(60);
        Assert.All(team.GetTeamActor(), soldier => Assert.Equal(ActionState.idle, soldier.actionState));
    }

    [Fact]
    public void Who_is_lost_on_an_errand_is_missing_in_the_squad_from_then_on()
    {
        using var play = Play.InBunker(difficulty: 1);
        var team = play.Squad(play.BuildCamp(), 1703, 6);
        var errand = Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2);
        errand.deathRate = 90;
        Assert.True(Errands.Instance.OnStar(errand));
        play.Run(3);
        errand.curCycle = errand.exploreCycle / 2;
        play.Run(3);
        // The errand started with four of the six. If soldierNum is down to 2, then 2 are lost and
        // the squad must have 4 left, in its records as well as among its actors.
        var lost = 4 - errand.soldierNum;
        Assert.InRange(lost, 1, 4);
        Assert.Equal((6 - lost, 6 - lost), (team.actorDateStampList.Count, team.GetTeamActor().Count));
        errand.curCycle = errand.exploreCycle;
        play.Run(60);
        Assert.False(team.InWork);
        Assert.Equal(6 - lost, play.Game.camp!.actorList.Count);
        play.HasNoFaults();
    }
}
