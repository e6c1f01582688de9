/*
 * Plays the sale of goods from the arrival of customers to the coins in the purse, in a complete
 * bunker rather than with single rooms. The first test follows one radio call and checks the
 * result within ranges, as chance decides how many come and what they buy. The second runs many
 * visits with saving and reloading between them, and after each one compares stock, purse, sales
 * counter and popularity. For that it depends on OpenShop, which fixes the starting amounts and
 * shuts out other sources of income.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>The main road of the game in the real bunker: a call by radio, people at the gate, a queue, coins.</summary>
public class RoadOfOneSaleTests
{
    [Fact]
    public void Called_customers_walk_in_pay_and_go_home()
    {
        using var play = Play.InBunker();
        var home = play.Find<HomeFieldManager>();
        var cave = home.allCaveList.Find(cave => cave.index == 41)!;
        cave.BuildingForceById(Ids.wareHouseID);
        play.Run(15);
        var shop = (WareHouse)cave.building!;
        // Fifteen seconds may not be enough for the building work, and the sale can only be set up
        // in a finished shop.
        if (!shop.data.hasBuilded) shop.FinishBuilding();
        (shop.data.isSale, shop.data.isAuto) = (true, true);
        shop.SetSaleGoods(1001, true, 0);
        // Assigning the stock makes it exactly 500, so the number sold can be worked out from what
        // is left.
        play.Game.wareHouse.warehouseObjDic[1001] = 500;
        play.Game.AddObjToWareHouse(Ids.electricID, 5000, true);
        play.Run(2);
        play.Game.curPopularity = 100;
        var (purse, fame) = (play.Game.curCoinNum, play.Game.curPopularity);

        Assert.True(Customers.Instance.AskALotsClientByRadio(false));
        play.Run(5);
        var called = home.allClientsList.Count;
        Assert.InRange(called, 5, 30);
        play.Run(200);

        var sold = 500 - play.Game.GetObjStoredNum(1001);
        // At least half of those called must have bought a piece; with 15 called, integer division
        // asks for 7.
        Assert.InRange(sold, called / 2, 500);
        var price = MarketSystem.GetObjCurPrice(1001);
        // Buyers of several pieces may pay double, so the income lies between one and two list
        // prices per piece. Ten pieces at 30 bring 300 to 600.
        Assert.InRange(play.Game.purse.AllCoins - purse, sold * price, 2 * sold * price);
        Assert.True(play.Game.curPopularity > fame);
        Assert.InRange(home.allClientsList.Count, 0, called * 2 / 3); // others come by themselves
    }

    /// <summary>Ten days of real customers: called or not, tapped or served by a clerk, the game left in mid-purchase.</summary>
    [Fact]
    public void Whatever_leaves_the_store_is_in_the_purse_and_in_the_books()
    {
        const int stock = 2000, coins = 500, fame = 100;
        int[] goods = [1001, 1002, 1080, 1140];
        using var store = new Store();
        store.Set("firstWeekDay", 30); // nobody leaves presents at the gate
        // The fixed seed repeats the same choices in each run, so a failing visit can be played
        // again.
        var luck = new Random(5);
        var play = Play.InBunker(store);
        OpenShop();
        for (var visit = 0; visit < 24; visit++)
        {
            // The shop is looked up in each visit, since the previous game was disposed of and
            // another one loaded.
            var shop = play.Find<WareHouse>();
            shop.data.isAuto = luck.Next(2) == 0;
            if (luck.Next(2) == 0) Customers.Instance.AskALotsClientByRadio(luck.Next(2) == 0);
            for (var second = luck.Next(30, 400); second > 0; second--)
            {
                play.Stage.Run(1, frame: 0.2f);
                // The keys are copied first, because serving a customer can change the queue
                // during the loop.
                foreach (var customer in shop.waitPersonDic.Keys.ToList())
                    if (luck.Next(5) == 0) shop.ReceiveOrderByManual(customer);
            }
            // Saving comes before disposal and waits for nobody, so customers may be caught
            // between handing over goods and paying. The check after loading shows whether their
            // coins got lost.
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Dispose();
            play = Play.InBunker(store, seed: luck.Next());
            Check(visit);
        }
        Assert.InRange(play.Find<TimeSystem>().curDay, 7, 30);
        play.Dispose();

        void OpenShop()
        {
            var shop = (WareHouse)Play.Furnish(41, Ids.wareHouseID);
            shop.data.isSale = true;
            for (var shelf = 0; shelf < goods.Length; shelf++) shop.SetSaleGoods(goods[shelf], true, shelf);
            foreach (var item in goods) play.Game.wareHouse.warehouseObjDic[item] = stock;
            play.Game.AddObjToWareHouse(Ids.electricID, 50000, true);
            play.Game.settingData.richRate = 0; // everybody buys one piece, so the price says what was paid
            (play.Game.curCoinNum, play.Game.curPopularity) = (coins, fame);
            AdminstorManager.Instance.adminstorDataList.Add(new ActorData(902)); // or the neighbours would help
            // Day 146 lies far beyond the 30 days this run may reach, so no battle falls into it.
            var time = play.Find<TimeSystem>();
            (time.curDay, time.zombieBattleDay) = (1.4f, 146);
        }

        void Check(int visit)
        {
            // Nothing refills the shelves, so what is missing from the starting stock counts as
            // sold.
            var sold = goods.ToDictionary(item => item, item => stock - play.Game.GetObjStoredNum(item));
            var pieces = sold.Values.Sum();
            var counted = play.Find<RocketManager>().resourceCenter!.data.achievmentList.Find(deed => deed.type == "saleNum")!.curV;
            // The visit stands on both sides only to appear in the message of a failure. With 10
            // pieces sold at 30, the purse must hold 500 + 300 = 800.
            Assert.Equal((visit, coins + sold.Sum(item => item.Value * MarketSystem.GetObjCurPrice(item.Key)), pieces),
                (visit, play.Game.purse.AllCoins, (int)counted));
            // Each piece brings one, and whoever waited in vain takes one along.
            Assert.InRange(play.Game.curPopularity, fame + .95f * pieces, fame + pieces);
        }
    }
}
