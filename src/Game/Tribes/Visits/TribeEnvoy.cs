namespace Lamplight.Game.Tribes;

/// <summary>
/// Somebody of a tribe comes up the road with a wish. One hears who it is before one sees them: a whistle, a typewriter, bees.
/// </summary>
public sealed class TribeEnvoy : GateVisit
{
    public const int Kind = 63;

    public override int CurType => Kind;

    /// <summary>Nobody is told no because the player is on a journey.</summary>
    public override bool CanCome(RandomEvent coming) => Game.inHome && base.CanCome(coming);

    /// <summary>The informant brings a right of way, for a fee.</summary>
    public static void SendInformant(Tribe tribe, int area, int fee, float days) => RandomSystem.Instance.Expect(new RandomEvent
    {
        curType = Kind, tribeId = tribe.ID, wish = (int)infoType.agreement, actorId = Ids.wellInfoActorID, targetType = AgreementData.RightOfWay, itemId = area, rate = fee,
        words = "informant_brings", delayTime = (int)(days * TimeSystem.Instance.oneDayTime),
    });

    protected override EventData? Wish()
    {
        if (coming!.tribe is not { } tribe) return null;
        var type = (infoType)coming.wish;
        if (coming.actorId != Ids.wellInfoActorID) Stage.Widgets.PlaySound("envoy" + tribe.ID);
        var isTreaty = type == infoType.agreement;
        return new EventData(coming)
        {
            type = type, content = coming.words, coinNum = type == infoType.protectionFee ? coming.itemNum : 0,
            targetType = isTreaty ? -1 : coming.targetType, priceRate = isTreaty ? 0 : coming.rate,
            agreement = isTreaty ? new AgreementData(tribe.ID, coming.itemId, coming.targetType) { coinNum = coming.rate } : null,
        };
    }
}
