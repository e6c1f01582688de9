namespace Lamplight.Game.Flow;

/// <summary>The end of each week: its diary, its missions, and the choice of the next ones.</summary>
public sealed partial class SettlementManager : Manager<SettlementManager>, ISaved, IClosesWithPanels
{
    /// <summary>Sell, upgrade, research.</summary>
    static readonly int[] OfFirstWeek = [403, 409, 410];

    const string SettledKey = "settledWeeks_", RewardedKey = "rewardedWeek_";

    int? settledWeeks; // how many the player has looked back on; unknown in games that were saved before it was noted
    int rewardedWeek; // the last one whose speed-ups were taken

    public bool needSave;
    public SceneObject? view;
    public SettlementWin? settlementWin;
    public LogAndMisWin? logAndMisWin;

    /// <summary>What the diary has counted since the last settlement.</summary>
    public Dictionary<mLogType, gameLogData> gameLogdataDic = [];

    SaveStep ISaved.SaveStep => SaveStep.WeekMissions;

    void ISaved.Save(int slot, bool whole)
    {
        if (!whole && !needSave) return;
        Stage.Store.Set("weekMisKey_" + slot, SavedText.Records(Missions.Instance.weekMissionList));
        Stage.Store.Set("logDataKey_" + slot, SavedText.Records(gameLogdataDic.Values));
        if (settledWeeks is { } weeks) Stage.Store.Set(SettledKey + slot, weeks);
        Stage.Store.Set(RewardedKey + slot, rewardedWeek);
    }

    protected override void Start() => Run(LoadWhenTablesAreThere());

    IEnumerable<Wait> LoadWhenTablesAreThere()
    {
        var slot = ArchiveInfo.Slot;
        yield return Until(() => GameInfo.InstanceOrNull is { loadDefDataTable: true });
        LoadCurData(slot);
        yield return Until(() => GameInfo.Instance.isInit);
        // Whoever stopped playing at the end of a week finds it again.
        if (TimeSystem.Instance.WeekIndex > (settledWeeks ??= TimeSystem.Instance.WeekIndex)) TimeSystem.Instance.AskForSettlement();
    }

    public void LoadCurData(int slot)
    {
        if (Stage.Store.Has(SettledKey + slot)) settledWeeks = Stage.Store.Int(SettledKey + slot);
        rewardedWeek = Stage.Store.Int(RewardedKey + slot);
        gameLogdataDic.Clear();
        foreach (var saved in SavedText.ReadRecords<gameLogData>(Stage.Store.Text("logDataKey_" + slot)))
            gameLogdataDic.TryAdd(saved.type, new gameLogData(saved.type) { curV = saved.curV });
        Missions.Instance.weekMissionList = SavedText.ReadRecords<MissionData>(Stage.Store.Text("weekMisKey_" + slot));
        foreach (var mission in Missions.Instance.weekMissionList) mission.InitByDef();
        SetMisToMainPanel(true);
    }

    /// <summary>Opens the end of the week; without <paramref name="isSettlement"/> only a look at how it stands.</summary>
    public void FlashData(bool isSettlement)
    {
        if (!view.Exists() || !settlementWin.Exists() || !logAndMisWin.Exists()) return;
        view.Active = settlementWin.Object.Active = true;
        logAndMisWin.Object.Active = false;
        settlementWin.FlashData(isSettlement);
    }

    public void ShowLogAndMisWin(bool isSettlement)
    {
        settlementWin!.Object.Active = false;
        logAndMisWin!.Object.Active = true;
        logAndMisWin.FlashData(isSettlement);
    }

    /// <summary>Puts the missions of the week into the feed of notices.</summary>
    /// <param name="isInit">The game has just been loaded: those whose reward was taken are old news.</param>
    public void SetMisToMainPanel(bool isInit)
    {
        if (InfoTipManager.InstanceOrNull is not { } feed) return;
        feed.CleanWeekMis();
        foreach (var mission in Missions.Instance.weekMissionList)
            if (!isInit || !mission.hasGeted) feed.InsetMisInfoTip(new InfoTipData(mission), true, false);
    }

    /// <summary>Nobody has been asked what the first week is for: it gets its missions as soon as there is something to sell.</summary>
    public void GiveFirstWeekMissions()
    {
        var game = GameInfo.Instance;
        if (TimeSystem.Instance.WeekIndex > 0 || Missions.Instance.weekMissionList.Count > 0) return;
        Missions.Instance.weekMissionList = [.. OfFirstWeek.Where(game.misDefData.ContainsKey).Select(id => game.misDefData[id].Clone())];
        SetMisToMainPanel(false);
        needSave = true;
    }

    static readonly DeedTable<mLogType> Diary = new()
    {
        { Deed.BeganDay, mLogType.live },
        { Deed.Learnt, mLogType.SC },
        { Deed.HiredManager, mLogType.admin },
        { Deed.HiredManager, mLogType.addCrew },
        { Deed.SignedFriendship, mLogType.agrementB },
        { Deed.SignedThreat, mLogType.agrementA },
        { Deed.LostParty, mLogType.sacrifice },
        { Deed.PutOff, mLogType.debtNum },
        { Deed.Assembled, mLogType.rocketRate },
        { Deed.HeldGate, mLogType.defence },
        { Deed.HeldGate, mLogType.defenceToTribe, neighbour => neighbour >= 0 },
        { Deed.AgreedToWork, mLogType.rareActor, Best },
        { Deed.LeftStaff, mLogType.dimission },
        { Deed.HeardOfPart, mLogType.worldInfo },
        { Deed.FoundPart, mLogType.getPart },
    };

    const int Best = 2; // of three grades

    /// <summary>Of these the diary notes which it was, not how many.</summary>
    static readonly HashSet<mLogType> ByName =
    [
        mLogType.SC, mLogType.defenceToTribe, mLogType.rareActor, mLogType.dimission, mLogType.worldInfo, mLogType.getPart,
    ];

    internal void Hear(Deed deed, int num, int about)
    {
        foreach (var entry in Diary.Read(deed, about)) TrigerLog(entry, ByName.Contains(entry) ? about : num);
    }

    public void TrigerLog(mLogType type, int value)
    {
        if (!gameLogdataDic.TryGetValue(type, out var counter)) gameLogdataDic[type] = counter = new gameLogData(type);
        counter.Count(value);
        needSave = true;
    }

    public void OnOverSettlement()
    {
        gameLogdataDic.Clear();
        settledWeeks = TimeSystem.Instance.WeekIndex;
        needSave = true;
        OnExit();
    }

    /// <summary>After a step back in time, weeks that were settled already end once more.</summary>
    public void BeginAgain() => (settledWeeks, rewardedWeek, needSave) = (TimeSystem.Instance.WeekIndex, 0, true);

    /// <summary>A week that wasn't confirmed comes back after loading, but its speed-ups don't.</summary>
    public bool HasReward => rewardedWeek != TimeSystem.Instance.WeekIndex;

    public void NoteReward() => (rewardedWeek, needSave) = (TimeSystem.Instance.WeekIndex, true);

    /// <summary>Something more urgent has come up; a week that hasn't been settled yet comes back after it.</summary>
    void IClosesWithPanels.CloseWithPanels()
    {
        if (view is { Active: true } && settledWeeks < TimeSystem.Instance.WeekIndex) TimeSystem.Instance.AskForSettlement();
        OnExit();
    }

    public void OnExit()
    {
        Clock.Scale = 1;
        if (view.Exists()) view.Active = false;
        MainUIPanel.InstanceOrNull?.dayAndDebt?.FlashDebt(true);
    }
}
