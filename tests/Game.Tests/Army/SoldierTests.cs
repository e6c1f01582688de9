/*
 * Tries out single kinds of soldier in the field: fighters, medics, couriers, trappers, called-in
 * friends, and patrols that meet raiders or the infected. BeforeTheRaid gives each test a play, a
 * camp and a prepared list of attackers, but the tests that want the attack itself call
 * SetMonAttackEvent. From there they send squads out, step the game with Run or RunUntil, and read
 * positions, health and states. ManagerAtHome and IsChased add a manager or a lone raider to the
 * running play through the same singletons.
 */
namespace Lamplight.Game.Tests.Army;

public sealed class SoldierTests
{
    /// <summary>
    /// The caller owns the play and has to dispose it, which is why the tests follow the call with
    /// a using on the play. The power of the battery is off, so that kills fall to the soldiers and
    /// not to the guns.
    /// </summary>
    static (Play, Camp) BeforeTheRaid(int dead = 40, int seed = 1)
    {
        var play = Play.InBunker(seed: seed, difficulty: 1).FightAtOnce();
        var camp = play.BuildCamp();
        play.Game.researchCenter!.data.level = 4;
        TimeSystem.Instance.curDay = 20.55f;
        play.Game.battery!.turnOnPower = false;
        HomeBattle.Instance.monDicListList = [[new() { [500] = dead }]];
        return (play, camp);
    }

    /// <summary>Ten of a kind before the gate, without the guns. Afterwards everybody who lives is at home.</summary>
    [Theory]
    [InlineData(1700, 25), InlineData(1703, 38), InlineData(1704, 40), InlineData(1704, 40, 3), InlineData(1710, 40), InlineData(1711, 40)]
    [InlineData(1712, 40), InlineData(1724, 40), InlineData(1725, 40), InlineData(1730, 35), InlineData(1706, 40)]
    public void Each_kind_holds_the_gate_in_its_own_way(int kind, int atLeast, int seed = 1)
    {
        var (play, camp) = BeforeTheRaid(seed: seed);
        using var _ = play;
        var team = play.Squad(camp, kind, 10);
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        team.TakePosts(8);
        var idle = 0;
        for (var i = 0; i < 120 && HomeBattle.Instance.killed < 40 && team.actorDateStampList.Count > 0; i++)
        {
            play.Run(1);
            // Adds one for each living soldier who isn't attacking although a live enemy of motion
            // type 0 is less than 3 away. Two such soldiers for three seconds make 6, so the limit
            // of 25 is for the whole squad together.
            idle += play.Game.battery!.soliderList.Count(soldier => soldier is { inAttack: false, isDead: false } && HomeBattle.Instance.baseMonsList
                .Exists(foe => foe.Exists() && foe.IsAlive && foe.motionType == 0 && Vector3.Distance(foe.Position, soldier.Position) < 3));
        }
        Assert.InRange(HomeBattle.Instance.killed, atLeast, 40);
        Assert.True(idle < 25, $"{idle} seconds beside an enemy without a blow");
        HomeBattle.Instance.GoHome();
        play.Run(40);
        // The field lies at a height of about 30, so a Y below 28 means that the soldier is back
        // down in the bunker and not idle outside.
        Assert.All(camp.actorList, soldier =>
            Assert.True(soldier is { actionState: ActionState.idle, Position.Y: < 28 }, $"{soldier.Name} {soldier.actionState} {soldier.Position}"));
        Assert.False(team.InWork && team.actorDateStampList.Count > 0, team.state.ToString());
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Fact]
    public void What_a_squad_has_learnt_counts_once_however_often_it_takes_the_field()
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        var team = play.Squad(camp, 1712, 1);
        var soldier = (Soldier)team.GetTeamActor()[0];
        team.bombRangeLv = 3;
        for (var night = 0; night < 3; night++)
        {
            soldier.TakeTheField(new Vector3(8, 30.5f, 4));
            // Level 3 adds 60 to 300 and gives 360 on each night. If the bonus were put on top of
            // the last value, the second night would give 420 and the third 480.
            Assert.Equal(300 + 3 * 20, soldier.weapon!.data.bombRange);
        }
    }

    /// <summary>The page of the morning names the gun that was worth its ammunition.</summary>
    [Fact]
    public void Whom_a_gun_has_only_scratched_falls_to_the_soldiers()
    {
        var (play, camp) = BeforeTheRaid(dead: 5);
        using var _ = play;
        var team = play.Squad(camp, 1704, 10);
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        team.TakePosts(8);
        for (var i = 0; i < 120 && HomeBattle.Instance.killed < 5; i++)
        {
            play.Run(1);
            // After the sixteenth second the main gun takes 1 health from each enemy still alive.
            // It is named as the source, so the kills below could wrongly be put down to it.
            if (i == 15) foreach (var monster in HomeBattle.Instance.Alive.ToList()) monster.OnHurt(1, play.Game.battery!.guns.Main);
        }
        // A single entry with all 5 kills is expected: the one who finishes an enemy gets it,
        // whoever hit it before.
        Assert.Equal([new(Monster.BySoldiers, 5)], HomeBattle.Instance.felledBy);
    }

    [Fact]
    public void A_medic_puts_the_wounded_on_their_feet()
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        play.Squad(camp, 1720, 1).TakePosts(5);
        var patients = play.Squad(camp, 1704, 2);
        patients.TakePosts(9);
        play.Run(2);
        var patient = patients.GetTeamActor()[0];
        patient.OnHurt(100);
        play.Run(15);
        Assert.Equal(patient.data.GetDefHP(patients), patient.HP);
    }

    [Theory, InlineData(1720, false), InlineData(1721, true)]
    public void A_surgeon_mends_everybody_around_the_patient(int kind, bool both)
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        var medics = play.Squad(camp, kind, 1);
        var patients = play.Squad(camp, 1704, 2).GetTeamActor();
        foreach (var patient in patients) patient.HP = 100;
        medics.TakePosts(5);
        // The two stand at Z 4 and Z 5, one step apart, so that a cure that reaches around the
        // patient can reach the neighbour too.
        for (var (i, place) = (0, new Vector3(9, 30.5f, 4)); i < 2; i++) play.Game.battery!.OnSendSodierB((Soldier)patients[i], place + i * Vector3.UnitZ);
        // Stops as soon as one patient has gained health. Running on would let the medic of kind
        // 1720 get to the second one, and the two kinds would look alike.
        play.RunUntil(() => patients.Any(patient => patient.HP > 100), most: 20);
        Assert.Equal(both, patients.All(patient => patient.HP > 100));
    }

    [Fact]
    public void A_courier_goes_off_once_and_everybody_round_him_hears_it()
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        var team = play.Squad(camp, 1708, 1);
        team.TakePosts(8);
        var courier = (Soldier)team.GetTeamActor()[0];
        // Steps of a tenth of a second, for at most 90 seconds, catch the courier when he has
        // begun his attack but hasn't gone off yet, so there is time to gather the enemies round
        // him.
        for (var i = 0; i < 900 && !courier.inAttack; i++) play.Run(.1f);
        var crowd = HomeBattle.Instance.Alive.ToList();
        foreach (var foe in crowd) foe.Position = courier.Position + Vector3.UnitX;
        foreach (var fighter in crowd.Append<ActorBase>(courier)) fighter.HP = fighter.data.baseHp = 100_000; // and see the end of it
        for (var i = 0; i < 50 && team.actorDateStampList.Count > 0; i++) play.Run(.1f);
        Assert.Empty(team.actorDateStampList);
        var health = crowd.ConvertAll(foe => foe.HP);
        // At least two must be hurt, since a blow at one enemy wouldn't show that it spreads. All
        // start from 100,000, so any loss shows as a lower number.
        Assert.InRange(health.Count(left => left < 100_000), 2, 40);
        play.Run(3);
        // The health read before the 3 seconds is a copy, so a second blast in that time would
        // show as a difference.
        Assert.Equal(health, crowd.ConvertAll(foe => foe.HP));
    }

    [Fact]
    public void A_courier_whom_others_have_forestalled_goes_back_to_his_post()
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        var team = play.Squad(camp, 1708, 1);
        team.TakePosts(8);
        var courier = (Soldier)team.GetTeamActor()[0];
        // Sends him to a spot 12 away from his post where the test has put no enemy, as if the
        // target had been killed by others.
        courier.SetTarget(courier.attackIdlePos + 12 * Vector3.UnitX);
        play.Run(6);
        Assert.Equal(courier.attackIdlePos.X, courier.Position.X, 2f);
    }

    /// <summary>Barriers from rock to road stop the dead. Whoever has set them knows the gap.</summary>
    [Fact]
    public void Soldiers_come_home_through_their_own_barriers()
    {
        var (play, camp) = BeforeTheRaid(1);
        using var _ = play;
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.Run(7);
        foreach (var place in DefenceGround.Instance.defenceBaseSignList.Take(4))
        {
            var barrier = DefenceGround.Instance.CreateDefenceUnit(1300);
            barrier.baseSign = place;
            barrier.OnSeted();
        }
        var team = play.Squad(camp, 1703, 4);
        team.TakePosts(16);
        play.Run(1);
        play.Game.battery!.CallToTheWall(team);
        play.Run(12);
        Assert.All(team.GetTeamActor(), soldier => Assert.InRange(soldier.Position.X, -10, 5));
    }

    [Fact]
    public void Who_runs_into_a_trap_stays_until_it_is_broken()
    {
        var (play, camp) = BeforeTheRaid(6);
        using var _ = play;
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        var trapper = (Soldier_TrappedObj)play.Squad(camp, 1730, 1).GetTeamActor()[0];
        play.Game.battery!.OnSendSodierB(trapper, new Vector3(8, 30.5f, 4));
        // Waits until he is at work on the trap, for the interruption below is only of interest in
        // the middle of it.
        play.RunUntil(() => trapper.inSetTrapped, most: 20);
        trapper.SetAttackPos(); // called away in the middle of it, he begins anew
        for (var i = 0; i < 60 && !Trapped().Any(); i++) play.Run(.5f);
        var (caught, trap) = (Trapped().First(), trapper.trappedObj!);
        var place = caught.Position;
        Assert.InRange(trap.HP, 1, trapper.data.defence);
        play.Run(.5f);
        Assert.Equal(place.X, caught.Position.X, 2.5f);
        caught.HP = caught.data.baseHp = 100_000; // and it sees the end of it
        caught.OnDizziness(1); // the sound cannon doesn't care where somebody stands
        // Leaves the trap a single point, so that it breaks within the next 5 seconds. After that
        // it is gone, and the enemy lives on but is no longer held.
        trap.HP = 1;
        play.Run(5);
        Assert.False(trap.Exists());
        Assert.True(caught.IsAlive);
        Assert.Empty(Trapped());

        static IEnumerable<Monster> Trapped() =>
            HomeBattle.Instance.baseMonsList.Where(foe => foe.Exists() && foe is { IsAlive: true, actionState: ActionState.trapped });
    }

    [Fact]
    public void The_last_one_takes_the_squad_along_and_is_remembered_in_the_morning()
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        var team = play.Squad(camp, 1703, 2);
        team.TakePosts(8);
        play.Run(1);
        foreach (var soldier in team.GetTeamActor()) soldier.OnHurt(100_000);
        play.Run(.2f);
        play.Game.battery!.CallToTheWall(team); // too late
        play.Run(4);
        Assert.Empty(camp.teamList);
        Assert.Empty(camp.actorList);
        Assert.Empty(play.Game.battery!.soliderList);
        Assert.Empty(AdminstorManager.Instance.soldierDataList);
        // The squad is gone from the lists of the living, but each of the two dead is recorded
        // twice, in tonight's list and as a photograph in the camp.
        Assert.Equal(2, Fallen.Tonight.Count);
        Assert.Equal(2, camp.buildingModelG.Count(piece => piece.Name == "photograph"));
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void Twenty_friends_cross_the_field_and_are_gone(int motionType)
    {
        var (play, _) = BeforeTheRaid(20);
        using var _2 = play;
        // Changed in the definitions before the friends are called, so that all who come move in
        // the way under test.
        foreach (var friend in play.Game.soldierDefData.Values.Where(kind => kind.ID >= 790)) friend.motionType = motionType;
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.Run(10);
        play.Game.battery!.OnSendHelpSoldier(0);
        var friends = play.Game.battery.helpSoldierList.ToArray();
        Assert.Equal(20, friends.Length);
        Assert.InRange(friends.Select(friend => friend.data.ID).Distinct().Count(), 1, 3);
        play.Run(30);
        Assert.True(HomeBattle.Instance.killed > 5, $"{HomeBattle.Instance.killed}");
        play.Run(60);
        Assert.All(friends, friend => Assert.False(friend.Exists(), $"{friend.Position}"));
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    /// <summary>At night the patrol goes for whoever bites people on the road, and comes back to its round.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void A_patrol_chases_a_night_raider(int seed)
    {
        var (play, camp) = BeforeTheRaid(seed: seed);
        using var _ = play;
        // Replaces the day that BeforeTheRaid has set. No raid is started here; IsChased brings
        // the raiders one at a time.
        TimeSystem.Instance.curDay = 16.55f;
        var team = play.Squad(camp, 1703, 4);
        team.SendOnPatrol();
        play.Run(20);
        var isChased = false;
        // Some bite the wrong customer before anybody can come.
        for (var raiders = 0; raiders < 6 && !isChased; raiders++) isChased = IsChased(play, team);
        Assert.True(isChased, "nobody went for it");
        play.Run(5);
        Assert.All(team.GetTeamActor(), soldier => Assert.Equal(ActionState.patrol, soldier.actionState));
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    /// <summary>
    /// Sets the day itself, so it has to be called after BeforeTheRaid, which would set it to 20.55
    /// again. The record is a clone because the stamp and the place belong to this one manager and
    /// not to the shared definition.
    /// </summary>
    static ActorBase ManagerAtHome(Play play)
    {
        TimeSystem.Instance.curDay = 16.2f;
        var room = Play.Furnish(34, Ids.adminHouseID);
        var record = play.Game.adminDefData[902].Clone();
        (record.dateStamp, record.pos) = (MyTool.GetTimeStamp(), room.GetRandomPos());
        return AdminstorManager.Instance.OnAddActor(record, room, "")!;
    }

    /// <summary>
    /// As long as he is only ill, a manager is left to the nurse. When he has turned, the patrol drives him out,
    /// and may lose somebody over it.
    /// </summary>
    [Theory, InlineData(1), InlineData(5), InlineData(9)]
    public void A_patrol_goes_for_whoever_has_turned_but_not_for_the_sick_of_the_bunker(int seed)
    {
        var (play, camp) = BeforeTheRaid(seed: seed);
        using var _ = play;
        var manager = ManagerAtHome(play);
        var team = play.Squad(camp, 1703, 8);
        team.SendOnPatrol();
        // No medicine in store, so he isn't cured before he can turn.
        play.Game.wareHouse.warehouseObjDic[Ids.drugId] = 0;
        play.Run(10);
        Infection.Begin(manager, after: 1);
        play.Run(50);
        // He is still only ill after about 50 seconds, and the squad must have all 8 of its
        // soldiers, so he has cost nobody yet.
        Assert.Equal((ActionState.inVariation, 8), (manager.actionState, team.actorDateStampList.Count));
        play.Run(60);
        Assert.False(manager.Exists() && manager.actionState == ActionState.doVariation);
        Assert.Empty(AdminstorManager.Instance.adminstorList);
        Assert.InRange(team.actorDateStampList.Count, 3, 8);
        play.HasNoFaults();
    }

    [Fact]
    public void Medics_bring_back_a_manager_who_has_turned()
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        var manager = ManagerAtHome(play);
        play.Squad(camp, 1720, 8).SendOnPatrol();
        play.Run(10);
        Infection.Begin(manager, after: 1);
        // He isn't in this state at the start, so the second wait alone would end at once and
        // prove no cure.
        play.RunUntil(() => manager.actionState == ActionState.doVariation, most: 90);
        play.RunUntil(() => manager.actionState != ActionState.doVariation, most: 90);
        play.Run(10);
        Assert.Equal([manager], AdminstorManager.Instance.adminstorList);
        Assert.Equal((false, -1, ""), (manager.isBad, manager.data.ill, manager.mAnimator!.figure.back));
        // Once cured he stays in the bunker, unlike a cured customer, who takes his leave.
        Assert.True(manager.actionState is not (ActionState.leave or ActionState.escape), manager.actionState.ToString());
        play.HasNoFaults();
    }

    [Fact]
    public void A_patrol_shows_a_feverish_customer_the_door_and_leaves_the_medicine_alone()
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        play.Squad(camp, 1703, 4).SendOnPatrol();
        play.Game.wareHouse.warehouseObjDic[Ids.drugId] = 9;
        var customer = Visitors.Instance.CreatClient(200, null)!;
        (customer.curBuilding, customer.Position) = (camp, camp.GetRandomPos());
        customer.TransState(ActionState.rest);
        Infection.Begin(customer, after: 1);
        play.Run(45);
        // The stock began at 9, so a lower number would mean that medicine was used on the
        // customer.
        Assert.InRange(play.Game.GetObjStoredNum(Ids.drugId), 9, 20);
        Assert.True(!customer.Exists() || customer.actionState == ActionState.leave);
        play.HasNoFaults();
    }

    [Fact]
    public void Whom_a_medic_has_cured_looks_well_again()
    {
        var (play, camp) = BeforeTheRaid();
        using var _ = play;
        play.Squad(camp, 1720, 4).SendOnPatrol();
        var customer = Visitors.Instance.CreatClient(200, null)!;
        (customer.curBuilding, customer.Position) = (camp, camp.GetRandomPos());
        customer.TransState(ActionState.rest);
        var figure = customer.mAnimator!.figure;
        Infection.Begin(customer, after: 1);
        play.RunUntil(() => customer.actionState == ActionState.inVariation, most: 10);
        // Proves that the illness shows on the figure. Otherwise the comparison at the end would
        // also hold for a figure that never changed.
        Assert.NotEqual("", figure.back);
        play.RunUntil(() => customer.actionState == ActionState.leave, most: 45);
        Assert.Equal((ActionState.leave, "", Colour.White), (customer.actionState, figure.back, figure.tint));
    }

    /// <summary>
    /// Sends one lone raider and tells whether a soldier had it as his target and came within 4 of
    /// it. It returns only when the raider is gone, and fails if it is still alive after 90
    /// seconds, so raiders of repeated calls don't mix.
    /// </summary>
    static bool IsChased(Play play, ProjectTeamData team)
    {
        var raider = HomeBattle.Instance.CreateOnlyMon(500)!;
        raider.isScatter = true;
        raider.InitMonsByOutsideData();
        raider.Position = new Vector3(6, 30.1f, 3);
        raider.TransState(ActionState.doFindActor, true);
        var isChased = false;
        for (var i = 0; i < 90 && raider.Exists() && raider.IsAlive; i++)
        {
            play.Run(1);
            isChased |= team.GetTeamActor().OfType<Soldier>()
                .Any(soldier => soldier.targetActor == raider && Vector3.Distance(soldier.Position, raider.Position) < 4);
        }
        Assert.False(raider.Exists() && raider.IsAlive);
        return isChased;
    }
}
