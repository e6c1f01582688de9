/*
 * Plays the game without a player and checks what dealings with tribes and merchants lead to. Each
 * test gets a furnished bunker from Bunker and then reaches the game's systems through their
 * static Instance properties, changing stock, coins and days directly. The tests with the Balance
 * trait go through twelve weeks day by day, hand a table of figures to Figures.Note and assert
 * only wide limits. The others follow one request or treaty from its start to its effect on stock,
 * coins, debts and deeds, mostly by running the stage until the visit has gone.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Tribes;

/// <summary>
/// Printed by <c>./test --balance</c>: what comes of twelve weeks among the neighbours, and whether goods
/// can be carried round for profit.
/// </summary>
public sealed class TwelveWeeksTests
{
    const int Weeks = 12, Level = 9;

    /// <summary>
    /// Makes the common starting point: five rooms furnished, all research active, every factory
    /// powered and set to the first good it knows. The seed goes on to Play.InBunker, so a test can
    /// be repeated with other chances. The caller owns the result and has to dispose of it.
    /// </summary>
    static Play Bunker(int seed = 1)
    {
        var play = Play.InBunker(difficulty: 1, seed: seed);
        play.Stage.Texts.Language = Language.English;
        var centre = play.Game.researchCenter!;
        centre.data.level = Level;
        foreach (var research in centre.data.scienceDataList) research.isActive = true;
        var home = HomeFieldManager.Instance;
        foreach (var (cave, kind) in new[]
        {
            (41, Ids.adminHouseID), (42, Ids.wareHouseID), (43, Ids.drugFactoryID), (34, Ids.foodFactoryID), (33, Ids.energyFactoryID),
        })
        {
            Play.Furnish(cave, kind);
        }
        play.Run(1);
        // Only the factories among the rooms are switched on. First() throws when a factory knows
        // no goods, so research has to be active before this point.
        foreach (var factory in home.GetAllBuilding().Where(room => room.isFactory))
        {
            factory.turnOnPower = true;
            factory.SetProcess(factory.KnownGoods.First(), putOn: true, index: 0); // who makes nothing is closed
        }
        MarketSystem.Instance.LoadData();
        return play;
    }

    /// <summary>
    /// Whoever says yes has friends after twelve weeks, whoever says no has a war, who sells, takes presents and robs
    /// merchants has a bit of both, and none of them drowns in envoys.
    /// </summary>
    [Theory, Trait("Category", "Balance")]
    [InlineData("trader"), InlineData("miser"), InlineData("fighter")]
    public void Three_players(string kind)
    {
        using var play = Bunker();
        var faults = new List<string>();
        // Exceptions that only reach the log would otherwise go unnoticed. They are gathered here
        // and fail the test at the end, after the figures have been noted, so the table is still
        // there to read.
        play.Stage.Log.Written += line => faults.AddRange(line.Contains("Exception") ? [line] : []);
        var lines = new List<string> { $"{kind}: week  goodwill of the four    strength   they pay  envoys  merchants  wars  treaties" };
        var (merchants, wars) = (0, 0);
        var wishes = new List<infoType>();
        var moods = new List<double>();
        // The visits under way are looked at many times a day. Add answers false for an event it
        // already holds, so each visit is counted once, however long it stays.
        var known = new HashSet<RandomEvent>();
        for (var day = 0; day < 7 * Weeks; day++)
        {
            // Coins, goods and power are filled up again every day, so that the outcome depends on
            // the answers given and not on a bunker that ran dry.
            play.Game.curCoinNum = 40_000;
            foreach (var id in play.Game.itemDefData.Values.Where(item => item.building is >= 102 and <= 105).Select(item => item.ID))
                play.Game.wareHouse.warehouseObjDic[id] = 60;
            foreach (var id in Enumerable.Range(1, 25)) play.Game.wareHouse.warehouseObjDic[id] = 60;
            foreach (var station in play.Game.powerStation!.GetPowerList()) station.data.curCapacityV = station.maxCapacity;
            // Runs until the whole number of the day changes. The loop has no other way out, so
            // anything that stops the clock, such as an open window, has to be closed inside it.
            for (var today = (int)TimeSystem.Instance.curDay; (int)TimeSystem.Instance.curDay == today;)
            {
                play.Stage.Run(10, .2f);
                // Raiders are struck down at once: wars are to be counted here, not fought out.
                // The list is copied first because a death may change it while it is being walked
                // through.
                foreach (var raider in HomeBattle.Instance.baseMonsList.ToList())
                    if (raider.Exists() && raider.IsAlive) raider.OnHurt(10_000_000);
                // Time stands still while somebody has to read.
                if (SettlementManager.Instance.view is { Active: true }) SettlementManager.Instance.OnExit();
                BatterBattlePanel.Instance.monInfoWin.OnClose();
                foreach (var coming in Visit.UnderWay.Where(known.Add).ToList())
                {
                    // Sorts a new visit into one of three counts. An envoy's wish is kept with its
                    // kind for the summary, a sale counts as a merchant only when the actor is
                    // busnessManID, and type 64 counts as a war. Anything else is passed over.
                    if (coming.curType == TribeEnvoy.Kind) wishes.Add((infoType)coming.wish);
                    else if (coming is { curType: (int)infoType.askForSale, actorId: Ids.busnessManID }) merchants++;
                    else if (coming is { curType: 64 }) wars++;
                }
                foreach (var visitor in Visitors.Instance.allClientsList.ToList())
                    if (visitor.Exists() && visitor.actionState == ActionState.waitForEvent) Answer(kind, visitor);
            }
            // Days count from 0, so the figures are taken on days 6, 13 and so on up to 83, the
            // last day of each week. That gives twelve entries in moods.
            if (day % 7 != 6) continue;
            var tribes = TribeSystem.Instance.tribeList;
            moods.Add(tribes.Average(tribe => tribe.Friendliness));
            lines.Add($"{"",8}{day / 7 + 1,4}  {string.Concat(tribes.Select(tribe => $"{tribe.Friendliness,5}"))}    "
                + $"{string.Join(' ', tribes.Select(tribe => tribe.Military))}  "
                + $"{tribes.Average(tribe => tribe.GetPriceRate(infoType.askForBuy)),7:0}%  {wishes.Count,6} {merchants,10} {wars,5} "
                + $"{AgreeMentSystem.Instance.activedAgreementList.Count(),9}");
        }
        lines.Add("wishes: " + string.Join(", ",
            wishes.CountBy(wish => wish).OrderByDescending(wish => wish.Value).Select(wish => $"{wish.Value} {wish.Key}")));
        Figures.Note([.. lines, .. faults.Take(3), ""]);
        Assert.Empty(faults);
        var mood = moods.TakeLast(Weeks / 2).Average(); // a single bad evening changes a lot
        // The mood is the average over weeks 7 to 12. The trader has to end above 50, the miser
        // below -50 and the fighter strictly between; the table is the failure message.
        Assert.True(kind switch { "trader" => mood > 50, "miser" => mood < -50, _ => mood is > -50 and < 50 }, string.Join('\n', lines));
        // With twelve weeks this allows 12 to 168 envoys: at least one a week and at most two a
        // day on average.
        Assert.InRange(wishes.Count, Weeks, 7 * 2 * Weeks);
    }

    /// <summary>
    /// Answers one waiting visitor in the manner of the given player. A fighter robs a travelling
    /// merchant instead of answering him.
    /// </summary>
    static void Answer(string kind, Client visitor)
    {
        if (visitor.visit is TravellingMerchant merchant && kind == "fighter") merchant.BeRobbed();
        else visitor.OnResPonseEvent(kind == "trader" || kind == "fighter" && visitor.eventData?.type is infoType.askForBuy or infoType.freeOffer);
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
        // Starts with bare shelves, so that only goods bought during this test can be sold again.
        game.wareHouse.warehouseObjDic.Clear();
        play.Stage.Chance.Seed(seed);
        var paid = new Dictionary<int, int>(); // for one
        var (spent, got, best, mostInALot, inShop) = (0, 0, 0f, 0, 0);
        for (var day = 0; day < 7 * Weeks; day++)
        {
            // The day is set by hand and the stage never runs, so prices have to be moved on here:
            // the weekly rates on every seventh day, the market on each day.
            TimeSystem.Instance.curDay = 60 + day;
            if (day % 7 == 0) market.FlashItemPriceWeekRate();
            market.FlashMarketSystem();
            // A merchant comes on days 1, 4, 7 and so on, 28 in all.
            if (day % 3 != 1) continue;
            var offer = MerchantOffer.Make(play.Stage.Chance);
            // Selling comes before buying, so nothing is sold back to the merchant it has just
            // come from.
            foreach (var lot in offer.buys)
            {
                var (price, most) = MerchantOffer.PriceWhenBought(lot);
                // A good that was never bought has the cost int.MaxValue and is skipped, since no
                // price is higher. The var pattern always matches and only gives the cost a name.
                if (paid.GetValueOrDefault(lot.id, int.MaxValue) is var cost && price <= cost) continue;
                // Limited by what the merchant wants, what he takes at most and what is in store.
                // It can be 0: then nothing is gained, but the ratio still counts towards best.
                var num = Math.Min(Math.Min(lot.num, most), game.GetObjStoredNum(lot.id));
                ledger.Sold(lot.id, num);
                game.SubObjFormWareHouse(lot.id, num);
                (got, best) = (got + num * (price - cost), MathF.Max(best, price / (float)cost));
            }
            foreach (var lot in offer.sells)
            {
                var (price, usual) = (MerchantOffer.PriceWhenSold(lot), MarketSystem.GetObjCurPrice(lot.id));
                mostInALot = Math.Max(mostInALot, price * lot.num);
                // Buys only at four fifths of the usual price or less: with a usual price of 100,
                // a lot at 80 is taken and one at 81 is left.
                if (price > .8f * usual) continue;
                (spent, inShop) = (spent + price * lot.num, inShop + (usual - price) * lot.num);
                game.AddObjToWareHouse(lot.id, lot.num, true);
                // Keeps the lowest price ever paid for one piece. Later gains are reckoned from it
                // even if other pieces cost more, so they are rather too high than too low and the
                // limit below is the stricter for it.
                paid[lot.id] = Math.Min(paid.GetValueOrDefault(lot.id, int.MaxValue), price);
                ledger.Bought(lot.id, lot.num, price);
            }
        }
        Figures.Note([$"bought from one merchant and sold to the next, seed {seed}: {spent} coins spent in {Weeks} weeks, {got} gained, "
            + $"best resale x{best:0.00}; dearest lot {mostInALot}; sold in one's own shop instead: {inShop / Weeks} a week"]);
        // The gain has to stay under a twentieth of the outlay: of 1000 coins spent, 49 gained
        // passes and 50 fails. If nothing was bought the test fails too, because 0 is not less
        // than 0.
        Assert.True(got < spent / 20, $"{got} coins from {spent}");
    }

    /// <summary>What was promised is fetched and paid for, as the window said; an empty shelf is remembered, once.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Buyers_fetch_all_and_pay_what_was_shown(bool isGone)
    {
        using var play = Bunker();
        const int thing = Ids.foodId, stock = 60;
        // With an empty purse, the coins at the end are exactly what the buyers paid.
        play.Game.curCoinNum = 0;
        play.Game.wareHouse.warehouseObjDic[thing] = stock;
        TribeSystem.Instance.tribeList[0].SendBuyApply(Ids.foodFactoryID, thing, threat: false);
        Client? envoy = null;
        // Gives the envoy 90 rounds to arrive and wait for an answer. If nobody comes, envoy stays
        // null and the test breaks off where the offer is read.
        for (var second = 0; second < 90 && envoy == null; second++)
        {
            play.Run(1);
            envoy = Visitors.Instance.allClientsList.Find(visitor =>
                visitor.Exists() && visitor.eventData?.tribe != null && visitor.actionState == ActionState.waitForEvent);
        }
        // Number and price are read before the answer, because they are what the visitor was
        // showing when he was told yes.
        var (num, price) = (envoy!.eventData!.objNum, GatePrice.Of(envoy.eventData));
        envoy.OnResPonseEvent(true);
        // The shelf is emptied after the promise but before the goods are fetched; that is the
        // case in which the tribe has to remember a deed.
        if (isGone) play.Game.wareHouse.warehouseObjDic[thing] = 0;
        // Until they have fetched it; afterwards the neighbours go on with their own affairs.
        bool IsUnderWay() => play.Stage.Objects.Every<PickUp>().Any(visit => visit.Exists());
        for (var second = 0; second < 300 && IsUnderWay(); second++) play.Stage.Run(1, .1f);
        Assert.Equal(isGone ? 1 : 0, TribeSystem.Instance.tribeList[0].deeds.Count(deed => deed.why == "deed_nothing_there"));
        Assert.False(IsUnderWay());
        if (isGone) return;
        Assert.Equal((stock - num, 1), (play.Game.GetObjStoredNum(thing), TribeSystem.Instance.tribeList[0].Military));
        Assert.Equal(price, play.Game.purse.AllCoins);
    }

    /// <summary>
    /// The same with everybody who trades: carts, outposts and caravans, the machine in the cellar, envoys in need and travellers
    /// with a story. Whatever was bought from one of them brings less from any other.
    /// </summary>
    [Theory, Trait("Category", "Balance"), InlineData(1), InlineData(2), InlineData(3)]
    public void Nor_from_anybody_to_anybody_else(int seed)
    {
        using var play = Bunker(seed);
        var (game, chance) = (play.Game, play.Stage.Chance);
        chance.Seed(seed);
        var (spent, got, best) = (0, 0, (Ratio: 0f, Way: ""));
        var cost = new Dictionary<int, (int Price, string From)>();
        for (var day = 0; day < 7 * Weeks; day++)
        {
            TimeSystem.Instance.curDay = 60 + day;
            if (day % 7 == 0) MarketSystem.Instance.FlashItemPriceWeekRate();
            MarketSystem.Instance.FlashMarketSystem();
            // Every day is a trial of its own: stock, costs and the traders' ledger start afresh,
            // and only market prices carry over. Goods are bought first, and the tribes' moods and
            // disasters are drawn anew before anybody is asked for an offer.
            game.wareHouse.warehouseObjDic.Clear();
            cost.Clear();
            TradersLedger.Instance.Init();
            Buy();
            foreach (var tribe in TribeSystem.Instance.tribeList)
                (tribe.data.friendliness, tribe.state.curDisaster) = (chance.Range(-100, 100), chance.Roll(.3f) ? Disaster.inSGS : Disaster.fine);
            // Every good is offered in turn to all who might take it. Its cost is added once for
            // each offer, so spent and got are sums for comparison and not money that changed
            // hands.
            foreach (var (id, (price, from)) in cost)
                foreach (var (to, offered, num) in Buyers(id))
                {
                    (spent, got) = (spent + price * num, got + offered * num);
                    if (offered / (float)price > best.Ratio)
                        best = (offered / (float)price, $"{GUItool.NameOf(id)} from {from} for {price}, to {to} for {offered}");
                }
        }
        Figures.Note([$"bought from anybody and offered to anybody else, seed {seed}: {spent} coins paid, {got} offered; "
            + $"best resale x{best.Ratio:0.00}: {best.Way}"]);
        // Below 1 means that no resale brought back what was paid. The lower limit catches a test
        // in which hardly anything was offered: without any offer the ratio stays 0.
        Assert.True(best.Ratio is > .5f and < 1, best.Way);

        // Puts goods in store and notes the lowest price of the day for one piece. With a num of
        // 0, as for the machine, only the price is noted.
        void Take(int id, int num, int price, string from)
        {
            game.AddObjToWareHouse(id, num, true);
            cost[id] = (Math.Min(price, cost.GetValueOrDefault(id, (int.MaxValue, "")).Item1), from);
        }

        void Buy()
        {
            foreach (var lot in MerchantOffer.Make(chance).sells.Take(3))
            {
                TradersLedger.Instance.Bought(lot.id, lot.num, MerchantOffer.PriceWhenSold(lot));
                Take(lot.id, lot.num, MerchantOffer.PriceWhenSold(lot), "a cart");
            }
            var (thing, people) = (chance.Pick([3, 12, 1000, 1008, 1080]), chance.Pick(TribeSystem.Instance.tribeList));
            var table = new DealTable(new("we", new() { [0] = 1_000_000 }, -1, _ => { }),
                new("they", new() { [thing] = 40 }, -1, _ => { }), new(people, [], [thing]));
            table.Move(thing, 40, toLeft: true);
            table.Confirm(table);
            Take(thing, 40, table.GetGoodsPrice(thing, isSale: false), "an outpost");
            game.curdiamond = 100;
            var (shop, box) = (StorePanel.Instance, chance.Pick([122, 131, 132, 133]));
            play.Stage.Clock.SetCalendar(play.Stage.Clock.Calendar.AddDays(1));
            shop.FlashData();
            // Taken before the purchase, so that the difference afterwards is what the box cost.
            var water = game.curdiamond;
            shop.small.Cells.Concat(shop.wide.Cells).Select(cell => cell.Get<StoreUnit>()!)
                .First(offer => offer.title.text == Text("store_" + box)).buyBut.Click!();
            WarringPanel.Instance.warringWin.OnConfirm();
            ShowGiftWin.Instance.OnExit();
            var things = game.storeDefData[box] is { IsBox: true } gift ? gift.GetOutputDic().ToDictionary() : new() { [Ids.enengyID] = 200 };
            var worth = things.Sum(good => good.Value * MarketSystem.GetObjCurPrice(good.Key));
            // Shares the cost of the box among its contents in proportion to their market prices.
            // If it cost 600 coins' worth and holds ten pieces at 20 and five at 40, worth is 400
            // and they are booked at 30 and 60 each. Prices are rounded down, and a good that
            // comes out at 0 is left out.
            foreach (var (id, num) in things)
                if (MarketSystem.GetObjCurPrice(id) * (water - game.curdiamond) * MyTool.CoinsForWater / worth is > 0 and var price)
                    Take(id, 0, price, "the machine");
        }

        // Yields the offers for one good, one at a time, each with the price for one piece. The
        // good has to be in store, because the outpost's total is divided by the stock.
        IEnumerable<(string To, int Price, int Num)> Buyers(int id)
        {
            var have = game.GetObjStoredNum(id);
            var cart = new MerchantOffer.Lot { id = id, num = have, rate = 23 };
            yield return ("a cart", MerchantOffer.PriceWhenBought(cart).Price, have);
            var outpost = new DealTable(new("we", new() { [id] = have }, -1, _ => { }), new("they", [], -1, _ => { }),
                new(chance.Pick(TribeSystem.Instance.tribeList), [], []));
            outpost.Move(id, have, toLeft: false);
            yield return ("an outpost", outpost.Earned / have, have);
            // The var pattern always matches, so the comparison decides: the traveller makes an
            // offer only if the story told this time asks for this very good.
            if (StoryBook.Instance.Find(118)!.Tell() is var wish && wish.objId == id)
                yield return ("a traveller", GatePrice.Of(id, 1, wish.priceRate), wish.objNum);
            if (!MarketSystem.IsGoods(id)) yield break;
            var envoys = RandomSystem.Instance.randomEventList;
            TimeSystem.Instance.curDay += 1;
            chance.Pick(TribeSystem.Instance.tribeList).SendBuyApply(Ids.foodFactoryID, id, threat: false);
            // The request counts only if the last event in the list is a wish to buy; otherwise
            // there is no envoy for this good. The list is emptied afterwards so that the next
            // good does not meet an old envoy.
            if (envoys is [.., { wish: (int)infoType.askForBuy } envoy]) yield return ("an envoy", GatePrice.Of(id, 1, envoy.rate), envoy.itemNum);
            envoys.Clear();
        }
    }

    /// <summary>
    /// Buyers on one day of the week, a cart with materials and a bill on another. Whoever has too little
    /// loses the treaty, and nothing else.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_treaty_about_land_brings_buyers_each_week(bool isGone)
    {
        using var play = Bunker();
        play.Game.wareHouse.warehouseObjDic.Clear();
        play.Game.wareHouse.warehouseObjDic[Ids.foodId] = 300;
        var (railway, treaties) = (TribeSystem.Instance.tribeList[0], AgreeMentSystem.Instance);
        var treaty = new AgreementData(0, LandLine.Of(railway)[0], AgreementData.RightOfWay);
        treaties.AgreeOneAgreement(treaty);
        var coins = play.Game.purse.AllCoins;
        treaties.FlashAgreement(8); // nobody comes on a Tuesday
        Assert.Empty(play.Stage.Objects.Every<PickUp>());
        treaties.FlashAgreement(9);
        // The buyers have already set out, so the shelf is empty when they arrive.
        if (isGone) play.Game.wareHouse.warehouseObjDic[Ids.foodId] = 0;
        WaitFor<PickUp>(play);
        Assert.Equal((!isGone, !isGone), (treaty.isActive, play.Game.purse.AllCoins > coins));
        // Friendliness stays at 0 either way: a missed delivery costs the treaty but no goodwill.
        // Military rises by one only if the goods were handed over.
        Assert.Equal((0, isGone ? 0 : 1), (railway.Friendliness, railway.Military));
        if (!isGone) Assert.InRange(play.Game.GetObjStoredNum(Ids.foodId), 0, 299);
    }

    [Fact]
    public void A_supply_treaty_brings_materials_on_credit_until_the_bill_is_left_lying()
    {
        using var play = Bunker();
        var (railway, treaties) = (TribeSystem.Instance.tribeList[0], AgreeMentSystem.Instance);
        var area = LandLine.Of(railway)[0];
        var mat = Tribe.GetMatFromSelfAreaID(area);
        treaties.AgreeOneAgreement(new AgreementData(0, area, AgreementData.Supply));
        var (had, coins) = (play.Game.GetObjStoredNum(mat), play.Game.curCoinNum);
        // Days 4, 11 and 18 lie a week apart: the first brings goods on credit, the second finds
        // the bill unpaid, the third comes after payment.
        treaties.FlashAgreement(4);
        WaitFor<Delivery>(play);
        var came = play.Game.GetObjStoredNum(mat) - had;
        var bill = came * MarketSystem.Instance.GetObjMatPrice(mat);
        // The bill stands both as a debt to the tribe and in the day's expenses, while the coins
        // are untouched. Checking that something came at all keeps a bill of 0 from passing.
        Assert.Equal((true, bill, bill, coins), (came > 0, railway.data.saleMatCost, TimeSystem.Instance.curExpenseDic[5], play.Game.curCoinNum));
        Assert.Equal(bill, Payday.Bill);
        treaties.FlashAgreement(11);
        Assert.DoesNotContain(play.Stage.Objects.Every<Delivery>(), cart => cart.Exists());
        Assert.Equal("deed_unpaid", railway.deeds[^1].why);
        Payday.Open();
        Assert.True(TribeWin.Instance.IsOpen);
        // Exactly the amount of the bill, so that paying it has to leave 0 coins and clear both
        // entries.
        play.Game.curCoinNum = bill;
        railway.PayBill();
        Assert.Equal((0, 0, 0), (play.Game.curCoinNum, railway.data.saleMatCost, TimeSystem.Instance.curExpenseDic[5]));
        // A cart on its way again shows that the unpaid bill only held up deliveries and did not
        // end the treaty.
        treaties.FlashAgreement(18);
        Assert.Contains(play.Stage.Objects.Every<Delivery>(), cart => cart.Exists());
    }

    /// <summary>Older saved games know what is still to come, but not how much was ordered.</summary>
    [Fact]
    public void A_load_from_an_older_saved_game_is_paid_for()
    {
        using var play = Bunker();
        var railway = TribeSystem.Instance.tribeList[0];
        // The event carries only the ten pieces still to come. The bill has to be worked out from
        // them, ten times the material price.
        new Delivery().BeginAnother(new RandomEvent
        {
            curType = 61, tribeId = 0, actorId = 200, itemId = 1, itemNum = 10, targetType = (int)infoType.askForSale, wish = (int)infoType.agreement,
        });
        WaitFor<Delivery>(play);
        Assert.Equal(10 * MarketSystem.Instance.GetObjMatPrice(1), railway.data.saleMatCost);
    }

    /// <summary>
    /// Runs the stage until no visit of the given kind is left, for at most 300 rounds, and fails
    /// if one is still there. It also succeeds at once if none ever came, so callers have to check
    /// what the visit brought about.
    /// </summary>
    static void WaitFor<T>(Play play) where T : Visit
    {
        for (var second = 0; second < 300 && play.Stage.Objects.Every<T>().Any(visit => visit.Exists()); second++) play.Stage.Run(1, .1f);
        Assert.DoesNotContain(play.Stage.Objects.Every<T>(), visit => visit.Exists());
    }
}
