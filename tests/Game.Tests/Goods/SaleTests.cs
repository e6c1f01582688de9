/*
 * Tests the shop's queue, the choice of goods and the moment and amount of payment. Simple cases
 * use Shop and put a Buyer straight into the queue, so nobody has to walk; cases about places in
 * line or a whole day's visitors use a furnished bunker. A customer is served either by
 * ReceiveOrderByManual or, when the shop is set to auto, by its BuildingProcess. Goods leave the
 * store at once, while coins follow later, so tests of payment must let the game run on.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>Queue, price and payment.</summary>
public class SaleTests
{
    /// <summary>
    /// A shelf given as -1 is set as not on sale but keeps its index, so gaps between shelves can
    /// be tested. The waiting places are laid out last.
    /// </summary>
    static WareHouse Shop(Play play, params int[] shelves)
    {
        var shop = play.Build<WareHouse>(Ids.wareHouseID);
        shop.data.isSale = true;
        for (var i = 0; i < shelves.Length; i++) shop.SetSaleGoods(shelves[i], shelves[i] > 0, i);
        shop.InitWatePos();
        return shop;
    }

    /// <summary>
    /// At a price of 30, five pieces cost 150. Each full 100 of priceRate adds the same sum again:
    /// 99 adds nothing, 100 gives 300 and 250 gives 450. For a single piece the rate is ignored.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 30)] // a single piece costs what the table says
    [InlineData(5, 99, 150)]
    [InlineData(5, 100, 300)]
    [InlineData(5, 250, 450)]
    public void Whoever_buys_many_pays_double(int num, int priceRate, int coins)
    {
        using var play = Play.Ready();
        var shop = Shop(play, 1001);
        play.Game.AddObjToWareHouse(1001, 20, true);
        var (purse, stock) = (play.Game.curCoinNum, play.Game.GetObjStoredNum(1001));
        var buyer = Buyer.At(play, shop, 1001, num, priceRate);
        shop.ReceiveOrderByManual(buyer);
        // The second order for the same buyer must have no effect, or the stock would fall by
        // twice num.
        shop.ReceiveOrderByManual(buyer);
        // The goods are gone already, but the purse is untouched until the buyer has paid some
        // seconds later.
        Assert.Equal((purse, stock - num), (play.Game.curCoinNum, play.Game.GetObjStoredNum(1001)));
        play.Run(2.4f);
        Assert.Equal(purse + coins, play.Game.curCoinNum);
    }

    [Fact]
    public void Five_wait_in_a_row_and_the_sixth_looks_for_a_place()
    {
        using var play = Play.Ready();
        var shop = Shop(play, 1001);
        for (var i = 0; i < 5; i++)
        {
            Assert.True(shop.CanWaitForOrder());
            Assert.Equal(shop.waitPosList[i], shop.GetWaitPos());
            Buyer.At(play, shop, 1001);
        }
        Assert.False(shop.CanWaitForOrder());
        // A full queue still yields a position, but one outside the line.
        Assert.DoesNotContain(shop.GetWaitPos(), shop.waitPosList);
        // Leaving is only a state at first; the frames after it take the customer out of the queue
        // and free the place.
        shop.waitPersonDic.Keys.First().TransState(ActionState.leave);
        play.Stage.Step(0.1f);
        play.Stage.Step(0.1f);
        Assert.Equal(4, shop.waitPersonDic.Count);
        Assert.True(shop.CanWaitForOrder());
    }

    /// <summary>Many are on the way to the same counter; none of them ends up behind the wall.</summary>
    [Fact]
    public void Whoever_waits_stands_in_the_line_and_not_beside_it()
    {
        using var bunker = new Screens.Bunker();
        var (play, shop) = (bunker.Play, (WareHouse)bunker.Room(34, Ids.wareHouseID));
        Customers.Instance.Enabled = false;
        (shop.data.isAuto, play.Game.wareHouse.warehouseObjDic[1001], shop.maxWaitOrderNum) = (false, 0, 15);
        // With no stock and no clerk nobody is served, so the line can only grow to its fifteen
        // places.
        shop.SetSaleGoods(1001, true, 0);
        shop.InitWatePos();
        for (var i = 0; i < 15; i++)
        {
            play.Run(1);
            Visitors.Instance.CreateCustomer(i % 4, "client")!.GoOnBuying(shop, new OrderData { itemId = 1001 });
        }
        play.Run(90);
        Assert.Equal(15, shop.waitPersonDic.Count);
        // Customers and places are paired in order, so each has to stand within .7 of the place
        // that matches their turn in the queue.
        Assert.All(shop.waitPersonDic.Keys.Zip(shop.waitPosList), pair => Assert.InRange(Vector3.Distance(pair.First.Position, pair.Second), 0, .7f));
    }

    [Fact]
    public void While_a_good_talker_works_more_come_and_wait_and_nobody_is_sent_away_afterwards()
    {
        using var bunker = new Screens.Bunker();
        var (play, stream, shop) = (bunker.Play, Customers.Instance, (WareHouse)bunker.Room(34, Ids.wareHouseID));
        (shop.data.isAuto, play.Game.wareHouse.warehouseObjDic[1001]) = (false, 0);
        shop.SetSaleGoods(1001, true, 0);
        play.Run(2);
        // From here CallClient runs only when ComeInADay calls it.
        stream.Enabled = false; // only those who are counted here
        // The usual number is taken before the talker starts, as the later count is measured
        // against it.
        var usual = ComeInADay();
        var talker = (Administrator)Play.Employ(bunker.Room(43, Ids.foodFactoryID));
        (talker.data.skillID, talker.actionState) = (907, ActionState.inAdmin);
        RandomSystem.Practise(talker.data);
        AdminstorManager.Instance.adminstorList.Add(talker);
        // The talker brings five more customers a day and, as the loop below shows, makes the line
        // ten places long instead of five.
        Assert.Equal(usual + 5, ComeInADay());
        for (var i = 0; i < 10; i++)
        {
            Assert.True(shop.CanWaitForOrder());
            Assert.Equal(shop.waitPosList[i], shop.GetWaitPos());
            Buyer.At(play, shop, 1001);
        }
        Assert.False(shop.CanWaitForOrder());

        // The limit falls back to five, yet the ten who wait already must keep their places.
        talker.actionState = ActionState.goBackAndRest;
        play.Run(5);
        Assert.Equal(10, shop.waitPersonDic.Keys.Count(person => person.actionState == ActionState.waitForOrder));
        // Five leave and five remain, which still fills the shorter line. The sixth departure
        // leaves four, and only then is there room.
        for (var i = 0; i < 5; i++) Leave();
        Assert.False(shop.CanWaitForOrder());
        Leave();
        Assert.True(shop.CanWaitForOrder());

        // Plays one day of calls at once, one per second, then gives the visitors time to appear.
        // Those with an order are counted and removed, so that the next count starts without them.
        int ComeInADay()
        {
            stream.callclinetRefNum = 0;
            for (var second = 0; second < TimeSystem.Instance.oneDayTime; second++) stream.CallClient();
            play.Run(4);
            var customers = Visitors.Instance.allClientsList.FindAll(visitor => visitor.curOrder != null);
            customers.ForEach(customer => customer.DoDestroy());
            play.Run(.1f);
            return customers.Count;
        }

        void Leave()
        {
            shop.waitPersonDic.Keys.First().TransState(ActionState.leave);
            play.Run(.2f);
        }
    }

    [Fact]
    public void Shelves_decide_what_is_asked_for_and_a_clerk_serves_all()
    {
        using var play = Play.Ready();
        var shop = Shop(play, 1000, -1, 1000, 1001);
        // Forty draws are enough for both goods to turn up. The empty shelf must never be drawn,
        // and 1000 lying on two shelves is still one kind.
        Assert.Equal([1000, 1001], Enumerable.Range(0, 40).Select(_ => shop.GetCanOrderItem()).Distinct().Order());
        play.Game.wareHouse.warehouseObjDic[1000] = 2;
        for (var i = 0; i < 3; i++) Buyer.At(play, shop, 1000);
        shop.BuildingProcess();
        Assert.Equal(2, play.Game.GetObjStoredNum(1000));
        shop.data.isAuto = true;
        // One call serves as many as the stock allows: two of the three get their piece and the
        // third goes on waiting.
        shop.BuildingProcess();
        Assert.Equal(0, play.Game.GetObjStoredNum(1000));
        Assert.Single(shop.waitPersonDic.Keys, customer => customer.actionState == ActionState.waitForOrder);

        for (var shelf = 0; shelf < 5; shelf++) shop.SetSaleGoods(-1, false, shelf);
        // With every shelf empty the shop answers 0 instead of an item id.
        Assert.Equal((false, 0), (shop.HaveGoodForSale(), shop.GetCanOrderItem()));
    }

    [Fact]
    public void What_is_taken_off_the_shelves_stays_in_the_store_and_its_customers_take_something_else()
    {
        using var play = Play.InBunker();
        var shop = (WareHouse)Play.Furnish(42, Ids.wareHouseID);
        play.Run(2);
        const int potatoes = 1;
        foreach (var thing in new[] { 1001, potatoes }) play.Game.AddObjToWareHouse(thing, 20, true);
        shop.SetSaleGoods(1001, true, 0);
        var customer = Visitors.Instance.CreateCustomer(0, "client")!;
        // Standing at the waiting place already, the customer needs no long walk before the order
        // is placed.
        customer.Position = shop.GetWaitPos();
        customer.GoOnBuying(shop, new OrderData { itemId = 1001, num = 5, priceRate = 100 });
        play.Run(5);
        Assert.Equal(ActionState.waitForOrder, customer.actionState);

        // The same shelf now holds something else while the customer still waits for five of 1001.
        // The order has to change to one potato, and the 20 pieces in the store stay.
        shop.SetSaleGoods(potatoes, true, 0);
        shop.data.isAuto = true;
        var left = play.Game.GetObjStoredNum(potatoes);
        play.Run(5);
        Assert.Equal((20, left - 1), (play.Game.GetObjStoredNum(1001), play.Game.GetObjStoredNum(potatoes)));
    }
}
