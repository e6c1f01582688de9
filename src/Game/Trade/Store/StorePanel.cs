namespace Lamplight.Game.Trade;

/// <summary>
/// The oldest machine of the bunker sells crates and boxes for pure water. Some of them only once a day, whichever game is played.
/// </summary>
public sealed partial class StorePanel : PanelBase<StorePanel>, ISaved
{
    const string Sales = "curStoreData";

    public Window window = null!;
    public Label diamond = null!, luckCoin = null!, enengy = null!;
    public ScrollView list = null!;
    public Grid small = null!, wide = null!;

    public readonly List<StoreData> storeList = [];

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        diamond.Text = () => MyTool.GetNumMathStr(Game.curdiamond, 1);
        luckCoin.Text = () => MyTool.GetNumMathStr(Game.curLuckyCoin, 1);
        enengy.Text = () => MyTool.GetNumMathStr(Game.GetObjStoredNum(Ids.enengyID), 1);
    }

    public override void FlashData()
    {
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

    void DoBuy(StoreData offer) => WarringPanel.Instance.warringWin.FlashData(Price.QuestionFor("store_" + offer.ID, offer.diamond), OnConfirm, offer);

    void OnConfirm(StoreData offer)
    {
        var price = Price.Water(offer.diamond);
        if (offer.IsSoldOut || !price.Ask()) return;
        price.Pay();
        offer.CountSale();
        AnalyticsCount.InstanceOrNull?.Buy(Text("store_" + offer.ID));
        if (offer.IsBox) ShowGiftWin.Instance.FlashData(offer.GetOutputDic());
        else Game.AddObjToWareHouse(offer.itemID, offer.num, true);
        Stage.Messages.Send(Notices.waringLine, Text("purchaseSucceeded"));
        if (offer.defLimitNum > 0) FlashData();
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
