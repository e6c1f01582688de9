/*
 * Puts an airship on a map without strangers and checks flight, power, trade and storms. Fly sets
 * the record of the first goods airship by hand and adds a unit for it; the unit works on that
 * same record, so the tests change power and read cargo through AtHome.data. Trade runs through
 * WorldDealWin: it is opened by an order or by FlashData, the subBut of a cell is tapped, and
 * confirmBut closes the deal before the cargo is compared. Coins are kept under key 0 and are also
 * what an army breathes.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>Airships out on the map: weather, power, business.</summary>
public sealed class AirshipTests : IDisposable
{
    const int Chocolate = 1004;

    readonly Play play = ArmyTests.Emptied(Play.InBunker());

    public void Dispose() => play.Dispose();

    static WorldScenceManager World => WorldScenceManager.Instance;
    /// <summary>
    /// The first goods airship, looked up anew at each use, also while it is out on the map.
    /// </summary>
    static Feiting AtHome => Airships.Instance.goodsFeitingList[0];

    /// <summary>
    /// Sends the airship off without a start from the bunker: the record is marked as active and
    /// flying, with power 2000 and a place counted from World.Position. As there is one record
    /// behind it, a test can have one such airship at a time.
    /// </summary>
    WorldFeitingUnit Fly(Vector3 place, Dictionary<int, int> cargo)
    {
        (AtHome.data.isActive, AtHome.data.inFly, AtHome.data.curPower, AtHome.data.pos) = (true, true, 2000, World.Position + place);
        AtHome.data.SetAllObj(cargo);
        return World.InsetOneFeiting(AtHome.data);
    }

    [Fact]
    public void Without_power_it_falls_once_with_everything_and_its_place_is_free_for_another()
    {
        play.Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)scienceType.scanArea)!.isActive = true;
        var airship = Fly(new(100, 0, 0), new() { [Chocolate] = 9 });
        airship.DoChengePos(World.Position + new Vector3(200, 0, 0));
        // TDP is what a second of flight costs, so this lasts two and a half seconds, and the six
        // below are enough for the fall.
        AtHome.data.curPower = AtHome.data.TDP() * 2.5f;
        Assert.InRange(airship.Lasts, 0, .01f);
        play.Run(6);
        Assert.Empty(World.worldFeitingUnitList);
        // The record stays in the list but is out of service and empty, so nothing of the cargo
        // comes home.
        Assert.Equal((false, 0, 0), (AtHome.data.isActive, Airships.InService, AtHome.data.GetAllCarried().Count));
        Airships.ActiveOneFeiting();
        play.Run(80);
        Assert.Equal((1, 2000), (Airships.InService, AtHome.data.GetDefPower()));
        Assert.Single(Airships.Instance.AtHome);
        play.HasNoFaults();
    }

    [Fact]
    public void Beside_a_people_it_sells_what_it_carries_and_brings_the_coins_home()
    {
        var home = World.worldTribeList[2];
        // World.Position is taken off because Fly adds it again. Four units beside the tribe are
        // near enough for dealBut to be offered.
        var airship = Fly(home.Position - World.Position - new Vector3(4, 0, 0), new() { [0] = 10, [Chocolate] = 20 });
        MapWin.Instance.FlashData();
        Assert.Equal(["dealBut", "chengePosBut", "infoBut"], airship.Orders.Select(order => order.Button));
        airship.Orders.First().Give();
        play.Run(.5f);
        var window = WorldDealWin.Instance;
        // The cargo holds coins and chocolate, yet one cell is expected: coins are what is paid
        // with and aren't for sale.
        var cell = window.objBG_L.Cells.Single().Get<WorldGoodsUnit>()!;
        var price = int.Parse(cell.price.text);
        play.Stage.Tap(cell.subBut);
        play.Run(.5f);
        play.Stage.Tap(window.confirmBut);
        // The single tap must sell two of the twenty. At a price of 7 the coins would go from 10
        // to 24.
        Assert.Equal(new() { [0] = 10 + 2 * price, [Chocolate] = 18 }, AtHome.data.GetAllCarried());
        Assert.Equal(2, home.DealSide.Things[Chocolate]);
    }

    [Fact]
    public void Whoever_holds_a_button_until_a_thing_is_sold_out_doesnt_sell_the_next()
    {
        const int Fuel = 1041;
        var home = World.worldTribeList[2];
        var airship = Fly(home.Position - World.Position - new Vector3(4, 0, 0), new() { [Chocolate] = 5, [Fuel] = 20 });
        MapWin.Instance.FlashData();
        var window = WorldDealWin.Instance;
        window.FlashData(airship);
        play.Run(.5f);
        // The place of the button is worked out once, while chocolate is the first cell. When that
        // is sold out the fuel moves up under the pointer, which is still held down.
        var at = play.Stage.Screen.ToPixels(play.Stage.Widgets.PlaceOf(window.objBG_L.Cells[0].Get<WorldGoodsUnit>()!.subBut)!.Value.Middle);
        play.Stage.Input.Press(at);
        play.Run(3);
        play.Stage.Input.Release(at);
        play.Run(.1f);
        play.Stage.Tap(window.confirmBut);
        Assert.Equal((false, 20), (AtHome.data.GetAllCarried().ContainsKey(Chocolate), AtHome.data.GetAllCarried()[Fuel]));
    }

    [Fact]
    public void An_army_that_is_out_of_air_is_saved_from_above()
    {
        var army = new WorldArmyData { pos = World.Position + new Vector3(100, 0, 0) };
        // Four soldiers and nothing carried, so the army lacks supplies from the start.
        army.SetSoldierList(new() { [1701] = 4 });
        var unit = World.InsertOneArmy(army);
        var airship = Fly(new(104, 0, 0), new() { [0] = 500 });
        MapWin.Instance.FlashData();
        play.Run(3);
        Assert.True(unit.lackSupplyTip.Active);
        airship.Orders.First(order => order.Button == "chengGoodsBut").Give();
        play.Run(.5f);
        // Empties the airship tap by tap. The limit of 30 ends the loop if a cell doesn't go away.
        for (var i = 0; i < 30 && WorldDealWin.Instance.objBG_L.Cells.Count > 0; i++)
            play.Stage.Tap(WorldDealWin.Instance.objBG_L.Cells[0].Get<WorldGoodsUnit>()!.subBut);
        play.Stage.Tap(WorldDealWin.Instance.confirmBut);
        play.Run(40);
        Assert.False(unit.lackSupplyTip.Active);
        Assert.Equal(4, army.GetActorNum());
        // Of the 500 coins up to 200 may have been breathed in the 40 seconds, or have stayed
        // aboard.
        Assert.InRange(army.GetCarriedDic()[0], 300, 500);
    }

    [Fact]
    public void Wherever_an_army_was_halted_an_airship_that_is_sent_there_reaches_it()
    {
        // This is 4.5 off the round place (100, 0) in both directions, about 6.4 in all. An
        // airship that went to the round place would stop that far from the army.
        var halted = new WorldArmyData { pos = World.Position + new Vector3(104.5f, 0, 4.5f) };
        halted.SetSoldierList(new() { [1701] = 4 });
        var army = World.InsertOneArmy(halted);
        var airship = Fly(new(90, 0, -10), []);
        Assert.True(airship.DoChengePos(army.Position));
        play.Run(110);
        Assert.False(AtHome.data.inWalk);
        Assert.Equal(army, airship.ArmyBeside);
    }

    [Fact]
    public void Whoever_is_flown_out_has_the_coins_of_the_army_in_his_pocket_and_leaves_no_goods_behind()
    {
        var data = new WorldArmyData { pos = World.Position + new Vector3(100, 0, 0) };
        data.SetAllObj(new() { [Ids.coinID] = 300, [1701] = 4, [Chocolate] = 5000 }); // more than they can carry since the last fight
        var army = World.InsertOneArmy(data);
        var airship = Fly(new(104, 0, 0), []);
        TakeSoldiers();
        // As long as there are goods one soldier has to stay with them, so of four just three get
        // aboard.
        Assert.Equal((1, true), (data.GetActorNum(), data.GetCarriedDic().ContainsKey(Chocolate)));
        // With the goods gone and coins alone left, the last one may leave as well; the army then
        // ends and its 300 coins fly with him.
        data.SetCarriedList(new() { [Ids.coinID] = 300 });
        TakeSoldiers();
        Assert.False(army.Exists());
        Assert.Equal((4, 300), (AtHome.data.GetAllCarried()[1701], AtHome.data.GetAllCarried()[Ids.coinID]));

        void TakeSoldiers()
        {
            var window = WorldDealWin.Instance;
            window.FlashData(airship, army);
            play.Run(.5f);
            play.Stage.Tap(window.soldierBut);
            // Takes whoever can still be taken, until no cell is left or after 30 taps, which
            // covers the case that one has to stay behind.
            for (var i = 0; i < 30 && window.objBG_R.Cells.Count > 0; i++) play.Stage.Tap(window.objBG_R.Cells[0].Get<WorldGoodsUnit>()!.subBut);
            play.Stage.Tap(window.confirmBut);
            play.Run(.5f);
        }
    }

    [Fact]
    public void At_an_outpost_each_army_gives_and_takes_soldiers_by_itself()
    {
        var armies = new[] { 10, 6 }.Select(soldiers =>
        {
            var data = new WorldArmyData { pos = World.Position + new Vector3(100, 0, 0) };
            data.SetAllObj(new() { [Ids.coinID] = 900, [Chocolate] = 20, [1701] = soldiers });
            return World.InsertOneArmy(data);
        }).ToArray();
        var post = World.InsetOneStrongpoint(new StrongpointData { pos = armies[0].Position });
        foreach (var army in armies) post.JoinOneArmy(army);
        var window = WorldDealWin.Instance;
        window.FlashData(Fly(new(104, 0, 0), []));
        play.Run(.5f);
        Assert.Empty(window.armies.Cells); // among the goods nobody asks whose they are
        play.Stage.Tap(window.soldierBut);
        // The second toggle is the army of 6. One soldier leaves it, so 6 becomes 5 and the 10 of
        // the other stay, although the first toggle is tapped again before the deal is confirmed.
        play.Stage.Tap(window.armies.Cells[1].Get<Toggle>()!);
        play.Stage.Tap(window.objBG_R.Cells[0].Get<WorldGoodsUnit>()!.subBut);
        play.Stage.Tap(window.armies.Cells[0].Get<Toggle>()!); // not before it is settled who leaves
        play.Stage.Tap(window.confirmBut);
        Assert.Equal((10, 5, 1), (armies[0].data.GetActorNum(), armies[1].data.GetActorNum(), AtHome.data.GetAllCarried()[1701]));
    }

    [Fact]
    public void A_storm_costs_those_who_are_in_it_power_and_supplies()
    {
        var data = new WorldArmyData { pos = World.Position + new Vector3(100, 0, 0) };
        data.SetAllObj(new() { [Ids.coinID] = 900, [Chocolate] = 90, [1701] = 10 });
        var army = World.InsertOneArmy(data);
        var airship = Fly(new(104, 0, 0), []);
        // Fine weather gives the measure for both: what the army breathes in one second and what
        // the airship uses.
        var (air, power) = (Breathed(Disaster.fine), AtHome.data.TDP());
        Assert.Equal(1.5f, Breathed(Disaster.inSGS) / air, .01f);
        airship.curDisaster = Disaster.inWind;
        airship.UpdataPreSec();
        Assert.Equal(1.8f, AtHome.data.TDP() / power, .01f);
        // Coming home must take the storm's surcharge off again, hence the exact comparison with
        // the power noted at first.
        Airships.Instance.BackOnFeiting(AtHome.data);
        Assert.Equal(power, AtHome.data.TDP());

        // Works out one second by hand and returns how many coins it cost. The 900 coins are
        // ample, so lack of supplies can't distort the result.
        float Breathed(Disaster weather)
        {
            var before = data.GetCarriedDic()[Ids.coinID];
            army.curDisaster = weather;
            army.UpdataPreSec();
            return before - data.GetCarriedDic()[Ids.coinID];
        }
    }

    [Fact]
    public void It_says_when_it_has_to_turn_back()
    {
        var airship = Fly(new(100, 0, 0), []);
        // Distance by speed gives the seconds home, times the use per second. At speed 2 and a use
        // of 5 that would be 50 seconds and 250 of power.
        var wayHome = 100 / AtHome.data.GetSpeed() * AtHome.data.TDP();
        AtHome.data.curPower = 2 * wayHome;
        MapWin.Instance.FlashData();
        play.Run(3);
        Assert.DoesNotContain(Text("map_last_chance"), MapWin.Instance.tipWords.text);
        // Just enough for the way, less what the next two seconds use, so the warning has to
        // appear now.
        AtHome.data.curPower = wayHome;
        play.Run(2);
        Assert.Equal(airship.NameOnMap + Text("map_last_chance"), MapWin.Instance.tipWords.text);
    }
}
