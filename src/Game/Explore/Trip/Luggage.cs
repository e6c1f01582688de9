namespace Lamplight.Game.Explore;

/// <summary>What a party takes along: money for the road, and goods that somebody out there may buy. Nothing of it has left the bunker yet.</summary>
public sealed class Luggage
{
    const int FirstGoods = 1000, MostTimesLeast = 10, RobbersToPay = 5;

    public List<ActorData> bearers = [];
    public int minCarryCoinNum; // with less nobody sets out
    public int carriecCoinNumV;
    public readonly (int Id, int Num)[] carriedGoodList = [(-1, -1), (-1, -1), (-1, -1)];

    static GameInfo Game => GameInfo.Instance;

    /// <summary>No goods, and as little money as it takes.</summary>
    public static Luggage For(List<ActorData> bearers)
    {
        var least = RobbersToPay * ExploreEventData.GetRobCostV();
        // Whoever has just learnt about journeys goes with half of what there is.
        if (Game.curCoinNum < least && GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.goExplore) == true) least = Game.curCoinNum / 20 * 10;
        return new Luggage { bearers = bearers, minCarryCoinNum = least, carriecCoinNumV = Math.Min(least, Game.curCoinNum) };
    }

    /// <summary>How much the slider reaches; the buttons go on to the last coin.</summary>
    public int Top => Math.Min(MostTimesLeast * minCarryCoinNum, Game.curCoinNum);

    /// <summary>Heroes get no wages. They are paid when they go.</summary>
    public int Fees => bearers.Sum(hero => hero.GetHeroAppearanceFee());

    /// <summary>There is enough for the road, but not for them. They go on the player's word, once, and want it when they are home.</summary>
    public bool IsOnCredit => Game.curCoinNum < carriecCoinNumV + Fees && carriecCoinNumV <= minCarryCoinNum
        && bearers.TrueForAll(hero => hero.weekSalary == 0);

    public int Capacity => bearers.Sum(hero => hero.GetDefCarreid());
    public int Load => Goods.Sum(good => good.Num * Game.itemDefData[good.Id].mass);

    public IEnumerable<(int Id, int Num)> Goods =>
        carriedGoodList.Where(good => good.Id >= FirstGoods && good.Num > 0 && Game.itemDefData.ContainsKey(good.Id));

    /// <summary>What could still be packed: goods that a caravan buys, but none twice.</summary>
    public Dictionary<int, int> Choice =>
        Game.wareHouse.warehouseObjDic.Where(good => MarketSystem.IsForSale(good.Key) && good.Value > 0
            && carriedGoodList.All(packed => packed.Id != good.Key)).ToDictionary();

    /// <summary>The key of what keeps them at home; none when all is ready.</summary>
    public string? WhyNot =>
        bearers.Count == 0 ? Notices.noHeroForExplore
        : carriecCoinNumV < minCarryCoinNum ? Notices.needCarryMoneMoney
        : Game.curCoinNum < carriecCoinNumV + (IsOnCredit ? 0 : Fees) ? Notices.lackCoin
        : Goods.Any(good => Game.GetObjStoredNum(good.Id) < good.Num) ? Notices.lackItem
        : Load > Capacity ? "超出英雄们携带容量" : null;

    /// <summary>Out of the bunker and into the cart.</summary>
    public void MoveInto(ExploreData party)
    {
        if (IsOnCredit) Payday.Owe(bearers);
        else Game.AddOrSubCoin(-(party.fees = Fees));
        Game.curCoinNum -= carriecCoinNumV;
        party.takenCoinNum = party.carrieddMoney = carriecCoinNumV;
        foreach (var (id, num) in Goods.ToList())
        {
            Game.SubObjFormWareHouse(id, num);
            party.carredObjDic[id] = num;
        }
        party.actorDataList = [.. bearers];
        foreach (var hero in bearers) Game.barracks?.GoExplore(hero);
    }
}
