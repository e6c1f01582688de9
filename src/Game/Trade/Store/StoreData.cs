namespace Lamplight.Game.Trade;

/// <summary>One offer of the shop, or what a gift box holds.</summary>
public sealed class StoreData
{
    public int ID;
    public int type; // 0 small, else a wide card
    public int itemID, num;
    public int money, diamond; // the price
    public int defLimitNum = -1; // how often a day
    public int limitNum = -1; // how often today still
    public int buyDay = -1;

    // What a gift box holds.
    public int outputA, outputANum, outputB, outputBNum, outputC, outputCNum, outputD, outputDNum;
    public int outputE, outputENum, outputF, outputFNum, outputG, outputGNum, outputH, outputHNum;
    public int outputI, outputINum, outputJ, outputJNum, outputK, outputKNum, outputL, outputLNum;

    public int isActive = 1;

    /// <summary>What the box holds: each thing and how many of it.</summary>
    public OrderedDictionary<int, int> GetOutputDic()
    {
        var things = new OrderedDictionary<int, int>();
        foreach (var (id, count) in new[]
        {
            (outputA, outputANum), (outputB, outputBNum), (outputC, outputCNum), (outputD, outputDNum),
            (outputE, outputENum), (outputF, outputFNum), (outputG, outputGNum), (outputH, outputHNum),
            (outputI, outputINum), (outputJ, outputJNum), (outputK, outputKNum), (outputL, outputLNum),
        })
            if (count > 0) things[id] = (things.TryGetValue(id, out var known) ? known : 0) + count;
        return things;
    }

    /// <summary>A limit in the table counts for each day.</summary>
    public void SetLimit()
    {
        if (limitNum >= 1) defLimitNum = limitNum;
    }

    public bool IsBox => itemID is Ids.boxA or Ids.boxB or Ids.boxC or Ids.giftId;
    public bool IsSoldOut => defLimitNum > 0 && limitNum < 1;

    static int Today => Stage.Current.Clock.Calendar.DayOfYear;

    /// <summary>What was sold out yesterday is there again.</summary>
    public void BeginDay()
    {
        if (defLimitNum > 0 && buyDay != Today) limitNum = defLimitNum;
    }

    public void CountSale()
    {
        if (defLimitNum > 0) (limitNum, buyDay) = (limitNum - 1, Today);
    }

    public StoreData Clone() => (StoreData)MemberwiseClone();
}
