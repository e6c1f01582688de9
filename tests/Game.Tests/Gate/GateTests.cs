/*
 * Plays single encounters at the gate from arrival to outcome, often with a save and load in
 * between, to see that nothing is lost, paid or told twice. Expect sends somebody with a given
 * story and runs until he waits; Answer replies through the event window as the player would;
 * Reload replaces the bunker with one loaded from its own save. After a Reload, people and
 * buildings held from before belong to the old bunker, so tests look them up again. Money, stocks
 * and days are set directly where a case needs them.
 */
using Lamplight.Game.Tests.Army;
using Lamplight.Game.Tests.World;

namespace Lamplight.Game.Tests.Gate;

/// <summary>Who comes to the gate, what they get, and what comes of it.</summary>
public sealed class GateTests : IDisposable
{
    const int GiftBag = 498;

    /// <summary>
    /// Not readonly, because Reload puts the loaded bunker here; Game reads through it and so
    /// follows along.
    /// </summary>
    Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    GameInfo Game => play.Game;

    /// <summary>
    /// The story must exist in the book, since its teller is taken from there.
    /// </summary>
    static RandomEvent Coming(int story) => new() { curType = StoryVisit.Kind, itemId = story, actorId = StoryBook.Instance.Find(story)!.actorId };

    /// <summary>Somebody with this story stands before the turret.</summary>
    Client Expect(int story)
    {
        // Runs the event's action at once instead of waiting for its day.
        RandomSystem.Instance.Run(RandomSystem.Instance.ActiveEventAction(Coming(story)));
        return WhoWaits(story);
    }

    /// <summary>
    /// Looks by story number and not by person, so it also finds him after loading.
    /// </summary>
    Client WhoWaits(int story) => play.WhoWaits($"story {story}", visitor => visitor.eventData?.story?.ID == story);

    void Answer(Client visitor, bool isAgree)
    {
        // The answer below names no visitor, so his event has to be on show first.
        EventShowPanel.Instance.ShowEvent(visitor.eventData!);
        EventShowPanel.Instance.OnAgreeOrRefuseDeal(isAgree);
    }

    /// <summary>Goes on from what is saved now.</summary>
    void Reload() => play = play.SaveAndLoad();

    /// <summary>
    /// The number is the seconds between the yes and the load: -1 never loads, 0 loads at once, and
    /// 14 loads with the goods possibly still on their way.
    /// </summary>
    [Theory, InlineData(-1), InlineData(0), InlineData(14)]
    public void What_was_bought_arrives_whole_also_after_loading(int leftAfter)
    {
        Game.curCoinNum = 10_000;
        var seller = Expect(132);
        // Offer, stock and price are read before the answer, as the later sums are measured
        // against them.
        var (offer, had) = (seller.eventData!, Game.GetObjStoredNum(seller.eventData!.objId));
        var (price, num, goods) = (GatePrice.Of(offer), offer.objNum, offer.objId);
        Answer(seller, true);
        Assert.Equal(10_000 - price, Game.curCoinNum);
        play.Run(Math.Max(0, leftAfter));
        if (leftAfter >= 0) Reload();
        play.Run(120);
        // The coins are compared again to show that loading doesn't charge a second time.
        Assert.Equal((had + num, 10_000 - price), (Game.GetObjStoredNum(goods), Game.curCoinNum));
    }

    [Fact]
    public void A_piano_comes_behind_its_owner_down_into_his_shelter_and_away_again()
    {
        var owner = Expect(109);
        var piano = play.Stage.Objects.Every<Pulled>().Single();
        play.Run(2);
        // While the owner stands, the piano keeps 2 to 4 units behind him.
        Assert.InRange(Vector3.Distance(piano.Position, owner.Position), 2, 4);
        Answer(owner, true);
        play.RunUntil(() => owner.actionState == ActionState.doSomthingAsAsylum, most: 90);
        play.Run(1);
        // Height shows that it went down to his floor and didn't stay up on the road.
        Assert.InRange(piano.Position.Y - owner.curBuilding!.Position.Y, -1, 1);
        Assert.InRange(MathF.Abs(piano.Position.X - owner.curBuilding.Position.X), 0, 4);
        owner.TransState(ActionState.leave, true);
        play.RunUntil(() => !owner.Exists(), most: 120);
        play.Run(.1f);
        Assert.False(piano.Exists());
    }

    [Fact]
    public void A_spare_part_is_sold_once_however_often_one_asks_for_more()
    {
        const int part = 10201;
        Game.curCoinNum = 100_000;
        PartDealer.Come(part);
        var dealer = play.WhoWaits("the part", visitor => visitor.eventData?.objId == part);
        Matter.Of(dealer.eventData).Open(dealer, dealer.eventData!);
        play.Run(.5f);
        var window = EventShowPanel.Instance.saleGoodsWin;
        // Calls the slider's handler directly, as moving it would. Whatever is asked for, one part
        // arrives and the price of one is taken.
        window.objNumSlider.Changed!(1);
        play.Stage.Tap(window.buyBut);
        play.Run(1);
        Assert.Equal((100_000 - GatePrice.Of(part, 1, 0), 1), (Game.curCoinNum, Game.GetObjStoredNum(part)));
    }

    /// <summary>One stands at the gate already, another one's day has come.</summary>
    [Fact]
    public void Nobody_is_told_no_while_the_player_is_on_a_journey()
    {
        var waits = Expect(101);
        Game.InHome = false;
        RandomSystem.Instance.Expect(new RandomEvent { curType = StoryVisit.Kind, itemId = 132 });
        // Twice the usual patience passes, yet he still waits and the other one hasn't come:
        // neither clock runs against a player who is away.
        play.Run(2 * Game.maxWaitTimeForClient);
        Assert.Equal(ActionState.waitForEvent, waits.actionState);
        Assert.DoesNotContain(Visitors.Instance.allClientsList, visitor => visitor.eventData?.story?.ID == 132);
        Game.InHome = true;
        WhoWaits(132);
        play.Run(Game.maxWaitTimeForClient);
        // Whoever is gone already counts as leaving, so it doesn't matter how far he has got.
        Assert.NotEqual(ActionState.waitForEvent, waits.Exists() ? waits.actionState : ActionState.leave);
    }

    [Fact]
    public void A_merchant_who_had_to_wait_isnt_announced_again_after_loading()
    {
        // The merchant falls due while nobody is home and comes only after the return. The load
        // happens while he stands at the gate, which is when a second announcement could appear.
        Game.InHome = false;
        RandomSystem.Instance.Expect(new RandomEvent { curType = (int)infoType.askForSale, delayTime = 3 });
        play.Run(20);
        Game.InHome = true;
        play.WhoWaits("merchant", visitor => visitor.data.ID == Ids.busnessManID);
        Reload();
        play.Run(10);
        Assert.DoesNotContain(InfoTipManager.Instance.topUnitList, notice => notice.data!.topTip == "businessman");
    }

    [Fact]
    public void Who_cant_be_paid_goes_on_waiting_and_then_leaves()
    {
        Game.curCoinNum = 0;
        var seller = Expect(132);
        // A yes without the coins settles nothing: he keeps waiting, and when his time is up the
        // book holds a no.
        Answer(seller, true);
        Assert.Equal(ActionState.waitForEvent, seller.actionState);
        play.Run(Game.maxWaitTimeForClient + 5);
        Assert.NotEqual(ActionState.waitForEvent, seller.actionState);
        Assert.False(EventShowPanel.Instance.IsOpen);
        Assert.False(StoryBook.Instance.Told[132].isAgree);
    }

    [Fact]
    public void A_yes_in_the_last_second_stays_a_yes()
    {
        Game.curCoinNum = 10_000;
        var seller = Expect(132);
        var price = GatePrice.Of(seller.eventData!);
        // Moves the start of his waiting back by his whole patience, so it is used up at the
        // moment of the answer. The second yes must not charge again.
        seller.eventWaitRefTime -= seller.GetWaitTimeForEvent();
        seller.OnResPonseEvent(true);
        seller.OnResPonseEvent(true);
        play.Run(2);
        Assert.Equal((10_000 - price, true), (Game.curCoinNum, StoryBook.Instance.Told[132].isAgree));
    }

    [Fact]
    public void A_beggar_gets_what_was_shown_and_those_who_follow_know_the_answer()
    {
        Game.wareHouse.warehouseObjDic[Ids.foodId] = 50;
        Answer(Expect(101), true);
        play.Run(3);
        // Six of the 50 go to the beggar.
        Assert.Equal(44, Game.GetObjStoredNum(Ids.foodId));
        // The follower comes only some days later, so the clock is put forward by hand.
        TimeSystem.Instance.curDay += 5;
        Assert.Equal(102, StoryBook.Instance.Next()!.ID);
        Expect(102);
        Assert.NotEqual(102, StoryBook.Instance.Next()!.ID); // one of them is enough
    }

    [Fact]
    public void Whoever_was_helped_brings_one_more_piece_of_news_also_after_loading()
    {
        // Lowers the count first, so that what the yes adds can be read as exactly 1. Still 1
        // after loading means that it was neither lost nor given again.
        HomeFieldManager.Instance.HearMoreOfWorld(-9);
        Game.wareHouse.warehouseObjDic[Ids.foodId] = 50;
        Answer(Expect(101), true);
        Assert.Equal(1, HomeFieldManager.Instance.worldInfoNum);
        Reload();
        Assert.Equal(1, HomeFieldManager.Instance.worldInfoNum);
    }

    [Fact]
    public void Whoever_waits_at_the_gate_or_shelters_inside_is_still_there_after_loading()
    {
        Expect(132);
        Answer(Expect(110), true);
        play.Run(60);
        // Fame is taken before loading. Afterwards it may sink by up to 4 but not rise, so guests
        // who are restored don't earn it a second time.
        var fame = Game.curPopularity;
        Reload();
        WhoWaits(132);
        play.Run(60);
        Assert.Equal(8, Visitors.Instance.allClientsList.Count(guest => guest.Exists() && guest.refugeesType > 0));
        Assert.InRange(Game.curPopularity, fame - 4, fame);
    }

    [Fact]
    public void What_comes_to_light_later_does_so_once_also_after_loading()
    {
        Game.curCoinNum = 10_000;
        var news = StoryBook.Instance.Find(104)!.Later!;
        Answer(Expect(104), true);
        play.Run(5);
        // Five seconds are too few for the news. It has to come within a quarter of a day after
        // the first load, and the second load must not bring it again.
        Assert.Equal(0, TimesTold());
        Reload();
        play.Run(.25f * TimeSystem.Instance.oneDayTime);
        Assert.Equal(1, TimesTold());
        Reload();
        play.Run(.25f * TimeSystem.Instance.oneDayTime);
        Assert.Equal(1, TimesTold());

        int TimesTold() => InfoPanel.Instance.infoList.Count(line => line.content == news);
    }

    [Fact]
    public void Whoever_buys_what_there_is_most_of_means_goods_and_no_soldiers()
    {
        (Game.wareHouse.warehouseObjDic[1701], Game.wareHouse.warehouseObjDic[Ids.foodId]) = (500, 400);
        // Soldiers lead with 500 against 400, so choosing simply by the largest stock would ask
        // for 1701.
        Assert.Equal(Ids.foodId, StoryBook.Instance.Find(107)!.Tell().objId);
    }

    /// <summary>One of a group, and somebody who is here alone. Only who speaks for others has no time.</summary>
    [Theory, InlineData(110), InlineData(126)]
    public void People_who_shelter_here_can_be_talked_into_buying_something(int story)
    {
        Answer(Expect(story), true);
        play.Run(60);
        // An empty crew means that he leads nobody, so in a group this finds a member and not its
        // speaker.
        var guest = Visitors.Instance.allClientsList.Find(person => person.mCrew.Count == 0 && person.actionState == ActionState.doSomthingAsAsylum)!;
        for (var tap = 0; tap < 3; tap++) guest.BeClickedByPlayer();
        play.Run(8);
        Assert.Equal(ActionState.randomMove, guest.actionState); // looks for a shop
    }

    [Fact]
    public void Whoever_only_wants_to_see_the_lamp_goes_home_again()
    {
        Visit.Begin<Curious>();
        play.Run(1);
        // The list is made once and kept, so the last check asks about these very people and not
        // about whoever is here by then.
        var people = Visitors.Instance.allClientsList.FindAll(person => person.visit is Curious);
        Assert.InRange(people.Count, 6, 8);
        var words = new HashSet<string>();
        // Bubbles come and go, so the words are gathered each time the condition is checked, until
        // two different ones have been seen.
        play.RunUntil(() =>
        {
            words.UnionWith(people.Select(person => person.moodUnit).OfType<MoodUnit>().Where(bubble => bubble.Exists()).Select(bubble => bubble.str));
            return words.Count == 2;
        }, most: 30);
        Assert.Equal(2, words.Count);
        play.Run(120);
        Assert.DoesNotContain(people, person => person.Exists());
    }

    /// <summary>
    /// The cases fit a halving from 8 for each week of unpaid wages: 8, then 4 after one week and 1
    /// after three.
    /// </summary>
    [Theory, InlineData(0, 8), InlineData(1, 4), InlineData(3, 1)]
    public void A_harvest_at_once_is_brought_in_by_the_fewer_hands_the_longer_the_crew_waits_for_its_wages(int weeks, int hands)
    {
        var crew = Play.HireCrew(Play.Furnish(42, Ids.trainRoomID));
        var beds = (Greenhouse)Play.Furnish(41, Ids.greenHouseID);
        beds.BeginProduce(Game.matDefData[1].Clone(), crew);
        crew.debitNum = weeks;
        Reapers.SendTo(beds);
        Reapers.SendTo(beds); // they are at it already
        play.Run(2);
        var people = Visitors.Instance.allClientsList.FindAll(person => person.visit is Reapers);
        // Only those within 6 units of the beds count, so the hands must be at work after two
        // seconds.
        Assert.Equal(hands, people.Count(person => MathF.Abs(person.Position.X - beds.Position.X) < 6));
        play.Run(120);
        Assert.DoesNotContain(people, person => person.Exists());
    }

    [Fact]
    public void Ten_called_recruits_push_nobody_out_of_the_queue()
    {
        RandomSystem.Instance.CallActorByBuilding([212], play.BuildCamp(), 10, true);
        var seller = Expect(132);
        // More than ten waiting means that the ten recruits and the seller stand there together;
        // the three seconds after that give time for somebody to be pushed out.
        play.RunUntil(() => Game.battery!.waitPersonDic.Keys.Count(person => person.actionState == ActionState.waitForEvent) > 10, most: 40);
        play.Run(3);
        Assert.Equal(ActionState.waitForEvent, seller.actionState);
    }

    [Fact]
    public void Two_crowds_never_share_the_road()
    {
        // All three are started back to back with no time between them, so the game itself has to
        // keep them apart. The road is then looked at every 5 seconds for 400 seconds.
        foreach (var crew in new[] { 3, 0, 1 })
            RandomSystem.Instance.Run(RandomSystem.Instance.ActiveEventAction(new RandomEvent { crewEventTypeIndex = crew }));
        for (var second = 0; second < 400; second += 5)
        {
            play.Run(5);
            Assert.InRange(play.Stage.Objects.Every<RoadCrowd>().Count(crowd => crowd.Exists()), 0, 1);
        }
    }

    [Fact]
    public void A_gift_for_a_helped_beggar_needs_its_time_before_it_comes()
    {
        StoryBook.Instance.Remember(StoryBook.Instance.Find(111)!, true);
        // Passes also when no gift is due at all, as null isn't 112 either.
        Assert.NotEqual(112, StoryBook.Instance.Next(infoType.freeOffer)?.ID);
    }

    [Fact]
    public void A_beggars_thanks_are_read_once_and_their_parcel_waits_also_after_loading()
    {
        // Loads at three points: before the thanks arrive, while the parcel lies there, and after
        // it was opened. Assert.Single also returns the one bag it finds, which is then tapped.
        RandomSystem.Instance.CreateBegerBackChatAction();
        Reload();
        play.Run(70);
        Assert.Single(play.Stage.Objects.Every<BeggarsThanks>(), thanks => thanks.Exists());
        Parcel.Drop(154);
        play.Run(20);
        Reload();
        play.Run(20);
        Assert.Single(play.Stage.Objects.Every<Client>(), bag => bag.Exists() && bag.data.ID == GiftBag).BeClickedByPlayer();
        play.Run(2);
        Reload();
        play.Run(5);
        Assert.DoesNotContain(play.Stage.Objects.Every<Client>(), bag => bag.Exists() && bag.data.ID == GiftBag);
    }

    /// <summary>Else a war that was declared would come back from a saved game as a parcel.</summary>
    [Fact]
    public void No_two_visits_share_a_number()
    {
        // The flag keeps the two kinds of number apart, so a CurType of 3 and a CrewEvent of 3
        // don't clash. Negative numbers are left out and may repeat.
        var numbers = Kinds<Visit>.All.SelectMany(kind => new[] { (true, kind.CurType), (false, kind.CrewEvent) })
            .Where(number => number.Item2 >= 0).ToList();
        // Distinct keeps the order of first appearance, so both sequences are equal only if
        // nothing repeats.
        Assert.Equal(numbers.Distinct(), numbers);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Hands_who_were_paid_and_got_lost_over_a_load_give_the_money_back(bool build)
    {
        var beds = (Greenhouse)Play.Furnish(41, Ids.greenHouseID);
        beds.BeginProduce(Game.matDefData[1].Clone(), Play.HireCrew(Play.Furnish(42, Ids.trainRoomID)));
        Game.researchCenter!.data.level = 5;
        if (build) Game.researchCenter.DoUpgrade(true);
        Game.curCoinNum = 5000;
        Visit.Begin<HandsForHire>(visit => visit.coming = new RandomEvent { curType = HandsForHire.Kind });
        // A running upgrade makes them offer to build, otherwise they offer the other work; the
        // event type tells which.
        play.WhoWaits("hands", visitor => visitor.eventData?.type == (build ? infoType.buildingUnit : infoType.haveRest), most: 120).OnResPonseEvent(true);
        var left = Game.curCoinNum;
        Assert.InRange(left, 1, 4999);
        Reload();
        play.RunUntil(() => Game.curCoinNum >= 5000, most: 60);
        // The whole wage must come back, with at most half of it on top: with 4000 left after
        // paying 1000, anything from 5000 to 5500 passes.
        Assert.InRange(Game.curCoinNum, 5000, 5000 + (5000 - left) / 2);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Hands_for_hire_go_where_there_is_work_and_are_gone_after_half_a_day(bool builds)
    {
        const int potatoes = 1;
        var centre = Game.researchCenter!;
        var beds = (Greenhouse)Play.Furnish(41, Ids.greenHouseID);
        beds.BeginProduce(Game.matDefData[potatoes].Clone(), Play.HireCrew(Play.Furnish(42, Ids.trainRoomID)));
        // The level is set before the upgrade starts, since the upgrade goes on from there.
        centre.data.level = 5;
        if (builds) centre.DoUpgrade(true);
        Game.curCoinNum = 5000;
        Visit.Begin<HandsForHire>(visit => visit.coming = new RandomEvent { curType = HandsForHire.Kind });
        var leader = play.WhoWaits("hands", visitor => visitor.eventData?.type is infoType.buildingUnit or infoType.haveRest, most: 120);
        Assert.Equal(builds, leader.eventData!.type == infoType.buildingUnit);
        // Read before the yes, as the work changes all three.
        var (pieces, stock, promised) = (centre.data.upgradeCircyle, Game.GetObjStoredNum(potatoes), beds.PiecesAtOnce);
        leader.OnResPonseEvent(true);
        Assert.InRange(Game.curCoinNum, 1, 4999);
        play.Run(150);
        // Compared both ways: without an upgrade the promised harvest must be in the store, and
        // with one it must not be, so the hands do only one of the two jobs. The next check does
        // the same for building.
        Assert.Equal(!builds, Game.GetObjStoredNum(potatoes) >= stock + promised);
        Assert.Equal(builds, centre.data.upgradeCircyle > pieces + 50);
        play.Run(350);
        // The leader is appended so that he is checked together with his crew.
        Assert.DoesNotContain(leader.mCrew.Append(leader), member => member.Exists());
        play.HasNoFaults();
    }
}
