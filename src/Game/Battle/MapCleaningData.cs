namespace Lamplight.Game.Battle;

/// <summary>What a fight outside has brought, and what it has cost.</summary>
public sealed class MapCleaningData
{
    public Dictionary<int, int> matDic = []; // things found
    public Dictionary<int, int> subSoliderDic = []; // soldiers lost
    public int AddedCoin, AddedEnemy; // coins, energy crystals
    public int battleScore; // counts on the board of battles, as that of a raid does
    public ActorData? Freed; // a captive who goes home with the heroes

    /// <summary>Everything but coins in one list.</summary>
    public Dictionary<int, int> Things()
    {
        var all = new Dictionary<int, int>(matDic);
        if (AddedEnemy > 0) all[Ids.enengyID] = all.GetValueOrDefault(Ids.enengyID) + AddedEnemy;
        return all;
    }

    public void Add(int id, int num)
    {
        if (num <= 0) return;
        if (id == Ids.coinID) AddedCoin += num;
        else if (id == Ids.enengyID) AddedEnemy += num;
        else matDic[id] = matDic.GetValueOrDefault(id) + num;
    }
}
