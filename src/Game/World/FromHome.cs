namespace Lamplight.Game.World;

/// <summary>What leaves the bunker for the wide world and comes back from it: coins, goods and soldiers alike.</summary>
public static class FromHome
{
    static GameInfo Game => GameInfo.Instance;

    /// <summary>What could leave now: coins, goods, and those soldiers who are ready for it.</summary>
    public static Dictionary<int, int> Stock =>
        Game.wareHouse.warehouseObjDic.Where(thing => thing.Key != Ids.coinID && !SoldierKinds.IsSoldier(thing.Key))
            .Append(new(Ids.coinID, Game.curCoinNum)).Concat(Reserve.Ready()).ToDictionary();

    /// <summary>Everything of this, or nothing: who asks for more than there is gets none.</summary>
    public static bool Take(IReadOnlyCollection<KeyValuePair<int, int>> things)
    {
        if (things.Any(thing => Game.GetObjStoredNum(thing.Key) < thing.Value)) return false;
        foreach (var (id, num) in things.Where(thing => thing.Value > 0))
            if (SoldierKinds.IsSoldier(id)) Reserve.Leave(id, num);
            else Game.SubObjFormWareHouse(id, num);
        return true;
    }

    /// <summary>Carried in, also when the shelves are full.</summary>
    public static void GiveBack(IEnumerable<KeyValuePair<int, int>> things)
    {
        foreach (var (id, num) in things.Where(thing => thing.Value > 0))
            if (SoldierKinds.IsSoldier(id)) Reserve.Return(id, num);
            else Game.AddObjToWareHouse(id, num, true);
    }

    /// <summary>"Chocolate x3, Lenses x2"</summary>
    public static string Words(IEnumerable<KeyValuePair<int, int>> things) =>
        string.Join(Text("map_and"), things.Select(thing => $"{Text(thing.Key == Ids.coinID ? "coin" : thing.Key.ToString())} x{thing.Value}"));
}
