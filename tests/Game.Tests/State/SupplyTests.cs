/*
 * Checks what a bunker uses up and stores: air, food, medicine and coins. Most tests set a ration
 * through one of the OnSetAutoAdd methods, then either read the forecast for a day or let seconds
 * pass and look at the stock. The forecasts are a rate for each second times the length of the
 * day, so Bunker fixes that length. The last test checks that the stocks and the people stand
 * still while the map is open.
 */
namespace Lamplight.Game.Tests.State;

public class SupplyTests
{
    /// <summary>
    /// Seconds in a day; the expected figures below are a rate for one second times this.
    /// </summary>
    const int Day = 600;

    /// <summary>A research centre of the first level, three more rooms, three residents.</summary>
    static Play Bunker()
    {
        var play = Play.Ready();
        play.Build<ResearchCenter>(101).data.level = 1;
        for (var room = 0; room < 3; room++) play.Build<Building>(102);
        TimeSystem.Instance.oneDayTime = Day;
        return play;
    }

    [Theory]
    [InlineData(1, 2.5f)]
    [InlineData(0.7f, 1.3f)]
    [InlineData(0.5f, 0.5f)]
    public void Everybody_breathes_as_deeply_as_the_player_allows(float set, float rate)
    {
        using var play = Bunker();
        var game = play.Game;
        // Three people at 2 each need 6 a second, so a setting of 1 with its rate of 2.5 makes 6 *
        // 2.5 * 600 = 9000 a day.
        for (var i = 0; i < 3; i++) AdminstorManager.Instance.adminstorDataList.Add(new ActorData(902) { oxygenPoint = 2 });
        game.OnSetAutoAddOxygen(set);
        Assert.Equal(6 * rate * Day, game.GetUseOxygenNumPreDay(), 2);
        // With no air left the setting no longer matters: the rate falls to 0.1, which is 360 a
        // day.
        game.curOxygenV = 0;
        Assert.Equal(6 * 0.1f * Day, game.GetUseOxygenNumPreDay(), 2);
    }

    [Fact]
    public void Dirt_costs_medicine_as_far_as_the_player_has_it_cleaned()
    {
        using var play = Play.Ready();
        var costs = new List<float>();
        foreach (var set in new[] { .7f, .35f })
        {
            play.Game.OnSetAutoAddHygienicRate(set);
            // Filled up again for each round, so both settings start from the same stock and the
            // ratio of the costs is the ratio of the settings, .7 / .35 = 2.
            play.Game.curDrugNum = 10;
            play.Game.AddDirtyV(300);
            costs.Add(10 - play.Game.curDrugNum);
        }
        Assert.Equal(2, costs[0] / costs[1], .01f);
    }

    [Fact]
    public void Nobody_suffocates_beside_a_full_purse()
    {
        using var play = Bunker();
        (play.Game.curOxygenV, play.Game.curCoinNum) = (0, 50);
        play.Run(3);
        Assert.Equal(50, play.Game.curCoinNum); // nobody has learnt yet what air is worth
        // Air is bought by itself once this lesson step is active. The 50 coins then turn into
        // 5000 of air, 100 for each coin.
        play.Make<GameBeginFlow>().ActiveStepByOutside(flowStep.oxygenAdd);
        play.Run(3);
        Assert.Equal((5000f, 0), (play.Game.curOxygenV, play.Game.curCoinNum));
    }

    [Fact]
    public void Stores_grow_with_rooms_and_research()
    {
        using var play = Bunker();
        var game = play.Game;
        // The result is dropped; the call is made so that maxOxygenCapacity is worked out before
        // it is read, and again after the research has changed.
        game.GetOxygenLastRate();
        Assert.Equal((1300000, 40, 40), (game.maxOxygenCapacity, game.GetMaxFoodStoriedV(), game.GetMaxDrugStoriedV()));
        // Together the two entries lift the room for air by 400000 and for food from 40 to 80,
        // while medicine stays at 40.
        game.researchCenter!.data.scienceDataList = [new() { type = 120, curStep = 1 }, new() { type = 121, forItemId = 1000, curStep = 2 }];
        game.GetOxygenLastRate();
        Assert.Equal((1700000, 80, 40), (game.maxOxygenCapacity, game.GetMaxFoodStoriedV(), game.GetMaxDrugStoriedV()));
    }

    [Fact]
    public void Hygiene_costs_drugs_each_second()
    {
        using var play = Bunker();
        var game = play.Game;
        (game.curDrugId, game.curDrugNum) = (1080, 50);
        game.itemDefData[1080].drugPoint = 0; // counts as 100
        game.OnSetAutoAddHygienicRate(0.5f);
        Assert.Equal(0.15f * Day, game.GetUseDrugNumPreDay(), 3);
        game.OnSetAutoAddHygienicRate(1);
        // About 1.6975 * 30 / 100 = 0.509 a second, or 305.5 a day, so doubling the setting from
        // 0.5 more than triples the cost.
        Assert.Equal((0.7f + MathF.Sin(1.5f)) * 30 * Day / 100, game.GetUseDrugNumPreDay(), 3);
        game.OnSetAutoAddHygienicRate(0);
        Assert.Equal(0, game.data.autoSetedDrugRateV);

        game.OnSetAutoAddHygienicRate(0.5f);
        play.Run(10);
        // Ten seconds at 0.15 each would leave 48.5; the range allows for 8 to 10.5 seconds'
        // worth, as the start and end of the run may not fall on a whole second.
        Assert.InRange(game.curDrugNum, 50 - 10.5f * 0.15f, 50 - 8 * 0.15f);
    }

    [Fact]
    public void People_are_fed_while_there_is_food_in_the_store()
    {
        using var play = Play.Ready();
        var game = play.Game;
        game.AddObjToWareHouse(1000, 2, true);
        game.OnSetAutoAddFoodRate(0.7f);
        play.Run(2);
        Assert.Equal(0.7f, game.GetFoodRate());
        for (var i = 0; i < 3; i++) game.SubFood(1.5f); // one portion at a time, the rest waits
        Assert.Equal(0, game.GetObjStoredNum(1000));
        play.Run(2);
        // The setting is still 0.7, but with an empty store the rate in force drops to 0.01 and
        // people tire twice as fast.
        Assert.Equal((0.01f, 2f), (game.GetFoodRate(), game.GetTireDownRateByFood(true)));
    }

    [Fact]
    public void Chosen_food_fills_by_its_worth_and_gives_way_to_the_usual_when_it_is_gone()
    {
        using var play = Play.Ready();
        var game = play.Game;
        game.AddObjToWareHouse(Ids.foodId, 5, true);
        game.AddObjToWareHouse(Ids.ChocolateID, 1, true);
        // Read back rather than assumed, since the number stored need not be the number passed in.
        var (cakes, bars) = (game.GetObjStoredNum(Ids.foodId), game.GetObjStoredNum(Ids.ChocolateID));
        game.curFoodId = Ids.ChocolateID;
        // Three portions for each bar still leave one bar, so a bar feeds for more than one
        // portion, and the usual food is not touched meanwhile.
        for (var meal = 0; meal < 3 * bars; meal++) game.SubFood(1);
        Assert.Equal((cakes, 1), (game.GetObjStoredNum(Ids.foodId), game.GetObjStoredNum(Ids.ChocolateID)));
        // A tenth of a portion is enough to use up the last bar, and at that moment the choice
        // falls back to the usual food.
        game.SubFood(.1f);
        Assert.Equal((0, Ids.foodId), (game.GetObjStoredNum(Ids.ChocolateID), game.curFoodId));
        game.SubFood(1);
        Assert.Equal(cakes - 1, game.GetObjStoredNum(Ids.foodId));
    }

    /// <summary>The setting of a new game changes nothing; more helps and costs more, less saves and harms.</summary>
    [Theory]
    [InlineData(0.7f, 0)]
    [InlineData(1, 1)]
    [InlineData(0.5f, -1)]
    public void Rations_cost_and_do_what_their_windows_say(float set, int better)
    {
        using var play = Bunker();
        var game = play.Game;
        var lessons = play.Make<GameBeginFlow>();
        // Both steps are made active before the first figures are read, so that they are the same
        // before and after the setting changes.
        lessons.ActiveStepByOutside(flowStep.drugAdd);
        lessons.ActiveStepByOutside(flowStep.foodAdd);
        (game.curFoodNum, game.curDrugNum) = (50, 50);
        AdminstorManager.Instance.adminstorList.Add(play.Make<Administrator>());
        AdminstorManager.Instance.adminstorList[0].data = new ActorData(902) { foodPoint = 100 };
        // Taken at the setting of a new game; the row with 0.7 expects no difference at all, so
        // that must be the setting here.
        var (meals, drugs) = (game.GetUseFoodNumPreDay(), game.GetUseDrugNumPreDay());
        game.OnSetAutoAddFoodRate(set);
        game.OnSetAutoAddHygienicRate(set);
        // Each entry is turned round so that plus means more generous: more used, less tiredness,
        // less illness, better work. Sign gives 0 for exact equality alone, so at 0.7 the four
        // rates must be exactly 1.
        int[] signs =
        [
            Math.Sign(game.GetUseFoodNumPreDay() - meals), Math.Sign(game.GetUseDrugNumPreDay() - drugs),
            Math.Sign(1 - game.GetTireDownRateByFood(true)), Math.Sign(game.GetTireDownRateByFood(false) - 1),
            Math.Sign(1 - game.GetIllRateByDrug()), Math.Sign(game.GetpRateByDrug() - 1),
        ];
        Assert.All(signs, sign => Assert.Equal(better, sign));
    }

    [Fact]
    public void Nobody_using_any_means_enough_for_a_long_time()
    {
        using var play = Play.Ready();
        var game = play.Game;
        game.curDrugNum = float.MaxValue;
        // With nobody using anything the division has no sensible result, so each forecast ends at
        // a fixed top: 999 for air and medicine, 10 for food.
        Assert.Equal((999f, 10f, 999f), (game.GetOxygenLastDay(), game.GetFoodLastDay(), game.GetDrugLastDay()));
    }

    [Fact]
    public void While_the_player_is_out_the_bunker_rests_with_the_clock()
    {
        using var play = Play.GoOnWith("week-6");
        var game = play.Game;
        // One flat list of everything that should rest. The day, air, medicine and food must stay
        // the first four, because the end of the test takes them by position.
        float[] Household() =>
        [
            TimeSystem.Instance.curDay, game.curOxygenV, game.curDrugNum, game.GetObjStoredNum(Ids.foodId), game.powerStation!.GetCurCapcity(),
            .. HomeFieldManager.Instance.GetAllBuilding().SelectMany(room => room.data.lineProcessList).Select(made => (float)made),
            .. AdminstorManager.Instance.adminstorList.SelectMany(person =>
                new[] { person.data.oxyenFelling, person.data.foodFelling, person.data.workedTime, person.data.physicalV }),
            .. HomeFieldManager.Instance.GetAllBuildingByType(Ids.trainRoomID).SelectMany(house => house.teamList).Select(crew => crew.physicalV),
        ];
        // The open map is what counts as being out; closing it with OnExit sets the bunker going
        // again.
        MapWin.Instance.FlashData();
        var left = Household();
        play.Run(120);
        // Compared without tolerance: not even a fraction of a second may leak into the stocks or
        // the people.
        Assert.Equal(left, Household());
        MapWin.Instance.OnExit();
        play.Run(30);
        // The first four alone must have moved after half a minute; the rest may rightly stand
        // still.
        Assert.All(left.Zip(Household()).Take(4), kept => Assert.NotEqual(kept.First, kept.Second));
    }
}
