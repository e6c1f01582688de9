namespace Lamplight.Game.World;

/// <summary>An army that the player has sent out: who marches, where to, and what they carry. Their supplies are part of that.</summary>
public sealed class WorldArmyData : TravellerData
{
    const int FirstItem = 1000;

    public int ID;
    public string armyName = "";
    public bool inGarrison;
    public float exp;
    public List<int> soldierIdList = [], soliderNumList = [];
    /// <summary>What they eat and heal with; 0 = they have none.</summary>
    public int foodId, drugId;
    public List<int> resIdList = [];
    public List<float> resNumList = [];

    public WorldArmyData() => ID = MyTool.GetTimeStamp();

    /// <summary>What the player calls it; an army without a name goes by its number.</summary>
    public string Name => armyName.Length > 0 ? armyName
        : string.Format(Text("军团"), WorldScenceManager.Instance.worldArmyDataList.IndexOf(this) + 1);

    public void GoTaget() => (inWalk, inGarrison) = (true, false);

    public int GetActorNum() => soliderNumList.Sum();

    /// <summary>Of everybody, medics included.</summary>
    public int GetTotalAttack() => (int)GetSoldierDic().Sum(kind => kind.GetDefAttack());

    public int GetCapacity() => (int)GetSoldierDic().Sum(kind => kind.capcity);

    public Dictionary<int, float> GetCarriedDic() => Counts.Read(resIdList, resNumList);

    public Dictionary<int, int> GetSoldierDic() => Counts.Read(soldierIdList, soliderNumList).Where(kind => kind.Value > 0).ToDictionary();

    /// <summary>Coins, which they breathe, food and medicine; all else is cargo.</summary>
    public Dictionary<int, float> GetSupplyDic() => GetCarriedDic().Where(thing => IsSupply(thing.Key)).ToDictionary();

    /// <summary>Air, food and medicine: with less nobody settles anywhere.</summary>
    public bool HasAllSupplies => GetSupplyDic().Count == 3;

    public bool IsSupply(int id) => id == Ids.coinID || id >= FirstItem && (id == foodId || id == drugId);

    /// <summary>Days until these soldiers have nothing left to breathe, to eat and to heal with.</summary>
    public static float DaysLeft(
        Dictionary<int, int> soldiers, IEnumerable<KeyValuePair<int, float>> supplies, Disaster weather = Disaster.fine) =>
        supplies.Max(thing => WorldArmyUnit.UsedInADay(soldiers, thing.Key) * StormNeeds.Rate(weather, thing.Key) is > 0 and var perDay
            ? thing.Value / perDay : 0f as float?) ?? 0;

    /// <summary>When they have finished what they ate, they open what else they carry of that kind.</summary>
    public void ChooseSupplies()
    {
        foodId = Choose(foodId, item => item.foodPoint);
        drugId = Choose(drugId, item => item.drugPoint);

        int Choose(int now, Func<ItemData, int> worth) => resIdList.Contains(now) && now != 0 ? now
            : resIdList.Find(id => GameInfo.Instance.itemDefData.GetValueOrDefault(id) is { } item && worth(item) > 0);
    }

    /// <summary>Goods and soldiers together, in whole pieces, as they are traded.</summary>
    public Dictionary<int, int> GetAllObjDic() => GetCarriedDic().Whole().Concat(GetSoldierDic()).ToDictionary();

    public void SetSoldierList(Dictionary<int, int> soldiers) => Counts.Write(soldiers, soldierIdList, soliderNumList, count => count >= 1);

    public void SetCarriedList(Dictionary<int, float> carried) => Counts.Write(carried, resIdList, resNumList, amount => amount > 0);

    public void SetAllObj(Dictionary<int, int> all)
    {
        SetSoldierList(all.Where(thing => SoldierKinds.IsSoldier(thing.Key)).ToDictionary());
        SetCarriedList(all.Where(thing => !SoldierKinds.IsSoldier(thing.Key) && thing.Value >= 1)
            .ToDictionary(thing => thing.Key, thing => (float)thing.Value));
    }
}
