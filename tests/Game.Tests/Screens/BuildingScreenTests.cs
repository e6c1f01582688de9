/*
 * Puts the windows of a room (upgrade, demolition, strengthening, gas) before a running Bunker and
 * compares what they show with what the room's data and the store hold afterwards. xUnit makes a
 * new instance of the class for each test case, so a case starts with its own Bunker and Dispose
 * takes it down. The windows are reached through Instance and have to be given a room with
 * FlashData or FlashDataAdmin before their buttons are tapped. bunker.Tap lets .3 seconds pass
 * before and after the tap, which is why many checks follow it without a further Run.
 */
namespace Lamplight.Game.Tests.Screens;

public sealed class BuildingScreenTests : IDisposable
{
    readonly Bunker bunker = new();
    GameInfo Game => bunker.Game;

    public void Dispose() => bunker.Dispose();

    /// <summary>With names and numbers as long as they get after months of play, and with nothing left in the store.</summary>
    [Theory, InlineData(Language.Chinese, "欧阳上官司马诸葛慕容"), InlineData(Language.English, "Bartholomew Featherstonehaugh")]
    public void Every_screen_of_a_room_opens_can_be_read_and_closes(Language language, string longName)
    {
        bunker.Stage.Texts.Language = language;
        Game.curCoinNum = 1_234_567_890;
        Game.researchCenter!.data.level = 28;
        var (factory, beds, shop) = (bunker.Room(42, Ids.bulletFactoryID), bunker.Room(43, Ids.greenHouseID), bunker.Room(34, Ids.wareHouseID));
        // Level 27 is one below the research centre's 28, and strongTypeA 2 is one below its last
        // step, so in the first round there is still something to upgrade and to strengthen.
        foreach (var room in new[] { factory, beds, shop }) (room.data.level, room.data.xuhao, room.data.strongTypeA) = (27, 12, 2);
        factory.SetProcess(Game.itemDefData.Values.Last(item => item.building == factory.ID).ID, true, 0);
        var (crews, station) = (HomeFieldManager.Instance.GetBuildingByID(Ids.trainRoomID), HomeFieldManager.Instance.powerStation);
        (PanelBase Panel, Building? Room)[] screens =
        [
            (FactoryPanelB.Instance, factory), (BuildingUpgradeWin.Instance, factory),
            (BuildingUpgradeWin.Instance, Game.researchCenter), (DemolishWin.Instance, factory),
            (SurpperBuildingPanel.Instance, station), (WasteGasWin.Instance, factory), (GreenhousePanel.Instance, beds),
            (PowerStationPanel.Instance, station),
            (TrainingRoomPanel.Instance, crews), (ResearchCenterPanel.Instance, Game.researchCenter), (SciencePanel.Instance, Game.researchCenter),
            (WarehousePanelB.Instance, shop),
        ];
        // The first round shows everything as lacking, the second shows six-digit stocks.
        foreach (var stock in new[] { 0, 123_456 })
        {
            foreach (var id in Game.matDefData.Keys.Concat(Game.itemDefData.Keys)) Game.wareHouse.warehouseObjDic[id] = stock;
            foreach (var (panel, room) in screens)
            {
                // The exclamation mark only quiets the compiler: the tuple allows a null room, and
                // a lookup that finds none would hand null to the panel here.
                panel.FlashDataAdmin(room!);
                bunker.Play.Run(1.5f);
                Assert.True(panel.IsOpen, panel.Name);
                Assert.Empty(Reading.Problems(panel.Object));
                // Back is called as a delegate on the view's own widget, so closing is tested
                // without looking for a close button in each panel.
                panel.view.Get<Widget>()!.Back!();
                bunker.Play.Run(.3f);
                Assert.False(panel.IsOpen, panel.Name);
            }
            // This stands after the panels, so the long manager's name is seen in the second
            // round, together with level 28 and the large stocks.
            Play.Employ(factory).data.actorName = longName;
            foreach (var room in new[] { factory, beds, shop }) room.data.level = 28; // no higher without the centre
        }
        // An exception that is caught and written to the log would not fail the test by itself, so
        // the log is searched for one.
        Assert.DoesNotContain(bunker.Stage.Log.Lines, line => line.Contains("Exception"));
    }

    [Fact]
    public void A_crew_raises_a_room_once_and_the_price_is_what_was_shown()
    {
        var room = bunker.Room(42, Ids.foodFactoryID);
        var window = BuildingUpgradeWin.Instance;
        window.FlashDataAdmin(room);
        // The stocks are copied as numbers before the tap because part.Stock is read again after
        // it. If 150 lie there and the price is 20, the later reading has to be 130.
        var before = window.price.Price.Parts.ToDictionary(part => part.Id, part => part.Stock);
        var price = window.price.Price;
        bunker.Tap(window.upgradeBut);
        Assert.True(room.data.inUpgrade);
        Assert.False(window.IsOpen);
        // Electricity is left out of the comparison; the other parts must have gone down by
        // exactly their Num.
        Assert.All(price.Parts.Where(part => part.Id != Ids.electricID), part => Assert.Equal(before[part.Id] - part.Num, part.Stock));

        // The room is still in its upgrade. A second order must be turned down, which shows in the
        // window staying open, and the room must not be picked up for a move either.
        window.FlashDataAdmin(room);
        bunker.Tap(window.upgradeBut);
        Assert.True(window.IsOpen);
        bunker.Tap(window.moveBut);
        Assert.Null(BuildingChoiceWin.Instance.movedBuilding);

        window.OnExit();
        var water = Game.curdiamond;
        bunker.Tap(room.upgardeMood!.atOnceBut);
        Assert.Equal((0, water), (room.data.level, Game.curdiamond)); // water is never spent unasked
        // The tap before only raised the question. The yes takes one unit of curdiamond and lifts
        // the room from level 0 to 1 without waiting for the crew.
        bunker.SayYes();
        Assert.Equal((1, water - 1), (room.data.level, Game.curdiamond));
    }

    [Fact]
    public void An_upgrade_without_a_crew_gets_no_cheaper()
    {
        var room = bunker.Room(42, Ids.foodFactoryID);
        room.Enabled = false; // calls nobody
        room.DoUpgrade(false);
        // 122 is chosen to lie just above one block of 120, which costs 2. If the three seconds
        // below counted as work, 119 would be left and the price would fall to 1.
        room.upgradeInterval = 122;
        room.OnUpgradeAction(null);
        bunker.Play.Run(3);
        Assert.Equal(2, room.upgardeMood!.FinishPrice.Parts[0].Num); // one for each 120 seconds begun
    }

    [Fact]
    public void An_open_window_shows_the_next_level_when_a_crew_has_raised_the_room()
    {
        var room = bunker.Room(42, Ids.foodFactoryID);
        var window = BuildingUpgradeWin.Instance;
        room.DoUpgrade(false);
        window.FlashDataAdmin(room);
        var shown = window.nextLv.text;
        // The level changes behind the open window. FlashData is not called again, so the new text
        // has to come from the window's own refresh within the next tenth of a second.
        room.UpgradeAtOnce();
        bunker.Play.Run(.1f);
        Assert.NotEqual(shown, window.nextLv.text);
    }

    [Fact]
    public void What_is_lacking_stands_on_the_button()
    {
        var window = BuildingUpgradeWin.Instance;
        var room = bunker.Room(42, Ids.foodFactoryID);
        window.FlashDataAdmin(room);
        bunker.Play.Run(.3f);
        Assert.True(window.upgradeBut.CanBeUsed);
        // The part is picked by its id, from 1 to 94, which passes over parts with other ids; its
        // name is then taken from the price itself.
        var iron = window.price.Price.Parts.First(part => part.Id is > 0 and < 95);
        // Three pieces short of the price, so the button's reason must contain a 3 and the name of
        // the material.
        Game.wareHouse.warehouseObjDic[iron.Id] = iron.Num - 3;
        // No time runs and the window is not filled again after the stock has changed, so
        // CanBeUsed and Why must look at the store whenever they are read.
        Assert.False(window.upgradeBut.CanBeUsed);
        Assert.Contains("3", window.upgradeBut.Why!());
        Assert.Contains(iron.Name, window.upgradeBut.Why!());
    }

    [Fact]
    public void A_demolished_room_gives_back_what_the_window_shows()
    {
        var room = bunker.Room(42, Ids.foodFactoryID);
        (room.data.level, room.data.hasBuilded) = (2, true);
        BuildingUpgradeWin.Instance.FlashDataAdmin(room);
        bunker.Tap(BuildingUpgradeWin.Instance.demolishBut);
        // Demolition is confirmed twice: first in the general warning, then in DemolishWin, which
        // shows the refund.
        bunker.SayYes();
        // Refund and stocks have to be read before the last tap, because the room is gone
        // afterwards and the materials have come back.
        var refund = room.GetDemolishBackedMats();
        var before = refund.Keys.ToDictionary(id => id, bunker.Stored);
        bunker.Tap(DemolishWin.Instance.confirmBut);
        bunker.Play.RunUntil(() => !Bunker.Cave(42).building.Exists(), most: 30); // the crew is free
        Assert.True(Bunker.Cave(42).CanBuilind());
        Assert.All(refund, part => Assert.Equal(before[part.Key] + part.Value, bunker.Stored(part.Key)));
    }

    [Fact]
    public void The_next_step_costs_by_the_further_of_both_ways()
    {
        var room = bunker.Room(42, Ids.foodFactoryID);
        (room.data.superMatNum, room.data.superEleNum) = (10, 100);
        // The columns are both ways, then the alloy and power expected. The alloy fits 2 ×
        // superMatNum × (further way + 1): with 10 that is 20, 40 and 80. The last two rows swap
        // the ways and must cost the same.
        foreach (var (a, b, alloy, power) in new[] { (0, 0, 20, 100), (1, 0, 40, 100), (3, 0, 80, 400), (0, 3, 80, 400) })
        {
            (room.data.strongTypeA, room.data.strongTypeB) = (a, b);
            // The order counts as well: alloy is expected before electricity.
            Assert.Equal([(Ids.alloyID, alloy), (Ids.electricID, power)],
                SurpperBuildingPanel.PriceOf(room.data).Parts.Select(part => (part.Id, part.Num)));
        }

        (room.data.strongTypeA, room.data.strongTypeB) = (2, 0);
        var window = SurpperBuildingPanel.Instance;
        window.FlashData(room);
        // No way is chosen in the window beforehand, and the tap raises strongTypeA from 2 to 3.
        bunker.Tap(window.confirmBut);
        Assert.Equal(3, room.data.strongTypeA);
        window.FlashData(room);
        Assert.False(window.confirmBut.CanBeUsed, "the third step is the last");
    }

    [Theory, InlineData(500, false), InlineData(1300, true)]
    public void The_gas_switch_keeps_what_it_shows_and_calls_a_crew_into_bad_air(float gas, bool callsNow)
    {
        bunker.Play.Run(10);
        var room = bunker.Room(42, Ids.foodFactoryID);
        room.data.wastesGasV = gas;
        var window = WasteGasWin.Instance;
        window.FlashData(room);
        // Opening and leaving without a touch must not switch anything on, so the rate stays at 0.
        window.OnExit();
        Assert.Equal(0, room.data.maxGasRateForAutoGather);
        window.FlashData(room);
        bunker.Tap(window.autoCallSwitchBut);
        bunker.Play.Run(1);
        // The rate of 60 is kept in both cases. Whether a crew is called at once depends on the
        // gas: not at 500, but at 1300.
        Assert.Equal((60, false), (room.data.maxGasRateForAutoGather, window.IsOpen));
        Assert.Equal(callsNow, bunker.Play.Said.Contains("waringLine " + GUItool.LabeStrSet("呼叫采气队消息发送成功")));
    }

    [Fact]
    public void Where_gas_is_thick_a_crew_can_be_called_on_the_spot()
    {
        bunker.Play.Run(10);
        var room = bunker.Room(42, Ids.foodFactoryID);
        room.data.wastesGasV = 1300;
        bunker.Play.Run(2);
        // Single also fails when two bars hang over the same room.
        var offer = bunker.Play.Stage.Objects.Every<BuildingActionUnit>().Single(bar => bar.target == room.Object).offerBut;
        Assert.True(offer.CanBeUsed);
        // The click is called directly, with no time running, so the offer must close itself at
        // once and not at its next refresh.
        offer.Click!();
        Assert.Contains("waringLine " + GUItool.LabeStrSet("呼叫采气队消息发送成功"), bunker.Play.Said);
        Assert.False(offer.CanBeUsed); // one is enough
        room.SetAutoGather(true); // from now on nobody has to be asked
        bunker.Play.Run(2);
        Assert.False(offer.Exists());
    }
}
