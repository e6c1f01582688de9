namespace Lamplight.Game.Gate;

/// <summary>The buyer's people come for what was agreed. They pay at the counter, piece by piece.</summary>
public sealed class PickUp : Visit
{
    const int Kind = 62;
    const int TimeToPrepare = 30;

    public override int CurType => Kind;

    /// <param name="isTreaty">They come because it was signed.</param>
    public static void Send(EventData deal, bool isTreaty = false) => Begin<PickUp>(pickUp => pickUp.coming = new RandomEvent
    {
        curType = Kind, actorId = deal.actorId, itemId = deal.objId, itemNum = deal.objNum, rate = deal.priceRate, tribe = deal.tribe, wish = isTreaty ? (int)infoType.agreement : 0,
    });

    protected override IEnumerable<Wait> Come()
    {
        InfoTipManager.Tell(Text("取货队伍马上到达"), seconds: TimeToPrepare);
        yield return Seconds(TimeToPrepare);
        yield return Until(() => !HomeBattle.IsOn);
        var deal = coming!;
        coming = null;
        var order = new EventData
        {
            type = infoType.askForBuy, objId = deal.itemId, objNum = deal.itemNum, priceRate = deal.rate, actorId = deal.actorId, tribe = deal.tribe,
        };
        var carriers = Carriers.CarryGoOrBack(deal.actorId, order);
        if (deal.tribe is not { } tribe) yield break;
        yield return Until(() => !carriers.Exists());
        tribe.OnFetched(order, deal.wish == (int)infoType.agreement);
    }
}
