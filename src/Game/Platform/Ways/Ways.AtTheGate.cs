/*
 * Maps scene names to actions that stage an arrival at the turret or open a window directly with
 * FlashData. An arrival sets the hour or weather first where it needs one, then goes through
 * AtGate, which raises the visit and moves the view, or through Receive, which waits for the
 * visitor and opens their matter. Come and Hear do this for a story number: Come lets the visitor
 * arrive, Hear goes on to open the talk. The actions read the live game, so the battery, gangs and
 * tribes they use must exist first.
 */
namespace Lamplight.Game.Platform;

// Whoever comes up the road, and what they want.
public static partial class Ways
{
    const int Musicians = 103, Seller = 104, Refugees = 109, Buyer = 118; // their stories

    /// <summary>
    /// Throws if the list is empty or its first gang is not a WildGang.
    /// </summary>
    static WildGang Wild => (WildGang)RandomSystem.Instance.gangsList[0];
    static Committee Creditors => Committee.Here!;
    static List<Tribe> Tribes => TribeSystem.Instance.tribeList;

    /// <summary>
    /// A read builds a new dictionary, but an entry's body runs only when invoked, so lookups such
    /// as Tribes[0] see the game as it is then.
    /// </summary>
    static Dictionary<string, Action> AtTheGate => new()
    {
        ["gate-beggar"] = () => Hear(Musicians),
        ["gate-shelter"] = () => Hear(Refugees),
        ["gate-jobs"] = () => AtGate(CallForWork),
        ["gate-band"] = () =>
        {
            SetHour(.48f);
            Come(Musicians);
        },
        ["gate-help"] = () => Receive(infoType.plotsMis, () =>
        {
            // Somewhere must find a place: on null, Value throws before an event is raised.
            var (place, asks) = HelpWanted.Somewhere()!.Value;
            RandomSystem.Instance.Expect(new RandomEvent { curType = (int)infoType.plotsMis, itemId = place, actorId = asks });
        }),
        ["gate-errand"] = () => Receive(infoType.plotsMis, () =>
            RandomSystem.Instance.Expect(new RandomEvent { curType = Errand.Kind, itemId = 1, actorId = 250 })),
        ["gate-hands"] = () => Receive(infoType.haveRest, () => RandomSystem.Instance.Expect(new RandomEvent { curType = HandsForHire.Kind })),
        ["gate-hungry"] = () => Receive(infoType.askForFood, () => RandomSystem.Instance.Expect(new RandomEvent { curType = HungryCrowd.Kind })),
        ["gate-piano"] = () => Come(Refugees),
        ["gate-curious"] = () => AtGate(() => Visit.Begin<Curious>()),
        ["gate-exodus"] = () => AtGate(() => Visit.Begin<RunOntoOtherSideEvent>()),
        ["gate-bikes"] = () => AtGate(() => Visit.Begin<BadRunOntoOtherSideEvent>()),
        ["gate-refugees"] = () =>
        {
            SetWeather(Disaster.inRain);
            Come(Refugees);
        },
        ["gate-storm"] = () =>
        {
            SetWeather(Disaster.inWind);
            AtGate(() => RandomSystem.Instance.Expect(new RandomEvent { curType = (int)infoType.askForAsylumByWeather }));
        },
        ["gate-crowd"] = () =>
        {
            SetHour(.45f);
            AtGate(() => Visit.Begin<RunOntoOtherSideEvent>());
        },
        ["gate-fee"] = () =>
        {
            SetHour(.46f);
            AtGate(() => Visit.Begin<TributeCollector>());
        },
        ["tribes-home"] = () => AtGate(CallMerchant),
        ["tribes-merchant"] = () => AtGate(CallMerchant),
        ["tribes-fetches"] = () => AtGate(() => PickUp.Send(new EventData
            { type = infoType.askForBuy, objId = 1000, objNum = 12, actorId = Tribe.EnvoyOf(0), tribe = Tribes[0] })),
        ["tribes-buys"] = () => Receive(infoType.askForBuy, () => Tribes[0].SendBuyApply(-1, -1, threat: false)),
        ["tribes-talks"] = () => AtGate(() => OfferTreaty(Tribes[0])),
        ["tribes-envoy"] = () => Receive(infoType.agreement, () => OfferTreaty(Tribes[1])),
        ["tribes-informant"] = () => Receive(infoType.agreement, () => TribeEnvoy.SendInformant(Tribes[2], 7, CallLittlebirdG.Fee, 0)),

        ["AskJobWin"] = () => Receive(infoType.askForJob, CallForWork),
        ["gate-known"] = () => Receive(infoType.askForJob, () =>
        {
            RandomSystem.Instance.askHighAdminNum = 99;
            CallForWork();
        }),
        ["gate-talker"] = () => Receive(infoType.askForJob, () =>
        {
            CallForWork();
            // Applicants is read right after the call, before Receive starts waiting, so only
            // those listed by then are taught.
            foreach (var applicant in AskJobWin.Applicants()) TeachToTalk(applicant.eventData!.actorData!, 907);
        }),
        ["EventNormalWin"] = () => Hear(Buyer),
        ["SaleGoodsWin"] = () => Hear(Seller),
        ["BusinessmanPanel"] = () => Receive(infoType.dealEvent, CallMerchant),
        ["TributeWin"] = () => Receive(infoType.protectionFee, () => Visit.Begin<TributeCollector>()),
        ["CommitteeWin"] = () => Receive(infoType.protestWages, Strike),
        ["SignAgreementWin"] = () => SignAgreementWin.Instance.FlashData(new AgreementData(Tribes[2].ID, 7, AgreementData.RightOfWay), () => ""),
        ["AgreementInfoShow"] = () => AgreementInfoShow.Instance.FlashData(AgreeMentSystem.Instance.allAgreementList[0]),
        ["CallLittlebirdG"] = () => CallLittlebirdG.Instance.FlashData(Tribes[0], 1),
        ["TribeWin"] = () => TribeWin.Instance.FlashData(Tribes[2]),
        ["DialogPanel"] = () => DialogPanel.Instance.FlashData([new ChatData(Ids.caretakerID, "plot_171_a")], isGuildChat: false),
    };

    /// <summary>Friends have nothing to sign: their treaty has run out.</summary>
    static void OfferTreaty(Tribe tribe)
    {
        // A treaty still in force is abolished before the new application. With none, the pattern
        // fails and only the application goes out.
        if (AgreeMentSystem.Instance.GetFriendlyAgreenment(tribe) is { } signed) AgreeMentSystem.Instance.AbolishOneAgreement(signed);
        tribe.SendAgreemnetApply();
    }

    static void CallForWork() => RandomSystem.Instance.CallActorByBuilding([902, 904], Room(Ids.adminHouseID), 3, true);

    static void CallMerchant() =>
        RandomSystem.Instance.Expect(new RandomEvent { curType = (int)infoType.askForSale, actorId = Ids.busnessManID, tribeId = Tribes[2].ID });

    static void Come(int story) => AtGate(() => RandomSystem.Instance.Expect(new RandomEvent { curType = StoryVisit.Kind, itemId = story }));

    /// <summary>The view waits where they will arrive.</summary>
    static void AtGate(Action call)
    {
        call();
        ComeNear(Game.battery!.Position);
    }

    /// <summary>
    /// The story is told here first to learn its event type, the wish Receive will look for.
    /// Hear(Buyer) finds story 118, takes its type, raises the event with itemId 118 and waits for
    /// a visitor of that type.
    /// </summary>
    static void Hear(int story) => Receive(StoryBook.Instance.Find(story)!.Tell().type, () => Come(story));

    static void Strike()
    {
        // Demands of 310, 240 and 180, 730 in all, are lodged before the visit begins, since its
        // speaker is protestActorList[0] and an empty list would throw.
        foreach (var (id, wages) in new[] { (904, 310), (902, 240), (905, 180) }) Creditors.OnAcceptDemandPay(wages, new ActorData { ID = id });
        Visit.Begin<Unpaid>(visit => (visit.committee, visit.speaker, visit.isCrowd) = (Creditors, Creditors.protestActorList[0], true));
    }

    /// <summary>They walk up to the turret, and their bubble is tapped.</summary>
    static void Receive(infoType wish, Action call)
    {
        // Iterator bodies start only when stepped, so call() runs under Run and not while the
        // sequence is being made.
        Run(Wait());

        IEnumerable<Wait> Wait()
        {
            call();
            Client? visitor = null;
            // The test stores its find in visitor, so the line after the wait has it. The first
            // match in list order wins, even one who was waiting before call(). Engine.Wait is
            // spelled out because the local function hides the short name.
            yield return Engine.Wait.Until(() => (visitor = Visitors.Instance.allClientsList.Find(
                visitor => visitor.Exists() && visitor.eventData?.type == wish && visitor.actionState == ActionState.waitForEvent)) != null);
            Matter.Of(visitor!.eventData).Open(visitor, visitor.eventData!);
        }
    }
}
