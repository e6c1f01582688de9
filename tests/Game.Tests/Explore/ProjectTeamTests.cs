/*
 * Checks the bookkeeping of ProjectTeamData: stamina, upgrade prices, back pay, shared rewards and
 * what a team sends home. The first four tests work on bare objects. The last two start a game
 * through Play.Ready first, because they go through crew, clock and warehouse singletons.
 */
namespace Lamplight.Game.Tests.Explore;

public class ProjectTeamTests
{
    /// <summary>
    /// The rows fit 50 * ((seconds + 1) / 300 + 1) in whole numbers, with 100 as the least: 598
    /// gives 100, 599 gives 150, and 11699 reaches 2000, a full team's stamina.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(598, 100)]
    [InlineData(599, 150)]
    [InlineData(899, 200)]
    [InlineData(3600, 650)]
    [InlineData(11698, 1950)]
    [InlineData(11699, 2000)]
    public void Long_jobs_tire_a_crew(int seconds, int stamina) =>
        Assert.Equal(stamina, ProjectTeamData.GetCrewTireByWorkTime(seconds));

    [Fact]
    public void Work_tires_and_teaches()
    {
        var team = new ProjectTeamData();
        team.ChengePhysical(-100);
        Assert.Equal((1900f, 5f), (team.physicalV, team.exp));
        // 1900 + 500 would be 2400, but stamina stops at 2000.
        team.ChengePhysical(500);
        Assert.Equal(2000, team.physicalV);

        Assert.False(team.InWork);
        team.state = ActionState.patrol;
        Assert.True(team.InWork);
        team.OnIdle();
        Assert.False(team.InWork);
    }

    [Fact]
    public void Attributes_are_priced_by_their_own_level()
    {
        var team = new ProjectTeamData
        {
            stepAttack = 2, stepHp = 9, attackLv = 1, gatherLV = 2, hpLv = 3,
            baseCost = 10, stepCost = 5, baseBCost = 1, stepBCost = 1,
        };
        // The list holds 15 and 9, which are priced below by gatherLV and hpLv.
        Assert.Equal([0, 15, 9], team.GetUpgradeAttrList());
        // With true the price is baseCost + stepCost * level, so 15 costs 10 + 5 * 2 = 20. With
        // false the baseBCost pair is used: 1 + 1 * 3 = 4. The unlisted 77 falls back to attackLv:
        // 10 + 5 * 1 = 15.
        Assert.Equal((20, 4, 15), (team.GetUpgradeCost(15, true), team.GetUpgradeCost(9, false), team.GetUpgradeCost(77, true)));
    }

    /// <summary>
    /// Half is added per missed payday up to four; nine still give 2.
    /// </summary>
    [Theory, InlineData(0, 0), InlineData(1, .5f), InlineData(2, 1), InlineData(3, 1.5f), InlineData(4, 2), InlineData(9, 2)]
    public void Paydays_without_pay_have_their_price(int missed, float surcharge) =>
        Assert.Equal(surcharge, new ProjectTeamData { debitNum = missed }.GetBackPayRate());

    [Fact]
    public void A_reward_is_shared_by_those_who_are_there()
    {
        using var play = Play.Ready();
        AdminstorManager.Instance.crewDataList = [new(484) { dateStamp = 1 }, new(484) { dateStamp = 2 }];
        // Stamp 3 has no crew member. A sum of 6 fits 10 / 3 = 3 whole coins for the two who
        // exist.
        var team = new ProjectTeamData { actorDateStampList = [1, 2, 3] };
        team.OnGetReward(10);
        team.OnLeave();
        Assert.Equal((6, 6), (team.GetTotalSalary(), team.curExpense));
        // Paying clears the salary owed, while curExpense keeps the 6.
        team.OnPayInHome();
        Assert.Equal((0, 6), (team.GetTotalSalary(), team.curExpense));
    }

    [Fact]
    public void Soldiers_send_home_what_they_find_while_supplies_last()
    {
        using var play = Play.Ready();
        var game = play.Game;
        (TimeSystem.Instance.oneDayTime, TimeSystem.Instance.curDay) = (600, 0.1f);
        var team = new ProjectTeamData { soldierId = 1700, gatherLV = 2, outputId = 22, misType = 16 };
        team.actorDateStampList = [1, 2, 3, 4, 5];
        Assert.Equal((48f, 7), (team.GetOutputForExplore(-1), team.GetUsedNum(-1)));
        game.AddObjToWareHouse(1083, 3, true);

        // 150 of a day's 600 seconds deliver nothing yet but still count: the next call brings 24,
        // half of the daily 48, and uses two of the three supplies.
        team.GetOutput(150);
        Assert.Equal(0, game.GetObjStoredNum(22));
        team.GetOutput(150);
        Assert.Equal((24, 1), (game.GetObjStoredNum(22), game.GetObjStoredNum(1083)));

        TimeSystem.Instance.curDay = 0.6f; // nothing comes at night
        team.GetOutput(600);
        Assert.Equal(24, game.GetObjStoredNum(22));
    }
}
