namespace Lamplight.Game.Tribes;

/// <summary>What is saved of a tribe: how it stands with the bunker, how strong it is, and what it has in store.</summary>
public sealed partial class TribeData
{
    public int ID;
    public string name = "";
    public Disaster disaster;
    public int friendliness; // -100 to 100
    public int military; // 0 to 5
    public int level;
    public int saleMatCost; // owed for the materials of its land
    public int helpInBattle; // 1: it has promised to come
    public string tribeInfo = "";
    public List<int> specailItemIdList = [];
    public List<float> specailItemNumList = [];
    public List<int> objIdList = [];
    public List<float> objNumList = [];

    const int FirstSpecial = 1205, ReachAlone = 50, ReachOfASoldier = 90, DaysInStore = 7;

    public TribeData() { }

    /// <summary>A tribe that nobody has met yet. Two of them have three specialities, the others two.</summary>
    public TribeData(int id)
    {
        ID = id;
        for (var i = 0; i < (id is 1 or 2 ? 3 : 2); i++) AddSpecial(FirstSpecial + 10 * id + i);
    }

    void AddSpecial(int item)
    {
        specailItemIdList.Add(item);
        specailItemNumList.Add(0);
    }

    /// <summary>How far its people go from home.</summary>
    public float GetRange() => military * ReachOfASoldier + ReachAlone;

    /// <summary>Changes a stock. What would last longer than a week is left where it grows.</summary>
    public void AddorSubObj(int objId, float objNum)
    {
        var stocks = GetAllObjDic();
        if (stocks.TryGetValue(objId, out var stock))
        {
            if (objNum > 0 && CycleOf(objId) * stock >= DaysInStore * TimeSystem.Instance.oneDayTime) return;
            stocks[objId] = MathF.Max(0, stock + objNum);
        }
        else if (objNum > 0) stocks[objId] = objNum;
        SetToObjList(stocks);
    }

    static float CycleOf(int id)
    {
        var game = GameInfo.Instance;
        return MarketSystem.IsGoods(id) ? game.itemDefData.GetValueOrDefault(id)?.defCycle ?? 0 : game.matDefData.GetValueOrDefault(id)?.defCycle ?? 0;
    }

    /// <summary>Its specialities, then what it has gathered.</summary>
    public Dictionary<int, float> GetAllObjDic()
    {
        var stocks = specailItemIdList.Zip(specailItemNumList).ToDictionary(stock => stock.First, stock => stock.Second);
        foreach (var (id, num) in GetOutPutDicOnly()) stocks[id] = num;
        return stocks;
    }

    /// <summary>Whole pieces of its specialities; the rest is still being made.</summary>
    public Dictionary<int, int> GetSpecailDicOnly() => specailItemIdList.Zip(specailItemNumList).ToDictionary(stock => stock.First, stock => (int)stock.Second);

    public Dictionary<int, float> GetOutPutDicOnly() => objIdList.Zip(objNumList).Where(stock => stock.Second >= 0).ToDictionary(stock => stock.First, stock => stock.Second);

    public void SetToObjList(Dictionary<int, float> dic)
    {
        objIdList.Clear();
        objNumList.Clear();
        foreach (var (id, num) in dic)
        {
            if (specailItemIdList.IndexOf(id) is >= 0 and var place) specailItemNumList[place] = num;
            else if (num > 0)
            {
                objIdList.Add(id);
                objNumList.Add(num);
            }
        }
    }

    /// <summary>After a trade in whole pieces. What is still being made stays; what isn't on the list any more has been sold out.</summary>
    public void SetToObjList(Dictionary<int, int> dic)
    {
        var stocks = GetAllObjDic();
        foreach (var (id, stock) in stocks.ToArray())
            stocks[id] = dic.TryGetValue(id, out var left) ? stock + left - (int)stock : 0;
        foreach (var (id, num) in dic) stocks.TryAdd(id, num);
        SetToObjList(stocks);
    }
}
