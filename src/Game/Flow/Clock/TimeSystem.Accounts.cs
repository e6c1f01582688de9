namespace Lamplight.Game.Flow;

// What the bunker owes, by kind, and what has been done in this week.
public sealed partial class TimeSystem
{
    const int Wages = 3, TribeGoods = 5, LastKind = 9;

    /// <summary>The kinds of pay for heroes, and for crews that mend the turret.</summary>
    public const int Adventurers = 4, Turret = 6;

    /// <summary>The names of the kinds.</summary>
    public readonly Dictionary<int, string> typeDic = new()
    {
        [0] = "建筑队费用", [1] = "收割队费用", [2] = "防化采气费用", [Wages] = "管理员薪资", [Adventurers] = "冒险者薪资",
        [TribeGoods] = "势力地块材料费用", [Turret] = "炮台维修队", [7] = "雇佣军费用", [8] = "高利贷",
    };

    public Dictionary<int, int> curExpenseDic = []; // coins owed
    public Dictionary<int, List<SettlementData>> settlementDic = []; // the bills behind them
    public Dictionary<string, int> weekActionCount = [];
    public int salesOfWeek; // of the one that has just ended

    /// <summary>Under this name a week counts the coins that customers have paid.</summary>
    public const string Takings = "售卖受益";
    public int WeekTakings => weekActionCount.GetValueOrDefault(Takings);

    /// <summary>Another day of the contract is served, and its wage owed, by everybody who runs a room.</summary>
    public void DoAccountSalaryEveryDay()
    {
        var (owed, today) = (0, 0);
        foreach (var admin in AdminstorManager.Instance.adminstorDataList)
        {
            admin.curPeriod += (int)oneDayTime;
            var wage = admin.GetAdminDaySalary();
            admin.weekSalary += wage;
            (owed, today) = (owed + admin.weekSalary, today + wage);
        }
        curExpenseDic[Wages] = owed;
        ShowOwed(Wages, today);
    }

    void ShowOwed(int kind, int change)
    {
        if (change != 0) Deeds.Tell(Deed.Owed, change, about: kind);
    }

    public void DoAccountByType(int payType, int num)
    {
        curExpenseDic[payType] = curExpenseDic.GetValueOrDefault(payType) + num;
        ShowOwed(payType, num);
        needSave = true;
    }

    /// <summary>A crew works on credit; below 0 it has been paid, or didn't do what it was to be paid for.</summary>
    public void DoAccountByTeam(ProjectTeamData team, int cost)
    {
        team.OnGetReward(cost);
        team.OnLeave();
        DoAccountByType(team.type, cost);
    }

    /// <summary>A crew has all its money, or has helped itself.</summary>
    public void CloseAccountOf(ProjectTeamData team)
    {
        DoAccountByType(team.type, -team.curExpense);
        team.OnPay();
    }

    /// <summary>Writes all bills anew. Kinds without bills keep what was booked.</summary>
    public void InitSettlementDataList()
    {
        settlementDic.Clear();
        foreach (var type in curExpenseDic.Keys.ToList())
        {
            if (BillsOf(type) is not { Count: > 0 } bills) continue;
            settlementDic[type] = bills;
            curExpenseDic[type] = bills.Where(bill => bill.isPay).Sum(bill => bill.payNum);
        }
    }

    List<SettlementData> BillsOf(int type) => type switch
    {
        0 or 1 or 2 or Turret => ProjectTeamManager.InstanceOrNull?.GetSettlementDataList(type) ?? [],
        Wages => AdminstorManager.Instance.adminstorDataList.ConvertAll(admin => new SettlementData(admin)),
        TribeGoods => TribeSystem.InstanceOrNull?.tribeList.ConvertAll(tribe => new SettlementData(tribe)).FindAll(bill => bill.payNum >= 1) ?? [],
        Adventurers => [new SettlementData(type, Payday.UnpaidHeroes.Sum(hero => hero.data.weekSalary))],
        7 or 8 or 9 when curExpenseDic[type] >= 1 => [new SettlementData(type, curExpenseDic[type])],
        _ => [],
    };

    /// <summary>"Managers' wages 1500, turret repairs 1800", as it stands today.</summary>
    public string OwedByKind()
    {
        InitSettlementDataList();
        return string.Join(Text("，"), settlementDic.Keys.Where(kind => curExpenseDic[kind] > 0 && typeDic.ContainsKey(kind))
            .Select(kind => $"{Text(typeDic[kind])} {Short(curExpenseDic[kind])}"));
    }

    /// <summary>What to have ready.</summary>
    public int GetTotalExpnse() => Payday.Bill;

    static readonly DeedTable<string> Counters = new()
    {
        { Deed.TookIn, Takings },
        { Deed.SpentCoins, "金币消耗" },
        { Deed.SpentWater, "钻石消耗" },
        { Deed.SpedUp, "加速次数" },
        { Deed.HarvestedAtOnce, "种植分拣立即完成" },
    };

    internal void Hear(Deed deed, int num)
    {
        foreach (var counter in Counters.Read(deed)) SetWeekEndAction(counter, num);
    }

    public void SetWeekEndAction(string actionName, int v) =>
        weekActionCount[actionName] = weekActionCount.GetValueOrDefault(actionName) + v;
}
