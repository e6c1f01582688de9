namespace Lamplight.Game.State;

// Food: people eat it from the store, as much as the player's ration allows.
public sealed partial class GameInfo
{
    public int curFoodId;
    public float curFoodNum;
    public float autoSetedFoodRateV = 1; // the player's ration, 0 to 1
    float subedFoddV; // eaten, but not yet a whole portion

    public int CurFoodId
    {
        get => curFoodId;
        set => curFoodId = data.curFoodId = value;
    }

    public float CurFoodNum
    {
        get => curFoodNum;
        set => curFoodNum = data.curFoodNum = value;
    }

    public void OnSetAutoAddFoodRate(float setedV)
    {
        data.autoSetedFoodRateV = setedV;
        autoSetedFoodRateV = MathF.Max(setedV, 0.01f);
        needSave = true;
    }

    public float GetUseFoodNumPreDay()
    {
        if (!itemDefData.ContainsKey(curFoodId)) Log($"no curFoodId  {curFoodId}");
        if (AdminstorManager.InstanceOrNull is not { } people) return 0;
        return people.adminstorList.Sum(Eats) + people.crewList.Sum(Eats) + people.soldierList.Sum(Eats);

        static float Eats(ActorBase person) => person.GetFoodNumPreDay();
    }

    /// <summary>At most one portion leaves the store at a time; the rest waits.</summary>
    public void SubFood(float v)
    {
        subedFoddV += v;
        if (subedFoddV > 1)
        {
            SubObjFormWareHouse(Ids.foodId, 1);
            subedFoddV -= 1;
        }
    }

    public float GetFoodLastDay()
    {
        var use = GetUseFoodNumPreDay();
        return use > 0 ? GetObjStoredNum(Ids.foodId) / use : 10;
    }

    public int GetMaxFoodStoriedV() => (int)(RoomNum * 10 * ScienceRate(BiggerPantry, Ids.foodId));

    public float GetFoodRate() => curFoodNum > 0 ? autoSetedFoodRateV : 0.01f;

    public float GetTireDownRateByFood(bool inWork)
    {
        if (curFoodNum == 0) return inWork ? 2 : 0.5f;
        return 0.5f + 1.5f * (inWork ? 1 - autoSetedFoodRateV : autoSetedFoodRateV);
    }
}
