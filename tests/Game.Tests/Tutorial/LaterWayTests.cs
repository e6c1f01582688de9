/*
 * Loads games of later weeks and checks that GameBeginFlow.ShowWay leads a player from a mission
 * to the deed it asks for. Many tests first create one shortage or obstacle, then give a mission
 * and an end condition to Follow, which asks for the finger, taps where it stands and confirms
 * questions until the condition holds. Others call ShowWay themselves, to check where the finger
 * stands, that it stays away, or that the mission is explained instead. WithoutGuests prepares the
 * common starting state; tests that need another one load their week directly. The checks read
 * singletons, so a Play has to exist before them.
 */
namespace Lamplight.Game.Tests.Tutorial;

/// <summary>Missions of the later weeks, for somebody who only knows to tap them and to follow the finger.</summary>
public class LaterWayTests
{
    /// <summary>
    /// Looks only at what the factory's lines are set to, not at whether a single piece has been
    /// finished.
    /// </summary>
    static bool Makes(int goods) => HomeFieldManager.Instance.GetBuildingByID(Ids.equipFactoryID)!.data.lineProcessList.Contains(goods);

    /// <summary>A hotel that is known and has no bed yet, and none of the best goods in store, whatever the keeper of that game has done.</summary>
    static Play WithoutGuests()
    {
        var play = Play.GoOnWith("week-12");
        // The hotel's research has to be active, or the finger would lead to the research first,
        // as the test of the closed research shows.
        play.Game.FindScience(ResearchCenter.UnlocksItem, Ids.hotelKnown)!.isActive = true;
        foreach (var boulder in RocketManager.Instance.stoneManager.stoneList) boulder.Object.Active = false;
        foreach (var bed in ((RockHotalOrDormancy)RocketManager.Instance.GetRockpartByID(RocketPart.PassengerDeck)!).bedDataList)
            bed.state = BedData.None;
        // Covers the goods of step 2 and, appended by hand, the bed, so that neither kind of
        // mission finds its goods ready.
        foreach (var goods in play.Game.itemDefData.Values.Where(item => item.step == 2).Select(item => item.ID).Append(Ids.bedID))
        {
            // Adding the negative of the stored number brings the stock to zero: 7 in store means
            // adding -7. The same trick empties a single stock in many tests below.
            play.Game.AddObjToWareHouse(goods, -play.Game.GetObjStoredNum(goods), true);
            // Goods on a shelf are cleared separately from the stock, or a sale mission could
            // still find them on offer.
            foreach (var shop in HomeFieldManager.Instance.GetWarehouseList().OfType<WareHouse>()) shop.ClearShelvesOf(goods);
        }
        play.Game.AddObjToWareHouse(Ids.electricID, PlentyOfPower, true);
        var lines = HomeFieldManager.Instance.GetBuildingByID(Ids.equipFactoryID)!.data.lineProcessList;
        // With SoldiersKit on each line, Makes is false for the goods that the tests wait for.
        // Follow insists on such an unmet goal at its start.
        for (var line = 0; line < lines.Count; line++) lines[line] = SoldiersKit;
        return play;
    }

    /// <summary>
    /// SoldiersKit is the ID of goods, used for the factory's lines here and for emptying the store
    /// in the test of the squad without tools. PlentyOfPower is an amount, added to the stock of
    /// electricID.
    /// </summary>
    const int SoldiersKit = 1060, PlentyOfPower = 50_000;

    /// <summary>
    /// The goal is reached once a line of the factory is set to the goods, long before the
    /// mission's own number is: a sale of legend goods leads to dormancyID, passengers lead to
    /// bedID.
    /// </summary>
    [Theory]
    [InlineData(misType.saleLegendGoodNum, Ids.dormancyID)]
    [InlineData(misType.passengerNum, Ids.bedID)]
    public void The_finger_leads_to_the_goods_that_the_mission_needs(misType kind, int goods)
    {
        using var play = WithoutGuests();
        Follow(play, kind, () => Makes(goods));
    }

    /// <summary>
    /// Here the open window is enough. What is to be done inside it is left to the test of the deed
    /// itself.
    /// </summary>
    [Theory]
    [InlineData(misType.upgradeBuildingNum, "BuildingUpgradeWin")]
    [InlineData(misType.gatherMat, nameof(HomeFeitingPanel))]
    public void The_finger_leads_into_the_window_where_it_is_done(misType kind, string panel)
    {
        using var play = WithoutGuests();
        Follow(play, kind, () => Panels.IsOpen(panel));
    }

    [Theory]
    [InlineData(misType.sortNum, Ids.scrapFactoyID)]
    [InlineData(misType.plantNum, Ids.greenHouseID)]
    [InlineData(misType.saleGood, Ids.wareHouseID)]
    [InlineData(misType.setAdminToWork, Ids.foodFactoryID)]
    [InlineData(misType.addAdmin, Ids.adminHouseID)]
    public void The_finger_leads_to_a_new_room_where_the_last_one_was_torn_down(misType kind, int room)
    {
        using var play = WithoutGuests();
        var home = HomeFieldManager.Instance;
        // The price is put in store beforehand, so that the finger leads to building the room and
        // not to a lacking material.
        foreach (var part in new NewRoomOrder(room).Price.Parts) play.Game.AddObjToWareHouse(part.Id, part.Num, true);
        // The list is copied first, because demolishing a room may change the list that is being
        // walked.
        foreach (var last in home.GetBuildingsByID(room).ToList()) last.BuildingBeDemolish();
        // The room's ID also goes into the mission as its conditionId; the goal counts rooms of
        // that ID, of which none is left after the demolition.
        Follow(play, kind, () => home.GetBuildingNumById(room) > 0, about: room);
    }

    /// <summary>A camp without a free bed calls nobody.</summary>
    [Theory, InlineData(1, "CallAdminWin"), InlineData(0, "BuildingUpgradeWin")]
    public void To_a_new_soldier_the_finger_leads_by_way_of_a_free_bed(int free, string panel)
    {
        using var play = WithoutGuests();
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (78.1f, 0); // a quiet morning
        // Shifts the limit of each camp to its soldiers plus the wanted free beds, counting on one
        // place more for each bed. With 6 soldiers, a limit of 8 and free = 1, the change is 6 + 1
        // - 8 = -1, which leaves a limit of 7. A free place leads to CallAdminWin, none to
        // BuildingUpgradeWin.
        foreach (var camp in HomeFieldManager.Instance.GetBuildingsByID(Ids.campID))
            camp.data.beds += camp.actorList.Count + free - camp.data.GetMaxActorNum();
        Follow(play, misType.addSolider, () => Panels.IsOpen(panel));
    }

    /// <summary>Past the first sorting plant, which is busy, and to a hero who waits outside the picture.</summary>
    [Theory, InlineData(misType.weaponNum), InlineData(misType.callHero), InlineData(misType.updateAdmin), InlineData(misType.testRunNum)]
    [InlineData(misType.sortNum)]
    public void The_finger_leads_as_far_as_the_deed_itself(misType kind)
    {
        using var play = WithoutGuests();
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (78.1f, 0); // a quiet morning
        var plants = HomeFieldManager.Instance.GetBuildingsByID(Ids.scrapFactoyID);
        // A plant that is already at work keeps its material; an idle one gets some, so that the
        // first plant is busy in either case.
        plants[0].data.curProduceMat ??= play.Game.matDefData[11].Clone();
        // Comes after the first plant was made busy, so that the last one is idle at the end even
        // if both are the same plant.
        plants[^1].data.curProduceMat = null;
        var mission = play.Game.misDefData.Values.First(row => row.type == kind).Clone();
        // The object in the week's list is the same one whose curNum the goal reads, so the game's
        // own counting of the deed ends the test. It is a copy, which keeps the progress out of
        // the table of definitions.
        Missions.Instance.weekMissionList = [mission];
        Follow(play, mission, () => mission.curNum > 0);
    }

    /// <summary>Nobody waits for weeks to improve a gun that could be improved today.</summary>
    [Fact]
    public void Whoever_cannot_pay_for_the_best_is_led_to_what_he_can_pay()
    {
        const int Cheap = 1; // what hardly anybody improves
        using var play = WithoutGuests();
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (78.1f, 0); // a quiet morning
        // Attribute 0 and the cheap one are raised in the next lines, the latter to one above its
        // present level.
        var gun = play.Game.battery!.data.weaponDataDic[0];
        gun.ActiveStrongAttr(0, gun.attackLv + 1);
        gun.ActiveStrongAttr(Cheap, WeaponAttribute.Of(Cheap)!.Level(gun) + 1);
        // Without this material an improvement that needs it can't be paid for, which leaves the
        // one that coins buy.
        play.Game.AddObjToWareHouse(gun.addNumMatId, -play.Game.GetObjStoredNum(gun.addNumMatId), true);
        // Leaves exactly the cost in coins: with a cost of 500 and 1200 in hand it adds -700. It
        // has to follow the raising of the levels, so that the cost is read from the gun as it now
        // stands.
        play.Game.AddOrSubCoin(gun.GetUpgradeCost(Cheap, byCoin: true) - play.Game.curCoinNum);
        var mission = play.Game.misDefData.Values.First(row => row.type == misType.weaponNum).Clone();
        Missions.Instance.weekMissionList = [mission];
        Follow(play, mission, () => mission.curNum > 0);
    }

    [Fact]
    public void Where_there_is_nothing_to_tap_just_now_the_mission_is_explained()
    {
        using var play = WithoutGuests();
        var beds = HomeFieldManager.Instance.GetBuildingsByID(Ids.greenHouseID);
        // With each greenhouse busy there is no place where something could be planted, so ShowWay
        // has nothing to point at.
        foreach (var bed in beds) bed.data.curProduceMat ??= play.Game.matDefData[1].Clone();
        var isExplained = false;
        // ShowWay accepts the mission here too; that it can't show a place is told only through
        // the callback.
        Assert.True(GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.plantNum, defNum = 3 }, () => isExplained = true));
        play.Run(2);
        Assert.True(isExplained);
        // One idle greenhouse gives the finger a place again, so the callback must stay silent.
        beds[^1].data.curProduceMat = null;
        isExplained = false;
        GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.plantNum, defNum = 3 }, () => isExplained = true);
        play.Run(2);
        Assert.False(isExplained);
        beds[^1].data.curProduceMat = play.Game.matDefData[1].Clone();
        GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.plantNum, defNum = 3 }, () => isExplained = true);
        // The raid begins after ShowWay but before any time has passed. The test therefore also
        // demands that ShowWay does not call back at once, but looks again at what is going on
        // before it explains.
        HomeBattle.Instance.BeginAt(0, 1);
        play.Run(2);
        Assert.False(isExplained, "it lies over the raid");
    }

    /// <summary>Also past a lesson that has waited for the finger meanwhile.</summary>
    [Fact]
    public void Whoever_taps_another_mission_on_the_way_is_led_to_that_one()
    {
        using var play = WithoutGuests();
        var (lessons, shop) = (GameBeginFlow.Instance, HomeFieldManager.Instance.GetBuildingByID(Ids.wareHouseID)!);
        // This first way is left unfinished on purpose; the mission given to Follow at the end has
        // to replace it.
        Assert.True(lessons.ShowWay(new MissionData { type = misType.testRunNum, defNum = 10 }));
        shop.data.isAuto = false;
        // The step is taken out of the list of activated ones so that the lesson can be started
        // again in a game that is past it. It becomes due while the finger is on its way.
        lessons.hasActivedStepList.Remove(flowStep.showAutoOrder);
        lessons.ActiveGuildByFinishMis(flowStep.showAutoOrder);
        play.RunUntil(() => DialogPanel.SomebodyTalks, most: 10);
        // Each tap closes one piece of talk at most, so the loop goes on until nobody talks and
        // the finger can be asked for again.
        while (DialogPanel.SomebodyTalks)
        {
            play.Stage.Tap(DialogPanel.Instance.skipBut);
            play.Run(1);
        }
        Follow(play, misType.weaponNum, () => Panels.IsOpen("BatteryPanel"));
        // An open RockEngine_Panel would mean that the finger had followed the first mission, and
        // a shop set to isAuto that it had gone on with the lesson.
        Assert.False(Panels.IsOpen("RockEngine_Panel") || shop.data.isAuto);
    }

    [Fact]
    public void Goods_that_wait_on_the_line_are_led_to_what_they_lack_and_to_where_it_grows()
    {
        using var play = WithoutGuests();
        // The beds are already ordered, so setting a line is no longer the answer; what is missing
        // is the first material of their recipe, which is emptied below.
        HomeFieldManager.Instance.GetBuildingByID(Ids.equipFactoryID)!.data.lineProcessList[0] = Ids.bedID;
        var lacking = play.Game.itemDefData[Ids.bedID].GetMatDic().Keys.First();
        play.Game.AddObjToWareHouse(lacking, -play.Game.GetObjStoredNum(lacking), true);
        GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.passengerNum, defNum = 10 });
        play.Run(2);
        // Both the window and the material in it must be right: a closed window, or one about
        // another item, fails.
        Assert.True(ItemInfoWin.Instance is { IsOpen: true } info && info.id == lacking);
        Assert.True(GameBeginFlow.Instance.newfinger is { IsVisible: true });

        // The second half of the way is tapped directly: the button in the window must open the
        // greenhouse's panel.
        play.Stage.Tap(ItemInfoWin.Instance.goGreenHouseBut);
        play.Run(1);
        Assert.True(GreenhousePanel.Instance.IsOpen);
    }

    [Fact]
    public void No_finger_stands_on_a_material_that_is_being_sorted_already()
    {
        using var play = WithoutGuests();
        var (plant, ammunition) = ((Greenhouse)HomeFieldManager.Instance.GetBuildingByID(Ids.scrapFactoyID)!, play.Game.itemDefData[Ids.bulletID]);
        HomeFieldManager.Instance.GetBuildingByID(ammunition.building)!.data.lineProcessList[0] = ammunition.ID;
        var lacking = ammunition.GetMatDic().Keys.First();
        play.Game.AddObjToWareHouse(lacking, -play.Game.GetObjStoredNum(lacking), true);
        // The plant keeps the crew that works there already; if it has none, the first crew is
        // taken. It then sorts the very material that the ammunition lacks.
        plant.BeginProduce(play.Game.matDefData[lacking].Clone(), plant.data.curProduceMat?.curTeam ?? ProjectTeamManager.Instance.Crews[0]);
        GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.createBullet, defNum = 10 });
        play.Run(2);
        play.Stage.Tap(ItemInfoWin.Instance.outputBuildingPosBut);
        play.Run(2);
        Assert.True(ScrapFactoryPanel.Instance.IsOpen);
        // The pattern is false for a hidden finger and for a missing one, so either passes.
        Assert.False(GameBeginFlow.Instance.newfinger is { IsVisible: true });
    }

    [Fact]
    public void Better_goods_in_store_are_led_onto_a_shelf()
    {
        using var play = WithoutGuests();
        play.Game.AddObjToWareHouse(Ids.dormancyID, 10, true);
        // One shop that offers the goods is enough; the ten in store need not be sold.
        Follow(play, misType.saleLegendGoodNum,
            () => HomeFieldManager.Instance.GetBuildingsByID(Ids.wareHouseID).Exists(shop => shop.data.saleItemList.Contains(Ids.dormancyID)));
    }

    /// <summary>Cakes alone pay for no research centre. The cans lie further down in the list.</summary>
    [Fact]
    public void Whoever_lacks_coins_is_led_to_goods_that_nobody_sells_yet()
    {
        using var play = WithoutGuests();
        var shop = HomeFieldManager.Instance.GetBuildingByID(Ids.wareHouseID)!.data.saleItemList;
        // Writing -1 to each shelf takes everything off this shop's list. The list is held by
        // reference, so the goal below sees what is put on it later.
        for (var shelf = 0; shelf < shop.Count; shelf++) shop[shelf] = -1;
        foreach (var food in play.Game.itemDefData.Values.Where(item => item.building == Ids.foodFactoryID))
            play.Game.AddObjToWareHouse(food.ID, -play.Game.GetObjStoredNum(food.ID), true);
        // With the food gone from the store, the 300 cans are goods in stock that nobody sells
        // yet, and their factory has its first line set to them.
        HomeFieldManager.Instance.GetBuildingByID(Ids.energyFactoryID)!.data.lineProcessList[0] = Ids.powerEngerIdA;
        play.Game.AddObjToWareHouse(Ids.powerEngerIdA, 300, true);
        play.Game.AddOrSubCoin(-play.Game.curCoinNum);
        play.Game.AddOrSubDiamond(-play.Game.curdiamond); // or he would be shown what water brings
        Follow(play, misType.upgradeBuildingNum, () => shop.Contains(Ids.powerEngerIdA));
    }

    /// <summary>
    /// One object serves three tests, so a change made to it in one of them would reach the others.
    /// </summary>
    static readonly MissionData HigherCentre = new() { type = misType.upgradeBuilding_101, conditionId = Ids.reseachCenterID, defNum = 100 };

    [Fact]
    public void Whoever_lacks_thousands_of_coins_is_led_to_what_spare_water_brings()
    {
        using var play = WithoutGuests();
        foreach (var part in Price.Of(play.Game.researchCenter!.data.UpgradeCostDic()).Parts) play.Game.AddObjToWareHouse(part.Id, part.Num, true);
        // Coins can be among the parts of a price, as the filter in the next test shows, so they
        // are set to zero only after the parts have been handed out.
        play.Game.AddOrSubCoin(-play.Game.curCoinNum);
        play.Game.AddOrSubDiamond(300 - play.Game.curdiamond);
        // Done when the coins have come in, not when the centre has been raised.
        Follow(play, HigherCentre, () => play.Game.curCoinNum > 10_000);
    }

    [Fact]
    public void Nobody_is_led_to_spend_more_water_than_the_lacking_coins_cost()
    {
        using var play = WithoutGuests();
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (78.1f, 0); // a quiet morning
        foreach (var crew in ProjectTeamManager.Instance.Crews) crew.physicalV = 0; // they are missing as well, but no air cans bring them
        var price = Price.Of(play.Game.researchCenter!.data.UpgradeCostDic());
        foreach (var part in price.Parts.Where(part => part.Id != Ids.coinID)) play.Game.AddObjToWareHouse(part.Id, part.Num, true);
        play.Game.AddOrSubDiamond(3000 - play.Game.curdiamond);
        // Leaves the keeper one coin less than a whole exchange short. If the level costs 50,000
        // and an exchange brings 10,000, he holds 40,001, lacks 9,999 and has 50,001 after a
        // single exchange.
        play.Game.AddOrSubCoin(price.Parts.First(part => part.Id == Ids.coinID).Num - StorePanel.Exchange!.num + 1 - play.Game.curCoinNum);
        Follow(play, HigherCentre, () => price.CanPay());
        play.Run(2);
        // The store is still open once the price can be paid, and just there a finger would invite
        // him to buy again.
        Assert.True(StorePanel.Instance.IsOpen);
        Assert.False(GameBeginFlow.Instance.newfinger is { IsVisible: true });
    }

    /// <summary>By that time a level takes a crew for days.</summary>
    [Theory, InlineData(60, false), InlineData(60_000, true)]
    public void A_level_on_its_way_can_be_finished_by_whoever_has_plenty_of_water(int water, bool isShown)
    {
        using var play = WithoutGuests();
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (78.1f, 0); // a quiet morning
        // Sets the water to 60 or 60,000 exactly, whatever the saved game held.
        play.Game.AddOrSubDiamond(water - play.Game.curdiamond);
        var centre = play.Game.researchCenter!;
        centre.DoUpgrade(false);
        GameBeginFlow.Instance.ShowWay(HigherCentre);
        play.Run(2);
        // The comparison works both ways: with plenty of water the finger must stand on atOnceBut,
        // with little it must be elsewhere or absent. A missing finger gives null and counts as
        // not shown.
        Assert.Equal(isShown, GameBeginFlow.Instance.newfinger?.Target == centre.upgardeMood!.atOnceBut.Object);
    }

    [Fact]
    public void A_closed_research_leads_to_it_first()
    {
        using var play = WithoutGuests();
        var hotel = play.Game.FindScience(ResearchCenter.UnlocksItem, Ids.hotelKnown)!;
        // Takes back what WithoutGuests has set, so the passenger mission can't begin with beds
        // and must lead to this research. It is enough that the research has been started.
        hotel.isActive = false;
        Follow(play, misType.passengerNum, () => play.Game.researchCenter!.curScData == hotel);
    }

    [Fact]
    public void A_squad_is_led_out_on_patrol()
    {
        using var play = WithoutGuests();
        var camp = HomeFieldManager.Instance.GetBuildingByID(Ids.campID)!;
        // The squads are called home first, or one that is already on patrol would meet the goal
        // before the finger has done anything. The list is copied before it is walked.
        foreach (var team in camp.teamList.ToList()) ProjectTeamManager.Instance.GoBackHouse(team);
        Follow(play, misType.soldierMis, () => camp.teamList.Exists(team => team.misType == CrewMission.Patrol), CrewMission.Patrol);
    }

    [Fact]
    public void A_squad_is_called_back_from_its_patrol_for_something_that_shall_be_fetched()
    {
        const int Coke = 21;
        using var play = WithoutGuests();
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (78.1f, 0); // a quiet morning
        var squads = HomeFieldManager.Instance.GetBuildingByID(Ids.campID)!.teamList;
        // With outputId 0 on each squad none is fetching Coke at the start, and with all of them
        // out on patrol none is free to be sent.
        foreach (var squad in squads)
        {
            (squad.misType, squad.workTime, squad.outputId) = (CrewMission.Patrol, 1800, 0);
            ProjectTeamManager.Instance.SendSoldierTeamToPatral(squad, CrewMission.Patrol);
        }
        Follow(play, misType.soldierMis, () => squads.Exists(squad => squad.outputId == Coke), Coke);
    }

    /// <summary>Tools and rations of the first days are sold, and nobody makes new ones.</summary>
    [Fact]
    public void A_squad_without_tools_is_led_to_the_factory_that_has_to_be_built_first()
    {
        using var play = Play.GoOnWith("week-3");
        var home = HomeFieldManager.Instance;
        var camp = (Camp)home.GetBuildingByID(Ids.campID)!;
        // Each squad goes home before it is disbanded, and the copied list stays whole while
        // squads are taken away.
        foreach (var team in camp.teamList.ToList())
        {
            ProjectTeamManager.Instance.GoBackHouse(team);
            Muster.Disband(team, camp);
        }
        foreach (var sold in new[] { SoldiersKit, Ids.exploreWeaponId }) play.Game.AddObjToWareHouse(sold, -play.Game.GetObjStoredNum(sold), true);
        // The order of needs is turned round here: a patrol needs a squad, a squad its tools, the
        // tools their factory. Without any of these, the patrol mission has to lead back to
        // building the factory.
        home.GetBuildingByID(Ids.equipFactoryID)!.BuildingBeDemolish();
        foreach (var part in new NewRoomOrder(Ids.equipFactoryID).Price.Parts) play.Game.AddObjToWareHouse(part.Id, part.Num, true);
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (15.1f, 0); // a quiet morning
        play.Run(5);
        Follow(play, misType.soldierMis, () => home.GetBuildingNumById(Ids.equipFactoryID) > 0, CrewMission.Patrol);
    }

    /// <summary>He has emptied all mines long ago and filled them with other rooms.</summary>
    [Fact]
    public void Whoever_has_built_over_all_ore_is_led_to_move_a_room()
    {
        using var play = Play.GoOnWith("week-12");
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (78.1f, 0); // a quiet morning
        // Makes each cave with ore usable, empties it and puts a food factory there, so that no
        // free place for the scrap plant is left on ore.
        foreach (var cave in HomeFieldManager.Instance.allCaveList.Where(cave => cave.BearsOre))
        {
            cave.isActive = true;
            cave.CleanBuildingData();
            Play.Furnish(cave.index, Ids.foodFactoryID);
        }
        // The ore caves hold food factories by now, so this greenhouse stood in a cave without
        // ore. One cave is thus free, but not one that would do for the scrap plant.
        HomeFieldManager.Instance.GetBuildingsByID(Ids.greenHouseID)[^1].BuildingBeDemolish();
        play.Run(5);
        Follow(play, misType.createBuilind, () => BuildingChoiceWin.Instance.showInBuildingTip.IsShown, Ids.scrapFactoyID);
    }

    /// <summary>It is for the player to say whether that room is the one that he can do without.</summary>
    [Fact]
    public void Whoever_has_filled_every_cave_is_led_to_tear_a_room_down()
    {
        using var play = Play.GoOnWith("week-12");
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (78.1f, 0); // a quiet morning
        // Fills just the caves that have no building yet; the rooms of the saved game stay as they
        // are.
        foreach (var cave in HomeFieldManager.Instance.allCaveList.Where(cave => !cave.building.Exists()))
        {
            cave.isActive = true;
            Play.Furnish(cave.index, Ids.greenHouseID);
        }
        play.Run(5);
        // Follow looks at the goal right after its tap and before the next round would confirm a
        // question, so it stops at the open question and nothing is torn down.
        Follow(play, misType.createBuilind, () => WarringPanel.Instance.warringWin.IsOpen, Ids.smelterID);
        Assert.Equal(Ids.greenHouseID, BuildingUpgradeWin.Instance.building!.ID);
    }

    /// <summary>Seen from above, the floor before a cave hides its foot.</summary>
    [Theory, InlineData(0), InlineData(8), InlineData(16)]
    public void An_empty_cave_opens_where_the_finger_points_however_low_it_lies_in_the_picture(float higher)
    {
        using var play = Play.GoOnWith("week-3");
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (15.1f, 0); // a quiet morning
        var factory = HomeFieldManager.Instance.GetBuildingByID(Ids.equipFactoryID)!;
        // The cave is taken from the factory before the demolition, as it's needed afterwards to
        // aim the camera.
        var cave = factory.cave!;
        factory.BuildingBeDemolish();
        play.Run(5);
        GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.createBuilind, conditionId = Ids.equipFactoryID, defNum = 10 });
        play.Run(2);
        // Aims the camera 0, 8 or 16 above the cave along Y, which moves the cave down in the
        // picture by as much.
        CamContrallor.Instance.SliderToPos(cave.Position + higher * Vector3.UnitY, true);
        play.Run(2);
        Assert.True(GameBeginFlow.Instance.newfinger is { IsVisible: true });
        var place = GameBeginFlow.Instance.newfinger.Object.WorldPosition;
        // The tap goes to where the finger stands in the picture and not to the cave as an object,
        // so anything lying in front of it would catch the tap.
        play.Stage.Tap(new Vector2(place.X, place.Y));
        play.Run(.5f);
        Assert.True(BuildingChoiceWin.Instance.IsOpen);
    }

    /// <summary>Also in a game that was saved before there was anywhere to go.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_first_journey_is_explained_to_those_who_have_never_travelled(bool hasTravelled)
    {
        using var play = Play.GoOnWith("week-6");
        var lessons = GameBeginFlow.Instance;
        // Sets the number of journeys begun, which decides the case: with 0 the lesson must be
        // heard, with 1 it must not.
        ExplorePanel.Instance.begun = hasTravelled ? 1 : 0;
        lessons.hasActivedStepList.Remove(flowStep.goExplore);
        lessons.ActiveGuildByFinishMis(flowStep.goExplore);
        var isSaid = false;
        for (var second = 0; second < 30; second++)
        {
            play.Run(1);
            // Collects over 30 seconds, since the talk may open and close in between; one second
            // in which it is seen is enough.
            isSaid |= DialogPanel.Instance is { IsOpen: true, curChat.content: "goExploreChatList_0" };
        }
        Assert.Equal(!hasTravelled, isSaid);
    }

    /// <summary>
    /// Makes a mission with a required number of 10. The value of about becomes its conditionId: a
    /// room, a patrol or a material, or 0 for kinds that name nothing.
    /// </summary>
    static void Follow(Play play, misType kind, Func<bool> done, int about = 0) =>
        Follow(play, new MissionData { type = kind, conditionId = about, defNum = 10 }, done);

    /// <summary>
    /// Plays the player who taps just the finger. Each round lasts one second and makes one tap at
    /// most; after 90 rounds without reaching the goal the test fails.
    /// </summary>
    static void Follow(Play play, MissionData mission, Func<bool> done)
    {
        // A goal that holds from the start would let the test pass without a single tap.
        Assert.False(done());
        GameBeginFlow.Instance.ShowWay(mission);
        var lost = 0; // seconds without a finger: he asks again
        for (var second = 0; second < 90 && !done(); second++)
        {
            lost = GameBeginFlow.Instance.newfinger is { IsVisible: true } ? 0 : lost + 1;
            // Asks again in the fourth second without a finger and then after each five more, at
            // 4, 9, 14 and so on. A visible finger sets the count back to 0.
            if (lost % 5 == 4) GameBeginFlow.Instance.ShowWay(mission);
            play.Run(1);
            // A question is answered before the finger is followed, as it waits for an answer; it
            // is confirmed whatever it asks.
            if (WarringPanel.Instance.warringWin is { IsOpen: true } question) play.Stage.Tap(question.confirmBut);
            else if (GameBeginFlow.Instance.newfinger is { IsVisible: true } finger)
                play.Stage.Tap(new Vector2(finger.Object.WorldPosition.X, finger.Object.WorldPosition.Y));
        }
        Assert.True(done());
        play.HasNoFaults();
    }
}
