namespace Lamplight.Game.Gate;

/// <summary>The buyer's people come for what was agreed, and pay for every load.</summary>
public sealed class PickUp : Visit
{
    const int Kind = 62;
    const int TimeToPrepare = 30;

    public override int CurType => Kind;

    /// <param name="isTreaty">They come because it was signed.</param>
    public static void Send(EventData deal, bool isTreaty = false) => Begin<PickUp>(pickUp => pickUp.coming = new RandomEvent
    {
        curType = Kind, actorId = deal.actorId, itemId = deal.objId, itemNum = deal.objNum, rate = deal.priceRate, tribe = deal.tribe,
        wish = isTreaty ? (int)infoType.agreement : 0,
    });

    protected override IEnumerable<Wait> Come()
    {
        InfoTipManager.Tell(OwnWords.Anew("取货队伍马上到达"), seconds: TimeToPrepare);
        var deal = coming!;
        TradeNews.InstanceOrNull?.ShowDeal(deal, buys: true, TimeToPrepare);
        yield return Seconds(TimeToPrepare);
        TradeNews.InstanceOrNull?.DealIsHere(deal);
        var order = OrderOf(deal);
        yield return ToEnd(Carriers.CarryAll(deal, () => order = OrderOf(deal), num => TradersLedger.Instance.Sold(deal.itemId, num)));
        coming = null;
        deal.tribe?.OnFetched(order, IsTreaty(deal));
    }

    static bool IsTreaty(RandomEvent deal) => deal.wish == (int)infoType.agreement;

    /// <summary>Nobody has given his word for what a treaty brings; its buyers are angry only when all have gone.</summary>
    static EventData OrderOf(RandomEvent deal) => new()
    {
        type = infoType.askForBuy, objId = deal.itemId, objNum = deal.itemNum, priceRate = deal.rate, actorId = deal.actorId,
        tribe = IsTreaty(deal) ? null : deal.tribe,
        content = IsTreaty(deal) ? "无视协议，没有诚信，走了！" : "没有了啊，白跑一趟", // at an empty shelf
    };
}
