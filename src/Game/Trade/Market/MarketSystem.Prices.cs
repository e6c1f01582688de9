namespace Lamplight.Game.Trade;

// How prices move: materials by what the world lacks, goods by rates that walk through the week towards a target.
// All of it begins with a certain level of the research centre; before that prices stand still.
public sealed partial class MarketSystem
{
    const float Jitter = 0.02f;
    const int DaysOfWeek = 7;
    const int FirstRareMaterial = 90; // its price doesn't follow what the world lacks

    public Dictionary<int, List<int>> itemPriceWeekRateDic = []; // percent on each day of the week
    public List<int> randomVList = [-50, -30, -10, 10, 30, 50]; // where a week may lead

    public static bool Moves => Game.ResearchLevel >= Game.activeMarketLv;

    void FlashItemDmandAndPrice(ItemData item)
    {
        if (!IsUnlocked(item)) return;
        var today = (int)TimeSystem.Instance.curDay % DaysOfWeek;
        var rate = itemPriceWeekRateDic.GetValueOrDefault(item.ID)?.ElementAtOrDefault(today) ?? 0;
        itemCurPriceDic[item.ID] = item.GetBasePriceByFactory() * (1 + rate / 100f) * Weather(item.ID);
        AddPoint(itemPriceTrendlinered[item.ID], itemCurPriceDic[item.ID]);
    }

    /// <summary>Since the morning something has made these things dearer or cheaper, and the curves of their prices show it.</summary>
    public void ChangeToday(IEnumerable<int> things, float factor)
    {
        foreach (var id in things)
        {
            var prices = IsGoods(id) ? itemCurPriceDic : matCurPriceDic;
            if (!prices.ContainsKey(id)) continue;
            prices[id] *= factor;
            if ((IsGoods(id) ? itemPriceTrendlinered : matPriceTrendlinered).GetValueOrDefault(id) is { Count: > 0 } line) line[^1] = prices[id];
        }
    }

    static float Weather(int id) => HomeWeatherManager.InstanceOrNull?.PriceRise(id) ?? 1;

    void FlashMatDmandAndPrice(MatData mat)
    {
        var isRare = mat.ID >= FirstRareMaterial;
        var demand = mat.canProduce == 1 ? 0 : GetMatDemandRate(mat.ID);
        matWorldDemandDic[mat.ID] = isRare ? 1 : demand;
        var factor = isRare ? 1 : Math.Clamp(1 + demand, Game.minPriceRate, Game.maxPriceRate);
        matCurPriceDic[mat.ID] = (factor + Chance.Range(-Jitter, Jitter)) * mat.defPrice * Weather(mat.ID);
        AddPoint(matPriceTrendlinered[mat.ID], matCurPriceDic[mat.ID]);
    }

    float GetMatDemandRate(int id)
    {
        var normal = matStandardCapcity[id];
        var lack = Moves && normal > 0 ? (normal - matWorldCapcityDic[id]) / (normal * Game.MatMarketCapacityRate) : 0;
        return Math.Clamp(lack, -1, 1) + Chance.Range(-Jitter, Jitter);
    }

    static void AddPoint(List<float> line, float price)
    {
        line.Add(price);
        if (line.Count > MostPoints) line.RemoveAt(0);
    }

    /// <summary>A new week: each price sets out from where the last week has ended.</summary>
    public void FlashItemPriceWeekRate()
    {
        foreach (var (id, rates) in itemPriceWeekRateDic)
        {
            var target = Chance.Pick(randomVList);
            var next = Moves && id <= LastMarketItem ? Walk(Math.Clamp(rates[^1], -50, 50), target) : Still();
            for (var day = 0; day < DaysOfWeek; day++) rates[day] = next[day];
        }
    }

    List<int> FirstWeek(ItemData item)
    {
        if (!Moves || item.ID > LastMarketItem || item.defPrice == 0) return Still();
        var begin = (int)(100 * (itemCurPriceDic[item.ID] - item.defPrice) / item.defPrice);
        return Walk(Math.Abs(begin) <= 50 ? begin : 0, 10 * Chance.Range(-5, 5));
    }

    static List<int> Still() => [.. new int[DaysOfWeek]];

    /// <summary>Steps of ten percent, with one of noise each day.</summary>
    List<int> Walk(int from, int to)
    {
        var step = (to - from) / DaysOfWeek;
        return [.. Enumerable.Range(0, DaysOfWeek).Select(day => from + day * step / 10 * 10 + 10 * Chance.Range(-1, 1))];
    }
}
