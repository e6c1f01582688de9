namespace Lamplight.Game.Trade;

/// <summary>
/// The oldest machine of the bunker sells crates and boxes for pure water. Some of them only once a day, whichever game is played.
/// </summary>
public sealed class StorePanel : PanelBase<StorePanel>, ISaved
{
    const string Sales = "curStoreData";

    public Window window = null!;
    public Label diamond = null!, luckCoin = null!, enengy = null!;
    public ScrollView list = null!;
    public Grid small = null!, wide = null!;

    public readonly List<StoreData> storeList = [];

    int wanted; // air cans

    /// <summary>Water that nobody is talked into spending: for another crew, and to bring back a week after a lost raid.</summary>
    const int Reserve = 100;

    /// <summary>The most air cans that can be had for water to spare; none while there is no such water.</summary>
    public static StoreData? Exchange => Game.storeDefData.Values
        .Where(offer => offer is { isActive: >= 1, itemID: Ids.coinID, diamond: > 0 } && Game.curdiamond - offer.diamond >= Reserve)
        .MaxBy(offer => offer.num);

    /// <summary>Where that is bought, as long as somebody needs it.</summary>
    public Button? ExchangeBut => Game.curCoinNum < wanted && Exchange is { } best
        ? small.Cells.Concat(wide.Cells).Select(cell => cell.Get<StoreUnit>()!).FirstOrDefault(unit => unit.id == best.ID)?.buyBut
        : null;

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        diamond.Text = () => Short(Game.curdiamond);
        luckCoin.Text = () => Short(Game.curLuckyCoin);
        enengy.Text = () => Short(Game.GetObjStoredNum(Ids.enengyID));
    }

    public override void FlashData() => FlashData(wanted: int.MaxValue);

    /// <summary>Somebody needs so many air cans for something: once he has them, no more water is spent for it.</summary>
    public void FlashData(int wanted)
    {
        this.wanted = wanted;
        base.FlashData();
        if (storeList.Count == 0) LoadStoreData();
        window.Note = Text("store_note");
        foreach (var offer in storeList) offer.BeginDay();
        small.Fill(storeList.Where(offer => offer.type == 0), (StoreUnit unit, StoreData offer) => unit.FlashData(offer, DoBuy));
        wide.Fill(storeList.Where(offer => offer.type != 0), (StoreUnit unit, StoreData offer) => unit.FlashData(offer, DoBuy));
        list.Reset();
    }

    void LoadStoreData()
    {
        var sold = SavedText.ReadRecords<StoreData>(Stage.Store.Text(Sales)).Where(offer => offer.defLimitNum > 0).ToList();
        foreach (var row in Game.storeDefData.Values.Where(row => row is { isActive: >= 1, diamond: > 0 }))
        {
            var offer = row.Clone();
            if (sold.Find(known => known.ID == row.ID) is { } known) (offer.limitNum, offer.buyDay) = (known.limitNum, known.buyDay);
            storeList.Add(offer);
        }
    }

    SaveStep ISaved.SaveStep => SaveStep.Shop;

    void ISaved.Save(int slot, bool whole)
    {
        if (storeList.Count > 0) Stage.Store.Set(Sales, SavedText.Records(storeList.Where(offer => offer.defLimitNum > 0)));
    }

    void DoBuy(StoreData offer) => Price.Water(offer.diamond).PayAfterQuestion("store_" + offer.ID, () => !offer.IsSoldOut, () => HandOver(offer));

    void HandOver(StoreData offer)
    {
        offer.CountSale();
        TellTraders(offer);
        AnalyticsCount.InstanceOrNull?.Buy(Text("store_" + offer.ID));
        if (offer.IsBox) ShowGiftWin.Instance.FlashData(offer.GetOutputDic());
        else Game.AddObjToWareHouse(offer.itemID, offer.num, true);
        Notices.ShowLine(Text("purchaseSucceeded"));
        if (offer.defLimitNum > 0) FlashData(wanted);
    }

    /// <summary>Traders know this machine, too: what it gives for a little water is worth no more to them.</summary>
    static void TellTraders(StoreData offer)
    {
        IDictionary<int, int> things = offer.IsBox ? offer.GetOutputDic() : new Dictionary<int, int> { [offer.itemID] = offer.num };
        var goods = things.Where(thing => MarketSystem.GetObjCurPrice(thing.Key) > 0).ToList();
        var worth = goods.Sum(thing => (long)thing.Value * MarketSystem.GetObjCurPrice(thing.Key));
        foreach (var (id, num) in goods)
            TradersLedger.Instance.Bought(id, num,
                (int)Math.Max(1, MarketSystem.GetObjCurPrice(id) * (long)offer.diamond * MyTool.CoinsForWater / worth));
    }

    /// <summary>A parcel that fell from the sky shows what is in it, a moment after the tap.</summary>
    public static void ShowGifBoxDelay(StoreData giftData)
    {
        if (ShowGiftWin.InstanceOrNull is { } window) window.Run(Unpack(window, giftData));
    }

    static IEnumerable<Wait> Unpack(ShowGiftWin window, StoreData gift)
    {
        yield return Seconds(1);
        window.FlashData(gift.GetOutputDic());
    }
}
