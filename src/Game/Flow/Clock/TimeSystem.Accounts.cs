namespace Lamplight.Game.Flow;

// What the bunker owes, by kind, and what has been done in this week.
public sealed partial class TimeSystem
{
    const int Wages = 3, TribeGoods = 5, LastKind = 9;
    const int AskADay = 2, Grumbles = 14, Leaves = 21; // days of wages that are owed

    /// <summary>The names of the kinds.</summary>
    public readonly Dictionary<int, string> typeDic = new()
    {
        [0] = "建筑队费用", [1] = "收割队费用", [2] = "防化采气费用", [Wages] = "管理员薪资", [4] = "冒险者薪资",
        [TribeGoods] = "势力地块材料费用", [6] = "炮台维修队", [7] = "雇佣军费用", [8] = "高利贷",
    };

    public Dictionary<int, int> curExpenseDic = []; // coins owed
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
        if (change != 0) MainUIPanel.InstanceOrNull?.ShowDebtChenge($"{Text(typeDic[kind])} {change:+0;-0}");
    }

    /// <summary>
    /// Whoever is owed a whole week says so: only some each day, or the feed would hold nothing else. Those whose notice was
    /// pushed aside ask again.
    /// </summary>
    static void TellWhoWaitsForWages()
    {
        foreach (var admin in AdminstorManager.Instance.adminstorDataList.Where(IsOwedAWeek)
            .OrderByDescending(admin => admin.weekSalary).Take(AskADay))
        {
            admin.hasShowSalaryTip = true;
            InfoTipManager.InstanceOrNull?.InsetOneInfoTip(
                new InfoTipData(string.Format(Text("wages_due"), admin.actorName, admin.weekSalary), -1, infoTipType.salaryTip)
                    { actorData = admin });
        }
    }

    static bool IsOwedAWeek(ActorData admin) => !admin.hasShowSalaryTip && DaysOwed(admin) >= 7;

    /// <summary>
    /// After two weeks without a coin somebody packs, and is named every day; after three they go, one a day, so that the
    /// others can still be paid.
    /// </summary>
    static void LoseWhoIsNeverPaid()
    {
        var unpaid = AdminstorManager.Instance.adminstorList.FindAll(admin => DaysOwed(admin.data) >= Grumbles)
            .OrderByDescending(admin => DaysOwed(admin.data)).ToList();
        var gone = unpaid.Find(admin => DaysOwed(admin.data) >= Leaves);
        gone?.LeaveUnpaid();
        foreach (var admin in unpaid.Where(admin => admin != gone).Take(AskADay))
            InfoTipManager.Remind(string.Format(Text("wages_packs"), admin.data.actorName), () => PayLate(admin));
    }

    /// <summary>Whoever has been paid since has nothing to ask for, and no contract to end.</summary>
    static void PayLate(Administrator admin)
    {
        if (admin.Exists() && admin.data.weekSalary > 0) MainUIPanel.InstanceOrNull?.ShowPayActorOrTeamWin(admin);
    }

    static int DaysOwed(ActorData admin) => admin.GetAdminDaySalary() is > 0 and var day ? admin.weekSalary / day : 0;

    public void DoAccountByType(int payType, int num)
    {
        curExpenseDic[payType] = curExpenseDic.GetValueOrDefault(payType) + num;
        ShowOwed(payType, num);
        needSave = true;
    }

    /// <summary>Adds up all bills anew. Kinds without bills keep what was booked.</summary>
    public void InitSettlementDataList()
    {
        foreach (var type in curExpenseDic.Keys.ToList())
            if (BillsOf(type).ToList() is { Count: > 0 } bills) curExpenseDic[type] = bills.Sum();
    }

    static IEnumerable<int> BillsOf(int type) => type switch
    {
        0 or 1 or 2 or 6 => ProjectTeamManager.InstanceOrNull?.BillsOf(type) ?? [],
        Wages => AdminstorManager.Instance.adminstorDataList.Select(admin => admin.weekSalary),
        TribeGoods => TribeSystem.InstanceOrNull?.tribeList.Select(tribe => tribe.data.saleMatCost).Where(bill => bill >= 1) ?? [],
        _ => [],
    };

    /// <summary>Everybody is paid in a window of their own, so the week itself asks for nothing.</summary>
    public int GetTotalExpnse() => 0;

    public void SetWeekEndAction(string actionName, int v) =>
        weekActionCount[actionName] = weekActionCount.GetValueOrDefault(actionName) + v;
}
