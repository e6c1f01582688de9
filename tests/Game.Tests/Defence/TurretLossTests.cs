/*
 * Plays short games against the turret and checks which guns fall as its strength drops, which
 * return when it is mended, and how crews and steel restore that strength. Tests build a Play
 * first, because Turret reads the battery of the running game. WithGuns sets up a rack at the edge
 * of losing guns, and WithCrewsInTheirFields loads a late game for the repair tests. After a
 * change, most tests let the game run briefly before they read Standing or the crews.
 */
using Lamplight.Game.Tests.World;

namespace Lamplight.Game.Tests.Defence;

/// <summary>What a turret loses when it is shot up, who brings it back, and the steel that puts it off.</summary>
public sealed class TurretLossTests
{
    /// <summary>
    /// Looked up anew at each use and not kept, so that after SaveAndLoad the same name leads to
    /// the battery of the game now running.
    /// </summary>
    static Battery Turret => GameInfo.Instance.battery!;

    /// <summary>All guns of these kinds, and a turret that holds with its last strength.</summary>
    static Play WithGuns(params int[] kinds)
    {
        // The list is padded with -1 to 18 entries, so two kinds leave sixteen empty places.
        // InitWeapons comes after the records and the list are filled, since it builds the rack
        // from them. Strength ends one point above the GunsHold share, so the next small hit
        // reaches the limit.
        var play = Play.InBunker();
        foreach (var gun in kinds.Select(kind => Turret.data.weaponDataDic[kind])) (gun.isActive, gun.curWeaponNum) = (true, gun.maxWeaponNum);
        Turret.data.repairBattleList = [.. kinds, .. Enumerable.Repeat(-1, 18 - kinds.Length)];
        Turret.guns.InitWeapons();
        Turret.data.hp = Battery.GunsHold * Turret.data.GetDefHP() + 1;
        return play;
    }

    /// <summary>
    /// Sorted by kind, with one entry for each visible gun, so a kind with three guns appears three
    /// times. Expected lists must be in ascending order too.
    /// </summary>
    static int[] Standing => [.. Turret.guns.activedWeaponList.Where(gun => gun.Object.IsShown).Select(gun => gun.ID).Order()];

    [Fact]
    public void Guns_fall_one_by_one_from_the_eighth_place_down_and_return_with_their_orders()
    {
        // Not a using declaration, because such a variable can't be assigned again and SaveAndLoad
        // hands back another Play. The finally block disposes whichever one is current.
        var play = WithGuns(0, 1, 2, 8, 9, 17);
        try
        {
            // Kind 2 carries the order because it loses both its guns below, so the flag has to
            // outlive a time with none standing.
            Turret.data.weaponDataDic[2].isAuto = true;
            var (all, chosen, piece) = (Standing, Turret.data.repairBattleList.ToArray(), .026f * Turret.data.GetDefHP());
            var fallen = new List<int>();
            while (Turret.data.hp > piece)
            {
                // Counts are taken before the hits, and a kind that is missing here counts as
                // zero. When kind 2 goes from one down to two, 2 > 1 adds it to the list a second
                // time.
                var before = Turret.guns.Damaged.ToDictionary(gun => gun.ID, gun => gun.downNum);
                Turret.OnHurt(piece);
                Turret.OnHurt(1); // at once: one gun is enough
                fallen.AddRange(Turret.guns.Damaged.Where(gun => gun.downNum > before.GetValueOrDefault(gun.ID)).Select(gun => gun.ID));
                play.Run(.6f);
            }
            Assert.Equal([8, 17, 2, 2, 1], fallen);
            Assert.Equal([0, 0, 0, 1, 1, 9], Standing);

            play = play.SaveAndLoad();
            Assert.Equal([0, 0, 0, 1, 1, 9], Standing);
            Assert.Equal(chosen, Turret.data.repairBattleList);

            // Mends only to half of the GunsHold share, where some guns are back but not all, as
            // the upper bound below demands. The stroke limit ends the loop if strength stops
            // rising.
            for (var strokes = 0; Turret.Strength < Battery.GunsHold / 2 && strokes < 10_000; strokes++) Turret.OnRepair(null);
            play.Run(12);
            Assert.InRange(Standing.Length, 3, all.Length - 1);
            while (!Turret.RepairIsOver()) Turret.OnRepair(null);
            play.Run(12);
            Assert.Equal(all, Standing);
            Assert.True(Turret.data.weaponDataDic[2].isAuto);
            // A gun that returns must not be put where another already stands.
            Assert.Distinct(Turret.guns.activedWeaponList.Select(gun => gun.Position));
            play.HasNoFaults();
        }
        finally
        {
            play.Dispose();
        }
    }

    /// <summary>The player goes on choosing and buying while some of his guns lie behind the wall.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void Whatever_is_chosen_bought_shot_off_and_mended_exactly_what_stands_is_in_service(int seed)
    {
        using var play = WithGuns([.. Enumerable.Range(0, GunRack.ChosenKinds)]);
        // The seed makes a failing sequence repeatable. The records are also the source of the
        // expected list below, which therefore relies on their coming in ascending ID.
        var (hand, records) = (new Random(seed), Turret.data.weaponDataDic.Values.Where(gun => gun.ID < 20).ToList());
        foreach (var gun in records.Where(gun => !gun.isActive)) (gun.isActive, gun.curWeaponNum) = (true, 1);
        for (var step = 0; step < 100; step++)
        {
            // Starts at 1, so the first record is never bought again or newly chosen here; the
            // choice below likewise leaves the first place of the list alone.
            var gun = records[hand.Next(1, records.Count)];
            switch (hand.Next(5))
            {
                case 0 when !Turret.guns.WeaponIsChoiced(gun.ID):
                    Turret.data.repairBattleList[hand.Next(1, GunRack.ChosenKinds)] = gun.ID;
                    Turret.guns.Changed();
                    break;
                case 1:
                    gun.curWeaponNum = Math.Min(gun.curWeaponNum + 1, gun.maxWeaponNum);
                    Turret.guns.Changed();
                    break;
                // Draws from nothing up to 1.2 times the limit, so about one draw in six (0.2 /
                // 1.2) lands above it and both sides are visited.
                case 2: Turret.data.hp = hand.NextSingle() * 1.2f * Battery.GunsHold * Turret.data.GetDefHP(); break;
                // Takes 3 and 4, and also 0 when the drawn kind is already chosen, so hits are the
                // commonest step.
                default: Turret.OnHurt(1); break;
            }
            play.Run(1.1f);
            Assert.All(records, record => Assert.InRange(record.Standing, record.ID == GunRack.MainGun ? 1 : 0, record.curWeaponNum));
            // One record of kind 1 shows two guns: with Standing at 3 it adds six entries. Kinds
            // that are owned but not chosen add none.
            Assert.Equal(records.Where(record => Turret.guns.WeaponIsChoiced(record.ID))
                .SelectMany(record => Enumerable.Repeat(record.ID, record.Standing * (record.ID == 1 ? 2 : 1))), Standing);
        }
        play.HasNoFaults();
    }

    [Fact]
    public void A_rack_that_is_shot_off_while_it_loads_sends_its_missile_up()
    {
        using var play = WithGuns(0, 2);
        play.Game.AddObjToWareHouse(Turret.data.weaponDataDic[2].bulletId, 100, true);
        play.Run(.1f);
        // The missile is fetched before the hit, while its rack can still be found in the list.
        // The hit of 100 far exceeds the single point that WithGuns leaves above the limit.
        var missile = Turret.guns.GetWeapnListByWeaponId(2)[^1].Object.All<Missile>()[0];
        Turret.OnHurt(100);
        play.Run(.2f);
        Assert.True(missile is { IsActive: true, Position.Y: > Altitude.Road }, $"{missile.Position}");
    }

    /// <summary>As late in the game: every crew that there is grows or sorts something.</summary>
    static Play WithCrewsInTheirFields()
    {
        // With every other crew struck from the training rooms, nobody idle is left to answer a
        // repair order, so any help has to come from a field.
        var play = Play.GoOnWith("week-12").FightAtOnce();
        foreach (var home in HomeFieldManager.Instance.GetBuildingsByID(Ids.trainRoomID))
            home.teamList.RemoveAll(crew => crew.misType != CrewMission.Planting);
        return play;
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Crews_leave_their_fields_for_the_turret_only_while_it_is_attacked(bool isRaid)
    {
        using var play = WithCrewsInTheirFields();
        if (isRaid)
        {
            HomeBattle.Instance.monDicListList = [[new() { [500] = 3 }]];
            HomeBattle.Instance.SetMonAttackEvent(true, -1);
        }
        Turret.data.hp = 4000;
        Turret.CallRepairOrder();
        play.Run(10);
        // Without a raid no crew is sent and strength stays at 4000; with one, a single crew goes
        // and has already mended something within ten seconds.
        Assert.Equal((isRaid ? 1 : 0, isRaid), (Turret.repairTeams.Count, Turret.data.hp > 4000));
        while (!Turret.RepairIsOver()) Turret.OnRepair(null);
        play.Run(10);
        Assert.All(ProjectTeamManager.Instance.Crews, crew => Assert.Equal(CrewMission.Planting, crew.misType));
    }

    /// <summary>All of them are in their fields, and there isn't a coin in the bunker.</summary>
    [Fact]
    public void A_crew_that_leaves_its_field_on_credit_is_owed_what_the_button_said()
    {
        using var play = WithCrewsInTheirFields();
        HomeBattle.Instance.monDicListList = [[new() { [500] = 3 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.Game.AddOrSubCoin(-play.Game.curCoinNum);
        var crews = ProjectTeamManager.Instance.Crews;
        var whole = Turret.data.GetDefHP();
        // An unpaid 500 for each crew makes all of them refuse while there are no coins. Clearing
        // the last crew's debt further down leaves exactly one that will go.
        foreach (var crew in crews) crew.curExpense = 500;
        Turret.data.hp = whole / 2;
        Turret.CallRepairOrder(); // each of them has trusted the player once
        Assert.All(crews, crew => Assert.Equal(CrewMission.Planting, crew.misType));

        crews[^1].curExpense = 0;
        // Read before the order, because the order itself creates the debt that is compared with
        // this fee.
        var (said, coins) = (Turret.RepairFee.Words, Turret.RepairFee.Coins);
        Assert.NotEqual(coins.ToString(), said); // it is a promise
        Turret.CallRepairOrder();
        Assert.Equal((crews[^1], coins), (Turret.repairTeams.Keys.Single(), crews[^1].curExpense));
    }

    [Fact]
    public void Whoever_has_only_the_main_gun_keeps_it()
    {
        using var play = Play.InBunker();
        // Goes on until no strength is left, far below the point where other guns fall, to show
        // that the main gun is exempt.
        while (Turret.data.hp > 0)
        {
            Turret.OnHurt(.1f * Turret.data.GetDefHP());
            play.Run(.6f);
        }
        Assert.Equal([0], Standing);
        Assert.Equal(0, Turret.guns.Down);
    }

    [Fact]
    public void Each_layer_of_steel_is_paid_holds_more_and_can_be_seen()
    {
        using var play = Play.InBunker();
        play.Game.AddOrSubCoin(1_000_000);
        play.Game.AddObjToWareHouse(23, 1000, true);
        // Coins and ingots are already plentiful, so only the research level can be what refuses
        // the first layer.
        play.Game.researchCenter!.data.level = 6;
        Turret.armour.BoltOn();
        Assert.Equal(0, Turret.data.defenceLv);

        play.Game.researchCenter.data.level = 20;
        var (whole, coins, steel) = (Turret.data.GetDefHP(), play.Game.curCoinNum, play.Game.GetObjStoredNum(23));
        Turret.data.hp = 1000;
        // Clicks beyond the last layer must cost nothing, since the totals below allow for each
        // layer just once.
        for (var click = 0; click < 20; click++) Turret.armour.BoltOn();
        play.Run(.1f);
        var layers = TableFile.Records<Armour.Layer>("turretArmour");
        Assert.Equal((layers.Sum(layer => layer.coins), layers.Sum(layer => layer.ingots)),
            (coins - play.Game.curCoinNum, steel - play.Game.GetObjStoredNum(23)));
        var holds = layers.Sum(layer => layer.plates) * Turret.data.stepHp;
        // A layer raises present strength as well as the full amount: the turret set to 1000 ends
        // at 1000 plus all that the layers hold.
        Assert.Equal((holds, 1000f + holds), (Turret.data.GetDefHP() - whole, Turret.data.hp));
        Assert.All(Turret.Object.Find("armour")!.Children, layer => Assert.True(layer.Active));
        play.HasNoFaults();
    }
}
