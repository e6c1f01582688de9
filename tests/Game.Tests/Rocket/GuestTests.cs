/*
 * Plays the visits of guests to the Ember from the call to the way home: nights in beds and pods,
 * tours of the archive, and what raids, saving or a change of the deck do to them. WithDeck makes
 * a bunker with a free shaft and some furniture; a test then calls guests or waits for them, runs
 * the clock and compares money, places and visitors. Ember and Deck look up the current Instance
 * at each use, so they also hold after a second Play has begun. Hotel takings gather in
 * weekProfitV before they become coins.
 */
namespace Lamplight.Game.Tests.Rocket;

public class GuestTests
{
    static RocketManager Ember => RocketManager.Instance;
    static RockHotalOrDormancy Deck => (RockHotalOrDormancy)Ember.GetRockpartByID(RocketPart.PassengerDeck)!;

    /// <summary>
    /// Boulders are switched off first, because a part with one beside it can't be used. The
    /// furniture goes into the warehouse, not onto the deck, so a test has to run the clock before
    /// it counts places. With research left at -1 nothing is unlocked; an id without a matching
    /// science entry throws here.
    /// </summary>
    static Play WithDeck(int furniture, int num, int research = -1, Store? store = null)
    {
        var play = Play.InBunker(store);
        foreach (var boulder in Ember.stoneManager.stoneList) boulder.Object.Active = false;
        play.Game.AddObjToWareHouse(furniture, num, true);
        if (research > 0) play.Game.researchCenter!.data.scienceDataList.Find(science => science.forItemId == research)!.isActive = true;
        return play;
    }

    [Fact]
    public void Guests_walk_down_sleep_pay_and_the_week_pays_out()
    {
        using var play = WithDeck(Ids.bedID, 3, Ids.hotelKnown);
        var paid = play.Game.GetObjStoredNum(Ids.coinID);
        play.RunUntil(() => Deck.data.weekProfitV > 0, most: 300);
        Assert.True(Deck.data.weekProfitV > 0, $"{Deck.Taken} taken");
        var till = Deck.data.weekProfitV;
        // Guests pay whole nights, so the till has to be a multiple of the price, however many
        // have paid by now.
        Assert.Equal(0, till % Deck.GetOriPriceV());
        Ember.ResetWeekProfit();
        // The reset moves the till into the coins: with 10 coins before and 40 in the till, it
        // leaves 0 and 50.
        Assert.Equal((0, paid + till), (Deck.data.weekProfitV, play.Game.GetObjStoredNum(Ids.coinID)));
        play.HasNoFaults();
    }

    [Fact]
    public void Guests_who_lie_in_bed_pay_before_the_hotel_closes()
    {
        using var play = WithDeck(Ids.bedID, 3, Ids.hotelKnown);
        play.RunUntil(() => Deck.Taken > 0, most: 300);
        // Money is owed in two places: what is already in the till, and the payNum of guests who
        // are still in bed. Both are read before the switch, which empties them.
        var (owed, coins) = (Deck.data.weekProfitV + Deck.bedDataList.Sum(bed => bed.payNum), play.Game.GetObjStoredNum(Ids.coinID));
        Assert.True(owed > 0);
        Deck.OnSwitch();
        Assert.Equal((coins + owed, 3), (play.Game.GetObjStoredNum(Ids.coinID), play.Game.GetObjStoredNum(Ids.bedID)));
    }

    [Fact]
    public void Three_in_one_bed_leave_as_three()
    {
        using var play = WithDeck(Ids.bedID, 1);
        // One bed holds up to three guests under three separate ids. Their stay of 2 is over
        // within the 3 that are run, and all three ids must then turn up as visitors down in the
        // shaft; Order makes the sequence in the list irrelevant.
        Deck.bedDataList[0] = new BedData { state = BedData.Taken, stayTime = 2, curActorId = 200, actorBId = 250, actorCId = 300 };
        play.Run(3);
        Assert.Equal([200, 250, 300], Visitors.Instance.allClientsList.Where(guest => guest.Position.Y < -10).Select(guest => guest.data.ID).Order());
    }

    [Fact]
    public void A_sleeper_pays_what_was_agreed_and_lies_in_a_pod()
    {
        using var play = WithDeck(Ids.dormancyID, 1);
        Deck.OnSwitch();
        play.Run(2);
        Assert.Equal((1, 0), (Deck.Usable, Deck.Taken));
        Client? sleeper = null;
        // Runs in steps of one to catch the sleeper while the question is still open, and gives up
        // after 300.
        for (var waited = 0; sleeper == null && waited < 300; waited++)
        {
            play.Run(1);
            sleeper = Visitors.Instance.allClientsList.Find(guest =>
                guest.eventData?.type == infoType.rocketEvent && guest.actionState == ActionState.waitForEvent);
        }
        Assert.NotNull(sleeper);
        // The price is read before the answer, as it is the sum the sleeper has agreed to. It goes
        // straight to the coins, without waiting for the end of the week.
        var (coins, price) = (play.Game.GetObjStoredNum(Ids.coinID), sleeper.eventData!.coinNum);
        sleeper.OnResPonseEvent(true);
        play.Run(4);
        Assert.Equal((1, coins + price), (Deck.Taken, play.Game.GetObjStoredNum(Ids.coinID)));

        // Without power nobody wakes up, and a new pod takes the place.
        play.Game.powerStation!.AddOrSubCapcity(-1_000_000);
        play.Run(2);
        Assert.Equal((0, 0), (Deck.Taken, Deck.Usable));
        Assert.Contains($"waringLine {play.Stage.Texts["休眠舱供电不足。有人死亡!"]}", play.Said);
        play.Game.AddObjToWareHouse(Ids.dormancyID, 1, true);
        play.Run(2);
        Assert.Equal(1, Deck.Usable);

        // Back to a hotel: the pod goes into the warehouse.
        Deck.OnSwitch();
        // Two pods have been put in, but just one comes back: the one whose sleeper died is lost.
        Assert.Equal((0, 1), (Deck.Usable, play.Game.GetObjStoredNum(Ids.dormancyID)));
        play.HasNoFaults();
    }

    [Theory]
    [InlineData(false, -5)]
    [InlineData(true, 0)]
    public void Whoever_is_sent_away_by_the_guns_bears_no_grudge(bool isRaid, int honour)
    {
        using var play = WithDeck(Ids.dormancyID, 1).FightAtOnce();
        Deck.OnSwitch();
        RocketGuests.AskClientToRocketByRadio(Deck, 1);
        // Finds a guest only while the question is open. The result is therefore kept in a
        // variable below, since the same guest no longer matches once sent away.
        Client? Sleeper() => Visitors.Instance.allClientsList.Find(guest =>
            guest.rocketPart == Deck && guest is { eventData: not null, actionState: ActionState.waitForEvent });
        play.RunUntil(() => Sleeper() != null, most: 300);
        var sleeper = Sleeper()!;
        // A round starting value makes the change easy to read: a refusal leaves 95, hence -5, and
        // a raid leaves 100, hence 0.
        play.Game.curPopularity = 100;
        if (isRaid) HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, gangs: null);
        else sleeper.OnResPonseEvent(false);
        play.RunUntil(() => !sleeper.Exists() || sleeper.actionState == ActionState.leave, most: 60);
        // A penalty that comes a little after the guest has turned away would still be counted.
        play.Run(2);
        Assert.Equal(honour, play.Game.curPopularity - 100);
    }

    [Fact]
    public void Visitors_pay_to_see_the_archive_and_go_home()
    {
        // No beds are needed, for visitors to the archive don't stay overnight.
        using var play = WithDeck(Ids.bedID, 0);
        var archive = Ember.resourceCenter!;
        RocketGuests.AskClientToRocketByRadio(archive, 2);
        play.RunUntil(() => archive.data.weekProfitV >= 2 * archive.GetOriPriceV(), most: 300);
        // The wait ends at twice the price or more; this makes sure that two visitors have not
        // paid for three.
        Assert.Equal(2 * archive.GetOriPriceV(), archive.data.weekProfitV);
        for (var waited = 0; Visitors.Instance.allClientsList.Exists(guest => guest.Exists() && guest.Position.Y < -10) && waited < 300; waited++)
            play.Run(1);
        Assert.DoesNotContain(Visitors.Instance.allClientsList, guest => guest.Exists() && guest.Position.Y < -10);
        play.HasNoFaults();
    }

    [Theory]
    [InlineData(0, 50, "没有空位")]
    [InlineData(2, 0, Notices.lackDiamond)]
    [InlineData(2, 50, null)]
    public void A_call_costs_water_only_when_somebody_can_come(int beds, int water, string? refusal)
    {
        using var play = WithDeck(Ids.bedID, beds);
        // The method takes a difference, so the wanted amount less the present one sets the water
        // exactly: 50 wanted with 20 there adds 30.
        play.Game.AddOrSubDiamond(water - play.Game.curdiamond);
        play.Run(3);
        Deck.OnClick();
        play.Run(.5f);
        var panel = RockHotalOrDormancy_Panel.Instance;
        play.Stage.Tap(panel.askClientBut.Button);
        play.Run(.3f);
        var question = WarringPanel.Instance.warringWin;
        Assert.Equal(refusal == null, question.IsOpen);
        if (refusal != null)
        {
            // A refusal is given either as the text itself or as a key into the texts, so both are
            // tried.
            Assert.Contains(play.Said, line => line.EndsWith(refusal) || line.EndsWith(play.Stage.Texts[refusal]));
            Assert.Equal(water, play.Game.curdiamond);
            return;
        }
        play.Stage.Tap(question.confirmBut);
        play.Run(.5f);
        Assert.Equal(water - 1, play.Game.curdiamond);
        // One unit of water calls fifteen guests, even though there are just two beds.
        Assert.Equal(15, Visitors.Instance.allClientsList.Count(guest => guest.Exists() && guest.rocketPart == Deck));
    }

    [Fact]
    public void Guests_who_are_paid_for_come_back_when_a_raid_is_over()
    {
        using var play = Play.GoOnWith("week-12").FightAtOnce();
        var archive = Ember.resourceCenter!;
        int Coming() => Visitors.Instance.allClientsList.Count(guest => guest.Lives() && guest.rocketPart == archive);
        archive.CallGuests(20);
        play.Run(4);
        HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, gangs: null);
        play.Run(30);
        Assert.Equal((true, 0), (HomeBattle.Instance.IsFought, Coming())); // who hears the guns turns round
        play.RunUntil(() => !HomeBattle.Instance.IsFought, most: 300);
        play.Run(2);
        // The call is made once, before the raid; those who turned round must come again without a
        // second one.
        Assert.Equal(20, Coming());
    }

    [Fact]
    public void Guests_who_are_paid_for_come_also_after_a_break()
    {
        // Both games share this store, which is how the second one finds what the first has saved.
        var store = new Store();
        using (var play = WithDeck(Ids.bedID, 0, store: store))
        {
            Ember.resourceCenter!.CallGuests(12);
            play.Run(1);
            Ember.resourceCenter!.CallGuests(8); // while the first are still on their way
            play.Run(1);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            var archive = Ember.resourceCenter!;
            play.Run(1);
            // The two calls add up, 12 + 8 = 20. If the second replaced the first, only 8 would
            // come.
            Assert.Equal(20, Visitors.Instance.allClientsList.Count(guest => guest.Exists() && guest.rocketPart == archive));
            play.RunUntil(() => archive.data.calledGuests == 0, most: 300);
            Assert.Equal(0, archive.data.calledGuests); // nobody is called a third time
        }
    }

    [Fact]
    public void Sleepers_who_have_not_been_answered_come_again_after_a_raid()
    {
        using var play = Play.GoOnWith("week-12").FightAtOnce();
        // The deck may be a hotel in the saved game, and four pods must be free for all four
        // sleepers to be let in.
        if (Deck.IsHotel) Deck.OnSwitch();
        foreach (var pod in Deck.dormancyDataList.Take(4)) pod.state = DormancyData.Free;
        List<Client> Called() => Visitors.Instance.allClientsList.FindAll(guest => guest.Lives() && guest.rocketPart == Deck);
        List<Client> Waiting() => Called().FindAll(guest => guest.actionState == ActionState.waitForEvent);
        Deck.CallGuests(4);
        play.RunUntil(() => Waiting().Count == 4, most: 80);
        Waiting()[0].OnResPonseEvent(true);
        play.Run(2);
        HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, gangs: null);
        play.RunUntil(() => !HomeBattle.Instance.IsFought, most: 300);
        play.Run(2);
        // The one who was accepted stays in the pod through the raid; the three without an answer
        // are called anew.
        Assert.Equal((1, 3), (Deck.Taken, Called().Count));
        play.RunUntil(() => Waiting().Count == 3, most: 80);
        Assert.Equal((3, 3), (Waiting().Count, Deck.data.calledGuests)); // whom the next game calls if this one is left now
    }

    [Fact]
    public void A_crew_makes_a_sleeping_deck_of_the_hotel_also_over_a_break()
    {
        var store = new Store();
        using (var play = WithDeck(Ids.bedID, 3, store: store))
        {
            play.HireFirstCrew();
            play.Run(60);
            Assert.True(Deck.OnAskWorkToBuildingHotalOrDormany());
            play.Run(30);
            // The deck remains a hotel while the crew is at work, but is closed. Saving at this
            // point is what puts the half-done job to the test.
            Assert.Equal((true, "建筑在维护中！"), (Deck.IsHotel, Deck.WhyClosed()));
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            play.RunUntil(() => !Deck.IsHotel, most: 200);
            // The beds come back once, though the work was begun in one game and finished in
            // another.
            Assert.Equal((false, 3), (Deck.IsHotel, play.Game.GetObjStoredNum(Ids.bedID)));
            play.Run(90);
            Assert.Equal((false, null), (Deck.IsHotel, Deck.WhyClosed()));
            play.HasNoFaults();
        }
    }
}
