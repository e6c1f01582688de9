namespace Lamplight.Game.Buildings;

/// <summary>
/// The room where the bunker learns; its level opens most of the game. It keeps what is known of sciences and goods, and
/// whoever wants to know whether something is unlocked asks here.
/// </summary>
public sealed partial class ResearchCenter : Building, ISaved
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.admin, unitClickType.reseach];

    /// <summary>Each further researcher mostly reads what the others have written.</summary>
    public override IReadOnlyList<Workplace> Workplaces { get; } =
    [
        new(Level: 0, Share: 100, At: new(.6f, 0, 2.7f)), // the bench
        new(Level: 1, Share: 60, At: new(-2.4f, 0, 2.4f)), // the second glass
        new(Level: 3, Share: 40, At: new(3.1f, 0, 2.5f)), // the globe
        new(Level: 5, Share: 30, At: new(-4.4f, 0, 2.2f)), // the patient in the first one
        new(Level: 7, Share: 20, At: new(4.7f, 0, 2.2f)), // the computers
    ];

    public override string? PanelOf(unitClickType button) =>
        button == unitClickType.admin && OpenPlaces > 1 && Staff.Count > 0 ? nameof(ResearchCenterPanel) : null;

    public override bool CanHurry => true;
    public override bool ShowsLines => true;
    protected override IEnumerable<Gain> OwnGains =>
    [
        new(Text("其他建筑上限"), GUItool.Level(data.level), "+1"),
        new(Text("研究速度"), $"{data.GetLevelEffectRate(false)}%", $"+{data.levelRate}%"),
        .. Workplaces.Any(place => place.Level == data.level + 1) ? (Gain[])[new(Text("research_staff"), OpenPlaces.ToString(), "+1")] : [],
    ];

    public override string LevelGain() => $"{Text("研究速度")} +{data.levelRate}%";

    SaveStep ISaved.SaveStep => SaveStep.ResearchCentre;
    void ISaved.Save(int slot, bool whole) => SaveCurData(slot);

    const int KindsOfRooms = 20;

    /// <summary>Nobody has switched it on yet: the first thing to do here.</summary>
    public static bool IsDark => GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.activeRC) == false;

    public ScienceData? curScData; // what is being researched

    protected override bool SwitchesItself => true;
    /// <summary>Once it has been switched on, the light stays on; only research draws power.</summary>
    protected override bool HasWork => !IsDark;
    public override bool DrawsPower => IsBusy;
    protected override bool OnlyStaffBelongsHere => true;

    public override void Init()
    {
        GameInfo.Instance.researchCenter = this;
        base.Init();
        if (data.buildingExpList.Count == 0) data.buildingExpList.AddRange(new int[KindsOfRooms]);
    }

    /// <summary>One second of research; thinking needs no power.</summary>
    public override void BuildingProcess()
    {
        if (curScData is { } research) Study(research);
        UpgradeLessons.Study(this);
        if (!IsDark && Game.curCoinNum >= data.GetUpgradeMatCost(Ids.coinID, data.level)) Deeds.Tell(Deed.CanRaiseCentre);
    }

    void Study(ScienceData research)
    {
        if (research.curScNum <= 0) DropResearch();
        else if (research.curScNum >= research.GetDefScNum())
        {
            ActiveScience(research);
            DropResearch();
        }
        else
        {
            efficient = GetCurEffectV();
            research.curScNum += efficient;
            AddAdminExp(efficient * 0.1f);
        }
    }

    void DropResearch()
    {
        if (curScData is { curScNum: > 0 } research) research.curScNum = -1;
        (curScData, data.curScID, needSave) = (null, -1, true);
    }

    /// <summary>Points of research in a second.</summary>
    public override float GetCurEffectV() => data.GetLevelEffectRate(false) * 0.01f * GetCurActorEfficient() * 0.01f;

    /// <summary>How long a research takes from its beginning, as fast as people learn now.</summary>
    public int SecondsFor(ScienceData research) => (int)(research.GetDefScNum() / (GetCurEffectV() is > 0 and var rate ? rate : 1));

    /// <summary>Here everybody learns the same, whatever the room's level.</summary>
    public override void AddAdminExp(float exp)
    {
        foreach (var person in actorList) person.data.exp += exp / actorList.Count;
    }

    public override void LeaveOutputProduce(int deltalTime)
    {
        efficient = GetCurEffectV();
        base.LeaveOutputProduce(deltalTime);
        UpgradeLessons.Study(this, deltalTime);
        if (curScData is not { } research) return;
        if (research.maxStep >= 2 && research.curStep >= research.maxStep)
        {
            DropResearch();
            return;
        }
        var gain = MathF.Min(efficient * deltalTime, research.GetDefScNum() - research.curScNum);
        if (gain <= 0) return;
        research.curScNum += gain;
        if (gain > 1) InfoTipManager.GainedWhileAway("科研中心科技离线科技研究点数", gain);
    }

    /// <summary>What the player is asked for, or else the cheapest research that could begin at once; none while there is one under way.</summary>
    public ScienceData? NextToLearn => IsDark || curScData != null ? null : data.scienceDataList
        .Where(research => research.CanBegin)
        .MinBy(research => (!IsWanted(research), research.GetAddUnitNumPowerNum()));

    /// <summary>How many researches could still be finished before the centre has to rise.</summary>
    public int StepsToLearn => data.scienceDataList.Where(research => research is { IsOpen: true, IsDone: false, WhyBuried: "" })
        .Sum(research => Math.Max(1, research.maxStep - research.curStep));

    /// <summary>What the main mission asks for, as long as it isn't learnt.</summary>
    public ScienceData? Wanted => data.scienceDataList.Find(research => !research.IsDone && IsWanted(research));

    static bool IsWanted(ScienceData research) => Missions.Wants(misType.activeSC, research.ID)
        || research.type == (int)scienceType.buildingActive && Missions.Wants(misType.createBuilind, research.forItemId);

    public override bool IsBusy => curScData != null;
    public override bool IsManned => actorList.Count > 0;

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        if (curScData is not { } research)
        {
            sign.FlashIcon("rc");
            return false;
        }
        sign.FlashSCIcon(research.ID);
        return true;
    }
}
