/*
 * Plays the dealings at the gate and above ground through the game's own windows, which are filled
 * with FlashData before their buttons are clicked. Answer goes through the waiting visitors and
 * hands merchants to Trade, which robs them or buys, sells through SellTo and may buy an airship.
 * CareForStreet builds the street first, and once it stands raises houses, keeps promises and
 * spends honour, with BuyRounds working in the panel that SpendHonour has opened. SignTreaties
 * pays the tribes' bills and signs for supplies. What is worth buying follows from the shared
 * wishedFor and savedFor, and BuildStreet adds to the former.
 */
namespace Lamplight.Game.Tests.Balance;

// Whoever stands at the gate, and the street that grows above it.
public sealed partial class Keeper
{
    /// <summary>
    /// The first is a divisor: 4 lets a single expense take a quarter of the coins. The second is
    /// alloy that must be left over after a house is raised.
    /// </summary>
    const int LargestPartOfCoins = 4, AlloyForMore = 60;

    /// <summary>What this game has made use of, beside rooms, goods and researches.</summary>
    public HashSet<string> Used { get; } = [];

    /// <summary>What was said at the gate since the week began.</summary>
    public List<string> Answers { get; } = [];

    /// <summary>Everybody gets an answer: yes, if it can be done and doesn't cost the week.</summary>
    void Answer()
    {
        // The loop runs over a copy, so the list may change while visitors are being answered.
        foreach (var visitor in Visitors.Instance.allClientsList.ToList())
        {
            // Those who ask for a job are passed over here and stay waiting.
            if (!visitor.Exists() || visitor.actionState != ActionState.waitForEvent
                || visitor.eventData is not { type: not infoType.askForJob } wish) continue;
            Used.Add(wish.type == infoType.agreement ? "treaty " + wish.agreement!.type : "visit " + wish.type);
            if (wish.type == infoType.dealEvent)
            {
                Answers.Add("traded");
                Trade(visitor);
                continue;
            }
            // Both must hold: nothing is lacking to fulfil the wish, and the price is acceptable.
            // IsWorthIt alone doesn't check that a yes can be carried out.
            var isYes = Matter.Of(wish).Lacks(wish) == null && IsWorthIt(wish);
            Answers.Add($"{wish.type} {(isYes ? "yes" : "no")}");
            visitor.OnResPonseEvent(isYes);
        }
        if (DialogPanel.SomebodyTalks) DialogPanel.Instance.OnExit();
        if (SlotSetWin.Instance.IsOpen) Remember(new FieldWalk(play, Temper).FightForOthers());
    }

    /// <summary>
    /// Wishes that aren't listed get a yes. With 1000 coins, goods at the gate may cost less than
    /// 500 if they are lacked and less than 250 if not; a handout of 10 needs more than 20 in
    /// stock.
    /// </summary>
    bool IsWorthIt(EventData wish) => wish.type switch
    {
        infoType.askForSale => GatePrice.Of(wish) < Game.curCoinNum / (Lacks(wish.objId) ? 2 : LargestPartOfCoins) && !Game.IsOverWareHouse(),
        infoType.askForBuy => Stock(wish.objId) >= wish.objNum,
        infoType.protest or infoType.protestWages => !IsCrooked,
        infoType.askForAHandout or infoType.askForFood => Stock(wish.objId) > 2 * wish.objNum,
        infoType.protectionFee => !IsCrooked && wish.coinNum < Game.curCoinNum / LargestPartOfCoins,
        infoType.agreement => wish.agreement!.coinNum < Game.curCoinNum / LargestPartOfCoins,
        _ => true,
    };

    const int Forgotten = 14; // days
    float lastRobbery;

    /// <summary>
    /// Whatever is missing somewhere and lies on the merchant's cart. A crooked one robs him, once
    /// they have forgotten the last time.
    /// </summary>
    void Trade(Client merchant)
    {
        if (merchant.visit is not TravellingMerchant { Offer: var offer }) return;
        var panel = BusinessmanPanel.Instance;
        panel.FlashData(merchant);
        // As lastRobbery starts at 0, the first robbery also has to wait until more than 14 days
        // have passed.
        if (IsCrooked && panel.robBut.Enabled!() && TimeSystem.Instance.curDay - lastRobbery > Forgotten)
        {
            lastRobbery = TimeSystem.Instance.curDay;
            panel.robBut.Click!();
            WarringPanel.Instance.warringWin.OnConfirm();
            Used.Add("robbed a merchant");
            return;
        }
        // Only the first card that yields at least one piece is bought, as the loop ends after a
        // deal.
        foreach (var card in panel.rows.Cells.Select(cell => cell.Get<DealUnit>()!).Where(card =>
            card.line.Offered > 0 && (savedFor.Contains(card.line.Id) || Lacks(card.line.Id) || card.line.Id == Ids.zombieClipID)).ToList())
        {
            // With 1000 coins and a price of 7, the quarter of 250 pays for 35 pieces. The lower
            // bound of 1 keeps a price of 0 from dividing by zero.
            var num = Math.Min(card.line.Offered, Game.curCoinNum / LargestPartOfCoins / Math.Max(1, card.line.Price));
            // A good that is merely wished for is bought up to the wished number; one that is
            // saved for may take the whole share.
            if (Lacks(card.line.Id) && !savedFor.Contains(card.line.Id)) num = Math.Min(num, wishedFor[card.line.Id] - Stock(card.line.Id));
            if (num < 1) continue;
            // The slider takes a fraction of the offer: 35 out of 50 is 0.7.
            card.numSlider.Changed!((float)num / card.line.Offered);
            panel.OnDoDeal(byCoin: true);
            break;
        }
        SellTo(panel);
        // Only while no airship is in service. If a mission waits for a swap, being able to pay is
        // enough; otherwise it has to be easily paid.
        if (Airships.InService < 1 && (IsSwapAsked ? BuyFeitingUnit.GetCostNum().CanPay() : IsEasilyPaid(BuyFeitingUnit.GetCostNum()))) panel.airship.buyBut.Click!();
        panel.OnExit();
        merchant.OnResPonseEvent(offer.hasTraded);
    }

    const int Heap = 150; // what one will hardly ever need

    /// <summary>Whatever lies in heaps and isn't sold at the gate.</summary>
    void SellTo(BusinessmanPanel panel)
    {
        panel.buysTab.on = true;
        panel.sellsTab.on = false;
        panel.buysTab.Click!();
        foreach (var lot in panel.rows.Cells.Select(cell => cell.Get<DealUnit>()!.line).ToList())
        {
            // An offer of 0 is passed over here, which also keeps the division below sound.
            if (lot.Offered <= 0 || lot.Rate <= -20 || Stock(lot.Id) <= Heap || Ores.Contains(lot.Id) || savedFor.Contains(lot.Id) || Lacks(lot.Id))
                continue;
            // The card is looked up anew for each lot, so none is kept from before an earlier
            // deal.
            var card = panel.rows.Cells.Select(cell => cell.Get<DealUnit>()!).First(card => card.line.Id == lot.Id);
            // Sells down to the heap: of 400 in stock, 250 may go, which is 0.5 of a lot of 500.
            // The cap of 1 applies when the merchant takes less than that.
            card.numSlider.Changed!(Math.Min(1, (Stock(lot.Id) - Heap) / (float)lot.Offered));
            panel.OnDoDeal(byCoin: true);
        }
    }

    /// <summary>Friends deliver what the Ember burns, week by week, and are paid for it.</summary>
    void SignTreaties()
    {
        if (!Tribe.AreKnown || Game.ResearchLevel < 7) return;
        landCard ??= Stage.Resources.Make("Tribes/Peoples/LandLine")!.Get<LandLine>()!;
        foreach (var tribe in TribeSystem.Instance.tribeList)
        {
            // Bills whose parts are all 0 are left alone.
            if (tribe.Bill is var bill && bill.Parts.Any(part => part.Num > 0) && bill.CanPay()) tribe.PayBill();
            foreach (var land in LandLine.Of(tribe).Where(land => Tribe.GetMatFromSelfAreaID(land) is var thing
                && (Ores.Contains(thing) || Lacks(thing)) && AgreeMentSystem.Instance.GetGoodsAgreenment(tribe, land) == null))
            {
                landCard.FlashData(tribe, land, () => { });
                if (!landCard.supplyBut.Enabled!()) continue;
                landCard.supplyBut.Click!();
                SignAgreementWin.Instance.OnSignAgree();
                SignAgreementWin.Instance.OnExit();
                Used.Add("treaty " + AgreementData.Supply);
            }
        }
    }

    LandLine? landCard;

    static LiveArea? Street => Home.liveArea;

    /// <summary>It is built as soon as it can be, then its houses rise, its wishes are heard and its coins spent.</summary>
    void CareForStreet()
    {
        if (Street is not { } street || Game.ResearchLevel < 5) return;
        if (street.data.buildingRate == 0) BuildStreet();
        if (!street.IsBuilt) return;
        RaiseHouses(street);
        KeepPromises(street);
        SpendHonour();
    }

    void BuildStreet()
    {
        // The second material is wished for once more than half the coins are there, so a cost of
        // 1000 coins starts the gathering above 500. This relies on coins being the first part of
        // the cost.
        if (Game.curCoinNum > LiveArea.Cost.Parts[0].Num / 2) wishedFor[LiveArea.Cost.Parts[1].Id] = LiveArea.Cost.Parts[1].Num;
        if (!CanPay("living area", LiveArea.Cost)) return;
        // Without a free crew nothing is started; one is called for, and a later round tries
        // again.
        if (!HasFreeCrew)
        {
            callsForCrew = true;
            return;
        }
        ActiveLiveAreaWin.Instance.FlashData();
        ActiveLiveAreaWin.Instance.confirmBut.Click!();
        ActiveLiveAreaWin.Instance.OnExit();
    }

    void RaiseHouses(LiveArea street)
    {
        // Houses wait until four fifths of the places are taken: with 50 places, 40 people.
        if (street.data.populaceV < .8f * street.data.GetTotalActorNum()) return;
        for (var house = 0; house < street.data.houseLvList.Count; house++)
        {
            // The alloy comes second, and the check below reads it as Parts[1]. A price of 20
            // alloy therefore needs 80 in stock.
            var price = Price.Of(Ids.mineA, street.data.GetUpgradeMatA(house)).And(Ids.alloyID, street.data.GetUpgradeMatB(house));
            if (street.data.IsLocked(house) || street.data.houseLvList[house] > 5 || !price.CanPay()
                || Stock(Ids.alloyID) < price.Parts[1].Num + AlloyForMore) continue;
            price.Pay();
            street.data.OnUpgradeHouse(house);
            return;
        }
    }

    static void KeepPromises(LiveArea street)
    {
        foreach (var wish in street.data.misList)
        {
            // Promises to make or sell goods are only accepted here, at no cost. Supplies are paid
            // at once and their count set to the full number.
            if (!wish.hasChoiced && wish.type is misType.createGoods or misType.saleGood) wish.hasChoiced = true;
            // Goods that are made here must be there twice over, though only the single amount is
            // paid: 10 asked for need 20 in stock.
            if (!wish.hasChoiced && wish.type == misType.supllyGoods
                && Price.Of(wish.conditionId, MarketSystem.IsMade(wish.conditionId) ? 2 * wish.defNum : wish.defNum).CanPay())
            {
                Price.Of(wish.conditionId, wish.defNum).Pay();
                (wish.hasChoiced, wish.curNum) = (true, wish.defNum);
            }
        }
    }

    const int MostForGuns = 8000, PlentyOfHonour = 12000; // the rest is for the Ember

    public int HonourSpent { get; private set; }
    int HonourForGuns { get; set; }

    /// <summary>
    /// Multiplies the gun's number modulo 97 in ByTaste, which gives each game its own order. With
    /// a taste of 5, gun 20 (105 % 97 = 8) comes before gun 1 (10). ByTaste pairs guns and cards by
    /// position, so the cards must stand in the order of the guns that have a price.
    /// </summary>
    readonly int taste = play.Stage.Chance.Range(1, 97);

    /// <summary>Kinds of gun that aren't there yet come first, and not everybody likes the same ones.</summary>
    List<SceneObject> ByTaste(List<SceneObject> cards) =>
        [.. from gun in Game.weaponDefData.Values.Where(gun => gun.defPrice > 0).Zip(cards)
            orderby Game.battery!.data.weaponDataDic[gun.First.ID].isActive, (gun.First.ID + 1) * taste % 97
            select gun.Second];

    /// <summary>Parts of the Ember first; guns while none of those is for sale; and rounds for guns that would stay silent.</summary>
    void SpendHonour()
    {
        var panel = LiveAreaPanel.Instance;
        panel.FlashData(2);
        foreach (var kind in new[] { 2, 1 })
        {
            panel.dealWin.tabList[kind].Click!();
            var cards = panel.dealWin.cards.Cells.ToList();
            foreach (var card in kind == 1 ? ByTaste(cards) : cards)
            {
                // Guns stop once they have cost more than 8000, or when less than 5000 is left
                // after any earlier purchase. From 12000 in stock upwards neither limit counts.
                if (kind == 1 && Stock(Ids.honorID) < PlentyOfHonour && (HonourForGuns > MostForGuns || HonourSpent > 0 && Stock(Ids.honorID) < 5000))
                    break;
                var honour = Stock(Ids.honorID);
                card.Get<Widget>()!.Click!();
                if (panel.dealWin.buyBut.Enabled!()) panel.dealWin.buyBut.Click!();
                // Spending is measured by the change in stock, so a click that buys nothing adds
                // 0.
                HonourSpent += honour - Stock(Ids.honorID);
                if (kind == 1) HonourForGuns += honour - Stock(Ids.honorID);
                // One purchase ends the tab, so a call buys from at most one card of each kind.
                if (honour != Stock(Ids.honorID)) break;
            }
        }
        if (Stock(Ids.honorID) > PlentyOfHonour) BuyRounds(panel.dealWin);
        panel.OnExit();
    }

    /// <summary>A dozen for the gun that would fall silent first.</summary>
    void BuyRounds(LiveDealWin exchange)
    {
        exchange.tabList[0].Click!();
        // Guns may share a kind of round, so each kind is kept once, in order of first appearance,
        // to match the cards by position.
        var rounds = Game.weaponDefData.Values.Where(gun => gun.defPrice > 0).Select(gun => gun.bulletId).Distinct()
            .Zip(exchange.cards.Cells).ToList();
        // The widest gap wins: 40 wanted with 10 in stock counts 30. If even that one is covered,
        // nothing is bought.
        var (id, card) = rounds.MaxBy(round => RoundsWanted(round.First) - Stock(round.First));
        if (RoundsWanted(id) <= Stock(id)) return;
        card.Get<Widget>()!.Click!();
        while (exchange.curNumV < 12) exchange.addBut.Hold!();
        if (exchange.buyBut.Enabled!()) exchange.buyBut.Click!();
    }
}
