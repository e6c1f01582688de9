/*
 * Plays the life of an army camp: squads are founded, sent out, worn out, taught and disbanded,
 * and soldiers in reserve are trained, sent on patrol and discharged. A test starts a game through
 * Play, furnishes a camp and gives orders by tapping buttons or by calling the managers behind
 * them. Play.Run lets time pass where people have to walk, rest or be served, while
 * LeaveOutputProduce stands for a long absence. Two tests hand one Store to two games in turn, to
 * see what survives saving and loading.
 */
namespace Lamplight.Game.Tests.Army;

public sealed class CampTests
{
    [Fact]
    public void A_squad_is_put_together_sent_recalled_and_disbanded()
    {
        using var play = Play.InBunker(difficulty: 1);
        var camp = play.BuildCamp(squads: 0);
        CampPanelB.Instance.FlashData(camp);
        play.Run(.5f);
        Assert.NotNull(Muster.WhyNoNew(camp)); // nobody lives here yet
        play.Recruit(camp, 3);
        var kit = play.Game.GetObjStoredNum(1061);
        CampPanelB.Instance.OnConfirmAddArmyCrew(1703);
        play.Run(1);
        var team = Assert.Single(camp.teamList);
        // The squad is ordered by its stock number 1703, while its soldiers carry the person
        // number 703.
        Assert.Equal(703, team.GetLeader()!.data.ID);
        // A soldier takes one kit from the warehouse on joining. That is why Add fails below once
        // the stock is set to 0, and the squad stays at two.
        Assert.Equal(kit - 1, play.Game.GetObjStoredNum(1061));
        Assert.Null(Muster.Found(camp, 1703)); // one squad, until the camp is reinforced
        Assert.True(Muster.Add(team, camp));
        play.Game.wareHouse.warehouseObjDic[1061] = 0;
        Assert.False(Muster.Add(team, camp));
        Assert.Equal(2, team.actorDateStampList.Count);
        // Two in the squad and the third recruit, who belongs to none.
        Assert.Equal((3, 3), AdminstorManager.Instance.ResidentsOf(camp)); // also the one without a squad would have to go

        var card = CampPanelB.Instance.unitList[0];
        card.FlashData(team);
        play.Stage.Tap(card.showMisBut);
        play.Run(.5f);
        var (trip, rations) = (card.missions.Object.All<CampTeamActionDetailUnit>().First(), play.Game.GetObjStoredNum(Ids.foodId));
        play.Stage.Tap(trip.starBut);
        play.Run(1);
        Assert.Equal(ActionState.patrol, team.state);
        // Rations are paid on setting out, not on coming home.
        Assert.Equal(rations - 6, play.Game.GetObjStoredNum(Ids.foodId));
        Assert.False(Muster.Remove(team, camp)); // not while they are out
        play.Stage.Tap(card.atOnceMisBut);
        // Being called home still means walking there, so the squad is free only after some time.
        play.Run(30);
        Assert.False(team.InWork, team.state.ToString());
        Muster.Disband(team, camp);
        Assert.Empty(camp.teamList);
        Assert.Equal(3, camp.actorList.Count);
        // Disbanding sends nobody away: all three stay in the camp, and those who were soldiers
        // are recruits again.
        Assert.All(camp.actorList, person => Assert.Equal(Camp.Recruit, person.data.ID));
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Fact]
    public void A_patrol_that_is_called_off_its_watch_and_sent_away_at_once_makes_its_rounds_next_time()
    {
        using var play = Play.InBunker();
        var (team, teams) = (play.Squad(play.BuildCamp(), 1703, 4), ProjectTeamManager.Instance);
        var leader = (Soldier)team.GetLeader()!;
        team.SendOnPatrol();
        // The squad is called off while its leader stands on watch, so that something of this
        // watch could be left over when the next patrol begins.
        play.RunUntil(() => leader.inIdle, most: 100);
        teams.GoBackHouse(team);
        teams.SendTeamCrewAndWork(HomeFieldManager.Instance.exploreBuilding!, team, CrewMission.Expedition);
        play.Run(60);
        teams.GoBackHouse(team);
        play.Run(60);

        team.SendOnPatrol();
        var first = leader.curBuilding;
        // A patrol makes its rounds if its leader gets from the first building to another one.
        play.RunUntil(() => leader.curBuilding != first, most: 60);
        Assert.NotEqual(first, leader.curBuilding);
    }

    /// <summary>Nobody has to pick up: they can make up their own minds, and say what they have done.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_squad_rings_the_bunker_on_its_way_and_waits_no_longer_than_a_minute_for_an_answer(bool isHeard)
    {
        using var play = Play.InBunker();
        play.Squad(play.BuildCamp(), 1703, 4).OnIdle();
        var errand = Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2);
        Assert.True(Errands.Instance.OnStar(errand));
        // One short of a third of the errand, where the squad rings: with a cycle of 300 this
        // would be 99. The run below passes that point.
        errand.curCycle = errand.exploreCycle / 3 - 1;
        play.Run(2.5f);
        var phone = InfoTipManager.Instance.topUnitList.Single(notice => notice.data!.topTip == "telephone");
        if (isHeard)
        {
            play.Stage.Tap(phone.Get<Widget>()!);
            play.Run(.3f);
            var window = WarringPanel.Instance.warringWin;
            Assert.Contains(Text("armyType_1703"), window.content.text);
            // Which question is asked isn't laid down here, so it is found by the words at the end
            // of the window's text.
            var asked = Errands.Questions.Single(question => window.content.text.EndsWith(Text(question.Words)));
            // The answer is tried on a copy first. That gives the terms to expect, and shows that
            // a yes changes something at all, before the button does it to the errand itself.
            var wanted = errand.GetClone();
            asked.Yes(wanted);
            Assert.NotEqual(Terms(wanted), Terms(errand));
            play.Stage.Tap(window.confirmBut);
            Assert.Equal(Terms(wanted), Terms(errand));
            Assert.False(phone.Exists()); // whoever taps on it again doesn't say yes twice
        }
        // Longer than the minute they wait. If nobody picked up, the call is gone by now and they
        // have decided for themselves.
        play.Run(65);
        Assert.False(phone.Exists());
        // A question has one text for yes and one for no. Both must exist, and one of them must
        // have been reported, whoever decided.
        var outcomes = Errands.Questions.SelectMany(question => new[] { question.Words + "_yes", question.Words + "_no" }).ToList();
        Assert.All(outcomes, words => Assert.True(play.Stage.Texts.Has(words), words));
        Assert.Contains(InfoPanel.Instance.infoList, news => outcomes.Exists(words => news.content.Contains(Text(words))));
        play.HasNoFaults();

        // What an answer may change, as plain values, so that the copy and the errand can be
        // compared.
        static (int, int, int, int) Terms(ExploreDataB errand) => (errand.getObjNum, errand.exploreCycle, errand.deathRate, errand.soldierNum);
    }

    [Fact]
    public void Soldiers_in_reserve_go_on_patrol_when_they_are_told_to()
    {
        using var play = Play.InBunker();
        var camp = play.BuildCamp();
        camp.TakeIn(1703, 3);
        CampPanelB.Instance.FlashData(camp);
        play.Run(.5f);
        Assert.Equal(3, Reserve.AtHome);
        // One tap on the row sends out the whole stock of this kind, here three.
        play.Stage.Tap(CampPanelB.Instance.stock.Cells[0].Get<Button>()!);
        play.Run(.5f);
        Assert.Equal(0, Reserve.AtHome);
        Assert.All(camp.soldierList, soldier => Assert.Equal(ActionState.patrol, soldier.actionState));
    }

    /// <summary>In a full camp most people are hidden, and whoever is hidden can't walk.</summary>
    [Fact]
    public void All_of_a_squad_set_out_on_patrol_its_leader_too()
    {
        using var play = Play.InBunker();
        var team = play.Squad(play.BuildCamp(), 1703, members: 3);
        // Puts them into the state of people in a full camp. No time passes before the check, so
        // SendOnPatrol itself has to show them.
        foreach (var member in team.GetTeamActor()) member.ShowOrHide(false);
        team.SendOnPatrol();
        Assert.All(team.GetTeamActor(), member => Assert.True(member.IsBodyShown));
    }

    [Fact]
    public void A_worn_out_squad_comes_home_and_rests()
    {
        using var play = Play.InBunker();
        var team = play.Squad(play.BuildCamp(), 1703, members: 3);
        (team.physicalV, TimeSystem.Instance.curDay) = (50, .1f);
        team.SendOnPatrol();
        // 200 in the field is more than a physicalV of 50 can bear, so the squad breaks off its
        // patrol without an order.
        team.SpendInField(200);
        play.Run(.5f);
        Assert.False(team.InWork, team.state.ToString());
        Assert.False(team.CanMarch);
        Assert.Contains(InfoPanel.Instance.infoList, news => news.content.EndsWith(Text("过于疲惫，结束探险"))); // nobody guards the streets now
        play.Run(5);
        // Far below the 50 it began with: the strength was really spent, and little has come back
        // after a few seconds.
        Assert.InRange(team.physicalV, 4, 8);
    }

    [Fact]
    public void A_full_camp_leads_to_where_it_learns_to_hold_one_more_squad()
    {
        using var play = Play.GoOnWith("week-6");
        var camp = play.Game.camp!;
        // The saved game has to have a full camp, or the button below would have another squad to
        // found instead of leading on.
        Assert.True(Muster.IsFull(camp));
        CampPanelB.Instance.FlashData(camp);
        play.Run(.5f);
        play.Stage.Tap(CampPanelB.Instance.unitList[^1].addBut);
        Assert.Same(camp, SurpperBuildingPanel.Instance.building);
        Assert.True(SurpperBuildingPanel.Instance.IsOpen);
    }

    [Fact]
    public void Nobody_pays_for_recruits_without_a_bed()
    {
        using var play = Play.InBunker(difficulty: 1);
        var camp = play.BuildCamp();
        play.Recruit(camp, camp.data.GetMaxActorNum() - 2);
        play.Game.curCoinNum = 2000;
        CallAdminWin.Instance.FlashData(camp);
        for (var i = 0; i < 5; i++) CallAdminWin.Instance.OnAddOrSubNum(true);
        // Five presses stop at the two beds that are left. These two cost the whole 2000 coins,
        // 1000 each.
        Assert.Equal(2, CallAdminWin.Instance.curNum);
        CallAdminWin.Instance.OnCallActor(); // with the last coin
        Assert.Equal(0, play.Game.curCoinNum);
        play.Run(3);
        CallAdminWin.Instance.FlashData(camp);
        CallAdminWin.Instance.OnCallActor();
        Assert.Equal(0, play.Game.curCoinNum);
        play.HasNoFaults();
    }

    [Fact]
    public void Lessons_cost_experience_and_make_stronger()
    {
        using var play = Play.InBunker(difficulty: 1);
        var team = play.Squad(play.BuildCamp(), 1703, 1);
        var attack = SquadAttr.Of(team).First();
        Assert.False(attack.Learn(team));
        (team.exp, play.Game.curCoinNum) = (team.GetExpCost(0) + 5, 100_000);
        // Both values are read before the lesson, since the attack is worked out from what the
        // squad has learnt so far.
        var (before, coins) = (team.GetLeader()!.data.GetDefAttack(team), play.Game.curCoinNum);
        Assert.True(attack.Learn(team));
        Assert.Equal(5, team.exp);
        Assert.Equal(coins - team.baseCost, play.Game.curCoinNum);
        Assert.True(team.GetLeader()!.data.GetDefAttack(team) > before);
    }

    /// <summary>However well the camp is reinforced, and however long the player is away.</summary>
    [Fact]
    public void Sooner_home_means_as_much_in_less_time()
    {
        using var play = Play.InBunker(difficulty: 1);
        var camp = play.BuildCamp();
        var team = play.Squad(camp, 1703, 4);
        CampPanelB.Instance.FlashData(camp);
        play.Run(.5f);
        var card = CampPanelB.Instance.unitList[0];
        play.Stage.Tap(card.showMisBut);
        play.Run(.5f);
        var trip = card.missions.Object.All<CampTeamActionDetailUnit>().First(trip => trip.outputId == 21);
        TimeSystem.Instance.curDay = .6f; // all is carried home at the end
        List<(int Seconds, float Iron, float Learnt)> trips = [];
        // Experience and reinforcement are set anew for each trip, so only the reinforcement
        // differs between them.
        foreach (var steps in new[] { 0, 2, 5 })
        {
            (camp.data.strongTypeB, team.exp, team.defExp) = (steps, 0, 1000);
            // The time depends on strongTypeB and has to be asked for after it was set.
            var seconds = trip.GetActionTime();
            card.OnSendOneTeam(trip.type, seconds, trip.outputId);
            // An absence of 40000 seconds is longer than the longest trip of 1200, so each of them
            // is finished in one go.
            AdminstorManager.Instance.LeaveOutputProduce(40_000);
            trips.Add((seconds, MathF.Round(team.outputNum), MathF.Round(team.exp)));
            // Frees the squad for the next trip.
            team.OnIdle();
        }
        // Two steps leave 60 percent of 1200 seconds and five leave 10 percent.
        Assert.Equal([1200, 720, 120], trips.Select(trip => trip.Seconds));
        Assert.InRange(trips[0].Iron, 1, 200);
        // Only one distinct pair may remain: iron and experience are the same for 1200 seconds as
        // for 120.
        Assert.Single(trips.Select(trip => (trip.Iron, trip.Learnt)).Distinct());
    }

    /// <summary>Soldiers in the warehouse live in the camp: thirty at most, but everybody who is on patrol.</summary>
    [Fact]
    public void Soldiers_in_stock_can_be_seen()
    {
        using var play = Play.InBunker(difficulty: 1);
        var camp = play.BuildCamp();
        play.Game.AddObjToWareHouse(1703, 35, true);
        camp.InitShowShodierByData();
        Assert.Equal(30, camp.soldierList.Count);
        camp.OnOrderSolderPatralOrRest(1703, true);
        // The five who were only a number in the warehouse get a body, since everybody on patrol
        // is shown.
        Assert.Equal(35, camp.soldierList.Count);
        // The kind is known by its stock number as well as by its person number.
        Assert.True(camp.IsPatrolType(1703) && camp.IsPatrolType(703));
        // The one without a leader is the leader himself; the other 34 follow him.
        Assert.Single(camp.soldierList, soldier => !soldier.leader.Exists());
        camp.RemoveSholdier(703, 1);
        Assert.Equal(34, camp.soldierList.Count);
        camp.OnOrderSolderPatralOrRest(1703, false);
        play.Run(5);
        Assert.All(camp.soldierList, soldier => Assert.Equal(ActionState.rest, soldier.actionState));
        // The soldier removed from the camp is missing from the stock as well: 35 - 1.
        Assert.Equal(34, camp.GetNoPatrolSoldierDic()[1703]);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Fact]
    public void An_errand_survives_leaving_and_pays_once()
    {
        // Shared by both games: the second one finds in it what the first one has saved.
        var store = new Store();
        int crystals;
        using (var play = Play.InBunker(store, difficulty: 1))
        {
            var team = play.Squad(play.BuildCamp(), 1703, 4);
            team.OnIdle(); // has been out before
            var errand = Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2);
            crystals = play.Game.GetObjStoredNum(Ids.enengyID);
            Assert.True(Errands.Instance.OnStar(errand));
            // The errand costs 4 crystals, taken when it begins.
            Assert.Equal(crystals - 4, play.Game.GetObjStoredNum(Ids.enengyID));
            Assert.NotNull(Errands.Instance.Obstacle(Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 1))); // they are out
            play.Run(100);
            Assert.True(team.InWork);
            // Saved while the squad is out. The first game then ends before the second begins, so
            // nothing but the store can carry the errand over.
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        again.Run(5);
        // No food and two hours away would be reasons to come home. An errand has to go on in
        // spite of both.
        again.Game.wareHouse.warehouseObjDic.Remove(Ids.foodId);
        TimeSystem.Instance.curDay = 1.2f;
        AdminstorManager.Instance.LeaveOutputProduce(7200); // a long absence calls nobody home
        again.Run(5);
        var running = Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2);
        // The 100 seconds played before saving still count.
        Assert.True(running is { isStar: true, curCycle: > 90 });
        var squad = again.Game.camp!.teamList[0];
        Assert.Equal(CrewMission.Errand, squad.misType);
        Assert.Equal(GUItool.TimeDispley(running.SecondsLeft), Overview.All[2].Cards().Single().Last);
        Assert.Equal(4, squad.GetTeamActor().Count);
        var (ore, soldiers) = (again.Game.GetObjStoredNum(21), again.Game.GetObjStoredNum(1703));
        // Brings the errand to its end at once; the run after it leaves time for the way home and
        // the reward.
        running.curCycle = running.exploreCycle;
        again.Run(40);
        Assert.Equal(ore + 60, again.Game.GetObjStoredNum(21));
        Assert.InRange(again.Game.GetObjStoredNum(1703) - soldiers, 3, 4);
        Assert.False(squad.InWork, squad.state.ToString());
        // Looked up again by its ID, since the errand has to be on offer once more and not count
        // as begun.
        Assert.False(Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2).isStar);
        Assert.Equal(0, again.Stage.Log.Faults);
    }

    [Fact]
    public void Who_is_discharged_from_the_reserve_hands_in_his_kit_and_can_join_a_squad_while_a_bed_is_free()
    {
        using var play = Play.InBunker(difficulty: 1);
        var camp = play.BuildCamp();
        // Leaves one bed free for the two soldiers in reserve.
        play.Recruit(camp, camp.data.GetMaxActorNum() - 1);
        camp.TakeIn(1703, 2);
        CampPanelB.Instance.FlashData(camp);
        play.Run(.5f);
        var card = CampPanelB.Instance.stock.Cells.Single().Get<StockSoldiers>()!;
        var (idle, kits) = (Muster.Idle(camp), Price.StockOf(1061));
        play.Stage.Tap(card.discharge);
        // Being discharged turns a soldier into a recruit without a squad: one fewer in stock, one
        // more idle, one kit back.
        Assert.Equal((1, idle + 1, kits + 1), (Price.StockOf(1703), Muster.Idle(camp), Price.StockOf(1061)));
        Assert.Equal(1.2f, camp.actorList[^1].GetFoodNumPreDay(), .1f); // as much as those who were hired
        // The second soldier is still in reserve, but the first took the last bed, so the button
        // has to refuse.
        Assert.False(card.discharge.CanBeUsed);
        play.HasNoFaults();
    }

    [Fact]
    public void Who_has_no_camp_for_an_errand_is_shown_how_to_build_one()
    {
        using var play = Play.InBunker(difficulty: 1);
        // Research and materials are provided, so that the missing camp is the only thing between
        // the player and the errand.
        foreach (var research in play.Game.researchCenter!.data.scienceDataList) research.isActive = true;
        foreach (var part in new NewRoomOrder(Ids.campID).Price.Parts) play.Game.AddObjToWareHouse(part.Id, part.Num, true);
        Balance.ShaftWeeksTests.Hire(play);
        GameBeginFlow.Instance.Object.Active = true;
        ExplorePanelB.Instance.FlashData();
        play.Run(1);
        Assert.Null(new NewRoomOrder(Ids.campID).Obstacle()); // it only has to be begun
        var send = ExplorePanelB.Instance.Object.All<SoldierMisUnit>().First(errand => errand.Object.IsShown).starBut;
        play.Stage.Tap(send);
        play.Run(2);
        // LedAt becomes a finite number once the button has led somewhere instead of sending a
        // squad.
        Assert.True(float.IsFinite(send.LedAt));
        Assert.False(ExplorePanelB.Instance.IsOpen);
        Assert.NotNull(GameBeginFlow.Instance.newfinger?.Target);
    }

    [Theory, InlineData(Ids.exploreWeaponId), InlineData(Ids.enengyID)]
    public void An_errand_that_lacks_supplies_leads_to_them(int supply)
    {
        using var play = Play.InBunker(difficulty: 1);
        play.Squad(play.BuildCamp(), 1703, 4);
        // Picked before the supply is taken away, because the errand must have no other obstacle
        // than the one made below.
        var errand = Errands.Instance.exploreTipDic.Keys.First(errand => errand.costNum > 0 && Errands.Instance.Obstacle(errand) == null);
        play.Game.SubObjFormWareHouse(supply, play.Game.GetObjStoredNum(supply));
        ExplorePanelB.Instance.FlashData();
        play.Run(1);
        var send = ExplorePanelB.Instance.Object.All<SoldierMisUnit>()[0];
        // The first card shows this errand from now on, whatever it showed before.
        send.FlashData(errand);
        play.Stage.Tap(send.starBut);
        play.Run(1);
        // The errand hasn't begun, and the window that opened tells about the very supply that is
        // missing.
        Assert.Equal((false, true, supply), (errand.isStar, ItemInfoWin.Instance.IsOpen, ItemInfoWin.Instance.id));
    }

    /// <summary>The camp is torn down while one squad walks its round and another is on an errand.</summary>
    [Fact]
    public void Without_their_camp_soldiers_leave_and_an_errand_still_pays()
    {
        using var play = Play.InBunker(difficulty: 1);
        var camp = play.BuildCamp();
        // This squad is sent off before the other one exists, so the errand below is left to the
        // second squad.
        var patrol = play.Squad(camp, 1703, 3);
        patrol.SendOnPatrol();
        play.Squad(camp, 1703, 4);
        var errand = Errands.Instance.exploreTipDic.Keys.Single(errand => errand.ID == 2);
        Assert.True(Errands.Instance.OnStar(errand));
        play.Game.AddObjToWareHouse(1700, 5, true);
        camp.InitShowShodierByData();
        play.Run(10);
        // A copy, because the camp's own list changes when it is torn down and the people in it
        // still have to be checked.
        var (ore, shown) = (play.Game.GetObjStoredNum(21), camp.soldierList.ToArray());
        camp.BuildingBeDemolish();
        play.Run(60);
        Assert.All(shown, soldier => Assert.False(soldier.Exists()));
        Assert.Empty(AdminstorManager.Instance.soldierList);
        // The camp has been gone for a minute when the errand ends, and its reward has to arrive
        // all the same.
        errand.curCycle = errand.exploreCycle;
        play.Run(5);
        Assert.Equal(ore + 60, play.Game.GetObjStoredNum(21));
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    /// <summary>One squad finds a bed in the other camp; those who don't leave without it.</summary>
    [Fact]
    public void Who_has_moved_out_of_a_camp_in_time_stays_when_it_is_torn_down()
    {
        using var play = Play.InBunker();
        var camp = play.BuildCamp();
        play.Squad(camp, 1703, 2);
        play.Squad(camp, 1703, 3);
        // Built after both squads were founded, so both belong to the first camp and this one is
        // empty.
        var other = Play.Furnish(41, Ids.campID);
        // Without reinforcement a camp holds a single squad, so only one of the two can move in.
        other.data.strongTypeA = 0;
        AdminstorManager.Instance.OnBuildingDemolish(camp);
        var stays = Assert.Single(other.teamList);
        // Which squad moves isn't laid down, so its own size, 2 or 3, is compared with the number
        // of soldiers left.
        Assert.Equal(stays.actorDateStampList.Count, AdminstorManager.Instance.soldierList.Count);
        Assert.All(stays.GetTeamActor(), soldier => Assert.NotEqual(ActionState.leave, soldier.actionState));
    }

    /// <summary>What they are given leaves the warehouse at once; a game that is left meanwhile goes on with them.</summary>
    [Fact]
    public void Recruits_are_trained_one_after_the_other()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            var camp = play.BuildCamp();
            foreach (var part in Camp.KitFor(3).Parts) play.Game.AddObjToWareHouse(part.Id, part.Num, true);
            CampPanelB.Instance.FlashData(camp);
            play.Run(.2f);
            var row = CampPanelB.Instance.training;
            // Two holds raise the number to be trained from one to three.
            row.addBut.Hold!();
            row.addBut.Hold!();
            // The list is needed: without it the stock would be read only in the comparison below,
            // after the materials have been taken.
            var stock = Camp.KitFor(3).Parts.Select(part => part.Stock).ToList();
            row.starBut.Click!();
            Assert.Equal(stock.Zip(Camp.KitFor(3).Parts, (held, part) => held - part.Num), Camp.KitFor(3).Parts.Select(part => part.Stock));
            Assert.False(row.setG.Active);
            play.Run(125);
            // After 125 seconds one is ready and two are still to come, so they aren't trained
            // side by side.
            Assert.Equal((1, 2), (play.Game.GetObjStoredNum(Camp.Trainee), camp.data.trainNum));
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        // An hour away is enough for the two who were left, and the one trained before saving
        // isn't counted twice: 1 + 2 = 3.
        again.Game.camp!.LeaveOutputProduce(3600);
        again.Run(4);
        Assert.Equal(3, again.Game.GetObjStoredNum(Camp.Trainee));
        again.HasNoFaults();
    }
}
