namespace Lamplight.Game.Gate;

/// <summary>
/// What the player has bought or been given is on its way. It arrives whatever happens: who is scared off by a battle comes
/// again, and after loading whatever was still on the road sets out anew.
/// </summary>
public sealed class Delivery : Visit
{
    const int Kind = 61, TimeOnTheRoad = 10;

    public override int CurType => Kind;

    /// <param name="isTreaty">It was signed for, and goes on the bill.</param>
    public static void Send(EventData deal, int num, bool isTreaty = false) => Begin<Delivery>(delivery => delivery.coming = new RandomEvent
    {
        curType = Kind, actorId = deal.actorId, itemId = deal.objId, itemNum = num, interctNum = num,
        targetType = (int)deal.type, tribe = deal.tribe, wish = isTreaty ? (int)infoType.agreement : 0,
    });

    protected override IEnumerable<Wait> Come()
    {
        var goods = coming!;
        if (goods.interctNum == 0) goods.interctNum = goods.itemNum; // older saved games only know what is still to come
        var isGift = goods.targetType == (int)infoType.freeOffer;
        InfoTipManager.Tell(OwnWords.Anew(isGift ? "赠送队伍马上到达" : "送货队伍马上到达"), seconds: 12);
        if (!isGift) TradeNews.InstanceOrNull?.ShowDeal(goods, buys: false, TimeOnTheRoad);
        yield return Seconds(isGift ? 5 : TimeOnTheRoad);
        yield return ToEnd(Carriers.CarryAll(goods, () => new EventData
        {
            type = (infoType)goods.targetType, objId = goods.itemId, objNum = goods.itemNum, actorId = goods.actorId, tribe = goods.tribe,
        }));
        coming = null;
        MarketSystem.InstanceOrNull?.DoDeal(goods.itemId, -goods.interctNum);
        if (goods is { tribe: { } sender, wish: 0 }) sender.TellPlayer(sender.People + Text("送货完毕!!"));
        if (!isGift) goods.tribe?.OnDealDone(goods.itemId, goods.interctNum, goods.wish == (int)infoType.agreement);
    }
}
