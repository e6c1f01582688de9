/*
 * Tests what wears people down and what they do about it: stamina, hunger, illness, bites, unpaid
 * wages and shots. Most tests set a value to its edge, such as 0 or 1, and let Ground run until
 * the consequence shows. Others call a single step directly to leave out walking and waiting.
 * Where the moment of an event isn't fixed, a loop runs second by second with an upper bound. Food
 * and medicine tests first activate the matching flow step.
 */
namespace Lamplight.Game.Tests;

/// <summary>Work and rest, hunger and breath, wounds and death.</summary>
public class LifeTests
{
    /// <summary>
    /// The room has power but is disabled, so its own updates don't interfere with what the test
    /// sets.
    /// </summary>
    static Building Room(Ground ground, int id, float x)
    {
        var room = ground.Play.Build<Building>(id);
        room.Position = new(x, Ground.Upper, 0);
        (room.turnOnPower, room.Enabled) = (true, false);
        return room;
    }

    /// <summary>Stamina of a day: work takes a sixth of a thousand, a bed gives a quarter back.</summary>
    [Theory]
    [InlineData(Ids.foodFactoryID, true, false, -166.7f)]
    [InlineData(Ids.foodFactoryID, false, false, -83.3f)]
    [InlineData(Ids.foodFactoryID, true, true, -333.3f)]
    [InlineData(Ids.powerStationID, true, false, 0)]
    public void Work_tires(int id, bool hasPower, bool isFast, float aDay)
    {
        using var ground = new Ground();
        var admin = ground.Person<Administrator>(902, 0);
        var room = Room(ground, id, 0);
        (room.turnOnPower, room.data.isMulSpeed, admin.mBuilding) = (hasPower, isFast, room);
        admin.data.physicalV = 800;
        // One call stands for one second of work, and the stage itself doesn't run, so nothing
        // else touches the stamina.
        for (var second = 0; second < TimeSystem.Instance.oneDayTime; second++) admin.UpdateWorkState();
        // With power a day costs 1000 / 6 = 166.7; without it half of that, at double speed twice
        // as much, and in a power station nothing.
        Assert.Equal(aDay, admin.data.physicalV - 800, 0.5f);
    }

    [Fact]
    public void The_fourth_plea_for_rest_is_none()
    {
        using var ground = new Ground();
        var (factory, house) = (Room(ground, Ids.foodFactoryID, 10), Room(ground, Ids.adminHouseID, -10));
        var admin = ground.Person<Administrator>(902, 8);
        house.OnHiringOrFiringOnActorByRoom(admin, true);
        factory.OnAddOrSubAdminForFactory(admin, true);
        admin.data.physicalV = 0;
        // If the first plea comes at once, the third comes by 140 seconds at the latest and the
        // fourth between 150 and 210. So he still has his post now and must have lost it after 80
        // seconds more.
        ground.Run(140); // three pleas, fifty to seventy seconds apart
        Assert.Equal(factory, admin.mBuilding);
        ground.Run(80);
        Assert.Null(admin.mBuilding);
    }

    [Fact]
    public void At_night_residents_lie_in_their_beds_until_they_are_needed()
    {
        using var ground = new Ground();
        // The fraction counts here: .6 of the day has passed, which has to fall into the night.
        TimeSystem.Instance.curDay = 3.6f;
        var (factory, house) = (Room(ground, Ids.foodFactoryID, 10), Room(ground, Ids.adminHouseID, -10));
        // The bed is a child of the house, so its position is relative to it. There is one bed for
        // two residents.
        var bed = new SceneObject("bed", house.Object) { Position = new(2, 1, 4) }.Add<Seat>();
        bed.pose = "sleep";
        var (sleeper, other) = (ground.Person<Administrator>(902, -9), ground.Person<Administrator>(903, -11));
        foreach (var resident in new[] { sleeper, other }) house.OnHiringOrFiringOnActorByRoom(resident, true);
        for (var i = 0; i < 120 && !sleeper.IsSeated; i++)
        {
            ground.Run(1);
            // Either may reach the bed first. Swapping the names makes "sleeper" the one who lies
            // in it, which also ends the loop.
            if (other.IsSeated) (sleeper, other) = (other, sleeper);
        }
        ground.Run(1);
        Assert.Equal((true, "sleep"), (sleeper.IsSeated, sleeper.mAnimator!.figure.pose));

        // Work calls both, the one without a bed first; the sleeper must get up for it although it
        // is still night.
        foreach (var resident in new[] { other, sleeper }) factory.OnAddOrSubAdminForFactory(resident, true);
        ground.Run(2);
        // Getting up has to undo all of it: the seat is free again and the figure is back at the
        // origin of its person.
        Assert.Equal((false, Vector3.Zero, true), (sleeper.IsSeated, sleeper.mAnimator.Object.Position, bed.IsFree));
    }

    [Fact]
    public void Without_food_a_resident_starves_and_with_food_it_recovers()
    {
        using var ground = new Ground();
        ground.Play.Game.wareHouse.warehouseObjDic.Clear();
        ground.Play.Make<GameBeginFlow>().ActiveStepByOutside(flowStep.foodAdd);
        // Both go hungry together; later one is fed by hand, so food alone makes the difference
        // between them.
        var (eats, starves) = (ground.Person<Administrator>(902, 0), ground.Person<Administrator>(903, 5));
        eats.data.foodFelling = starves.data.foodFelling = 1;
        ground.Play.Game.curFoodNum = 0;
        ground.Run(60);
        // At zero hunger doesn't kill at once: he can still be fed and live.
        Assert.True(eats.data.foodFelling <= 0);
        Assert.Contains(InfoTipManager.Instance.infoList, notice => notice.data!.infoContent.Contains("快去弄吃的")); // there is time to
        eats.data.foodFelling = 50;
        ground.Run(5);
        Assert.False(eats.isDead);

        for (var i = 0; i < 600 && starves.Exists(); i++)
        {
            // Refilled each second, so that he can't starve while the test waits up to ten minutes
            // for the other.
            eats.data.foodFelling = 50;
            ground.Run(1);
        }
        Assert.False(starves.Exists());
        Assert.True(eats.Lives());
    }

    [Fact]
    public void Nobody_starves_beside_a_heap_of_potatoes()
    {
        using var ground = new Ground();
        var game = ground.Play.Game;
        game.wareHouse.warehouseObjDic.Clear();
        game.AddObjToWareHouse(Ids.potatoId, 30, true);
        ground.Play.Make<GameBeginFlow>().ActiveStepByOutside(flowStep.foodAdd);
        var cook = ground.Person<Administrator>(902, 0);
        // He starts at zero with no prepared food, so the potatoes in the warehouse are all there
        // is to save him.
        game.curFoodNum = cook.data.foodFelling = 0; // he lies there already
        ground.Run(600);
        Assert.True(cook.Lives());
        // Of 30 potatoes at least five must be used, yet not the whole heap.
        Assert.InRange(game.GetObjStoredNum(Ids.potatoId), 1, 25);
    }

    [Theory, InlineData(.2f), InlineData(.5f)]
    public void Whoever_lies_there_hungry_gets_up_on_a_small_ration(float ration)
    {
        using var ground = new Ground();
        var game = ground.Play.Game;
        game.wareHouse.warehouseObjDic.Clear();
        ground.Play.Make<GameBeginFlow>().ActiveStepByOutside(flowStep.foodAdd);
        var cook = ground.Person<Administrator>(902, 0);
        game.curFoodNum = cook.data.foodFelling = 0;
        // He lies hungry for half a minute before there is any food, so the ration has to raise
        // him and not merely keep him up.
        ground.Run(30);
        game.OnSetAutoAddFoodRate(ration);
        game.AddObjToWareHouse(Ids.foodId, 50, true);
        ground.Run(300);
        Assert.True(cook.Lives());
    }

    /// <summary>
    /// The cabinet is empty. Medicine in the warehouse keeps people alive, and so does a player who
    /// can't do anything about it now.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true, true)]
    [InlineData(5, 0, true, false)]
    [InlineData(0, 5, true, false)]
    [InlineData(0, 0, false, false)]
    public void Who_falls_ill_dies_only_at_home_and_beside_an_empty_shelf(int medicine, int comesLate, bool inHome, bool dies)
    {
        using var ground = new Ground();
        ground.Play.Make<GameBeginFlow>().ActiveStepByOutside(flowStep.drugAdd);
        var game = ground.Play.Game;
        game.curDrugNum = 0;
        // Adds nothing where medicine is 0; the last argument is true as in the other deliveries.
        game.AddObjToWareHouse(game.curDrugId, medicine, true);
        var cook = ground.Person<Administrator>(902, 0);
        cook.data.hygienceFelling = 1;
        game.InHome = inHome;
        ground.Run(20);
        // Twenty seconds after the illness began, so this case shows that late medicine still
        // helps.
        game.AddObjToWareHouse(game.curDrugId, comesLate, true);
        // Stops at the death or after 400 seconds; whoever lives that long counts as saved.
        for (var i = 0; i < 400 && cook.Lives(); i++) ground.Run(1);
        Assert.Equal(dies, !cook.Lives());
    }

    [Fact]
    public void An_empty_cabinet_takes_one_person_at_a_time_and_medicine_saves_the_others()
    {
        using var ground = new Ground();
        ground.Play.Make<GameBeginFlow>().ActiveStepByOutside(flowStep.drugAdd);
        var game = ground.Play.Game;
        game.curDrugNum = 0;
        Administrator[] staff = [.. Enumerable.Range(0, 6).Select(place => ground.Person<Administrator>(902, place))];
        foreach (var admin in staff) admin.data.hygienceFelling = 1;
        // All six fall ill alike, and the loop ends with the first death, whoever it is.
        for (var i = 0; i < 400 && staff.All(admin => admin.Lives()); i++) ground.Run(1);
        // For another third of a day nobody else may die, though the cabinet is still empty.
        ground.Run(TimeSystem.Instance.oneDayTime / 3);
        Assert.Equal(5, staff.Count(admin => admin.Lives()));
        game.AddObjToWareHouse(game.curDrugId, 50, true);
        // A whole day with medicine must leave the count at five, so the rescue lasts.
        ground.Run(TimeSystem.Instance.oneDayTime);
        Assert.Equal(5, staff.Count(admin => admin.Lives()));
    }

    [Fact]
    public void The_dead_neither_walk_nor_change_their_minds()
    {
        using var ground = new Ground();
        var admin = ground.Person<Administrator>(902, 0);
        admin.SetTarget(new(20, Ground.Upper, 1));
        ground.Run(1);
        admin.TransState(ActionState.death);
        // Death is not kept as a state of its own: the person changes to leave, with isDead set
        // and no health left.
        Assert.Equal((true, ActionState.leave, 0f), (admin.isDead, admin.actionState, admin.HP));
        var place = admin.Position;
        admin.TransState(ActionState.goBackAndRest, true);
        // A new state and a new target are both tried, since either could set a dead person moving
        // again.
        admin.SetTarget(new(-20, Ground.Upper, 1));
        ground.Run(5);
        Assert.Equal(place, admin.Position);
        Assert.Equal(ActionState.leave, admin.actionState);
    }

    [Fact]
    public void Who_was_bitten_does_nothing_until_it_leaves()
    {
        using var ground = new Ground();
        var client = ground.Person<Client>(200, 0);
        client.TransState(ActionState.bited);
        // The bite must refuse this change; after eleven seconds the person goes by itself.
        client.TransState(ActionState.idle);
        Assert.Equal(ActionState.bited, client.actionState);
        ground.Run(11);
        Assert.Equal(ActionState.leave, client.actionState);
    }

    /// <summary>
    /// With nothing owed the crew leaves, while a debt of 50 keeps the protest going.
    /// </summary>
    [Theory]
    [InlineData(0, ActionState.leave)]
    [InlineData(50, ActionState.doProtestForWage)]
    public void A_protest_ends_when_the_wages_are_paid(int owed, ActionState then)
    {
        using var ground = new Ground();
        var client = ground.Person<Client>(480, 0);
        client.team = new ProjectTeamData { curExpense = owed };
        client.TransState(ActionState.goProtestForWage);
        // Arrival and waiting are called by hand, so the way to the place of protest needn't be
        // walked.
        client.OnReached();
        client.WaitAction();
        Assert.Equal(then, client.actionState);
    }

    /// <summary>Damage of a shot of 40 after some seconds, for weapons of each manner.</summary>
    [Theory]
    [InlineData(3, 10, 0, 0, 40)] // a plain hit
    [InlineData(3, 20, 0, 0, 80)] // where it has a weakness
    [InlineData(3, 0, 0, 0, 0)] // where it has none
    [InlineData(5, 10, 200, 0, 50)] // burns for two seconds: five times ten
    public void Shots_hurt_by_weapon_and_weakness(int weapon, int weakness, int last, int stun, float damage)
    {
        // A weakness of 10 means full damage and scales it evenly: 40 * 20 / 10 = 80, and 0 gives
        // nothing. The burning weapon is measured by what it does over time, 5 * 10 = 50.
        using var ground = new Ground();
        var client = ground.Person<Client>(200, 0);
        (client.data.baseHp, client.data.effWeapon3) = (1000, weakness);
        client.HP = 1000;
        var gun = ground.Play.Make<Weapon>();
        gun.data = new WeaponData { ID = weapon, last = last, dizzy = stun };
        var shot = ground.Play.Make<Bullet>();
        (shot.attack, shot.weapon) = (40, gun);
        client.OnHurtByBullet(shot);
        // Four seconds outlast the two of the burning, so its whole damage is in.
        ground.Run(4);
        Assert.Equal(1000 - damage, client.HP, 0.1f);
        // Every case has a stun of 0, so no shot may leave the client dizzy.
        Assert.NotEqual(ActionState.dizzy, client.actionState);
    }

    [Fact]
    public void A_visitor_shot_dead_is_gone_but_crews_are_never_hurt()
    {
        using var ground = new Ground();
        var (visitor, worker) = (ground.Person<Client>(200, 0), ground.Person<Client>(484, 5));
        worker.team = new();
        var shot = ground.Play.Make<Bullet>();
        (shot.attack, shot.belongPlayer) = (100000, true);
        visitor.OnHurtByBullet(shot);
        // The same deadly shot hits both; having a team is what marks the worker as one of a crew.
        worker.OnHurtByBullet(shot);
        Assert.True(visitor.isDead);
        ground.Run(2);
        Assert.False(visitor.Exists());
        // Full health is worked out from the team as well, so it is asked for here and not written
        // down as a number.
        Assert.Equal(worker.data.GetDefHP(worker.team), worker.HP);
    }
}
