namespace Lamplight.Game.State;

// Hygiene: what keeps the rooms clean and the people well.
public sealed partial class GameInfo
{
    public int curPowerId; // what the power stations burn
    public int curDrugId;
    public float curDrugNum;
    public float autoSetedDrugRateV = 1; // the player's setting, 0 to 1

    public int CurPowerId
    {
        get => curPowerId;
        set => curPowerId = data.curPowerId = value;
    }

    public int CurDrugId
    {
        get => curDrugId;
        set => curDrugId = data.curDrugId = value;
    }

    public float CurDrugNum
    {
        get => curDrugNum;
        set => curDrugNum = data.curDrugNum = value;
    }

    public void OnSetAutoAddHygienicRate(float setedV)
    {
        data.autoSetedDrugRateV = setedV;
        autoSetedDrugRateV = setedV <= 0 ? 0.01f : setedV;
        needSave = true;
    }

    public float GetUseDrugNumPreDay()
    {
        var set = autoSetedDrugRateV;
        var rate = set > 0.7f ? 0.7f + MathF.Sin(5 * (set - 0.7f)) : set;
        return rate * GetUsedDurgPointPreSec() * TimeSystem.Instance.oneDayTime / DrugPoint;
    }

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

    public void SubDrug(float v) => CurDrugNum = MathF.Max(curDrugNum - v, 0);

    public float GetDrugLastDay() => DaysLeft(curDrugNum, GetUseDrugNumPreDay());

    public int GetMaxDrugStoriedV() => (int)(RoomNum * 10 * ScienceRate(BiggerCabinet, Ids.drugId));

    public float GetHygienicRate() => curDrugNum > 0 ? autoSetedDrugRateV : 0.01f;

    public float GetIllRateByDrug()
    {
        var rate = MathF.Cos(1.57f * autoSetedDrugRateV);
        return rate < 0.1f ? 0 : rate;
    }

    public float GetpRateByDrug() => MathF.Sin(3.14f * autoSetedDrugRateV - 1.57f);

    /// <summary>Dirt that somebody brings in costs drugs, until the lesson about hygiene has been given.</summary>
    public void SubDrugPoint(float usedPointV, bool isClient)
    {
        if (!researchCenter.Exists() || GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.drugAdd) == true
            || TimeSystem.Instance.curDay > 30) return;
        SubDrug(usedPointV / DrugPoint);
    }

    /// <summary>One second of breathing, eating and cleaning.</summary>
    void UseSupplies()
    {
        var day = TimeSystem.Instance.oneDayTime;
        AddOrSubOxygen(-GetUseOxygenNumPreDay() / day);
        SubFood(GetUseFoodNumPreDay() / day);
        // Everybody eats from the store: it is empty exactly when nobody is fed.
        CurFoodNum = GetObjStoredNum(Ids.foodId);
        SubDrug(GetUseDrugNumPreDay() / day);
    }
}
