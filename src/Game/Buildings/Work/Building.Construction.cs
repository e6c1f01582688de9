namespace Lamplight.Game.Buildings;

// A crew builds the room. Its clock is the calendar, so it also runs while the game stands still; that it is finished is
// seen when somebody of the crew looks.
public partial class Building
{
    const int Stages = 10;

    /// <summary>Seconds after which a room finishes itself, because its crew has gone.</summary>
    const float Patience = 30;

    int stage;
    SceneObject? scaffold;
    Every crewCall = new(30);

    /// <summary>The crew is on its way.</summary>
    public void BuildingSelf()
    {
        DestroyBuildingMood();
        buildingMood = MakeBar();
        buildingMood?.ShowTip("工程队准备中");
    }

    /// <summary>Work on this room begins now.</summary>
    public void InitWorkTime() => workRefTime = Clock.Calendar;

    /// <summary>One blow of a crew member. The first one starts the clock.</summary>
    public void OnBuildingUnit(ProjectTeamData? team)
    {
        if (inWorking || BuildingIsOver()) return;
        inWorking = true;
        InitWorkTime();
        DestroyBuildingMood();
        buildingMood = MakeBar();
        buildingMood?.ShowActionMood(Mood.repair, buildingTime);
    }

    float WorkDone => (float)(Clock.Calendar - workRefTime).TotalSeconds / buildingTime;

    /// <summary>Whether the room is finished; somebody of the crew asks.</summary>
    public bool BuildingIsOver()
    {
        if (data.hasBuilded) return true;
        if (!inWorking) return false;
        ShowDust();
        return WorkDone > 1;
    }

    /// <summary>The room grows before the player's eyes.</summary>
    void WatchConstruction()
    {
        if (!inWorking || data.hasBuilded || !HasData) return;
        var now = (int)(WorkDone * Stages);
        if (now != stage && now >= 1)
        {
            ShowStage(stage = now);
            MyTool.HearAt("inBuild", Position);
        }
        ShowBuilt((WorkDone * Stages - 3) / (Stages - 3));
        if ((WorkDone - 1) * buildingTime > Patience) FinishBuilding();
    }

    void ShowBuilt(float part)
    {
        foreach (var piece in buildingModelG)
            foreach (var model in piece.All<Model>()) model.built = Math.Clamp(part, 0, 1);
    }

    void ShowDust()
    {
        hurtVfxList.RemoveAll(effect => !effect.Exists());
        if (!Chance.Roll(0.2f) || hurtVfxList.Count > 9) return;
        var dust = new SceneObject("fx_buildingRepair", Object) { WorldPosition = GetRandomPos() };
        dust.Add(new Effect { use = dust.Name });
        dust.Destroy(after: 5);
        hurtVfxList.Add(dust);
    }

    void ShowStage(int stage)
    {
        if (cave.Exists())
        {
            cave.rocks?.Active = false;
            if (stage >= 2) cave.dirty?.Active = false;
            if (stage >= 3) cave.mainObj?.Active = false;
        }
        if (stage >= 3) buildingG?.Active = true;
        if (stage >= 2) BringScaffold();
        if (stage >= 3) SetParts(stage switch { < 5 => 1, 5 => 2, < 8 => 3, _ => 4 });
        ClearLines();
        ShowParts();
    }

    void BringScaffold()
    {
        if (scaffold.Exists()) return;
        scaffold = new SceneObject("site", Object);
        scaffold.Add(new Model { use = "site", working = true });
    }

    void SetParts(int count) =>
        partsIndexDic = Enumerable.Range(0, 4).ToDictionary(part => part, part => part < count ? 1 : -1);

    /// <summary>A new room begins with one empty line.</summary>
    void ClearLines()
    {
        processDataDic = [];
        (data.processRateStr, data.lineProcessList, data.curProduceMat) = ("", [1], null);
    }

    public virtual void FinishBuilding()
    {
        inWorking = false;
        if (data.hasBuilded) return;
        Run(RestAfterWork());
        data.xuhao = HomeFieldManager.Instance.GetBuildingXuhao(ID);
        MarkBuilt();
        DestroyBuildingMood();
        Init();
        TellFinished();
        needSave = true;
        Deeds.Tell(Deed.BuiltRoom, about: ID);
    }

    /// <summary>Work that has no crew, or has lost it on the way, asks for the next one that is free.</summary>
    void CallMissingCrew()
    {
        if (!crewCall.Due()) return;
        var isSite = !data.hasBuilded && !inWorking && cave.Exists() && cave.building == this;
        var mission = isSite ? CrewMission.Construction : CrewMission.Upgrade;
        // Whoever plants or sorts here goes on with that.
        if (!isSite && !data.inUpgrade || GetWorkingTeamListForSelf().Exists(team => team.misType == mission)) return;
        // Nobody has tapped anything, so nobody wants to hear that all crews are busy.
        if (ProjectTeamManager.InstanceOrNull is { } crews && crews.ObstacleForCrew() == null) crews.GetOneProjectTeam(mission, this, 0);
    }

    IEnumerable<Wait> RestAfterWork()
    {
        yield return Seconds(5);
        inWorking = false;
    }

    /// <summary>The room stands whole. Also for one whose construction was interrupted by leaving the game.</summary>
    public void MarkBuilt()
    {
        (data.hasBuilded, data.isSale) = (true, ID == Ids.wareHouseID);
        partsIndexDic = Enumerable.Range(0, 4).ToDictionary(part => part, _ => 1);
        ShowBuilt(1);
        if (scaffold.Exists()) scaffold.Destroy();
        if (cave.Exists()) cave.FlashDirty();
    }

    void TellFinished()
    {
        MyTool.SetAudio(Audio.upgradeBuilding);
        ShowActionIsOverTip(KindName + Text("修建完毕"));
        Notices.ShowTip(KindName + Text("修建完成"));
    }

    /// <summary>"Food factory".</summary>
    public string KindName => GUItool.NameOf(ID);

    /// <summary>Tells rooms of a kind apart: "#2 Food Factory".</summary>
    public string NumberedName => data.xuhao > 0 ? $"#{data.xuhao + 1} {KindName}" : KindName;
}
