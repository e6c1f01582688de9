/*
 * Follows a party from the choice of heroes and luggage to its return, with the real bunker and
 * screens but with QuietField in place of the field. SetOut goes through the hero window and
 * returns the party that QuietField was handed. Tests then change that party's data, answer events
 * with OnGetReceiveMes or bring it home with ComeHome, and compare heroes, goods and coins.
 * Several tests load the save of a killed game to see what a cut-off journey gives back.
 */
namespace Lamplight.Game.Tests.Explore;

/// <summary>A journey from the gate to the gate. The field it leads over is a quiet one, where only happens what a test wants.</summary>
public sealed class JourneyTests : GameOnDisk
{
    const int Coins = 20_000, Goods = 1020;

    readonly QuietField field;

    public JourneyTests()
    {
        Play.Furnish(41, Ids.barracksID);
        foreach (var id in new[] { 803, 804, 805, 807 }) play.Game.barracks!.AddNewHero(id)!.data.hasUnpacked = true;
        play.Game.curCoinNum = Coins;
        play.Game.wareHouse.warehouseObjDic[Goods] = 50;
        // The real field has to be gone before the quiet one is made, and the short run lets the
        // destruction take effect.
        ExploreFieldWin.Instance.Object.Destroy();
        play.Run(.1f);
        field = play.Make<QuietField>();
    }

    static ExplorePanel Screen => ExplorePanel.Instance;
    static HeroSetWin Choice => HeroSetWin.Instance;

    static MapData Land => Areas.Instance.Get(2).pepleMapData;
    static BattleMapData Map => BattleMapData.GetExploreDataByRef(Land, -1);

    /// <summary>Two heroes, the least money and five cans of fuel.</summary>
    ExploretionForMap SetOut()
    {
        Screen.ShowHeroWin(Map);
        // The two are copied into a list first, because choosing a hero changes the list they are
        // read from.
        foreach (var hero in Choice.unPlayedDataList.Take(2).ToList()) Choice.OnChoice(hero);
        Choice.luggage!.carriedGoodList[0] = (Goods, 5);
        play.Run(.5f);
        // The tap ends in QuietField.FlashData, which keeps the party. If something were missing,
        // nobody would leave and party would still be null.
        play.Stage.Tap(Choice.enterBattleFieldBut);
        return field.party!;
    }

    [Fact]
    public void Whoever_dies_while_the_cart_is_packed_doesnt_come_home_from_the_journey()
    {
        Screen.ShowHeroWin(Map);
        foreach (var hero in Choice.unPlayedDataList.Take(2).ToList()) Choice.OnChoice(hero);
        var (fallen, other) = (Choice.playedDataList[0], Choice.playedDataList[1]);
        // The hero dies after being chosen, so the choice still holds somebody who no longer
        // exists. The first attempt to leave goes nowhere; the second sets out with the other one
        // alone.
        Barracks.Lose(fallen);
        Choice.EnterHungUp();
        Assert.Null(field.party);
        Choice.EnterHungUp();
        Assert.Equal([other], field.party!.data.actorDataList);
    }

    /// <summary>The three ways into a place, chosen in their window.</summary>
    [Theory, InlineData(0), InlineData(2)]
    public void Whoever_goes_deeper_in_meets_more_robbers_and_digs_out_more(int depth)
    {
        MapUnitsWin.Instance.FlashData(Areas.Instance.Get(2));
        play.Run(.5f);
        MapUnitsWin.Instance.units.Object.All<DepthRow>().ElementAt(depth).challengeBut.Click!();
        foreach (var hero in Choice.unPlayedDataList.Take(2).ToList()) Choice.OnChoice(hero);
        play.Run(.5f);
        play.Stage.Tap(Choice.enterBattleFieldBut);
        var party = field.party!;
        var usual = party.data.actorDataList.Sum(hero => hero.effRate);
        // Depth 0 gives the usual amount and depth 2 twice as much: 1 + .5 x 2 = 2. The product is
        // cut to a whole number.
        Assert.Equal((int)((1 + .5f * depth) * usual), party.GatherMatNum(1, 99));
        // The field is drawn with a fixed seed. Two or three robbers are expected at depth 0, four
        // or five at depth 2.
        var robbers = new FieldMaker(party.data, 0, false, new Chance(5)).Events().Count(met => met.type == exploreEventType.rob);
        Assert.InRange(robbers, 2 + depth, 3 + depth);
    }

    [Fact]
    public void Neither_soldiers_nor_what_is_only_swapped_lie_in_the_cart()
    {
        const int StationClock = 1205, Soldier = 1703;
        foreach (var id in new[] { StationClock, Soldier, Ids.enengyID }) play.Game.wareHouse.warehouseObjDic[id] = 3;
        // The warehouse has all four kinds, so a missing one was left out by the luggage and not
        // for want of stock.
        Assert.Equal([Goods, Ids.enengyID], Luggage.For([]).Choice.Keys.Intersect([Goods, StationClock, Soldier, Ids.enengyID]).Order());
    }

    [Fact]
    public void Heroes_money_and_goods_leave_the_bunker_and_come_home_once()
    {
        var party = SetOut();
        var fees = party.data.actorDataList.Sum(hero => hero.GetHeroAppearanceFee());
        // Two heroes go and two stay, 50 - 5 = 45 cans are left, and the coins lack the fees and
        // the 3000 the party carries.
        Assert.Equal((2, 2, 45, Coins - fees - 3000),
            (party.data.actorDataList.Count, play.Game.barracks!.heroList.Count, play.Game.GetObjStoredNum(Goods), play.Game.curCoinNum));
        Assert.False(play.Game.InHome);
        Assert.True(fees > 0);

        // On the way 1000 are spent and three pieces are found, so that what comes home differs
        // from what left.
        party.data.carrieddMoney -= 1000;
        party.data.GetObj(26, 3);
        Screen.ComeHome(party.data);
        // The second call must add nothing, or goods and money would come home twice.
        Screen.ComeHome(party.data);
        play.Run(1);
        // The five unused cans are back and 2000 of the 3000 return, so the house is short of the
        // fees and the 1000 spent.
        Assert.Equal((4, 50, 3, Coins - fees - 1000),
            (play.Game.barracks.heroList.Count, play.Game.GetObjStoredNum(Goods), play.Game.GetObjStoredNum(26), play.Game.curCoinNum));
        Assert.True(play.Game.InHome && ExploreLineWin.Instance.IsOpen);
        // The heroes have to hang below the home's actors again, not just stand in the list.
        Assert.All(play.Game.barracks.heroList, hero => Assert.Same(HomeFieldManager.Instance.actorG, hero.Parent));
        Assert.Empty(Screen.exploreDataList);
        play.Stage.Tap(ExploreLineWin.Instance.closeBut!);
        play.Run(1);
        Assert.True(MainUIPanel.Instance.IsOpen && !ExploreLineWin.Instance.IsOpen);
        play.HasNoFaults();
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Heroes_trust_the_player_once_and_leave_if_they_wake_up_unpaid(bool isPaid)
    {
        Screen.ShowHeroWin(Map);
        Choice.OnChoice(Choice.unPlayedDataList[0]);
        // The coins cover just what the party must carry, so nothing is left for the fee and the
        // hero goes on trust.
        play.Game.curCoinNum = Choice.luggage!.minCarryCoinNum;
        play.Run(.5f);
        play.Stage.Tap(Choice.enterBattleFieldBut);
        var hero = field.party!.data.actorDataList.Single();
        Screen.ComeHome(field.party.data);
        var fee = hero.GetHeroAppearanceFee();
        // The fee is now owed: it stands as the hero's salary and as the whole bill. Until it is
        // paid, this hero can't be sent out again.
        Assert.Equal((fee, fee), (hero.weekSalary, Payday.Bill));
        Assert.Equal("journey_unpaid", PlayedUnit.WhyNot(hero));
        // Exactly the fee is at hand, so paying it leaves 0 coins.
        play.Game.curCoinNum = fee;
        Payday.PayHero(hero);
        if (isPaid) PayActorOrTeamWin.Instance.OnPay();
        else PayActorOrTeamWin.Instance.OnExit();
        // A full rest wakes the hero, and that is the moment when an unpaid one leaves.
        hero.curRestV = hero.restBaseCycle;
        play.Run(3);
        var committee = (Committee)RandomSystem.Instance.gangsList[1];
        // Paid: no coins, no wages open, four heroes. Unpaid: the fee stays in the house, the
        // committee counts it among its wages, and three heroes remain.
        Assert.Equal((isPaid ? 0 : fee, isPaid ? 0 : fee, isPaid ? 4 : 3),
            (play.Game.curCoinNum, committee.GetAllWages(), play.Game.barracks!.heroDataList.Count));
    }

    [Fact]
    public void Whoever_kills_the_game_on_the_way_finds_everybody_and_everything_at_home()
    {
        Play.Furnish(42, Ids.adminHouseID);
        var kitchens = new[] { 33, 34 }.Select(cave => Play.Furnish(cave, Ids.foodFactoryID)).ToList();
        play.Run(1);
        HomeFieldManager.Instance.AddActor(902);
        // Two kitchens and one manager, so that a place is free for the one who is found on the
        // way.
        Assert.Single(kitchens, kitchen => kitchen.Manager != null);
        var party = SetOut();
        var fees = party.data.actorDataList.Sum(hero => hero.GetHeroAppearanceFee());
        party.data.GetObj(26, 3);
        party.data.GetObj(-1020, 1);
        party.data.carrieddMoney = 500;
        // 500 in hand and 1200 on the card table make 1700. Of the 3000 taken 1300 are spent,
        // which is what the coins lack later besides the fees.
        party.Remember(1700); // 1200 lie on a card table
        party.data.savedActorList.AddRange([806, 902]);
        party.data.roomPlan = Ids.drugFactoryID;
        ArchiveInfo.Instance.SaveSoon();
        // SaveSoon only asks for a save; the game has to run before Killed reads it.
        play.Run(.1f);

        using var later = Play.InBunker(Killed());
        // Four heroes and the found 806 make five. The five cans are back, and the three pieces
        // found are kept.
        Assert.Equal((5, 50, 3, Coins - fees - 1300),
            (later.Game.barracks!.heroList.Count, later.Game.GetObjStoredNum(Goods), later.Game.GetObjStoredNum(26), later.Game.purse.AllCoins));
        // Just the two who were on the way are tired.
        Assert.Equal(2, later.Game.barracks.heroDataList.Count(hero => hero.curRestV < hero.restBaseCycle));
        later.Run(1);
        // The found 902 has taken the empty kitchen, so each has one person.
        Assert.Equal([1, 1], HomeFieldManager.Instance.GetAllBuilding().Where(room => room.ID == Ids.foodFactoryID).Select(room => room.Staff.Count));
        Assert.True(later.Game.researchCenter!.HasAtlas(Ids.drugFactoryID));
        Assert.Empty(Screen.exploreDataList);
    }

    [Theory, InlineData(902), InlineData(912)]
    public void Whoever_is_found_on_the_way_finds_work_at_home_and_lies_in_no_ruin_any_more(int person)
    {
        play.Game.researchCenter!.data.level = 10;
        var kitchen = Play.Furnish(33, Ids.foodFactoryID);
        Play.Furnish(42, Ids.adminHouseID);
        // Before the journey this person is the one reported as missing. Once at home nobody may
        // be, or the same person could be found again.
        Assert.Equal(person, HomeFieldManager.Instance.WhomWeMiss(person));
        var party = SetOut();
        party.data.savedActorList.Add(person);
        Screen.ComeHome(party.data);
        play.Run(1);
        Assert.Null(HomeFieldManager.Instance.WhomWeMiss(person));
        // 902 becomes manager of the kitchen, while 912 goes to the battery and makes weapon 2
        // usable. Each may do one of the two and not the other.
        Assert.Equal((person == 902, person == 912), (kitchen.Manager != null, play.Game.battery!.data.weaponDataDic[2].isActive));
        play.HasNoFaults();
    }

    [Fact]
    public void Whoever_kills_the_game_while_all_of_them_are_down_gets_nothing_but_the_people_back()
    {
        var party = SetOut();
        Areas.Instance.Get(2).SetAreaFieldType(AreaUIUnit.Market);
        party.data.GetObj(26, 3);
        // Takes away exactly as many marks as there are, so the party is down. The short run
        // afterwards lets the save catch up.
        party.ChengeHP(-party.totalHP);
        play.Run(.1f);

        using var later = Play.InBunker(Killed());
        var spent = party.data.fees + party.data.takenCoinNum;
        // All four heroes are back, but the five cans, the finds, the fees and the carried money
        // are lost. The market in that area has turned into a plain as well.
        Assert.Equal((4, 45, 0, Coins - spent, AreaUIUnit.Plain), (later.Game.barracks!.heroList.Count, later.Game.GetObjStoredNum(Goods),
            later.Game.GetObjStoredNum(26), later.Game.purse.AllCoins, Areas.Instance.Get(2).areaFieldType));
    }

    [Fact]
    public void A_journey_cut_off_before_it_brings_anything_costs_nothing()
    {
        Areas.Instance.Get(2).SetAreaFieldType(AreaUIUnit.Market);
        // Nothing is found or spent here, so loading gives back even the fees and the cans, and
        // the market stays.
        var fees = SetOut().data.fees;
        play.Run(.1f);
        using var later = Play.InBunker(Killed());
        Assert.Equal((50, Coins, AreaUIUnit.Market),
            (later.Game.GetObjStoredNum(Goods), later.Game.purse.AllCoins, Areas.Instance.Get(2).areaFieldType));
        // Five other notices come first, to make sure that the one about the fees is not lost in
        // the crowd.
        for (var i = 0; i < 5; i++) InfoTipManager.Tell($"news {i}");
        later.Run(5);
        Assert.True(InfoTipManager.Instance.infoList.Exists(notice => notice.data!.infoContent.Contains($"{fees}")), "nobody says why they are back");
    }

    [Theory]
    [InlineData("nobody", Notices.noHeroForExplore)]
    [InlineData("poor", Notices.needCarryMoneMoney)]
    [InlineData("no fee", Notices.lackCoin)]
    [InlineData("sold meanwhile", Notices.lackItem)]
    [InlineData("too heavy", "超出英雄们携带容量")]
    public void Nothing_leaves_the_bunker_while_something_is_missing(string what, string reason)
    {
        // Each row breaks one condition and leaves the others met, so WhyNot can only name that
        // one. In the first row no hero is chosen.
        Screen.ShowHeroWin(Map);
        var luggage = Choice.luggage!;
        if (what != "nobody") Choice.OnChoice(Choice.unPlayedDataList[0]);
        switch (what)
        {
            case "poor": luggage.carriecCoinNumV = luggage.minCarryCoinNum - 1; break;
            // Carrying every coin leaves none at home for the fee.
            case "no fee": luggage.carriecCoinNumV = play.Game.curCoinNum; break;
            // 51 is one more than the warehouse has.
            case "sold meanwhile": luggage.carriedGoodList[1] = (Goods, 51); break;
            // The stock is raised to 500 too, otherwise the lack of goods would be the reason and
            // not the weight.
            case "too heavy": (luggage.carriedGoodList[1], play.Game.wareHouse.warehouseObjDic[Goods]) = ((Goods, 500), 500); break;
        }
        Choice.EnterHungUp();
        Assert.Equal(reason, luggage.WhyNot);
        // A refusal must not take anything: coins, heroes and field are as before.
        Assert.Equal((Coins, null), (play.Game.curCoinNum, field.party));
        Assert.Equal(4, play.Game.barracks!.heroList.Count);
    }

    [Fact]
    public void Only_heroes_who_know_the_land_are_asked_and_nobody_is_dragged_out_of_bed()
    {
        var sleeper = play.Game.barracks!.heroDataList.Single(hero => hero.ID == 804);
        // Without any rest the hero still appears in the choice, since he knows the land, but
        // choosing him does nothing.
        sleeper.curRestV = 0;
        Screen.ShowHeroWin(new BattleMapData { refMap = new MapData { matA = 15, matB = 11, pos = new Vector2(2280, 0) } });
        Assert.Equal([803, 804, 807], Choice.unPlayedDataList.Select(hero => hero.ID).Order());
        Choice.OnChoice(sleeper);
        Assert.Empty(Choice.playedDataList);
        foreach (var hero in Choice.unPlayedDataList.Where(hero => hero != sleeper).ToList()) Choice.OnChoice(hero);
        Assert.Equal(2, Choice.playedDataList.Count);
        // The bounds come to 7080 and 7533, so a change in how the travel time is worked out shows
        // up here.
        Assert.InRange(Choice.TripTime, 5 * 1770 * .8f, 5 * 1860 * .81f);
    }

    /// <summary>Begging, robbers, ruins: what an answer takes and gives, with a fee of 600.</summary>
    [Theory]
    [InlineData(exploreEventType.beg, 60, 1, 1000, 940, "box")]
    [InlineData(exploreEventType.beg, 60, 1, 50, 50, "angry")]
    [InlineData(exploreEventType.beg, 60, 0, 1000, 1000, "angry")]
    [InlineData(exploreEventType.game, 0, 3, 200, 200, "")]
    [InlineData(exploreEventType.pepleAskforHelp, 120, 1, 100, -20, "box")]
    [InlineData(exploreEventType.rob, 0, 1, 1000, 400, "")]
    [InlineData(exploreEventType.rob, 0, 3, 1000, 400, "")]
    [InlineData(exploreEventType.pepleRob, 600, 1, 1000, 400, "")]
    [InlineData(exploreEventType.robAFExplore, 0, 1, 1000, 400, "")]
    [InlineData(exploreEventType.robAFExplore, 0, 1, 200, 0, "")]
    [InlineData(exploreEventType.expedition, 300, 1, 0, 300, "ambush")]
    public void An_answer_costs_what_it_says(exploreEventType kind, int num, int answer, int before, int after, string leadsTo)
    {
        // Examples from the rows: a beggar's 60 leave 940 of 1000, but with 50 nothing is paid and
        // he is angry. A village's 120 with 100 at hand make a debt of 20, while robAFExplore
        // takes 200 of 200 and leaves no debt.
        var party = SetOut();
        party.data.carrieddMoney = before;
        party.curEventData = new ExploreEventData(kind) { objId = Ids.coinID, objNum = num };
        party.OnGetReceiveMes(answer);
        // The event is settled by the first answer. The second must neither cost again nor count
        // another turn.
        party.OnGetReceiveMes(answer); // a second tap
        Assert.Equal((after, leadsTo, 1), (party.data.carrieddMoney, field.happened, field.turns));
    }

    [Theory]
    [InlineData(exploreEventType.rob)]
    [InlineData(exploreEventType.pepleRob)]
    [InlineData(exploreEventType.robAFExplore)]
    [InlineData(exploreEventType.pepleAskforHelp)]
    public void A_debt_is_spoken_of_where_one_is_made(exploreEventType kind)
    {
        var party = SetOut();
        // The money is enough for one piece while a thousand are asked for, so the party is short
        // in each row.
        party.data.carrieddMoney = MarketSystem.GetObjCurPrice(1075);
        party.curEventData = new ExploreEventData(kind) { objId = 1075, objNum = 1000 };
        ExploreInfoShowPanel.Instance.FlashData(party);
        // The tip is read before the answer, because the answer changes the money it depends on.
        var tip = ExploreInfoShowPanel.Instance.agreeBut.Tip!();
        Assert.True(party.IsShort);
        party.OnGetReceiveMes(1);
        // Works both ways: the tip must speak of paying at home where the money falls below zero,
        // and must not where it doesn't.
        Assert.Equal(party.data.carrieddMoney < 0, tip == Wording.Text("journey_pays_at_home"));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2.5f, 2)]
    [InlineData(9, 4)]
    public void Somebody_who_sells_by_the_road_takes_the_price_on_the_button(float purse, int pieces)
    {
        var (party, price) = (SetOut(), MarketSystem.GetObjCurPrice(1075));
        // A purse of 2.5 prices buys two pieces and keeps the rest. One of 9 prices buys only the
        // four on offer.
        var coins = party.data.carrieddMoney = (int)(purse * price);
        party.curEventData = new ExploreEventData(exploreEventType.scatteredDeal) { objId = 1075, objNum = 4 };
        var shown = party.Cost;
        party.OnGetReceiveMes(1);
        Assert.Equal((pieces, pieces * price), (party.data.hasedObjDic.GetValueOrDefault(1075), coins - party.data.carrieddMoney));
        // With an empty purse nothing is bought, so the price on the button is compared only when
        // pieces change hands.
        if (pieces > 0) Assert.Equal(pieces * price, shown);
    }

    [Fact]
    public void Whoever_can_talk_is_let_through_when_it_is_left_to_the_party()
    {
        var party = SetOut();
        // One good talker in the party is enough. Answer 3 then costs nothing, while answer 1
        // still pays the 600: 3000 becomes 2400.
        party.data.actorDataList[1].eloquenceEff = 100;
        foreach (var (answer, left, said) in new[] { (3, 3000, ""), (1, 2400, "thanks") })
        {
            party.curEventData = new ExploreEventData(exploreEventType.rob) { yesResultInfo = "thanks" };
            party.OnGetReceiveMes(answer);
            Assert.Equal((left, said), (party.data.carrieddMoney, field.said));
        }
    }

    [Fact]
    public void Who_cannot_pay_robbers_pays_in_goods_and_soldiers_want_double()
    {
        var party = SetOut();
        party.data.carrieddMoney = 700;
        party.data.GetObj(Goods, 1000);
        party.data.GetObj(26, 1);
        party.curEventData = new ExploreEventData(exploreEventType.rob) { robType = 0 };
        // Twice the usual 600. The 700 coins go first, and the missing 500 are covered by one
        // piece of Goods and the single piece of 26.
        Assert.Equal(1200, party.Cost);
        party.OnGetReceiveMes(1);
        Assert.Equal((0, 999, false), (party.data.carrieddMoney, party.data.hasedObjDic[Goods], party.data.hasedObjDic.ContainsKey(26)));
    }

    [Fact]
    public void Refused_robbers_fight_and_a_lost_fight_costs_their_strength_in_marks()
    {
        var party = SetOut();
        (party.totalHP, field.strength) = (3, 2);
        party.curEventData = new ExploreEventData(exploreEventType.rob);
        party.OnGetReceiveMes(0);
        play.Run(.5f);
        Assert.True(SlotSetWin.Instance.IsOpen);
        SlotSetWin.Instance.EnterBattle();
        play.Run(2);
        // The strength of the robbers gives the number of waves.
        Assert.Equal(2, BattleFieldManager.Instance.data!.gridList.Count);
        BattleFieldManager.Instance.OnBack();
        play.Run(1);
        BattlePanel.Instance.battleCleaningWin.OnBack();
        play.Run(1);
        // The lost fight counts one turn and the journey goes on.
        Assert.Equal((1, 1, false), (party.totalHP, field.turns, play.Game.InHome));
        Assert.Equal(3000 - 3 * 600, party.data.carrieddMoney);
        play.HasNoFaults();
    }

    /// <summary>The map's warning comes true late in the game, and where no soldiers of ours stand.</summary>
    [Theory, InlineData(8, 5, 0, 2), InlineData(9, 1, 0, 2), InlineData(9, 2, 0, 3), InlineData(9, 5, 0, 4), InlineData(9, 5, 1, 2)]
    public void More_robbers_fight_where_whoever_sets_out_has_read_a_warning(int research, int danger, int soldiers, int inWave)
    {
        // Research, danger and soldiers are set before SetOut, because the warning is written
        // while the party is chosen.
        play.Game.researchCenter!.data.level = research;
        (Land.diffLevel, Land.trideId) = (danger, Tribe.Gangs); // whose soldiers would be a danger of their own
        if (soldiers > 0) Land.SetSoldier(new() { [AreaUIUnit.Recruit] = soldiers });
        var party = SetOut();
        // The wording is filled with an empty string, so only its fixed end is compared. It must
        // stand there exactly when more than the usual two robbers fight.
        Assert.Equal(inWave > 2, Choice.window.note.text.EndsWith(string.Format(Wording.Text("slot_danger"), "")));
        party.curEventData = new ExploreEventData(exploreEventType.rob);
        party.OnGetReceiveMes(0);
        SlotSetWin.Instance.EnterBattle();
        // With research 9, danger 1, 2 and 5 give waves of 2, 3 and 4. Research 8 or a soldier of
        // ours keeps it at 2.
        Assert.Equal(inWave, BattleFieldManager.Instance.data!.gridList[0].monList.Count);
    }

    /// <summary>In the first weeks nobody has to be told, and with a treaty there is nothing to fear.</summary>
    [Theory, InlineData(8, 0, false, false), InlineData(12, 0, false, true), InlineData(12, 10, false, false), InlineData(12, 0, true, false)]
    public void Whoever_has_no_right_of_way_is_warned_of_soldiers_who_are_too_strong_for_the_party(int research, int level, bool mayPass, bool isWarned)
    {
        play.Game.researchCenter!.data.level = research;
        (Land.diffLevel, Land.trideId) = (0, 0);
        // The treaty has to exist before the window opens, as the warning depends on it.
        if (mayPass) AgreeMentSystem.Instance.AgreeOneAgreement(new(0, 2, AgreementData.RightOfWay));
        Screen.ShowHeroWin(Map);
        foreach (var hero in Choice.unPlayedDataList.Take(3).ToList())
        {
            // The level is set before the hero is chosen, so that the warning is worked out with
            // it. Level 0 is too weak for these soldiers, level 10 is not.
            hero.level = level;
            Choice.OnChoice(hero);
        }
        Assert.Equal(isWarned, Choice.window.note.text.EndsWith(string.Format(Wording.Text("slot_danger"), "")));
    }

    [Fact]
    public void Whoever_follows_the_finger_finds_the_way_out()
    {
        // The way out needs the scan to be known and the airship to be ready and powered, so both
        // are given before the guide starts.
        play.Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)scienceType.scanArea)!.isActive = true;
        var lookout = Airships.Instance.feiting.data;
        (lookout.isActive, lookout.curPower) = (true, lookout.GetDefPower());
        play.Stage.Resources.Make("Explore/Field/ExploreFieldWin"); // the places tell it what goes on there
        GameBeginFlow.Instance.Object.Active = true;
        GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.explorerNum, defNum = 1 });
        // From here the guide taps for itself; the test only waits until the field has been handed
        // a party.
        Newcomer.Instance.plays = true;
        play.RunUntil(() => field.party != null, most: 60);
        Assert.NotNull(field.party);
        play.HasNoFaults();
    }

    [Fact]
    public void A_trade_and_a_card_table_hold_the_party_up_and_let_it_go_on_once()
    {
        var party = SetOut();
        party.curEventData = new ExploreEventData(exploreEventType.deal);
        party.OnGetReceiveMes(1);
        play.Run(1);
        // While the trade is open the turn is not over. Closing it without buying counts it, once.
        Assert.Equal((true, 0), (DealPanel.Instance.IsOpen, field.turns));
        play.Stage.Tap(DealPanel.Instance.cancelBut);
        Assert.Equal(1, field.turns);

        party.curEventData = new ExploreEventData(exploreEventType.game) { objId = 1 };
        party.OnGetReceiveMes(1);
        play.Run(3);
        Assert.Equal((true, 1), (ExploreMiniGamePanel.Instance.IsOpen, field.turns));
        ExploreMiniGamePanel.Instance.GoBack();
        play.Run(3);
        // Leaving the card table counts the second turn and brings back all the money. The party
        // is still on its way, so the main screen of the home must stay closed.
        Assert.Equal((2, 3000, false), (field.turns, party.data.carrieddMoney, play.Game.InHome));
        Assert.False(MainUIPanel.Instance.IsOpen);
        play.HasNoFaults();
    }

    [Fact]
    public void The_bunker_buys_of_everything_the_part_that_the_purse_allows()
    {
        var price = MarketSystem.GetObjCurPrice(26);
        // Forty pieces lie there and the purse pays for ten, so ten are taken, the purse is empty
        // and thirty remain.
        var party = new ExploreData { carrieddMoney = 10 * price, curMap = new MapData { goodsDic = new() { [26] = 40 } } };
        party.GetAndBuyMapDefMat(1);
        Assert.Equal((10, 0, 30), (party.hasedObjDic[26], party.carrieddMoney, party.curMap.goodsDic[26]));
    }

    [Theory]
    [InlineData(.5f)] // too little for a single piece
    [InlineData(-.5f)] // promised to a village
    public void Nobody_pays_for_what_they_do_not_get_and_no_debt_is_forgotten(float pieces)
    {
        // Half a price is positive but buys nothing; minus half a price is a debt. Both must stay
        // as they are.
        var coins = (int)(pieces * MarketSystem.GetObjCurPrice(26));
        var party = new ExploreData { carrieddMoney = coins, curMap = new MapData { goodsDic = new() { [26] = 1, [27] = 1 } } };
        party.GetAndBuyMapDefMat(1);
        Assert.Equal((0, coins), (party.hasedObjDic.Count, party.carrieddMoney));
        // The fights below are about debts only.
        if (coins > 0) return;
        foreach (var robbers in new[] { exploreEventType.deal, exploreEventType.robAFExplore, exploreEventType.rob })
        {
            var walkers = new ExploretionForMap(party, field) { curEventData = new ExploreEventData(robbers) };
            // A lost fight takes money, but whoever has less than none keeps the same debt: it
            // neither grows nor is set to zero.
            FieldOutcome.Settle(new BattleMapData(), new MapCleaningData(), walkers, [], waves: 1, won: false);
            Assert.Equal(coins, party.carrieddMoney);
        }
    }

    /// <summary>Remembers what it was told.</summary>
    sealed class QuietField : Script, IExploreField
    {
        public ExploretionForMap? party;
        public string happened = "", said = "";
        public int turns, strength = 1;

        public int MetStrength => strength;
        /// <summary>
        /// Called when a party sets out; this is how SetOut gets hold of it.
        /// </summary>
        public void FlashData(ExploretionForMap party) => this.party = party;
        public void HideOrShow(bool isShow) { }
        /// <summary>
        /// The one place where a turn is counted: each event that lets the party go on must end
        /// here exactly once.
        /// </summary>
        public void BackToWin(ExploreEventData? eventData, bool isAgree) => turns++;
        public bool CanWalk => true;
        public bool HasFinds => false;
        public void CancelAddStep() => happened = "turned back";
        public void AddStepOrHP(int addedNum, bool byBox) { }
        public bool HasHiddenSpot => true;
        public void OnStayOneStep() { }
        public float GetUnActiveRate() => 0;
        public void ShowAll() { }
        public void AllHeroDie() => happened = "all down";
        public void OnShowExploreEventResultInfo(ExploreEventData eventData, bool isAgree) => said = isAgree ? eventData.yesResultInfo : eventData.noResultInfo;
        public void ShowBoxByHelpOther(ExploreEventData eventData) => happened = "box";
        public void OnResPoneAsRefusePepole() => happened = "angry";
        public void OnResPoneAsAgreeExpedition() => happened = "ambush";
    }
}
