/*
 * Checks the airships at home: how they are bought, land, unload, take on power, react to raiders
 * and are upgraded. The tests set the state of a ship directly, let play.Run carry on the flight
 * or the charging, and compare stores, power and position afterwards. A save in between replaces
 * the running game, so ships and stores are looked up again each time instead of being kept.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>The airships at home: bought, charged, unloaded, and saved in between.</summary>
public sealed class HomeAirshipTests : IDisposable
{
    /// <summary>
    /// Not readonly, because SaveAndLoad puts the new game here. The old one is disposed on the
    /// way, and Dispose ends the one that is left.
    /// </summary>
    Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    static GameInfo Game => GameInfo.Instance;
    /// <summary>
    /// Asked anew at each use, so that after loading it gives the ship of the new game.
    /// </summary>
    static Feiting First => Airships.Instance.goodsFeitingList[0];

    void SaveAndLoad() => play = play.SaveAndLoad();

    static void LearnFarSight() => Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)scienceType.scanArea)!.isActive = true;

    [Fact]
    public void A_bought_airship_flies_home_by_itself_and_costs_more_each_time()
    {
        Assert.Equal((true, 10_000), (Airships.HasRoom, BuyFeitingUnit.GetCostNum().Parts[0].Num));
        Airships.ActiveOneFeiting();
        Assert.Equal((1, 20_000), (Airships.InService, BuyFeitingUnit.GetCostNum().Parts[0].Num));
        Assert.Empty(Airships.Instance.AtHome); // still in the seller's hands
        play.Run(75);
        Assert.Equal([First.data], Airships.Instance.AtHome);
        Assert.Equal(new(-20, 33, 10), First.Object.Position);
        // One is in service and six is the limit: five of these nine calls count and the others
        // change nothing.
        for (var i = 0; i < 9; i++) Airships.ActiveOneFeiting();
        Assert.Equal((6, false), (Airships.InService, Airships.HasRoom));
        play.HasNoFaults();
    }

    [Fact]
    public void Who_comes_home_is_unloaded_once_even_when_the_game_ends_in_the_middle_of_the_landing()
    {
        Airships.ActiveOneFeiting();
        play.Run(75);
        // The ship has to be away before it can come back with a load.
        First.data.GoTaget();
        First.data.SetAllObj(new() { [Ids.coinID] = 120, [1004] = 7, [1701] = 3 });
        var (coins, chocolate) = (Game.curCoinNum, Game.GetObjStoredNum(1004));
        Airships.Instance.BackOnFeiting(First.data);
        // In the middle of the landing: nothing has been unloaded when the game is saved, so the
        // whole load must come out of the save.
        play.Run(5);
        SaveAndLoad();
        Assert.Equal(chocolate, Game.GetObjStoredNum(1004));
        play.Run(15);
        // Saved once more while the ship arrives. If the load stayed aboard after unloading, it
        // would be counted twice here.
        SaveAndLoad();
        play.Run(20);
        Assert.Equal((chocolate + 7, 3, 120), (Game.GetObjStoredNum(1004), Game.GetObjStoredNum(1701), Game.curCoinNum - coins));
        Assert.Empty(First.data.GetAllCarried());
    }

    [Fact]
    public void Whose_stores_are_empty_asks_for_power_also_after_a_pause()
    {
        LearnFarSight();
        Airships.ActiveOneFeiting();
        play.Run(75);
        First.data.curPower = 0;
        // The new game hasn't seen the power run out, so the ship must ask because its stores are
        // empty.
        SaveAndLoad();
        play.Run(3);
        Assert.True(First.WaitsForPower);
    }

    [Fact]
    public void The_lookout_uses_power_asks_for_more_and_draws_it_from_the_stores()
    {
        Game.researchCenter!.data.level = 6;
        Assert.NotEqual("", Airships.Instance.WhyBlind);
        LearnFarSight();
        var ship = Airships.Instance.feiting;
        ship.data.curPower = ship.data.GetDefPower();
        HomeFieldManager.Instance.ChargeAirship();
        play.Run(8);
        Assert.True(ship.WaitsForPower);
        ship.data.curPower = 0;
        Game.powerStation!.AddOrSubCapcity(50_000);
        var stored = Game.powerStation.GetCurCapcity();
        ship.DoCongdian();
        play.Run(20);
        // What the station has lost must be what the ship has gained, give or take what is used
        // elsewhere in these 20 seconds.
        Assert.InRange(stored - Game.powerStation.GetCurCapcity() - ship.data.curPower, -500, 500); // the station and the rooms go on meanwhile
        play.Run(25);
        Assert.Equal((false, ""), (ship.data.inCongdian, Airships.Instance.WhyBlind));
        var full = ship.data.curPower;
        play.Run(60);
        // TDP is what the ship uses in a second; three seconds' worth of deviation is allowed.
        Assert.Equal(full - 60 * ship.data.TDP(), ship.data.curPower, ship.data.TDP() * 3);
        play.HasNoFaults();
    }

    /// <summary>It is on its way to somewhere else, for half a minute.</summary>
    [Fact]
    public void When_raiders_come_the_airship_turns_round_and_stays_over_the_turret()
    {
        Game.researchCenter!.data.level = 6;
        play.Run(10);
        // Puts the first wave of a raid under way.
        HomeBattle.Instance.curWave = 0;
        play.Run(6);
        for (var i = 0; i < 20; i++)
        {
            play.Run(.5f);
            var place = Airships.Instance.feiting.Object.Position;
            // Clamping leaves a position unchanged just when it lies inside the box, so this holds
            // the ship there on all three axes. It is looked at twice a second for ten seconds.
            Assert.Equal(Vector3.Clamp(place, new(-5, 45, 10), new(19, 51, 14)), place);
        }
    }

    /// <summary>It is there long before somebody has learnt to look down from it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_airship_promises_nothing_that_it_cannot_see(bool knowsFarSight)
    {
        Game.researchCenter!.GetScienceData((int)scienceType.scanArea)!.isActive = knowsFarSight;
        var panel = HomeFeitingPanel.Instance;
        panel.FlashData(Airships.Instance.feiting);
        Assert.Equal((knowsFarSight, knowsFarSight), (panel.help.Active, panel.window.note.text == Text("airship_looks_out")));
    }

    [Fact]
    public void An_upgrade_costs_what_is_shown_and_carries_more()
    {
        First.data.isActive = true;
        Game.curCoinNum = 60_000;
        var panel = HomeFeitingPanel.Instance;
        panel.FlashData(First);
        play.Run(.5f);
        play.Stage.Tap(panel.upgradeBut);
        // The upgrade takes 50,000 of the 60,000 coins.
        Assert.Equal((10_000, 1, 5500), (Game.curCoinNum, First.data.level, First.data.GetDefCapcity()));
        Assert.False(panel.upgradeBut.CanBeUsed);

        Game.curCoinNum = 1_000_000;
        play.Run(.5f);
        // No time passes between the two taps, so the second has to be ignored: level 1 becomes 2,
        // not 3.
        for (var tap = 0; tap < 2; tap++) play.Stage.Tap(panel.upgradeBut);
        Assert.Equal(2, First.data.level); // a double click means one more
    }
}
