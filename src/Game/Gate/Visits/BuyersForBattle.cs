namespace Lamplight.Game.Gate;

/// <summary>Workers arm themselves for a gang's war, and buy here what they want to throw.</summary>
public sealed class BuyersForBattle : Visit
{
    static readonly int[] Armouries = [Ids.energyFactoryID, Ids.bulletFactoryID, Ids.drugFactoryID];

    public int workerId;

    /// <summary>Whatever an armoury has made, or else whatever there is.</summary>
    static List<int> WaresOf(Building shop) =>
        shop.WaresFrom(Armouries) is { Count: > 0 } arms ? arms : shop.data.saleItemList.FindAll(item => item > 0);

    protected override IEnumerable<Wait> Come()
    {
        if (Home.GetCanDealBuildingList().FindAll(shop => WaresOf(shop).Count > 0) is not { Count: > 0 } shops) yield break;
        var workers = Chance.Range(10, 14);
        for (var i = 0; i < workers; i++)
        {
            if (Visitors.CreatClient(Chance.Roll(0.6f) ? workerId : workerId + 1, null) is not { } worker) continue;
            var shop = Chance.Pick(shops);
            var order = new OrderData { itemId = Chance.Pick(WaresOf(shop)) };
            if (Chance.Roll(Game.settingData.richRate)) order.WantMany();
            worker.GoOnBuying(shop, order);
            worker.SetMaxSpeed(Chance.Range(5f, 7));
        }
    }
}
