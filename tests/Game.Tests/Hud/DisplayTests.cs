/*
 * Plays short scenes around the main panel, the gift windows and the daily gifts, and checks what
 * the player holds afterwards. Some tests use the game in the field, others start a second one,
 * and from then on the static instances are used for that second one. Where something has to
 * outlast a game, a shared Store is handed from one Play to the next.
 */
namespace Lamplight.Game.Tests.Display;

public sealed class DisplayTests : IDisposable
{
    readonly Play play = Play.Ready();

    GameInfo Game => play.Game;
    static MainUIPanel Panel => MainUIPanel.Instance;

    public void Dispose() => play.Dispose();

    /// <summary>
    /// After 1 second the 70 earned coins are still in flight, so the player holds 10; after 3 they
    /// have landed and he holds 80. The save must say 10 + 70 = 80 both times, or leaving early
    /// would lose the coins. The 500 from GetCoinAction may turn up in neither number.
    /// </summary>
    [Theory, InlineData(1, 10), InlineData(3, 80)]
    public void Coins_that_fly_are_credited_once_also_when_the_game_is_left_meanwhile(float secondsLater, int held)
    {
        using var store = new Store();
        using (var sale = Play.Ready(store))
        {
            sale.Game.curCoinNum = 10;
            Panel.ShowOrHide(false); // nobody has to watch
            sale.Game.Earn(70, sale.Game);
            Panel.GetCoinAction(500, Vector3.Zero); // these are only shown
            sale.Run(secondsLater);
            sale.Archive.SaveCurArchive(2000);
            Assert.Equal((held, 80), (sale.Game.curCoinNum, sale.Archive.archiveList[^1].coinNum));
        }
        // Running on for 3 seconds after loading shows that coins which were saved in flight don't
        // land a second time.
        foreach (var slot in new[] { ArchiveInfo.Running, 2000 })
        {
            using var later = Play.Ready(store, slot);
            later.Run(3);
            Assert.Equal(80, later.Game.curCoinNum);
        }
    }

    [Fact]
    public void Whoever_tears_down_the_last_kitchen_still_sees_the_food_run_out()
    {
        using var bunker = Play.GoOnWith("week-2");
        foreach (var kitchen in HomeFieldManager.Instance.GetBuildingsByID(Ids.foodFactoryID).ToList()) kitchen.BuildingBeDemolish();
        bunker.Game.wareHouse.warehouseObjDic[Ids.foodId] = 0;
        bunker.RunUntil(() => Panel.foodRateWarring.Active, most: 5);
        Assert.True(Panel.foodRateWarring.Active);
    }

    /// <summary>
    /// A paid call takes 50 popularity, so 50 leaves 0 and 49.9 is too little and stays. The number
    /// after the underscore is the free calls less one: 1 gives "60_0", 0 gives "60_-1". Where no
    /// call is made, the key stays empty and a free call isn't spent either.
    /// </summary>
    [Theory]
    [InlineData(1, 0, true, 0, "60_0")] // the first one of the day is free
    [InlineData(0, 50, true, 0, "60_-1")]
    [InlineData(0, 49.9f, true, 49.9f, "")]
    [InlineData(0, 80, false, 80, "")] // nothing to sell: nothing is used up
    [InlineData(1, 80, false, 80, "")]
    public void A_call_for_customers_costs_only_what_it_brings(int free, float popularity, bool hasGoods, float left, string kept)
    {
        if (hasGoods)
        {
            // A shop counts here only with power, an open sale, chosen goods and a stock of them,
            // so all four are set.
            var shop = play.Build<WareHouse>(Ids.wareHouseID);
            (shop.turnOnPower, shop.data.isSale) = (true, true);
            shop.SetSaleGoods(1001, true, 0);
            Game.wareHouse.warehouseObjDic[1001] = 50;
        }
        Panel.freeAskNum = free;
        Game.curPopularity = popularity;
        Panel.OnAskLostClient();
        Assert.Equal((left, kept), (Game.curPopularity, play.Stage.Store.Text("askClientKey")));
    }

    [Fact]
    public void What_research_opens_has_a_place_to_fly_to()
    {
        using var bunker = Play.InBunker();
        Assert.All(["callClient", "world", "tribe"], opened => Assert.NotNull(Panel.FlashGMBut(opened)));
    }

    [Fact]
    public void A_gift_pack_is_there_once_before_and_after_its_window_closes()
    {
        using var bunker = Play.InBunker();
        var game = bunker.Game;
        var (water, coins, food) = (game.curdiamond, game.curCoinNum, game.GetObjStoredNum(Ids.foodId));
        ShowGiftWin.Instance.FlashData(new Dictionary<int, int> { [Ids.diamondID] = 60, [Ids.coinID] = 500, [Ids.foodId] = 40 });
        // The first round checks before anything is closed, the next two after one and two calls
        // of HidePanels. The gifts must be there from the start and mustn't be added again by
        // closing.
        for (var closed = 0; closed < 3; closed++)
        {
            Assert.Equal((water + 60, coins + 500, food + 40), (game.curdiamond, game.curCoinNum, game.GetObjStoredNum(Ids.foodId)));
            UICameraManager.Instance.HidePanels();
        }
    }

    [Fact]
    public void Seven_gifts_come_on_seven_days_also_over_new_year()
    {
        var store = new Store();
        var rows = new List<int>();
        // Nine visits on eight different days must give the rows 0 to 6 once each. The second
        // visit on 2 January brings nothing new, the week without a visit before 9 January doesn't
        // start the row again, and after the seventh gift on 11 January nothing is left for the
        // 12th.
        foreach (var day in new DateTime[]
        {
            new(2027, 12, 29), new(2027, 12, 31), new(2028, 1, 1), new(2028, 1, 2), new(2028, 1, 2), new(2028, 1, 9), new(2028, 1, 10),
            new(2028, 1, 11), new(2028, 1, 12),
        })
        {
            // Each visit is a new game on the same store, so what was already taken is known only
            // from what the last visit stored.
            using var visit = Play.InBunker(store);
            visit.Stage.Clock.SetCalendar(day);
            var notices = InfoTipManager.Instance;
            notices.FlashDayGif();
            if (!notices.dayGiftBut.Active) continue;
            rows.Add(notices.dayGift_GetedIndex);
            notices.dayGiftBut.Click!();
            SevenDayGifWin.Instance.OnExit(); // a gift that was only looked at is still there
            Assert.True(notices.dayGiftBut.Active);
            notices.dayGiftBut.Click!();
            SevenDayGifWin.Instance.confirmBut.Click!();
            notices.FlashDayGif();
            Assert.False(notices.dayGiftBut.Active);
        }
        Assert.Equal(Enumerable.Range(0, 7), rows);
    }
}
