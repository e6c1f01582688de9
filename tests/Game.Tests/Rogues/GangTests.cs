/*
 * Sets the two hostile groups on a bunker, the wild gang and the committee of the unpaid, and
 * checks what they take, what stops them and what survives a saved game. The constructor quiets
 * both by a far reference time, and a test wakes one by setting it to -1e6 or by calling it
 * directly. Then Thief or Expect waits for the visitor, who is tapped, answered or left alone
 * before purse, store, debts and hatred are compared. After a second Play.InBunker the fields
 * still point at the first play, so those tests read gangsList again.
 */
namespace Lamplight.Game.Tests.Rogues;

/// <summary>Thieves, robbers, collectors and the unpaid: what they take, what stops them, and that it ends.</summary>
public sealed class GangTests : IDisposable
{
    readonly Play play = Play.InBunker();
    readonly WildGang gang;
    readonly Committee committee;

    public GangTests()
    {
        (gang, committee) = ((WildGang)RandomSystem.Instance.gangsList[0], (Committee)RandomSystem.Instance.gangsList[1]);
        // The warehouse has to stand before the goods are put in. Room is shorthand for furnishing
        // a given cave.
        Room(Ids.wareHouseID, 41);
        (play.Game.researchCenter!.data.level, play.Game.activeTroubleDay) = (4, 0);
        // These 60 pieces of item 1000 and the 1000 coins set below are the numbers that the tests
        // about theft and payment count from.
        play.Game.AddObjToWareHouse(1000, 60, true);
        (play.Game.curCoinNum, gang.refTimeForAction, committee.refTimeForAction) = (1000, 1e6f, 1e6f);
    }

    public void Dispose() => play.Dispose();

    static GameInfo Game => GameInfo.Instance;

    static Building Room(int id, int cave) => Play.Furnish(cave, id);

    /// <summary>
    /// Sends thieves out and returns the first one once five seconds have passed. First throws if
    /// none has come, so a test can't go on without its thief.
    /// </summary>
    Thief Thief()
    {
        gang.SendSomeThiefOrRober(true, true);
        play.Run(5);
        return gang.crewList.OfType<Thief>().First();
    }

    [Fact]
    public void Whoever_looks_away_loses_goods_and_the_thief_goes_home()
    {
        var thief = Thief();
        play.Run(240);
        // Between 11 and 42 of the 60 pieces must be missing, so 18 to 49 are left. The thief
        // himself is gone from the game by then.
        Assert.InRange(Game.GetObjStoredNum(1000), 60 - 3 * 14, 60 - 11);
        Assert.False(thief.Exists());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void From_the_airship_a_thief_is_seen_before_he_has_taken_anything(bool looksOut)
    {
        Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)scienceType.scanArea)!.isActive = looksOut;
        // The airship has power in both cases, so the research set above alone decides whether the
        // thief is marked.
        Airships.Instance.feiting.data.curPower = 1000;
        var thief = Thief();
        Assert.Equal((0, looksOut), (thief.getedObjNum, play.Stage.Objects.Every<CatchMark>().Any()));
    }

    [Fact]
    public void Five_taps_see_him_off_and_his_friends_remember()
    {
        var thief = Thief();
        play.Run(20);
        for (var tap = 0; tap < 5; tap++)
        {
            // Checked before each tap, so the fifth must be the one that drives him off: four
            // aren't enough.
            Assert.False(thief.beDrived);
            thief.BeClickedByPlayer();
            play.Run(1);
        }
        play.Run(3);
        Assert.Equal((true, ActionState.leave, 10), (thief.beDrived, thief.actionState, gang.data.hateV));
        // At least 4 x (15 x 4 + 50) = 440 coins have to come in from the taps. The upper end
        // leaves room for luck and other income.
        Assert.InRange(Game.curCoinNum, 1000 + 4 * (15 * 4 + 50), 3000);
        thief.BeClickedByPlayer();
        // Once he is driven off a further tap does nothing, so hatred stays at the 10 it rose by.
        Assert.Equal(10, gang.data.hateV);
        play.Run(60);
        Assert.False(thief.Exists());
    }

    [Fact]
    public void Leaving_the_game_gets_rid_of_no_thief_but_those_who_were_driven_off()
    {
        var thief = Thief();
        gang.SendSomeThiefOrRober(true, true);
        play.Run(10);
        // Five taps without any time between them, so he is still on his way out when the game is
        // saved.
        for (var tap = 0; tap < 5; tap++) thief.BeClickedByPlayer();
        // Those still at work are noted by their IDs, because after loading they are other objects
        // and can't be compared directly.
        var atWork = gang.crewList.Where(member => member != thief).Select(member => member.data.ID).ToList();
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        next.Run(1);
        // Saved after one second, when the thieves may not be back in their places yet. They have
        // to come through this second save too.
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running); // nor does leaving it once more at once
        using var last = Play.InBunker(next.Stage.Store);
        last.Run(15);
        // The same IDs in the same order: nobody lost, nobody doubled, and the one who was driven
        // off not among them.
        Assert.Equal(atWork, RandomSystem.Instance.gangsList[0].crewList.Select(member => member.data.ID));
    }

    [Fact]
    public void A_robber_empties_a_queue_and_a_tap_spoils_his_count()
    {
        var kitchen = Room(Ids.foodFactoryID, 42);
        var robber = (Rob)Visitors.Instance.CreatClient(491, null)!;
        var customers = Enumerable.Range(0, 3).Select(_ => Visitors.Instance.CreatClient(200, null)!).ToList();
        // The kitchen is given something to make and opened for sale, so that customers have a
        // reason to queue there.
        kitchen.data.lineProcessList[0] = 1000;
        kitchen.data.isSale = true;
        play.Run(2);
        foreach (var customer in customers)
        {
            (customer.curBuilding, customer.curOrder, customer.itemData) =
                (kitchen, new OrderData { itemId = 1002 }, new ItemData(Game.itemDefData[1002]));
            // The place is asked for before the customer joins the queue, so it depends on those
            // already in it. Queueing is set up by hand to spare the walk to the kitchen.
            customer.Position = kitchen.GetWaitPos();
            customer.TransState(ActionState.waitForOrder);
            kitchen.AddWaitPerson(customer, customer.itemData);
        }
        var fame = Game.curPopularity;
        robber.Position = kitchen.GetRandomPos();
        robber.TransState(ActionState.goDoBadThing);
        // The loss of popularity is the sign that the robbery has happened. Waiting for it makes
        // the test independent of his pace.
        play.RunUntil(() => Game.curPopularity != fame, most: 60); // he takes his time on the way
        play.Run(4);
        // A customer who no longer exists counts as having left.
        Assert.All(customers, customer => Assert.Equal(ActionState.leave, customer.Exists() ? customer.actionState : ActionState.leave));
        // Emptying the queue costs 5 popularity, once and not for each of the three customers, and
        // no coins.
        Assert.Equal(fame - 5, Game.curPopularity);
        Assert.Equal(1000, Game.curCoinNum);
        robber.BeClickedByPlayer();
        Assert.Equal(0, robber.getedObjNum);
    }

    [Theory, InlineData(4, false), InlineData(6, true)]
    public void Past_a_strong_patrol_the_gang_sends_the_whole_family(int soldiers, bool inForce)
    {
        var camp = Room(Ids.campID, 43);
        play.Run(2); // until it has counted its people
        // A patrol is made up from nothing but a list of stamps, 1 to the number of soldiers,
        // because its size is what matters here.
        camp.teamList.Add(new ProjectTeamData { state = ActionState.patrol, actorDateStampList = [.. Enumerable.Range(1, soldiers)] });
        gang.data.hateV = 60;
        var most = 0;
        // Ten visits, of which the largest counts. Against 4 soldiers no visit may reach five
        // people, against 6 one such visit is enough.
        for (var visit = 0; visit < 10; visit++)
        {
            gang.FlashUpdataFun();
            play.Run(18);
            most = Math.Max(most, gang.crewList.Count);
            // Cleared away between visits, so the count shows one visit and not several added up.
            foreach (var member in gang.crewList) member.DoDestroy();
            play.Run(1);
        }
        Assert.Equal(inForce, most >= 5);
    }

    /// <summary>
    /// Waits up to 120 seconds for a visitor with this matter and returns him. Make the sender
    /// ready first, usually with a reference time of -1e6.
    /// </summary>
    Client Expect(infoType matter) => play.WhoWaits($"{matter}", visitor => visitor.eventData?.type == matter, most: 120);

    /// <summary>They are paid, told to come again, or shot over, which is a no as well.</summary>
    [Theory, InlineData("pay"), InlineData("refuse"), InlineData("drive")]
    public void The_unpaid_ask_together_and_get_what_there_is(string answer)
    {
        var isAgree = answer == "pay";
        // Bullets for the case in which they are shot over.
        Game.AddObjToWareHouse(Ids.bulletID, 200, true);
        // Three debts of 200 under the same ID stay three entries and add up to 600.
        for (var i = 0; i < 3; i++) committee.OnAcceptDemandPay(200, new ActorData { ID = 904 });
        committee.refTimeForAction = -1e6f;
        var speaker = Expect(infoType.protestWages);
        Matter.Of(speaker.eventData).Open(speaker, speaker.eventData!);
        play.Run(.1f);
        var window = CommitteeWin.Instance;
        play.Stage.Tap(isAgree ? window.payBut : answer == "drive" ? window.drivedBut : window.refuseBut);
        play.Run(1);
        Assert.Equal(answer == "drive", speaker.PathSpeed >= 6); // and how they run
        // Paid, 1000 - 600 = 400 are left and the list is empty. Refused or driven off, all three
        // debts remain and hatred rises by 20.
        Assert.Equal(isAgree ? (400, 0, 0) : (1000, 3, 20), (Game.curCoinNum, committee.protestActorList.Count, committee.data.hateV));
        Assert.False(committee.inAttackAction); // the first no is only a no
        play.Run(90);
        Assert.False(speaker.Exists());
    }

    [Fact]
    public void Whoever_is_left_standing_comes_again_and_takes_only_the_third_silence_for_a_no()
    {
        committee.OnAcceptDemandPay(200, new ActorData { ID = 904 });
        // The hatred expected after each visit: two unanswered visits cost nothing, the third
        // counts as a refusal and brings 20. The debt of 200 is the same throughout.
        foreach (var hatred in new[] { 0, 0, 20 })
        {
            committee.refTimeForAction = -1e6f;
            var speaker = Expect(infoType.protestWages);
            play.RunUntil(() => !speaker.Exists(), most: 200);
            Assert.Equal((hatred, 200), (committee.data.hateV, committee.GetAllWages()));
        }
    }

    [Fact]
    public void A_part_of_the_wages_is_a_part_and_debts_outlive_loading()
    {
        Game.curCoinNum = 300;
        committee.OnAcceptDemandPay(200, new ActorData { ID = 904 });
        committee.OnAcceptDemandPay(200, new ActorData { ID = 905 });
        committee.data.hateV = 30;
        committee.OnAgreeProtestAll(260 + 130); // 1.3 times the wages
        // At a hatred of 30 a debt of 200 costs 260. That settles the first, and the other 130
        // take 130 / 1.3 = 100 off the second, so 100 remain.
        Assert.Equal((100, 0), (Assert.Single(committee.protestActorList).weekSalary, committee.data.hateV));
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        Assert.Equal(100, ((Committee)RandomSystem.Instance.gangsList[1]).GetAllWages());
    }

    /// <summary>Who ran the kitchen has farmers for friends.</summary>
    [Fact]
    public void Three_weeks_without_wages_cost_a_manager_and_the_last_no_brings_the_workers()
    {
        var house = Room(Ids.adminHouseID, 42);
        var cook = AdminstorManager.Instance.OnAddActor(new ActorData(902) { dateStamp = 7, belongDataStamp = house.data.dateStamp }, house, "")!;
        (cook.data.defWeekSalary, cook.data.weekSalary) = (700, 1900);
        // 700 a week is 100 a day, which fits the numbers: from 1900 to 2000 on day 30, still
        // short of three weeks, and to 2100 = 3 x 700 on day 31. Then he leaves and the committee
        // takes up the claim.
        foreach (var (day, owed) in new[] { (30, 0), (31, 2100) })
        {
            TimeSystem.Instance.curDay = day;
            TimeSystem.Instance.ChengeDay();
            Assert.Equal(owed, committee.GetAllWages());
        }
        Assert.Empty(AdminstorManager.Instance.adminstorDataList);
        (committee.data.hateV, Game.attackRepairInterval) = (30, 10);
        // With hatred already at 30, this refusal leads to a raid. The shortened interval above
        // spares the test a long wait.
        committee.OnRefuseProtest(committee.protestActorList[0]);
        play.RunUntil(() => HomeBattle.Instance.IsFought, most: 300);
        OnlyFarmersCome();
    }

    [Fact]
    public void Workers_who_march_for_their_wages_are_the_same_after_loading()
    {
        committee.OnAcceptDemandPay(200, new ActorData { ID = 902 });
        committee.data.hateV = 30;
        committee.OnRefuseProtest(committee.protestActorList[0]);
        play.Run(1);
        committee.OnAcceptDemandPay(200, new ActorData { ID = 904 });
        // The farmer's friends march, but only the other debtor is left on the list. Raiders
        // worked out from the list after loading would be the wrong ones, so what was decided has
        // to be saved.
        committee.protestActorList.RemoveAt(0); // whose friends are on their way already
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        // Set after loading, on the instance of the new play.
        Game.attackRepairInterval = 10;
        next.RunUntil(() => HomeBattle.Instance.IsFought, most: 300);
        OnlyFarmersCome();
    }

    [Fact]
    public void Whoever_buys_arms_against_the_bunker_pays_it_twice_the_price()
    {
        ((WareHouse)HomeFieldManager.Instance.GetBuildingsByID(Ids.wareHouseID)[0]).SetSaleGoods(1000, true, 0);
        RandomSystem.Instance.SendBuyEventForBattle(Ids.farmmerID);
        var buyer = play.WhoWaits("arms", visitor => visitor.eventData?.type == infoType.askForBuy);
        // Both are read before the answer, since the sale changes the purse and the store.
        var (num, coins) = (buyer.eventData!.objNum, Game.curCoinNum);
        buyer.OnResPonseEvent(true);
        play.Run(90);
        // The buyer takes what he asked for out of the 60 pieces and pays double the current price
        // for each.
        Assert.Equal((60 - num, coins + 2 * num * MarketSystem.GetObjCurPrice(1000)), (Game.GetObjStoredNum(1000), Game.curCoinNum));
    }

    static void OnlyFarmersCome()
    {
        // Needed before the next check, because Assert.All passes on an empty list.
        Assert.NotEmpty(HomeBattle.Instance.monDicListList);
        // Waves hold groups, and the keys of a group are the IDs of the attackers. All of them
        // have to be 615.
        Assert.All(HomeBattle.Instance.monDicListList.SelectMany(wave => wave).SelectMany(group => group.Keys), id => Assert.Equal(615, id));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Tribute_buys_a_quiet_week(bool isAgree)
    {
        TimeSystem.Instance.curDay = 24.1f;
        TimeSystem.Instance.curWeek = 3;
        gang.refTimeForAction = -1e6f;
        var collector = Expect(infoType.protectionFee);
        var fee = collector.eventData!.coinNum;
        Matter.Of(collector.eventData).Open(collector, collector.eventData);
        play.Run(.1f);
        play.Stage.Tap(isAgree ? TributeWin.Instance.payBut : TributeWin.Instance.refuseBut);
        Assert.Equal(isAgree ? 1000 - fee : 1000, Game.curCoinNum);
        play.Run(60);
        // The gang is prompted a second time in the same week. If it was paid it must stay away,
        // otherwise somebody has to come within 35 seconds.
        gang.refTimeForAction = -1e6f;
        play.Run(35);
        Assert.Equal(!isAgree, gang.crewList.Count > 0);
    }

    /// <summary>What was paid for lasts, and what was provoked comes.</summary>
    [Fact]
    public void Neither_a_paid_week_nor_an_angry_gang_is_forgotten_by_loading()
    {
        (TimeSystem.Instance.curDay, TimeSystem.Instance.preDay, TimeSystem.Instance.curWeek, TimeSystem.Instance.protectionWeek) = (24.1f, 24, 3, 3);
        // A refusal that provokes the gang. The raid it leads to is still ahead when the game is
        // saved.
        gang.OnAcceptAfProtest(false);
        play.Run(1);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        Assert.Equal((3, 3), (TimeSystem.Instance.curWeek, TimeSystem.Instance.protectionWeek));
        // The interval is read from the loaded game. The 15 seconds on top give the raid time to
        // begin.
        next.Run(Game.attackRepairInterval + 15);
        Assert.Same(RandomSystem.Instance.gangsList[0], HomeBattle.Instance.curGangs);
    }

    /// <summary>Until somebody has answered them, and not once more.</summary>
    [Theory, InlineData(infoType.protectionFee), InlineData(infoType.protest)]
    public void Whoever_speaks_for_the_gang_stands_there_again_after_loading(infoType matter)
    {
        (TimeSystem.Instance.curDay, TimeSystem.Instance.preDay, TimeSystem.Instance.curWeek) = (24.1f, 24, 3);
        (gang.data.hateV, gang.data.askedInWeek) = matter == infoType.protest ? (100, 3) : (0, -1);
        // A protest is prepared with a hatred of 100 and the current week, 3, as the one already
        // asked in. For the fee there is no hatred, and -1 matches no week.
        gang.refTimeForAction = -1e6f;
        Expect(matter);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        // The first play left him unanswered, so he must be there again and can be answered now.
        next.WhoWaits("the gang", IsMeant).OnResPonseEvent(true);
        next.Run(.1f); // he still packs up
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var last = Play.InBunker(next.Stage.Store);
        last.Run(60);
        // He was saved while packing up, after his answer. Loading that must not put him at the
        // gate a second time.
        Assert.DoesNotContain(Visitors.Instance.allClientsList, IsMeant);

        // Judges by the matter and not by the person, so it finds him in either of the later
        // plays.
        bool IsMeant(Client visitor) => visitor.eventData?.type == matter;
    }

    [Fact]
    public void Hired_hands_are_off_once_their_own_people_march()
    {
        play.Run(600, .1f); // before that nobody is organised
        gang.AgreeHelpAttack();
        gang.SendWarWarring();
        play.Run(1);
        // The gang had agreed to help in somebody else's attack. Its own march has to cancel that,
        // which shows as 0 in the tribe's data.
        Assert.Equal((true, 0), (gang.inAttackAction, TribeSystem.Instance.noMansLand.data.helpInBattle));
    }

    [Fact]
    public void A_collector_who_has_lost_patience_takes_his_question_along()
    {
        TimeSystem.Instance.curDay = 24.1f;
        TimeSystem.Instance.curWeek = 3;
        gang.refTimeForAction = -1e6f;
        var collector = Expect(infoType.protectionFee);
        Matter.Of(collector.eventData).Open(collector, collector.eventData!);
        play.Run(1);
        Assert.True(TributeWin.Instance.IsOpen);
        // His patience runs out while the window is open. The window has to close by itself then,
        // as there is nobody left to answer.
        play.RunUntil(() => !GateVisit.WaitsForAnswer(collector), most: 400);
        play.Run(.1f);
        Assert.False(TributeWin.Instance.IsOpen);
    }

    [Fact]
    public void A_beaten_gang_sends_its_envoy_also_if_the_victory_is_looked_at_for_long()
    {
        gang.RobBusinessBattle("");
        while (!HomeBattle.Instance.IsFought) play.Run(.1f);
        Pass(.5f);
        // Seeded right before the call, so that the draw made in it comes out the same way each
        // time.
        play.Stage.Chance.Seed(3); // they would rather talk
        HomeBattle.Instance.ShowHomeCleaning(isWin: true);
        Assert.Equal((1, 0), (gang.data.attackNum, gang.data.hateV));
        // Keeps the victory on show for longer than the envoy's first look. He has to turn up all
        // the same once they have gone home.
        Pass(14.75f); // when the envoy looks out first, and then those who fought
        HomeBattle.Instance.GoHome();
        Pass(5);
        Expect(infoType.protest);

        void Pass(float seconds) // at the usual pace, whatever is open
        {
            for (var frame = 0; frame < seconds * 30; frame++)
            {
                // Set back in every frame, since an open window may change the pace. Each step is
                // a thirtieth of a second, so Pass(5) takes 150 frames.
                play.Stage.Clock.Scale = 1;
                play.Run(1 / 30f);
            }
        }
    }

    [Fact]
    public void An_envoy_who_ran_from_a_raid_comes_again_once_it_is_over()
    {
        gang.data.hateV = 100;
        gang.refTimeForAction = -1e6f;
        var envoy = Expect(infoType.protest);
        // A wave number of 0 makes it look as if a raid were on, without staging one, and -1 ends
        // it again.
        HomeBattle.Instance.curWave = 0;
        play.RunUntil(() => !envoy.Exists(), most: 60);
        HomeBattle.Instance.curWave = -1;
        play.Run(1);
        gang.refTimeForAction = -1e6f;
        // It must be a new envoy, as the first one is gone from the game.
        Assert.NotSame(envoy, Expect(infoType.protest));
    }

    [Fact]
    public void An_envoy_who_is_refused_brings_a_raid_and_five_beaten_raids_break_the_gang()
    {
        play.Run(600, .1f);
        gang.data.hateV = 100;
        gang.refTimeForAction = -1e6f;
        var envoy = Expect(infoType.protest);
        Assert.Equal(10, envoy.mCrew.Count);
        envoy.OnResPonseEvent(false);
        play.Run(Game.feedBackInterval + Game.attackRepairInterval + 60);
        Assert.Same(gang, HomeBattle.Instance.curGangs);
        // A second refusal while the raid is already on must not lead to another one.
        gang.OnAcceptAfProtest(false); // they have come already
        play.Run(Game.feedBackInterval + 1);
        HomeBattle.Instance.ShowHomeCleaning(isWin: true);
        HomeBattle.Instance.GoHome();
        play.RunUntil(() => !gang.inAttackAction, most: 30);
        Assert.False(gang.data.isArming);
        // One raid was beaten, whatever number of refusals came before it, and one isn't enough to
        // break the gang.
        Assert.Equal((1, false), (gang.data.attackNum, gang.data.isNone));
        // Four more victories are reported without fighting them, which with the first makes five.
        for (var raid = 0; raid < 4; raid++) gang.OnBattleCleaning(true);
        Assert.True(gang.data.isNone);
    }
}
