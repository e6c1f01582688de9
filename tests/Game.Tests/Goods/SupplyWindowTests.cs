/*
 * Works the windows for oxygen, medicine, stock, shelves and item details by taps, drags or direct
 * calls, and compares the outcome with the game's own numbers. A test usually opens a bunker,
 * shows a window, lets a moment pass so that it is ready, and then acts on it. Amounts are set on
 * the running game beforehand, often to an extreme such as an empty purse or an overfull tank.
 * Bunker supplies a common start with a research centre of level 2; one test loads a saved game
 * instead.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>The windows of stores, shelves and supplies, used as players use them.</summary>
public class SupplyWindowTests
{
    static Play Bunker()
    {
        var play = Play.InBunker();
        play.Find<ResearchCenter>().data.level = 2;
        return play;
    }

    [Fact]
    public void Oxygen_is_bought_by_the_can_and_never_beyond_what_fits_in()
    {
        using var play = Bunker();
        play.Find<MainUIPanel>().OnShowMainUnitInfo(MainUIInfoShowWin.Oxygen);
        play.Run(0.3f);
        var pump = play.Find<AddOxygenWin>();
        (play.Game.curOxygenV, play.Game.curCoinNum) = (0, 30);
        play.Stage.Tap(pump.addBut);
        // One coin buys 100 units, so 30 coins fill in 3000. Rounding to whole hundreds hides the
        // little that changes meanwhile: 2987 still counts as 3000.
        Assert.Equal((0, 3000f), (play.Game.curCoinNum, MathF.Round(play.Game.curOxygenV / 100) * 100));

        play.Game.curCoinNum = 1_000_000;
        // Many more presses than needed: the last ones must stop less than one can below the limit
        // and never pass it.
        for (var i = 0; i < 200; i++) pump.OnAdd();
        Assert.InRange(play.Game.maxOxygenCapacity - play.Game.curOxygenV, 0, 100);
        // Coins are turned into oxygen units at 100 each, so purse and bought air together must
        // still make the first million coins. The tolerance of 200 units equals two coins.
        Assert.Equal(1_000_000 * 100L, play.Game.curCoinNum * 100L + (long)(MathF.Round((play.Game.curOxygenV - 3000) / 100) * 100), 200d);
    }

    [Fact]
    public void Whoever_can_buy_no_air_reads_why()
    {
        using var play = Bunker();
        play.Find<MainUIPanel>().OnShowMainUnitInfo(MainUIInfoShowWin.Oxygen);
        var pump = play.Find<AddOxygenWin>();
        play.Game.curOxygenV = 2 * play.Game.maxOxygenCapacity; // as after a room was torn down
        // With twice the capacity in the tanks the free room is negative, but the price has to
        // show 0.
        pump.Flash();
        Assert.Equal(0, pump.price.Part.Num);
        (play.Game.curOxygenV, play.Game.curCoinNum) = (1000, 0);
        pump.OnAdd();
        Assert.Contains("waringLine " + Notices.lackCoin, play.Said);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_wants_it_always_has_some_days_of_air_and_still_a_purse(bool wants)
    {
        using var play = Bunker();
        // Three people with a high oxygenPoint use up the air faster, so the 1000 units can't last
        // for the safe days unless more is bought.
        for (var i = 0; i < 3; i++) AdminstorManager.Instance.adminstorDataList.Add(new ActorData(902) { oxygenPoint = 50 });
        (play.Game.curOxygenV, play.Game.curCoinNum) = (1000, 100_000);
        play.Find<MainUIPanel>().OnShowMainUnitInfo(MainUIInfoShowWin.Oxygen);
        play.Run(.3f);
        if (wants) play.Stage.Tap(play.Find<AddOxygenWin>().autoBut);
        // The clock is set to normal speed, so that time goes on while the window is open.
        play.Stage.Clock.Scale = 1;
        play.Run(20);
        // Checked both ways: without the tap the reserve must stay short, which shows that nothing
        // is bought unasked.
        Assert.Equal(wants, play.Game.GetOxygenLastDay() > GameInfo.SafeDays - .1f);
        Assert.InRange(play.Game.curCoinNum, 95_000, 100_000);
    }

    [Fact]
    public void Tanks_that_fill_themselves_leave_the_last_cans_in_the_purse()
    {
        using var play = Play.GoOnWith("week-2");
        (play.Game.curOxygenV, play.Game.curCoinNum, play.Game.FillsTanks) = (100_000, GameInfo.LastCans + 200, true);
        play.Run(3);
        // Of the 200 coins above the reserve at least one must be spent, and none of the reserve
        // itself.
        Assert.InRange(play.Game.curCoinNum, GameInfo.LastCans, GameInfo.LastCans + 199);
        // Two hundred coins are worth at most 20,000 units, so a gain of 10,000 leaves enough room
        // for what is breathed.
        Assert.InRange(play.Game.curOxygenV, 110_000, 200_000);
    }

    [Fact]
    public void Medicine_only_changes_its_place()
    {
        using var play = Bunker();
        play.Find<MainUIPanel>().OnShowMainUnitInfo(MainUIInfoShowWin.Drugs);
        play.Run(0.3f);
        var cabinet = play.Find<DrugUsedObjUnit>();
        (play.Game.curDrugId, play.Game.curDrugNum) = (1080, 0);
        play.Game.wareHouse.warehouseObjDic[1080] = 12;
        play.Game.wareHouse.warehouseObjDic[1081] = 5;
        play.Game.OnSetAutoAddHygienicRate(0.05f); // a day needs less than one piece
        for (var press = 0; press < 9; press++)
        {
            cabinet.OnAddNum();
            cabinet.OnAdd();
            // After each press the pieces in the cabinet and in the store, less addedNumV, must
            // still be the 12 from the start.
            Assert.Equal(12, play.Game.curDrugNum + play.Game.GetObjStoredNum(1080) - cabinet.addedNumV, 0.01f);
        }

        play.Game.curDrugNum = 3.7f;
        var stock = play.Game.GetObjStoredNum(1080);
        cabinet.OnSwith();
        var choice = play.Find<ChoiceItemWinForPower>();
        // Confirming without a choice keeps the present medicine.
        choice.OnConfirm();
        Assert.Equal(1080, play.Game.curDrugId);
        choice.OnChoiceObj(1081);
        choice.OnConfirm();
        // Changing the medicine empties the cabinet. Of 3.7 pieces the three whole ones go back to
        // the store, the opened one doesn't, and the new kind starts at 0.
        Assert.Equal((1081, 0f, stock + 3), (play.Game.curDrugId, play.Game.curDrugNum, play.Game.GetObjStoredNum(1080)));
    }

    [Fact]
    public void Lucky_coins_are_in_the_store_though_no_shelf_holds_them()
    {
        using var play = Bunker();
        play.Game.wareHouse.warehouseObjDic[Ids.luckyCoinID] = 0;
        play.Game.curLuckyCoin = 7;
        WarehousePanel.Instance.FlashData();
        // The cell must show curLuckyCoin, as the store's own entry for these coins is 0.
        Assert.Equal("7", WarehousePanel.Instance.sections.Object.All<MatUnit>().Single(cell => cell.id == Ids.luckyCoinID).curNum.text);
    }

    [Fact]
    public void Whatever_rooms_make_can_be_found_in_the_store()
    {
        using var play = Bunker();
        var made = play.Game.itemDefData.Keys.Where(MarketSystem.IsMade).ToList();
        foreach (var id in made) play.Game.wareHouse.warehouseObjDic[id] = 1;
        WarehousePanel.Instance.FlashData();
        WarehousePanel.Instance.OnShowUnit(isMat: false);
        // What remains are the ids of made goods without a cell, so a failure names them.
        Assert.Empty(made.Except(WarehousePanel.Instance.sections.Object.All<MatUnit>().Select(cell => cell.id)));
    }

    [Fact]
    public void Goods_go_onto_the_first_free_shelf_and_off_again()
    {
        using var play = Bunker();
        foreach (var science in play.Find<ResearchCenter>().data.scienceDataList) science.isActive = true;
        // This room makes goods that are put on sale below; the panel refuses those nobody makes,
        // as 1080 shows.
        play.Build<Building>(102);
        var shop = play.Build<WareHouse>(Ids.wareHouseID);
        // An entry of -1 is a free shelf, so at first only the second one can take something.
        shop.data.saleItemList = [1001, -1, 1, 1, 1];
        var panel = WarehousePanelB.Instance;
        panel.FlashDataAdmin(shop);
        play.Run(0.4f);
        // The cell is searched for at each use and among the visible ones, as the panel may have
        // changed in between.
        MatUnit Cell(int id) => panel.Object.All<MatUnit>(alsoHidden: false).First(cell => cell.id == id);

        play.Stage.Tap(Cell(1000).saleBut!);
        Assert.Equal([1001, 1000, 1, 1, 1], shop.data.saleItemList);
        play.Stage.Tap(panel.saleUnitList[0].subBut);
        // A tap on goods that are on sale already takes them off, so the same button works both
        // ways.
        play.Stage.Tap(Cell(1000).saleBut!);
        Assert.Equal([-1, -1, 1, 1, 1], shop.data.saleItemList);
        panel.SwitchShelf(1080); // nobody here makes medicine
        Assert.Equal([-1, -1, 1, 1, 1], shop.data.saleItemList);

        // Two shelves are free now. The tap would choose the first, but a drag has to respect the
        // shelf it ends on.
        Drag(Cell(1000).matIcon, panel.saleUnitList[1]);
        Assert.Equal([-1, 1000, 1, 1, 1], shop.data.saleItemList);
        // Dropping a shelf's icon on any other cell of the store clears the shelf; 1001 itself is
        // not put there.
        Drag(panel.saleUnitList[1].objIcon, Cell(1001));
        Assert.Equal([-1, -1, 1, 1, 1], shop.data.saleItemList);
        Assert.False(panel.dragged.Active);

        play.Stage.Tap(panel.saleBut);
        Assert.True(shop.data.isSale);
        play.Stage.Tap(panel.closeBut!);
        play.Run(0.3f);
        Assert.False(panel.IsOpen);

        // Presses, moves and releases with time between the steps, so that the panel sees a drag
        // and not a tap. Positions are turned into pixels, since that is what the input takes.
        void Drag(Script from, Script to)
        {
            var (input, screen) = (play.Stage.Input, play.Stage.Screen);
            input.Press(Pixels(from));
            play.Run(0.4f);
            input.Move(Pixels(to));
            play.Run(0.1f);
            input.Release(Pixels(to));
            play.Run(0.1f);

            Vector2 Pixels(Script thing) => screen.ToPixels(new Vector2(thing.Position.X, thing.Position.Y));
        }
    }

    [Fact]
    public void The_card_over_the_store_follows_what_comes_in_and_the_room_for_it()
    {
        using var play = Bunker();
        WarehousePanel.Instance.FlashData();
        play.Run(0.4f);
        var card = WarehousePanel.Instance.matInfoG;
        play.Game.AddObjToWareHouse(card.id, 3, true);
        play.Game.GrowObjCapcity(card.id); // on a page that lies over it
        // Nobody tells the card about the two changes, so it gets over a second to pick them up by
        // itself.
        play.Run(1.2f);
        Assert.Equal($"{play.Game.GetObjStoredNum(card.id)}/{play.Game.GetMaxStoreNumByObjId(card.id, false)}", card.curNum.text);
    }

    [Fact]
    public void Whoever_goes_from_the_shop_to_a_factory_gets_the_display_back()
    {
        using var play = Bunker();
        play.Build<Building>(102);
        WarehousePanelB.Instance.FlashDataAdmin(play.Build<WareHouse>(Ids.wareHouseID));
        ItemInfoWin.Instance.FlashDataById(1000);
        play.Run(0.4f);
        play.Stage.Tap(ItemInfoWin.Instance.outputBuildingPosBut);
        play.Run(0.4f);
        // The jump must close both the item window and the shop's panel below it; otherwise
        // leaving the factory would not lead back to the main display.
        Assert.Equal((false, false, true), (WarehousePanelB.Instance.IsOpen, ItemInfoWin.Instance.IsOpen, FactoryPanelB.Instance.IsOpen));
        FactoryPanelB.Instance.OnExit();
        play.Run(0.4f);
        Assert.True(MainUIPanel.Instance.IsOpen);

        ItemInfoWin.Instance.FlashDataById(1080); // nobody makes medicine here
        Assert.False(ItemInfoWin.Instance.outputBuildingPosBut.Active);
        ItemInfoWin.Instance.FlashDataById(1216); // nobody anywhere sells a tea set
        Assert.Equal(("27", "x3", "-"),
            (ItemInfoWin.Instance.matAIcon.sprite, ItemInfoWin.Instance.matANum.text, ItemInfoWin.Instance.defPrice.text));

        ItemInfoWin.Instance.FlashDataById(1300); // made on the turret, which has no lines to open
        // Called directly, since this test is about where it leads: to the battery panel and not
        // to a factory's lines.
        ItemInfoWin.Instance.OnShowOutputBuilding();
        play.Run(1);
        Assert.Equal((false, true), (FactoryPanelB.Instance.IsOpen, BatteryManagerPanel.Instance.IsOpen));
    }

    [Fact]
    public void Goods_with_a_well_known_blueprint_show_the_price_that_customers_pay()
    {
        using var play = Bunker();
        play.Build<ResearchCenter>(Ids.reseachCenterID).data.itemClipDataList = [new ItemData { ID = Ids.foodId, curClipNum = 10 }];
        ItemInfoWin.Instance.FlashDataById(Ids.foodId);
        // Ten clips complete this blueprint, which raises the price by half in whole numbers; 25
        // would be shown as 37.
        Assert.Equal($"{play.Game.itemDefData[Ids.foodId].defPrice * 3 / 2}", ItemInfoWin.Instance.defPrice.text);
    }

    [Fact]
    public void Everything_in_the_tables_can_be_looked_up()
    {
        using var play = Bunker();
        var info = ItemInfoWin.Instance;
        // Ids of zero or below are left out, and the others need a text under their own number.
        foreach (var id in play.Game.matDefData.Keys.Concat(play.Game.itemDefData.Keys).Where(id => id > 0))
        {
            info.FlashDataById(id);
            Assert.Equal(play.Stage.Texts[id.ToString()], info.objName.text);
        }
        info.FlashDataById(1002);
        play.Run(0.3f);
        // The window moves from one thing to another in place: from 1002 to its material 1, and
        // from there to 1000, the first of the goods listed for it.
        play.Stage.Tap(info.matABut);
        Assert.Equal(1, info.id);
        play.Stage.Tap(info.itemIconList[0]);
        Assert.Equal(1000, info.id);
    }
}
