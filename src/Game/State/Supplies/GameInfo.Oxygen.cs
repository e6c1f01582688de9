namespace Lamplight.Game.State;

// Air: how much there is, who breathes it, and what the player's setting does to people and visitors.
public sealed partial class GameInfo
{
    const float SurfaceHeight = 30;
    const int OxygenOfOneCoin = 100;
    const float HalfAir = 0.5f, DeepAir = 0.6f;

    // Researches that enlarge the stores, by the numbers of their table.
    const int BiggerTanks = 120, BiggerPantry = 121, BiggerCabinet = 122;

    /// <summary>Whoever has air for so long can wait for the next customers.</summary>
    public const float SafeDays = 3;

    /// <summary>Tanks that fill themselves leave so many cans in the purse: the wages of a young bunker for a week.</summary>
    public const int LastCans = 1500;

    public int maxOxygenCapacity = 1000000; // as last computed

    // Shares of people and power in the use, for the oxygen window.
    float personUsedOxygenV = 0.1f, powerUsedOxygenV;
    float personOxygenRate;
    readonly Dictionary<int, float> useOxygenVDic = []; // visitors' breath by second
    Every newShares = new(10);

    // Nobody suffocates, starves or falls ill of dirt before the player has been told about that supply.
    public static bool AirCounts => IsTaught(flowStep.oxygenAdd);
    public static bool FoodCounts => IsTaught(flowStep.foodAdd);
    public static bool HygieneCounts => IsTaught(flowStep.drugAdd);

    static bool IsTaught(flowStep supply) => GameBeginFlow.InstanceOrNull?.hasActivedStep(supply) == true;

    public float curOxygenV { get => data.CurOxygenV; set => data.CurOxygenV = value; }

    /// <summary>The player's setting, 0 to 1.</summary>
    public float autoSetedOxygenRateV => data.autoSetedOxygenRateV;

    public void OnSetAutoAddOxygen(float setedV) => data.autoSetedOxygenRateV = setedV;

    /// <summary>How deeply everybody breathes.</summary>
    float BreathRate
    {
        get
        {
            if (curOxygenV <= 0) return 0.1f;
            var set = autoSetedOxygenRateV;
            return set > HalfAir ? set + 3 * (set - HalfAir) : set;
        }
    }

    /// <summary>Above half air each breath costs four times as much, and nobody feels any better for it.</summary>
    public bool WastesAir => autoSetedOxygenRateV > DeepAir;

    /// <summary>How long the store would last at half air.</summary>
    public float GetOxygenLastDayAtHalf() => GetOxygenLastDay() * BreathRate / HalfAir;

    public float GetUseOxygenNumPreDay()
    {
        if (AdminstorManager.InstanceOrNull is not { } people) return 0;
        var points = 0;
        foreach (var admin in people.adminstorDataList) points += admin.oxygenPoint;
        foreach (var crew in people.crewDataList) points += crew.oxygenPoint;
        foreach (var soldier in people.soldierList)
            if (soldier.Exists() && soldier.Position.Y < SurfaceHeight) points += soldier.data.oxygenPoint;
        return TimeSystem.Instance.oneDayTime * BreathRate * points;
    }

    /// <summary>Air cans that the whole bunker breathes in a day at the present setting.</summary>
    public int CansADay() => (int)GetUseOxygenNumPreDay() / OxygenOfOneCoin;

    /// <summary>Air cans that somebody breathes in a day at the present setting.</summary>
    public float CansADay(ActorData person) => TimeSystem.Instance.oneDayTime * BreathRate * person.oxygenPoint / OxygenOfOneCoin;

    /// <summary>Using air begins with the research centre's first level; what was paid for always comes in.</summary>
    public void AddOrSubOxygen(float value, bool byPower = false)
    {
        if (value < 0 && ResearchLevel < 1) return;
        curOxygenV = MathF.Max(curOxygenV + value, 0);
    }

    /// <summary>One step of a purchase, a hundredth of what fits in. Where a room was torn down there may be more already.</summary>
    int AirInAStep => Math.Clamp(maxOxygenCapacity - (int)curOxygenV, 0, maxOxygenCapacity / 100);

    public int CansInAStep => AirInAStep / OxygenOfOneCoin;

    /// <summary>Buys one step of air. Says how many cans were opened.</summary>
    public int OpenCans()
    {
        GetOxygenLastRate(); // counts anew what fits in
        return OpenCans(AirInAStep);
    }

    int OpenCans(int air, int leaving = 0)
    {
        var cans = Math.Min(air / OxygenOfOneCoin, curCoinNum - leaving);
        if (cans < 1) return 0;
        AddOrSubCoin(-cans);
        AddOrSubOxygen(cans * OxygenOfOneCoin);
        return cans;
    }

    /// <summary>Whoever wants it never has to think of the tanks again. More than a few days of air at a time would empty the purse.</summary>
    public bool FillsTanks { get => data.fillsTanks; set => data.fillsTanks = value; }

    /// <summary>Opens some cans as long as the tanks are less full than the air is set.</summary>
    public void AutoSetOxygen()
    {
        const float More = .03f, Most = .05f; // of what fits in
        var lacking = autoSetedOxygenRateV - GetOxygenLastRate();
        if (autoSetedOxygenRateV > 0 && lacking > 0) OpenCans((int)(maxOxygenCapacity * MathF.Min(lacking + More, Most)), leaving: LastCans);
    }

    /// <summary>Money is air. Nobody suffocates beside a full purse, but the player hears who has opened it.</summary>
    void BreatheFromThePurse()
    {
        if (!AirCounts || curOxygenV > 0 || OpenCans() < 1) return;
        var news = Text("air_from_purse");
        if (InfoTipManager.IsNewsThat(news))
            InfoTipManager.Remind(news, () => MainUIPanel.InstanceOrNull?.OnShowMainUnitInfo(MainUIInfoShowWin.Oxygen));
    }

    /// <summary>How full the store is. It grows with the rooms.</summary>
    public float GetOxygenLastRate()
    {
        var capacity = !researchCenter.Exists()
            ? 500000
            : RoomNum * 200000 * ScienceRate(BiggerTanks, forItemId: 0) + 500000;
        maxOxygenCapacity = (int)capacity;
        return curOxygenV / capacity;
    }

    public float GetOxygenRate() => curOxygenV > 0 ? autoSetedOxygenRateV : 0.1f;

    /// <summary>Empty tanks last for nobody, also when nobody is left to breathe.</summary>
    public float GetOxygenLastDay() => curOxygenV <= 0 ? 0 : DaysLeft(curOxygenV, GetUseOxygenNumPreDay());

    /// <summary>How long there would be air, also from the purse, after something has been bought.</summary>
    public float GetOxygenLastDayAfter(int coins) =>
        DaysLeft(curOxygenV + OxygenOfOneCoin * MathF.Max(curCoinNum - coins, 0), GetUseOxygenNumPreDay());

    /// <summary>How much more or fewer visitors come for the air.</summary>
    public float GetClientRateByOxygen()
    {
        var set = GetOxygenRate();
        return (set - 0.67f) / (set > 0.67f ? 0.33f : 0.67f) * 0.5f;
    }

    public void FlashActorAndPowerUsedOxygen(float value, bool byPower)
    {
        if (byPower) powerUsedOxygenV += MathF.Abs(value);
        else personUsedOxygenV += MathF.Abs(value);
    }

    public void FlashPersonOxygenRate()
    {
        var all = personUsedOxygenV + powerUsedOxygenV;
        if (all == 0) return;
        personOxygenRate = personUsedOxygenV / all;
        if (newShares.Due()) personUsedOxygenV = powerUsedOxygenV = 0;
    }

    public float GetPersonOxygenRate() => personOxygenRate = MathF.Max(personOxygenRate, 0.1f);

    public void SetClientUsedOxygen(float usedPointV)
    {
        var second = (int)Now;
        useOxygenVDic[second] = useOxygenVDic.GetValueOrDefault(second) + usedPointV;
        var oldest = second - 0.2f * TimeSystem.Instance.oneDayTime;
        foreach (var old in useOxygenVDic.Keys.Where(at => at < oldest).ToList()) useOxygenVDic.Remove(old);
    }

    static int RoomNum => HomeFieldManager.InstanceOrNull?.GetAllBuilding().Count ?? 0;

    /// <summary>Half more for each step of the research that enlarges a store.</summary>
    float ScienceRate(int type, int forItemId) => 1 + 0.5f * (FindScience(type, forItemId)?.curStep ?? 0);

    public ScienceData? FindScience(int type, int forItemId) => !researchCenter.Exists() ? null
        : researchCenter.data.scienceDataList.Find(science => science.type == type && science.forItemId == forItemId);

    /// <summary>Never more than 999, which also stands for "nobody uses any".</summary>
    static float DaysLeft(float store, float usePerDay) => usePerDay > 0 ? MathF.Min(store / usePerDay, 999) : 999;
}
