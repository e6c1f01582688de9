namespace Lamplight.Game.Buildings;

// What a room puts into its record before it is saved, and takes out of it after loading.
public partial class Building
{
    const int Lines = 5;

    bool isLoaded; // whoever was dismissed since doesn't come back, what was bought stays, and no time away counts twice

    public override void LoadCurData()
    {
        base.LoadCurData();
        if (isFactory) LoadFactory();
        if (isLoaded) return;
        isLoaded = true;
        InitSetList();
        AddNewExtras();
        LoadTeams();
        // Only the start of the scene hands out what was made meanwhile.
        if (data.hasBuilded && !GameInfo.Instance.isInit && TimeAway.Seconds(Stage) is > 1 and var away) Run(DoLevaeOutputProduce(away));
    }

    void LoadFactory()
    {
        processDataDic.Clear();
        for (var line = data.lineProcessList.Count; line < Lines; line++) data.lineProcessList.Add(line < OpenLines ? 1 : 0);
        InitModeProcessList();
        LoadProgress();
        LoadDamage();
    }

    int OpenLines => ID switch { Ids.foodFactoryID => 3, Ids.energyFactoryID or Ids.bulletFactoryID => 2, _ => 1 };

    /// <summary>A piece with no progress had not been started; its materials were never taken.</summary>
    void LoadProgress()
    {
        efficient = data.efficient; // a percent is so many seconds of work
        var pieces = data.processRateStr.Split('_');
        for (var line = 0; line < Lines; line++)
        {
            processDataDic[line] = null;
            if (!GameInfo.Instance.itemDefData.TryGetValue(data.lineProcessList[line], out var definition)) continue;
            int.TryParse(pieces.ElementAtOrDefault(line), out var percent);
            var item = new ItemData(definition) { belong = this };
            item.curCycle = item.GetDefCycleByFactory() * Math.Max(percent, 0) * 0.01f;
            processDataDic[line] = item;
            Line(line).inWorking = percent > 0;
        }
    }

    void LoadTeams()
    {
        foreach (var team in data.teamDataStrList.Select(Json.Read<ProjectTeamData>).OfType<ProjectTeamData>())
        {
            team.belongBuilding = this;
            PrepareTeam(team);
            if (teamList.All(known => known.dateStamp != team.dateStamp)) teamList.Add(team);
        }
    }

    /// <summary>A loaded team joins its room.</summary>
    protected virtual void PrepareTeam(ProjectTeamData team) { }

    public override void SaveCurData(int curWeek)
    {
        if (isFactory) (data.processRateStr, data.efficient, data.isDown, data.lostPartList) = (ProgressText(), efficient, isDown, LostParts);
        data.setDataStrList = [.. data.setDataList.Select(Json.Write)];
        data.teamDataStrList = [.. teamList.Select(Json.Write)];
        base.SaveCurData(curWeek);
    }

    /// <summary>Whole percent for each line, at least 1 for a piece that was started, -1 for an empty line.</summary>
    string ProgressText() => string.Concat(Enumerable.Range(0, Lines).Select(line => Progress(line) + "_"));

    int Progress(int line)
    {
        if (processDataDic.GetValueOrDefault(line) is not { } item) return -1;
        if (!Line(line).inWorking) return 0;
        return Math.Max((int)(item.curCycle / item.GetDefCycleByFactory() * 100), 1);
    }
}
