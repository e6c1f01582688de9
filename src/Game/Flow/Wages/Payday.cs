namespace Lamplight.Game.Flow;

/// <summary>
/// Monday is payday: one notice for everybody, and one window after the other. The display says from Friday on what it will
/// cost. A manager who got nothing asks again each morning, packs after two weeks and leaves after three. Crews that have worked
/// on credit come once a week.
/// </summary>
public static partial class Payday
{
    const int Week = 7, Friday = 4;
    const int Grumbles = 14, Leaves = 21; // days of wages that are owed
    const int NamedADay = 2;

    static List<Administrator> Staff => AdminstorManager.Instance.adminstorList;
    static int Today => (int)TimeSystem.Instance.curDay % Week;

    /// <summary>Who stands in the queue, those with most to get first.</summary>
    public static List<Administrator> Waiting =>
        [.. Staff.Where(admin => admin.data.hasShowSalaryTip).OrderByDescending(admin => admin.data.weekSalary)];

    public static int WagesOfAWeek => Staff.Sum(admin => Week * admin.data.GetAdminDaySalary());

    /// <summary>
    /// What crews, heroes and neighbours are owed, and what the managers in the queue want; without one, and from Friday on, what
    /// Monday will cost.
    /// </summary>
    public static int Bill => Creditors.Sum(crew => crew.curExpense) + UnpaidHeroes.Sum(hero => hero.data.weekSalary)
        + UnpaidNeighbours.Sum(tribe => tribe.data.saleMatCost) + Wages;

    /// <summary>They have brought what their land gives, and send nothing more before it is paid.</summary>
    static List<Tribe> UnpaidNeighbours => TribeSystem.InstanceOrNull?.tribeList.FindAll(tribe => tribe.data.saleMatCost > 0) ?? [];

    static int Wages => Waiting.Sum(admin => admin.data.weekSalary) is > 0 and var due ? due
        : Today < Friday ? 0
        : Staff.Sum(admin => admin.data.weekSalary + (Week - Today) * admin.data.GetAdminDaySalary());

    /// <summary>What the notice says; nothing once everybody has been seen.</summary>
    public static string? Notice => (Waiting, WaitingCrews) switch
    {
        ([], []) => null,
        ([{ data: { weekSalary: < 1 } content }], []) => string.Format(Text("wages_talk"), content.actorName),
        ([{ data: var only }], []) => string.Format(Text("wages_due"), only.actorName, only.weekSalary),
        ([], [var crew]) => string.Format(Text("wages_due"), Text(crew.teamName), crew.curExpense),
        var (staff, crews) => string.Format(Text("wages_due_all"), staff.Count + crews.Sum(crew => crew.actorDateStampList.Count),
            staff.Sum(admin => admin.data.weekSalary) + crews.Sum(crew => crew.curExpense)),
    };

    /// <summary>Each morning. On most of them nobody has anything to ask for.</summary>
    public static void Call()
    {
        foreach (var admin in Staff.Where(admin => IsDue(admin.data))) admin.data.hasShowSalaryTip = true;
        if (Today == 0) CallCrews();
        UnpaidHeroes.ForEach(Remind);
        Tell();
    }

    /// <summary>Also after loading: then those who waited still do.</summary>
    public static void Tell()
    {
        if (InfoTipManager.InstanceOrNull is not { } feed || feed.infoList.Exists(notice => notice.data?.type == infoTipType.salaryTip)) return;
        if (Notice is { } words)
            feed.InsetOneInfoTip(new InfoTipData(words, -1, infoTipType.salaryTip) { staysPut = true })?.ShowWayTo(Open, isReadOnce: false);
    }

    /// <summary>Owed something since Monday or before. Whoever once came for board and glory wants more when the contract is over.</summary>
    static bool IsDue(ActorData admin) => DaysOwed(admin) > Today || admin.WorksForNothing && admin.IsOverPeriod();

    /// <summary>
    /// Shows the first one in the queue. Heroes can't be put off, so they keep nobody else waiting; then come crews that can be paid
    /// already, and neighbours. If nobody is owed anything yet, everybody and what they cost.
    /// </summary>
    public static void Open()
    {
        if (Waiting is [var admin, ..]) Show(admin);
        else if (WaitingCrews is [var asking, ..]) Show(null, asking);
        else if (UnpaidHeroes is [var hero, ..]) Show(hero);
        else if (Creditors is [var crew, ..]) Show(null, crew);
        else if (UnpaidNeighbours is [var tribe, ..]) tribe.ShowBill();
        else CharacterPanel.InstanceOrNull?.FlashData();

        static void Show(ActorBase? person, ProjectTeamData? crew = null) => MainUIPanel.InstanceOrNull?.ShowPayActorOrTeamWin(person, crew);
    }

    /// <summary>They go one a day, so that the others can still be paid. Before that they are named each day.</summary>
    public static void LoseWhoIsNeverPaid()
    {
        var unpaid = Staff.FindAll(admin => DaysOwed(admin.data) >= Grumbles).OrderByDescending(admin => DaysOwed(admin.data)).ToList();
        var gone = unpaid.Find(admin => DaysOwed(admin.data) >= Leaves);
        gone?.LeaveUnpaid();
        foreach (var admin in unpaid.Where(admin => admin != gone).Take(NamedADay))
            InfoTipManager.Remind(string.Format(Text("wages_packs"), admin.data.actorName), () => PayLate(admin), () => admin.data.weekSalary > 0);
    }

    /// <summary>Whoever has been paid since has nothing to ask for, and no contract to end.</summary>
    static void PayLate(Administrator admin)
    {
        if (admin.Exists() && admin.data.weekSalary > 0) MainUIPanel.InstanceOrNull?.ShowPayActorOrTeamWin(admin);
    }

    static int DaysOwed(ActorData admin) => admin.GetAdminDaySalary() is > 0 and var day ? admin.weekSalary / day : 0;
}
