using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.State;
using Lamplight.Game.Trade;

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
        cave.BuildingForceById(GameInfo.wareHouseID);
        play.Run(15);
        var shop = (WareHouse)cave.building!;
        if (!shop.data.hasBuilded) shop.FinishBuilding();
        (shop.data.isSale, shop.data.isAuto) = (true, true);
        shop.SetSaleGoods(1001, true, 0);
        play.Game.wareHouse.warehouseObjDic[1001] = 500;
        play.Game.AddObjToWareHouse(GameInfo.electricID, 5000, true);
        play.Run(2);
        play.Game.CurPopularity = 100;
        var (purse, fame) = (play.Game.CurCoinNum, play.Game.CurPopularity);

        Assert.True(home.AskALotsClientByRadio(false));
        play.Run(5);
        var called = home.allClientsList.Count;
        Assert.InRange(called, 5, 30);
        play.Run(200);

        var sold = 500 - play.Game.GetObjStoredNum(1001);
        Assert.InRange(sold, called / 2, 500);
        play.Find<Hud.MainUIPanel>().FlushPendingCoins();
        var price = MarketSystem.GetObjCurPrice(1001);
        Assert.InRange(play.Game.CurCoinNum - purse, sold * price, 2 * sold * price);
        Assert.True(play.Game.CurPopularity > fame);
        Assert.InRange(home.allClientsList.Count, 0, called / 2);
    }
}
