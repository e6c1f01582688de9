/*
 * Checks the neighbours' street: its construction by a crew, the people who move in, their wishes,
 * and the trade in honour coins. WithCentre starts a bunker with one crew and a research centre of
 * the wanted level, and Build skips the construction by writing a finished area straight into the
 * data. Tests then tap through the windows or call the area directly, and read the results from
 * its data and the store. The area is reached through static instances, so it belongs to the play
 * begun last.
 */
namespace Lamplight.Game.Tests.Buildings;

public sealed class LivingAreaTests
{
    const int WallPanel = 1140;

    /// <summary>
    /// Looked up at each use, so after a second play has begun the same name means the area of that
    /// new game.
    /// </summary>
    static LiveArea Area => HomeFieldManager.Instance.liveArea!;

    static Play WithCentre(int level, int seed = 1)
    {
        var play = Play.InBunker(seed: seed);
        play.HireFirstCrew();
        play.Run(60);
        play.Game.researchCenter!.data.level = level;
        // The panel is set up after the level has changed, so that its signs for the living area
        // fit that level.
        MainUIPanel.Instance.InitMainUiUnits();
        play.Run(1);
        return play;
    }

    /// <summary>
    /// Levels go to the houses in order from index 0, and houses beyond the given ones keep what
    /// they had. A level of -1 is a locked house.
    /// </summary>
    static void Build(int people = 0, params int[] levels)
    {
        (Area.data.buildingRate, Area.data.populaceV) = (100, people);
        for (var i = 0; i < levels.Length; i++) Area.data.houseLvList[i] = levels[i];
        // Comes after the data, so that what is shown follows the new values.
        Area.FlashMood();
    }

    [Fact]
    public void A_crew_builds_it_and_whoever_leaves_in_between_finds_it_going_on()
    {
        using var play = WithCentre(level: 5);
        var site = MainUIPanel.Instance.createLiveAreaMood!;
        play.Game.AddOrSubCoin(100_000);
        play.Game.AddObjToWareHouse(WallPanel, 150, true);
        play.Stage.Tap(site.activeBut);
        play.Run(.5f);
        play.Stage.Tap(ActiveLiveAreaWin.Instance.confirmBut);
        // Confirming takes the panels at once, before any work is done.
        Assert.Equal(0, play.Game.GetObjStoredNum(WallPanel));
        play.Run(200);
        // Some way into the work but not finished, or the second game would have nothing left to
        // go on with.
        var begun = Area.data.buildingRate;
        Assert.InRange(begun, 3, 99);

        play.Archive.SaveCurArchive(ArchiveInfo.Running);
        // Opens a second game from the first one's store; from here on Area is the loaded one.
        using var later = Play.InBunker(play.Stage.Store);
        // Loading may neither lose progress nor add more than two points to it.
        Assert.InRange(Area.data.buildingRate, begun, begun + 2);
        // Gives the crew up to an hour and stops as soon as the street stands.
        for (var minutes = 0; minutes < 60 && !Area.IsBuilt; minutes++) later.Run(60);
        Assert.True(Area.IsBuilt);
        Assert.Equal(4, Area.data.misList.Count);
        Assert.All(Area.street.houseList, house => Assert.True(house.Object.Active));
    }

    [Theory]
    [InlineData(Disaster.fine, 50)]
    [InlineData(Disaster.inDry, 75)]
    [InlineData(Disaster.inWind, 10)]
    public void Neighbours_come_as_the_weather_lets_them_while_there_is_room_and_each_pays_a_coin_a_day(Disaster weather, int more)
    {
        using var play = WithCentre(level: 5);
        Build(people: 300);
        HomeWeatherManager.Instance.curDisaster = new DisasterData { disaster = weather, defCycle = 10_000 };
        Area.AddNomalPopulaceV();
        // From 300 people one day leads to 350 in fine weather, 375 in drought and 310 in wind.
        Assert.Equal(300 + more, Area.data.populaceV);
        var before = play.Game.GetObjStoredNum(Ids.honorID);
        play.Run(TimeSystem.Instance.oneDayTime / 2);
        // Half a day brings half a coin a head. In fine weather that is 171 to 204 coins, where
        // the upper end allows for 50 more people arriving in between.
        Assert.InRange(play.Game.GetObjStoredNum(Ids.honorID) - before, (300 + more) / 2 - 4, (350 + more) / 2 + 4);
        // At 875 the houses are full, so the next day adds nobody.
        Area.data.populaceV = 875;
        Area.AddNomalPopulaceV();
        Assert.Equal(875, Area.data.populaceV);
    }

    [Fact]
    public void Who_has_moved_in_since_the_last_word_of_it_is_told_also_after_loading()
    {
        using var play = WithCentre(level: 5);
        Build(people: 300);
        for (var day = 0; day < 3; day++) Area.AddNomalPopulaceV(); // the first fifty are told at once
        play.Archive.SaveCurArchive(ArchiveInfo.Running);
        using var later = Play.InBunker(play.Stage.Store);
        Area.AddNomalPopulaceV();
        // Fifty come each day. The first fifty were announced, the next hundred were only saved,
        // and the fifty after loading make 150. Had the untold ones been lost, the notice would
        // say 50.
        Assert.Contains(InfoTipManager.Instance.infoList, notice => notice.data!.infoContent.Contains("150"));
    }

    [Fact]
    public void A_crowded_street_pays_also_into_a_full_store_and_gives_more_for_its_wishes()
    {
        using var play = WithCentre(level: 8);
        Build(people: 2000);
        // Fills the store, to show that the neighbours' coins are taken in all the same.
        play.Game.AddObjToWareHouse(Ids.mineA, 100_000, true);
        play.Run(60);
        Assert.InRange(play.Game.GetObjStoredNum(Ids.honorID), 200, 260);
        Area.FlashNewMisList();
        // With 2000 people the wishes pay four times the reward in their definition.
        Assert.All(Area.data.misList, wish => Assert.Equal(4 * play.Game.misDefData[wish.ID].rewardANum, wish.rewardANum));
    }

    [Fact]
    public void A_broken_promise_costs_what_was_said_and_a_kept_one_pays()
    {
        using var play = WithCentre(level: 8);
        Build(people: 500);
        // A chosen wish that asks for five goods. With penalty 998 a broken one costs people, with
        // 0 it costs coins.
        MissionData Wish(int id, int penalty, int num) => new()
        {
            ID = id, type = misType.supllyGoods, conditionId = 1000, defNum = 5, needSubmit = 1, hasChoiced = true, punishmentId = penalty,
            punishmentNum = num, rewardA = 98, rewardANum = 7,
        };
        play.Game.AddOrSubCoin(10_000);
        var coins = play.Game.curCoinNum;
        Area.data.misList = [Wish(1, 998, 600), Wish(2, 0, 1000), Wish(3, 0, 5000)];
        // Reaches the wanted five, so the third wish is kept and its 5000 is not charged; only the
        // second wish takes 1000 coins.
        Area.data.misList[2].curNum = 5;
        Area.FlashNewMisList();
        // The first wish costs 600 of 500 people, and the number stops at 0 instead of going
        // below.
        Assert.Equal(0, Area.data.populaceV);
        Assert.Equal(coins - 1000, play.Game.curCoinNum);
        Assert.Equal(4, Area.data.misList.Select(wish => wish.ID).Distinct().Count());
        Assert.All(Area.data.misList, wish => Assert.True(wish is { hasChoiced: false, curNum: 0 }));
    }

    [Fact]
    public void Honour_coins_raise_houses_no_further_than_they_go_and_buy_guns_while_the_turret_has_room()
    {
        using var play = WithCentre(level: 8);
        Build(people: 500, 3, 0, 0, 3, -1);
        foreach (var id in new[] { Ids.honorID, Ids.mineA, Ids.alloyID }) play.Game.AddObjToWareHouse(id, 50_000, true);
        CamContrallor.Instance.SliderToPos(Area.Position, false);
        play.Run(1);
        play.Stage.Tap(MainUIPanel.Instance.liveAreaMood!.sign);
        play.Run(1);
        play.Stage.Tap(MainUIPanel.Instance.liveAreaMood.upgradeBut);
        play.Run(1);
        Assert.False(MainUIPanel.Instance.liveAreaMood.infoG.Active, "the open sign stays behind the window");
        var panel = LiveAreaPanel.Instance;
        // Finds a house by its own index, since its place among the cells need not be the same.
        LiveAreaHouseUnit House(int index) =>
            panel.upgradeWin.houeUnitList.Object.Children.Select(cell => cell.Get<LiveAreaHouseUnit>()!).First(cell => cell.index == index);
        Assert.True(House(4).isLock);
        play.Stage.Tap(House(3).Get<Widget>()!);
        play.Run(.1f);
        // Six taps take house 3 from level 3 to 9. There the button disappears, and house 4,
        // locked at -1 before, has opened.
        for (var i = 0; i < 6; i++)
        {
            play.Stage.Tap(panel.upgradeWin.confirmBut);
            play.Run(1);
        }
        Assert.Equal(9, Area.data.houseLvList[3]);
        Assert.False(panel.upgradeWin.confirmBut.Active);
        Assert.False(House(4).isLock);

        play.Stage.Tap(panel.tabs[2]);
        play.Run(.1f);
        play.Stage.Tap(panel.dealWin.tabList[1]);
        play.Run(.1f);
        play.Stage.Tap(panel.dealWin.cards.Object.Children[0].Get<Widget>()!);
        play.Run(.1f);
        var gun = play.Game.battery!.data.weaponDataDic[2];
        // The research for this gun is still open; buying the gun must complete it as well.
        var research = play.Game.researchCenter!.data.scienceDataList.First(science =>
            science.type == (int)scienceType.weaponActive && science.forItemId == gun.ID);
        Assert.False(research.IsDone);
        // Buys until the button refuses, which should happen at maxWeaponNum. The expected honour
        // falls by one price each time, and the tolerance of 60 covers what the neighbours pay in
        // meanwhile.
        for (var honour = play.Game.GetObjStoredNum(Ids.honorID); panel.dealWin.buyBut.CanBeUsed; honour -= gun.defPrice)
        {
            Assert.Equal(honour, play.Game.GetObjStoredNum(Ids.honorID), 60.0);
            play.Stage.Tap(panel.dealWin.buyBut);
            play.Run(1);
        }
        Assert.Equal((true, gun.maxWeaponNum, true), (gun.isActive, gun.curWeaponNum, research.IsDone));

        play.Stage.Tap(panel.dealWin.tabList[0]);
        play.Run(.1f);
        play.Stage.Tap(panel.dealWin.cards.Object.Children[0].Get<Widget>()!);
        play.Run(.1f);
        play.Stage.Tap(panel.dealWin.addBut);
        // One tap gives 2, so the number to exchange starts at 1.
        Assert.Equal(2, panel.dealWin.curNumV);
    }

    [Fact]
    public void The_neighbours_bring_soup_to_a_tired_crew_and_to_no_other()
    {
        using var play = WithCentre(level: 5);
        Build(people: 100, 1);
        play.Game.AddObjToWareHouse(Ids.honorID, 5000, true);
        OnlyCrew.physicalV = 100;
        LiveAreaPanel.Instance.FlashData(2);
        play.Run(.5f);
        var exchange = LiveAreaPanel.Instance.dealWin;
        play.Stage.Tap(exchange.tabList[^1]);
        play.Run(.1f);
        play.Stage.Tap(exchange.buyBut);
        Assert.Equal(OnlyCrew.GetDefPhysicalV(), OnlyCrew.physicalV, 10f);
        // The crew is rested now, so the same soup can't be bought a second time.
        Assert.False(exchange.buyBut.CanBeUsed);
    }

    /// <summary>
    /// Throws unless there is exactly one crew, so it can't be used between a dismissal and the
    /// next hiring.
    /// </summary>
    static ProjectTeamData OnlyCrew => ProjectTeamManager.Instance.Crews.Single();

    [Theory]
    [InlineData("week-2", "area_no_parts")] // everything lies under boulders
    [InlineData("launch", "area_all_parts")]
    public void Where_no_component_is_for_sale_somebody_says_why(string game, string why)
    {
        using var play = Play.GoOnWith(game);
        LiveAreaPanel.Instance.FlashData(2);
        var exchange = LiveAreaPanel.Instance.dealWin;
        // Calls the click handler directly, so the tab need not be reachable on the stage.
        exchange.tabList[2].Click!();
        Assert.Equal((true, why), (exchange.tip.Active, exchange.tip.key));
    }

    [Theory]
    [InlineData("dismissed")]
    [InlineData("scattered")]
    public void When_its_crew_is_gone_the_next_one_goes_on(string how)
    {
        using var play = WithCentre(level: 5);
        Area.BeginBuilding(OnlyCrew);
        play.Run(60);
        if (how == "dismissed")
        {
            // Removes every member, so a new crew has to be hired; in the other case the same
            // people merely lose their task and stand idle.
            OnlyCrew.GetTeamActor().ForEach(AdminstorManager.Instance.OnSubActor);
            play.Run(5);
            Play.HireCrew(HomeFieldManager.Instance.GetBuildingByID(Ids.trainRoomID)!);
        }
        else OnlyCrew.GetTeamActor().ForEach(member => member.TransState(ActionState.idle, true));
        play.Run(200);
        // Measured only after 200 seconds, so that work done before the interruption can't pass
        // for progress.
        var now = Area.data.buildingRate;
        play.Run(60);
        Assert.True(Area.data.buildingRate > now, $"stands still at {now}");
    }

    [Theory, InlineData(1), InlineData(2)]
    public void An_attack_closes_its_window_and_the_crew_goes_on_afterwards(int seed)
    {
        using var play = WithCentre(level: 5, seed: seed);
        play.FightAtOnce();
        Area.BeginBuilding(OnlyCrew);
        play.Run(60);
        // Opened on purpose before the attack, to see that the attack closes it.
        ActiveLiveAreaWin.Instance.FlashData();
        TimeSystem.Instance.curDay = 16.55f;
        HomeBattle.Instance.monDicListList = [[new() { [500] = 2 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.Run(30);
        Assert.False(ActiveLiveAreaWin.Instance.IsOpen);
        // Walks over a copy, because monsters that die may leave the list during the loop.
        foreach (var monster in HomeBattle.Instance.baseMonsList.ToArray()) monster.OnHurt(1_000_000);
        play.Run(240);
        var now = Area.data.buildingRate;
        play.Run(60);
        Assert.True(Area.data.buildingRate > now, $"stands still at {now}");
    }

    [Fact]
    public void A_week_that_ends_over_the_open_wishes_pays_what_was_done_and_shows_the_new_ones()
    {
        using var play = WithCentre(level: 8);
        // With nobody living there no daily coins come in, so the honour coins can be counted
        // exactly.
        Build(people: 0);
        MissionData Wish(int id) => new()
        {
            ID = id, type = misType.driveThief, defNum = 2, accumulated = 1, hasChoiced = true, rewardA = Ids.honorID,
            rewardANum = 30, punishmentId = 998,
        };
        Area.data.misList = [Wish(1), Wish(2)];
        var page = LiveAreaPanel.Instance.misWin;
        LiveAreaPanel.Instance.FlashData(1);
        for (var thief = 0; thief < 3; thief++) Area.UpdateMisList(misType.driveThief, 1, 0);
        // Three thieves were driven off, but each wish stops at the two it asks for.
        Assert.Equal([2, 2], Area.data.misList.ConvertAll(wish => wish.curNum));
        play.Run(1.5f);
        play.Stage.Tap(Rows().First().getBut);
        play.Run(.1f);
        Assert.Equal(30, play.Game.GetObjStoredNum(Ids.honorID));

        Area.FlashNewMisList();
        play.Run(1.5f);
        // The first wish was paid by the tap and the second at the end of the week, which makes
        // 60; paying the first one twice would give 90.
        Assert.Equal(60, play.Game.GetObjStoredNum(Ids.honorID));
        Assert.Equal(Area.data.misList, Rows().Select(row => row.misData));

        // Evaluated at each use and limited to active rows, so it gives what the page shows at
        // that moment.
        IEnumerable<MisUnit_LiveArea> Rows() => page.rows.Object.Children.Where(row => row.Active).Select(row => row.Get<MisUnit_LiveArea>()!);
    }
}
