namespace Lamplight.Game.Defence;

/// <summary>The kinds of things that can be set before the turret.</summary>
public static class Barriers
{
    public const int FirstID = 1300;
    /// <summary>Their places in the battle's selection.</summary>
    public const int FirstPlace = Squads.First + Squads.Count, Places = 4;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>Those that research has unlocked.</summary>
    public static List<int> Known =>
        [.. from item in Game.itemDefData.Values
            where item.building == Ids.batteryID
                && Game.researchCenter?.data.scienceDataList.Exists(science => science.isActive && science.forItemId == item.ID) == true
            select item.ID];

    public static void TakePlace(int id) => Game.battery!.TakePlace(id, FirstPlace, Places);

    /// <summary>Those that were chosen for this battle and lie in the warehouse.</summary>
    public static IEnumerable<int> AtHand =>
        Game.battery!.data.repairBattleList.Skip(FirstPlace).Where(id => id > 0 && Game.GetObjStoredNum(id) > 0);
}
