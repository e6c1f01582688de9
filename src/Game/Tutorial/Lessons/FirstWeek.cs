namespace Lamplight.Game.Tutorial;

/// <summary>
/// After the lessons of the first days something small still happens every morning until the eighth: a short lesson, or
/// somebody leaves something at the gate.
/// </summary>
public sealed class FirstWeek : Manager<FirstWeek>
{
    const string SeenKey = "firstWeekDay";

    /// <summary>What a morning brings: its news in the feed, what lies at the gate, and the lesson that fits by now.</summary>
    sealed record Morning(int Day, string News, int Thing, int Num, flowStep Lesson);

    static readonly Morning[] Mornings =
    [
        new(4, "morning_4", Ids.foodId, 12, flowStep.goodSale),
        new(5, "morning_5", 1, 40, flowStep.showAutoOrder),
        new(6, "morning_6", Ids.mineA, 60, flowStep.callClientB),
        new(7, "morning_7", Ids.drugId, 5, flowStep.none),
        new(8, "morning_8", Ids.diamondID, 5, flowStep.none),
    ];

    Every look = new(5);

    protected override void Update()
    {
        if (!look.Due() || !GameInfo.IsAtHome || DialogPanel.SomebodyTalks) return;
        var day = (int)TimeSystem.Instance.curDay + 1;
        var seen = Stage.Store.Int(SeenKey);
        if (day <= seen || TimeSystem.Instance.IsNight()) return;
        Stage.Store.Set(SeenKey, day);
        if (day <= Mornings[^1].Day) BringSecondCrew();
        if (Array.Find(Mornings, morning => morning.Day == day) is { } today) Begin(today);
        CatchUpOnLessons(day);
    }

    /// <summary>One crew can't both plant and build. Whoever has spent the water for a call on something else gets one all the same.</summary>
    static void BringSecondCrew()
    {
        if (ProjectTeamManager.Instance.Crews.Count != 1 || AskJobWin.Applicants().Any()) return;
        var home = HomeFieldManager.Instance.GetActivedBuildingListByID(Ids.trainRoomID).Find(room => room.teamList.Count == 0);
        if (home.Exists()) RandomSystem.Instance.CallActorByBuilding([Ids.stoneAndSteamWorkerID], home, 1, false);
    }

    static void Begin(Morning morning)
    {
        GameInfo.Instance.AddObjToWareHouse(morning.Thing, morning.Num, true);
        var gate = GameInfo.Instance.battery is { } turret && turret.Exists() ? turret.Position : default;
        InfoTipManager.Tell($"{Text(morning.News)} {GUItool.Amount(morning.Thing, morning.Num)}", infoTipType.gather, seconds: 40, gate);
    }

    /// <summary>One a day, as soon as there is a shop to show it in.</summary>
    static void CatchUpOnLessons(int day)
    {
        if (GameBeginFlow.InstanceOrNull is not { } lessons || GameInfo.Instance.researchCenter?.SaleUnitIsActived() != true) return;
        var due = Mornings.Where(morning => morning.Day <= day && morning.Lesson != flowStep.none && !lessons.hasActivedStep(morning.Lesson));
        if (due.FirstOrDefault() is not { } next) return;
        lessons.ActiveGuildByFinishMis(next.Lesson);
        MainUIPanel.InstanceOrNull?.InitMainUiUnits(); // with the lesson about calls comes their button
    }
}
