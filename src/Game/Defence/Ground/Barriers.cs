namespace Lamplight.Game.Defence;

/// <summary>The kinds of things that can be set before the turret.</summary>
public static class Barriers
{
    public const int FirstID = 1300;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>Those that research has unlocked.</summary>
    public static List<int> Known =>
        [.. from item in Game.itemDefData.Values
            where item.building == Ids.batteryID && Game.researchCenter?.data.scienceDataList.Exists(science => science.isActive && science.forItemId == item.ID) == true
            select item.ID];

    /// <summary>Those that were chosen for this battle and lie in the warehouse.</summary>
    public static IEnumerable<int> AtHand =>
        Game.battery!.data.repairBattleList.Skip(Squads.First + Squads.Count).Where(id => id > 0 && Game.GetObjStoredNum(id) > 0);
}
