/*
 * Follows a crop from planting through growth and harvest to replanting, saving and the loss of
 * its crew. Most tests start from one planted bed whose own updates are switched off, so that it
 * grows only when they call its process step or tell it to catch up on time away. Results are read
 * from the potatoes in the store. The last test instead loads a saved game twice, to see that work
 * done during an absence reaches the missions.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>From planting to harvest.</summary>
public class GreenhouseTests
{
    const int Potatoes = 1;

    static (Greenhouse House, ProjectTeamData Crew) Plant(Play play)
    {
        play.Find<TimeSystem>().oneDayTime = 600;
        var house = play.Build<Greenhouse>(Ids.greenHouseID);
        var crew = new ProjectTeamData { dateStamp = 7, misType = 10, actorDateStampList = [70] };
        house.workTeamList.Add(crew);
        var crop = play.Game.matDefData[Potatoes].Clone();
        // The batch size is changed on the crop after it was handed over, so this relies on the
        // house keeping that very object. The stock is emptied last, and whatever is counted later
        // has grown here.
        house.BeginProduce(crop, crew);
        (crop.batchNum, house.Enabled) = (50, false);
        play.Game.wareHouse.warehouseObjDic[Potatoes] = 0;
        return (house, crew);
    }

    static int Stock(Play play) => play.Game.GetObjStoredNum(Potatoes);

    [Theory]
    [InlineData(Disaster.fine, 12, 0), InlineData(Disaster.fine, 13, 1), InlineData(Disaster.fine, 600, 49)]
    [InlineData(Disaster.inRain, 600, 99), InlineData(Disaster.inDry, 600, 24)]
    public void A_day_yields_one_batch_and_rain_doubles_it(Disaster weather, int seconds, int pieces)
    {
        using var play = Play.Ready();
        play.Make<HomeWeatherManager>().curDisaster = new DisasterData { disaster = weather };
        var (house, _) = Plant(play);
        for (var second = 0; second < seconds; second++) house.BuildingProcess();
        Assert.InRange(Stock(play), pieces, pieces + 1);
    }

    [Theory]
    [InlineData(false, 2000, false), InlineData(true, 2000, true), InlineData(true, 40, false)]
    public void After_the_harvest_a_rested_crew_plants_again_if_it_shall(bool again, float stamina, bool grows)
    {
        using var play = Play.Ready();
        var (house, crew) = Plant(play);
        (house.data.isAuto, crew.physicalV) = (again, stamina);
        // The order matters: the whole batch goes into the store, the next step marks the crop as
        // in harvest, and only then does the crew finish it.
        house.SendHavestInfoAtOnce();
        Assert.Equal((50, 2), (Stock(play), house.GrowStep));
        house.BuildingProcess();
        Assert.True(house.data.curProduceMat!.inHavest);
        house.OnHavereest(crew);
        // A crew too tired to plant leaves the bed empty and also switches the automatic
        // replanting off.
        Assert.Equal((grows, grows), (house.data.curProduceMat != null, house.data.isAuto));
        Assert.Equal(grows ? 0 : -1, house.GrowStep);
        Assert.Equal(50, Stock(play)); // the harvest itself brings nothing more
    }

    [Fact]
    public void The_crop_is_saved_and_lost_only_with_its_crew()
    {
        using var store = new Store();
        using var play = Play.Ready(store);
        var (house, crew) = Plant(play);
        house.SaveCurData(ArchiveInfo.Running);
        // Empty data before loading proves that the crop comes from the save and not from memory.
        house.data = new BuildingData();
        house.LoadCurData();
        Assert.Equal((Potatoes, 7), (house.data.curProduceMat!.ID, house.data.curProduceMat.curTeamDataStamp));
        // At 12 seconds a piece, 120 seconds are worth 10; the upper bound leaves room for about
        // twice that.
        house.LeaveOutputProduce(120);
        Assert.InRange(Stock(play), 10, 21);
        house.BuildingProcess();
        Assert.Null(house.data.curProduceMat);

        house.BeginProduce(play.Game.matDefData[Potatoes].Clone(), crew);
        house.BuildingProcess();
        Assert.NotNull(house.data.curProduceMat);
        crew.actorDateStampList.Clear(); // the last of them has left the bunker
        house.BuildingProcess();
        Assert.Null(house.data.curProduceMat);

        crew.workBuilding = house;
        var next = new ProjectTeamData { dateStamp = 8, misType = 10, actorDateStampList = [71], workBuilding = house };
        house.OnAddWorkTeam(next);
        // Adding the same crew again must not list it twice.
        house.OnAddWorkTeam(next);
        Assert.Equal([next], house.workTeamList); // or those who have left would be told to plant again
    }

    [Fact]
    public void What_grew_and_was_made_while_the_player_was_away_counts_for_missions()
    {
        const int harvest = 408;
        using var before = Play.GoOnWith("week-2");
        Missions.Instance.weekMissionList = [before.Game.misDefData[harvest].Clone()];
        var heap = HomeFieldManager.Instance.GetBuildingsByID(Ids.scrapFactoyID).First(room => room.data.curProduceMat != null);
        heap.data.curProduceMat = before.Game.matDefData[Ids.mineA].Clone();
        // The count is taken now because the second game replaces the missions that the helper
        // reads.
        var made = Made();
        before.Stage.Clock.SetCalendar(new DateTime(2027, 3, 1, 6, 0, 0));
        before.Archive.SaveCurArchive(1000);
        TimeAway.Note(before.Stage, 300);
        before.Stage.Store.Delete("leaveGranted"); // the clock was set back, and nothing is granted twice
        using var play = Play.InBunker(before.Stage.Store, slot: 1000);
        play.Run(3);
        Assert.True(Missions.Instance.weekMissionList.Single().IsFinished());
        Assert.True(Made() > made + 50, $"{made} pieces before, {Made()} after five hours");

        static int Made() => Missions.Instance.mainActiveMisList.FindLast(running => running.type == misType.createGoods)!.curNum;
    }
}
