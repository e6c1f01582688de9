/*
 * Tests the outside market: how stock turns into prices, how trades move the stock, and how both
 * last over weeks and loading. Most tests build a small market with one unlocked product and its
 * one material, change a stock or rate, and have the market refresh itself before they read
 * prices. Others go on with a saved game, where the market is reached through its static instance.
 * A refresh is always asked for explicitly where a new price is expected.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>Stocks and prices outside.</summary>
public class MarketTests
{
    const int Unlocked = 1000, Wanted = 21, Rare = 94;

    static MarketSystem Market(Play play, int level)
    {
        var centre = play.Build<ResearchCenter>(Ids.reseachCenterID);
        (centre.data.level, centre.Enabled) = (level, false);
        // The product and its recipe are entered before the market is made, so it finds them when
        // it loads. The half second lets that loading end; prices are not to be read earlier.
        centre.data.scienceDataList.Add(new ScienceData { type = 150, forItemId = Unlocked, isActive = true });
        centre.data.itemClipDataList.Add(new ItemData { ID = Unlocked, matA = Wanted, matANum = 1 });
        play.Build<Building>(102).Enabled = false;
        var market = play.Make<MarketSystem>();
        play.Run(0.5f);
        Assert.True(market.LoadIsOver);
        return market;
    }

    [Fact]
    public void Prices_stand_still_until_the_market_wakes()
    {
        using var play = Play.Ready();
        var market = Market(play, play.Game.activeMarketLv - 1);
        market.FlashItemPriceWeekRate();
        market.FlashMarketSystem();
        Assert.Equal(play.Game.itemDefData[Unlocked].defPrice, market.itemCurPriceDic[Unlocked]);
        // Below the waking level materials may still stray up to 4.5 percent from their default,
        // while the product keeps its price exactly.
        Assert.All(play.Game.matDefData.Values.Where(mat => mat.ID > 0),
            mat => Assert.InRange(market.matCurPriceDic[mat.ID], 0.955f * mat.defPrice, 1.045f * mat.defPrice));
    }

    [Fact]
    public void Whatever_the_factories_know_has_a_price_that_moves()
    {
        using var play = Play.GoOnWith("week-12");
        var made = HomeFieldManager.Instance.GetActivedBuildingList().Select(room => room.data.lineProcessList[0]).First(MarketSystem.IsGoods);
        var before = MarketSystem.Instance.GetPriceTrendlinered(made).Count;
        MarketSystem.Instance.FlashMarketSystem();
        // The line grows by the new price unless it already has its 60 entries, when the count
        // cannot rise.
        Assert.True(MarketSystem.Instance.GetPriceTrendlinered(made).Count is var after && (after > before || after == 60));
        Assert.Contains(MarketSystem.GoodsOf(Ids.foodFactoryID), item => item.ID == Ids.foodId);
    }

    [Theory]
    [InlineData(0, 1.5f), InlineData(1, 1), InlineData(2, 0.5f)]
    public void What_the_world_lacks_is_dear(float stockOfNormal, float factor)
    {
        using var play = Play.Ready();
        var market = Market(play, play.Game.activeMarketLv);
        var price = play.Game.matDefData[Wanted].defPrice;
        market.matWorldCapcityDic[Wanted] = stockOfNormal * market.matStandardCapcity[Wanted];
        play.Game.matOuputMul = 0;
        market.FlashMarketSystem();
        Assert.InRange(market.matCurPriceDic[Wanted], (factor - 0.05f) * price, (factor + 0.05f) * price);
        // The price asked for here stays at the default even though the market's own table has
        // moved.
        Assert.Equal(price, MarketSystem.GetObjCurPrice(Wanted));
        Assert.Equal(1, market.GetDemandRate(Rare));
    }

    [Fact]
    public void Trades_move_the_stock_between_nothing_and_twice_the_normal()
    {
        using var play = Play.Ready();
        var market = Market(play, level: 20);
        market.DoDeal(Unlocked, -100000);
        Assert.Equal(0, market.GetObjCurCapcity(Unlocked));
        // One piece sold to an empty market must give exactly 1: the excess of the large purchase
        // is not remembered as a debt.
        market.DoDeal(Unlocked, 1);
        Assert.Equal(1, market.GetObjCurCapcity(Unlocked));
        market.DoDeal(Unlocked, 100000);
        Assert.Equal(market.GetObjStanCapcity(Unlocked) * 2, market.GetObjCurCapcity(Unlocked), 1f);
        // The largest integer must end at the upper limit too, and not wrap round to a negative
        // stock.
        market.DoDeal(Wanted, int.MaxValue);
        Assert.Equal(market.matStandardCapcity[Wanted] * 2, market.GetObjCurCapcity(Wanted));
        // Nothing is asserted for these two ids; the test fails if either deal throws.
        market.DoDeal(-5, 3);
        market.DoDeal(998, 3);
    }

    [Fact]
    public void What_the_world_lacks_it_still_lacks_after_loading()
    {
        using var play = Play.GoOnWith("week-12");
        var market = MarketSystem.Instance;
        market.DoDeal(Wanted, -100_000);
        market.FlashMarketSystem();
        // Copied before the second game opens, because the instance read at the end is then the
        // loaded market.
        var lacked = market.matWorldDemandDic.ToDictionary();
        play.Archive.SaveCurArchive(ArchiveInfo.Running);
        using var later = Play.InBunker(play.Stage.Store);
        later.Run(.5f);
        Assert.InRange(lacked[Wanted], .3f, 1);
        Assert.All(lacked, thing => Assert.Equal(thing.Value, MarketSystem.Instance.GetDemandRate(thing.Key), .05f));
    }

    [Fact]
    public void Weeks_walk_from_where_the_last_one_ended_and_the_line_keeps_sixty_days()
    {
        using var play = Play.Ready();
        var market = Market(play, level: 20);
        // With 50 as the only number to draw, and 70 on the last day of the old week, the new
        // rates can only be 40, 50 or 60.
        market.randomVList = [50];
        market.itemPriceWeekRateDic[Unlocked][6] = 70;
        market.FlashItemPriceWeekRate();
        Assert.All(market.itemPriceWeekRateDic[Unlocked], rate => Assert.Contains(rate, (int[])[40, 50, 60]));
        for (var day = 0; day < 70; day++)
        {
            play.Find<TimeSystem>().curDay = day;
            market.FlashMarketSystem();
        }
        // Seventy refreshes must leave 60 prices. The change shown is the last less the one
        // before, and the price of today drops its fraction.
        var line = market.GetPriceTrendlinered(Unlocked);
        Assert.Equal(60, line.Count);
        Assert.Equal(line[^1] - line[^2], market.GetMarketChenge(Unlocked));
        Assert.Equal((int)line[^1], market.GetObjMatPrice(Unlocked));
    }
}
