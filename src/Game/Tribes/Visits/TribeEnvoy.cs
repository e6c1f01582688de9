namespace Lamplight.Game.Tribes;

/// <summary>
/// Somebody of a tribe comes up the road with a wish. One hears who it is before one sees them: a whistle, a typewriter, bees.
/// </summary>
public sealed class TribeEnvoy : GateVisit
{
    public const int Kind = 63;

    public override int CurType => Kind;

    /// <summary>The informant brings a right of way, for a fee.</summary>
    public static void SendInformant(Tribe tribe, int area, int fee, float days) => RandomSystem.Instance.Expect(new RandomEvent
    {
        curType = Kind, tribeId = tribe.ID, wish = (int)infoType.agreement, actorId = Ids.wellInfoActorID,
        targetType = AgreementData.RightOfWay, itemId = area, rate = fee,
        words = "informant_brings", delayTime = (int)(days * TimeSystem.Instance.oneDayTime),
    });

    protected override EventData? Wish()
    {
        if (coming!.tribe is not { } tribe) return null;
        var type = (infoType)coming.wish;
        var treaty = type == infoType.agreement ? new AgreementData(tribe.ID, coming.itemId, coming.targetType) { coinNum = coming.rate } : null;
        if (treaty != null && AgreeMentSystem.Instance.IsInForce(treaty)) return null; // signed meanwhile, with somebody else's pen
        if (coming.actorId != Ids.wellInfoActorID) Stage.Widgets.PlaySound("envoy" + tribe.ID);
        return new EventData(coming)
        {
            type = type, content = coming.words, coinNum = type == infoType.protectionFee ? coming.itemNum : 0,
            targetType = treaty == null ? coming.targetType : -1, priceRate = treaty == null ? coming.rate : 0, agreement = treaty,
        };
    }

    /// <summary>Goods come on wheels, and whoever wants money brings the reasons.</summary>
    protected override void BringAlong(Client visitor)
    {
        var cart = (infoType)coming!.wish switch
        {
            infoType.askForSale or infoType.freeOffer => "barrow.teal", infoType.protectionFee => "fee.cart", _ => "",
        };
        if (cart != "") Pulled.By(visitor, cart);
    }
}
