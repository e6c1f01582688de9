namespace Lamplight.Game.Screens;

/// <summary>
/// What something costs: coins, pure water, stored power, materials and goods, in the order in which they are shown. The
/// same price is shown, asked and paid: <c>if (price.Ask()) price.Pay();</c>
/// </summary>
public sealed class Price
{
    /// <summary>So many of one thing.</summary>
    public readonly record struct Part(int Id, int Num)
    {
        public int Stock => StockOf(Id);
        public bool IsThere => Stock >= Num;
        public string Name => Text(Id == Ids.coinID ? "coin" : Id.ToString());
    }

    public static readonly Price Nothing = new();

    readonly List<Part> parts = [];

    public IReadOnlyList<Part> Parts => parts;

    public static Price Of(int id, int num) => new Price().And(id, num);
    public static Price Coins(int num) => Of(Ids.coinID, num);
    public static Price Water(int num) => Of(Ids.diamondID, num);
    public static Price Power(int num) => Of(Ids.electricID, num);
    public static Price Of(IEnumerable<KeyValuePair<int, int>> costs) =>
        costs.Aggregate(new Price(), (price, cost) => price.And(cost.Key, cost.Value));

    /// <summary>The same and more; what costs nothing is left out.</summary>
    public Price And(int id, int num)
    {
        if (num > 0) parts.Add(new Part(id, num));
        return this;
    }

    public bool CanPay() => Lacking == null;

    /// <summary>The first thing of which there is too little. Coins come last: they come in by themselves while the rest is fetched.</summary>
    public Part? Lacking =>
        parts.Find(part => !part.IsThere && part.Id != Ids.coinID) is { Num: > 0 } thing ? thing
        : parts.Find(part => !part.IsThere) is { Num: > 0 } coins ? coins : null;

    /// <summary>"Iron: 12 short", for the button that can't be pressed; empty when everything is there.</summary>
    public string Why() => Lacking is { } part
        ? string.Format(Text("screen_short"), part.Name, Short(part.Num - part.Stock))
        : "";

    /// <summary>Opens what is known about the first thing that is lacking: where it comes from, and how to get more.</summary>
    public bool LeadToLacking()
    {
        if (Lacking is not { } part) return false;
        switch (part.Id)
        {
            case Ids.coinID: LeadToMoney(part.Num - part.Stock); break;
            case Ids.diamondID: MainUIPanel.InstanceOrNull?.OnShowMainUnitInfo(MainUIInfoShowWin.Water); break;
            case Ids.electricID: Panels.Open("PowerStationPanel"); break;
            default: ItemInfoWin.InstanceOrNull?.FlashDataById(part.Id); break;
        }
        return true;
    }

    /// <summary>
    /// To somebody who waits with money in hand; to the call for customers when there is something to sell; else to the
    /// shelves; and before there are any, to the words about it. What would take days at the counter can be had for spare water.
    /// </summary>
    static void LeadToMoney(int lacking)
    {
        const int daysOfSales = 2000;
        if (lacking > daysOfSales && StorePanel.Exchange != null && StorePanel.InstanceOrNull is { } store)
        {
            store.FlashData(wanted: GameInfo.Instance.curCoinNum + lacking);
            return;
        }
        var shop = HomeFieldManager.InstanceOrNull?.GetBuildingByID(Ids.wareHouseID) as WareHouse;
        if (shop.Exists() && GameBeginFlow.InstanceOrNull is { } guide && (guide.ShowWaitingCustomer(shop) || shop.HasStock && guide.ShowCall()))
            return;
        if (shop is { data.hasBuilded: true } && GameInfo.Instance.researchCenter?.SaleUnitIsActived() == true) Panels.Open("WarehousePanelB", shop);
        else MainUIPanel.InstanceOrNull?.OnShowMainUnitInfo(MainUIInfoShowWin.Coins);
    }

    /// <summary>"12 short", where a picture shows of what.</summary>
    public string WhyInShort() => Lacking is { } part
        ? string.Format(Text("screen_short_by"), Short(part.Num - part.Stock))
        : "";

    /// <summary>Whether it can be paid; if not, the player is told what is lacking.</summary>
    public bool Ask()
    {
        if (Lacking is { } part) Notices.ShowLine(WarningFor(part.Id));
        return Lacking == null;
    }

    /// <summary>For the button of a window that has shown the price all the time: nobody is asked twice.</summary>
    public void PayFor(Func<bool> isUseful, Action deed)
    {
        if (!Ask() || !isUseful()) return;
        Pay();
        deed();
    }

    /// <summary>Asks before pure water is spent, under the words of the button that was pressed; after a yes it is paid and the deed done.</summary>
    public void PayAfterQuestion(string words, Action deed) => PayAfterQuestion(words, () => true, deed);

    /// <summary>
    /// The same for a deed that can lose its sense. That and the stock are looked at before the question and again after
    /// the answer, as both may have changed meanwhile.
    /// </summary>
    public void PayAfterQuestion(string words, Func<bool> isUseful, Action deed)
    {
        if (Ask() && isUseful())
            WarringPanel.Instance.warringWin.AskForWater(parts[0].Num, () => PayFor(isUseful, deed), words, asker: deed.Target as Script);
    }

    public void Pay()
    {
        foreach (var (id, num) in parts) GameInfo.Instance.SubObjFormWareHouse(id, num);
    }

    /// <summary>What it was paid for won't be done. All of it comes back, also when the warehouse is full.</summary>
    public void GiveBack()
    {
        foreach (var (id, num) in parts) GameInfo.Instance.AddObjToWareHouse(id, num, true);
    }

    public static string WarningFor(int id) => id switch
    {
        Ids.coinID => Notices.lackCoin,
        Ids.diamondID => Notices.lackDiamond,
        Ids.electricID => Notices.lackPower,
        < 1000 => Notices.lackMat,
        _ => Notices.lackItem,
    };

    public static int StockOf(int id) => GameInfo.InstanceOrNull?.GetObjStoredNum(id) ?? 0;
}
