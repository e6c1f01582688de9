/*
 * Tests how TimeSystem keeps curExpenseDic, the expenses booked under numbered types. Wages accrue
 * daily, InitSettlementDataList rewrites the entries that are backed by bills, and the dictionary
 * survives saving and loading. Clock looks up the singleton at each use, so after a second game
 * has started it means that game's clock.
 */
namespace Lamplight.Game.Tests.Flow;

public class AccountTests
{
    static TimeSystem Clock => TimeSystem.Instance;

    static Play WithStaff(params int[] weeklyWages)
    {
        var play = Play.Ready();
        AdminstorManager.Instance.adminstorDataList = [.. weeklyWages.Select(wage => new ActorData { ID = 901, defWeekSalary = wage })];
        return play;
    }

    [Fact]
    public void Wages_add_up_day_by_day_until_they_are_paid()
    {
        using var play = WithStaff(70, 35, 10);
        var staff = AdminstorManager.Instance.adminstorDataList;
        Clock.DoAccountSalaryEveryDay();
        // A day earns a seventh of the weekly wage in whole coins: 70 gives 10, 35 gives 5, and 10
        // gives 1.
        Assert.Equal([10, 5, 1], staff.Select(person => person.weekSalary));
        Assert.Equal(16, Clock.curExpenseDic[3]);
        for (var day = 2; day <= 7; day++) Clock.DoAccountSalaryEveryDay();
        // Seven days of 16. The rounding isn't made up at the end of the week, so the wage of 10
        // brings only 7.
        Assert.Equal(112, Clock.curExpenseDic[3]);
        staff[0].OnPay();
        Clock.InitSettlementDataList();
        // Entry 3 is summed again from what is still owed: 0 + 35 + 7.
        Assert.Equal(42, Clock.curExpenseDic[3]);
    }

    [Fact]
    public void Bills_are_written_anew_and_bookings_without_bills_stay()
    {
        using var play = WithStaff(70);
        var tribes = play.Make<TribeSystem>();
        // Tribes that the game may already have would add to the sum expected in entry 5.
        tribes.tribeList.Clear();
        foreach (var owed in new[] { 20, 0, 5 })
        {
            var tribe = play.Make<Tribe>();
            tribe.data = new TribeData { saleMatCost = owed };
            tribes.tribeList.Add(tribe);
        }
        Clock.curExpenseDic[2] = 40;
        Clock.DoAccountByType(7, 300);
        Clock.InitSettlementDataList();
        // Entry 5 is the sum of the tribes' debts, 20 + 0 + 5. Entries 2 and 7 have no bills to be
        // rebuilt from and must not be reset.
        Assert.Equal((25, 40, 300), (Clock.curExpenseDic[5], Clock.curExpenseDic[2], Clock.curExpenseDic[7]));
    }

    [Fact]
    public void The_clock_goes_on_where_it_was_saved()
    {
        using var play = Play.Ready();
        (Clock.curDay, Clock.preDay) = (9.25f, 9);
        (Clock.manualClick, Clock.protectionWeek, Clock.zombieBattleDay) = (12, 1, 27);
        Clock.curExpenseDic[8] = 77;
        Clock.SetWeekEndAction("金币消耗", 5);
        Clock.SaveData(ArchiveInfo.Running);
        // Appends a second value for type 8 and four broken pieces to the saved text. Loading must
        // neither fail on them nor let 8_1 replace the 77.
        play.Stage.Store.Set("curExpenseKey_-1", play.Stage.Store.Text("curExpenseKey_-1") + "8_1,nonsense,_,12,");

        using var again = Play.Begin(play.Stage.Store);
        again.Stage.Step(.01f);
        Assert.Equal((9.25f, 12, 1, 27), (Clock.curDay, Clock.manualClick, Clock.protectionWeek, Clock.zombieBattleDay));
        // The week isn't set above; it fits 9 / 7 = 1.
        Assert.Equal((9, 1), (Clock.preDay, Clock.preWeek));
        // Ten entries show that the broken pieces added no keys.
        Assert.Equal((10, 77, 5), (Clock.curExpenseDic.Count, Clock.curExpenseDic[8], Clock.weekActionCount["金币消耗"]));
    }
}
