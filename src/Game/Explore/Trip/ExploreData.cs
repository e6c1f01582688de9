namespace Lamplight.Game.Explore;

/// <summary>A party on its way, and what it carries. Whatever happens to the game meanwhile, this comes home once.</summary>
public sealed class ExploreData
{
    const float HealedByStep = .02f, HealedByBox = .2f; // of what all of them can bear

    public int index; // which party it is
    public int areaId;
    public int depth; // how far into the place they dare to go: 0 round its edge, 2 to its heart
    public int carrieddMoney;
    public int takenCoinNum, tableCoinNum; // of it at the start; and what lies on a card table just now
    public int fees; // what the heroes were paid for it
    public List<int> savedActorList = []; // who was found on the way and comes along
    public int roomPlan; // the room whose old plan they carry, or 0
    public bool hasTrading;
    public bool isDown; // nobody of them stands any more, and the player hasn't said yet whether somebody fetches them

    public MapData curMap = new(); // the land that it crosses, a copy of its own
    public List<ActorData> actorDataList = []; // who goes, the leader first
    public Dictionary<int, int> carredObjDic = []; // taken along from home
    public Dictionary<int, int> hasedObjDic = []; // found or bought on the way

    // What a saved game knows of the three lists above.
    public string hasedObjStr = "", carredObjStr = "";
    public List<int> heroStamps = [];

    static GameInfo Game => GameInfo.Instance;

    /// <summary>
    /// What they could hand over just now. Whoever has promised more than they have carries a debt,
    /// and nobody takes that off them.
    /// </summary>
    public int Purse => Math.Max(0, carrieddMoney);

    /// <summary>Nobody is any better off for it yet.</summary>
    public bool IsInVain => hasedObjDic.Count == 0 && savedActorList.Count == 0 && roomPlan == 0 && carrieddMoney + tableCoinNum <= takenCoinNum;

    /// <summary>Heroes and managers; their numbers name nothing else.</summary>
    public static bool IsPerson(int id) => id is >= 800 and <= 999;

    public void GetObj(int id, int num)
    {
        if (id == -1 || num < 1) return;
        hasedObjDic[id] = hasedObjDic.GetValueOrDefault(id) + num;
    }

    public void LostObj(int id, int num)
    {
        if (!hasedObjDic.TryGetValue(id, out var held)) return;
        if (held > num) hasedObjDic[id] = held - num;
        else hasedObjDic.Remove(id);
    }

    /// <summary>Whoever turns back before the way out leaves every other thing behind.</summary>
    public void HalveFinds()
    {
        foreach (var (id, num) in hasedObjDic.ToList()) LostObj(id, num - num / 2);
    }

    /// <summary>
    /// Buys what the land's traders have, as much as there is room for at home; if the purse is too
    /// light, the same part of everything.
    /// </summary>
    public void GetAndBuyMapDefMat(float priceRate)
    {
        var wanted = curMap.goodsDic.ToDictionary(goods => goods.Key, goods => Math.Min(goods.Value, RoomFor(goods.Key)));
        var total = wanted.Sum(goods => (float)(int)(MarketSystem.GetObjCurPrice(goods.Key) * priceRate * goods.Value));
        var part = total <= Purse ? 1 : Purse / total;
        foreach (var (id, num) in wanted)
        {
            if ((int)(part * num) is not (> 0 and var bought)) continue;
            var price = MarketSystem.GetObjCurPrice(id) * priceRate;
            carrieddMoney -= (int)(price * bought);
            MarketSystem.Instance.DoDeal(id, -bought);
            curMap.goodsDic[id] -= bought;
            TradersLedger.Instance.Bought(id, bought, Math.Max(1, (int)price));
            GetObj(id, bought);
        }
    }

    static int RoomFor(int id) => Math.Max(0, Game.GetMaxStoreNumByObjId(id, false) - Game.GetObjStoredNum(id));

    public void AddHpByMove() => Heal(HealedByStep);
    public void AddHpByBox() => Heal(HealedByBox);

    void Heal(float part)
    {
        var healed = part * actorDataList.Sum(hero => hero.GetDefHP());
        foreach (var hero in actorDataList) hero.curHp = MathF.Min(hero.curHp + healed, hero.GetDefHP());
    }

    /// <summary>Whoever had to be carried home brings nothing but himself, and whom he found.</summary>
    public void LoseAll()
    {
        (carrieddMoney, tableCoinNum, roomPlan) = (0, 0, 0);
        hasedObjDic.Clear();
        carredObjDic.Clear();
    }

    /// <summary>Before it is saved.</summary>
    public void Pack()
    {
        (hasedObjStr, carredObjStr) = (Write(hasedObjDic), Write(carredObjDic));
        heroStamps = [.. actorDataList.Select(hero => hero.dateStamp)];
    }

    /// <summary>After it was loaded.</summary>
    public void InitMapData()
    {
        Read(hasedObjStr, hasedObjDic);
        Read(carredObjStr, carredObjDic);
        actorDataList = Barracks.AllHeroes.FindAll(hero => heroStamps.Contains(hero.dateStamp));
    }

    static string Write(Dictionary<int, int> things) => string.Concat(things.Select(thing => $"{thing.Key}_{thing.Value},"));

    static void Read(string text, Dictionary<int, int> into)
    {
        foreach (var piece in text.Split(','))
            if (piece.Split('_') is [var id, var num, ..] && int.TryParse(id, out var thing) && int.TryParse(num, out var count))
                into.TryAdd(thing, count);
    }
}
