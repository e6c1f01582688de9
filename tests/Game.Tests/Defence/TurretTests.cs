/*
 * Runs the turret in a bunker game and checks what a player would notice: ammunition spent,
 * attackers hurt, lamps ready again, and crews sent and paid. Each test starts its own Play,
 * places attackers or visitors at chosen spots, lets game time pass and then compares stock,
 * health or coins with values noted earlier. Turret, the panel and the managers are reached
 * through static instances, so a Play has to exist before any helper is called.
 */
namespace Lamplight.Game.Tests.Defence;

/// <summary>The turret as players use it: guns come into service, fire, run out, are improved and mended.</summary>
public sealed class TurretTests
{
    static Battery Turret => GameInfo.Instance.battery!;

    /// <summary>
    /// The position is set after creation, so x alone decides how far off the attacker starts;
    /// height and depth are the same for all.
    /// </summary>
    static Monster Attacker(float x, int id = 500)
    {
        var monster = HomeBattle.Instance.CreateMon(id, true, 5)!;
        monster.Position = new Vector3(x, 30.2f, 5);
        return monster;
    }

    [Fact]
    public void The_main_gun_drives_off_a_lone_walker_and_pays_for_it()
    {
        using var play = Play.InBunker();
        play.Game.AddObjToWareHouse(Ids.bulletID, 50, true);
        // Noted after the delivery, so that the difference below is what the gun has used and
        // nothing else.
        var stock = play.Game.GetObjStoredNum(Ids.bulletID);
        var walker = Attacker(9);
        play.Run(20);
        Assert.True(!walker.Lives(), $"still has {walker.data.curHp}");
        // At least one round must be gone, which shows that firing is paid for, and at most
        // twenty, which limits waste on one walker.
        Assert.InRange(play.Game.GetObjStoredNum(Ids.bulletID), stock - 20, stock - 1);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Fact]
    public void The_last_round_is_fired_and_not_only_paid()
    {
        using var play = Play.InBunker();
        play.Game.AddObjToWareHouse(Ids.bulletID, 1, true);
        var walker = Attacker(9);
        var whole = walker.data.curHp;
        play.Run(5);
        Assert.Equal(0, play.Game.GetObjStoredNum(Ids.bulletID));
        // An empty stock alone would also fit a round that was taken and never fired, so the
        // walker must be dead or hurt as well.
        Assert.True(!walker.Lives() || walker.data.curHp < whole);
    }

    [Fact]
    public void Who_is_driven_off_hears_the_gun_and_keeps_his_skin()
    {
        using var play = Play.InBunker();
        play.Game.AddObjToWareHouse(Ids.bulletID, 100, true);
        var stock = play.Game.GetObjStoredNum(Ids.bulletID);
        var (merchant, helper) = (Visitors.Instance.CreatClient(200, null)!, Visitors.Instance.CreatClient(200, null)!);
        // The helper joins the merchant's group, and only the merchant is handed to DoDrived.
        merchant.mCrew.Add(helper);
        merchant.Position = helper.Position = new Vector3(6, 30.1f, 3);
        var whole = merchant.HP;
        Turret.DoDrived(merchant);
        play.Run(7);
        // Between 30 and 51 rounds must go in seven seconds: the gun really fires, yet the health
        // compared below stays whole.
        Assert.InRange(play.Game.GetObjStoredNum(Ids.bulletID), stock - 51, stock - 30);
        Assert.Equal(whole, merchant.HP);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Theory]
    [InlineData(21.55f, false)]
    [InlineData(21.65f, true)]
    [InlineData(14.65f, true)] // a week was bought back
    public void Searchlights_cool_for_a_day(float day, bool areCold)
    {
        using var play = Play.InBunker();
        play.Game.researchCenter!.data.level = 6;
        // The show is lit at 20.6, so 21.55 is 0.95 of a day later and too soon, while 21.65 is
        // 1.05 later and enough. At 14.65 the clock stands before the show, and that must not lock
        // the lamps.
        TimeSystem.Instance.curDay = 20.6f;
        var lamps = Searchlights();
        lamps.OnSetLightShow();
        play.RunUntil(() => HomeBattle.Instance.IsFought, most: 30);
        HomeBattle.Instance.StopRoutines(); // they have seen it, and think better of it
        HomeBattle.Instance.GoHome();
        TimeSystem.Instance.curDay = day;
        Assert.Equal(areCold, lamps.but.Enabled!());
    }

    /// <summary>
    /// The panel has to be refreshed for the turret before its cells are read, and the light show
    /// is expected in the first of them.
    /// </summary>
    static LightShowBut Searchlights()
    {
        BatteryManagerPanel.Instance.FlashDataAdmin(Turret);
        return BatteryManagerPanel.Instance.shows.Cells.First().Get<LightShowBut>()!;
    }

    /// <summary>Before the dead have come, or while they fight.</summary>
    [Theory, InlineData(5), InlineData(25)]
    public void Whoever_leaves_after_a_light_show_may_light_the_lamps_again(int seconds)
    {
        // Both games share this store, which is how the second one finds what the first has saved.
        // The first is closed before the second opens.
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            play.Game.researchCenter!.data.level = 6;
            (TimeSystem.Instance.curDay, TimeSystem.Instance.preDay) = (20.6f, 20);
            Searchlights().OnSetLightShow();
            play.Run(seconds);
            // Confirms that the two cases differ as meant: after 5 seconds the fight hasn't begun,
            // after 25 it has.
            Assert.Equal(seconds > 17, HomeBattle.Instance.IsFought);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Game.OnLeaveGame();
        }
        using var again = Play.InBunker(store);
        Assert.Equal("", Searchlights().but.Why!());
    }

    /// <summary>Each kind, chosen and paid for with its last ammunition, hurts a crowd before the gate, or holds it up for the others.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void Every_gun_fires_and_hurts(int seed)
    {
        // Kinds without effect are collected and not asserted at once, so one run names all of
        // them.
        var idle = new List<int>();
        foreach (var kind in KindsOfGuns())
        {
            // A new game for each kind, so that neither damage nor ammunition from one gun can
            // count for the next.
            using var play = Play.InBunker(seed: seed);
            var record = Turret.data.weaponDataDic[kind];
            // Whatever ammunition the game starts with is removed before the gun is activated, so
            // a shot can't draw on that supply.
            play.Game.SubObjFormWareHouse(record.bulletId, play.Game.GetObjStoredNum(record.bulletId));
            Turret.data.isAuto = false;
            Turret.guns.DoActiveWeapon(kind);
            Turret.data.repairBattleList[0] = kind;
            Turret.guns.InitWeapons();
            HomeBattle.Instance.curWave = 0;
            play.Run(2); // until it is loaded
            // Twelve attackers stand at x from 16 to 27, and the guns are aimed at 14, just in
            // front of the nearest.
            var crowd = Enumerable.Range(0, 12).Select(i => Attacker(16 + i)).ToList();
            var whole = crowd.Sum(monster => monster.data.curHp);
            foreach (var gun in Turret.guns.GetWeapnListByWeaponId(kind)) gun.SetDorpPos(new Vector3(14, 30.2f, 5));
            Turret.fire.ActiveWeapon(kind);
            var isFelt = false;
            for (var second = 0; second < 25 && !isFelt; second++)
            {
                play.Run(1);
                // Guns that hold or stun without wounding count too. Exists is asked first, so the
                // state of a monster that is gone isn't read, and health is summed only when none
                // of the crowd has vanished.
                isFelt = crowd.Exists(monster => !monster.Exists() || monster.beDrag || monster.actionState == ActionState.dizzy)
                    || crowd.Sum(monster => monster.data.curHp) < whole;
            }
            if (!isFelt) idle.Add(kind);
            Assert.Equal(0, play.Stage.Log.Faults);
        }
        Assert.Empty(idle);
    }

    /// <summary>
    /// The kinds are copied into a list before this game is disposed, so the caller can open others
    /// while it goes through them.
    /// </summary>
    static List<int> KindsOfGuns()
    {
        using var play = Play.InBunker();
        return [.. Turret.data.weaponDataDic.Keys];
    }

    [Theory, InlineData(.5f, 0), InlineData(.3f, 1)]
    public void A_mission_may_ask_for_a_repair_in_the_last_moment(float left, int counted)
    {
        using var play = Play.InBunker();
        HomeFieldManager.Instance.GetCaveByIndex(41)!.BuildingForceById(Ids.trainRoomID);
        Play.HireCrew(HomeFieldManager.Instance.GetBuildingByID(Ids.trainRoomID)!);
        var mission = new MissionData { type = misType.repairBatteryInLuckHp, defNum = 1 };
        // The mission must be in place before the order, because it is counted when the order is
        // given: no time passes before the check.
        Missions.Instance.weekMissionList = [mission];
        Turret.data.hp = left * Turret.data.GetDefHP();
        Turret.CallRepairOrder();
        // A crew is sent in both cases, but only the order at .3 of full strength counts for the
        // mission; the one at .5 comes too early.
        Assert.Equal((1, counted), (Turret.repairTeams.Count, mission.curNum));
    }

    /// <summary>The way there is no work; then time counts, or what was mended when that is more.</summary>
    [Theory, InlineData("on the way", 0), InlineData("half a shift", .5f), InlineData("nearly done", .9f)]
    public void A_crew_that_loses_its_home_is_paid_for_what_it_has_done(string when, float done)
    {
        using var play = Play.InBunker();
        var home = Play.Furnish(41, Ids.trainRoomID);
        var crew = Play.HireCrew(home);
        // With a damage of 1000, the strokes below stop within 100 of full strength, which makes
        // .9 of the work done though hardly any time has passed.
        var (whole, damage) = (Turret.data.GetDefHP(), when == "nearly done" ? 1000 : 10_000);
        Turret.data.hp = whole - damage;
        Turret.CallRepairOrder();
        play.Run(1);
        if (when == "half a shift")
        {
            // Waits for the first mended point, so the 90 seconds that follow are working time
            // without the way there. They are expected to make half a shift.
            play.RunUntil(() => Turret.data.hp > whole - damage, most: 60);
            play.Run(90);
        }
        while (when == "nearly done" && Turret.data.hp < whole - .1f * damage) Turret.OnRepair(crew);
        // Both are read while home and order still exist. The coins that demolition gives back are
        // added beforehand, so they aren't mistaken for returned wages.
        var (paid, saved) = (Turret.GetRepairCost(), play.Game.purse.AllCoins + home.GetDemolishBackedMats().GetValueOrDefault(Ids.coinID));
        home.BuildingBeDemolish();
        play.Run(3);
        Assert.Empty(Turret.repairTeams);
        // The unearned part comes back: all of it on the way, half after half a shift, a tenth
        // when nearly done, each within a twentieth of the fee.
        Assert.Equal(saved + (1 - done) * paid, play.Game.purse.AllCoins, .05f * paid);
    }

    /// <summary>Kinds that share their places can be chosen together.</summary>
    [Fact]
    public void No_two_guns_stand_in_one_place()
    {
        using var play = Play.InBunker();
        // Pairs whose numbers differ by ten, such as 0 and 10, are chosen together, as these are
        // the ones that compete for a place.
        int[] kinds = [0, 10, 1, 11, 2, 12, 7, 17, 8, 18];
        Turret.data.repairBattleList = [.. kinds, .. Turret.data.repairBattleList[GunRack.ChosenKinds..]];
        foreach (var kind in kinds) (Turret.data.weaponDataDic[kind].isActive, Turret.data.weaponDataDic[kind].curWeaponNum) =
            (true, Turret.data.weaponDataDic[kind].maxWeaponNum);
        Turret.guns.InitWeapons();
        // Makes sure that each chosen kind is really in service; otherwise a gun left out could
        // let the check of positions pass.
        Assert.Equal(kinds.Order(), Turret.guns.activedWeaponList.Select(gun => gun.ID).Distinct().Order());
        Assert.Distinct(Turret.guns.activedWeaponList.Select(gun => gun.Position));
    }
}
