namespace Lamplight.Game.Tests.State;

public class MoneyAndGoodsTests
{
    [Fact]
    public void Pure_water_needs_no_shelf_and_asking_for_more_does_no_harm()
    {
        using var play = Play.InBunker();
        ExplosionCapcityWin.Instance.FlashCapcityG(10000);
        ExplosionCapcityWin.Instance.OnGrowCacity();
        Assert.False(ExplosionCapcityWin.Instance.growBut.Active);
    }

    [Fact]
    public void Money_never_falls_below_nothing()
    {
        using var play = Play.Ready();
        var game = play.Game;
        game.curCoinNum = 50;
        game.AddOrSubCoin(-80);
        Assert.Equal((0, 0), (game.curCoinNum, game.data.curCoinNum));
        game.AddOrSubCoin(int.MaxValue);
        game.AddOrSubCoin(5);
        Assert.Equal(int.MaxValue, game.curCoinNum);

        game.AddOrSubDiamond(40);
        game.AddOrSubDiamond(-100);
        game.AddOrSubLuckCoin(3);
        game.AddOrSubLuckCoin(-9);
        Assert.Equal((0, 0), (game.curdiamond, game.curLuckyCoin));

        game.AddOrSubPopularity(9000);
        Assert.Equal(2000, game.curPopularity);
        game.AddOrSubPopularity(-5000);
        Assert.Equal(0, game.data.curPopularity);
    }

    [Theory]
    [InlineData(0, 1f, 1000)]
    [InlineData(5, 1.20625f, 1500)]
    [InlineData(10, 1.428125f, 4000)]
    public void Growth_and_stakes_follow_the_research_centre(int level, float growth, int stake)
    {
        using var play = Play.Ready();
        Assert.Equal(1, play.Game.R());
        play.Build<ResearchCenter>(101).data.level = level;
        Assert.Equal(growth, play.Game.R(), 5);
        Assert.Equal(stake, play.Game.GetMiniGameCapital());
    }

    [Fact]
    public void Goods_made_here_wait_for_room_and_goods_bought_find_some()
    {
        using var play = Play.Ready();
        var game = play.Game;
        Assert.Equal((3000, 1500), (game.GetTotalStoreByWarehouseList(), game.GetMaxStoreNumByObjId(1001, false)));

        Assert.Equal(1500, game.AddObjToWareHouse(1001, 1600, force: false));
        Assert.Equal(1600, game.AddObjToWareHouse(1001, 1600, force: true));
        Assert.Equal(3100, game.GetObjStoredNum(1001));
        Assert.Equal(0, game.AddObjToWareHouse(1002, 5, force: false)); // all stores are full now
        Assert.Equal(5, game.AddObjToWareHouse(1002, 5, force: true));

        game.SubObjFormWareHouse(1001, 2000);
        Assert.Equal(0, game.AddObjToWareHouse(1001, 0, force: false)); // adding takes nothing away
        Assert.Equal(1100, game.GetObjStoredNum(1001));
        game.SubObjFormWareHouse(1002, -3);
        game.SubObjFormWareHouse(1002, 3);
        Assert.Equal(0, game.GetObjStoredNum(1002));

        game.SubObjFormWareHouse(987654, 1);
        Assert.Equal("waringLine lackMat", play.Said.Last());
    }

    [Fact]
    public void Money_takes_no_room()
    {
        using var play = Play.Ready();
        var game = play.Game;
        var coins = game.curCoinNum;
        Assert.Equal(200, game.AddObjToWareHouse(0, 200, false));
        Assert.Equal(coins + 200, game.curCoinNum);
        game.AddObjToWareHouse(Ids.honorID, 9000, true);
        Assert.False(game.IsOverWareHouse());
    }

    [Fact]
    public void More_room_costs_a_tenth_of_what_would_fill_it_and_can_be_had()
    {
        using var play = Play.InBunker();
        var game = play.Game;
        var (window, cakes) = (ExplosionCapcityWin.Instance, game.itemDefData[Ids.foodId]);
        game.curCoinNum = 100 * cakes.stepMaxNum;
        foreach (var thing in game.itemDefData.Keys) game.AddObjToWareHouse(thing, 1, true);
        var room = game.GetMaxStoreNumByObjId(Ids.foodId, false);
        window.FlashCapcityG(Ids.foodId);
        Assert.True(window.growBut.CanBeUsed, window.growBut.Why!());
        window.OnGrowCacity();
        Assert.Equal((room + cakes.stepMaxNum, (1000 - cakes.defPrice) * cakes.stepMaxNum / 10),
            (game.GetMaxStoreNumByObjId(Ids.foodId, false), game.curCoinNum));
    }

    [Fact]
    public void A_bought_capacity_level_makes_room()
    {
        using var play = Play.Ready();
        var game = play.Game;
        game.itemDefData[1001].stepMaxNum = 40;
        Assert.Equal((1500, 1540), (game.GetMaxStoreNumByObjId(1001, false), game.GetMaxStoreNumByObjId(1001, true)));
        Assert.Equal(4 * game.itemDefData[1001].defPrice, game.GetGrowCostByObjId(1001));
        game.AddObjToWareHouse(1001, 100, true);
        var held = game.GetHasedGoodsCapcity();
        game.GrowObjCapcity(1001);
        Assert.Equal((1540, held - 40), (game.GetMaxStoreNumByObjId(1001, false), game.GetHasedGoodsCapcity()));
    }

    [Fact]
    public void A_deeper_larder_leaves_more_room_in_a_full_store()
    {
        using var play = Play.InBunker();
        var game = play.Game;
        game.AddObjToWareHouse(Ids.foodId, 10_000, true);
        var (held, larder) = (game.GetHasedGoodsCapcity(), game.GetMaxFoodStoriedV());
        game.researchCenter!.ActiveScience(game.researchCenter.GetScienceData(4601)!);
        Assert.Equal((larder * 3 / 2, held - larder / 2), (game.GetMaxFoodStoriedV(), game.GetHasedGoodsCapcity()));
    }

    [Fact]
    public void Found_things_go_where_their_number_belongs()
    {
        using var play = Play.Ready();
        var game = play.Game;
        var coins = game.curCoinNum;
        foreach (var id in new[] { 0, 1005, 10102, 20602, 25000 }) game.GetObjByExploreOrEvent(id, 3);
        play.Run(2);
        int[] held = [.. new[] { 0, 1005, 10102, 20602 }.Select(game.GetObjStoredNum)];
        Assert.Equal([coins + 3, 3, 3, 3], held);
        Assert.Contains("获得未知物件  25000 : 3", play.Stage.Log.Lines);
    }

    [Fact]
    public void A_thief_takes_what_there_is_plenty_of()
    {
        using var play = Play.Ready();
        var goods = play.Game.wareHouse;
        foreach (var id in goods.warehouseObjDic.Keys.ToList()) goods.warehouseObjDic[id] = 10;
        Assert.Equal(0, goods.GetStolenItem());
        (goods.warehouseObjDic[1000], goods.warehouseObjDic[1300]) = (11, 50);
        Assert.Equal(1000, goods.GetStolenItem());
    }
}
