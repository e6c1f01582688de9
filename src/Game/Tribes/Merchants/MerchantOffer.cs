namespace Lamplight.Game.Tribes;

/// <summary>
/// What a merchant has on his cart, what he would take along, and what he thinks of each price. It is made once for a visit and
/// kept over a load, so that nobody gets a better cart by closing the game.
/// </summary>
public sealed class MerchantOffer
{
    const int Sample = 94, GoodsOnCart = 11, WorthCarrying = 10, FewInStore = 50;
    const int Weapons = 3, WeaponsCostMore = 35;

    static readonly int[] Materials = [1, 2, 3, 11, 12, 13, 21, 22, 23, 30, 31, 32, 33, 40, 41, 42, 43];

    /// <summary>How many of a thing, and the percentage on top of today's price.</summary>
    public sealed class Lot
    {
        public int id, num, rate;
    }

    /// <summary>In the order in which he lays them out.</summary>
    public readonly List<Lot> sells = [], buys = [];

    public int diamondLeft; // pure water that his donkey can still carry
    public bool hasTraded;

    static GameInfo Game => GameInfo.Instance;

    public static int CanCarriedDiamond() => 100 + 10 * Game.ResearchLevel;

    public Lot? Find(int id, bool heSells) => (heSells ? sells : buys).Find(lot => lot.id == id);

    public static MerchantOffer Make(Chance chance)
    {
        var offer = new MerchantOffer { diamondLeft = CanCarriedDiamond() };
        foreach (var id in MaterialsOf(chance).Concat(AmmunitionOf(chance)).Concat(GoodsOf(chance)).Distinct().ToList())
        {
            var isWeapon = Game.itemDefData.GetValueOrDefault(id)?.type == Weapons;
            offer.Add(offer.sells, id, int.MaxValue, chance.Range(-80, 119) + (isWeapon ? WeaponsCostMore : 0), chance, badWeather: (.7f, 30));
        }
        foreach (var (id, stock) in Game.wareHouse.warehouseObjDic.Where(stored => offer.WouldTake(stored.Key, stored.Value))
            .OrderBy(stored => OrderOf(stored.Key)).ToList())
        {
            offer.Add(offer.buys, id, stock, chance.Range(-60, 79), chance, badWeather: (.5f, 0));
        }
        return offer;
    }

    void Add(List<Lot> lots, int id, int most, int mood, Chance chance, (float Likely, int Least) badWeather)
    {
        var num = Math.Min(most, (int)(chance.Range(.8f, 1.2f) * Game.settingData.businessGoodNumV * DealNumOf(id)));
        if (num < 1) return;
        var rate = (int)(Game.settingData.businessPriceRate * mood);
        var isBadWeather = HomeWeatherManager.Current is Disaster.inRain or Disaster.inDry;
        if (isBadWeather && chance.Roll(badWeather.Likely)) rate += 20 * chance.Range(1, 5) + badWeather.Least;
        lots.Add(new Lot { id = id, num = num, rate = rate });
    }

    static int DealNumOf(int id) =>
        MarketSystem.IsGoods(id)
            ? Game.itemDefData.GetValueOrDefault(id)?.GetDealNum() ?? 0
            : Game.matDefData.GetValueOrDefault(id)?.GetDealNum() ?? 0;

    /// <summary>What the bunker lacks, half of what it has, and always a few samples of the dead.</summary>
    static IEnumerable<int> MaterialsOf(Chance chance)
    {
        foreach (var id in Materials)
        {
            if (id is >= 20 and <= 29 && Game.ResearchLevel < 4 || id >= 30 && Game.ResearchLevel <= 5) continue;
            var isScarce = Game.GetObjStoredNum(id) < Game.GetMaxStoreNumByObjId(id, false) / FewInStore;
            if ((isScarce || chance.Roll(.5f)) && chance.Roll(.5f)) yield return id;
        }
        yield return Sample;
    }

    static IEnumerable<int> AmmunitionOf(Chance chance) => Game.battery is not { } turret ? []
        : turret.data.weaponDataDic.Values.Where(gun => gun.isActive && chance.Roll(.5f)).Select(gun => gun.bulletId)
            .Where(id => Game.itemDefData.TryGetValue(id, out var rounds) && rounds.building != Ids.liveAreaID);

    static IEnumerable<int> GoodsOf(Chance chance)
    {
        var pool = Game.itemDefData.Values.Where(item =>
            item.building is Ids.foodFactoryID or Ids.energyFactoryID or Ids.drugFactoryID or Ids.equipFactoryID
            && chance.Roll(.5f) && MarketSystem.IsUnlocked(item)).Select(item => item.ID).ToList();
        chance.Shuffle(pool);
        return pool.Take(GoodsOnCart).Where(_ => chance.Roll(.5f)).ToList();
    }

    /// <summary>Whatever there is a lot of, and he doesn't sell himself.</summary>
    bool WouldTake(int id, int stock) => stock > WorthCarrying && !sells.Exists(lot => lot.id == id)
        && (id is > 0 and < 100 && Game.matDefData.ContainsKey(id) || MarketSystem.IsMadeHere(id));

    /// <summary>Materials, then goods, then weapons.</summary>
    static int OrderOf(int id) => !MarketSystem.IsGoods(id) ? 0 : Game.itemDefData[id].type == Weapons ? 2 : 1;

    /// <summary>What he asks for one of them.</summary>
    public static int PriceWhenSold(Lot lot) => Math.Max(1, (int)MathF.Ceiling(MarketSystem.Instance.GetObjMatPrice(lot.id) * (1 + lot.rate / 100f)));

    /// <summary>What he gives for one of them, and for how many: never what one of his colleagues has got for it.</summary>
    public static (int Price, int Num) PriceWhenBought(Lot lot) =>
        TradersLedger.Instance.Offer(lot.id, (int)(MarketSystem.Instance.GetObjMatPrice(lot.id) * (1 + lot.rate / 100f)));

    /// <summary>Nothing that the bunker could make or dig itself.</summary>
    public static bool IsRare(int id) => id == Sample || id is >= 20 and < 90
        || Game.itemDefData.TryGetValue(id, out var item) && HomeFieldManager.Instance.GetBuildingByID(item.building) == null;

    public string Write() => $"{diamondLeft}\n{(hasTraded ? 1 : 0)}\n{SavedText.Records(sells)}\n{SavedText.Records(buys)}";

    public static MerchantOffer? Read(string text)
    {
        if (text.Split('\n') is not [var water, var traded, var sold, var bought] || !int.TryParse(water, out var left)) return null;
        var offer = new MerchantOffer { diamondLeft = left, hasTraded = traded == "1" };
        offer.sells.AddRange(SavedText.ReadRecords<Lot>(sold));
        offer.buys.AddRange(SavedText.ReadRecords<Lot>(bought));
        return offer;
    }
}
