/*
 * Checks what the Ember needs before it can leave: components, fuel, test fires, cargo and
 * passengers, and how the panels and notices lead the player to them. Most tests clear the shaft
 * with ClearShaft, set the data of the parts directly, and then either ask Readiness at once or
 * run the clock so that notices, crews and the deck can react. MakeWhole fills everything but the
 * seats, which leaves the passengers to decide. Two tests save into a shared store and go on in a
 * second game.
 */
namespace Lamplight.Game.Tests.Rocket;

public class ReadinessTests
{
    static RocketManager Ember => RocketManager.Instance;
    static RocketTanks Tanks => Readiness.Tanks;

    /// <summary>
    /// Throws if the id is unknown or belongs to another kind of part, so a wrong pairing shows up
    /// here and not in a later assertion.
    /// </summary>
    static T Part<T>(int id) where T : RocketPart => (T)Ember.GetRockpartByID(id)!;

    static RockHotalOrDormancy Deck => Part<RockHotalOrDormancy>(RocketPart.PassengerDeck);

    static void ClearShaft()
    {
        foreach (var boulder in Ember.stoneManager.stoneList) boulder.Object.Active = false;
    }

    /// <summary>Everything but the passengers.</summary>
    static void MakeWhole(Play play)
    {
        foreach (var part in Ember.rockPartList) part.data.partNumList = [1, 1, 1];
        // A new list is made from the sizes, because tests write into it; sharing the list would
        // change the sizes themselves.
        Tanks.data.fuelCapcityList = [.. RocketTanks.Sizes];
        Part<RocketEnginie>(RocketPart.Engine).data.fireTestNum = 6;
        play.Game.wareHouse.rocketWarehouseObjDic[Ids.foodId] = play.Game.GetTotalStoreByRocket();
    }

    [Fact]
    public void The_smallest_share_holds_the_Ember_down()
    {
        using var play = Play.InBunker();
        MakeWhole(play);
        // All other shares are full and the total is still no more than .4, so an empty deck
        // weighs more than its own share.
        Assert.Equal((.4f, false), (Readiness.Total, Readiness.CanLeave)); // nobody flies along
        for (var seat = 0; seat < 6; seat++) Deck.OnAddOrSubActor(new ActorData { dateStamp = seat }, true);
        Assert.Equal((.9f, true), (Readiness.Total, Readiness.CanLeave));

        // Just the third tank is short, with the limit between 832 and 834. One part below its
        // limit is enough to forbid the start, however full the others are.
        Tanks.data.fuelCapcityList = [2000, 1500, 834];
        Assert.True(Readiness.CanLeave); // just enough
        Tanks.data.fuelCapcityList[2] = 832;
        Assert.False(Readiness.CanLeave);
    }

    [Fact]
    public void What_a_room_lacks_leads_to_the_exchange_and_from_there_to_the_crew_that_fits_it()
    {
        const int liner = 20501;
        using var play = Play.InBunker();
        ClearShaft();
        HomeFieldManager.Instance.liveArea!.data.buildingRate = 100;
        play.Game.AddObjToWareHouse(Ids.honorID, 5000, true);
        play.Run(1);
        Tanks.OnClick();
        play.Run(.5f);
        // The last two digits give the place of the button: 20501 % 100 is 1, the second in the
        // list.
        play.Stage.Tap(RockFuel_Panel.Instance.rocketPartsUnit.addButList[liner % 100]);
        play.Run(.5f);
        play.Stage.Tap(LiveAreaPanel.Instance.dealWin.buyBut);
        Assert.Equal(1, play.Game.GetObjStoredNum(liner));
        LiveAreaPanel.Instance.OnExit();
        play.Run(1);
        // Single also proves that the purchase has raised exactly one notice that can be opened.
        play.Stage.Tap(play.Stage.Objects.Every<InfoTipUnit>().Single(notice => notice.opens != null).Get<Widget>()!);
        play.Run(.3f);
        // The window must show the component that was bought, not just any.
        Assert.Equal((true, liner), (ShowGetBuildingPartWin.Instance.IsOpen, ShowGetBuildingPartWin.Instance.partId));
    }

    [Fact]
    public void The_day_on_which_it_can_leave_is_told_and_leads_to_the_button()
    {
        using var play = Play.InBunker();
        ClearShaft();
        MakeWhole(play);
        play.Run(2);
        Assert.DoesNotContain(play.Stage.Objects.Every<InfoTipUnit>(), IsAboutIt);
        for (var seat = 0; seat < 6; seat++)
        {
            var passenger = new ActorData { dateStamp = seat };
            // The passenger has to be a resident too, because the deck takes back the tickets of
            // people who aren't on that list as soon as the clock runs.
            AdminstorManager.Instance.adminstorDataList.Add(passenger);
            Deck.OnAddOrSubActor(passenger, true);
        }
        play.Run(2);
        play.Stage.Tap(play.Stage.Objects.Every<InfoTipUnit>().Single(IsAboutIt).Get<Widget>()!);
        play.Run(.3f);
        Assert.True(RockControlRoom_Panel.Instance.IsOpen);

        RockControlRoom_Panel.Instance.OnExit();
        // One empty tank makes the Ember unready again, and the notice has to go by itself.
        Tanks.data.fuelCapcityList[0] = 0;
        play.Run(2);
        Assert.DoesNotContain(play.Stage.Objects.Every<InfoTipUnit>(), IsAboutIt);

        static bool IsAboutIt(InfoTipUnit notice) => notice.data?.topTip == "rocket";
    }

    [Fact]
    public void Only_fuel_that_fits_leaves_the_warehouse_and_a_test_fire_burns_what_there_is()
    {
        using var play = Play.InBunker();
        play.Game.AddObjToWareHouse(1401, 30, true);
        Tanks.data.fuelCapcityList = [1990, 10, 5];
        // The first tank holds 2000, so of the 50 asked for only 10 go in and 20 of the 30 stay
        // behind. The tuple is evaluated from left to right, so the last two values are read after
        // filling.
        Assert.Equal((10, 2000, 20), (Tanks.Fill(0, 50), Tanks.Held(0), play.Game.GetObjStoredNum(1401)));

        var engine = Part<RocketEnginie>(RocketPart.Engine);
        var steady = engine.GetStabilityV();
        engine.FireBelowObjs();
        play.Run(1);
        // The first tank gives the full 50. The others hold less than the fire asks for and stop
        // at 0 instead of going below.
        Assert.Equal([1950, 0, 0], Tanks.data.fuelCapcityList);
        Assert.True(engine.GetStabilityV() > steady);
        // The boulders have to go first, so that the fire is the only reason left for the engine
        // to be closed.
        ClearShaft();
        Assert.Equal("点火中", engine.WhyClosed());
        play.Run(14);
        Assert.Null(engine.WhyClosed());

        // Empty tanks make it cough, and that is a test as well.
        Tanks.data.fuelCapcityList = [0, 0, 0];
        RockEngine_Panel.Instance.FlashData();
        play.Run(.2f);
        play.Stage.Tap(RockEngine_Panel.Instance.fireBut);
        Assert.Equal(2, engine.data.fireTestNum);
        play.HasNoFaults();
    }

    [Fact]
    public void What_is_loaded_comes_from_the_bunker_and_can_go_back()
    {
        using var play = Play.InBunker();
        var (hold, game) = (Part<RockSpaceWarehouse>(RocketPart.Hold), play.Game);
        // A new bunker may have food already, so the sums are compared with this number and not
        // with 0.
        var before = game.GetObjStoredNum(Ids.foodId);
        game.AddObjToWareHouse(Ids.foodId, 80, true);
        Assert.Equal(50, hold.OnAddObj(Ids.foodId, 50));
        Assert.Equal(20, hold.OnSubdObj(Ids.foodId, 20));
        // Of the 80 added, 50 go aboard and 20 come back: 80 - 50 + 20 = 50 more than before, and
        // 30 in the hold.
        Assert.Equal((30, before + 50), (hold.GetGoodsNum(Ids.foodId), game.GetObjStoredNum(Ids.foodId)));

        game.wareHouse.rocketWarehouseObjDic[Ids.foodId] = game.GetTotalStoreByRocket() - 10;
        // There is room for 10, so the first call loads 10 of 50 and the second, on a full hold,
        // none.
        Assert.Equal((10, 0), (hold.OnAddObj(Ids.foodId, 50), hold.OnAddObj(Ids.foodId, 50)));
        Assert.Equal((1, "已达最大储量"), (hold.GetSupplyRate(), hold.WhyNotAdd(Ids.foodId)));
    }

    [Fact]
    public void What_is_laid_below_the_engine_burns_along_and_saves_fuel_but_never_more_than_half()
    {
        using var play = Play.InBunker();
        ClearShaft();
        play.Game.AddObjToWareHouse(1008, 900, true);
        Tanks.data.fuelCapcityList = [200, 200, 200];
        RockEngine_Panel.Instance.FlashData();
        play.Run(.2f);
        var panel = RockEngine_Panel.Instance;
        panel.unitG.Object.All<ObjUnit>().First(cell => cell.Object.IsShown).Get<Widget>()!.Click!();
        var place = panel.firedUnitList[0];
        Assert.Equal(1008, place.id);
        while (place.addNumbut.Enabled!()) place.OnAdd(true);
        // The button stops at the amount that saves half; anything beyond that would be burnt for
        // nothing.
        Assert.Equal((.5f, RocketEnginie.StillUseful(1008, new Dictionary<int, int>())),
            (RocketEnginie.SavedBy(new Dictionary<int, int> { [1008] = place.num }), place.num));
        var left = play.Game.GetObjStoredNum(1008) - place.num;
        Assert.InRange(left, 1, 900);
        panel.fireBut.Click!();
        // The first tank loses 25 instead of the usual 50.
        Assert.Equal([175, 190, 195], Tanks.data.fuelCapcityList);
        Assert.Equal(left, play.Game.GetObjStoredNum(1008));
    }

    /// <summary>One kind after the other; a game that is left meanwhile goes on with the same one.</summary>
    [Fact]
    public void Whatever_comes_aboard_gets_the_mark_of_the_Ember()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            ClearShaft();
            var hold = Part<RockSpaceWarehouse>(RocketPart.Hold);
            foreach (var id in new[] { Ids.foodId, Ids.drugId })
            {
                play.Game.AddObjToWareHouse(id, 9, true);
                hold.OnAddObj(id, 9);
            }
            play.Run(7);
            // Seven is enough for the food but not for both, and a kind that is done leaves the
            // list; the drugs alone are still in work when the game is saved.
            Assert.Equal(Ids.drugId, Assert.Single(hold.LoginingList).ID);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        var marked = Assert.Single(Part<RockSpaceWarehouse>(RocketPart.Hold).LoginingList);
        // Taken from the list before the clock runs on, since the entry may be gone from there
        // once it is done.
        Assert.True(marked.ID == Ids.drugId && marked.curCycle < MarkedGoods.Done);
        again.Run(7);
        Assert.Equal(MarkedGoods.Done, marked.curCycle);
    }

    [Fact]
    public void Everything_about_the_parts_survives_a_reload()
    {
        var store = new Store();
        var person = new ActorData(904) { dateStamp = 77, belongDataStamp = -1 };
        using (var play = Play.InBunker(store))
        {
            ClearShaft();
            AdminstorManager.Instance.adminstorDataList.Add(person);
            Deck.OnAddOrSubActor(person, true);
            play.Game.AddObjToWareHouse(Ids.bedID, 2, true);
            play.Run(4); // both are carried in
            Tanks.data.fuelCapcityList = [7, 8, 9];
            Part<RocketEnginie>(RocketPart.Engine).data.fireTestNum = 3;
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            play.Run(1);
            Assert.Equal([77], Deck.actorDataList.Select(passenger => passenger.dateStamp));
            // The beds are on the deck and not in the warehouse as well, so loading has not
            // doubled them.
            Assert.Equal((2, 0), (Deck.Usable, play.Game.GetObjStoredNum(Ids.bedID)));
            Assert.Equal([7, 8, 9], Tanks.data.fuelCapcityList);
            Assert.Equal(3, Readiness.Tests);

            // A ticket is free again when its owner is gone.
            AdminstorManager.Instance.adminstorDataList.RemoveAll(resident => resident.dateStamp == 77);
            // The deck notices the missing owner only while the game runs.
            play.Run(2);
            Assert.Empty(Deck.actorDataList);
        }
    }
}
