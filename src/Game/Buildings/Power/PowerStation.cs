namespace Lamplight.Game.Buildings;

/// <summary>
/// Makes power and stores it. It works whether or not it is switched on; the switch stops its rotors and the steam.
/// </summary>
public sealed partial class PowerStation : Building, ISaved
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.manager];
    public override string? PanelOf(unitClickType button) => button == unitClickType.manager ? "PowerStationPanel" : null;
    public override (string Title, string Icon, string Tip)? LookOf(unitClickType button) =>
        button == unitClickType.manager ? ("管理", "type_factory", "tip_room_power") : null;

    public override bool DrawsPower => false;
    public override bool ShowsLines => true;
    public override (string A, string B)? StrengthSigns => ("powerAdd", "powerMatSub");
    public override IReadOnlyList<Reinforcement> Reinforcements => [Reinforcement.MorePower, Reinforcement.LessFuel];
    protected override Gain PowerGain => new(Text("单位时间电能产出"), data.GetCurDefPower(false).ToString(), Plus(data.stepPower));
    protected override IEnumerable<Gain> OwnGains => [new(Text("电能储存"), data.GetDefHP().ToString(), Plus(data.stepHp))];

    /// <summary>Cans, refined fuel, nuclear cells: how much faster a station runs on them, and how many a speed-up takes.</summary>
    public static readonly Dictionary<int, (float Effect, int Num)> Fuels = new()
    {
        [Ids.powerEngerIdA] = (1.5f, 50), [Ids.powerEngerIdB] = (2, 40), [Ids.powerEngerIdC] = (3, 30),
    };

    const float FireBreathes = .001f, CountsAsBreath = .2f;
    const float FuelNewsEvery = 30; // seconds: there may be several stations

    public float maxCapacity;
    public float produceV => GetDissterRate() * GetCurPower(); // made in a day, as things are now
    public ActorData? adminData; // the caretaker
    public Administrator? adminActor; // the same on its feet
    public Boiler boiler = null!;
    float addedProduceV; // made since the last word to the achievements

    static float DayLength => TimeSystem.Instance.oneDayTime;

    SaveStep ISaved.SaveStep => SaveStep.PowerStation;

    /// <summary>A station in a cave is saved with it.</summary>
    void ISaved.Save(int slot, bool whole)
    {
        if (!cave.Exists()) SaveCurData(slot);
    }

    protected override void Awake()
    {
        base.Awake();
        boiler = Object.GetOrAdd<Boiler>();
    }

    public override void Init()
    {
        base.Init();
        maxCapacity = GetMaxCapcity();
        TurnOnPower = true;
        InitAdminActor();
        if (data.curPowerItem < 1) data.curPowerItem = Ids.powerEngerIdA;
    }

    public override void LoadCurData()
    {
        base.LoadCurData();
        adminData = Json.Read<ActorData>(Stage.Store.Text($"adimKey_{UnitKey}_{data.admin}"))
            ?? GameInfo.Instance.adminDefData.GetValueOrDefault(Ids.caretakerID)?.Clone();
    }

    public override void InitAdminActor()
    {
        if (adminActor.Exists() || adminData == null || !data.hasBuilded) return;
        adminData.actorName = ActorAttrManager.GetActorName(Ids.caretakerID);
        adminActor = MyTool.InsNewActor(adminData)?.Get<Administrator>();
        if (adminActor == null) return;
        adminActor.mBuilding = this;
        adminActor.data.curBuildingDateStamp = data.dateStamp;
        adminActor.Position = GetRandomPos();
        adminActor.TransState(ActionState.inAdmin);
    }

    public override void SetBuilingByType()
    {
        base.SetBuilingByType();
        foreach (var rotor in Object.All<powerStationAction>()) rotor.Enabled = turnOnPower;
    }

    public override void UpdateFunctionPreSec()
    {
        base.UpdateFunctionPreSec();
        if (!HasData || !data.hasBuilded) return;
        FlashCapacity();
        FlashPowerSys();
        if (boiler == Boiler.Here) boiler.FlashSteamSys();
    }

    /// <summary>What was made goes into the store; power that came from elsewhere may stand higher than its brim.</summary>
    void FlashCapacity()
    {
        var made = produceV / DayLength;
        Store(made);
        while (addedProduceV > 20)
        {
            addedProduceV -= 20;
            Deeds.Tell(Deed.MadePower, 20);
        }
        addedProduceV += made;
    }

    void Store(float made) =>
        data.curCapacityV = MathF.Max(data.curCapacityV, MathF.Min(data.curCapacityV + made, GetMaxCapcity()));

    void FlashPowerSys()
    {
        maxCapacity = GetMaxCapcity();
        efficient = GetCurEffectV();
        data.oxygenSpeedRate = data.isMulSpeed ? FireBreathes : 0;
        if (!data.isMulSpeed) return;
        data.wastesGasV = MathF.Max(0, data.wastesGasV - 10);
        var air = GetPowerOxyUsedPreSec();
        GameInfo.Instance.AddOrSubOxygen(-air, byPower: true);
        GameInfo.Instance.FlashActorAndPowerUsedOxygen(CountsAsBreath * air, byPower: true);
    }

    public int GetMaxCapcity() => data.baseHp + data.level * data.stepHp;

    public override float GetCurEffectV() => data.isMulSpeed && Fuels.TryGetValue(data.curPowerItem, out var fuel) ? fuel.Effect : 1;

    /// <summary>Lightning strikes the rod on the roof.</summary>
    public override float GetDissterRate() => HomeWeatherManager.Current == Disaster.inFlash ? 2 : 1;

    /// <summary>What it makes in a day, whatever the weather.</summary>
    public override int GetCurPower()
    {
        var made = (int)(GetCurEffectV() * data.GetCurDefPower(false));
        return made + (int)MathF.Round(data.AddedPowerRate(false) * 100) * made / 100;
    }

    public override void LeaveOutputProduce(int deltalTime)
    {
        base.LeaveOutputProduce(deltalTime);
        var before = data.curCapacityV;
        Store(deltalTime / DayLength * GetCurEffectV() * data.GetCurDefPower(false));
        var gained = data.curCapacityV - before;
        if (gained > 1) InfoTipManager.GainedWhileAway("获得离线电能", gained);
    }

    /// <summary>Fuel for one speed-up; each step of the reinforcement saves a fifth.</summary>
    public int GetMulSpeedUsedNum(int fuel) => Fuels[fuel].Num * Math.Max(0, 5 - data.strongTypeB) / 5;

    /// <summary>When it has burnt the last of its fuel, somebody says so, and where more comes from.</summary>
    public override void JudgeMulSpeedIsOver()
    {
        var wasFast = data.isMulSpeed;
        base.JudgeMulSpeedIsOver();
        if (!wasFast || data.isMulSpeed || !Fuels.ContainsKey(data.curPowerItem)) return;
        var next = Price.Of(data.curPowerItem, GetMulSpeedUsedNum(data.curPowerItem));
        if (next.CanPay() || !InfoTipManager.IsNewsThat("lacks_fuel", FuelNewsEvery)) return;
        var notice = InfoTipManager.Tell(string.Format(Text("电厂能源物资不足！"), GUItool.NameOf(data.curPowerItem)), infoTipType.warring);
        notice?.ShowWayTo(() => next.LeadToLacking());
    }

    /// <summary>Pieces of fuel that hold as much power as a day's output.</summary>
    public float GetUseItemNumPreDay(int fuel) =>
        GameInfo.Instance.itemDefData.GetValueOrDefault(fuel) is { powerPoint: > 0 } item && produceV > 0 ? produceV / item.powerPoint : 1;

    public float GetFourMulSpeedCost()
    {
        var cost = data.GetCurDefPower(false) * 0.1f;
        return data.level <= 9 ? cost * (data.level * 0.08f + 0.2f) : cost;
    }

    public float GetPowerOxyUsedPreSec() => HasData ? data.oxygenSpeedRate * GetFourMulSpeedCost() * 100 : 500;

    public override string LevelGain()
    {
        var before = Math.Max(1, data.GetCurDefPower(false) - data.stepPower);
        return $"{Text("发电效率")} +{100 * data.stepPower / before}%\n{Text("电能产量")} +{data.stepPower}MJ";
    }

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        if (!turnOnPower)
        {
            sign.FlashTip(Text("停车"));
            return true;
        }
        sign.FlashIcon(Ids.powerEngerIdA);
        sign.FlashTip(MyTool.GetNumMathStr(GameInfo.Instance.GetObjStoredNum(Ids.powerEngerIdA), 0));
        return true;
    }
}
