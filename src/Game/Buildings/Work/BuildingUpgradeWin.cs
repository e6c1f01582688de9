namespace Lamplight.Game.Buildings;

/// <summary>
/// What the next level of a room brings, costs and takes. A crew does the work; from here the room can also be moved or
/// torn down.
/// </summary>
public sealed class BuildingUpgradeWin : PanelBase<BuildingUpgradeWin>
{
    const int MostStamina = 2000;

    public RoomBanner banner = null!;
    public Label nextLv = null!, upgradeTime = null!, curTeam = null!;
    public Grid attrG = null!, scNodes = null!;
    public SceneObject scG = null!, belowG = null!;
    public PriceRow price = null!;
    public Button upgradeBut = null!, demolishBut = null!, moveBut = null!;

    public PanelBase? mPanel; // refreshed when this window closes
    public Building? building;

    Tween? shake;
    int shownLevel;

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        (upgradeBut.Click, demolishBut.Click, moveBut.Click) = (OnUpgrade, OnDemolish, OnMoveUnit);
        upgradeBut.Enabled = () => building.Exists() && building.CanUpGrade(false) && CrewObstacle == null;
        upgradeBut.Why = WhyNot;
        upgradeBut.Lead = () => building is { data: { hasBuilded: true, inUpgrade: false } }
            && (price.Price.LeadToLacking() || LeadToCentre() || ProjectTeamManager.Instance.LeadToCrew(StaminaNeeded));
        moveBut.Enabled = () => MoveObstacle == null;
        moveBut.Why = () => Text(MoveObstacle);
        upgradeBut.Press = isDown =>
        {
            if (isDown && !upgradeBut.CanBeUsed) Refuse();
        };
    }

    /// <summary>A crew may raise the room behind the window; nobody pays for a level that he hasn't seen.</summary>
    protected override void Update()
    {
        if (IsOpen && building.Exists() && building.data.level != shownLevel) FlashData(building, mPanel);
    }

    public override void FlashDataAdmin(Building building) => FlashData(building, null);

    public void FlashData(Building room, PanelBase? mPanel)
    {
        (building, this.mPanel, shownLevel) = (room, mPanel, room.data.level);
        room.homeClickUnit?.ShowOrHideDetail(false);
        belowG.Active = room.ID is not (Ids.batteryID or Ids.reseachCenterID or Ids.powerStationID);
        banner.Show(room);
        banner.facts.text = AirAfter(room) is { } words ? Tones.InBad(words) : "";
        nextLv.text = $"{GUItool.Level(room.data.level)}  >  {Tones.InGood(GUItool.Level(room.data.level + 1))}";
        ShowGains(room);
        price.Show(Price.Of(room.data.UpgradeCostDic()).And(Ids.electricID, room.data.GetUpgradePower()));
        upgradeTime.text = GUItool.TimeDispley(room.GetUpgradeInterval());
        curTeam.text = $"{Text("工程队队伍体力要求")} {Tones.InAmber(StaminaNeeded.ToString())}";
        base.FlashData();
    }

    /// <summary>Air cans are money: a level that would leave hardly anything to breathe says so.</summary>
    public static string? AirAfter(Building room)
    {
        var cost = room.data.UpgradeCostDic().GetValueOrDefault(Ids.coinID);
        return cost > 0 && cost <= Game.curCoinNum && Game.GetOxygenLastDayAfter(cost) is < GameInfo.SafeDays and var days
            ? string.Format(Text("air_after_upgrade"), Days(days)) : null;
    }

    string? CrewObstacle => ProjectTeamManager.Instance.ObstacleForCrew(StaminaNeeded);
    int StaminaNeeded => Math.Min(ProjectTeamData.GetCrewTireByWorkTime(building!.GetUpgradeInterval()), MostStamina);

    /// <summary>The research centre's next level also opens researches.</summary>
    void ShowGains(Building room)
    {
        var opened = room.ID == Ids.reseachCenterID ? ResearchSign.OpenedAt(room.data.level + 1) : [];
        scG.Active = opened.Count > 0;
        attrG.Fill(room.Gains, (GainLine cell, Gain gain) => cell.Show(gain));
        scNodes.Fill(opened, (ResearchSign sign, ScienceData research) => sign.Show(research));
    }

    string WhyNot()
    {
        if (!building.Exists()) return "";
        return building.UpgradeObstacle() is Notices.lackCoin or Notices.lackItem or Notices.lackPower && price.Price.Why() is { Length: > 0 } why
            ? why
            : Text(building.UpgradeObstacle() ?? CrewObstacle);
    }

    /// <summary>No room rises above the research centre, so that comes first.</summary>
    bool LeadToCentre()
    {
        if (building!.UpgradeObstacle() != Notices.cantOverRCLevel || Game.researchCenter is not { } centre || !centre.Exists()) return false;
        FlashData(centre, null);
        return true;
    }

    void Refuse()
    {
        if (building?.CanUpGrade(true) == true && CrewObstacle is { } obstacle) Notices.ShowLine(obstacle);
        shake?.Finish();
        shake = upgradeBut.Object.ShakeScale(.3f, .2f).RealTime();
    }

    /// <summary>The price is taken when a crew has set out.</summary>
    public void OnUpgrade()
    {
        if (!building.Exists()) return;
        if (!building.CanUpGrade(true) || !price.Price.Ask()) return;
        if (ProjectTeamManager.Instance.GetOneProjectTeam(CrewMission.Upgrade, building, StaminaNeeded) == null) return;
        HideOrShow(false);
        mPanel = null;
        building.DoUpgrade(false);
    }

    public void OnDemolish() => Stage.Messages.Send(Notices.waringWin, "确定要拆除当前建筑吗！！！", OnConfirm);

    public void OnConfirm()
    {
        if (!building.Exists() || DemolishWin.InstanceOrNull is not { } window) return;
        var room = building;
        (mPanel, window.mPanel) = (null, null);
        OnExit();
        window.FlashData(room);
    }

    /// <summary>The key of what keeps the room where it is; one that is broken would arrive whole.</summary>
    string? MoveObstacle => !building.Exists() ? ""
        : building.data.inUpgrade ? "当前建筑单元正在升级！"
        : building.isDown ? "当前状态无法进行操作"
        : BuildingChoiceWin.NearestFreeTo(building) == null ? "screen_move_nowhere" : null;

    public void OnMoveUnit()
    {
        if (MoveObstacle != null) return;
        var room = building!;
        mPanel = null;
        OnExit();
        BuildingChoiceWin.Instance.MoveBuilding(room);
    }

    public override void OnExit()
    {
        base.OnExit();
        var asker = mPanel;
        mPanel = null;
        if (asker.Exists()) asker.FlashData();
    }
}
