namespace Lamplight.Game.Trade;

// What everybody may ask the market. Nothing here changes it.
public sealed partial class MarketSystem
{
    static readonly List<float> NoLine = [];

    /// <summary>The price of the tables, which customers pay whatever the market says; more for goods whose blueprint is known well.</summary>
    public static int GetObjCurPrice(int id)
    {
        if (id < 1) return 0;
        return IsGoods(id)
            ? Game.itemDefData.GetValueOrDefault(id)?.GetBasePriceByFactory() ?? 0
            : Game.matDefData.GetValueOrDefault(id)?.defPrice ?? 0;
    }

    /// <summary>
    /// What traders and tribes reckon with: today's price of goods, the table's price of materials, and more for
    /// what the weather makes scarce.
    /// </summary>
    public int GetObjMatPrice(int id) =>
        (int)(IsGoods(id) ? itemCurPriceDic.GetValueOrDefault(id) : GetObjCurPrice(id) * Weather(id));

    /// <summary>How far today's price stands above the usual one, or below it: "+5", "-3", or nothing.</summary>
    public string GetPriceChange(int id) =>
        (GetObjMatPrice(id) - GetObjCurPrice(id)) switch { 0 => "", > 0 and var more => Tones.InGood($"+{more}"), var less => Tones.InBad($"{less}") };

    public int GetObjCurCapcity(int id)
    {
        if (id < 1) return 0;
        if ((IsGoods(id) ? itemWorldCapcityDic : matWorldCapcityDic).TryGetValue(id, out var stock)) return (int)stock;
        Log($"没有材料 {id}");
        return 0;
    }

    public int GetObjStanCapcity(int id) => (int)(IsGoods(id) ? itemStandardCapcity : matStandardCapcity).GetValueOrDefault(id);

    /// <summary>How much it is wanted. Of goods the price says it: how far it stands above the usual one.</summary>
    public float GetDemandRate(int id) =>
        !IsGoods(id) ? matWorldDemandDic.GetValueOrDefault(id)
        : GetObjCurPrice(id) is > 0 and var usual && itemCurPriceDic.TryGetValue(id, out var today) ? today / usual - 1 : 0;

    /// <summary>How the price has moved since the day before.</summary>
    public float GetMarketChenge(int id) => GetPriceTrendlinered(id) is [.., var before, var now] ? now - before : 0;

    /// <summary>The prices of the last days, the oldest first.</summary>
    public List<float> GetPriceTrendlinered(int id) =>
        (IsGoods(id) ? itemPriceTrendlinered : matPriceTrendlinered).GetValueOrDefault(id) ?? NoLine;
}
