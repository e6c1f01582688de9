/*
 * Checks how goods get onto the lines of a factory and how production is planned, hurried and held
 * up. The constructor furnishes a food factory, switches its power on and opens FactoryPanelB on
 * it, so a test starts with the panel open and no goods chosen. Tapping a card's make button
 * starts the goods and closes the panel, after which a test has to call FlashData again to go on.
 * Orders end up in factory.data.lineProcessList, by line, where 1 stands while a line makes
 * nothing.
 */
namespace Lamplight.Game.Tests.Screens;

public sealed class FactoryPanelTests : IDisposable
{
    readonly Bunker bunker = new();
    readonly Building factory;
    GameInfo Game => bunker.Game;
    static FactoryPanelB Panel => FactoryPanelB.Instance;

    public FactoryPanelTests()
    {
        factory = bunker.Room(42, Ids.foodFactoryID);
        factory.TurnOnPower = true;
        Panel.FlashData(factory);
        bunker.Play.Run(.3f);
    }

    public void Dispose() => bunker.Dispose();

    /// <summary>
    /// Looks the card up anew at each call, so it gives the one that stands at that place now.
    /// </summary>
    FactoryGoods Card(int place) => Panel.uiUnitBG.Cells[place].Get<FactoryGoods>()!;

    [Fact]
    public void One_tap_puts_goods_on_the_line_and_another_kind_brings_the_materials_back()
    {
        Assert.True(Panel.noItemTip.Active);
        // The id is kept as a number, since the card itself may show something else once the panel
        // is filled again.
        var first = Card(0).item.id;
        bunker.Tap(Card(0).makeBut);
        Assert.Equal((first, false), (factory.data.lineProcessList[0], Panel.IsOpen));

        Panel.FlashData(factory);
        Assert.False(Card(0).makeBut.CanBeUsed, "it is in the works already");
        var other = Card(1).item.id;
        // Choosing only shows the goods in the panel. The line keeps its first goods until the
        // produce button is tapped.
        Panel.Choose(other);
        Assert.Equal((other, first), (Panel.processUnit.id, factory.data.lineProcessList[0]));
        bunker.Tap(Panel.produceBut);
        Assert.Equal(other, factory.data.lineProcessList[0]);
        // The notice of returned materials is accepted in Chinese or English.
        Assert.Contains(bunker.Play.Said, said => said.Contains("退回") || said.Contains("Returned"));
    }

    [Fact]
    public void Goods_that_are_kept_from_sale_leave_the_shelf_until_somebody_puts_them_there_again()
    {
        var shop = (WareHouse)bunker.Room(43, Ids.wareHouseID);
        var card = Card(0);
        shop.SetSaleGoods(card.item.id, true, 2);
        bunker.Tap(card.item.lockBut!);
        Assert.Equal([card.item.id], factory.data.lockItemList);
        // Locking takes the goods off the shelf, and -1 marks the place as empty.
        Assert.Equal(-1, shop.data.saleItemList[2]);
        // Putting the goods on sale again lifts the lock by itself.
        shop.SetSaleGoods(card.item.id, true, 0);
        Assert.Empty(factory.data.lockItemList);

        // Locks everything but the first goods, so that the next lock would leave nothing for sale
        // and has to be refused.
        foreach (var other in factory.KnownGoods.Skip(1)) factory.OnSetItemLock(other, true);
        card.item.OnLock();
        Assert.DoesNotContain(factory.KnownGoods.First(), factory.data.lockItemList); // the last ones
    }

    [Fact]
    public void A_second_line_makes_other_goods_as_many_as_planned_and_a_further_one_is_paid_for()
    {
        factory.SetProcess(1000, true, 0);
        // Enough material for both lines, so that neither stops for want of it during the 200
        // seconds.
        foreach (var material in new[] { 1, 2, 3, 4, 5 }) Game.AddObjToWareHouse(material, 200, true);
        Panel.FlashData(factory);
        Panels.Open(nameof(ProcessDisplayPanel));
        var lines = ProcessDisplayPanel.Instance;
        bunker.Play.Run(.5f);
        // The second line has no goods yet, so its plan button leads to choosing some. Once goods
        // are set, the same button opens the window for the amount.
        bunker.Tap(lines.displayList[1].planBut);
        bunker.Play.Run(.5f);
        var other = Enumerable.Range(0, Panel.uiUnitBG.Cells.Count).Select(Card).First(card => card.item.id != 1000);
        bunker.Tap(other.makeBut);
        bunker.Play.Run(.5f);
        Assert.Equal([1000, other.item.id], factory.data.lineProcessList.Take(2));
        Assert.True(lines.IsOpen);

        bunker.Tap(lines.displayList[1].planBut);
        bunker.Play.Run(.5f);
        // Each tap adds one piece, which makes a plan of three.
        for (var i = 0; i < 3; i++) bunker.Tap(lines.planWin.addBut);
        bunker.Tap(lines.planWin.confirmBut);
        var (first, second) = (Game.GetObjStoredNum(1000), Game.GetObjStoredNum(other.item.id));
        bunker.Play.Run(200);
        // The planned line stops after exactly three pieces, while the first, which has no plan,
        // makes more than three in the same time.
        Assert.Equal(second + 3, Game.GetObjStoredNum(other.item.id));
        Assert.True(Game.GetObjStoredNum(1000) > first + 3);

        var water = Game.curdiamond;
        bunker.Tap(lines.displayList[3].activeBut);
        bunker.Play.Run(.5f);
        bunker.Tap(WarringPanel.Instance.warringWin.confirmBut);
        // Opening the fourth line costs 40 water. The 1 says that it is open and makes nothing
        // yet.
        Assert.Equal((water - 40, 1), (Game.curdiamond, factory.data.lineProcessList[3]));
    }

    [Fact]
    public void Goods_of_another_factory_are_never_put_on_the_line()
    {
        Panel.Choose(Game.itemDefData.Values.First(item => item.building == Ids.bulletFactoryID).ID);
        // Called directly, past the button, so the handler itself must turn the foreign goods down
        // and leave the line at 1.
        Panel.OnProduce();
        Assert.Equal(1, factory.data.lineProcessList[0]);
    }

    [Fact]
    public void A_gift_of_the_diary_speeds_up_for_nothing_and_then_water_is_asked_for()
    {
        // The gift is kept as day of the year and number left, joined by an underscore: here one
        // for today.
        bunker.Stage.Store.Set("freeSet_factory", $"{bunker.Stage.Clock.Calendar.DayOfYear}_1");
        factory.SetProcess(1000, true, 0);
        bunker.Play.Run(2);
        Panel.FlashData(factory);
        bunker.Tap(Panel.addSpeedBut);
        Assert.Equal((true, 500, 0), (factory.data.isMulSpeed, Game.curdiamond, Hurry.FreeLeft));

        // The flag is taken back by hand so that the speed-up can be bought a second time, now
        // without a gift: 5 water, and only after the yes.
        factory.data.isMulSpeed = false;
        Panel.FlashMulSpeedBut();
        bunker.Tap(Panel.addSpeedBut);
        Assert.False(factory.data.isMulSpeed);
        bunker.SayYes();
        Assert.Equal((true, 495), (factory.data.isMulSpeed, Game.curdiamond));
    }

    /// <summary>
    /// Broken values must give 0 and not throw. 0_5 is well formed, but days of the year begin at
    /// 1, so it can never be today's.
    /// </summary>
    [Theory, InlineData("garbage"), InlineData("1_2_3"), InlineData("0_5"), InlineData("_"), InlineData("")]
    public void A_gift_of_another_day_is_none(string kept)
    {
        bunker.Stage.Store.Set("freeSet_factory", kept);
        Assert.Equal(0, Hurry.FreeLeft);
    }

    [Fact]
    public void Finishing_at_once_makes_what_materials_and_store_allow_and_costs_nothing_where_nothing_can_be_made()
    {
        factory.SetProcess(1000, true, 0);
        var piece = factory.processDataDic[0]!;
        // Leaves material for three pieces. The range checked below allows one piece more.
        Game.wareHouse.warehouseObjDic[piece.matA] = 3 * piece.matANum;
        var meals = bunker.Stored(1000);
        Hurry.Finish(factory);
        bunker.Play.Run(.01f);
        bunker.SayYes();
        Assert.InRange(bunker.Stored(1000), meals + 3, meals + 4);
        // Finishing cost 10 of the 500.
        Assert.Equal(490, Game.curdiamond);

        // From here on three obstacles follow: no material, a full store and a finished plan. Each
        // has its own message, and none may raise the question or cost water, as the last two
        // checks confirm.
        Game.wareHouse.warehouseObjDic[piece.matA] = 0;
        Hurry.Finish(factory);
        Assert.Contains(bunker.Play.Stage.Objects.Every<LackMatLine>(), line => line.matA.sprite == piece.matA.ToString());

        Game.wareHouse.warehouseObjDic[piece.matA] = 100;
        // Material is back, so the full store is what stops the work now.
        Game.wareHouse.warehouseObjDic[1000] = Game.GetMaxStoreNumByObjId(1000, false);
        Hurry.Finish(factory);
        Assert.Contains("waringLine 仓库已满！", bunker.Play.Said);

        (Game.wareHouse.warehouseObjDic[1000], factory.processPlanList[0]) = (0, 0);
        Hurry.Finish(factory);
        Assert.Contains("waringLine " + Text("planFinshed"), bunker.Play.Said);
        Assert.False(WarringPanel.Instance.warringWin.IsOpen);
        Assert.Equal(490, Game.curdiamond);
    }

    [Fact]
    public void The_card_says_why_the_line_stands_still()
    {
        factory.SetProcess(1000, true, 0);
        var card = Panel.processUnit;
        card.FlashData(factory, 1000);
        var normal = card.itemName.text;
        var potato = Game.itemDefData[1000].matA;
        (Game.wareHouse.warehouseObjDic[potato], factory.hasEnoughMat) = (0, false);
        // The states are set by hand and no time runs before the card is filled, so the factory
        // cannot work them out anew in between.
        card.Flash(1000, 0);
        Assert.Contains(GUItool.LabeStrSet(potato.ToString()), card.itemName.text);
        (factory.hasEnoughMat, factory.turnOnPower) = (true, false);
        card.Flash(1000, 0);
        Assert.Contains(GUItool.LabeStrSet("工厂停止生产"), card.itemName.text);
        (factory.turnOnPower, factory.efficient) = (true, 1);
        // With material, power and efficiency in order, the reason has to vanish from the name
        // again.
        card.Flash(1000, 0);
        Assert.Equal(normal, card.itemName.text);
    }
}
