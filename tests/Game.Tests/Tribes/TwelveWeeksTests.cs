using Lamplight.Tests;

namespace Lamplight.Game.Tests.Tribes;

/// <summary>Printed by <c>./test --balance</c>: what comes of twelve weeks among the neighbours, and whether goods can be carried round for profit.</summary>
public sealed class TwelveWeeksTests
{
    const int Weeks = 12, DayLength = 517, Level = 9;

    static Play Bunker(int seed = 1)
    {
        var play = Play.InBunker(difficulty: 1, seed: seed);
        var centre = play.Game.researchCenter!;
        centre.data.level = Level;
        foreach (var research in centre.data.scienceDataList) research.isActive = true;
        var home = HomeFieldManager.Instance;
        foreach (var (cave, kind) in new[] { (41, Ids.adminHouseID), (42, Ids.wareHouseID), (43, Ids.drugFactoryID), (34, Ids.foodFactoryID), (33, Ids.energyFactoryID) })
        {
            home.GetCaveByIndex(cave)!.BuildingForceById(kind);
            home.GetCaveByIndex(cave)!.building!.MarkBuilt();
            home.GetCaveByIndex(cave)!.building!.Init();
        }
        play.Run(1);
        foreach (var factory in home.GetAllBuilding().Where(room => room.isFactory))
        {
            factory.turnOnPower = true;
            factory.data.unShelvedItemList = [.. play.Game.itemDefData.Values.Where(item => item.building == factory.ID).Take(4).Select(item => item.ID)];
        }
        MarketSystem.Instance.LoadData();
        return play;
    }

    /// <summary>Whoever says yes has friends after twelve weeks, whoever says no has a war, and neither drowns in envoys.</summary>
    [Theory, Trait("Category", "Balance")]
    [InlineData("trader"), InlineData("miser"), InlineData("fighter")]
    public void Three_players(string kind)
    {
        using var play = Bunker();
        var faults = new List<string>();
        play.Stage.Log.Written += line => faults.AddRange(line.Contains("Exception") ? [line] : []);
        var lines = new List<string> { $"{kind}: week  goodwill of the four    strength   they pay  envoys  merchants  wars  treaties" };
        var (envoys, merchants, wars) = (0, 0, 0);
        var known = new HashSet<RandomEvent>();
        for (var day = 0; day < 7 * Weeks; day++)
        {
            play.Game.curCoinNum = 40_000;
            foreach (var id in play.Game.itemDefData.Values.Where(item => item.building is >= 102 and <= 105).Select(item => item.ID)) play.Game.wareHouse.warehouseObjDic[id] = 60;
            foreach (var id in Enumerable.Range(1, 25)) play.Game.wareHouse.warehouseObjDic[id] = 60;
            for (var part = 0; part < DayLength; part += 10)
            {
                play.Stage.Run(10, .2f);
                foreach (var raider in HomeBattle.Instance.baseMonsList.ToList())
                    if (raider.Exists() && raider.IsAlive) raider.OnHurt(10_000_000);
                if (SettlementManager.Instance.view is { Active: true }) SettlementManager.Instance.OnExit();
                foreach (var coming in Visit.UnderWay(play.Stage).Where(known.Add).ToList())
                {
                    if (coming.curType == TribeEnvoy.Kind) envoys++;
                    else if (coming is { curType: (int)infoType.askForSale, actorId: Ids.busnessManID }) merchants++;
                    else if (coming is { curType: 64 }) wars++;
                }
                foreach (var visitor in Visitors.Instance.allClientsList.ToList())
                    if (visitor.Exists() && visitor.actionState == ActionState.waitForEvent) Answer(kind, visitor);
            }
            if (day % 7 != 6) continue;
            var tribes = TribeSystem.Instance.tribeList;
            lines.Add($"{"",8}{day / 7 + 1,4}  {string.Concat(tribes.Select(tribe => $"{tribe.Friendliness,5}"))}    {string.Join(' ', tribes.Select(tribe => tribe.Military))}  "
                + $"{tribes.Average(tribe => tribe.GetPriceRate(infoType.askForBuy)),7:0}%  {envoys,6} {merchants,10} {wars,5} {AgreeMentSystem.Instance.activedAgreementList.Count(),9}");
        }
        Figures.Note([.. lines, .. faults.Take(3), ""]);
        Assert.Empty(faults);
        var mood = TribeSystem.Instance.tribeList.Average(tribe => tribe.Friendliness);
        Assert.True(kind == "trader" ? mood > 50 : mood < 0, string.Join('\n', lines));
        Assert.InRange(envoys, Weeks, 7 * 2 * Weeks);
    }

    static void Answer(string kind, Client visitor)
    {
        if (visitor.visit is TravellingMerchant merchant && kind == "fighter") merchant.BeRobbed();
        else visitor.OnResPonseEvent(kind == "trader" || kind == "fighter" && visitor.eventData?.type is infoType.askForBuy);
    }

    /// <summary>
    /// Somebody who knows all prices buys whatever a merchant has cheap, keeps it as long as he likes, and sells it to the merchant
    /// who pays best. Traders' common ledger has to spoil that for him.
    /// </summary>
    [Theory, Trait("Category", "Balance"), InlineData(1), InlineData(2), InlineData(3)]
    public void Nobody_lives_off_carrying_goods_from_cart_to_cart(int seed)
    {
        using var play = Bunker(seed);
        var (game, market, ledger) = (play.Game, MarketSystem.Instance, TradersLedger.Instance);
        game.wareHouse.warehouseObjDic.Clear();
        play.Stage.Chance.Seed(seed);
        var paid = new Dictionary<int, int>(); // for one
        var (spent, got, best, mostInALot, inShop) = (0, 0, 0f, 0, 0);
        for (var day = 0; day < 7 * Weeks; day++)
        {
            TimeSystem.Instance.curDay = 60 + day;
            if (day % 7 == 0) market.FlashItemPriceWeekRate();
            market.FlashMarketSystem();
            if (day % 3 != 1) continue;
            var offer = MerchantOffer.Make(play.Stage.Chance);
            foreach (var lot in offer.buys)
            {
                var (price, most) = MerchantOffer.PriceWhenBought(lot);
                if (paid.GetValueOrDefault(lot.id, int.MaxValue) is var cost && price <= cost) continue;
                var num = Math.Min(Math.Min(lot.num, most), game.GetObjStoredNum(lot.id));
                ledger.Sold(lot.id, num);
                game.SubObjFormWareHouse(lot.id, num);
                (got, best) = (got + num * (price - cost), MathF.Max(best, price / (float)cost));
            }
            foreach (var lot in offer.sells)
            {
                var (price, usual) = (MerchantOffer.PriceWhenSold(lot), MarketSystem.GetObjCurPrice(lot.id));
                mostInALot = Math.Max(mostInALot, price * lot.num);
                if (price > .8f * usual) continue;
                (spent, inShop) = (spent + price * lot.num, inShop + (usual - price) * lot.num);
                game.AddObjToWareHouse(lot.id, lot.num, true);
                paid[lot.id] = Math.Min(paid.GetValueOrDefault(lot.id, int.MaxValue), price);
                ledger.Bought(lot.id, lot.num, price);
            }
        }
        Figures.Note([$"from cart to cart, seed {seed}: {spent} coins spent in {Weeks} weeks, {got} gained, best resale x{best:0.00}; dearest lot {mostInALot}; sold in one's own shop instead: {inShop / Weeks} a week"]);
        Assert.True(got < spent / 20, $"{got} coins from {spent}");
    }

    /// <summary>What was promised is fetched and paid for, as the window said; an empty shelf is remembered, once.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Buyers_fetch_all_and_pay_what_was_shown(bool isGone)
    {
        using var play = Bunker();
        const int thing = Ids.foodId, stock = 60;
        play.Game.curCoinNum = 0;
        play.Game.wareHouse.warehouseObjDic[thing] = stock;
        TribeSystem.Instance.tribeList[0].SendBuyApply(Ids.foodFactoryID, thing, threat: false);
        Client? envoy = null;
        for (var second = 0; second < 90 && envoy == null; second++)
        {
            play.Run(1);
            envoy = Visitors.Instance.allClientsList.Find(visitor => visitor.Exists() && visitor.eventData?.tribe != null && visitor.actionState == ActionState.waitForEvent);
        }
        var (num, price) = (envoy!.eventData!.objNum, GatePrice.Of(envoy.eventData));
        envoy.OnResPonseEvent(true);
        if (isGone) play.Game.wareHouse.warehouseObjDic[thing] = 0;
        // Until they have fetched it; afterwards the neighbours go on with their own affairs.
        bool IsUnderWay() => play.Stage.Objects.Every<PickUp>().Any(visit => visit.Exists());
        for (var second = 0; second < 300 && IsUnderWay(); second++) play.Stage.Run(1, .1f);
        Assert.Equal(isGone ? 1 : 0, TribeSystem.Instance.tribeList[0].deeds.Count(deed => deed.why == "deed_nothing_there"));
        Assert.False(IsUnderWay());
        if (isGone) return;
        Assert.Equal((stock - num, 1), (play.Game.GetObjStoredNum(thing), TribeSystem.Instance.tribeList[0].Military));
        Assert.InRange(play.Game.purse.AllCoins, price - num, price); // each load is rounded down
    }
}
