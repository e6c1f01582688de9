/*
 * Brings a game in its second week into a shortage of air, medicine or coins and checks what the
 * game does about it, above all where the tutorial finger points. Each test owns its Play and
 * changes stocks directly on the singletons of that game, then lets time run so that the flow can
 * react. The finger is read from GameBeginFlow, and it may be null when nothing is pointed at.
 */
namespace Lamplight.Game.Tests.Tutorial;

/// <summary>Whoever only does what the game says doesn't run out of air or medicine by it.</summary>
public class SupplyWayTests
{
    const int Herbs = 3;

    static Building Centre => GameInfo.Instance.researchCenter!;

    /// <summary>Somebody in the second week, who follows the finger.</summary>
    static Play Newly()
    {
        var play = Play.GoOnWith("week-2");
        Newcomer.Instance.plays = true;
        return play;
    }

    [Fact]
    public void Air_that_is_wasted_is_turned_down_while_there_is_some()
    {
        using var play = Newly();
        play.Game.OnSetAutoAddOxygen(.7f);
        // Air for 4.5 days at the present use. Once nothing is wasted the forecast must lie
        // between 9 and 14 days.
        play.Game.curOxygenV = 4.5f * play.Game.GetUseOxygenNumPreDay();
        play.RunUntil(() => !play.Game.WastesAir, most: 120);
        Assert.InRange(play.Game.GetOxygenLastDay(), 9, 14);
    }

    [Fact]
    public void The_finger_is_free_when_the_window_of_a_supply_is_closed()
    {
        using var play = Play.GoOnWith("week-2");
        GameBeginFlow.Instance.Object.Active = true;
        Open();
        // isEnough stays false, so the finger can't vanish below because the supply was filled up,
        // but just because the window was closed.
        GameBeginFlow.Instance.ShowRemedy(MainUIInfoShowWin.Oxygen, isEnough: () => false);
        play.Run(1);
        Assert.True(GameBeginFlow.Instance.newfinger is { IsVisible: true });
        MainUIInfoShowWin.Instance.OnExit();
        play.Run(1);
        Open();
        play.Run(1);
        Assert.False(GameBeginFlow.Instance.newfinger is { IsVisible: true });

        static void Open() => MainUIPanel.Instance.OnShowMainUnitInfo(MainUIInfoShowWin.Oxygen);
    }

    /// <summary>Potatoes have the number by which an empty line is known.</summary>
    [Fact]
    public void Whoever_reads_about_potatoes_over_a_factory_without_work_may_close_the_page()
    {
        using var play = Play.GoOnWith("week-2");
        var factory = HomeFieldManager.Instance.GetBuildingByID(Ids.foodFactoryID)!;
        factory.data.lineProcessList[0] = 1;
        FactoryPanelB.Instance.FlashData(factory);
        GameBeginFlow.Instance.ShowSource(Ids.potatoId);
        play.Run(1);
        ItemInfoWin.Instance.OnExit();
        play.Run(1);
        // Nothing is compared here: the test passes if closing the page and the second after it
        // leave no faults.
        play.HasNoFaults();
    }

    /// <summary>Also where potatoes grow: they are taken out, and the finger goes on to the herbs.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Without_medicine_the_finger_leads_to_the_herbs_for_it(bool areBedsFull)
    {
        using var play = Newly();
        var (game, home) = (play.Game, HomeFieldManager.Instance);
        // Adding the negative of what is stored brings the stock to zero, for the drug as well as
        // for the herbs it is led to.
        foreach (var thing in new[] { game.curDrugId, Herbs }) game.AddObjToWareHouse(thing, -game.GetObjStoredNum(thing), true);
        game.curDrugNum = 0;
        home.GetBuildingByID(Ids.drugFactoryID)!.SetProcess(game.curDrugId, true, 0);
        foreach (var bed in home.GetBuildingsByID(Ids.greenHouseID))
        {
            // Fills just the beds that are empty, each with a clone, so that no bed shares the row
            // of the definition table.
            if (areBedsFull) bed.data.curProduceMat ??= game.matDefData[Ids.potatoId].Clone();
            else bed.data.curProduceMat = null;
        }
        play.RunUntil(IsGrowing, most: 200);
        Assert.True(IsGrowing());

        bool IsGrowing() => home.GetBuildingsByID(Ids.greenHouseID).Exists(bed => bed.data.curProduceMat?.ID == Herbs);
    }

    /// <summary>The price is there, but with it goes the air of the next days.</summary>
    [Theory, InlineData(.5f, false), InlineData(9, true)]
    public void Nobody_is_led_to_spend_what_people_have_to_breathe(float daysLeft, bool isLedThere)
    {
        using var play = Play.GoOnWith("week-2");
        var game = play.Game;
        foreach (var part in Centre.data.UpgradeCostDic()) game.AddObjToWareHouse(part.Key, part.Value, true);
        // Set after the parts were stored, so the coins are exactly the price and paying it would
        // leave none.
        game.curCoinNum = Centre.data.UpgradeCostDic()[Ids.coinID];
        game.curOxygenV = daysLeft * game.GetUseOxygenNumPreDay();
        GameBeginFlow.Instance.ShowWay(new MissionData { type = misType.upgradeBuilding_101, conditionId = Ids.reseachCenterID, defNum = 50 });
        play.Run(2);
        // Without a finger the left side is null and the comparison false, so "not led there" also
        // covers no finger at all.
        Assert.Equal(isLedThere, GameBeginFlow.Instance.newfinger?.Target == Centre.buildingClick!.Object);
    }
}
