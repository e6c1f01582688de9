namespace Lamplight.Game.Army;

/// <summary>Soldiers from the warehouse who leave for some place outside, and come back. Their camp sees them come and go.</summary>
public static class Reserve
{
    static GameInfo Game => GameInfo.Instance;

    /// <summary>Who could leave now, by item. Whoever is on patrol stays, and without a camp nobody gets up.</summary>
    public static Dictionary<int, int> Ready() => Game.camp.Exists() ? Game.camp.GetNoPatrolSoldierDic() : [];

    public static int AtHome => Ready().Values.Sum();

    /// <summary>When nobody is left: whoever was out for the bunker brings new people along.</summary>
    public static bool LeadToErrands()
    {
        if (AtHome > 0 || ExplorePanelB.InstanceOrNull is not { } errands) return false;
        errands.FlashData();
        return true;
    }

    public static void Leave(int soldier, int num)
    {
        if (Game.camp.Exists()) Game.camp.RemoveSholdier(soldier, num);
        else Game.SubObjFormWareHouse(soldier, num);
    }

    /// <summary>There is always a bed, also when the warehouse is full.</summary>
    public static void Return(int soldier, int num)
    {
        if (Game.camp.Exists()) Game.camp.TakeIn(soldier, num);
        else if (num > 0) Game.AddObjToWareHouse(soldier, num, true);
    }

    public static void Leave(Dictionary<int, int> troop)
    {
        foreach (var (soldier, num) in troop) Leave(soldier, num);
    }

    public static void Return(Dictionary<int, int> troop)
    {
        foreach (var (soldier, num) in troop) Return(soldier, num);
    }
}
