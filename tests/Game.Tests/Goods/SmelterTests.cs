/*
 * Follows a smelter from its charge to the finished material, and through the cases where the
 * charge is missing or the store is full. Light prepares a furnace with a crew, a chosen melt and
 * an exact stock, and disables it so that tests advance it by BuildingProcess, LeaveOutputProduce
 * or SendHavestInfoAtOnce. Other tests use a furnished bunker, where the sign over the door, the
 * panel and the room plans can be seen reacting. The amounts rest on a day of 600 seconds, which
 * Light sets before production begins.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>The furnace eats what it melts, and goes out when there is nothing left.</summary>
public class SmelterTests
{
    const int Rapeseed = 2, Coke = 21, Steel = 23, ADay = 90;

    /// <summary>
    /// The melt is a clone, so the furnace works on its own copy and not on the shared table. The
    /// stock is assigned last, which makes the amounts exact whatever the steps before did.
    /// </summary>
    static Smelter Light(Play play, int melt, params (int Id, int Num)[] stock)
    {
        play.Find<TimeSystem>().oneDayTime = 600;
        var furnace = play.Build<Smelter>(Ids.smelterID);
        var crew = new ProjectTeamData { dateStamp = 7, misType = 10, actorDateStampList = [70] };
        furnace.workTeamList.Add(crew);
        furnace.BeginProduce(play.Game.matDefData[melt].Clone(), crew);
        furnace.Enabled = false;
        foreach (var (id, num) in stock) play.Game.wareHouse.warehouseObjDic[id] = num;
        return furnace;
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Each_piece_takes_its_charge_and_the_last_one_puts_the_fire_out(bool isAway)
    {
        using var play = Play.Ready();
        var furnace = Light(play, Steel, (Ids.mineA, 100), (Coke, 5), (Steel, 0));
        Assert.True(furnace.IsBusy);
        if (isAway) furnace.LeaveOutputProduce(6000);
        else
            for (var second = 0; second < 600; second++) furnace.BuildingProcess();
        // One steel takes two of mineA and one coke. Five coke therefore give five steel and leave
        // 90 of the 100 ore, whether the time was played or spent away.
        Assert.Equal([5, 90, 0], new[] { Steel, Ids.mineA, Coke }.Select(play.Game.GetObjStoredNum));
        // The furnace keeps its order for steel when the fire goes out, and names coke as what it
        // waits for.
        Assert.Equal((Steel, false, Coke), (furnace.data.curProduceMat?.ID, furnace.IsBusy, furnace.AwaitedMaterial));
    }

    [Fact]
    public void Nobody_pays_for_a_batch_that_nothing_is_there_for()
    {
        using var play = Play.Ready();
        var furnace = Light(play, Coke, (Rapeseed, ADay - 1), (Coke, 0));
        Assert.False(furnace.CanFinish);
        // A whole batch of coke needs 90 rapeseed: with 89 it can't be finished at once, with one
        // more it can.
        play.Game.wareHouse.warehouseObjDic[Rapeseed]++;
        Assert.True(furnace.CanFinish);
        furnace.SendHavestInfoAtOnce();
        Assert.Equal((0, ADay), (play.Game.GetObjStoredNum(Rapeseed), play.Game.GetObjStoredNum(Coke)));
        Hurry.Give(speedUps: 1);
        // The batch has used up the rapeseed, so the furnace stands cold and the free speed-up
        // must not be spent on it.
        Hurry.SpeedUp(furnace);
        Assert.Equal((false, 1), (furnace.data.isMulSpeed, Hurry.FreeLeft));
    }

    [Fact]
    public void A_cold_furnace_says_over_its_door_what_is_wrong()
    {
        using var bunker = new Screens.Bunker();
        var furnace = (Smelter)bunker.Room(43, Ids.smelterID);
        furnace.BeginProduce(bunker.Game.matDefData[Coke].Clone(), ProjectTeamManager.Instance.Crews[0]);
        bunker.Play.Run(5);
        Assert.Equal("", furnace.display!.displayText!.text);
        bunker.Game.wareHouse.warehouseObjDic[Rapeseed] = 0;
        bunker.Play.Run(5);
        // The expected text goes through the same LabeStrSet call as the sign, so both carry the
        // same formatting.
        Assert.Equal(GUItool.LabeStrSet("材料不足！"), furnace.display.displayText.text);
    }

    [Fact]
    public void No_crew_is_sent_to_a_furnace_without_a_charge_but_the_player_to_what_is_lacking()
    {
        using var bunker = new Screens.Bunker();
        var furnace = (Smelter)bunker.Room(43, Ids.smelterID);
        bunker.Game.wareHouse.warehouseObjDic[Coke] = 0;
        Panels.Open(nameof(SmelterPanel), furnace);
        bunker.Play.Run(.3f);
        // The tap on the steel card must not start anything without coke; it opens the item window
        // on coke instead.
        bunker.Tap(SmelterPanel.Instance.uiUnitBG.Cells.Select(cell => cell.Get<CropCard>()!).First(card => card.obj.id == Steel).beginBut);
        Assert.Equal((null, true, Coke), (furnace.data.curProduceMat, ItemInfoWin.Instance.IsOpen, ItemInfoWin.Instance.id));
    }

    /// <summary>What lay on a taller shelf makes room for nothing else.</summary>
    [Theory, InlineData(0, 50), InlineData(1, 0)]
    public void A_full_store_stops_the_furnace_only_if_its_charge_takes_no_room_there(int shelves, int melted)
    {
        using var play = Play.Ready();
        var furnace = Light(play, Coke, (Rapeseed, 1000), (Coke, 100_000));
        // The coke is far over its room in both cases. Only the shelf level of the rapeseed
        // differs, and with it whether melting frees any room.
        play.Game.wareHouse.objCacityLevelDic[Rapeseed] = shelves;
        // Ninety pieces in 600 seconds make one every 6.67 seconds, so 334 seconds are just enough
        // for 50.
        for (var second = 0; second < 334; second++) furnace.BuildingProcess();
        Assert.Equal(melted, 1000 - play.Game.GetObjStoredNum(Rapeseed));
    }

    /// <summary>Who repeats when done doesn't wait for coke, but makes some.</summary>
    [Fact]
    public void A_crew_that_goes_on_by_itself_melts_what_there_is()
    {
        using var play = Play.Ready();
        // Steel has its ore but no coke, while ten rapeseed are too few for a full batch and still
        // enough to begin one.
        var furnace = Light(play, Steel, (Ids.mineA, 100), (Coke, 0), (Rapeseed, 10), (Ids.mineC, 0));
        furnace.data.isAuto = true;
        furnace.BuildingProcess();
        // The furnace is disabled, so this only lets time pass; the call after it makes the crew
        // look for other work.
        play.Run(121);
        furnace.BuildingProcess();
        Assert.Equal(Coke, furnace.data.curProduceMat?.ID);
    }

    /// <summary>Finishing at once has taken the last of the charge.</summary>
    [Fact]
    public void What_is_done_is_brought_in_before_the_crew_begins_with_something_else()
    {
        using var play = Play.Ready();
        var furnace = Light(play, Coke, (Rapeseed, 0), (Coke, 0), (Ids.mineA, 100));
        furnace.data.isAuto = true;
        furnace.BuildingProcess();
        play.Run(121);
        // The rapeseed is there just long enough to finish the batch and is used up again by it.
        // The next call must therefore keep the finished coke in hand, although its charge is gone
        // and ore is in store.
        play.Game.wareHouse.warehouseObjDic[Rapeseed] = ADay;
        furnace.SendHavestInfoAtOnce();
        furnace.BuildingProcess();
        Assert.Equal((Coke, true), (furnace.data.curProduceMat!.ID, furnace.data.curProduceMat.inHavest));
    }

    [Fact]
    public void The_plans_reinforce_rooms_long_before_somebody_lights_the_furnace()
    {
        using var bunker = new Screens.Bunker();
        var centre = bunker.Game.researchCenter!;
        // Setting the flag directly meets the earlier condition only, so the order names 4363 as
        // the research still missing.
        centre.GetScienceData(4313)!.isActive = true;
        var order = new NewRoomOrder(Ids.smelterID);
        Assert.Equal((false, 4363), (order.IsKnown, order.MissingResearch?.ID));
        centre.ActiveScience(centre.GetScienceData(4363)!);
        Assert.Equal((true, null), (order.IsKnown, order.MissingResearch));
    }
}
