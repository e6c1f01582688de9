namespace Lamplight.Game.Buildings;

/// <summary>
/// Grows one crop at a time. While a crew works, it yields a little every second; only when the player has it finished at
/// once does the crop get ripe, and then it is harvested.
/// </summary>
public partial class Greenhouse : Building
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.produce];
    public override string? PanelOf(unitClickType button) => button == unitClickType.produce ? "GreenhousePanel" : null;

    public override bool CanHurry => true;
    public override bool ShowsAuto => true;
    public override bool ShowsLines => true;
    public override string? FreeFinishKey => "freeAtOnce_greenHouse";
    public override (string A, string B)? StrengthSigns => ("batchNum", "plantTimeSub");
    public override IReadOnlyList<Reinforcement> Reinforcements => [Reinforcement.MoreYield];
    protected override IEnumerable<Gain> OwnGains => [new(Text("生产效率"), $"{data.GetLevelEffectRate(false)}%", $"+{data.levelRate}%")];

    protected virtual int HarvestLasts => 3;

    public List<PlantArea> plantAreaList = [];
    public float produceV; // grown, but not yet a whole piece
    public bool hasShowGatherMood; // the harvest of this crop has been ordered
    public int haveresTime = 5; // how far beyond ripe a harvest ends
    Every standstill = new(120); // looks for something else to do, or says why nothing comes in

    protected override int ExtrasFor => 1;

    protected MatData? Crop
    {
        get => data.curProduceMat;
        set => (data.curProduceMat, needSave) = (value, true);
    }

    protected override void Awake()
    {
        base.Awake();
        if (plantAreaList.Count == 0) plantAreaList = [.. Object.All<PlantArea>()];
    }

    public override void Init()
    {
        base.Init();
        if (data.hasBuilded)
            foreach (var area in plantAreaList) area.Init(this);
    }

    public override void LoadCurData()
    {
        base.LoadCurData();
        display?.ShowHavest(false);
        if (Json.Read<MatData>(data.curProduceMatStr) is not { } crop) return;
        data.curProduceMat = crop;
        crop.inHavest = false;
    }

    public override void SaveCurData(int curWeek)
    {
        data.curProduceMatStr = Crop == null ? "" : Json.Write(Crop);
        base.SaveCurData(curWeek);
    }

    /// <summary>Plants a crop that a crew will look after.</summary>
    public virtual void BeginProduce(MatData matData, ProjectTeamData curTeam)
    {
        produceV = 0;
        InitProduceMat(matData, curTeam);
        Deeds.Tell(Deed.Planted, about: ID);
        OrderPower(true);
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(this, true);
    }

    void InitProduceMat(MatData matData, ProjectTeamData curTeam)
    {
        matData.InitByDef();
        (matData.curTeam, matData.curTeamDataStamp, matData.cycle) = (curTeam, curTeam.dateStamp, 0.1f);
        (Crop, hasShowGatherMood) = (matData, false);
        display?.ShowHavest(false);
    }

    public override void BuildingProcess()
    {
        TurnOnPower = Crop != null;
        efficient = GetCurEffectV();
        if (Crop != null && !HasCrew())
        {
            Crop = null;
            ShowPlants();
            return;
        }
        // While its crew mends the turret in a raid, it waits for them.
        if (Crop is { curTeam: not { misType: CrewMission.Repair } } crop && turnOnPower)
        {
            KeepCrewAtWork(crop);
            Yield(crop);
            ShowGrowth(crop);
        }
        if (data.hasBuilded) ShowPlants();
    }

    /// <summary>How far the next piece has come; full when the whole crop is ripe.</summary>
    public float Growth => Crop is not { } crop ? 0 : crop.cycle >= crop.GetBatchCycle(this) ? 1 : Math.Clamp(produceV, 0, 1);

    bool IsRipe(MatData crop) => (crop.GetBatchCycle(this) - crop.cycle) / efficient <= 1;

    /// <summary>After loading, the crew is found again by its number. One that has left the bunker grows nothing any more.</summary>
    bool HasCrew() => FindCrew() is { actorDateStampList.Count: > 0 };

    ProjectTeamData? FindCrew() =>
        Crop!.curTeam ??= ProjectTeamManager.InstanceOrNull?.GetOneProjectTeamByDataStamp(Crop.curTeamDataStamp);

    void KeepCrewAtWork(MatData crop)
    {
        var isRipe = IsRipe(crop);
        if (isRipe && !crop.inHavest) return;
        var mission = isRipe ? CrewMission.Harvest : CrewMission.Planting;
        if (crop.curTeam!.misType != mission) ProjectTeamManager.InstanceOrNull?.SendTeamCrewAndWork(this, crop.curTeam, mission);
    }

    /// <summary>A day yields one batch, piece by piece.</summary>
    void Yield(MatData crop)
    {
        if (!CanComeIn(crop.ID))
        {
            if (standstill.Due() && !GoOnWithSomethingElse(crop) && !HasRoomFor(crop.ID)) Tell(KindName + Text("store_stops_growing"));
            return;
        }
        produceV += crop.GetBatchNum(this) / TimeSystem.Instance.oneDayTime;
        if (produceV <= 1) return;
        var pieces = Enough(crop.ID, (int)produceV);
        produceV -= (int)produceV;
        Store(crop, pieces);
        Deeds.Tell(Deed.Grew, pieces, crop.ID, at: this);
    }

    protected virtual void Store(MatData crop, int pieces) => Game.AddObjToWareHouse(crop.ID, pieces, true);

    /// <summary>What can be worked here.</summary>
    public virtual int[] Materials => GreenhousePanel.Crops;

    /// <summary>Beyond the first, only what something that can be made is made of.</summary>
    public virtual bool IsOfUse(int material) => material == Materials[0] || Game.researchCenter?.CanProduceMat(material) == true;

    /// <summary>What one piece is made of. What grows and what is sorted takes nothing.</summary>
    public virtual Price ChargeFor(int material) => Price.Nothing;

    /// <summary>As many of these pieces as there is something to make them of.</summary>
    protected int Enough(int material, int pieces) =>
        ChargeFor(material).Parts.Aggregate(pieces, (most, part) => Math.Min(most, part.Stock / part.Num));

    public virtual bool HasRoomFor(int material) => Game.HasRoomForHarvest(material);

    bool CanComeIn(int material) => HasRoomFor(material) && ChargeFor(material).CanPay();

    /// <summary>The player may choose what a crew goes on with when it has to leave off.</summary>
    public virtual bool HasPlan => false;

    public bool IsPlanned(int material) => data.planList.Count == 0 || data.planList.Contains(material);

    /// <summary>Where nothing is left of the plan, everything is as good as before.</summary>
    public void Plan(int material, bool isPlanned) =>
        (data.planList, needSave) = ([.. Materials.Where(id => id == material ? isPlanned : IsPlanned(id))], true);

    /// <summary>Of the rest of the plan, what there is least of; none when nothing of it can come in.</summary>
    int? InsteadOf(int material) => Materials.Where(id => id != material && IsPlanned(id) && CanComeIn(id) && IsOfUse(id))
        .OrderBy(id => Game.GetObjStoredNum(id)).Select(id => (int?)id).FirstOrDefault();

    /// <summary>A crew that shall begin again by itself waits neither for room on the shelf nor for a charge.</summary>
    bool GoOnWithSomethingElse(MatData crop)
    {
        if (!data.isAuto || IsRipe(crop) || FindCrew() is not { } crew || InsteadOf(crop.ID) is not { } other) return false;
        GoOnWith(other, crew);
        return true;
    }

    void GoOnWith(int material, ProjectTeamData crew)
    {
        produceV = 0;
        InitProduceMat(Game.matDefData[material].Clone(), crew);
        Tell(Text(crew.teamName) + Text("继续工作") + GUItool.NameOf(material), seconds: 10);
    }

    protected override IEnumerable<(string Name, float Times)> Factors =>
    [
        ("工厂效率", data.GetLevelEffectRate(false) / 100f),
        ("产出效率倍增", 1 + data.BatchNumAddedRate(false) / 100f),
        ("extras_part", 1 + GainFrom(SetData.Harvest) / 100f),
        ("pace_fast", data.isMulSpeed ? 2 : 1),
        ("天气影响效率", GetDissterRate()),
    ];

    /// <summary>Rain is good for what grows.</summary>
    public override float GetDissterRate() => Weather switch { Disaster.inRain => 2, Disaster.inDry => 0.5f, _ => 1 };

    /// <summary>Nothing grows without those who have planted it.</summary>
    public override void OnAddOrSubAdminForFactory(ActorBase actor, bool isAdd)
    {
        if (!isAdd && actor.team is { misType: CrewMission.Planting or CrewMission.Destruction }) Crop = null;
        ShowPlants();
        base.OnAddOrSubAdminForFactory(actor, isAdd);
    }

    public override void LeaveOutputProduce(int deltalTime)
    {
        base.LeaveOutputProduce(deltalTime);
        if (Crop is not { } crop || data.isOffByOrder) return;
        efficient = GetCurEffectV();
        FindCrew(); // a skilled one has grown more
        var grown = deltalTime / TimeSystem.Instance.oneDayTime * crop.GetBatchNum(this);
        var pieces = Enough(crop.ID, (int)grown);
        if (grown <= 1 || pieces < 1) return;
        Store(crop, pieces);
        InfoTipManager.GainedWhileAway("获得离线产出", crop.ID, pieces);
        Missions.Instance.WhenLoaded(() => Deeds.Tell(Deed.Grew, pieces, crop.ID));
    }

    public override string LevelGain() => $"{Text("作物生产周期")} -{100 * data.levelRate / data.GetLevelEffectRate(false)}%";

    public override bool IsBusy => Crop != null;

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        if (Crop is not { } crop) return false;
        sign.FlashIcon(crop.ID);
        sign.FlashCircleRate(Growth);
        return true;
    }
}
