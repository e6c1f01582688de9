namespace Lamplight.Game.Battle;

/// <summary>A place outside that soldiers are sent to take.</summary>
public interface IContestedArea
{
    /// <summary>How strong those are who hold it, measured like soldiers: by the seconds that it takes to equip them.</summary>
    int GetMonTotalValue();

    MapData pepleMapData { get; }

    /// <summary>What it looks like from the road.</summary>
    string Photo { get; }

    /// <summary>They stay there; whoever stood there before is back home already.</summary>
    void SetSoldier(Dictionary<int, int> soldiers);
}

/// <summary>
/// Soldiers against whoever holds a place, settled at once. Strength against strength: whoever has less loses. The winner pays in
/// soldiers until the others are used up, and finds as much in coins and again in materials as their kit was worth.
/// </summary>
public static class AreaBattle
{
    static GameInfo Game => GameInfo.Instance;

    public static int WorthOf(int soldier) => Game.itemDefData.TryGetValue(soldier, out var item) ? item.GetItemTotalDefCycle() : 0;

    public static int Strength(Dictionary<int, int> soldiers) => soldiers.Sum(kind => kind.Value * WorthOf(kind.Key));

    /// <summary>How many a victory costs; of a mixed troop more or less, since anybody may stand in front.</summary>
    public static int Losses(Dictionary<int, int> soldiers, int enemies) =>
        (int)MathF.Ceiling(soldiers.Values.Sum() * (float)enemies / Strength(soldiers));

    /// <param name="soldiers">Those who were sent; afterwards those who are left. A beaten troop turns round in time and loses nobody.</param>
    /// <returns>What was won; none for a defeat.</returns>
    public static MapCleaningData? Settle(Dictionary<int, int> soldiers, int enemies, int material)
    {
        if (Strength(soldiers) <= enemies) return null;
        var take = new MapCleaningData();
        take.Add(material, 1);
        var price = Game.matDefData.TryGetValue(material, out var row) ? row.defPrice : 0;
        var troop = soldiers.SelectMany(kind => Enumerable.Repeat(kind.Key, kind.Value)).ToList();
        Stage.Current.Chance.Shuffle(troop);
        foreach (var soldier in troop.TakeWhile(_ => enemies >= 1))
        {
            var worth = WorthOf(soldier);
            take.subSoliderDic[soldier] = take.subSoliderDic.GetValueOrDefault(soldier) + 1;
            if (--soldiers[soldier] == 0) soldiers.Remove(soldier);
            var paid = Game.itemDefData[soldier].defPrice;
            if (price > 0) take.Add(material, paid / price);
            take.AddedCoin += paid;
            enemies -= worth;
        }
        return soldiers.Count > 0 ? take : null;
    }
}
