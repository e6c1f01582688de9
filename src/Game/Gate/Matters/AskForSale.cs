/*
 * Buys goods from a visitor: Lacks checks the purse, OnAgree pays and records the purchase, and
 * Settle sends the delivery.
 */
namespace Lamplight.Game.Gate;

/// <summary>Somebody has goods to sell. They are paid for at once and carried in a little later.</summary>
public sealed class AskForSale : Matter
{
    public override infoType Type => infoType.askForSale;

    public override bool SetOut(Client visitor, EventData wish)
    {
        visitor.SetMaxSpeed(Chance.Range(4f, 6));
        return true;
    }

    public override string? Lacks(EventData wish) => Game.curCoinNum < GatePrice.Of(wish) ? Notices.lackCoin : null;

    public override bool OnAgree(Client visitor, EventData wish)
    {
        var price = GatePrice.Of(wish);
        Game.AddOrSubCoin(-price);
        // The ledger takes the price of one piece; Max avoids a division by zero, so 100 coins for
        // 0 pieces count as 100.
        TradersLedger.InstanceOrNull?.Bought(wish.objId, wish.objNum, price / Math.Max(1, wish.objNum));
        MainUIPanel.InstanceOrNull?.PayCoinActoin(price, visitor.Position, true);
        Answer(visitor, wish, true, "现在就送货！！");
        Deeds.Tell(Deed.Bargained, about: wish.objId);
        return !PartDealer.FitsIt(visitor, wish);
    }

    public override void OnRefuse(Client visitor, EventData wish) => Answer(visitor, wish, false, "你们会后悔的！！");

    /// <summary>
    /// A story may set another number than the one paid for; without a story objNum arrives.
    /// </summary>
    public override void Settle(EventData wish) => Delivery.Send(wish, wish.story?.TrueNumOf(wish.objNum) ?? wish.objNum);
}
