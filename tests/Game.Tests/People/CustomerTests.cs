/*
 * Follows customers from their arrival to the order, the purchase or their departure. Shop sets up
 * a Ground with one shop on the upper floor, and Send puts a client to its left and lets it look
 * for a place to buy. The tests then alternate between letting time run and tapping, and compare
 * the client's state, order and bubble with the stock. Each test owns the Ground it gets from Shop
 * and disposes it itself.
 */
namespace Lamplight.Game.Tests;

public class CustomerTests
{
    const int Good = 1000;

    /// <summary>A shop with one shelf, on the upper floor.</summary>
    static (Ground, WareHouse) Shop(int stock, bool sellsByItself)
    {
        // Not disposed here, because the caller goes on using it; that is why the tests take it
        // over with a using of their own.
        var ground = new Ground();
        var shop = ground.Play.Build<WareHouse>(Ids.wareHouseID);
        shop.Position = new(8, Ground.Upper, 0);
        (shop.data.pos, shop.data.isSale, shop.turnOnPower, shop.isFactory) = (shop.Position, true, true, false);
        (shop.data.saleItemList, shop.data.isAuto, shop.data.isPauseAuto) = ([Good], sellsByItself, false);
        shop.Enabled = false; // its own seconds need power stations
        shop.InitWatePos();
        // Stock is written straight into the dictionary, so a stock of 0 leaves an entry for the
        // goods with nothing in it.
        ground.Play.Game.wareHouse.warehouseObjDic[Good] = stock;
        new SceneObject("eye", stage: ground.Stage) { Position = new(0, Ground.Upper, -60) }.Add<Eye>();
        return (ground, shop);
    }

    static Client Send(Ground ground)
    {
        // The shop lies at 8, so the client has 18 units to walk; the tests allow 40 seconds for
        // that.
        var client = ground.Person<Client>(200, -10);
        client.FindFactory();
        return client;
    }

    [Fact]
    public void A_customer_queues_until_it_is_tapped_then_takes_the_goods_and_leaves()
    {
        var (ground, shop) = Shop(stock: 10, sellsByItself: false);
        using var _ = ground;
        var client = Send(ground);
        ground.Run(40);
        Assert.Equal(ActionState.waitForOrder, client.actionState);
        Assert.Equal(Good, client.moodUnit?.showItem);
        Assert.Contains(client, shop.waitPersonDic.Keys);

        ground.Stage.Tap(client.moodUnit!.Widget);
        ground.Run(3);
        // One tap sells one piece, so 10 become 9.
        Assert.Equal(9, ground.Play.Game.GetObjStoredNum(Good));
        Assert.Equal(ActionState.leave, client.actionState);
        Assert.True(client.isFillBag);
        Assert.DoesNotContain(client, shop.waitPersonDic.Keys);

        ground.Run(90);
        Assert.False(client.Exists());
    }

    /// <summary>Five people who insist on what is sold out would close the shop for ever.</summary>
    [Fact]
    public void A_customer_who_has_waited_long_for_sold_out_goods_takes_something_else()
    {
        const int other = 1001;
        var (ground, shop) = Shop(stock: 0, sellsByItself: false);
        using var _ = ground;
        var client = Send(ground);
        ground.Run(40);
        // The other goods arrive after the client has already ordered, so it has to change an
        // order and not just choose well at first.
        ground.Play.Game.wareHouse.warehouseObjDic[other] = 10;
        shop.data.saleItemList.Add(other);
        ground.Run(30);
        // Thirty seconds after the alternative appears the client still insists; after ninety it
        // must have changed both its order and the item in its bubble.
        Assert.Equal(Good, client.curOrder?.itemId);
        ground.Run(60);
        Assert.Equal((other, other), (client.curOrder?.itemId, client.moodUnit?.showItem));
    }

    [Fact]
    public void A_tap_on_a_customer_whose_goods_are_missing_is_answered_and_changes_nothing()
    {
        var (ground, shop) = Shop(stock: 0, sellsByItself: false);
        using var _ = ground;
        var client = Send(ground);
        ground.Run(40);
        // Taps are repeated until one is answered, nine at most, and stop at once so that a second
        // answer can't spoil the count below.
        for (var tap = 0; tap < 9 && !Answers().Any(); tap++)
        {
            ground.Stage.Tap(client.moodUnit!.Widget);
            ground.Run(.2f);
        }
        Assert.Equal(ActionState.waitForOrder, client.actionState);
        Assert.Single(Answers());
        ground.Run(4);
        Assert.Empty(Answers());

        // An answer is told from other bubbles by its building, which is the shop. The query runs
        // afresh at each call, so it sees bubbles come and go.
        IEnumerable<MoodUnit> Answers() => ground.Stage.Objects.Every<MoodUnit>().Where(bubble => bubble.Exists() && bubble.building == shop.Object);
    }

    /// <summary>That costs popularity. Without anybody to complain to it goes home after a day.</summary>
    [Theory]
    [InlineData(true, .5f, -1)]
    [InlineData(false, 1, 0)]
    public void Whoever_finds_no_place_for_half_a_day_tells_the_manager_of_a_factory(bool hasManager, float days, int popularity)
    {
        var (ground, shop) = Shop(stock: 0, sellsByItself: false);
        using var _ = ground;
        // With no places to wait in, the shop turns the client away, and it wanders about.
        shop.maxWaitOrderNum = 0;
        var factory = ground.Play.Build<Building>(Ids.foodFactoryID);
        (factory.Position, factory.Enabled) = (new(-8, Ground.Upper, 0), false);
        var manager = ground.Person<Administrator>(902, -8);
        // The manager stands there in both cases; what differs is whether he belongs to the
        // factory.
        if (hasManager) Employ(manager, factory);
        var before = ground.Play.Game.curPopularity;
        var client = Send(ground);
        ground.Run(60);
        Assert.Equal(ActionState.randomMove, client.actionState);
        // Moving the time of birth back ages the client without running the clock: by half a day
        // where a manager can hear the complaint, by a whole day where none can.
        client.borthTime -= days * TimeSystem.Instance.oneDayTime;
        ground.Run(90);
        // Within ninety seconds the client may be gone already or still on its way out, and both
        // will do.
        Assert.True(!client.Exists() || client.actionState == ActionState.leave, client.actionState.ToString());
        Assert.Equal(before + popularity, ground.Play.Game.curPopularity);
    }

    /// <summary>
    /// Ties both ends by hand, the manager's room and the room's list, without the rest of what
    /// hiring may do.
    /// </summary>
    static void Employ(Administrator manager, Building room)
    {
        manager.mBuilding = room;
        room.actorList.Add(manager);
    }

    /// <summary>
    /// Each refusal differs from the middle case in one value, the research level or the purse, so
    /// each shows its own limit.
    /// </summary>
    [Theory]
    [InlineData(1, 2500, false)] // the research centre is too small for bulk orders
    [InlineData(2, 2500, true)]
    [InlineData(2, 100, false)] // five potato cakes at double the price are more than that
    public void Refugees_who_buy_for_their_group_buy_many_as_far_as_their_purse_goes(int researchLevel, int purse, bool buysMany)
    {
        var (ground, shop) = Shop(stock: 10, sellsByItself: false);
        using var _ = ground;
        ground.Play.Build<ResearchCenter>(Ids.reseachCenterID).data.level = researchLevel;
        var client = ground.Person<Client>(200, 0);
        (client.refugeesType, client.curBuilding) = (2, shop);
        ground.Play.Game.fullPurse = purse;
        // Called directly, so that neither walking nor queueing plays a part.
        client.SetOrderByFactory();
        // A bulk order is 5 or 10 pieces at a price rate of 100; in the refused cases a smaller
        // order or none at all passes.
        Assert.Equal(buysMany, client.curOrder is { num: 5 or 10, priceRate: 100 });
    }

    /// <summary>Factories make medicine, but only a shop sells it.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_wounded_buy_medicine_if_there_is_any_and_otherwise_what_there_is(bool isShelved)
    {
        const int bandages = 1080;
        var (ground, shop) = Shop(stock: 10, sellsByItself: false);
        using var _ = ground;
        if (isShelved) shop.data.saleItemList.Add(bandages);
        var factory = ground.Play.Build<Building>(Ids.drugFactoryID);
        (factory.Position, factory.Enabled, factory.turnOnPower) = (new(-8, Ground.Upper, 0), false, true);
        var wounded = ground.Person<Client>(200, -10);
        // The wounded are sent after the drug factory's kind, yet the client must end up at the
        // shop, with or without bandages on its shelf.
        Persuasion.CallActorToBuySomthingByType(wounded, Ids.drugFactoryID);
        ground.Run(40);
        Assert.Equal((ActionState.waitForOrder, shop, isShelved ? bandages : Good), (wounded.actionState, wounded.curBuilding, wounded.curOrder!.itemId));
    }

    [Fact]
    public void People_teased_too_often_are_driven_off()
    {
        var (ground, _) = Shop(stock: 0, sellsByItself: false);
        using var __ = ground;
        var client = Send(ground);
        ground.Run(40);
        // Three taps are borne with patience. The exact limit is left open: it may lie anywhere
        // from the fourth to the forty-third.
        for (var tap = 0; tap < 3; tap++) client.BeClickedByPlayer();
        Assert.Equal(ActionState.waitForOrder, client.actionState);
        for (var tap = 0; tap < 40 && client.actionState == ActionState.waitForOrder; tap++) client.BeClickedByPlayer();
        Assert.Equal(ActionState.leave, client.actionState);
    }
}
