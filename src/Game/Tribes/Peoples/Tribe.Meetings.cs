namespace Lamplight.Game.Tribes;

// What an expedition meets on its land.
public sealed partial class Tribe
{
    const float RareThing = .3f;

    /// <summary>Writes into an area what it is like there just now: how hard to cross, how rich, and what traders offer.</summary>
    public void SetMapDataByTribe(MapData map)
    {
        // Some places are hard to cross whoever owns them.
        map.diffLevel = Math.Max(GetAreaDiffLv(), Game.mapDefData.GetValueOrDefault(map.ID)?.diffLevel ?? 0);
        map.matOuputRate = GetMatOuputRate();
        map.specalItemRate = Chance.Roll(RareThing) ? Chance.Range(.3f, .7f) : 0;
        map.goodsDic = GetDealGoods(map);
    }

    /// <summary>What grows here, some of what caravans carry from the other lands of all tribes, crystals, and now and then goods that nobody at home can make yet.</summary>
    public Dictionary<int, int> GetDealGoods(MapData map)
    {
        var market = MarketSystem.Instance;
        var goods = new Dictionary<int, int>();
        foreach (var mat in map.Materials)
            if (market.GetObjCurCapcity(mat) is > 2 and var stock) goods.TryAdd(mat, stock);
        var elsewhere = Game.mapDefData.Values.Where(other => other.trideId is >= 0 and < Gangs && other.areaId != map.areaId)
            .Select(other => other.matA).Distinct()
            .Where(id => market.GetObjCurCapcity(id) > 2).ToList();
        Chance.Shuffle(elsewhere);
        foreach (var mat in elsewhere.Take(2)) goods[mat] = goods.GetValueOrDefault(mat) + (int)(Game.arondMatRate * market.GetObjCurCapcity(mat));
        if (Chance.Roll(map.specalItemRate) && Game.researchCenter?.GetDropedItemClipIdList() is [var rare, ..]) goods[rare] = Chance.Range(1, 3);
        goods[Ids.enengyID] = Math.Max(2, market.GetObjCurCapcity(Ids.enengyID));
        return goods;
    }
}
