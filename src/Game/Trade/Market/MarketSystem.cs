namespace Lamplight.Game.Trade;

/// <summary>
/// What the wasteland holds, wants and pays. Each new game has a market of its own; every day brings new prices,
/// every week a new direction for them, and each trade moves the stock.
/// </summary>
public sealed partial class MarketSystem : Manager<MarketSystem>
{
    const int MostPoints = 60;

    // By object: what the world holds, how much of it is normal, what tribes make (of goods: use) in a day, how much it is
    // wanted (-1 to 1), and the price with its course.
    public Dictionary<int, float> matWorldCapcityDic = [], itemWorldCapcityDic = [];
    public Dictionary<int, float> matStandardCapcity = [], itemStandardCapcity = [];
    public Dictionary<int, float> matOutputDic = [], itemOutputDic = [];
    public Dictionary<int, float> matWorldDemandDic = [];
    public Dictionary<int, float> matCurPriceDic = [], itemCurPriceDic = [];
    public Dictionary<int, List<float>> matPriceTrendlinered = [], itemPriceTrendlinered = [];

    /// <summary>The market has opened.</summary>
    public bool LoadIsOver;

    static GameInfo Game => GameInfo.Instance;

    protected override void Start() => Run(Open());

    IEnumerable<Wait> Open()
    {
        yield return Until(() => Game.researchCenter.Exists());
        yield return NextFrame;
        yield return NextFrame;
        LoadData();
        LoadCourses();
        LoadIsOver = true;
    }

    public void LoadData()
    {
        foreach (var mat in Game.matDefData.Values.Where(mat => mat.ID != Ids.coinID))
        {
            (matWorldCapcityDic[mat.ID], matStandardCapcity[mat.ID], matOutputDic[mat.ID]) = (100 - mat.ID, 0, 0);
            (matWorldDemandDic[mat.ID], matCurPriceDic[mat.ID], matPriceTrendlinered[mat.ID]) = (0, mat.defPrice, []);
            Refresh(mat);
        }
        var goods = Game.itemDefData.Values.Where(item => item.ID >= 100).ToList();
        foreach (var item in goods)
        {
            (itemWorldCapcityDic[item.ID], itemOutputDic[item.ID]) = (0, 0);
            itemStandardCapcity[item.ID] = item.defCycle / Game.marketFlashInterval;
            (itemCurPriceDic[item.ID], itemPriceTrendlinered[item.ID]) = (item.GetBasePriceByFactory(), []);
            ItemTribeUsed(item);
        }
        foreach (var item in goods)
        {
            itemPriceWeekRateDic[item.ID] = FirstWeek(item);
            FlashItemDmandAndPrice(item);
        }
    }

    /// <summary>A new day: what the bunker's factories make and need gets its new price.</summary>
    public void FlashMarketSystem()
    {
        needSave = true;
        foreach (var item in Factories.SelectMany(GoodsOf).ToList())
        {
            ItemTribeUsed(item);
            FlashItemDmandAndPrice(item);
        }
        if (Game.researchCenter is not { } centre || !centre.Exists()) return;
        var needed = centre.data.itemClipDataList.SelectMany(item => item.GetMatDic().Keys).ToHashSet();
        foreach (var mat in Game.matDefData.Values.Where(mat => mat.ID != Ids.coinID && needed.Contains(mat.ID))) Refresh(mat);
    }

    void Refresh(MatData mat)
    {
        MatTribeOutput(mat);
        FlashMatDmandAndPrice(mat);
    }

    /// <summary>Goods that some kind of room makes. Soldiers aren't goods, nor is what only can be found.</summary>
    public static bool IsMade(int id) => Game.itemDefData.GetValueOrDefault(id)?.building is > 0 and not Ids.campID;

    /// <summary>And such a room stands in the bunker.</summary>
    public static bool IsMadeHere(int id) => IsMade(id) && HomeFieldManager.Instance.GetBuildingByID(Game.itemDefData[id].building) != null;

    /// <summary>Goods that coins pay for, crystals among them. What a people is known for is only swapped.</summary>
    public static bool IsForSale(int id) => IsMade(id) || id == Ids.enengyID;

    /// <summary>Something that is made; the numbers below belong to materials.</summary>
    public static bool IsGoods(int id) => id >= 1000;
}
