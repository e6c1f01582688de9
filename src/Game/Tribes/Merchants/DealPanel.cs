namespace Lamplight.Game.Tribes;

/// <summary>
/// An expedition trades with a caravan that it has met, or doesn't only trade. The party pays with what it carries; the caravan
/// has what it has, and pays the plain price for what it takes.
/// </summary>
public sealed class DealPanel : PanelBase<DealPanel>
{
    const int Robbable = 3, Deadly = 8;

    /// <summary>What it costs with the caravan's people if it is robbed. Whoever only tries has paid double, and that is that.</summary>
    public const int Grudge = 20;

    public Window window = null!;
    public Sprite actorIcon = null!, figure = null!;
    public Label words = null!, actorName = null!, belongTribe = null!, tribePriceRate = null!, dengerlevel = null!, exploreName = null!,
        hasedMoney = null!, needCost = null!, canGtedCost = null!;
    public Grid rows = null!;
    public Widget otherSaleG = null!, otherBuyG = null!;
    public Toggle saleBut = null!, buyBut = null!;
    public Button doDealBut = null!, doSaleBut = null!, robBut = null!, cancelBut = null!;

    ExploreData exploretion = new();
    Tribe? tribe;
    Action? ended, rob;

    static GameInfo Game => GameInfo.Instance;

    MapData Land => exploretion.curMap;
    bool TheySell => saleBut.on;
    IEnumerable<DealUnit> Chosen => rows.Cells.Select(cell => cell.Get<DealUnit>()!).Where(unit => unit.curNum > 0);
    int Total => Chosen.Sum(unit => unit.curNum * unit.line.Price);

    protected override void Start()
    {
        (saleBut.Click, buyBut.Click) = (Refresh, Refresh);
        (doDealBut.Click, doSaleBut.Click, cancelBut.Click) = (Buy, Sell, OnExit);
        robBut.Click = () => WarringPanel.Instance.warringWin.FlashData(Text("caravan_ask_rob")
            + (Tribe.AreKnown && Land.trideId < Tribe.Gangs ? string.Format(Text("caravan_grudge"), Grudge) : ""), Rob);
        (doDealBut.Enabled, doDealBut.Why) = (() => Total > 0 && Total <= exploretion.carrieddMoney, () => Text(Total > 0 ? "剩余氧气罐不足" : "没有购买任何物品！"));
        (doSaleBut.Enabled, doSaleBut.Why) = (() => Total > 0, () => Text(rows.Cells.Any() ? "merchant_choose" : "caravan_nothing"));
        robBut.Enabled = () => Game.ResearchLevel >= Game.activeTribeEventLv;
        robBut.Why = () => Text("needRCLevelOver") + (Game.activeTribeEventLv + 1);
    }

    /// <param name="danger">How much stronger the land is than the party; 1 and less is none.</param>
    /// <param name="ended">The party goes on.</param>
    /// <param name="rob">It would rather fight for the goods.</param>
    public void FlashData(ExploreData exploretion, float danger, Action ended, Action rob)
    {
        (this.exploretion, this.ended, this.rob) = (exploretion, ended, rob);
        exploretion.hasTrading = false; // with these people; they don't thank us for what others were paid
        tribe = TribeSystem.Instance.GetTibeByTribeId(Land.trideId);
        var envoy = Tribe.EnvoyOf(Land.trideId);
        window.photo.sprite = "photo/tribe." + Land.trideId;
        (actorIcon.sprite, actorName.text, belongTribe.text) = ("actor/" + envoy, GUItool.NameOf(envoy), Text("tribe_" + Land.trideId));
        (figure.sprite, words.text) = ("figure/" + envoy, OwnWords.Of("askForSale_content", envoy));
        (dengerlevel.text, dengerlevel.colour) =
            ($"{MathF.Max(danger, 1):0}", danger >= Deadly ? Tones.Bad : danger > Robbable ? Tones.Amber : Colour.White);
        tribePriceRate.text = $"{Rate:+0;-0;0}%";
        exploreName.text = $"{Text("exploreLine")} {exploretion.index}";
        saleBut.on = true;
        HideOrShow(true);
        Refresh();
    }

    int Rate => tribe?.GetPriceRate(infoType.askForSale) ?? 0;

    void Refresh()
    {
        (otherSaleG.Active, otherBuyG.Active) = (TheySell, !TheySell);
        rows.Fill((TheySell ? Land.goodsDic : exploretion.carredObjDic).Where(goods => goods.Value > 0),
            (DealUnit unit, KeyValuePair<int, int> goods) =>
            unit.FlashData(LineOf(goods.Key, goods.Value), TheySell, MostOf, _ => ShowSums()));
        ShowSums();
    }

    /// <summary>They add their rate to what they sell. What they buy they pay plainly, and no more than was just paid for it.</summary>
    public int GetGoodsPrice(int objId)
    {
        var usual = MarketSystem.Instance.GetObjMatPrice(objId);
        return TheySell ? Math.Max(1, usual * (100 + Rate) / 100) : TradersLedger.Instance.Offer(objId, usual).Price;
    }

    /// <summary>Pieces that were just bought cheaply go first; the others are asked for afterwards.</summary>
    TradeLine LineOf(int id, int num)
    {
        var price = GetGoodsPrice(id);
        if (TheySell) return new TradeLine(id, num, price, tribe?.WhyPrice(infoType.askForSale) ?? "");
        var usual = MarketSystem.Instance.GetObjMatPrice(id);
        return new TradeLine(id, Math.Min(num, TradersLedger.Instance.Offer(id, usual).Num), price, price < usual ? Text("merchant_why_known") : "");
    }

    int MostOf(DealUnit unit) =>
        !TheySell ? int.MaxValue : Math.Max(0, exploretion.carrieddMoney - Total + unit.curNum * unit.line.Price) / unit.line.Price;

    void ShowSums()
    {
        needCost.text = canGtedCost.text = Short(Total);
        hasedMoney.text = Short(exploretion.carrieddMoney);
    }

    void Buy()
    {
        if (Total < 1 || Total > exploretion.carrieddMoney) return;
        exploretion.carrieddMoney -= Total;
        foreach (var unit in Chosen)
        {
            exploretion.GetObj(unit.line.Id, unit.curNum);
            Land.goodsDic[unit.line.Id] -= unit.curNum;
            TradersLedger.Instance.Bought(unit.line.Id, unit.curNum, unit.line.Price);
            MarketSystem.Instance.DoDeal(unit.line.Id, -unit.curNum);
        }
        exploretion.hasTrading = true;
        Notices.ShowLine(Text("purchaseSucceeded"));
        OnExit();
    }

    void Sell()
    {
        exploretion.carrieddMoney += Total;
        foreach (var unit in Chosen)
        {
            exploretion.carredObjDic[unit.line.Id] -= unit.curNum;
            MarketSystem.Instance.DoDeal(unit.line.Id, unit.curNum);
            TradersLedger.Instance.Sold(unit.line.Id, unit.curNum);
        }
        Refresh();
    }

    void Rob()
    {
        if (!IsOpen) return;
        ended = null; // the fight will say when they go on
        HideOrShow(false);
        rob?.Invoke();
    }

    public override void CloseWithAll()
    {
        if (IsOpen) OnExit();
    }

    public override void OnExit()
    {
        if (exploretion.hasTrading) tribe?.ChengeFriendLinss(tribe.GetFrinedNessChengeV(true, true), "deed_merchant");
        exploretion.hasTrading = false;
        HideOrShow(false);
        var done = ended;
        ended = null;
        done?.Invoke();
    }
}
