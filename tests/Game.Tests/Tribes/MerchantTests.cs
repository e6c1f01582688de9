/*
 * Plays through trade from the player's side: the merchant at the gate, a caravan's deal and the
 * shop for diamonds. Call orders the merchant and waits until he is ready, then a test opens a
 * panel, finds its row and presses the buttons through their Hold and Click handlers. What counts
 * is checked afterwards in coins, stock and the offers left on the rows. All of it runs on one
 * play, which the test of loading replaces.
 */
namespace Lamplight.Game.Tests.Tribes;

/// <summary>The man with the cart, and the machine in the cellar.</summary>
public sealed class MerchantTests : IDisposable
{
    /// <summary>
    /// Not readonly, because a test that loads puts the new play here; Dispose then closes
    /// whichever play is current.
    /// </summary>
    Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Looks once a second for up to 200 seconds, and returns the merchant only when he waits for
    /// an answer, as he can't be dealt with on the way. Fails the test if he does not come.
    /// </summary>
    Client Merchant()
    {
        for (var second = 0; second < 200; second++)
        {
            play.Run(1);
            if (Visitors.Instance.allClientsList.Find(visitor => visitor.Exists() && visitor.data.ID == Ids.busnessManID
                && visitor.actionState == ActionState.waitForEvent) is { } merchant) return merchant;
        }
        throw new Xunit.Sdk.XunitException("no merchant came");
    }

    Client Call()
    {
        // The event is made and run by hand, so his coming does not hang on chance.
        RandomSystem.Instance.Run(RandomSystem.Instance.ActiveEventAction(new RandomEvent
            { curType = (int)infoType.askForSale, actorId = Ids.busnessManID }));
        return Merchant();
    }

    /// <summary>
    /// Searches the cells anew at each call, since rows are filled again after a deal or a load;
    /// throws if nothing with this id is on show.
    /// </summary>
    static DealUnit Row(int id) => BusinessmanPanel.Instance.rows.Cells.Select(cell => cell.Get<DealUnit>()!).First(row => row.line.Id == id);

    void Trade(DealUnit row, int num)
    {
        for (var i = 0; i < num; i++)
        {
            // Time passes between two presses so that they count as separate ones.
            play.Run(.5f);
            row.addBut.Hold!();
        }
        // Checked before the deal, so that a missed press is not mistaken for a wrong price later.
        Assert.Equal(num, row.curNum);
        BusinessmanPanel.Instance.OnDoDeal(byCoin: true);
    }

    [Fact]
    public void A_tap_is_one_piece_the_price_shown_is_paid_and_a_load_brings_no_better_cart()
    {
        play.Game.curCoinNum = 10_000;
        BusinessmanPanel.Instance.FlashData(Call());
        var row = Row(Ids.zombieClipID);
        var (offered, price, had) = (row.line.Offered, row.line.Price, play.Game.GetObjStoredNum(Ids.zombieClipID));
        Trade(row, 2);
        Assert.Equal((10_000 - 2 * price, had + 2), (play.Game.curCoinNum, play.Game.GetObjStoredNum(Ids.zombieClipID)));
        HomeWeatherManager.Instance.ShowCurWeather(new DisasterData(Disaster.inFog, 600, 0)); // he is here already, and can't miss the bunker
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        // Loads from the same store while the old play is still open, then closes the old one and
        // puts the new one in the field for Dispose.
        var next = Play.InBunker(play.Stage.Store);
        play.Dispose();
        play = next;
        play.Run(.1f);
        var merchant = Merchant();
        BusinessmanPanel.Instance.FlashData(merchant);
        // Two fewer on offer at the same price: his cart was saved with him and not drawn anew.
        Assert.Equal((offered - 2, price), (Row(Ids.zombieClipID).line.Offered, Row(Ids.zombieClipID).line.Price));
        BusinessmanPanel.Instance.cancelBut.Click!();
        Assert.DoesNotContain(InfoPanel.Instance.infoList, news => news.content.Contains(Text("生气地离开了。"))); // he has done good business
    }

    [Fact]
    public void A_caravan_pays_less_only_for_as_many_as_were_bought_cheaply()
    {
        var (panel, usual) = (DealPanel.Instance, MarketSystem.Instance.GetObjMatPrice(1003));
        // Five pieces noted at half the usual price; the caravan carries 40, so they are a small
        // part of its load.
        TradersLedger.Instance.Bought(1003, 5, usual / 2);
        panel.FlashData(new ExploreData { carredObjDic = new() { [1003] = 40 }, curMap = new() }, 0, () => { }, () => { });
        play.Run(.5f);
        play.Stage.Tap(panel.buyBut);
        DealUnit Row() => panel.rows.Cells.Select(cell => cell.Get<DealUnit>()!).Single();
        // The cheap five are offered first as a lot of their own, for less than was paid for them.
        Assert.Equal((5, true), (Row().line.Offered, Row().line.Price < usual / 2));
        for (var i = 0; i < 5; i++)
        {
            play.Run(.5f);
            Row().addBut.Hold!();
        }
        panel.doSaleBut.Click!();
        // With the five sold, the other 35 of the 40 appear at the full market price.
        Assert.Equal((35, MarketSystem.Instance.GetObjMatPrice(1003)), (Row().line.Offered, Row().line.Price));
    }

    [Fact]
    public void What_was_eaten_while_one_haggled_is_neither_sold_nor_paid()
    {
        // Plenty of several foods, so that the tab holds a row of which at least three can be
        // sold.
        foreach (var food in new[] { 1, 2, 3, 1000, 1001, 1002 }) play.Game.AddObjToWareHouse(food, 40, true);
        var panel = BusinessmanPanel.Instance;
        panel.FlashData(Call());
        play.Run(.5f);
        play.Stage.Tap(panel.buysTab);
        var row = panel.rows.Cells.Select(cell => cell.Get<DealUnit>()!).First(row => row.line.Offered >= 3);
        for (var i = 0; i < 3; i++)
        {
            play.Run(.5f);
            row.addBut.Hold!();
        }
        Assert.Equal(3, row.curNum);
        var (id, price, coins) = (row.line.Id, row.line.Price, play.Game.curCoinNum);
        // Leaves one piece in the store while the row still says three. The deal goes by the
        // store: one is taken and one price is paid.
        play.Game.SubObjFormWareHouse(id, play.Game.GetObjStoredNum(id) - 1);
        panel.OnDoDeal(byCoin: true);
        Assert.Equal((0, coins + price), (play.Game.GetObjStoredNum(id), play.Game.curCoinNum));
    }

    [Fact]
    public void Whoever_is_robbed_leaves_goods_and_his_people_remember_it()
    {
        // Any older entry goes first, so there is exactly one for this science and it is active.
        play.Game.researchCenter!.data.scienceDataList.RemoveAll(science => science.ID == 31);
        play.Game.researchCenter.data.scienceDataList.Add(new ScienceData { ID = 31, isActive = true });
        var merchant = Call();
        var people = TribeSystem.Instance.GetTibeByTribeId(1)!;
        merchant.tribe = people;
        people.data.friendliness = 60;
        ((TravellingMerchant)merchant.visit!).BeRobbed();
        // Being robbed costs 50, from 60 down to 10, and is kept as the last deed under the key
        // for its wording.
        Assert.Equal((10, "deed_robbed"), (people.Friendliness, people.deeds[^1].why));
        play.Run(60);
        Assert.False(merchant.Exists());
    }

    [Fact]
    public void A_box_of_the_day_is_sold_once_a_day_and_never_for_more_water_than_there_is()
    {
        var (shop, box) = (StorePanel.Instance, 131);
        play.Game.curdiamond = 25;
        // Goes through the whole purchase: open the shop, press, confirm, close the gift. Returns
        // without a word if the button can't be used, so the caller must check the diamonds to see
        // whether anything was bought.
        void Buy()
        {
            shop.FlashData();
            var unit = shop.wide.Cells.Select(cell => cell.Get<StoreUnit>()!).First(offer => offer.title.text == Text("store_" + box));
            play.Stage.Step(.1f);
            if (!unit.buyBut.CanBeUsed) return;
            unit.buyBut.Click!();
            WarringPanel.Instance.warringWin.OnConfirm();
            ShowGiftWin.Instance.OnExit();
        }
        Buy();
        Buy();
        // A box costs 10: of 25 diamonds 15 are left after two tries, so the second one bought
        // nothing.
        Assert.Equal((15, 60), (play.Game.curdiamond, play.Game.GetObjStoredNum(1000)));
        // The limit follows the calendar and not the days of play, so it is the calendar that
        // moves on.
        play.Stage.Clock.SetCalendar(play.Stage.Clock.Calendar.AddDays(1));
        Buy();
        Assert.Equal(5, play.Game.curdiamond);
    }
}
