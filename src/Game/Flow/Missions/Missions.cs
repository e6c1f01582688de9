namespace Lamplight.Game.Flow;

/// <summary>
/// What the player is asked to do. The main missions follow one another as their table lists them, and each saved game knows which
/// are behind it; those of the week are chosen anew each time.
/// </summary>
public sealed partial class Missions : Manager<Missions>
{
    const string PassedKey = "passedMisKey", ProgressKey = "OnceMisKey";
    const int LastOfFirstDay = 212;

    public List<MissionData> mainActiveMisList = []; // the first one runs
    public List<MissionData> guidMisList = []; // lessons that are missions too
    public MissionData? curMainMisData; // what the player sees
    public List<MissionData> weekMissionList = []; // chosen for this week
    readonly HashSet<int> passed = []; // main missions whose reward has been taken
    bool hasLoaded; // the main missions

    static GameInfo Game => GameInfo.Instance;

    public void Begin() => Run(LoadMisDataE());

    IEnumerable<Wait> LoadMisDataE()
    {
        LoadGuidMis();
        yield return Until(() => Game.researchCenter.Exists());
        yield return NextFrame;
        yield return Seconds(1);
        yield return Until(() => !HomeFieldManager.IsLanding);
        LoadMainMisData();
    }

    void LoadGuidMis() => guidMisList = [.. Game.guidMisDefData.Values.Where(row => row.isActiveOnce == 1).Select(Begun)];

    void LoadMainMisData()
    {
        var chain = Game.misDefData.Values.Where(row => row.IsMain).ToList();
        passed.Clear();
        passed.UnionWith(ReadPassed(chain));
        mainActiveMisList = [.. chain.Where(row => !passed.Contains(row.ID)).Select(Begun)];
        foreach (var piece in Stage.Store.Text(ProgressKey).Split(','))
        {
            var parts = piece.Split('_');
            if (parts.Length >= 2 && int.TryParse(parts[0], out var id) && int.TryParse(parts[1], out var progress))
                foreach (var mission in mainActiveMisList.Where(mission => mission.ID == id)) mission.curNum = progress;
        }
        hasLoaded = true;
        ShowMainMis(mainActiveMisList.FirstOrDefault());
    }

    /// <summary>Older games kept only the last one, at a time when the numbers rose along the chain.</summary>
    IEnumerable<int> ReadPassed(List<MissionData> chain)
    {
        if (Stage.Store.Int(PassedKey) is > 0 and var last) return chain.Select(row => row.ID).Where(id => id <= last);
        return from id in Stage.Store.Text(PassedKey).Split(',') where int.TryParse(id, out _) select int.Parse(id);
    }

    /// <summary>Until its last mission is done, the lessons stay close to the player.</summary>
    public bool IsFirstDay => mainActiveMisList.Exists(mission => mission.ID == LastOfFirstDay);

    /// <summary>Deeds of the player's absence are reported when there are missions that could count them.</summary>
    public void WhenLoaded(Action report) => Run(ReportLater(report));

    IEnumerable<Wait> ReportLater(Action report)
    {
        yield return Until(() => hasLoaded);
        report();
    }

    MissionData Begun(MissionData row)
    {
        var mission = row.Clone();
        mission.date = Clock.Calendar;
        mission.Flash();
        return mission;
    }

    /// <summary>A mission that the tutorial wants to show: a lesson, or the first of the chain.</summary>
    public MissionData? GetGuildMis(int misId) =>
        guidMisList.Find(mission => mission.ID == misId) ?? (mainActiveMisList is [var first, ..] && first.ID == misId ? first : null);

    public void ShowMainMis(MissionData? mis)
    {
        if (mis == null) return;
        if (mis.isActiveOnce == 1) curMainMisData = mis;
        if (IsDoneAlready(mis)) mis.curNum = mis.defNum;
        InfoTipManager.InstanceOrNull?.InsetMisInfoTip(new InfoTipData(mis), false, false);
    }

    /// <summary>The running main mission asks for this, and it isn't done yet.</summary>
    public static bool Wants(misType deed, int about) =>
        InstanceOrNull?.mainActiveMisList is [var first, ..] && first.type == deed && first.conditionId == about && !first.IsFinished();

    /// <summary>Some goals may have been reached before anybody asked for them.</summary>
    bool IsDoneAlready(MissionData mis) => HomeFieldManager.InstanceOrNull is { } home && mis.type switch
    {
        misType.createBuilind => home.GetActivedBuildingListByID(mis.conditionId).Count >= mis.defNum,
        misType.addCrew => ProjectTeamManager.Instance.Crews.Count >= mis.defNum,
        misType.activeBuildingSC => home.GetActivedBuildingListByID(mis.conditionId).Count > 0,
        misType.activeSC => Game.researchCenter.Exists() && Game.researchCenter.data.scienceDataList.Exists(
            science => science.isActive && (science.forItemId == mis.conditionId || science.ID == mis.conditionId)),
        _ => mis.AsksForLevel && home.GetActivedBuildingListByID(mis.conditionId).Exists(room => room.data.level >= mis.defNum),
    };

    /// <summary>The reward of a mission has been taken: the next one comes. Without one, the running one is shown again.</summary>
    public void OnGetRewardByMainMis(MissionData? mis)
    {
        if (mis != null && mainActiveMisList.Contains(mis)) SavePassedMainMis(mis);
        if (mainActiveMisList is not [var first, ..]) return;
        if (first.hasGeted) SavePassedMainMis(first);
        else ShowMainMis(first);
    }

    void SavePassedMainMis(MissionData mis)
    {
        passed.Add(mis.ID);
        Stage.Store.Set(PassedKey, string.Join(',', passed));
        mainActiveMisList.Remove(mis);
        SaveOnceMisData();
    }

    public void SaveOnceMisData() => Stage.Store.Set(ProgressKey, string.Concat(mainActiveMisList.Where(mission => mission.curNum >= 1)
        .Select(mission => $",{mission.ID}_{mission.curNum}")));
}
