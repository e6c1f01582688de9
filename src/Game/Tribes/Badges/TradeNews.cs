namespace Lamplight.Game.Tribes;

/// <summary>
/// News of the world beside the bunker: what the player looks for, who has heard it, and the latest from the tribes. Longer
/// words run over the top banner.
/// </summary>
public sealed class TradeNews : Manager<TradeNews>
{
    const float AnswerStays = 3, TribeNewsStay = 20, ArrivalStays = 2;

    public Grid cards = null!;

    readonly List<Card> shown = [];

    /// <param name="Num">How many pieces change hands when the time is up; 0 where nothing does.</param>
    sealed record Card(int Thing, string Face, string Words, float Until, int Num = 0);

    Every second = new(1);

    protected override void Start() => Show();

    protected override void Update()
    {
        cards.Active = MainUIPanel.InstanceOrNull is { IsOpen: true } && shown.Count > 0;
        if (second.Due() && shown.RemoveAll(card => card.Until < Now) > 0) Show();
    }

    public void ShowWoldInfoByBanner(string infoStr) => BannerForTop.InstanceOrNull?.Tell(infoStr);

    /// <summary>Only the newest of this kind stays.</summary>
    public void ShowTribeWorldState(int tribeId, string infoStr0, string infoStr)
    {
        shown.RemoveAll(card => card.Thing < 1);
        Add(new Card(0, "tribe_" + tribeId, infoStr0, Now + TribeNewsStay));
        ShowWoldInfoByBanner(infoStr);
    }

    public void ShowPlayerDemand(int objId) => Add(new Card(objId, "radio", Text(MarketSystem.IsGoods(objId) ? "玩家出售" : "玩家求购"), float.MaxValue));

    /// <summary>Somebody has heard it and is on the way.</summary>
    public void AcceptPlayerDemand(int objId, int tribeId, int actorId)
    {
        shown.RemoveAll(card => card.Thing == objId && card.Num == 0);
        Add(new Card(objId, actorId.ToString(), Text("tribe_" + tribeId) + Text("接受到了玩家消息"), Now + AnswerStays));
        Notices.ShowLine(Text("tribe_" + tribeId) + Text("收到了信息！"));
    }

    /// <summary>Somebody will come for goods, or bring some: what, how many, and how long one has to get ready.</summary>
    public void ShowDeal(RandomEvent deal, bool buys, int seconds) => Add(new Card(deal.itemId, deal.actorId.ToString(),
        Sender(deal) + Text(buys ? "求购。。。" : "专供。。。"), Now + seconds, deal.itemNum));

    public void DealIsHere(RandomEvent deal) =>
        Add(new Card(0, deal.actorId.ToString(), Sender(deal) + Text("采购队伍马上就要赶到了"), Now + ArrivalStays));

    /// <summary>Only envoys and porters come in the name of their tribe.</summary>
    static string Sender(RandomEvent deal) => deal.tribe is { } tribe && !Tribe.IsOrdinary(deal.actorId) ? tribe.People : Text("tribe_peple");

    void Add(Card card)
    {
        shown.Add(card);
        Show();
    }

    void Show() => cards.Fill(shown, (DealMessage line, Card card) => line.FlashData(card.Face, card.Words, card.Thing, card.Num, card.Until));
}
