/*
 * Sends armies across the map and checks how they march, halt, fight, run out of supplies, come
 * home and survive saving. Send and Raiders count places from World.Position, with home at (0, 0,
 * 0), and an army covers 10 units in 100 seconds, from which the distances and running times
 * follow. Coins are also the air of the soldiers and shrink on the way. Saving and loading
 * replaces the play, so units have to be fetched again from the lists of World afterwards.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>Armies on the map: they march, meet, fight, starve and come home, once.</summary>
public sealed class ArmyTests : IDisposable
{
    const int Fighter = 1701, Iron = 11;

    Play play = Emptied(Play.InBunker());

    /// <summary>Nobody else roams this country.</summary>
    internal static Play Emptied(Play play)
    {
        // Goes through a copy, so that a stranger who leaves the world can't disturb the
        // enumeration.
        foreach (var stranger in World.Strangers.ToArray()) stranger.DoDestroy();
        return play;
    }

    public void Dispose() => play.Dispose();

    static WorldScenceManager World => WorldScenceManager.Instance;

    /// <summary>
    /// Puts an army on the map and gives it its marching order, which has to be accepted. The
    /// soldiers don't come out of the store, so those who get home are added to it.
    /// </summary>
    static WorldArmyUnit Send(Vector3 from, Vector3 to, int soldiers = 30, float coins = 1000)
    {
        var data = new WorldArmyData { pos = World.Position + from };
        data.SetSoldierList(new() { [Fighter] = soldiers });
        data.SetCarriedList(new() { [Ids.coinID] = coins });
        var army = World.InsertOneArmy(data);
        Assert.True(army.DoChengePos(World.Position + to));
        return army;
    }

    /// <summary>
    /// Without belong this is a band of nobody's; from 0 on belong is the index of a tribe, and the
    /// band becomes one of its armies.
    /// </summary>
    static WorldMonArymyUnit Raiders(Vector3 at, int num, int belong = -1)
    {
        var data = new WorldMonArmyData { pos = World.Position + at, belong = belong };
        data.SetMonDic(new() { [500] = num });
        return belong < 0 ? World.InsertOneMon(data) : World.AddOneTribeArmy(data);
    }

    /// <summary>
    /// Strangers are removed again after loading. This also takes away raiders a test has placed,
    /// so a test that needs them after loading calls play.SaveAndLoad itself.
    /// </summary>
    void SaveAndLoad() => play = Emptied(play.SaveAndLoad());

    [Fact]
    public void An_army_marches_a_square_in_a_hundred_seconds_also_over_a_pause_and_is_home_once()
    {
        var soldiers = play.Game.GetObjStoredNum(Fighter);
        Send(new(30, 0, 0), new(0, 0, 0)).AddOrSubResObj(Iron, 5);
        play.Run(100);
        Assert.Equal(20, World.worldArmyList[0].Object.Position.X, .3f);
        SaveAndLoad();
        Assert.Equal(20, World.worldArmyList.Single().Object.Position.X, .5f);
        var iron = play.Game.GetObjStoredNum(Iron);
        // In 175 seconds the army covers about 17.5 of the remaining 20, so it has to be taken in
        // some 2.5 before the middle.
        play.Run(175);
        Assert.Empty(World.worldArmyList);
        Assert.Equal((soldiers + 30, iron + 5), (play.Game.GetObjStoredNum(Fighter), play.Game.GetObjStoredNum(Iron)));
        // Loading once more must not bring the same army home a second time.
        SaveAndLoad();
        Assert.Empty(World.worldArmyList);
        Assert.Equal(soldiers + 30, play.Game.GetObjStoredNum(Fighter));
        play.HasNoFaults();
    }

    [Theory, InlineData(30), InlineData(150)]
    public void What_is_told_about_a_loaded_army_fits_into_a_wide_window_and_doesnt_cover_it(float east)
    {
        play.Stage.Screen.Window = new(1366, 768);
        var army = Send(new(east, 0, 0), new(0, 0, 0));
        MapWin.Instance.FlashData();
        play.Run(4);
        // Ten different goods make the window as full as the test wants it.
        for (var goods = 10; goods < 20; goods++) army.AddOrSubResObj(goods, 1);
        WorldArmyWin.Instance.FlashData(army);
        play.Run(.5f);
        var window = play.Stage.Widgets.PlaceOf(WorldArmyWin.Instance.window.Get<Widget>()!)!.Value;
        // The distance of its middle from the centre plus half its height must stay within half
        // the screen, or it would stick out above or below.
        Assert.InRange(MathF.Abs(window.Middle.Y) + window.Size.Y / 2, 0, play.Stage.Screen.Height / 2);
        var seen = play.Stage.Screen.ToUi(army.Position, WorldCamContral.Instance.cam);
        Assert.True(MathF.Abs(seen.X - window.Middle.X) > window.Size.X / 2);
    }

    [Fact]
    public void It_halts_before_raiders_fights_when_told_and_carries_their_things_away()
    {
        var army = Send(new(100, 0, 0), new(130, 0, 0));
        // Ten seconds bring the army about 1 nearer, so it has to halt with some 4.5 still between
        // them.
        var raiders = Raiders(new(105.5f, 0, 0), 20);
        // Noted before the fight, since it depends on an attack that falls with the raiders.
        var coins = raiders.GetTotalAttack() / 10;
        play.Run(10);
        Assert.False(army.data.inWalk);
        Assert.Equal("fightBut", army.Orders.First().Button);
        army.DoFight();
        play.Run(10);
        Assert.False(raiders.Exists());
        Assert.Equal(coins, raiders.data.GetOutputDic()[Ids.coinID]); // also when nobody has looked at them before
        Assert.InRange(army.data.GetAllObjDic()[0] - coins, 980, 999); // they have breathed meanwhile
        Assert.Equal(20, army.data.exp);
        play.HasNoFaults();
    }

    /// <param name="since">How far they have gone while the army was given its name.</param>
    [Theory, InlineData(0), InlineData(-.6f)]
    public void Whoever_is_sent_against_raiders_finds_them_though_they_prowl(float since)
    {
        var place = new Vector3(95.5f, 0, -4.5f); // in a corner of their square
        var raiders = Raiders(place + new Vector3(since, 0, 0), 20);
        Send(place + new Vector3(0, 0, 60), place);
        // The 60 units take 600 seconds, which leaves about 50 for finding and beating them.
        play.Run(650);
        Assert.False(raiders.Exists());
    }

    [Fact]
    public void Whoever_passes_the_bunker_doesnt_wait_there_for_an_army_that_comes_home()
    {
        var raiders = Raiders(new(3, 0, 3), 20);
        Send(new(60, 0, 0), new(0, 0, 0));
        play.Run(400);
        // They began about 4.2 from home and must have moved on, although the army is still some
        // 20 away and on its way there.
        Assert.InRange(Vector3.Distance(raiders.Position, World.Home), 7, 20);
    }

    [Fact]
    public void Whoever_faces_raiders_and_is_sent_to_them_fights_them()
    {
        var raiders = Raiders(new(104, 0, 0), 20);
        var army = Send(new(96, 0, 0), new(130, 0, 0));
        play.Run(35);
        Assert.Equal("fightBut", army.Orders.First().Button);
        // An order to march to the place of the raiders counts as the order to fight; DoFight
        // isn't called.
        Assert.True(army.DoChengePos(raiders.Position));
        play.Run(60);
        Assert.False(raiders.Exists());
    }

    /// <summary>Nobody is left of an army, or of raiders, and the game ends before anybody has said so.</summary>
    [Theory]
    [InlineData(0, 20)]
    [InlineData(30, 0)]
    public void A_fight_that_was_decided_as_the_game_ended_is_over_afterwards(int soldiers, int monsters)
    {
        var army = Send(new(100, 0, 0), new(130, 0, 0));
        var raiders = Raiders(new(103, 0, 0), 20);
        // Has the loot worked out while the twenty are still there. If the army wins, it must
        // carry some of it after loading.
        raiders.GetOutputDic();
        if (soldiers == 0) army.data.SetSoldierList([]);
        else raiders.data.SetMonDic([]);
        // Doesn't use the helper above, which would remove the raiders of this fight too. Just
        // strangers more than 1 away from their place are sent off.
        play = play.SaveAndLoad();
        foreach (var other in World.Strangers.Where(band => Vector3.Distance(band.Position, World.Position + new Vector3(103, 0, 0)) > 1).ToList())
            other.DoDestroy();
        play.Run(50);
        Assert.Equal((soldiers > 0 ? 1 : 0, monsters > 0 ? 1 : 0), (World.worldArmyList.Count, World.worldMonArymyUnitList.Count));
        if (soldiers > 0) Assert.Contains(Ids.enengyID, World.worldArmyList[0].data.resIdList);
        play.HasNoFaults();
    }

    [Fact]
    public void Whose_last_soldier_has_fallen_loses_nobody_to_hunger_before_the_fight_is_over()
    {
        var army = Send(new(100, 0, 0), new(130, 0, 0));
        Raiders(new(103, 0, 0), 400);
        play.Run(2);
        army.DoFight();
        army.data.SetSoldierList([]);
        army.data.SetCarriedList([]);
        // Calls the step of each second directly, so hunger gets forty chances while the fight
        // itself doesn't move on.
        for (var second = 0; second < 40; second++) army.UpdataPreSec();
        Assert.True(army.Exists()); // the fight itself says how it ends
    }

    [Fact]
    public void Who_marches_on_has_not_fought_and_who_waits_is_attacked()
    {
        var army = Send(new(100, 0, 0), new(130, 0, 0));
        var raiders = Raiders(new(105.5f, 0, 0), 20);
        play.Run(8);
        Assert.True(army.DoChengePos(World.Position + new Vector3(60, 0, 0)));
        play.Run(50);
        Assert.Equal((20, true), (raiders.data.GetActorNum(), army.data.inWalk));
        army.DoChengePos(World.Position + new Vector3(130, 0, 0));
        // The army comes back, halts before the raiders and gets no order to fight. It must be
        // attacked within this time, and win.
        play.Run(120);
        Assert.False(raiders.Exists());
    }

    [Fact]
    public void Whoever_is_flown_out_of_a_fight_no_longer_stands_in_it()
    {
        // An army names its soldiers by the number in the table plus 1000.
        var archer = 1000 + play.Game.soldierDefData.Values.First(SoldierKinds.IsRanged).ID;
        var army = Send(new(100, 0, 0), new(130, 0, 0));
        army.data.SetSoldierList(new() { [archer] = 20 });
        Raiders(new(103, 0, 0), 400);
        play.Run(2);
        army.DoFight();
        play.Run(2.5f); // between the first volley and what comes back
        army.AddOrSubSoldier(archer, -15);
        play.Run(1.5f);
        // Of 20 archers 15 were taken out, so at most 5 may be left after the answer. A volley
        // reckoned with the old number could leave 17, for instance.
        Assert.InRange(army.data.GetActorNum(), 1, 5);
    }

    [Fact]
    public void Raiders_strike_out_as_long_as_anybody_fights_them()
    {
        // So many that the fight can't be decided within the half second below.
        var raiders = Raiders(new(103, 0, 0), 4000);
        WorldArmyUnit[] armies = [Send(new(100, 0, 0), new(130, 0, 0)), Send(new(100, 0, 0), new(130, 0, 0))];
        play.Run(2);
        foreach (var army in armies) army.DoFight();
        play.Run(.5f);
        // The first army breaks off while the second fights on, so the raiders must keep striking
        // until that one is disbanded, too.
        armies[0].DoChengePos(World.Position);
        Assert.Equal((false, true, true), (armies[0].IsStriking, armies[1].IsStriking, raiders.IsStriking));
        armies[1].Disband();
        Assert.False(raiders.IsStriking);
    }

    [Fact]
    public void Neighbours_who_like_us_say_hello_and_others_fight()
    {
        var army = Send(new(100, 0, 0), new(130, 0, 0));
        Raiders(new(105.2f, 0, 0), 20, belong: 1);
        // A friendliness of 0 still counts as liking us, while -1 below makes enemies.
        TribeSystem.Instance.tribeList[1].data.friendliness = 0;
        play.Run(20);
        Assert.True(army.data.inWalk);
        TribeSystem.Instance.tribeList[2].data.friendliness = -1;
        // Raiders adds World.Position, so the place is taken from Object.Position. At a distance
        // of 1 the army has to halt almost at once.
        var others = Raiders(army.Object.Position + new Vector3(1, 0, 0), 5, belong: 2);
        play.Run(2);
        Assert.False(army.data.inWalk);
        play.Run(50);
        Assert.False(others.Exists());
        Assert.DoesNotContain(others.data, World.worldTribeArmyDataList);
    }

    [Fact]
    public void Without_supplies_an_army_stops_dies_and_leaves_no_ghost()
    {
        var army = Send(new(100, 0, 0), new(200, 0, 0), soldiers: 3, coins: 1);
        play.Run(60);
        // After a minute the one coin is used up and the army stands still, but nobody has died;
        // the first falls within the next 12 seconds.
        Assert.Equal((false, 3), (army.data.inWalk, army.data.GetActorNum()));
        Assert.Equal(Text("map_stranded"), army.Orders.Single(order => order.Button == "chengePosBut").Why);
        play.Run(12);
        Assert.Equal(2, army.data.GetActorNum());
        play.Run(140);
        // The record has to go as well as the unit, or the army would be back after loading.
        Assert.Empty(World.worldArmyDataList);
        play.HasNoFaults();
    }

    [Fact]
    public void Experience_and_the_right_tools_in_the_store_make_a_better_soldier()
    {
        var army = Send(new(100, 0, 0), new(130, 0, 0), soldiers: 2);
        var (need, next) = (play.Game.soldierDefData[703].exp, play.Game.itemDefData[1704]);
        // One more than a promotion costs, so that exactly 1 must be left at the end.
        army.data.exp = need + 1;
        Assert.False(army.CanUpgradeSoldier()); // a fighter is the best of his kind
        army.data.SetSoldierList(new() { [1703] = 2 });
        Assert.True(army.CanUpgradeSoldier());
        var store = new Dictionary<int, int>();
        // The window gets its store through a function and the dictionary stays the same, so what
        // is put into it later counts without opening the window again.
        WorldUpgradArmyWin.Instance.FlashData(army, () => new DealSide("", store, -1, _ => { }));
        play.Run(.4f);
        // Looks the button up at each call, because the cells may have changed after a promotion.
        Button Promote() => WorldUpgradArmyWin.Instance.curSoldierList.Cells[0].Get<WorldSolderUpgradeUnit>()!.upgradeBut;
        Assert.Equal(Text("据点缺少升级所需必要物件！"), Promote().Why!());
        store[next.matB] = next.matBNum;
        play.Run(.2f);
        play.Stage.Tap(Promote());
        // Tools for one promotion were there, so one of the two rises. Afterwards both tools and
        // experience are short, and the button is closed.
        Assert.Equal(new() { [1703] = 1, [1704] = 1 }, army.data.GetSoldierDic());
        Assert.Equal((1, false), ((int)army.data.exp, Promote().CanBeUsed));
    }
}
