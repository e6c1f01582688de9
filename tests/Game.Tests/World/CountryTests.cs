/*
 * Checks the country through its public state: a test puts armies, outposts or deposits on the map
 * with March, DigIn and OnlyDeposit, lets time pass, and compares what is left. World.FlashData
 * steps the country alone by one update, while play.Run lets the whole game run, which windows,
 * taps and camera moves need. Everything goes through singletons that belong to the current Play,
 * so units are looked up again after SaveAndLoad. Most tests that run for a while end with
 * HasNoFaults, to catch errors that no assertion looks for.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>The country round the bunker: what lies there, who holds it, and that it is the same after a pause.</summary>
public sealed class CountryTests : IDisposable
{
    const int Fighter = 1701, PotatoCake = 1000, Bandage = 1080;

    /// <summary>
    /// Not readonly, because loading replaces it. xUnit creates the class anew for each test, so
    /// every test begins with its own country, and Dispose closes whichever Play is current.
    /// </summary>
    Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    static WorldScenceManager World => WorldScenceManager.Instance;

    void SaveAndLoad() => play = play.SaveAndLoad();

    /// <summary>
    /// The place is an offset from World.Position, so callers with a point on the map subtract that
    /// first. Soldiers and goods are set before the army is inserted.
    /// </summary>
    static WorldArmyUnit March(Vector3 place, int soldiers = 30, float coins = 1000)
    {
        var army = new WorldArmyData { pos = World.Position + place, foodId = PotatoCake, drugId = Bandage };
        army.SetSoldierList(new() { [Fighter] = soldiers });
        army.SetCarriedList(new() { [Ids.coinID] = coins, [PotatoCake] = 100, [Bandage] = 100 });
        return World.InsertOneArmy(army);
    }

    /// <summary>
    /// Takes the last outpost in the list, so it is meant only for armies that will be accepted.
    /// After a refusal it would return an older outpost, or throw if there is none; DigInRefused
    /// covers that case.
    /// </summary>
    static WorldStrongpointUnit DigIn(WorldArmyUnit army)
    {
        World.FoundStrongpoint(army);
        return World.worldStrongpointUnitList[^1];
    }

    /// <summary>A deposit of scrap beside a place, the only one there.</summary>
    static WorldGrid OnlyDeposit(WorldStrongpointUnit post, float left, int aDay = 60)
    {
        // The outpost's other deposits go first, so that whatever is dug afterwards can come only
        // from the one inserted in the next row.
        foreach (var other in post.GetMatGridList()) World.DelOneMatArea(other);
        var (row, line) = World.CellAt(post.Position);
        World.InsertOneMatArea(new WorldGridData(WorldGridData.Deposit, row + 1, line) { matId = 10, preDayOutput = aDay, lastV = left });
        return World.worldGridUnitList[^1];
    }

    /// <summary>All that doesn't change from one second to the next.</summary>
    static List<string> Everything() =>
    [
        .. World.worldGrideDataList.Select(cell => $"{cell.rowIndex} {cell.lineIndex} {cell.type} {cell.matId} {cell.level} {cell.preDayOutput}")
            .Order(),
        .. World.tribeStrongpointDataList.Select(post => $"{post.belong} {post.pos} {post.specailItemIdList[0]}"),
        .. World.worldStrongpointDataList.Select(post => $"{post.pos} {post.armyIdList[0]} {string.Join(' ', post.objIdList)}"),
        .. World.worldTribeArmyDataList.Concat(World.worldMonArmyDataList)
            .Select(band => $"{band.belong} {band.lv} {string.Join(' ', band.actorIdList.Zip(band.actorNumList))}"),
    ];

    [Fact]
    public void A_new_country_has_something_everywhere_and_nothing_twice_and_is_the_same_after_a_pause()
    {
        Assert.Equal((150, 50, 200), (World.GetAreaNumByType(0), World.GetAreaNumByType(1), World.GetAreaNumByType(2)));
        // Taken and free cells are put into one list: a cell that is in both, or twice in either,
        // makes the distinct count smaller.
        var places = World.worldGrideDataList.Select(cell => (cell.rowIndex, cell.lineIndex)).Concat(World.areaList).ToList();
        Assert.Equal(places.Count, places.Distinct().Count());
        Assert.All(World.worldTribeList, tribe =>
        {
            Assert.Equal(3, World.tribeStrongpointDataList.Count(post => post.belong == tribe.tribe.ID));
            // A tribe has one army more than its strength, so a strength of 3 means 4 armies.
            Assert.Equal(tribe.data.military + 1, World.worldTribeArmyDataList.Count(army => army.belong == tribe.tribe.ID));
        });
        DigIn(March(new(70, 0, 0)));
        play.Run(5);
        World.RemoveOneTribeArmy(World.worldTribeArymyUnitList[0]); // a beaten army isn't replaced overnight
        World.SetDisaster(new DisasterData(Disaster.inFog, 1500, 0) { curPos = new(30, 0, 30) });
        var before = Everything();
        // Everything sorts only the cells, so these may come back in another order, but outposts
        // and bands must keep theirs. Amounts that change by the second, such as lastV, are left
        // out of the comparison.
        SaveAndLoad();
        Assert.Equal(before, Everything());
        // The fog's centre is 30, 0, 30 from World.Position. The first point is 70 away from it
        // and still in fog, the second 101 away and clear, so place and reach have both survived
        // loading.
        Assert.Equal((Disaster.inFog, Disaster.fine),
            (World.WeatherAt(World.Position + new Vector3(100, 0, 30)), World.WeatherAt(World.Position + new Vector3(131, 0, 30))));
        Assert.Equal(World.worldStrongpointUnitList.Single().Position, World.worldArmyList.Single().Position);
        Assert.True(World.worldArmyList[0].data.inGarrison);
        play.HasNoFaults();
    }

    [Fact]
    public void A_deposit_can_hold_crystals_and_one_rare_thing()
    {
        const int StationClock = 1205;
        var post = DigIn(March(new(70, 0, 0)));
        var land = OnlyDeposit(post, left: 500).data;
        (land.enengyOutput, land.specialObjId, land.specailObjRate) = (60, StationClock, TimeSystem.Instance.oneDayTime);
        // Ten updates bring 10 * 60 / oneDayTime crystals. The clock must turn up within them, and
        // once only, since finding it clears what the deposit hides.
        for (var second = 0; second < 10; second++) World.FlashData();
        var stored = post.data.GetStoredDic();
        Assert.Equal(1, stored[StationClock]);
        Assert.Equal(600 / TimeSystem.Instance.oneDayTime, stored[Ids.enengyID], .001f);
        Assert.False(land.HidesSomething);

        post.data.PutAway(StationClock, post.data.GetDefCapacity()); // full to the door
        land.specialObjId = StationClock;
        World.FlashData();
        // One clock was found before, a full capacity was put in by hand, and one more is found
        // now: capacity + 2. A rare find is thus kept even when the store is full.
        Assert.Equal(post.data.GetDefCapacity() + 2, post.data.GetStoredDic()[StationClock]);
    }

    [Fact]
    public void An_outpost_digs_lives_on_its_store_and_whoever_leaves_last_takes_everything()
    {
        // The free cell nearest to the wanted place is chosen and the army put exactly on it, so
        // the test knows which cell the outpost takes and must give back.
        var ground = World.areaList.MinBy(cell => Vector3.Distance(World.GetAreaPos(cell.Row, cell.Line), World.Position + new Vector3(70, 0, 0)));
        var army = March(World.GetAreaPos(ground.Row, ground.Line) - World.Position);
        var post = DigIn(army);
        Assert.DoesNotContain(ground, World.areaList);
        var deposit = OnlyDeposit(post, left: 1);
        // Only one unit lies in the ground. Eight seconds dig 480 / oneDayTime of it, and three
        // more use up the rest, which removes the deposit from the map.
        for (var second = 0; second < 8; second++) World.FlashData();
        Assert.Equal(8 * 60 / TimeSystem.Instance.oneDayTime, post.data.GetStoredDic()[10], .001f); // with thirty people
        for (var second = 0; second < 3; second++) World.FlashData();
        Assert.False(deposit.Exists());
        Assert.True(post.data.GetStoredDic()[PotatoCake] < 100);

        var guests = March(post.Position - World.Position, soldiers: 60);
        post.JoinOneArmy(guests);
        Assert.Equal(90, post.GetSoliderNum());
        Assert.Empty(army.Orders); // old news lead to it, and it would march without supplies
        Assert.True(army.DoChengePos(World.Position));
        // Others still hold the outpost, so the army that leaves first gets nothing from the
        // store, not even what it brought.
        Assert.Empty(army.data.GetCarriedDic());
        // Read between the two departures, because the outpost disappears with its last army and
        // the whole store goes with that army.
        var left = post.data.GetStoredDic();
        Assert.True(guests.DoChengePos(World.Position));
        Assert.Equal(left, guests.data.GetCarriedDic());
        Assert.Empty(World.worldStrongpointUnitList);
        Assert.DoesNotContain(post, World.Places);
        Assert.Contains(ground, World.areaList); // free again
        play.HasNoFaults();
    }

    [Fact]
    public void More_room_in_an_outpost_is_built_of_what_was_dug_up_and_is_still_there_after_a_pause()
    {
        const int Iron = 10;
        var post = DigIn(March(new(70, 0, 0)));
        var (room, price) = (post.data.GetDefCapacity(), post.data.ShelvesTake);
        // The price is read before building, and 100 more than it is put in, so about 100 must
        // remain once the shelves are paid for.
        post.data.PutAway(Iron, price + 100);
        WorldStrongpointWin.Instance.FlashData(post);
        // The window needs a moment to open before its button can be tapped.
        play.Run(.5f);
        play.Stage.Tap(WorldStrongpointWin.Instance.shelvesBut);
        Assert.Equal(room + 500, post.data.GetDefCapacity());
        Assert.InRange(post.data.StockOf(Iron), 100, 102); // they dig meanwhile
        Assert.False(WorldStrongpointWin.Instance.shelvesBut.CanBeUsed);
        play = play.SaveAndLoad();
        Assert.Equal(room + 500, World.worldStrongpointUnitList.Single().data.GetDefCapacity());
    }

    [Fact]
    public void A_full_outpost_says_so_once_and_the_news_lead_there()
    {
        play.Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)scienceType.scanArea)!.isActive = true;
        var lookout = Airships.Instance.feiting.data;
        (lookout.isActive, lookout.curPower) = (true, lookout.GetDefPower());
        var post = DigIn(March(new(70, 0, 0)));
        OnlyDeposit(post, left: 5000, aDay: 6000);
        // The store is filled to its limit at the start, so each of the 60 updates finds it full.
        // Single then fails both when there is no news and when it is repeated.
        post.data.AddorSubObj(10, post.data.GetDefCapacity());
        for (var second = 0; second < 60; second++) World.FlashData();
        var news = InfoTipManager.Instance.infoList.Single(entry => entry.data!.infoContent == post.NameOnMap + Text("map_store_full"));
        play.Run(1);
        news.opens!();
        play.Run(1);
        Assert.True(WorldStrongpointWin.Instance.IsOpen);
        play.HasNoFaults();
    }

    [Fact]
    public void People_settle_only_with_everything_they_need_and_die_when_it_runs_out()
    {
        var army = March(new(70, 0, 0));
        // March gives 100 bandages, so this leaves exactly none and the army is refused. A
        // hundredth of one is then enough to settle, which shows that only zero counts as missing.
        army.AddOrSubResObj(Bandage, -100);
        DigInRefused(army);
        army.AddOrSubResObj(Bandage, .01f);
        var post = DigIn(army);
        // The hundredth of a bandage soon runs out, and within 40 seconds the shortage costs one
        // of the thirty.
        for (var second = 0; second < 40; second++) World.FlashData();
        Assert.Equal(29, post.GetSoliderNum());
        Assert.True(post.lackSupplyTip.Active);
        post.data.AddorSubObj(1081, 50); // another medicine
        World.FlashData();
        Assert.False(post.lackSupplyTip.Active);
        DigInRefused(March(new(90, 0, 0))); // too close
        DigInRefused(March(World.worldTribeList[2].Position - World.Position + new Vector3(4, 0, 0))); // in somebody's garden
        // An empty list clears the store, so the remaining 29 lack everything; 1200 seconds are
        // enough for all of them to die.
        post.data.SetToObjList(new Dictionary<int, int>());
        for (var second = 0; second < 1200; second++) World.FlashData();
        Assert.Empty(World.worldStrongpointUnitList); // nobody was left to hold it
        // Three refusals but two armies: the first one refused later settled with its bandage and
        // died in the outpost.
        Assert.Equal(2, World.worldArmyList.Count); // those who were refused
        play.HasNoFaults();

        // A refusal throws nothing, so it shows only in the unchanged number of outposts and in
        // the army not being in garrison.
        static void DigInRefused(WorldArmyUnit army)
        {
            var before = World.worldStrongpointUnitList.Count;
            World.FoundStrongpoint(army);
            Assert.Equal(before, World.worldStrongpointUnitList.Count);
            Assert.False(army.data.inGarrison);
        }
    }

    [Fact]
    public void An_airship_takes_goods_and_soldiers_and_crates_left_behind_wait()
    {
        var post = DigIn(March(new(70, 0, 0)));
        post.JoinOneArmy(March(new(70, 0, 0), soldiers: 5));
        var hold = new Dictionary<int, int>();
        // Asking for more than there is takes what can be had, but from one army at a time: 30 of
        // the 35 go now, and the other five on the next flight.
        Fly(Fighter, 50);
        Assert.Equal((30, 5, 1), (hold[Fighter], post.GetSoliderNum(), World.worldArmyList.Count));
        Fly(Fighter, 50);
        Assert.Equal((35, 0), (hold[Fighter], post.GetSoliderNum()));
        for (var second = 0; second < 100; second++) World.FlashData();
        // Two armies brought 100 each, and nothing is eaten while nobody is there. The outpost
        // itself stays as long as goods lie in it.
        Assert.Equal(200, post.GetObjStoredNum(PotatoCake));
        post.JoinOneArmy(March(new(70, 0, 0), soldiers: 4));
        World.FlashData();
        Fly(Fighter, 50);
        Assert.Equal((39, 0), (hold[Fighter], post.GetSoliderNum())); // nobody of the old garrison stood before them
        // The ids are copied first, because each flight changes the list being walked through.
        foreach (var id in post.data.objIdList.ToList()) Fly(id, 5000);
        World.FlashData();
        // Three armies came with 100 cakes and 1000 coins each, which makes 300 and 3000 before
        // the one that was opened.
        Assert.Equal((299, 2999), (hold[PotatoCake], hold[Ids.coinID])); // one of each was opened meanwhile
        Assert.Empty(World.worldStrongpointUnitList);
        Assert.Empty(World.worldArmyList);
        play.HasNoFaults();

        // A table is laid from the hold and the store as they are now, and confirmed against a
        // second one laid just after. Confirming replaces hold through the callback, so the next
        // flight builds on it.
        void Fly(int id, int num)
        {
            var table = Lay();
            table.Move(id, num, toLeft: true);
            table.Confirm(Lay());
            DealTable Lay() => new(new DealSide("", hold, 9000, things => hold = things), post.DealSide);
        }
    }

    [Theory]
    [InlineData(10, 500, false)] // more than a week's production
    [InlineData(10, 100, true)]
    public void A_tribe_leaves_in_the_ground_what_it_has_plenty_of(int material, float stored, bool digs)
    {
        var home = World.worldTribeList[2];
        // With every other deposit empty, only the one inserted below can be dug, and a change in
        // the tribe's store must come from there.
        foreach (var cell in World.worldGridUnitList) cell.data.lastV = 0;
        var (row, line) = World.CellAt(home.Position);
        World.InsertOneMatArea(new WorldGridData(WorldGridData.Deposit, row + 1, line) { matId = material, lastV = 100 });
        home.data.AddorSubObj(material, stored);
        home.OutputAction();
        // Ground and store are checked together: with 500 in stock both stay as they were, with
        // 100 the ground loses and the store gains.
        Assert.Equal(digs, World.worldGridUnitList[^1].data.lastV < 100);
        Assert.Equal(digs, home.data.GetAllObjDic()[material] > stored);
    }

    [Fact]
    public void Each_week_the_country_renews_itself()
    {
        // The list is copied because deleting changes it. Each deleted deposit turns its cell from
        // type 2 into type 1, so 50 and 200 become 170 and 80.
        foreach (var cell in World.worldGridUnitList.Where(cell => cell.data.HasMaterial).Take(120).ToList()) World.DelOneMatArea(cell);
        foreach (var band in World.worldMonArymyUnitList.ToList()) World.DelOneMon(band);
        // Saving must not bring a beaten army back, but the weekly renewal does, as the count of
        // armies below shows.
        World.RemoveOneTribeArmy(World.worldTribeArymyUnitList[0]);
        Assert.Equal((170, 80), (World.GetAreaNumByType(1), World.GetAreaNumByType(2)));
        TimeSystem.Instance.curDay = 14;
        World.FlashWorldByWeek();
        Assert.Equal((150, 50, 200), (World.GetAreaNumByType(0), World.GetAreaNumByType(1), World.GetAreaNumByType(2)));
        // Bands are counted for each lv in rising order: 6, 8 and 10, so 24 in all, though every
        // one was removed above.
        Assert.Equal([6, 8, 10], World.worldMonArmyDataList.CountBy(band => band.lv).OrderBy(ring => ring.Key).Select(ring => ring.Value));
        Assert.All(World.worldMonArmyDataList, band =>
            Assert.DoesNotContain(World.worldMonArmyDataList, other => other != band && Vector3.Distance(other.pos, band.pos) < 30));
        Assert.Equal(World.worldTribeList.Sum(tribe => tribe.data.military + 1), World.worldTribeArymyUnitList.Count);
        Assert.NotEqual(Disaster.fine, World.worldDisaster.disaster);
        // The renewal has brought some disaster, whichever it is, and it must have passed by
        // itself after 1500 updates.
        for (var second = 0; second < 1500; second++) World.FlashData();
        Assert.Equal(Disaster.fine, World.worldDisaster.disaster);
    }

    [Fact]
    public void Raiders_who_share_a_den_part()
    {
        var before = World.worldMonArmyDataList[0];
        // The second band gets exactly the den of the first, and a single update must part them.
        // Dens are compared, not present positions, since a band may be away from its den.
        World.CreateMonDataAndMon(DenOf(before), lv: 0);
        World.FlashData();
        Assert.All(World.worldMonArmyDataList, band =>
            Assert.DoesNotContain(World.worldMonArmyDataList, other => other != band && Vector3.Distance(DenOf(other), DenOf(band)) < 30));

        static Vector3 DenOf(WorldMonArmyData band) => World.GetAreaPos(band.rowIndex, band.lineIndex);
    }

    [Fact]
    public void What_is_dug_up_under_somebodys_tents_leaves_no_room_for_anything_else()
    {
        var buried = World.worldGridUnitList.FindAll(cell => IsTented(cell.Middle));
        // Without any deposit under the tents the check below would pass without testing anything.
        Assert.NotEmpty(buried);
        foreach (var cell in buried) World.DelOneMatArea(cell);
        // Deleting a deposit normally frees its cell for something new; cells closer to a camp
        // than gridWight must stay out of the free list.
        Assert.DoesNotContain(World.areaList, cell => IsTented(World.GetAreaPos(cell.Row, cell.Line)));

        static bool IsTented(Vector3 place) =>
            World.tribeStrongpointUnitList.Exists(post => Vector3.Distance(post.Position, place) < World.gridWight);
    }

    [Fact]
    public void The_map_opens_over_the_country_answers_taps_and_leads_home()
    {
        var post = DigIn(March(new(70, 0, 0)));
        MapWin.Instance.FlashData();
        play.Run(4);
        Assert.False(play.Game.InHome);
        Assert.Equal("guid_9", GuidPanel.Instance.content.key);
        // The guide opens with the map and is closed first, so that the taps below reach the
        // country.
        GuidPanel.Instance.OnExit();
        play.Run(1);
        play.Stage.Tap(post.Object);
        Assert.True(WorldStrongpointWin.Instance.IsOpen);
        play.Run(1);
        play.Stage.Tap(WorldStrongpointWin.Instance.closeBut!);
        play.Run(1);
        TribeSystem.Instance.tribeList[1].data.friendliness = 37;
        // The label isn't set by the test but follows the data while the game runs, with a plus
        // sign for a positive value.
        play.Run(1.5f);
        Assert.Equal("+37", World.worldTribeList[1].friendliness.text);
        play.Stage.Tap(World.worldTribeList[1].Object);
        Assert.True(WorldTribeWin.Instance.IsOpen);
        WorldTribeWin.Instance.OnExit();
        play.Run(1);
        play.Stage.Tap(MapWin.Instance.closeBut!);
        play.Run(1);
        Assert.True(play.Game.InHome);
        Assert.Equal(CamContrallor.Instance.homeCam, play.Stage.Shown.MainEye);
        Assert.True(MainUIPanel.Instance.IsOpen);
        play.HasNoFaults();
    }

    [Fact]
    public void From_afar_the_camps_of_a_neighbour_are_one_sign_and_a_tap_leads_to_them()
    {
        MapWin.Instance.FlashData();
        GuidPanel.Instance.OnExit();
        play.Run(4);
        // Camps belong to a tribe by its ID, and the first tribe in the list is taken to have ID
        // 0.
        var (sign, camps) = (World.worldTribeList[0].camps, World.tribeStrongpointUnitList.FindAll(post => post.data.belong == 0));
        Assert.True(sign.IsShown);
        Assert.DoesNotContain(camps, camp => camp.Object.Active);
        play.Stage.Tap(sign.Object);
        play.Run(3);
        Assert.False(sign.IsShown);
        // Near enough, the sign gives way to the camps, which must be active again and have their
        // main object back at zero, not left part of the way.
        Assert.All(camps, camp => Assert.Equal((true, Vector3.Zero), (camp.Object.Active, camp.mainObj.Position)));
        play.HasNoFaults();
    }

    [Fact]
    public void An_empty_square_keeps_no_room_for_the_picture_of_the_one_before()
    {
        var window = WorldMapInfoWin.Instance.window;
        // The order matters: the values are worked out from left to right, so the second empty
        // square is shown right after a deposit, whose picture could leave its height behind.
        var (empty, deposit, emptyAgain) = (TopOf(null), TopOf(World.worldGridUnitList.Find(cell => cell.data.HasMaterial)), TopOf(null));
        Assert.True(deposit > empty);
        Assert.Equal(empty, emptyAgain);

        float TopOf(WorldGrid? cell)
        {
            WorldMapInfoWin.Instance.FlashData(cell, cell?.Middle ?? World.Home);
            play.Run(.5f);
            return window.top.size.Y;
        }
    }

    [Fact]
    public void Names_of_armies_that_stand_together_can_all_be_read()
    {
        var armies = Enumerable.Range(0, 3).Select(_ => March(new(70, 0, 0))).ToList();
        MapWin.Instance.FlashData();
        play.Run(1);
        var lines = armies.Select(army => army.Object.GetBelow<Text3D>()!).OrderBy(name => name.Object.WorldPosition.Z).ToList();
        // Sorted by Z, three names give two neighbouring pairs. The gap in each must exceed the
        // size of the lower name times its scale, or the lines would overlap.
        Assert.All(lines.Zip(lines.Skip(1)), pair =>
            Assert.True(pair.Second.Object.WorldPosition.Z - pair.First.Object.WorldPosition.Z > pair.First.size * pair.First.Object.WorldScale.Y));
    }

    [Fact]
    public void The_raid_of_the_week_calls_whoever_looks_at_the_map_and_waits_for_him()
    {
        play.FightAtOnce();
        TimeSystem.Instance.curDay = 7.6f;
        MapWin.Instance.FlashData();
        RaidCalendar.Instance.zombieFloorList = [[new() { [500] = 3 }]];
        RaidCalendar.Instance.ZombieFloorAction();
        // Twenty seconds pass with the map open, and the raid must still be waiting. Only the
        // siren text shows it, and closing the map starts the fight within a second.
        play.Run(20);
        Assert.False(HomeBattle.Instance.IsFought);
        Assert.Equal(play.Stage.Texts["map_siren"], MapWin.Instance.tipWords.text);
        MapWin.Instance.OnExit();
        play.Run(1);
        Assert.True(HomeBattle.Instance.IsFought);
    }

    [Fact]
    public void Whoever_pulls_back_from_the_bunker_far_enough_sees_the_country_and_comes_home_through_its_lamp()
    {
        Wheel(-30);
        play.Run(2);
        // The first long turn takes the view as far back as it goes; only a further turn from
        // there could open the map, and here it must not.
        Wheel(-8);
        Assert.False(MapWin.Instance.IsOpen); // there is nobody yet to send anywhere
        var cave = HomeFieldManager.Instance.GetCaveByIndex(41)!;
        cave.BuildingForceById(Ids.barracksID);
        play.Game.barracks = (Barracks)cave.building!;
        foreach (var research in play.Game.researchCenter!.data.scienceDataList) research.isActive = true;
        play.Run(2); // the lookout rises
        // An empty text means that nothing stands against exploring any more, so the same eight
        // notches that failed before now open the map.
        Assert.Equal("", ExplorePanel.Why);
        play.Run(1);
        Wheel(-8);
        Assert.True(MapWin.Instance.IsOpen);
        play.Run(4);
        // The way home works alike: thirty notches bring the view close but stay in the country,
        // and eight more lead back into the bunker.
        Wheel(30);
        play.Run(2);
        Assert.True(MapWin.Instance.IsOpen);
        Wheel(8);
        Assert.False(MapWin.Instance.IsOpen);
        Assert.True(play.Game.InHome);

        // Negative notches pull back, positive ones move closer. The short run afterwards lets the
        // game take in the input before anything is asserted.
        void Wheel(int notches)
        {
            play.Stage.Input.PointAt(play.Stage.Screen.ToPixels(Vector2.Zero));
            play.Stage.Input.Wheel(notches);
            play.Run(.1f);
        }
    }
}
