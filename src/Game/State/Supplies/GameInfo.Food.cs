namespace Lamplight.Game.State;

// Food: people eat it from the store, as much as the player's ration allows.
public sealed partial class GameInfo
{
    float subedFoddV; // eaten, but not yet a whole portion

    public int curFoodId { get => data.curFoodId; set => data.curFoodId = value; }
    public float curFoodNum { get => data.curFoodNum; set => data.curFoodNum = value; }

    /// <summary>The ration, 0.01 to 1: who is set to nothing still gets crumbs.</summary>
    public float autoSetedFoodRateV => MathF.Max(data.autoSetedFoodRateV, 0.01f);

    public void OnSetAutoAddFoodRate(float setedV) => data.autoSetedFoodRateV = setedV;

    public float GetUseFoodNumPreDay()
    {
        if (!itemDefData.ContainsKey(curFoodId)) Log($"no curFoodId  {curFoodId}");
        if (AdminstorManager.InstanceOrNull is not { } people) return 0;
        var enough = people.adminstorList.Sum(Eats) + people.crewList.Sum(Eats) + people.soldierList.Sum(Eats);
        return enough * UsedAt(autoSetedFoodRateV) / Usual;

        static float Eats(ActorBase person) => person.GetFoodNumPreDay();
    }

    /// <summary>How many usual meals are in one piece of what the player has chosen.</summary>
    public float MealsInPiece =>
        itemDefData.GetValueOrDefault(curFoodId) is { foodPoint: > 0 } food ? (float)food.foodPoint / itemDefData[Ids.foodId].foodPoint : 1;

    /// <summary>The same for anything in the store; 0 for what nobody is given.</summary>
    public float MealsIn(int id) => id == Ids.foodId ? 1 : id == curFoodId ? MealsInPiece : 0;

    /// <summary>The usual food counts, too: people go back to it.</summary>
    float MealsInStore => GetObjStoredNum(Ids.foodId) + (curFoodId == Ids.foodId ? 0 : MealsInPiece * GetObjStoredNum(curFoodId));

    /// <summary>At most one portion leaves the store at a time; the rest waits.</summary>
    public void SubFood(float v)
    {
        subedFoddV += v;
        if (subedFoddV > MealsInPiece)
        {
            subedFoddV -= MealsInPiece;
            SubObjFormWareHouse(curFoodId, 1);
        }
        if (curFoodId == Ids.foodId || GetObjStoredNum(curFoodId) > 0) return;
        InfoTipManager.Tell(string.Format(Text("food_back_to_usual"), GUItool.NameOf(curFoodId)), infoTipType.warning);
        curFoodId = Ids.foodId;
    }

    /// <summary>What people eat when the kitchen gives them nothing: potatoes as they are, then what was meant for travellers.</summary>
    static readonly int[] AnythingElse = [Ids.potatoId, Ids.exploreWeaponId, Ids.ChocolateID];

    /// <summary>Nobody starves beside a full warehouse, but the player hears who has been there. False when nothing is left.</summary>
    public bool EatAnythingElse()
    {
        var food = Array.Find(AnythingElse, thing => GetObjStoredNum(thing) > 0);
        if (food == 0) return false;
        SubObjFormWareHouse(food, 1);
        var isCooked = curFoodNum > 0; // but nobody gets any: the ration is set to nothing
        var news = string.Format(Text(isCooked ? "food_without_ration" : "food_from_store"), GUItool.NameOf(food));
        if (!InfoTipManager.IsNewsThat(news)) return true;
        InfoTipManager.Remind(news, () =>
        {
            if (isCooked) MainUIPanel.InstanceOrNull?.OnShowMainUnitInfo(MainUIInfoShowWin.Food);
            else ItemInfoWin.InstanceOrNull?.FlashDataById(Ids.foodId);
        });
        return true;
    }

    public float GetFoodLastDay()
    {
        var use = GetUseFoodNumPreDay();
        return use > 0 ? MealsInStore / use : 10;
    }

    /// <summary>What the larder holds; it grows with the rooms.</summary>
    public int GetMaxFoodStoriedV() => (int)(RoomNum * 10 * ScienceRate(BiggerPantry, Ids.foodId));

    public float GetFoodRate() => curFoodNum > 0 ? autoSetedFoodRateV : 0.01f;

    /// <summary>How fast people tire at work or recover at rest, beside the usual ration.</summary>
    public float GetTireDownRateByFood(bool inWork)
    {
        if (curFoodNum == 0) return inWork ? 2 : 0.5f;
        return At(autoSetedFoodRateV) / At(Usual);

        float At(float set) => 0.5f + 1.5f * (inWork ? 1 - set : set);
    }
}
