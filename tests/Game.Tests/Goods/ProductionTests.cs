/*
 * Tests what a factory makes from its materials, at what speed and when it has to stop, both while
 * watched and for time spent away. Most tests use one potato factory whose own updates are off,
 * and drive it by single ticks or by a stretch of absence. They then compare finished goods with
 * the potatoes left. A piece takes its materials when it begins, so a potato missing from the
 * store may be on the line and not yet in the goods.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>Lines of factories: speed, plans, materials, locks and the gas they leave.</summary>
public class ProductionTests
{
    /// <summary>A potato factory that ticks only when it is told to.</summary>
    static Building Factory(Play play, int item = 1000, int potatoes = 100)
    {
        var factory = play.Build<Building>(102);
        factory.LoadCurData();
        factory.Enabled = false;
        // The store is emptied and filled before the line is set, because setting it takes the
        // first potato at once: 100 become 99. With item 0 the line stays empty.
        play.Game.wareHouse.warehouseObjDic.Clear();
        play.Game.AddObjToWareHouse(1, potatoes, true);
        if (item > 0) factory.SetProcess(item, true, 0);
        return factory;
    }

    static void Tick(Building factory, int times)
    {
        for (var i = 0; i < times; i++) factory.FactoryWorkProcess();
    }

    /// <summary>
    /// At a level rate of 50, level 4 gives 1 + 4 * 0.5 = 3. Enhancement and speed-up together
    /// multiply that by 2.8 to 8.4, and the storm halves a plain 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, Disaster.fine, 1)]
    [InlineData(4, 0, false, Disaster.fine, 3)]
    [InlineData(4, 2, true, Disaster.fine, 8.4f)]
    [InlineData(0, 0, false, Disaster.inSGS, 0.5f)]
    public void Level_speed_up_enhancement_and_storms_decide_the_speed(int level, int enhancement, bool isFast, Disaster weather, float speed)
    {
        using var play = Play.Ready();
        var factory = Factory(play, item: 0);
        play.Make<HomeWeatherManager>().curDisaster = new DisasterData { disaster = weather };
        (factory.data.level, factory.data.strongTypeA, factory.data.isMulSpeed) = (level, enhancement, isFast);
        factory.data.levelRate = 50;
        Assert.Equal(speed, factory.GetCurEffectV(), 0.001f);
    }

    [Fact]
    public void Staff_at_work_helps_and_who_knows_the_goods_helps_more()
    {
        using var play = Play.Ready();
        var factory = Factory(play);
        var cook = play.Make<Administrator>();
        (cook.data.produceV, cook.data.objA, cook.data.effRate, cook.actionState, cook.mBuilding) = (9, 1000, 15, ActionState.inAdmin, factory);
        factory.actorList.Add(cook);
        // A low rest value takes away the 30, while the 15 from the cook's own rate stays.
        Assert.Equal(100 + 30 + 15, factory.GetCurActorEfficient());
        cook.data.curRestV = 5;
        Assert.Equal(100 + 15, factory.GetCurActorEfficient());
    }

    /// <summary>
    /// Sixty ticks are enough for 12 pieces, so any smaller number shows that the plan or the
    /// potatoes ended the work. The line keeps its item even then.
    /// </summary>
    [Theory]
    [InlineData(-1, 100, 12)] // without end
    [InlineData(2, 100, 2)] // the running piece and one more
    [InlineData(0, 100, 1)]
    [InlineData(-1, 4, 4)] // until the potatoes are gone
    public void A_line_makes_what_plan_and_materials_allow(int plan, int potatoes, int made)
    {
        using var play = Play.Ready();
        var factory = Factory(play, potatoes: potatoes);
        factory.processPlanList[0] = plan;
        Tick(factory, 60);
        Assert.Equal((made, 1000), (play.Game.GetObjStoredNum(1000), factory.data.lineProcessList[0]));
        Assert.Equal(made < 10, factory.GetProduceNumOneDay(0) == 0); // whoever is done doesn't say how many a day
    }

    [Fact]
    public void What_a_further_line_lacks_does_not_stop_the_first()
    {
        using var play = Play.Ready();
        var factory = Factory(play);
        factory.ActiveProcess(1);
        Tick(factory, 2);
        var pace = factory.GetProduceNumOneDay(0);
        // The second line now lacks a material; the pace of the first must stay as measured
        // before.
        factory.SetProcess(1001, true, 1); // no rapeseed
        Assert.Equal((pace, true), (factory.GetProduceNumOneDay(0), factory.LineLacksMaterials(1)));
        factory.GetLeaveLineGoods(1, 500);
        Assert.Equal((pace, false), (factory.GetProduceNumOneDay(0), factory.LineLacksMaterials(0)));
    }

    [Fact]
    public void A_finished_piece_waits_until_it_fits_into_the_store()
    {
        using var play = Play.Ready();
        var factory = Factory(play);
        var most = play.Game.GetMaxStoreNumByObjId(1000, false);
        // With the store full, the first piece is finished but cannot leave. It has used one
        // potato and no second piece begins, hence 99, and finishing by hand is refused as well.
        play.Game.AddObjToWareHouse(1000, most, true);
        Tick(factory, 60);
        Assert.Equal((true, most, 99), (factory.LacksRoom, play.Game.GetObjStoredNum(1000), play.Game.GetObjStoredNum(1)));
        Assert.False(factory.FinishNow());

        play.Game.SubObjFormWareHouse(1000, 1);
        // One free place lets the waiting piece in, and the next begins in the same tick, which
        // takes the second potato.
        Tick(factory, 1);
        Assert.Equal((false, most, 98), (factory.LacksRoom, play.Game.GetObjStoredNum(1000), play.Game.GetObjStoredNum(1)));
    }

    [Fact]
    public void Nothing_is_faster_than_three_seconds()
    {
        using var play = Play.Ready();
        var factory = Factory(play);
        // A level this high would push the cycle far below the limit, so the 3 can only come from
        // the lower bound.
        factory.data.level = 1000;
        Tick(factory, 1);
        Assert.Equal(3, factory.processDataDic[0]!.GetDefCycleByFactory());
    }

    [Fact]
    public void Only_a_piece_that_was_begun_gives_its_materials_back()
    {
        using var play = Play.Ready();
        var factory = Factory(play, item: 1001); // two potatoes and a handful of rapeseed, which is missing
        // Production never began for want of rapeseed, so no potatoes were taken and none may be
        // given back.
        factory.BackProduceMat();
        factory.SetProcess(0, false, 0);
        Assert.Equal(100, play.Game.GetObjStoredNum(1));

        factory.SetProcess(1000, true, 0);
        Assert.Equal(99, play.Game.GetObjStoredNum(1));
        factory.BackProduceMat();
        // The second call must add nothing: 99 + 1 = 100, not 101.
        factory.BackProduceMat();
        Assert.Equal(100, play.Game.GetObjStoredNum(1));
        Assert.Contains(play.Said, said => said.StartsWith("waringLine"));
    }

    [Fact]
    public void A_plan_is_kept_also_while_the_player_is_away()
    {
        using var play = Play.Ready();
        var factory = Factory(play);
        factory.processPlanList[0] = 5;
        // At 6 seconds a piece and half counted, 600 seconds would allow 50; the plan of 5 has to
        // stop it sooner.
        factory.LeaveOutputProduce(600);
        Tick(factory, 1); // puts the last one into the store
        Assert.Equal((5, 95), (play.Game.GetObjStoredNum(1000), play.Game.GetObjStoredNum(1)));
    }

    [Fact]
    public void Time_away_counts_half_and_takes_its_materials()
    {
        using var play = Play.Ready();
        var factory = Factory(play, potatoes: 60);
        factory.LeaveOutputProduce(600); // 6 seconds a piece
        // 600 / 6 is 100 pieces, halved to 50. Of 60 potatoes 50 are used and one lies on the
        // line, which leaves 9.
        Assert.Equal((50, 9), (play.Game.GetObjStoredNum(1000), play.Game.GetObjStoredNum(1)));
        factory.LeaveOutputProduce(600);
        // Now the potatoes are the limit: 59 pieces are stored and the sixtieth is still in work.
        Assert.Equal((59, 0), (play.Game.GetObjStoredNum(1000), play.Game.GetObjStoredNum(1)));
    }

    [Fact]
    public void A_speed_up_runs_out_while_the_player_is_away()
    {
        using var play = Play.Ready();
        var factory = Factory(play, potatoes: 1000);
        factory.SetMulSpeed(false);
        // Leaves 300 seconds of the speed-up. They give 100 pieces at double speed, the other 300
        // give 50, and half of 150 is 75.
        factory.data.mulSpeedDate = factory.GetMulSpeedTimeRange() - 300;
        var before = play.Game.GetObjStoredNum(1000);
        // The catching up runs in steps, so the game needs a moment before the result can be read.
        factory.Run(factory.DoLevaeOutputProduce(600)); // 6 seconds a piece, and half of them for the time away
        play.Run(0.5f);
        Assert.Equal((false, 75), (factory.data.isMulSpeed, play.Game.GetObjStoredNum(1000) - before));
    }

    [Fact]
    public void A_crew_clears_the_gas_once()
    {
        using var play = Play.Ready();
        var factory = Factory(play, item: 0);
        play.Run(10);
        // The crew is tied to the factory by its date stamp.
        var crew = new ProjectTeamData { workBuildingDataStamp = factory.data.dateStamp };
        factory.data.wastesGasV = 2000;
        factory.OnCleanWaste(crew);
        Assert.Equal(889, factory.data.wastesGasV);
        // One stroke took 1111 of 2000; however many follow, the gas stops at 0 and does not go
        // below.
        for (var stroke = 0; stroke < 90; stroke++) factory.OnCleanWaste(crew); // many hands
        Assert.Equal(0, factory.data.wastesGasV);
        factory.data.wastesGasV = 300;
        // After a pause of 31 seconds the same crew can clear new gas.
        play.Run(31);
        factory.OnCleanWaste(crew);
        Assert.Equal(0, factory.data.wastesGasV);
    }
}
