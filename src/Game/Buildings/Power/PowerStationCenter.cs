namespace Lamplight.Game.Buildings;

/// <summary>
/// The power of all stations together. Prices are paid from here, and once a second every room that is switched on
/// takes its share; when it doesn't reach, one of them goes dark.
/// </summary>
public sealed class PowerStationCenter : Script
{
    const float LowPart = 0.05f, StartTime = 5;

    public float curUsedPowerPerDay;

    Every balance = new(1);

    protected override void Awake()
    {
        if (GameInfo.InstanceOrNull is { } game) game.powerStation ??= this;
    }

    protected override void Update()
    {
        if (balance.Due() && !GameInfo.BunkerRests && GameInfo.InstanceOrNull?.researchCenter.Exists() == true) GetBuildingUsed();
    }

    /// <summary>
    /// All that are finished. Every room asks for the power several times a second, so this looks at nothing but the stations.
    /// </summary>
    public List<PowerStation> GetPowerList()
    {
        var home = HomeFieldManager.Instance;
        var stations = new List<PowerStation>(3);
        Add(home.powerStation);
        foreach (var cave in home.allCaveList) Add(cave.building as PowerStation);
        return stations;

        void Add(PowerStation? station)
        {
            if (station.Exists() && station.data.hasBuilded && !stations.Contains(station)) stations.Add(station);
        }
    }

    public float GetCurCapcity() => GetPowerList().Sum(station => station.data.curCapacityV);

    public float GetMaxCapcity() => GetPowerList().Sum(station => station.GetMaxCapcity());

    /// <summary>What all stations make in a day, in the present weather.</summary>
    public float GetPorduceV() => GetPowerList().Sum(station => station.produceV);

    public float GetUseItemNumPreDay(int fuel) => GetPowerList().Sum(station => station.GetUseItemNumPreDay(fuel));

    public bool IsLowPowerCapcity() => GetCurCapcity() / GetMaxCapcity() < LowPart;

    /// <summary>Adds power to all stations alike, or draws it from those that have some until the sum is paid.</summary>
    public void AddOrSubCapcity(float usedV)
    {
        var stations = GetPowerList();
        if (usedV > 0)
            foreach (var station in stations) station.data.curCapacityV += usedV / stations.Count;
        for (var open = -usedV; open > 0;)
        {
            var full = stations.FindAll(station => station.data.curCapacityV > 0);
            if (full.Count == 0) return;
            var share = open / full.Count;
            // What is left of a rounded sum is no debt.
            if (share < 1e-4f) return;
            foreach (var station in full)
            {
                var paid = MathF.Min(station.data.curCapacityV, share);
                station.data.curCapacityV -= paid;
                open -= paid;
            }
        }
    }

    void GetBuildingUsed()
    {
        var rooms = HomeFieldManager.Instance.GetActivedBuildingList();
        curUsedPowerPerDay = rooms.Where(IsConsumer).Sum(room => room.GetCurPower()) + (RocketManager.InstanceOrNull?.Lit.Sum(part => part.Power) ?? 0);
        var perSecond = curUsedPowerPerDay / TimeSystem.Instance.oneDayTime;
        if (GetCurCapcity() <= perSecond && Now > StartTime) SwitchOneOff(rooms);
        AddOrSubCapcity(-perSecond);
    }

    bool IsConsumer(Building room)
    {
        if (!room.HasData) Log("  建筑无数据 " + room.Name);
        return room.HasData && room.DrawsPower;
    }

    /// <summary>Chance may spare them all for a second; the last room is never touched.</summary>
    void SwitchOneOff(List<Building> rooms)
    {
        var consumers = rooms.SkipLast(1).Where(IsConsumer).ToList();
        if (rooms.Count == 0) return;
        var choice = Chance.Range(0, rooms.Count - 1);
        if (choice >= consumers.Count) return;
        consumers[choice].TurnOnPower = false;
        // Within a minute many may go dark, one after the other.
        var words = Text(Notices.lackPower);
        if (InfoTipManager.IsNewsThat(words, quiet: 180)) InfoTipManager.Warn(words, () => Panels.Open("PowerStationPanel"));
    }
}
