namespace Lamplight.Game.Flow;

// What happens when a day, a week or a month begins, in this order.
public sealed partial class TimeSystem
{
    const int HelpingHandsADay = 30;

    public void ChengeDay()
    {
        var day = (int)curDay;
        if (day == preDay) return; // a step back in time begins a day as well
        preDay = day;
        if (day % 7 == 0) ChengeWeek();
        curWeek = day / 7;
        manualClick = Math.Max(manualClick, HelpingHandsADay);

        DoAccountSalaryEveryDay();
        Payday.Call();
        AnalyticsCount.InstanceOrNull?.OverDay(day);
        needSave = true;
        if (isCountDown && GetLastDay() <= 0) Run(LastDayIsOver());

        MarketSystem.InstanceOrNull?.FlashMarketSystem();
        AgreeMentSystem.InstanceOrNull?.FlashAgreement(day);
        RandomSystem.InstanceOrNull?.TrigerEventByDayTime(day);
        HomeFieldManager.Instance.FlashBuildingPartInfo();
        ContentUs.InstanceOrNull?.ListenForCode(day);
        if (HomeFieldManager.Instance.liveArea is { } quarter)
        {
            quarter.AddNomalPopulaceV();
            quarter.FlashNewEvent();
        }
        Deeds.Tell(Deed.BeganDay, day);
        RankPanel.OnSetRank(true, day);
        if (day % 7 == 0 && day >= FirstRaids && DrawsRaids()) PlanRaid();

        if (ArchiveInfo.InstanceOrNull is not { MaySave: false }) SaveTheDay(day);
        Payday.LoseWhoIsNeverPaid(); // last, so that no remark drives the warning out of the feed
    }

    void SaveTheDay(int day)
    {
        ArchiveInfo.InstanceOrNull?.SaveCurArchive(ArchiveInfo.Running);
        if (!Stage.Store.IsFailing) Tell($"{Text("生存")}{day + 1}{Text("day")} {Text("自动存档完成")}");
    }

    /// <summary>Whoever is called here still finds the old week in <see cref="curWeek"/>.</summary>
    void ChengeWeek()
    {
        preWeek = (int)curDay / 7;
        if (curDay >= 7 && preWeek % 4 == 0) ChengeMou();
        AnalyticsCount.InstanceOrNull?.WeekEndStatis(weekActionCount);
        salesOfWeek = weekActionCount.GetValueOrDefault("售卖受益");
        weekActionCount.Clear();
        RocketManager.InstanceOrNull?.ResetWeekProfit();
        AskForSettlement();
        MarketSystem.InstanceOrNull?.FlashItemPriceWeekRate();
        RandomSystem.InstanceOrNull?.TrigerEventByWeek();
        WorldScenceManager.InstanceOrNull?.FlashWorldByWeek();
        HomeFieldManager.Instance.liveArea?.FlashNewMisList();
        HomeBattle.Instance.SetWeekSaveV(-100);
    }

    public void AskForSettlement() => (inFlash, isWeekAnnounced) = (true, false);

    /// <summary>Asked every fourth week, so that some months pass unnoticed.</summary>
    void ChengeMou() => premouth = (int)curDay / 30;

    /// <summary>A weapon factory is loud: from then on the dead know the address.</summary>
    public static bool DrawsRaids() => GameInfo.Instance.researchCenter is { } centre && centre.Exists()
        && centre.data.scienceDataList.Exists(
            science => science is { type: (int)scienceType.buildingActive, forItemId: Ids.bulletFactoryID, isActive: true });

    const int FirstRaids = 14; // whoever is quick has the second week for the guns

    void PlanRaid()
    {
        zombieBattleDay = curWeek * 7 + 6;
        RaidCalendar.Instance.Prepare();
    }

    /// <summary>The countdown has run out, and with it the game. The last save lies only seconds back, so a week can be bought here too.</summary>
    IEnumerable<Wait> LastDayIsOver()
    {
        GameInfo.Instance.isLost = true;
        WarWarringWin.InstanceOrNull?.FlashData(Text("时间到了，任务失败！"));
        yield return Seconds(4);
        GameOverPanel.Instance.FlashData(Text("时间到了，任务失败！"));
    }
}
