namespace Lamplight.Game.State;

// Hygiene: what keeps the rooms clean and the people well.
public sealed partial class GameInfo
{
    /// <summary>What the power stations burn.</summary>
    public int curPowerId { get => data.curPowerId; set => data.curPowerId = value; }
    public int curDrugId { get => data.curDrugId; set => data.curDrugId = value; }
    public float curDrugNum { get => data.curDrugNum; set => data.curDrugNum = value; }

    /// <summary>How much is cleaned, 0.01 to 1: some dirt is wiped away even where the player has set nothing.</summary>
    public float autoSetedDrugRateV => data.autoSetedDrugRateV <= 0 ? 0.01f : data.autoSetedDrugRateV;

    public void OnSetAutoAddHygienicRate(float setedV) => data.autoSetedDrugRateV = setedV;

    /// <summary>How rations are set in a new game; what they do to people is reckoned from there.</summary>
    const float Usual = 0.7f;

    /// <summary>What is used up at a setting. Plenty costs far more than enough.</summary>
    internal static float UsedAt(float set) => set > Usual ? Usual + MathF.Sin(5 * (set - Usual)) : set;

    public float GetUseDrugNumPreDay() =>
        UsedAt(autoSetedDrugRateV) * GetUsedDurgPointPreSec() * TimeSystem.Instance.oneDayTime / DrugPoint;

    public float GetUsedDurgPointPreSec() => 5 * RoomNum + 10;

    /// <summary>What one unit of the drug in use does.</summary>
    int DrugPoint
    {
        get
        {
            if (!itemDefData.TryGetValue(curDrugId, out var drug)) return 100;
            if (drug.drugPoint == 0) drug.drugPoint = 100;
            return drug.drugPoint;
        }
    }

    /// <summary>Points a second that people carry in on a usual day. They are wiped up as they come, and not a second time.</summary>
    const float CarriedIn = 1;

    /// <summary>Mud costs more than dust.</summary>
    const int Mud = 5;

    /// <summary>Somebody has left dirt. It is cleaned at once, and as thoroughly as all else.</summary>
    public void AddDirtyV(float dirtyV) => Clean(Mud * dirtyV);

    void Clean(float points) => SubDrug(UsedAt(autoSetedDrugRateV) * points / DrugPoint);

    public void SubDrug(float v) => curDrugNum = MathF.Max(curDrugNum - v, 0);

    public float GetDrugLastDay() => DaysLeft(curDrugNum, GetUseDrugNumPreDay());

    public int GetMaxDrugStoriedV() => (int)(RoomNum * 10 * ScienceRate(BiggerCabinet, Ids.drugId));

    public float GetHygienicRate() => curDrugNum > 0 ? autoSetedDrugRateV : 0.01f;

    /// <summary>How often bites make ill, beside a bunker of the usual cleanliness. Until there is a pharmacy nobody looks at the dirt.</summary>
    public float GetIllRateByDrug() => HygieneCounts ? IllAt(GetHygienicRate()) / IllAt(Usual) : 1;

    /// <summary>How much a sale adds to the bunker's good name, beside one of the usual cleanliness.</summary>
    public float GetpRateByDrug() => HygieneCounts ? FameAt(GetHygienicRate()) / FameAt(Usual) : 1;

    static float IllAt(float set) => MathF.Cos(1.57f * set) is >= 0.1f and var rate ? rate : 0;
    static float FameAt(float set) => 1 + 0.5f * MathF.Sin(3.14f * set - 1.57f);

    /// <summary>One second of breathing, eating and cleaning.</summary>
    void UseSupplies()
    {
        var day = TimeSystem.Instance.oneDayTime;
        AddOrSubOxygen(-GetUseOxygenNumPreDay() / day);
        if (FillsTanks && GetOxygenLastDay() < SafeDays) AutoSetOxygen();
        BreatheFromThePurse();
        SubFood(GetUseFoodNumPreDay() / day);
        // Everybody eats from the store: it is empty exactly when nobody is fed.
        curFoodNum = MealsInStore;
        Clean(GetUsedDurgPointPreSec() - CarriedIn);
    }
}
