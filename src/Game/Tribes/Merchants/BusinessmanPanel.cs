/*
 * Trades with a visiting merchant in both directions. FlashData takes the visitor, his visit and
 * his offer; Refresh builds the rows for the open tab, and a row reports back through OnChoiceObj,
 * which sets the one choice that Total, Water and WhyNot read. OnDoDeal checks again, moves goods
 * and payment through Buy or Sell, lowers the lot and refreshes. Meanwhile Update closes the panel
 * once the visitor no longer waits.
 */
namespace Lamplight.Game.Tribes;

/// <summary>The merchant's cart: what goes, what comes, what each is worth today, and what his people will think of it.</summary>
public sealed class BusinessmanPanel : PanelBase<BusinessmanPanel>
{
    const int Hellos = 6, Thanks = 3, FirstDealPleases = 5;

    public Window window = null!;
    public Label words = null!, giveNum = null!, getNum = null!, friendliness = null!, waterTaken = null!;
    public Toggle sellsTab = null!, buysTab = null!;
    public Grid rows = null!;
    public Widget heart = null!;
    public BuyFeitingUnit airship = null!;
    public Sprite face = null!, giveIcon = null!, getIcon = null!;
    public Button payBut = null!, payByDiamondBut = null!, cancelBut = null!, robBut = null!;

    Client? actor;
    TravellingMerchant? visit;
    MerchantOffer offer = new();
    DealUnit? choice;
    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;

    bool HeSells => sellsTab.on;

    protected override void Start()
    {
        (sellsTab.Click, buysTab.Click) = (Refresh, Refresh);
        (payBut.Click, payByDiamondBut.Click) = (() => OnDoDeal(InCoins), () => OnDoDeal(InWater));
        (payBut.Enabled, payBut.Why) = (() => WhyNot(InCoins) == "", () => WhyNot(InCoins));
        (payByDiamondBut.Enabled, payByDiamondBut.Why) = (() => WhyNot(InWater) == "", () => WhyNot(InWater));
        payByDiamondBut.Text = () => Water.ToString();
        cancelBut.Click = OnCancelDeal;
        // The robbery runs from the warning window's confirmation, not from this click.
        robBut.Click = () => WarringPanel.Instance.warringWin.FlashData("merchant_rob_tip", OnRob);
        robBut.Enabled = () => Game.researchCenter?.ActiveBuilding(Ids.bulletFactoryID) == true;
        robBut.Why = () => Text("merchant_rob_locked");
    }

    public void FlashData(Client actor)
    {
        if (actor.visit is not TravellingMerchant merchant) return;
        // Compared before the field is overwritten: a new visitor gets a random greeting, while
        // reopening for the same one keeps his last words.
        if (this.actor != actor) words.text = Text("merchant_hello_" + Chance.Range(0, Hellos - 1));
        (this.actor, visit, offer) = (actor, merchant, merchant.Offer);
        face.sprite = "actor/" + Ids.busnessManID;
        // HeSells reads this toggle, so it has to be set before Refresh picks the lots.
        sellsTab.on = true;
        HideOrShow(true);
        airship.FlashData();
        Refresh();
    }

    protected override void Update()
    {
        if (!IsOpen || actor == null || !second.Due()) return;
        // He may be gone, busy with something else, or have less than one second left; in each
        // case there is nobody to trade with.
        if (!actor.Exists() || actor.actionState != ActionState.waitForEvent || actor.GetWaitTimeForEvent() < 1) OnExit();
        else ShowTime();
    }

    void ShowTime()
    {
        if (actor == null) return;
        var people = actor.tribe is { } tribe ? tribe.People : Text("荒野商盟");
        window.Note = $"{people} · {Text("merchant_stays")} {GUItool.TimeDispley(actor.GetWaitTimeForEvent(), 1)}";
    }

    void Refresh()
    {
        // The rows are about to be filled anew, so a kept choice could point to a row that now
        // shows other goods.
        choice = null;
        rows.Fill((HeSells ? offer.sells : offer.buys).Where(lot => lot.num > 0),
            (DealUnit unit, MerchantOffer.Lot lot) => unit.FlashData(LineOf(lot), HeSells, MostOf, OnChoiceObj));
        ShowTime();
        ShowDeal();
    }

    TradeLine LineOf(MerchantOffer.Lot lot)
    {
        var (price, most) = HeSells ? (MerchantOffer.PriceWhenSold(lot), lot.num) : MerchantOffer.PriceWhenBought(lot);
        // When he buys, the smallest of three limits counts: a lot of 18, a most of 10 and 7 in
        // store offer 7.
        var offered = HeSells ? lot.num : Math.Min(Math.Min(lot.num, most), Game.GetObjStoredNum(lot.id));
        return new TradeLine(lot.id, offered, price, WhyOf(lot, price), HeSells && MerchantOffer.IsRare(lot.id));
    }

    /// <summary>"Usually 14, today 18. He adds 12%." And if he has heard what was paid for it elsewhere, he says so.</summary>
    string WhyOf(MerchantOffer.Lot lot, int price)
    {
        var today = MarketSystem.Instance.GetObjMatPrice(lot.id);
        var why = string.Format(Text("merchant_why"), MarketSystem.GetObjCurPrice(lot.id), today, $"{lot.rate:+0;-0;0}%");
        // With 18 today and a rate of 12% the full price would be (int)20.16 = 20; a price of 17
        // is below it and adds the second line.
        return !HeSells && price < (int)(today * (1 + lot.rate / 100f)) ? why + "\n" + Text("merchant_why_known") : why;
    }

    /// <summary>
    /// When he sells, the better of the two ways to pay sets the limit, as they can't be mixed: 50
    /// coins at 14 reach for 3. Water is also limited by what he can still take. The price has to
    /// be above 0, or the division throws.
    /// </summary>
    int MostOf(DealUnit unit) => !HeSells ? Game.GetObjStoredNum(unit.line.Id)
        : Math.Max(Game.curCoinNum / unit.line.Price, Math.Min(Game.curdiamond, offer.diamondLeft) * MyTool.CoinsForWater / unit.line.Price);

    void OnChoiceObj(DealUnit unit)
    {
        // A deal is about one kind of goods, so choosing here sets the other rows back to 0.
        foreach (var other in rows.Cells.Select(cell => cell.Get<DealUnit>()!).Where(other => other != unit && other.curNum > 0)) other.ShowCount(0);
        // Going back to 0 takes the choice away, and both pay buttons then refuse.
        choice = unit.curNum > 0 ? unit : null;
        ShowDeal();
    }

    int Total => choice == null ? 0 : choice.curNum * choice.line.Price;
    int Water => MyTool.GetDemaindNum(Total);
    Price Cost(bool byCoin) => byCoin ? Price.Coins(Total) : Price.Water(Water);

    void ShowDeal()
    {
        var (thing, count) = (choice?.line.Id.ToString() ?? "", choice == null ? "-" : "x" + choice.curNum);
        var coins = choice == null ? "-" : Short(Total);
        (giveIcon.sprite, giveNum.text, getIcon.sprite, getNum.text) = HeSells ? ("coin", coins, thing, count) : (thing, count, "coin", coins);
        // Red warns that the coins don't suffice; paying with water may still be possible.
        giveNum.colour = !HeSells || Total <= Game.curCoinNum ? Tones.Amber : Tones.Bad;
        heart.Active = actor?.tribe is { } && Tribe.AreKnown;
        friendliness.text = offer.hasTraded ? "+0" : "+" + FirstDealPleases;
        payByDiamondBut.Active = HeSells;
        var most = MerchantOffer.CanCarriedDiamond();
        // Shows what he has taken so far: with 100 at most and 70 left it reads 30/100. It stops
        // at 0 should more be left than the present most.
        waterTaken.text = $"{Math.Max(0, most - offer.diamondLeft)}/{most}";
    }

    const bool InCoins = true, InWater = false;

    /// <summary>
    /// An empty answer means that the deal can go ahead. Anything else disables the button and is
    /// shown as its reason; "-" refuses without repeating what the coin button says.
    /// </summary>
    string WhyNot(bool byCoin)
    {
        // What holds for both ways to pay stands on the large button.
        if (choice == null) return byCoin ? Text("merchant_choose") : "-";
        // When he buys, the player pays nothing, so neither store space nor money is checked.
        if (!HeSells) return "";
        if (Game.IsOverWareHouse()) return byCoin ? Text("地堡仓库容量已达极限，不能添加更多物件！") : "-";
        if (!byCoin && Water > offer.diamondLeft) return Text("merchant_water_full");
        return Cost(byCoin).WhyInShort();
    }

    public void OnDoDeal(bool byCoin)
    {
        // Checked again at the click, because stock, money or the offer may have changed since the
        // button was last drawn.
        if (choice is not { } deal || WhyNot(byCoin) != "" || offer.Find(deal.line.Id, HeSells) is not { } lot) return;
        var (id, num, price) = (deal.line.Id, Math.Min(deal.curNum, lot.num), deal.line.Price);
        if (!HeSells) num = Math.Min(num, Game.GetObjStoredNum(id)); // some of it may have been eaten meanwhile
        // Coins and water are reported apart, with 0 for the one not used; what the player sells
        // is always counted in coins.
        AnalyticsCount.InstanceOrNull?.DealAction(id, num, !HeSells || byCoin ? num * price : 0, !HeSells || byCoin ? 0 : Water);
        if (HeSells) Buy(id, num, byCoin, price);
        else Sell(id, num, num * price);
        // A lot that reaches 0 is left out by the Refresh below.
        lot.num -= num;
        Deeds.Tell(Deed.Traded, about: id);
        Please();
        // Comes after the lot, the water and hasTraded have changed, so the visit is remembered as
        // the deal left it.
        visit!.Remember();
        words.text = Text("merchant_thanks_" + Chance.Range(0, Thanks - 1));
        Refresh();
    }

    void Buy(int id, int num, bool byCoin, int price)
    {
        // Water and Cost are worked out from choice, so paying has to happen before Refresh clears
        // it.
        if (!byCoin) offer.diamondLeft -= Water;
        Cost(byCoin).Pay();
        Game.AddObjToWareHouse(id, num, true);
        MainUIPanel.InstanceOrNull?.AddMatToWarehouse(id, num);
        TradersLedger.Instance.Bought(id, num, price);
        // The sign tells the market the direction: negative when the player buys, positive in
        // Sell.
        MarketSystem.Instance.DoDeal(id, -num);
        Notices.ShowTip(Text("purchaseSucceeded"));
    }

    void Sell(int id, int num, int total)
    {
        Game.SubObjFormWareHouse(id, num);
        Game.AddOrSubCoin(total);
        MarketSystem.Instance.DoDeal(id, num);
        TradersLedger.Instance.Sold(id, num);
        Notices.ShowLine($"{Text("获得氧气罐")}x{total}");
    }

    /// <summary>His people like it when somebody trades with him; once a visit is enough.</summary>
    void Please()
    {
        // The first deal of a visit brings +5, later ones nothing. A merchant without a tribe
        // changes no friendship, but the flag is set all the same.
        if (!offer.hasTraded) actor!.tribe?.ChengeFriendLinss(FirstDealPleases, "deed_merchant");
        offer.hasTraded = true;
    }

    void OnRob()
    {
        // The warning may have stood open for a while, so he might have left before the answer.
        if (!actor.Exists() || visit == null) return;
        // Kept in a local, so that the robbery doesn't depend on the field once the panel has
        // closed.
        var victim = visit;
        OnExit();
        victim.BeRobbed();
    }

    void OnCancelDeal()
    {
        // Leaving is the answer to his visit: true if anything was traded, otherwise false.
        actor?.OnResPonseEvent(offer.hasTraded);
        OnExit();
    }
}
