/*
 * Checks the way of armies and airships from the bunker onto the map, to a target and home again,
 * mostly through taps on the real windows. Goods are chosen in a window, then a target is picked,
 * and an army gets its name; until that is confirmed nothing leaves the stores. Tap lets the
 * windows react after each touch, TapMap and SendTo turn places of the map into touches, and RowOf
 * finds the row of a thing in a list. Some tests save and load on the way, which replaces the
 * running game.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>From the bunker onto the map and back, with the hand of a player.</summary>
public sealed class SendingTests : IDisposable
{
    const int Fighter = 1701, Iron = 11;

    /// <summary>
    /// Not readonly: the tests that load put the new game here, and Dispose ends the last one.
    /// </summary>
    Play play = ArmyTests.Emptied(Play.InBunker());

    /// <summary>
    /// The tests count on these numbers: 20 fighters, 5000 coins and an open map. The iron is the
    /// cargo for the airships.
    /// </summary>
    public SendingTests()
    {
        play.Game.curCoinNum = 5000;
        play.Game.AddObjToWareHouse(Fighter, 20, true);
        play.Game.AddObjToWareHouse(Iron, 300, true);
        play.Build<Camp>(Ids.campID).Init();
        MapWin.Instance.FlashData();
        play.Run(3);
    }

    public void Dispose() => play.Dispose();

    static WorldScenceManager World => WorldScenceManager.Instance;

    /// <summary>
    /// The pause gives windows time to open or close before the next touch.
    /// </summary>
    void Tap(Widget button)
    {
        play.Stage.Tap(button);
        play.Run(.4f);
    }

    /// <summary>A tap on this place of the map, for which the eye glides over it.</summary>
    void TapMap(Vector3 place)
    {
        // The place is meant relative to the bunker's place in the world, which is added for the
        // projection below. The short run lets the camera arrive first; otherwise the touch would
        // land where the place used to be.
        WorldCamContral.Instance.LookAt(place, 200);
        play.Run(.1f);
        var at = play.Stage.Screen.ToUi(World.Position + place, WorldCamContral.Instance.cam);
        play.Stage.Tap(new Vector2(at.X, at.Y));
        play.Run(.5f);
    }

    /// <summary>A finger first asks what lies there.</summary>
    void SendTo(Vector3 place)
    {
        // The first tap marks the target, and the button sends them there.
        TapMap(place);
        Tap(TargetPick.Instance.goBut);
    }

    /// <summary>
    /// Finds just what the open tab lists. A name that isn't there makes First throw, so the right
    /// tab has to be tapped before.
    /// </summary>
    static WorldSetObjUnit RowOf(Grid rows, string name) =>
        rows.Cells.Select(cell => cell.Get<WorldSetObjUnit>()!).First(row => row.objName.text == name);

    /// <summary>All soldiers go, with all the air that there is. Nothing to eat has been chosen yet.</summary>
    WorldSetSodierWin PackForAll()
    {
        var window = WorldSetSodierWin.Instance;
        window.FlashData(null, null);
        play.Run(.4f);
        Tap(RowOf(window.rows, GUItool.NameOf(Fighter)).maxBut);
        Tap(window.supplyTab);
        Tap(RowOf(window.rows, Text("coin")).maxBut);
        return window;
    }

    [Fact]
    public void An_army_is_put_together_named_and_sent_and_is_no_longer_at_home()
    {
        TapMap(Vector3.Zero);
        Tap(WorldBatteryWin.Instance.setSoldierBut);
        var window = WorldSetSodierWin.Instance;
        // With nobody chosen there is no target to pick.
        Assert.False(window.choicePosBut.CanBeUsed);
        foreach (var part in new[] { .2f, .6f, .4f }) RowOf(window.rows, GUItool.NameOf(Fighter)).slider.Changed!(part); // drawn to and fro
        // The last position of the slider counts: .4 of 20 is 8.
        Assert.Equal("8/20", RowOf(window.rows, GUItool.NameOf(Fighter)).numLabel.text);
        Tap(RowOf(window.rows, GUItool.NameOf(Fighter)).maxBut);
        Tap(window.supplyTab);
        // The window changes its size halfway through, and the new layout must not let anything
        // overlap.
        play.Stage.Screen.Window = new Vector2(1366, 768);
        Tap(RowOf(window.rows, Text("coin")).maxBut);
        Assert.Empty(Reading.Collisions(window.Object));
        Tap(window.choicePosBut);
        SendTo(new Vector3(1, 0, 1)); // that close nobody needs to march
        Assert.True(TargetPick.IsOn);
        Assert.Contains(World.worldGridUnitList, cell => cell.rich.Active); // where it would pay to dig
        TapMap(new Vector3(40, 0, -20));
        Assert.Contains("(", TargetPick.Instance.note.text);
        TapMap(new Vector3(60, 0, -20)); // rather there
        Assert.True(TargetPick.IsOn);
        // One step beside the marked place still means the same target, so this second tap
        // confirms it.
        TapMap(new Vector3(61, 0, -20));
        Assert.DoesNotContain(World.worldGridUnitList, cell => cell.rich.Active);
        Tap(SetArmyUnitNameWin.Instance.confirmBut);
        Assert.Contains("11", MapWin.Instance.tipWords.text); // minutes
        var army = World.worldArmyList.Single().data;
        Assert.Equal((20, 0, true), (army.GetActorNum(), play.Game.GetObjStoredNum(Fighter), army.inWalk));
        // What has left home is what the army carries. One coin of difference is allowed, because
        // the air is already being used and is counted in fractions.
        Assert.Equal(5000, play.Game.curCoinNum + (int)MathF.Round(army.GetCarriedDic()[0]), 1f);
        // They go to the marked cell, not to the one tapped first.
        Assert.Equal(World.CellAt(World.Position + new Vector3(60, 0, -20)), (army.rowIndex, army.lineIndex));
        play.HasNoFaults();
    }

    [Fact]
    public void The_eye_comes_to_a_place_also_while_the_map_glides()
    {
        var (eye, input, screen) = (WorldCamContral.Instance, play.Stage.Input, play.Stage.Screen);
        eye.LookAt(Vector3.Zero, 200);
        input.Press(screen.ToPixels(default));
        // A quick drag over 300 units in a sixth of a second, let go in full motion, so that the
        // map glides on.
        for (var step = 1; step <= 5; step++)
        {
            input.Move(screen.ToPixels(new Vector2(60 * step, 0)));
            play.Stage.Step(1 / 30f);
        }
        input.Release(screen.ToPixels(new Vector2(300, 0)));
        play.Run(.1f);
        var before = eye.Object.Position;
        play.Run(.1f);
        // Makes sure that the map is still gliding; without that the rest would prove nothing.
        Assert.NotEqual(before, eye.Object.Position);
        eye.SliderToPos(World.Position + new Vector3(60, 0, -20));
        play.Run(1);
        // The old motion must end when a goal is given, or the camera would drift past it.
        Assert.Equal((60, -20), (eye.Object.Position.X, eye.Object.Position.Z));
    }

    [Fact]
    public void Whoever_thinks_better_of_it_has_lost_nothing()
    {
        WorldSetSodierWin.Instance.FlashData(null, null);
        var window = WorldSetSodierWin.Instance;
        play.Run(.4f);
        Tap(RowOf(window.rows, GUItool.NameOf(Fighter)).maxBut);
        Tap(window.supplyTab);
        Tap(RowOf(window.rows, Text("coin")).maxBut);
        Tap(window.choicePosBut);
        // Leaving the choice of a target brings the window back with everything still chosen.
        Tap(TargetPick.Instance.closeBut!);
        Assert.True(window.IsOpen);
        Tap(window.choicePosBut);
        Tap(MapWin.Instance.closeBut!);
        Assert.False(TargetPick.IsOn); // at home there is nowhere to go
        MapWin.Instance.FlashData();
        play.Run(1);
        // The window comes back after the map was closed, and its choice is still good enough to
        // pick a target.
        window.HideOrShow(true);
        play.Run(.4f);
        Tap(window.choicePosBut);
        SendTo(new Vector3(60, 0, -20));
        // Closed without a name, so the army isn't formed and the window returns once more.
        SetArmyUnitNameWin.Instance.OnExit();
        play.Run(.4f);
        Assert.True(window.IsOpen);
        Tap(window.closeBut!);
        // Four ways of turning back, and soldiers and coins are all still at home.
        Assert.Equal((0, 20, 5000), (World.worldArmyList.Count, play.Game.GetObjStoredNum(Fighter), play.Game.curCoinNum));
    }

    [Fact]
    public void Those_who_stay_keep_something_to_eat_unless_the_player_says_so()
    {
        const int stock = 200;
        // Without a crew nobody would eat at home and nothing would have to be kept back.
        Play.HireCrew(Play.Furnish(41, 125));
        play.Game.wareHouse.warehouseObjDic[Ids.foodId] = stock;
        var (window, question, eaten) = (PackForAll(), WarringPanel.Instance.warringWin, play.Game.GetUseFoodNumPreDay());
        var food = RowOf(window.rows, GUItool.NameOf(Ids.foodId));
        Tap(food.maxBut);
        // The button for the most leaves food for two days, rounded up. If 3.4 are eaten a day, 7
        // stay and the row shows 193/200.
        Assert.Equal($"{stock - MathF.Ceiling(2 * eaten)}/{stock}", food.numLabel.text);
        Tap(window.choicePosBut);
        Assert.Equal((false, true), (question.IsOpen, TargetPick.IsOn));
        Tap(TargetPick.Instance.closeBut!);
        // The slider may go to the very end, beyond what the button takes, and that is what calls
        // for the question.
        food.slider.Changed!(1);
        Tap(window.choicePosBut);
        Assert.Equal((true, false), (question.IsOpen, TargetPick.IsOn));
        Tap(question.confirmBut);
        Assert.True(TargetPick.IsOn);
    }

    /// <summary>The usual food feeds them, too, when the few treats that they have been given are gone.</summary>
    [Theory, InlineData(Ids.foodId, true), InlineData(Ids.ChocolateID, false)]
    public void Whoever_leaves_is_asked_about_all_that_people_eat_at_home(int taken, bool leavesHunger)
    {
        Play.HireCrew(Play.Furnish(41, 125));
        (play.Game.wareHouse.warehouseObjDic[Ids.foodId], play.Game.wareHouse.warehouseObjDic[Ids.ChocolateID]) = (200, 1);
        play.Game.curFoodId = Ids.ChocolateID;
        var window = PackForAll();
        RowOf(window.rows, GUItool.NameOf(taken)).slider.Changed!(1);
        Tap(window.choicePosBut);
        Assert.Equal((leavesHunger, !leavesHunger), (WarringPanel.Instance.warringWin.IsOpen, TargetPick.IsOn));
    }

    [Fact]
    public void Food_that_is_picked_for_an_airship_leaves_some_at_home()
    {
        Play.HireCrew(Play.Furnish(41, 125));
        play.Game.wareHouse.warehouseObjDic[Ids.foodId] = 20;
        var window = WorldSetFetingWin.Instance;
        window.FlashData(Airships.Instance.goodsFeitingList[0].data);
        play.Run(.4f);
        ((IPicksFromStock)window).OnPicked(Ids.foodId);
        // The same two days are kept back here as for an army, this time out of a stock of 20.
        Assert.Equal($"{20 - MathF.Ceiling(2 * play.Game.GetUseFoodNumPreDay())}/20", RowOf(window.rows, GUItool.NameOf(Ids.foodId)).numLabel.text);
    }

    [Fact]
    public void What_was_spent_while_they_packed_stays_and_at_the_second_try_the_rest_goes()
    {
        var window = PackForAll();
        // All 5000 coins have been chosen, but 300 are left when they set out.
        play.Game.curCoinNum = 300;
        Send();
        // The first try fails as a whole: no army leaves and the window stays open. It brings the
        // choice down to what is there, so the second try takes the 300.
        Assert.Equal((0, true), (World.worldArmyList.Count, window.IsOpen));
        Send();
        Assert.Equal((1, 0), (World.worldArmyList.Count, play.Game.curCoinNum));

        void Send()
        {
            Tap(window.choicePosBut);
            SendTo(new Vector3(30, 0, -20));
            Tap(SetArmyUnitNameWin.Instance.confirmBut);
        }
    }

    [Fact]
    public void Whoever_leaves_an_outpost_with_all_it_has_isnt_held_back_by_what_is_eaten_while_he_packs()
    {
        const int PotatoCake = 1000, Bandage = 1080;
        var data = new WorldArmyData { pos = World.Position + new Vector3(70, 0, 0), foodId = PotatoCake, drugId = Bandage };
        data.SetAllObj(new() { [Fighter] = 30, [Ids.coinID] = 1000, [PotatoCake] = 100, [Bandage] = 100 });
        // The army has to stand on the map before an outpost can be founded with it.
        World.FoundStrongpoint(World.InsertOneArmy(data));
        var (post, window) = (World.worldStrongpointUnitList.Single(), WorldSetSodierWin.Instance);
        WorldStrongpointWin.Instance.FlashData(post);
        play.Run(.4f);
        Tap(WorldStrongpointWin.Instance.armies.Cells[0].Get<WorldGarrisonUnit_Set>()!.departBut);
        play.Run(.4f);
        Assert.Equal((true, false, false), (window.supplyTab.on, window.soldierTab.on, window.goodsTab.on));
        Tap(RowOf(window.rows, Text("coin")).maxBut);
        // The outpost goes on eating for three seconds, so a little less is there than was chosen.
        // That must not stop them from leaving.
        play.Run(3);
        Tap(window.choicePosBut);
        SendTo(new Vector3(60, 0, -60));
        // The same army data that held the outpost is now on the march.
        Assert.True(data.inWalk);
        Assert.InRange(data.GetCarriedDic()[Ids.coinID], 900, 1000);
        Assert.InRange(data.GetCarriedDic()[PotatoCake], 80, 100); // nobody is left to eat them
        play.HasNoFaults();
    }

    [Fact]
    public void An_airship_takes_its_load_over_the_map_and_home_again_with_the_game_killed_on_the_way()
    {
        var airship = Airships.Instance.goodsFeitingList[0];
        (airship.data.isActive, airship.data.curPower) = (true, 2000);
        WorldSetFetingWin.Instance.FlashData(airship.data);
        play.Run(.4f);
        ((IPicksFromStock)WorldSetFetingWin.Instance).OnPicked(Iron);
        // Read after picking and before sending: a choice takes nothing from the store yet.
        var iron = play.Game.GetObjStoredNum(Iron);
        Tap(WorldSetFetingWin.Instance.choicePosBut);
        // An airship needs no name, so it leaves as soon as the target is confirmed.
        SendTo(new Vector3(30, 0, 0));
        Assert.Equal((0, iron), (play.Game.GetObjStoredNum(Iron), airship.data.GetAllCarried()[Iron]));
        play.Run(20);
        Assert.False(airship.mainActiveObj.Active); // gone from the sky over the gate
        play = play.SaveAndLoad();
        var flying = World.worldFeitingUnitList.Single();
        // The list of airships and the ship on the map must share one object after loading, too.
        // With two copies, what happens to the one on the map would never reach the one at home.
        Assert.Same(Airships.Instance.goodsFeitingList[0].data, flying.data);
        play.Run(130);
        // An empty text means that nothing speaks against flying home.
        Assert.Equal("", flying.WhyNotTo(World.Home));
        flying.DoChengePos(World.Home);
        // Long enough for the way back and for unloading; the iron must be back in full and the
        // ship off the map.
        play.Run(170);
        Assert.Empty(World.worldFeitingUnitList);
        Assert.Equal(iron, play.Game.GetObjStoredNum(Iron));
        Assert.Single(Airships.Instance.AtHome);
        play.HasNoFaults();
    }

    [Fact]
    public void A_tap_on_an_airship_means_it_and_not_whoever_lives_behind_it_and_all_its_orders_are_in_the_picture()
    {
        // So close that the ship and the village lie near each other in the picture and a tap
        // could mean either.
        var beside = World.worldTribeList[2].Position - new Vector3(6, 0, 4);
        var flying = World.InsetOneFeiting(new FeitingData { isGoodsType = true, curPower = 2000, pos = beside });
        play.Run(1);
        // Seen is where the ship appears to the eye, and that is where a player would tap.
        var seen = play.Stage.Screen.ToUi(flying.Seen, WorldCamContral.Instance.cam);
        play.Stage.Tap(new Vector2(seen.X, seen.Y));
        play.Run(.2f);
        Assert.False(WorldTribeWin.Instance.IsOpen);
        var orders = WorldMoodManger.Instance.layer.All<WorldArmyMood>().Single().buttons.FindAll(button => button.Active);
        Assert.Equal(3, orders.Count);
        // The middle of the picture is 0, so the outer edge of a button lies at the distance of
        // its middle plus half its width: 300 and a width of 100 give 350, which must not exceed
        // half the screen.
        Assert.All(orders, button =>
            Assert.InRange(MathF.Abs(play.Stage.Widgets.PlaceOf(button)!.Value.Middle.X) + button.size.X / 2, 0, play.Stage.Screen.Size.X / 2));

        // The orders belong to the map and must not appear again when it is reopened.
        Tap(MapWin.Instance.closeBut!);
        MapWin.Instance.FlashData();
        play.Run(1);
        Assert.DoesNotContain(orders, button => button.Object.IsShown);
    }

    [Fact]
    public void An_army_that_is_stranded_before_a_village_can_be_supplied_from_the_air()
    {
        var village = World.tribeStrongpointUnitList[0].Position;
        var army = new WorldArmyData { pos = village + new Vector3(3, 0, 0) };
        army.SetSoldierList(new() { [Fighter] = 5 });
        World.InsertOneArmy(army);
        var ship = new FeitingData { isGoodsType = true, curPower = 2000, pos = village };
        ship.SetAllObj(new() { [Ids.coinID] = 300 });
        // The order is given directly instead of through a tap; it opens the window where goods
        // are handed over.
        World.InsetOneFeiting(ship).Orders.Single(order => order.Button == "chengGoodsBut").Give();
        play.Run(.5f);
        var window = WorldDealWin.Instance;
        Assert.Equal(army.Name, window.title_R.text);
        while (window.objBG_L.Cells.FirstOrDefault(cell => cell.Active) is { } coins) Tap(coins.Get<WorldGoodsUnit>()!.subBut);
        Tap(window.confirmBut);
        // All 300 coins went down to the army, which has used a few since.
        Assert.InRange(army.GetCarriedDic()[Ids.coinID], 290, 300);
    }

    [Fact]
    public void On_a_monitor_the_whole_stock_lies_ready_and_what_goes_along_can_be_left_again()
    {
        play.Stage.Screen.Window = new(1366, 768);
        var window = WorldSetFetingWin.Instance;
        window.FlashData(Airships.Instance.goodsFeitingList[0].data);
        play.Run(.5f);
        // What weighs nothing can't be cargo, and soldiers don't travel this way.
        var carried = FromHome.Stock.Where(thing => thing.Value > 0 && Weight.Of(thing.Key) > 0 && !SoldierKinds.IsSoldier(thing.Key));
        Assert.All(carried, thing => Assert.NotNull(RowOf(window.rows, GUItool.NameOf(thing.Key))));
        Tap(RowOf(window.rows, GUItool.NameOf(Iron)).maxBut);
        var row = window.alongRows.Cells.Single().Get<CargoRow>()!;
        Assert.Equal(GUItool.NameOf(Iron), row.thing.text);
        Tap(row.leave);
        Assert.Empty(window.alongRows.Cells);
        // With the load put back there is nothing to send, so the button is locked again.
        Assert.False(window.choicePosBut.CanBeUsed);
    }

    [Fact]
    public void What_one_people_is_known_for_can_be_flown_to_the_next()
    {
        const int StationClock = 1205;
        play.Game.AddObjToWareHouse(StationClock, 4, true);
        WorldSetFetingWin.Instance.FlashData(Airships.Instance.goodsFeitingList[0].data);
        play.Run(.4f);
        Tap(RowOf(WorldSetFetingWin.Instance.rows, GUItool.NameOf(StationClock)).maxBut);
        // Nothing is kept back at home, as it would be with food: all four may go.
        Assert.Equal("4/4", RowOf(WorldSetFetingWin.Instance.rows, GUItool.NameOf(StationClock)).numLabel.text);
    }

    [Fact]
    public void In_an_older_game_nobody_has_left_yet_and_without_a_camp_there_is_a_bed_all_the_same()
    {
        const int Kept = 2000;
        // This save is made while all twenty are at home; the later one has them on the march.
        play.Archive.SaveCurArchive(Kept);
        // Take says whether the stores could give everything, and the fighters must be gone from
        // home before the army appears, or they would exist twice.
        Assert.True(FromHome.Take(new Dictionary<int, int> { [Fighter] = 20 }));
        var data = new WorldArmyData { pos = World.Position + new Vector3(20, 0, 0) };
        data.SetAllObj(new() { [Fighter] = 20, [Ids.coinID] = 900 });
        World.InsertOneArmy(data).DoChengePos(World.Home);
        play.Archive.SaveCurArchive(ArchiveInfo.Running);

        Load(ArchiveInfo.Running);
        Assert.Equal((1, 0), (World.worldArmyList.Count, play.Game.GetObjStoredNum(Fighter)));
        Assert.False(play.Game.camp.Exists());
        play.Run(170);
        // Without a camp the returning soldiers still go back into the stores.
        Assert.Equal((0, 20), (World.worldArmyList.Count, play.Game.GetObjStoredNum(Fighter)));
        Load(Kept);
        // The army of the later save must not linger on the map when the earlier one is loaded.
        Assert.Equal((0, 20), (World.worldArmyList.Count, play.Game.GetObjStoredNum(Fighter)));
        play.HasNoFaults();

        // Emptied has to be applied to each loaded game, and the result is kept in the field so
        // that the following checks look at the new game.
        void Load(int slot) => play = ArmyTests.Emptied(play.Reopen(slot));
    }
}
