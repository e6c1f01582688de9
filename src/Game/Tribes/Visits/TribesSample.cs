/*
 * Prepares a filled bunker for a look at visiting tribes. Call waits for the bunker, sets research
 * and money, simulates a market history, gives the tribes their moods and a war, and then sends
 * one visitor per wish. If answers is set, it waits until the first wish stands at the bunker and
 * opens its window.
 */
namespace Lamplight.Game.Tribes;

/// <summary>Neighbours call at the bunker that <see cref="BunkerSample"/> has filled. "./play --look tribes-home --wait 40" shows it.</summary>
public sealed class TribesSample : Script, IHasSample
{
    /// <summary>A wish for each visitor, as in <see cref="infoType"/>; 21 is the travelling merchant.</summary>
    public List<int> wishes = [];
    /// <summary>Opens the window of the first who waits with the first wish.</summary>
    public bool answers;
    public int level = 9;

    void IHasSample.ShowSample() => Run(Call());

    IEnumerable<Wait> Call()
    {
        // What follows changes the centre and the tribes, so the bunker must be filled first. With
        // no BunkerSample on the stage this passes at once.
        yield return Until(() => Stage.Objects.Every<BunkerSample>().All(sample => sample.IsReady));
        var centre = GameInfo.Instance.researchCenter!;
        centre.data.level = level;
        // Removed before it is added, so that exactly one entry exists and it is active, whatever
        // the bunker had.
        centre.data.scienceDataList.RemoveAll(science => science.ID == (int)scienceType.tribeInfo);
        centre.data.scienceDataList.Add(new ScienceData { ID = (int)scienceType.tribeInfo, isActive = true });
        GameInfo.Instance.curCoinNum = 48_000;
        MarketSystem.Instance.LoadData();
        var today = TimeSystem.Instance.curDay;
        // Twenty days pass for the market alone. The weekly rate is renewed on days 0, 7 and 14,
        // each time before that day's prices.
        for (var day = 0; day < 20; day++)
        {
            if (day % 7 == 0) MarketSystem.Instance.FlashItemPriceWeekRate();
            TimeSystem.Instance.curDay++;
            MarketSystem.Instance.FlashMarketSystem();
        }
        // The calendar goes back, so the visits begin on the day the sample started.
        TimeSystem.Instance.curDay = today;
        foreach (var (tribe, friendliness, military) in new[] { (0, 34, 2), (1, 12, 4), (2, 61, 1), (3, -18, 3) })
        {
            var data = TribeSystem.Instance.tribeList[tribe].data;
            (data.friendliness, data.military) = (friendliness, military);
        }
        TribeSystem.Instance.GetOnPlayerDemand(1080);
        TribeSystem.Instance.tribeList[3].AttackOtherTribe(TribeSystem.Instance.tribeList[0]);
        // Tribes take turns by position: the first wish goes to tribe 0, the fifth to tribe 0
        // again.
        foreach (var (place, wish) in wishes.Index()) Send(TribeSystem.Instance.tribeList[place % 4], (infoType)wish);
        if (!answers) yield break;
        // Needs at least one wish, because Waiting compares with wishes[0].
        yield return Until(() => Waiting != null);
        yield return Seconds(2);
        var visitor = Waiting!;
        Matter.Of(visitor.eventData).Open(visitor, visitor.eventData!);
    }

    /// <summary>
    /// Searched afresh at each read; a visitor counts only once he has stopped to wait with his
    /// event.
    /// </summary>
    Client? Waiting => Visitors.Instance.allClientsList.Find(visitor => visitor.Exists() && visitor.eventData?.type == (infoType)wishes[0] && visitor.actionState == ActionState.waitForEvent);

    static void Send(Tribe tribe, infoType wish)
    {
        switch (wish)
        {
            case infoType.askForBuy: tribe.SendBuyApply(-1, -1, false); break;
            case infoType.askForSale: tribe.SendSaleApply(false, -1); break;
            case infoType.askForAHandout: tribe.SendHandoutApply(); break;
            case infoType.freeOffer: tribe.SendFreeOfferApply(); break;
            case infoType.agreement: tribe.SendAgreemnetApply(); break;
            case infoType.protest: tribe.SendProtest(); break;
            case infoType.protectionFee: tribe.SendProtectionFeeApply(); break;
            // Any wish without a case of its own becomes the merchant: a sale event under his
            // actor id, not sent through the tribe's own methods.
            default:
                RandomSystem.Instance.Expect(new RandomEvent { curType = (int)infoType.askForSale, actorId = Ids.busnessManID, tribeId = tribe.ID });
                break;
        }
    }
}
