namespace Lamplight.Game.People;

// Stamina, attributes, experience and pay.
public sealed partial class ActorData
{
    public void InitActorName() => actorName = ActorAttrManager.GetActorName(ID);

    /// <summary>Some rows have a number in place of a name, or nothing.</summary>
    public void NameIfNameless()
    {
        if (actorName == "" || int.TryParse(actorName, out _)) InitActorName();
    }

    public int GetDefExp() => Math.Max(defExp * (1 + level * level), 100);

    /// <summary>The highest level of an attribute: 0 production, 1 endurance, 2 research.</summary>
    public int GetMaxAttrLv(int type) => 9 + 10 * superAttrList[type];

    /// <summary>The level of an attribute: 0 production, 1 endurance, 2 research.</summary>
    public int GetAttrLv(int type) => type switch { 0 => produceV, 1 => persistence, 2 => reseachV, _ => 0 };

    /// <summary>Enough has been learnt for the next level, and this attribute can still rise.</summary>
    public bool CanUpgrade(int type) => exp >= GetDefExp() && GetAttrLv(type) < GetMaxAttrLv(type);

    /// <summary>Percent by which this person would help at work.</summary>
    public int GetEffV(int type) => 3 + 3 * GetAttrLv(type);

    /// <summary>Percent by which this person helps; nothing while resting.</summary>
    public int GetCurEffV(int type) => curRestV > 0 || type is < 0 or > 2 ? 0 : GetEffV(type);

    public int GetMaxPhysicalV() => 1000 + 200 * persistence;

    public Colour GetTireLableColor() => Tones.Stamina(physicalV / GetMaxPhysicalV());

    float ITires.Stamina => physicalV;
    int ITires.MostStamina => GetMaxPhysicalV();
    void ITires.Rest(int gain) => AddPhysicalByPay(gain);

    public void AddPhysicalByPay(int addedV) => physicalV = MathF.Min(physicalV + addedV, GetMaxPhysicalV());

    public void OnUpgradeAttr(int type)
    {
        if (type == 0) produceV++;
        if (type == 1) persistence++;
        if (type == 2) reseachV++;
        exp = MathF.Max(exp - GetDefExp(), 0);
        level++;
        Deeds.Tell(Deed.Promoted);
    }

    public const int LeastWage = 500;

    public int GetAdminDefWeekSalary() =>
        weekSalary = step < 0 ? 0 : (int)((1 + salaryRate * 0.01f) * (LeastWage + 50 * (produceV + reseachV)));

    /// <summary>The caretaker of the power stations asks for nothing.</summary>
    public int GetAdminDaySalary() => ID == Ids.caretakerID ? 0 : (int)(defWeekSalary / 7f);

    /// <summary>Came for board and glory, as everybody without a name once did.</summary>
    public bool WorksForNothing => defWeekSalary < 1 && ID != Ids.caretakerID;

    public void OnPay() => (weekSalary, hasShowSalaryTip) = (0, false);

    public int GetHeroAppearanceFee()
    {
        var fee = salary >= 100 ? salary : 0;
        return fee + level * (fee / 5);
    }

    /// <summary>Until the contract is over; below 0 afterwards.</summary>
    public float WeeksLeft => periodOfValidity - curPeriod / (7 * TimeSystem.Instance.oneDayTime);

    public bool IsOverPeriod() => curPeriod > TimeSystem.Instance.oneDayTime * 7 * periodOfValidity;

    /// <summary>Meals a day.</summary>
    public float GetFoodNumPreDay() => Meals(foodPoint * TimeSystem.Instance.oneDayTime);

    /// <summary>Meals since this person moved in.</summary>
    public float GetEatenFoodNum() => Meals(foodUsedV);

    static float Meals(float hundredths) =>
        GameInfo.Instance.itemDefData.TryGetValue(Ids.foodId, out var food) ? hundredths * 0.01f / food.foodPoint : 0;

    public int GetDefCarreid() => baseCarried + stepCarried * level;
}
