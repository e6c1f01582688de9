namespace Lamplight.Game.World;

/// <summary>An outpost of the player: which armies hold it, and the store that they share.</summary>
public sealed class StrongpointData
{
    const int FirstCapacity = 2000, FirstShelves = 400, MoreForNext = 100;

    /// <summary>What fits on new shelves.</summary>
    public const int Shelves = 500;

    /// <summary>How often its store has been enlarged.</summary>
    public int level;
    public Vector3 pos;
    /// <summary>The armies that hold it, in the order in which they came.</summary>
    public List<int> armyIdList = [];
    /// <summary>What everybody here eats and heals with; 0 = not chosen yet.</summary>
    public int foodId, drugId;
    /// <summary>How far round it they dig.</summary>
    public int range = 40;
    public List<int> objIdList = [];
    public List<float> objNumList = [];

    public Dictionary<int, float> GetStoredDic() => Counts.Read(objIdList, objNumList);

    public int GetDefCapacity() => level * Shelves + FirstCapacity;

    /// <summary>Pieces of one material that go into the next shelves.</summary>
    public int ShelvesTake => level * MoreForNext + FirstShelves;

    /// <summary>The material of which there is most; 0 without any.</summary>
    public int Timber => GetStoredDic().Where(thing => GameInfo.Instance.matDefData.ContainsKey(thing.Key) && Weight.Of(thing.Key) > 0)
        .DefaultIfEmpty().MaxBy(thing => thing.Value).Key;

    public bool CanBuildShelves => StockOf(Timber) >= ShelvesTake && Timber > 0;

    /// <summary>Of what they dig up, the soldiers build more room for it.</summary>
    public void BuildShelves()
    {
        if (!CanBuildShelves) return;
        AddorSubObj(Timber, -ShelvesTake);
        level++;
    }

    public int GetCurCapacityV() => Weight.Of(GetStoredDic().Whole());

    /// <summary>
    /// A full store takes no more of what lies there already. What is new is always looked at, and
    /// what weighs nothing never matters.
    /// </summary>
    public void AddorSubObj(int objId, float objNum)
    {
        if (objNum > 0 && objIdList.Contains(objId) && Weight.Of(objId) > 0 && GetCurCapacityV() >= GetDefCapacity()) return;
        PutAway(objId, objNum);
    }

    /// <summary>However full the store is: a whole find isn't left lying.</summary>
    public void PutAway(int objId, float objNum) => Counts.Change(objIdList, objNumList, objId, objNum);

    public void SetToObjList(Dictionary<int, float> stored) => Counts.Write(stored, objIdList, objNumList, amount => amount > 0);

    /// <summary>After goods have changed hands in whole pieces; what is being dug up just now stays.</summary>
    public void SetToObjList(Dictionary<int, int> whole)
    {
        var stored = GetStoredDic();
        foreach (var (id, amount) in stored.ToArray()) stored[id] = amount - (int)amount + whole.GetValueOrDefault(id);
        foreach (var (id, num) in whole) stored.TryAdd(id, num);
        SetToObjList(stored);
    }

    /// <summary>What everybody here breathes, eats and heals with, and how much of it there is.</summary>
    public Dictionary<int, float> GetSupplyDic() => new[] { Ids.coinID, foodId, drugId }.Distinct().ToDictionary(id => id, StockOf);

    public float StockOf(int id) => objIdList.IndexOf(id) is >= 0 and var place ? objNumList[place] : 0;

    /// <summary>They need all three of it.</summary>
    public bool IsLacking => foodId == 0 || drugId == 0 || GetSupplyDic().Values.Any(amount => amount <= 0);

    /// <summary>The army moves in with all that it carries, however full the store is.</summary>
    public void JoinOneArmy(WorldArmyData army)
    {
        if (!armyIdList.Contains(army.ID)) armyIdList.Add(army.ID);
        var stored = GetStoredDic();
        foreach (var (id, amount) in army.GetCarriedDic()) stored.Change(id, amount);
        SetToObjList(stored);
        army.SetCarriedList([]);
        if (foodId == 0) foodId = army.foodId;
        if (drugId == 0) drugId = army.drugId;
        (army.pos, army.inWalk, army.inGarrison) = (pos, false, true);
    }

    /// <summary>Whoever goes last takes everything along.</summary>
    public void LeaveOnrArmy(WorldArmyData army)
    {
        if (!armyIdList.Remove(army.ID) || armyIdList.Count > 0) return;
        var carried = army.GetCarriedDic();
        foreach (var (id, amount) in GetStoredDic()) carried.Change(id, amount);
        army.SetCarriedList(carried);
        if (army.foodId == 0) army.foodId = foodId;
        if (army.drugId == 0) army.drugId = drugId;
        SetToObjList(new Dictionary<int, float>());
    }
}
