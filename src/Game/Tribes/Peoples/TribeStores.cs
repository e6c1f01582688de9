namespace Lamplight.Game.Tribes;

/// <summary>
/// What a tribe or one of its outposts has in store: the specialities that it is known for, and what its people gather. Unfinished
/// pieces are kept as fractions, but only whole ones are shown and traded.
/// </summary>
public abstract class TribeStores
{
    public List<int> specailItemIdList = [];
    public List<float> specailItemNumList = [];
    public List<int> objIdList = [];
    public List<float> objNumList = [];

    const int DaysInStore = 7;

    protected void AddSpecial(int item)
    {
        specailItemIdList.Add(item);
        specailItemNumList.Add(0);
    }

    /// <summary>Changes a stock. What would last longer than a week is left where it grows.</summary>
    public void AddorSubObj(int objId, float objNum)
    {
        var isSpecial = specailItemIdList.Contains(objId);
        var (ids, stocks) = isSpecial ? (specailItemIdList, specailItemNumList) : (objIdList, objNumList);
        var place = ids.IndexOf(objId);
        if (objNum > 0 && place >= 0 && IsPlenty(objId, stocks[place])) return;
        if (place < 0)
        {
            if (objNum <= 0) return;
            ids.Add(objId);
            stocks.Add(objNum);
            return;
        }
        stocks[place] = MathF.Max(0, stocks[place] + objNum);
        if (stocks[place] > 0 || isSpecial) return;
        ids.RemoveAt(place);
        stocks.RemoveAt(place);
    }

    static bool IsPlenty(int objId, float stock) => CycleOf(objId) * stock >= DaysInStore * TimeSystem.Instance.oneDayTime;

    /// <summary>A second's work of the people who live here: they dig where something is lacking, and go on with what they are known for.</summary>
    public void OutputAction(IEnumerable<WorldGrid> deposits)
    {
        var wanted = deposits.Where(cell => !IsPlenty(cell.data.matId, StockOf(cell.data.matId)));
        foreach (var (material, amount) in WorldScenceManager.Instance.Dig(wanted, 1, out _)) AddorSubObj(material, amount);
        foreach (var speciality in specailItemIdList)
            if (CycleOf(speciality) is > 0 and var cycle) AddorSubObj(speciality, 1 / cycle);
    }

    float StockOf(int id) =>
        objIdList.IndexOf(id) is >= 0 and var place ? objNumList[place]
        : specailItemIdList.IndexOf(id) is >= 0 and var own ? specailItemNumList[own] : 0;

    static float CycleOf(int id)
    {
        var game = GameInfo.Instance;
        return MarketSystem.IsGoods(id)
            ? game.itemDefData.GetValueOrDefault(id)?.defCycle ?? 0
            : game.matDefData.GetValueOrDefault(id)?.defCycle ?? 0;
    }

    /// <summary>Its specialities, then what it has gathered.</summary>
    public Dictionary<int, float> GetAllObjDic()
    {
        var stocks = specailItemIdList.Zip(specailItemNumList).ToDictionary(stock => stock.First, stock => stock.Second);
        foreach (var (id, num) in GetOutPutDicOnly()) stocks[id] = num;
        return stocks;
    }

    /// <summary>Whole pieces of its specialities; the rest is still being made.</summary>
    public Dictionary<int, int> GetSpecailDicOnly() =>
        specailItemIdList.Zip(specailItemNumList).ToDictionary(stock => stock.First, stock => (int)stock.Second);

    public Dictionary<int, float> GetOutPutDicOnly() =>
        objIdList.Zip(objNumList).Where(stock => stock.Second >= 0).ToDictionary(stock => stock.First, stock => stock.Second);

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
