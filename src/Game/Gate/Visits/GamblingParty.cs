namespace Lamplight.Game.Gate;

/// <summary>
/// An informant knows where people gamble tonight, and sells the address. Whoever has paid for it can go at once or a little
/// later; the chairs are kept for a while.
/// </summary>
public sealed class GamblingParty : GateVisit
{
    public const int Kind = 70;

    const int Informant = Ids.wellInfoActorID, Games = 4;
    const int Price = 200;
    const int Stakes = 3; // taken along: nobody walks so far for a single game
    const int ChairsAreKept = 240; // seconds

    bool hasGone;

    public override int CurType => Kind;

    /// <summary>He sells no address to people who couldn't pay for a chair there.</summary>
    public override bool CanCome(RandomEvent coming) =>
        base.CanCome(coming) && (coming.curFeedBack || Game.curCoinNum >= Price + Game.GetMiniGameCapital());

    protected override EventData Wish()
    {
        (coming!.actorId, coming.itemId) = (Informant, coming.itemId > 0 ? coming.itemId : Chance.Range(1, Games));
        var offer = new PlotsData
        {
            title = "wellInfo", actorId = Informant, contentA = "附近有人准备了一场博彩聚会，只要支付200氧气罐，你想了解么？", finalContent = "gamble_party_" + Tonight,
            rewardId = 0, rewardNum = -Price, yesNextId = 1,
        };
        offer.Init();
        return new EventData { type = infoType.plots, isNormalInfo = false, actorId = Informant, content = offer.contentA, plots = offer };
    }

    /// <summary>Saved with the visit: from 1, as 0 means that nothing has been chosen yet.</summary>
    int Tonight => coming!.itemId - 1;

    protected override IEnumerable<Wait> Come()
    {
        yield return ToEnd(base.Come());
        if (coming is not { curFeedBack: true }) yield break;
        yield return Until(() => !DialogPanel.SomebodyTalks && Game.InHome && !HomeBattle.Instance.IsFought);
        AskWhoGoes();
        var invitation = InfoTipManager.Tell(Text("gamble_party"), seconds: ChairsAreKept);
        invitation?.ShowWayTo(AskWhoGoes, isReadOnce: false);
        for (var since = Now; !hasGone && Now - since < ChairsAreKept;) yield return NextFrame;
        if (invitation.Exists()) invitation.DoDestroy();
    }

    void AskWhoGoes()
    {
        if (EveningOut.WhyNot(EveningOut.Travellers()) is { } reason) Notices.ShowLine(Text(reason));
        else
        {
            var question = string.Format(Text("gamble_go"), Text("miniGame_" + Tonight), EveningOut.CoinsFor(Stakes));
            WarringPanel.Instance.warringWin.FlashData(question, Go);
        }
    }

    void Go()
    {
        if (hasGone) return;
        var guests = EveningOut.Travellers().ToList();
        hasGone = EveningOut.WhyNot(guests) == null;
        EveningOut.Begin(Tonight, guests, Stakes);
    }
}
