/*
 * Plays a running bunker through situations of the first days and checks what the player is told,
 * where the finger points and whether things go on. The tests prepare stock, research level, day
 * or saved lessons directly, let game time pass with Run or RunUntil, and then read the outcome
 * from the game's singletons. Build puts a finished room into a numbered cave, and BackOnFirstDay
 * starts a game whose store already names lessons and a passed mission. Whatever a test writes to
 * a Store has to be there before Play.InBunker receives it. Where Newcomer.Instance.plays is set,
 * the test gives no further taps and waits for what follows.
 */
using Lamplight.Game.Tests.Goods;

namespace Lamplight.Game.Tests.Tutorial;

/// <summary>Nobody gets stuck in the first week: grey buttons lead on, warnings open what helps, and lessons wait their turn.</summary>
public sealed class FirstWeekTests
{
    [Fact]
    public void A_full_store_stops_what_grows_and_not_the_kitchen()
    {
        using var play = Play.InBunker();
        play.HireFirstCrew();
        play.Run(30);
        var kitchen = Build(Ids.foodFactoryID, 42);
        kitchen.SetProcess(Ids.foodId, true, 0);
        // The goods go in before the first count, so the comparison covers only what happens while
        // the store is overfull. Item 1 is then refused as a harvest, while mineA still finds
        // room.
        play.Game.AddObjToWareHouse(1, 100_000, true);
        var before = play.Game.GetObjStoredNum(Ids.foodId);
        play.Run(60);
        Assert.True(play.Game.GetObjStoredNum(Ids.foodId) > before, "the kitchen stands still beside a mountain of potatoes");
        Assert.False(play.Game.HasRoomForHarvest(1));
        Assert.True(play.Game.HasRoomForHarvest(Ids.mineA)); // of which a larger warehouse is built
    }

    [Fact]
    public void Those_who_are_greeted_first_are_those_who_stay()
    {
        using var play = Play.InBunker(isNew: true);
        Newcomer.Instance.plays = true;
        // The test taps nothing here: with plays set, the first crew has to be taken on within 120
        // seconds.
        play.RunUntil(() => AdminstorManager.Instance.crewDataList.Count > 0, most: 120);
        Assert.NotEmpty(AdminstorManager.Instance.crewDataList);
        Assert.Equal(1, Visitors.Instance.index); // nobody else has come to the gate
    }

    [Fact]
    public void Whoever_lets_the_first_crew_wait_is_sent_no_others()
    {
        using var play = Play.InBunker(isNew: true);
        Newcomer.Instance.plays = true;
        play.RunUntil(() => AskJobWin.Applicants().Any(), most: 120);
        // From here on nobody answers the applicant. A hundred seconds later there must still be
        // exactly one, so a second arrival fails the test just as a vanished first one does.
        Newcomer.Instance.plays = false;
        play.Run(100);
        Assert.Single(AskJobWin.Applicants());
    }

    [Fact]
    public void Who_left_in_the_middle_of_a_lesson_finds_the_finger_again()
    {
        // Three lessons are stored as heard and mission 200 as passed, so the finger has to find
        // its place between lessons rather than at their beginning.
        using var play = BackOnFirstDay("dropFromRocket_callFirstCrew_firstScrapFactoy_", mission: 200);
        play.RunUntil(() => GameBeginFlow.Instance.newfinger is { IsVisible: true }, most: 60);
        Assert.True(GameBeginFlow.Instance.newfinger is { IsVisible: true });
    }

    [Fact]
    public void A_button_that_lacks_a_crew_leads_to_what_the_crews_do_and_one_can_be_called_back()
    {
        using var play = Play.InBunker();
        play.HireFirstCrew();
        play.Run(40);
        var beds = (Greenhouse)Build(Ids.greenHouseID, 42);
        var crews = ProjectTeamManager.Instance;
        // Planting takes a crew away, which is what the upgrade button is meant to lack further
        // down.
        beds.BeginProduce(play.Game.matDefData[1].Clone(), crews.GetOneProjectTeam(CrewMission.Planting, beds, 0)!);
        play.Run(1);
        // The level and the price are provided so that the missing crew is what remains in the
        // way. The window has to be filled before the loop, because the parts of the price are
        // read from it.
        play.Game.researchCenter!.data.level = 5;
        BuildingUpgradeWin.Instance.FlashData(beds, null);
        foreach (var part in BuildingUpgradeWin.Instance.price.Price.Parts) play.Game.AddObjToWareHouse(part.Id, part.Num, true);
        play.Run(.5f);
        play.Stage.Tap(BuildingUpgradeWin.Instance.upgradeBut);
        play.Run(.5f);
        var busy = CrewsAtWorkPanel.Instance;
        Assert.True(busy.IsOpen, $"\"{BuildingUpgradeWin.Instance.upgradeBut.Why!()}\" leads nowhere");
        // The first row is the crew at work in the greenhouse. Once stopped it gets 90 seconds to
        // become available; a null obstacle means that a crew can be had again.
        play.Stage.Tap(busy.rows.Cells[0].Get<CrewAtWork>()!.stopBut);
        play.Run(90);
        Assert.Null(crews.ObstacleForCrew());
    }

    [Fact]
    public void A_warning_says_what_there_is_and_opens_the_cabinet()
    {
        using var play = Play.InBunker();
        play.HireFirstCrew();
        Build(Ids.foodFactoryID, 42);
        // The supply in use is almost gone while 50 of the same drug lie in store. The warning is
        // recognised by that 50, so it has to tell the stock and not just the shortage.
        play.Game.curDrugNum = 0.1f;
        play.Game.AddObjToWareHouse(play.Game.curDrugId, 50, true);
        InfoTipUnit? warning = null;
        // Looks twice a second for at most 40 seconds and stops at the first match. Only notices
        // that open something count.
        for (var i = 0; i < 80 && warning == null; i++)
        {
            play.Run(.5f);
            warning = InfoTipManager.Instance.infoList.Find(notice => notice.opens != null && notice.data!.infoContent.Contains("50"));
        }
        Assert.NotNull(warning);
        Assert.DoesNotContain(InfoPanel.Instance.infoList, news => news.content == warning.data!.infoContent); // it would push out the real news
        play.Run(2);
        play.Stage.Tap(warning.Get<Widget>()!);
        // Comparing both values as one tuple shows in a failure whether the window stayed shut or
        // opened on another page.
        Assert.Equal((true, MainUIInfoShowWin.Drugs), (MainUIInfoShowWin.Instance.IsOpen, MainUIInfoShowWin.Instance.type));
    }

    [Fact]
    public void Empty_air_tanks_are_announced_each_day_also_when_nobody_is_left()
    {
        using var play = Play.InBunker();
        Build(Ids.foodFactoryID, 42);
        play.Game.researchCenter!.data.level = 1;
        // A set, because the same notice is seen again second after second and must count once.
        // Two entries therefore mean two separate announcements, not one that stayed for long.
        var warnings = new HashSet<InfoTipUnit>();
        for (var second = 0; second < 1100; second++)
        {
            (play.Game.curOxygenV, play.Game.curCoinNum) = (0, 0); // whatever neighbours bring
            play.Run(1);
            warnings.UnionWith(InfoTipManager.Instance.infoList.Where(notice =>
                notice.opens != null && notice.data!.infoContent == Wording.Text("氧气不足")));
        }
        Assert.True(warnings.Count >= 2, "people suffocate in silence");
    }

    /// <summary>Games from before thieves existed have ticked their lesson off all the same.</summary>
    [Fact]
    public void Lessons_about_somebody_who_never_came_are_still_due()
    {
        var store = new Store();
        // Each step is named as heard, joined with underscores as the game keeps them.
        store.Set("beginFlow", string.Join('_', Enum.GetNames<flowStep>()));
        // The second visit starts from whatever the first has left in the same store, so the two
        // lessons must not slip back in as done after one visit either. The first mine stays
        // ticked off both times.
        for (var visit = 0; visit < 2; visit++)
        {
            using var play = Play.InBunker(store, isNew: true);
            play.Run(5);
            var lessons = GameBeginFlow.Instance;
            Assert.Equal((true, false, false), (lessons.hasActivedStep(flowStep.firstMine), lessons.hasActivedStep(flowStep.showThief),
                lessons.hasActivedStep(flowStep.showZombieC)));
        }
    }

    [Theory, InlineData(0), InlineData(1000)]
    public void The_turret_is_called_damaged_when_it_is(int damage)
    {
        var store = new Store();
        // Everything but the lesson on the turret counts as heard, so no other step is left to
        // take its turn.
        store.Set("beginFlow", string.Join('_', Enum.GetValues<flowStep>().Where(step => step != flowStep.showBattery)));
        store.Set("beginFlowWaits", "waits");
        using var play = Play.InBunker(store, isNew: true);
        TimeSystem.Instance.curDay = 15.1f;
        var turret = play.Game.battery!;
        turret.OnHurt(damage);
        // Gathered over 20 seconds, since the talk may be on screen at one look and gone at the
        // next. The pattern is simply false while there is no panel or no current line.
        var isSaid = false;
        for (var second = 0; second < 20; second++)
        {
            play.Run(1);
            isSaid |= DialogPanel.Instance is { IsOpen: true, curChat.content: "showBatteryChatListA_0" };
        }
        // With 0 damage the sentence must not come at all; with 1000 it must have been seen at
        // least once.
        Assert.Equal(damage > 0, isSaid);
    }

    /// <summary>The thief comes with the first look at the bunker, while the lessons of such a game are still being read.</summary>
    [Fact]
    public void In_an_older_game_too_the_first_thief_is_explained_once_and_the_finger_shows_him()
    {
        var store = new Store();
        // All lessons except the one about the thief are stored as heard.
        store.Set("beginFlow", string.Join('_', Enum.GetNames<flowStep>().Except(["showThief"])));
        using var play = Play.InBunker(store, isNew: true);
        Newcomer.Instance.plays = true;
        var (heard, pointedAt) = (new List<string>(), false);
        for (var i = 0; i < 300; i++)
        {
            play.Run(.5f);
            // Looks every half second and notes a line only when it differs from the one before,
            // so a line that stays counts once. A, A, B gives A, B; should A return after B, the
            // list is A, B, A, and the comparison with its distinct lines fails.
            if (DialogPanel.SomebodyTalks && DialogPanel.Instance.curChat?.content is { } line && heard.LastOrDefault() != line) heard.Add(line);
            // Stays true once the finger has pointed at a thief, even if he or the finger is gone
            // by the end of the loop.
            pointedAt |= GameBeginFlow.Instance.newfinger is { Target: { } target } && target.Get<Thief>() != null;
        }
        Assert.Contains("showThiefChatList_0", heard);
        Assert.Equal(heard.Distinct(), heard);
        Assert.True(pointedAt);
        Assert.True(GameBeginFlow.Instance.hasActivedStep(flowStep.showThief));
    }

    [Fact]
    public void The_finger_leads_to_the_switch_of_the_turret()
    {
        var store = new Store();
        // Only showZombieB is left open among the steps, and the second key names it as well.
        store.Set("beginFlow", string.Join('_', Enum.GetValues<flowStep>().Where(step => step != flowStep.showZombieB)));
        store.Set("beginFlowWaits", "showZombieB_waits");
        using var play = Play.InBunker(store, isNew: true);
        (play.Game.researchCenter!.data.level, Newcomer.Instance.plays) = (4, true);
        // The loop ends when the turret's panel opens and fails after 90 seconds without it. The
        // test opens nothing itself, so the Newcomer has to get there.
        for (var second = 0; BatteryManagerPanel.Instance is not { IsOpen: true }; second++)
        {
            Assert.True(second < 90, "the finger goes in circles");
            play.Run(1);
        }
    }

    [Fact]
    public void Each_morning_from_the_fourth_day_on_brings_something_once()
    {
        using var play = Play.InBunker();
        play.Run(1);
        // Days count from 0, so 3.1 lies early in the fourth day.
        TimeSystem.Instance.curDay = 3.1f;
        var before = play.Game.GetObjStoredNum(Ids.foodId);
        play.Run(6);
        var after = play.Game.GetObjStoredNum(Ids.foodId);
        play.Run(12);
        // The gift is 10 to 12 within the first six seconds. In the twelve seconds after it the
        // stock may fall by up to 2 but not rise, which a second gift would make it do.
        Assert.InRange(after - before, 10, 12);
        Assert.InRange(play.Game.GetObjStoredNum(Ids.foodId), after - 2, after);
    }

    [Fact]
    public void The_lesson_about_calls_brings_the_button_for_them()
    {
        using var play = Play.InBunker();
        play.Game.researchCenter!.data.level = 1;
        foreach (var research in play.Game.researchCenter.data.scienceDataList) research.isActive = true; // also the shop
        // The step is taken out before the buttons are set up again, so the one for calls starts
        // hidden although all research is done. Only the lesson, due by day 5.1, is left to bring
        // it.
        GameBeginFlow.Instance.hasActivedStepList.Remove(flowStep.callClientB);
        MainUIPanel.Instance.InitMainUiUnits();
        play.Run(1);
        Assert.False(MainUIPanel.Instance.callClientBut.Active);
        TimeSystem.Instance.curDay = 5.1f;
        play.Run(6);
        Assert.True(MainUIPanel.Instance.callClientBut.Active);
    }

    [Fact]
    public void A_greenhouse_without_a_crop_is_named_until_it_has_one()
    {
        using var play = Play.InBunker();
        play.HireFirstCrew();
        // An idle crew is awaited first, so that the greenhouse lacks a crop and not the hands to
        // plant it.
        play.RunUntil(() => ProjectTeamManager.Instance.GetIdleTeamCount() > 0, most: 120);
        var house = (Greenhouse)Build(Ids.greenHouseID, 43);
        InfoTipUnit? word = null;
        for (var waited = 0; word == null && waited < 60; waited++)
        {
            play.Run(1);
            // The whole sentence with the room's name filled in has to match, and the notice must
            // lead somewhere.
            word = InfoTipManager.Instance.infoList.Find(notice => notice.opens != null
                && notice.data!.infoContent == string.Format(Wording.Text("idle_greenhouse"), GUItool.RoomInWords(Ids.greenHouseID)));
        }
        // If nothing was said within 60 seconds, word is still null and the test ends here with an
        // exception.
        word!.opens!();
        Assert.True(GreenhousePanel.Instance.IsOpen);
        GreenhousePanel.Instance.OnExit();
        house.BeginProduce(play.Game.matDefData[Ids.potatoId].Clone(), ProjectTeamManager.Instance.GetOneProjectTeam(CrewMission.Planting, house, 0)!);
        play.Run(3);
        // The very notice found above has to disappear within three seconds of planting.
        Assert.False(word.Exists());
    }

    [Fact]
    public void Whoever_has_built_a_kitchen_alone_is_not_sent_to_build_another()
    {
        using var play = BackOnFirstDay("dropFromRocket_callFirstCrew_firstScrapFactoy_firstMine_atOnceProduce_drageCave_", mission: 203);
        // Both are needed below: the current mission is read without a null check, and the kitchen
        // is placed by hand for a crew that is free.
        play.RunUntil(() => Missions.Instance.curMainMisData != null && ProjectTeamManager.Instance.GetIdleTeamCount() > 0, most: 120);
        // The deed is reported by hand because the cave is opened directly, without the digging
        // that a player would do.
        Deeds.Tell(Deed.DugCave);
        var cave = HomeFieldManager.Instance.GetCaveByIndex(42)!;
        cave.ActiveCave();
        cave.CreateNewBuilding(play.Game.buildingDefData[Ids.foodFactoryID].Clone(), createNew: true);
        play.Run(30);
        // Set only after the kitchen has had its 30 seconds, so the building is the test's own and
        // not something the Newcomer was led to.
        Newcomer.Instance.plays = true;
        var isSent = false;
        // The talk is checked at each look, before the mission, and remembered. The wait ends
        // either with the sentence that sends the player to build or with a mission beyond 205;
        // only the second is right.
        play.RunUntil(() => (isSent |= DialogPanel.Instance.curChat?.content == "firstFactoryChatListA_0") || Missions.Instance.curMainMisData!.ID > 205, most: 120);
        Assert.Equal((206, false), (Missions.Instance.curMainMisData!.ID, isSent));
    }

    /// <summary>The chain of missions goes on with that, and water comes with the next ones.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_has_no_water_left_still_ends_a_batch_at_once(bool hasComeIn)
    {
        using var play = BackOnFirstDay("dropFromRocket_callFirstCrew_firstScrapFactoy_firstMine_atOnceProduce_", mission: 202);
        play.RunUntil(() => ProjectTeamManager.Instance.GetIdleTeamCount() > 0, most: 120);
        var plant = (Greenhouse)Build(Ids.scrapFactoyID, 42);
        // Without hasComeIn a batch is already under way when the water goes; with it the plant
        // stands idle and the batch still has to be started.
        if (!hasComeIn)
            plant.BeginProduce(play.Game.matDefData[Ids.mineA].Clone(), ProjectTeamManager.Instance.GetOneProjectTeam(CrewMission.Planting, plant, 0)!);
        play.Game.curdiamond = 0;
        Newcomer.Instance.plays = true;
        // The condition belongs to the mission that is current now, even if another takes its
        // place during the wait. The check afterwards reads the current one anew, so 203 must be
        // finished and not yet replaced.
        play.RunUntil(Missions.Instance.curMainMisData!.IsFinished, most: 60);
        Assert.Equal((203, true), (Missions.Instance.curMainMisData!.ID, Missions.Instance.curMainMisData.IsFinished()));
    }

    /// <summary>Only those count whom a tap would serve, not who wants what is sold out.</summary>
    [Fact]
    public void A_queue_at_the_counter_that_waits_for_a_tap_is_announced()
    {
        using var play = Play.InBunker();
        play.HireFirstCrew();
        play.Run(30);
        var shop = (WareHouse)Build(Ids.wareHouseID, 42);
        // Food alone is on sale, and the four customers called below ask for it.
        shop.data.saleItemList.Clear();
        shop.data.saleItemList.Add(Ids.foodId);
        play.Game.AddObjToWareHouse(Ids.foodId, 100, true);
        for (var i = 0; i < 4; i++) Customers.Instance.Run(Customers.Instance.CrateSysClientAgain(shop, Ids.foodId, true));
        InfoTipUnit? word = null;
        for (var waited = 0; word == null && waited < 200; waited++)
        {
            play.Run(1);
            // Range(3, 9) runs from 3 to 11, so the notice may name any of these numbers but not
            // one or two customers.
            word = InfoTipManager.Instance.infoList.Find(notice =>
                Enumerable.Range(3, 9).Any(customers => notice.data!.infoContent == string.Format(Wording.Text("idle_counter"), customers)));
        }
        Assert.NotNull(word);
        // Copied before the order changes, because ReadyToPay is asked again afterwards. The first
        // customer now wants chocolate, which a tap couldn't serve, and must drop out while the
        // others keep their order.
        var queue = shop.ReadyToPay.ToList();
        queue[0].curOrder!.itemId = Ids.ChocolateID;
        Assert.Equal(queue.Skip(1), shop.ReadyToPay);
    }

    /// <summary>
    /// The shelves in the rows below write these numbers out, since they are passed as one string.
    /// </summary>
    const int Spirits = 1002, HerbTea = 1003;

    /// <summary>
    /// Thirty people buy something each day, whatever it costs: an empty shelf, cakes among dear things, a kitchen that makes only cakes.
    /// </summary>
    [Theory]
    [InlineData("1000 -1 -1 -1 -1", "1000 1003 -1 -1 -1")]
    [InlineData("1000 1002 1003 1002 1003", "-1 1002 1003 1002 1003")]
    [InlineData("1002 1003 1002 1003 1002", "1002 1003 1002 1003 1002", HerbTea)]
    public void A_shop_that_could_earn_far_more_says_so_and_the_finger_shows_how(string shelved, string then, int made = Ids.foodId)
    {
        using var play = Play.InBunker();
        // Chocolate alone stays unresearched, so it can't be the answer to what would earn more.
        foreach (var research in play.Game.researchCenter!.data.scienceDataList) research.isActive = research.forItemId != Ids.ChocolateID;
        play.Game.researchCenter.data.level = 1;
        var (shop, kitchen) = ((WareHouse)Build(Ids.wareHouseID, 42), Build(Ids.foodFactoryID, 43));
        (shop.data.saleItemList, shop.data.isAuto) = ([.. shelved.Split(' ').Select(int.Parse)], true);
        Play.Employ(kitchen);
        kitchen.SetProcess(Ids.foodId, true, 0);
        foreach (var goods in new[] { Ids.foodId, Spirits, HerbTea }) play.Game.AddObjToWareHouse(goods, 90, true);
        // Herb tea can only become the kitchen's product if its ingredients are there, so the
        // crops are stored for that row alone.
        if (made == HerbTea) foreach (var crop in GreenhousePanel.Crops) play.Game.AddObjToWareHouse(crop, 100, true);
        GameBeginFlow.Instance.Object.Active = Newcomer.Instance.plays = true;
        // Shelf and kitchen have to be right at the same moment. In the first row 1003 fills one
        // empty place (-1); in the second 1000 is taken off and leaves -1; in the third the shelf
        // stays and the kitchen changes to herb tea.
        play.RunUntil(() => IsSo() == (then, made), most: 120);
        Assert.Equal((then, made), IsSo());

        (string, int) IsSo() => (string.Join(' ', shop.data.saleItemList), kitchen.data.lineProcessList[0]);
    }

    [Fact]
    public void Nobody_is_led_to_the_radio_while_the_queue_is_full()
    {
        using var play = Play.InBunker();
        var shop = (WareHouse)Build(Ids.wareHouseID, 42);
        shop.data.saleItemList.Clear();
        shop.data.saleItemList.Add(Ids.foodId);
        play.Game.AddObjToWareHouse(Ids.foodId, 100, true);
        // One waiting customer is enough to fill the queue.
        shop.maxWaitOrderNum = 1;
        Customers.Instance.Run(Customers.Instance.CrateSysClientAgain(shop, Ids.foodId, true));
        play.RunUntil(() => shop.ReadyToPay.Any(), most: 100);
        GameBeginFlow.Instance.Object.Active = true;
        GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.callClient, defNum = 1 });
        play.Run(2);
        // The mission asks for a call, but the finger has to rest on the bubble of the customer
        // who waits. Single also fails if more than one is ready to pay.
        Assert.Equal(shop.ReadyToPay.Single().moodUnit!.Object, GameBeginFlow.Instance.newfinger?.Target);
    }

    [Fact]
    public void What_has_been_explained_stays_so_when_customers_wait_in_a_saved_game()
    {
        var store = new Store();
        for (var visit = 0; visit < 2; visit++)
        {
            using var play = Play.InBunker(store);
            if (visit == 0)
            {
                var shop = (WareHouse)Build(Ids.wareHouseID, 42);
                shop.data.saleItemList.Clear();
                shop.data.saleItemList.Add(Ids.foodId);
                // These customers are called in the first visit only; the second gets them from
                // the saved game.
                for (var i = 0; i < 4; i++) Customers.Instance.Run(Customers.Instance.CrateSysClientAgain(shop, Ids.foodId, true));
            }
            var explained = 0;
            for (var second = 0; second < 40; second++)
            {
                play.Run(1);
                // Each open panel is closed after the look, so that it doesn't stand in the way of
                // the next explanation. Only guid_1 is counted.
                if (GuidPanel.Instance is not { IsOpen: true } panel) continue;
                if (panel.content.key == "guid_1") explained++;
                panel.OnExit();
            }
            Assert.Equal(visit == 0 ? 1 : 0, explained);
            // Saved before the game is disposed at the end of the round, so the second visit finds
            // both the customers and the explanation already given.
            ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        }
    }

    [Fact]
    public void A_finger_on_a_shop_full_of_customers_leads_into_the_shop()
    {
        using var play = Play.InBunker();
        var shop = Build(Ids.wareHouseID, 42);
        var order = BubbleLayer.Here.Make<MoodUnit>();
        // The bubble is made by hand and lies over the shop, as with a customer who waits there.
        order.actor = Buyer.At(play, shop, Ids.foodId);
        GameBeginFlow.Instance.Object.Active = true;
        GameBeginFlow.Instance.ShowFingerForObj(shop.buildingClick!.Object, hold: true);
        play.RunUntil(() => GameBeginFlow.Instance.newfinger is { IsVisible: true }, most: 10);
        var place = GameBeginFlow.Instance.newfinger!.Object.WorldPosition;
        play.Stage.Input.PointAt(play.Stage.Screen.ToPixels(new Vector2(place.X, place.Y)));
        play.Stage.Step(.01f);
        // The click reaches the bubble, but the pointer is where the finger shows the shop. The
        // shop's own menu has to open all the same.
        order.OnClick();
        Assert.True(shop.homeClickUnit!.show);
    }

    [Fact]
    public void Words_about_the_game_wait_until_a_window_or_somebody_else_has_finished()
    {
        using var play = Play.InBunker();
        var words = GuidPanel.Instance;
        words.FlashData(play.Game.guidDefData[4]);
        Assert.True(words.IsOpen);
        BuildingChoiceWin.Instance.FlashData(HomeFieldManager.Instance.GetCaveByIndex(42)!);
        // The words were open a moment ago: a window hides them and its closing brings them back,
        // without another FlashData.
        AssertSeen(false);
        BuildingChoiceWin.Instance.OnExit();
        AssertSeen(true);
        DialogPanel.Instance.FlashData([new ChatData(909, "guid_8", "", 0)], false);
        AssertSeen(false);
        DialogPanel.Instance.OnExit();
        AssertSeen(true);

        // What came up over one window doesn't lie under the next.
        words.OnExit();
        BuildingChoiceWin.Instance.FlashData(HomeFieldManager.Instance.GetCaveByIndex(42)!);
        play.Run(.5f);
        words.FlashData(play.Game.guidDefData[4]);
        // Opened while the window is already there, the words lie above it and stay when it
        // closes. The next window hides them again.
        AssertSeen(true);
        BuildingChoiceWin.Instance.OnExit();
        AssertSeen(true);
        BuildingChoiceWin.Instance.FlashData(HomeFieldManager.Instance.GetCaveByIndex(42)!);
        AssertSeen(false);

        // Waits half a second before looking, as hiding and returning need not happen in the same
        // frame as the call.
        void AssertSeen(bool isSeen)
        {
            play.Run(.5f);
            Assert.Equal(isSeen, words.IsOpen);
        }
    }

    [Fact]
    public void A_plea_for_a_day_off_opens_the_sheet_on_which_it_can_be_given()
    {
        using var play = Play.InBunker();
        play.HireFirstCrew();
        var kitchen = Build(Ids.foodFactoryID, 42);
        // The person entered is the one named in the kitchen's own data, so he can be put to work
        // there.
        AdminstorManager.Instance.OnAddActor(play.Game.adminDefData.Values.First(row => row.ID == kitchen.data.admin).Clone(),
            play.Game.researchCenter!, "");
        play.Run(5);
        var cook = AdminstorManager.Instance.adminstorList[0];
        kitchen.OnAddOrSubAdminForFactory(cook, true);
        cook.data.physicalV = 0;
        // The strength is already 0; this call makes the game notice it. The plea is looked up
        // right after, with no time passing in between.
        cook.ChengeTire(-1);
        var plea = InfoTipManager.Instance.infoList.Find(notice => notice.data!.infoContent.Contains(Wording.Text("已极端疲劳，乞求休息！")));
        plea!.opens!();
        play.Run(1);
        play.Stage.Tap(CharacterInfoWin.Instance.idlebut);
        // Giving the day off has to take the cook out of the kitchen, not just mark him as
        // resting.
        Assert.Empty(kitchen.actorList);
    }

    /// <summary>The game was left after these lessons and this mission. The first crew is there.</summary>
    static Play BackOnFirstDay(string heard, int mission)
    {
        var store = new Store();
        store.Set("beginFlow", heard);
        store.Set("beginFlowWaits", "waits");
        // Holds the last mission passed, not the current one: after 202 the game goes on with 203.
        // The caller owns the returned Play and has to dispose it.
        store.Set("passedMisKey", mission);
        var play = Play.InBunker(store, isNew: true);
        play.HireFirstCrew();
        return play;
    }

    static Building Build(int id, int place)
    {
        // The cave has to be opened and any mining in it called off before the room is put in. A
        // room that isn't finished at once is completed here, so callers get one that is ready for
        // use.
        var cave = HomeFieldManager.Instance.GetCaveByIndex(place)!;
        cave.ActiveCave();
        cave.CancelMine();
        cave.BuildingForceById(id);
        if (!cave.building!.data.hasBuilded) cave.building.FinishBuilding();
        return cave.building;
    }
}
