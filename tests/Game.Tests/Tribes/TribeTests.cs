/*
 * Plays out the dealings with the neighbouring tribes: envoys and their answers, treaties,
 * informants, marches, wars among themselves and the news of them. The usual path is that a tribe
 * sends somebody, Envoy waits until he stands ready, Answer replies through the window, and the
 * test checks friendliness, stock, coins or agreements. Reload often stands in the middle, to show
 * that what is under way outlives a save. After it, tribes, visitors and treaties must be fetched
 * again, because those held before belong to the old play.
 */
namespace Lamplight.Game.Tests.Tribes;

/// <summary>Neighbours who ask, remember, sign, and come back with a battering ram.</summary>
public sealed class TribeTests : IDisposable
{
    /// <summary>
    /// The ids by which Of finds a tribe. One test counts from Railway up to Tribe.Gangs, so it
    /// needs them without gaps.
    /// </summary>
    const int Railway = 0, Council = 1, Utopia = 2, Church = 3;

    Play play = Bunker();

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Used for new and loaded games alike, so the coins are back at 50000 after each Reload and
    /// can't be compared across one.
    /// </summary>
    static Play Bunker(Store? store = null)
    {
        var play = Play.InBunker(store);
        // Removed before it is added, so a loaded game does not end up with the science twice.
        play.Game.researchCenter!.data.scienceDataList.RemoveAll(science => science.ID == 31);
        play.Game.researchCenter.data.scienceDataList.Add(new ScienceData { ID = 31, isActive = true });
        play.Game.curCoinNum = 50_000;
        return play;
    }

    void Reload()
    {
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        // The new play is read from the store before the old one is closed; the short run
        // afterwards lets the loaded game take its first steps.
        var next = Bunker(play.Stage.Store);
        play.Dispose();
        play = next;
        play.Run(.1f);
    }

    static Tribe Of(int id) => TribeSystem.Instance.GetTibeByTribeId(id)!;

    /// <summary>
    /// Matches the kind of errand and not the tribe, so with envoys of several tribes about, the
    /// caller has to check whose it is.
    /// </summary>
    Client Envoy(infoType wish) => play.WhoWaits($"{wish}", visitor => visitor.eventData?.type == wish, most: 200);

    /// <summary>
    /// Answers as the player would, through the window that must first be shown the event.
    /// </summary>
    static void Answer(Client visitor, bool isAgree)
    {
        EventShowPanel.Instance.ShowEvent(visitor.eventData!);
        EventShowPanel.Instance.OnAgreeOrRefuseDeal(isAgree);
    }

    [Fact]
    public void An_envoy_waits_through_a_load_and_what_was_shown_is_what_the_answer_does()
    {
        Of(Utopia).SendSaleApply(threat: false, areaId: -1);
        Envoy(infoType.askForSale);
        Reload();
        var envoy = Envoy(infoType.askForSale);
        Assert.Equal(Utopia, envoy.eventData!.tribe!.ID);
        // Asked before the answer, as the window would show it. Friendliness starts at 0, so the
        // change is also the value expected afterwards.
        var shown = Of(Utopia).GetFrinedNessChengeV(true, Tribe.IsOfficer(envoy.eventData.actorId));
        var (thing, num, had) = (envoy.eventData.objId, envoy.eventData.objNum, play.Game.GetObjStoredNum(envoy.eventData.objId));
        Answer(envoy, true);
        Assert.Equal(shown, Of(Utopia).Friendliness);
        Assert.Equal("deed_yes_askForSale", Of(Utopia).deeds[^1].why);
        // The goods are not handed over with the answer but brought later, so time must pass
        // before the stock is checked.
        play.Run(150);
        Assert.Equal(had + num, play.Game.GetObjStoredNum(thing));
        Assert.Equal(1, Of(Utopia).Military);
        Reload();
        // Unchanged after a second load: the deed is not counted again and the gain in strength is
        // kept.
        Assert.Equal((shown, 1, 1), (Of(Utopia).Friendliness, Of(Utopia).Military, Of(Utopia).deeds.Count));
    }

    [Fact]
    public void A_tribes_beggar_takes_one_piece_and_his_people_fetch_the_rest_also_after_loading()
    {
        // Written straight into the store, so that whatever the beggar asks for there are 60 of
        // it.
        foreach (var mat in play.Game.matDefData.Values) play.Game.wareHouse.warehouseObjDic[mat.ID] = 60;
        Of(Utopia).SendHandoutApply();
        var beggar = Envoy(infoType.askForAHandout);
        var (thing, num) = (beggar.eventData!.objId, beggar.eventData.objNum);
        Answer(beggar, true);
        Assert.Equal(59, play.Game.GetObjStoredNum(thing));
        // Long enough to set out and too short to finish, so the save catches the errand half
        // done.
        play.Run(8);
        Reload();
        play.Run(90);
        // The piece he took himself counts towards num: with a wish for 5 the stock goes from 60
        // to 59 and ends at 55.
        Assert.Equal((60 - num, 1), (play.Game.GetObjStoredNum(thing), Of(Utopia).Military));
    }

    [Fact]
    public void Whoever_is_only_ever_told_no_comes_with_an_army_and_that_survives_a_load()
    {
        var church = Of(Church);
        church.SendProtest();
        Answer(Envoy(infoType.protest), false);
        // One refusal alone does not bring an army.
        Assert.False(TribeMarch.IsComing(church));
        // Sets the tally of refusals directly instead of playing them all; the next refusal is
        // then the one that starts the march.
        church.AgreeOrRefuseV = -4;
        // A friendship counts as help in battle, and it must be gone as soon as that tribe marches
        // itself.
        AgreeMentSystem.Instance.AgreeOneAgreement(new AgreementData(Church, -1, AgreementData.Friendship));
        Assert.Equal(1, church.data.helpInBattle);
        church.SendProtest();
        Answer(Envoy(infoType.protest), false);
        Assert.Equal((0, 0), (AgreeMentSystem.Instance.activedAgreementList.Count(), church.data.helpInBattle)); // nobody helps against his own army
        Assert.True(TribeMarch.IsComing(church));
        play.Run(60);
        // The tribe gets its turn while its army is on the way, and must not use it to send an
        // envoy.
        church.DoSomthingToPlayer();
        play.Run(1);
        // Nobody bargains any more.
        Assert.DoesNotContain(Visitors.Instance.allClientsList, visitor => visitor.Exists() && visitor.eventData?.tribe == church);
        Reload();
        Assert.True(TribeMarch.IsComing(Of(Church)));
        // The march has to last through the load and end in a fight; the wait is the game's own
        // interval between attacks with a minute to spare.
        play.Run(play.Game.attackRepairInterval + 60);
        Assert.True(HomeBattle.Instance.IsFought);
    }

    /// <summary>Whoever has beaten the bunker keeps the peace that he has dictated, for as long as the bunker does.</summary>
    [Fact]
    public void Tearing_up_a_dictated_peace_is_a_declaration_of_war()
    {
        var church = Of(Church);
        church.data.military = 4;
        church.WarCleaning(isWin: true);
        // The victor's peace becomes an agreement in force, and while it holds SendWarWarring
        // starts no march.
        church.DictatePeace();
        church.SendWarWarring();
        Assert.False(TribeMarch.IsComing(church));
        // Single also checks that the dictated peace is the one agreement in force before it is
        // opened.
        AgreementInfoShow.Instance.FlashData(Assert.Single(AgreeMentSystem.Instance.activedAgreementList));
        play.Run(.1f);
        // Tearing up takes two taps, the second to confirm, with a moment between them for the
        // window to follow.
        play.Stage.Tap(AgreementInfoShow.Instance.abolishBut);
        play.Run(.1f);
        play.Stage.Tap(AgreementInfoShow.Instance.confirmAbolishBut);
        Assert.True(TribeMarch.IsComing(church));
        play.Run(play.Game.attackRepairInterval + 60);
        Assert.Equal((true, Church), (HomeBattle.Instance.IsFought, HomeBattle.Instance.attackingTribe));
    }

    [Fact]
    public void A_raid_is_no_answer_to_an_envoy_and_he_tries_again_when_it_is_over()
    {
        Of(Railway).SendSaleApply(threat: false, areaId: -1);
        var envoy = Envoy(infoType.askForSale);
        // The whole attack is one monster of kind 500, enough to start a raid.
        HomeBattle.Instance.monDicListList = [[new() { [500] = 1 }]];
        HomeBattle.Instance.SetMonAttackEvent(isZombie: true, lightShowType: -1);
        play.Run(30);
        // The raid drives the envoy off without an answer, and his people hold nothing against the
        // bunker: friendliness stays 0.
        Assert.Equal((false, 0), (envoy.Exists() && GateVisit.WaitsForAnswer(envoy), Of(Railway).Friendliness));
        HomeBattle.Instance.GoHome();
        // The errand comes back with a new visitor; the old one does not take up his place again.
        Assert.NotSame(envoy, Envoy(infoType.askForSale));
    }

    [Fact]
    public void Who_has_bought_back_a_week_finds_his_neighbours_as_talkative_as_before()
    {
        TimeSystem.Instance.curDay = 13.1f;
        Of(Railway).SendSaleApply(threat: false, areaId: -1);
        Answer(Envoy(infoType.askForSale), false);
        // Sets the clock back after the talk, which is now dated six days ahead. A wait counted
        // from that date must not keep the next envoy away.
        TimeSystem.Instance.curDay = 7.1f;
        Of(Church).SendSaleApply(threat: false, areaId: -1);
        play.WhoWaits("the church", visitor => visitor.eventData?.tribe == Of(Church));
    }

    [Fact]
    public void A_people_that_wants_to_sign_sends_one_paper_and_not_a_second_while_the_first_waits()
    {
        // Asks three times, 20 seconds apart, so that the later requests fall while the first
        // envoy is coming or waiting.
        for (var turn = 0; turn < 3; turn++)
        {
            Of(Utopia).SendAgreemnetApply();
            play.Run(20);
        }
        Envoy(infoType.agreement);
        play.Run(30);
        Assert.Single(Visitors.Instance.allClientsList, visitor => visitor.Exists() && visitor.eventData?.agreement != null);
    }

    [Fact]
    public void Nobody_pays_an_informant_for_what_was_signed_while_he_waited()
    {
        var area = LandLine.Of(Of(Railway))[0];
        TribeEnvoy.SendInformant(Of(Railway), area, fee: 500, days: 0);
        var informant = Envoy(infoType.agreement);
        var treaty = new AgreementData(Railway, area, AgreementData.RightOfWay);
        // The same right for the same area is signed while the informant waits, so his paper has
        // nothing left to give.
        Assert.True(AgreeMentSystem.Instance.AgreeOneAgreement(treaty));
        // More than the fee of 500, so that an untouched purse shows he was not paid and not
        // merely that the money was short.
        play.Game.curCoinNum = 800;
        Answer(informant, true);
        play.Run(1);
        play.Stage.Tap(SignAgreementWin.Instance.signBut);
        play.Run(1);
        Assert.Equal(800, play.Game.curCoinNum);
        // The treaty signed directly is still the one agreement; the informant's paper has added
        // none.
        Assert.Equal([treaty], AgreeMentSystem.Instance.allAgreementList);
    }

    [Fact]
    public void A_badge_leads_to_the_people_behind_it_if_they_have_a_home()
    {
        var badge = play.Stage.Resources.Make("Tribes/Badges/TribeTopShow")!.Get<TribeTopShow>()!;
        for (var people = Railway; people <= Tribe.Gangs; people++)
        {
            badge.InitByTribeId(people);
            // The click may be missing, as for a people without a home, and then nothing happens.
            badge.Get<Widget>()!.Click?.Invoke();
            Assert.Equal(people != Tribe.Gangs, TribeWin.Instance.IsOpen);
            // Closed again, so that the next badge can't be credited with a window left open by
            // the last.
            TribeWin.Instance.OnExit();
        }
    }

    [Fact]
    public void A_seller_called_over_the_stock_costs_a_drop_and_is_on_the_way_once()
    {
        play.Game.curdiamond = 5;
        WarehousePanel.Instance.FlashData();
        play.Run(.5f);
        // The card shows whichever goods the panel picked on opening; its id is used below instead
        // of a fixed one.
        var card = WarehousePanel.Instance.matInfoG;
        card.callDealBut.Click!();
        play.Run(.5f);
        WarringPanel.Instance.warringWin.OnConfirm();
        Assert.Equal(4, play.Game.curdiamond);
        // The order is already noted as under way for these goods, and the button is hidden so
        // that it can't be paid for twice.
        Assert.True(RandomSystem.Instance.IsComing(TribeEnvoy.Kind, card.id));
        Assert.False(card.callDealBut.Active);
    }

    [Fact]
    public void A_badge_never_stops_at_a_wrong_number()
    {
        var badge = play.Stage.Resources.Make("Tribes/Badges/TribeTopShow")!.Get<TribeTopShow>()!;
        badge.InitByTribeId(Railway);
        // The badge has shown the old figure and now has to get to one that is 15 higher.
        Of(Railway).data.friendliness += 15;
        badge.FlashData();
        // With the clock at a standstill the figure must still arrive at its end value and not
        // hang at one in between.
        play.Stage.Clock.Scale = 0; // the player pauses, or opens a window
        play.Run(2);
        // The format puts a plus before gains and a minus before losses and leaves zero bare, so
        // 15 reads +15.
        Assert.Equal($"{Of(Railway).Friendliness:+0;-0;0}", badge.friendliness.text);
    }

    [Fact]
    public void A_treaty_is_signed_at_the_table_kept_in_the_drawer_and_missed_when_it_is_torn()
    {
        var railway = Of(Railway);
        // An envoy with a friendship treaty in hand, made directly so that neither chance nor the
        // tribe's mood decides.
        RandomSystem.Instance.Run(RandomSystem.Instance.ActiveEventAction(new RandomEvent
        {
            curType = TribeEnvoy.Kind, tribeId = Railway, wish = (int)infoType.agreement, actorId = 220,
            targetType = AgreementData.Friendship, words = "x",
        }));
        Answer(Envoy(infoType.agreement), true);
        // Saying yes brings the paper to the table; nothing is agreed until the sign button is
        // tapped.
        Assert.Empty(AgreeMentSystem.Instance.allAgreementList);
        play.Run(1);
        play.Stage.Tap(SignAgreementWin.Instance.signBut);
        play.Run(1);
        // Read while the treaty is in force, so its rate is part of the price and comes off when
        // it is torn.
        var price = railway.GetPriceRate(infoType.askForBuy);
        Assert.Equal(1, railway.data.helpInBattle);
        Reload();
        var treaty = Assert.Single(AgreeMentSystem.Instance.activedAgreementList);
        var before = Of(Railway).Friendliness;
        AgreementInfoShow.Instance.FlashData(treaty);
        // Called twice on purpose: the loss of 10 friendliness and the change of price must happen
        // once.
        AgreementInfoShow.Instance.DoAbolish();
        AgreementInfoShow.Instance.DoAbolish();
        Assert.Equal((before - 10, price - treaty.rate), (Of(Railway).Friendliness, Of(Railway).GetPriceRate(infoType.askForBuy)));
        Reload();
        // A torn treaty is not deleted but stays in the full list, marked as no longer active, and
        // is saved like that.
        Assert.False(Assert.Single(AgreeMentSystem.Instance.allAgreementList).isActive);
    }

    /// <summary>
    /// -51 and -50 stand on either side of a step: 50 up to there, 45 from there on. Good friends
    /// get down to 30, while trouble lifts the price they pay to 65 and the one they ask to 90.
    /// </summary>
    [Theory]
    [InlineData(-100, Disaster.fine, 50, 50), InlineData(-51, Disaster.fine, 50, 50), InlineData(-50, Disaster.fine, 45, 45)]
    [InlineData(0, Disaster.fine, 40, 40), InlineData(100, Disaster.fine, 30, 30), InlineData(0, Disaster.inSGS, 65, 90)]
    public void Friends_pay_and_ask_less_than_strangers_in_trouble(int friendliness, Disaster trouble, int buys, int sells)
    {
        var tribe = Of(Council);
        (tribe.data.friendliness, tribe.state.curDisaster) = (friendliness, trouble);
        Assert.Equal((buys, sells), (tribe.GetPriceRate(infoType.askForBuy), tribe.GetPriceRate(infoType.askForSale)));
        // No man's land has no rate of its own, however the tribes stand.
        Assert.Equal(0, TribeSystem.Instance.noMansLand.GetPriceRate(infoType.askForSale));
    }

    [Theory] // strength before, strength after, who has to lick wounds
    [InlineData(5, 3, false, 5, 1, 0, 2)]
    [InlineData(5, 3, true, 4, 2, 2, 2)]
    [InlineData(5, 4, true, 3, 3, 2, 0)]
    [InlineData(3, 4, false, 1, 5, 2, 0)]
    public void Wars_between_tribes_end_as_strength_and_friends_decide(int attacker, int target, bool hasFriend, int attackerAfter, int targetAfter,
        int attackerState, int targetState)
    {
        var (railway, council) = (Of(Railway), Of(Council));
        (railway.data.military, council.data.military) = (attacker, target);
        // The friend sides with the one attacked. It turns 5 against 3 from a clear win, which
        // leaves 5 and 1, into a costly one that leaves 4 and 2 with both sides wounded.
        if (hasFriend) council.state.unitedTribe = Church;
        railway.AttackOtherTribe(council);
        Assert.Equal((attackerAfter, targetAfter, attackerState, targetState),
            (railway.Military, council.Military, railway.warState, council.warState));
    }

    [Fact]
    public void News_of_a_tribe_are_read_in_the_language_of_the_day()
    {
        Of(Railway).AttackOtherTribe(Of(Church));
        // The news must come out of the saved game, so what is stored has to be enough to word it
        // in either language.
        Reload();
        foreach (var language in (Language[])[Language.Chinese, Language.English])
        {
            // Changed after the event and after the load, so the line has to be put together when
            // it is read.
            play.Stage.Texts.Language = language;
            var news = Of(Church).GetTribeCurInfo()[^1];
            // Compares the beginning alone, since the outcome of the war follows in the same line.
            Assert.StartsWith(Of(Railway).People + Wording.Text(" 攻击其他的部落 ") + Of(Church).People, news);
        }
    }

    /// <summary>Else all of them would beg for medicine for ever after.</summary>
    [Fact]
    public void Wounds_heal_also_over_a_load_and_whoever_grows_weak_gives_up_his_war()
    {
        var (railway, council) = (Of(Railway), Of(Council));
        (railway.data.military, council.data.military) = (3, 4);
        // Three against four loses, which leaves the railway with the longest recovery, state 2.
        railway.AttackOtherTribe(council);
        (council.data.military, council.warState) = (3, 1);
        // One round for everybody: the council, set to 1 by hand, gets down to 0, while the
        // railway's 2 has not moved yet.
        TribeSystem.Instance.Everybody.ToList().ForEach(tribe => tribe.ResetAction());
        Assert.Equal((2, 0), (railway.warState, council.warState));
        Reload();
        // The recovery goes on after the load, and three more rounds bring it from 2 to 0 and the
        // tribe out of trouble.
        for (var round = 0; round < 3; round++) Of(Railway).ResetAction();
        Assert.Equal((0, false), (Of(Railway).warState, Of(Railway).IsInTrouble));
    }

    [Fact]
    public void Whoever_was_called_over_the_radio_comes_also_after_a_load_and_what_is_for_sale_stays_on_the_air()
    {
        const int Scrap = 11, SupplyCrate = 1111;
        // The tribe is looked up by the goods, so the test does not depend on which one deals in
        // them.
        TribeSystem.Instance.GetTribeByMat(Scrap)!.SendSeller(Scrap);
        TribeSystem.Instance.GetOnPlayerDemand(Ids.foodId);
        TribeSystem.Instance.GetOnPlayerDemand(SupplyCrate); // as older games allowed, though nobody would come for it
        Reload();
        // The seller was still on his way at the save and arrives in the loaded game with the same
        // goods.
        Assert.Equal(Scrap, Envoy(infoType.askForSale).eventData!.objId);
        // Two things were offered, but a single card may show: the food stays on the air and the
        // crate does not.
        var card = Assert.Single(TradeNews.Instance.cards.Cells, cell => cell.Active);
        Assert.Equal(Text("玩家出售"), card.Get<DealMessage>()!.title.text);
    }

    [Fact]
    public void News_from_all_sides_wait_until_the_last_line_over_the_top_has_been_read()
    {
        string[] lines = [new('a', 50), new('b', 50), new('c', 50)]; // fifty letters take ten seconds
        foreach (var line in lines.Take(2)) TradeNews.Instance.ShowWoldInfoByBanner(line);
        // The third line comes from another source than the first two, a second later, and has to
        // queue for the same banner.
        JourneyNews.Instance.OnShowExploreEventResultInfo(lines[2], delay: 1);
        var read = new List<string>();
        // Looks once a second, so the number of times a line is found is about the seconds it was
        // shown.
        for (var second = 0; second < 60; second++)
        {
            play.Run(1);
            if (!BannerForTop.Instance.IsFree) read.Add(BannerForTop.Instance.tipStr);
        }
        // Sorted before comparing: each line must have been shown, in whatever order. The letters
        // keep the sorting plain.
        Assert.Equal(lines, read.Distinct().Order());
        // At least the ten seconds needed to read it, and at most fifteen, so no line is cut short
        // and none holds up the rest.
        Assert.All(read.CountBy(line => line), line => Assert.InRange(line.Value, 10, 15));
    }

    /// <summary>The announcement was paid for.</summary>
    [Fact]
    public void What_was_offered_over_the_radio_is_bought_also_if_nobody_here_makes_it()
    {
        const int Rounds = 1041;
        play.Game.wareHouse.warehouseObjDic[Rounds] = 40;
        TribeSystem.Instance.GetOnPlayerDemand(Rounds);
        // The tribe is sent to the player without being told what for, and has to take up the
        // offer by itself.
        Of(Council).SendPeople();
        var wish = Envoy(infoType.askForBuy).eventData!;
        // The offer leaves the list as soon as somebody comes for it, so a second buyer is not
        // sent after the same goods.
        Assert.Equal((Rounds, 0), (wish.objId, TribeSystem.Instance.playerDemandObjList.Count));
        // Never nothing, and no more than half of the 40 in the store.
        Assert.InRange(wish.objNum, 1, 20);
    }

    [Fact]
    public void Stocks_keep_what_is_half_made_and_stop_at_a_week()
    {
        var data = new TribeData(Council);
        data.AddorSubObj(1215, 2.7f);
        data.AddorSubObj(21, 5.5f);
        // Whole numbers are set and the half-made part is kept: 2.7 set to 1 gives 1.7, and 5.5
        // set to 5 stays 5.5.
        data.SetToObjList(new Dictionary<int, int> { [1215] = 1, [21] = 5 });
        Assert.Equal((1.7f, 5.5f), (data.GetAllObjDic()[1215], data.GetAllObjDic()[21]));
        // Far more than the stock may hold, so what is read next is the upper limit; adding 5 to
        // it changes nothing.
        data.AddorSubObj(21, 100_000);
        var full = data.GetAllObjDic()[21];
        data.AddorSubObj(21, 5);
        Assert.Equal(full, data.GetAllObjDic()[21]);
        // Goods left out of the list are dropped altogether, with their half-made part.
        data.SetToObjList(new Dictionary<int, int> { [1215] = 1 });
        Assert.False(data.GetAllObjDic().ContainsKey(21));
    }

    [Fact]
    public void The_informant_promises_a_paper_on_the_phone_and_brings_it_for_what_he_said()
    {
        CallLittlebirdG.Instance.FlashData(Of(Council), area: 3);
        play.RunUntil(() => DialogPanel.Instance.IsOpen, most: 10);
        // Three questions to say yes to; the dialog must be closed after the third and not before
        // it is answered.
        for (var answer = 0; answer < 3; answer++)
        {
            play.Run(.5f);
            DialogPanel.Instance.yesBut.Click!();
        }
        Assert.False(DialogPanel.Instance.IsOpen);
        var envoy = Envoy(infoType.agreement);
        // The price written into his paper is the fee named on the phone.
        Assert.Equal(CallLittlebirdG.Fee, Matter.Of(envoy.eventData).BarterOf(envoy.eventData!)!.Num);
        Answer(envoy, true);
        play.Game.curCoinNum = 10; // spent while the paper lay on the table
        // The money is checked at the signing and not at the answer, so with 10 coins no agreement
        // comes about.
        SignAgreementWin.Instance.OnSignAgree();
        Assert.Null(AgreeMentSystem.Instance.GetAreaAgreenment(Of(Council), 3));
        play.Game.curCoinNum = 50_000;
        // The failed signing has not sent him away: the same envoy can be answered again once
        // there is money.
        Answer(envoy, true);
        SignAgreementWin.Instance.OnSignAgree();
        // The fee is taken once, although the paper was on the table twice.
        Assert.Equal(50_000 - CallLittlebirdG.Fee, play.Game.curCoinNum);
        Assert.NotNull(AgreeMentSystem.Instance.GetAreaAgreenment(Of(Council), 3));
        Assert.Equal(0, Of(Council).Friendliness);
        TribeEnvoy.SendInformant(Of(Council), area: 3, CallLittlebirdG.Fee, days: 0); // called twice: the second paper is worth nothing
        play.Run(60);
        // The first envoy is left out, as he may still be on his way home with the paper.
        Assert.DoesNotContain(Visitors.Instance.allClientsList,
            visitor => visitor.Exists() && visitor.eventData?.agreement != null && visitor != envoy);
    }

    [Fact]
    public void An_answer_to_the_gangs_is_thought_over_and_their_help_lasts_until_they_are_angry()
    {
        var gang = RandomSystem.Instance.gangsList[0];
        var wish = new EventData { type = infoType.protest, actorId = Ids.gangsLeadID, isNormalInfo = false, content = "protest_Content" };
        // Made directly at the gate and put into the waiting state, so nobody has to walk up
        // first; the event is handed over with him.
        var envoy = Visitors.Instance.CreatClient(Ids.gangsLeadID, wish)!;
        envoy.mGangs = gang;
        envoy.TransState(ActionState.waitForEvent);
        var window = EventShowPanel.Instance;
        window.ShowEvent(wish);
        // The first press only asks whether it is meant; the window stays open and nothing has
        // been answered yet.
        window.nomalEventG.refuseBut.Click!();
        Assert.True(window.IsOpen && window.nomalEventG.confirmWin.Active);
        // Help is promised while the question is still open, so that the refusal has something to
        // undo.
        gang.AgreeHelpAttack();
        RandomSystem.Instance.gangsList[1].SetHaveV(20); // whoever is owed wages is none of theirs
        Assert.Equal(1, TribeSystem.Instance.noMansLand.data.helpInBattle);
        window.nomalEventG.confirmBut.Click!();
        Assert.False(window.IsOpen);
        // The confirmed refusal ends the help and leaves this gang with a hatred of 30.
        Assert.Equal((0, 30), (TribeSystem.Instance.noMansLand.data.helpInBattle, gang.data.hateV));
    }
}
