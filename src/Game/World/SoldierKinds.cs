namespace Lamplight.Game.World;

/// <summary>Soldiers who are sent out bear the number of a good, 17xx; what they can do stands under 7xx.</summary>
public static class SoldierKinds
{
    const int Ranged = 1, Medic = 3;

    public static bool IsSoldier(int id) => id is >= 1700 and <= 1799;

    public static ActorData? Of(int id) => GameInfo.Instance.soldierDefData.GetValueOrDefault(id > 1000 ? id - 1000 : id);

    public static bool IsMedic(ActorData kind) => kind.type == Medic;
    public static bool IsRanged(ActorData kind) => kind.type == Ranged;

    static readonly string[] WaysToFight = ["map_close", "map_afar", "map_flying"];

    /// <summary>How a group fights, ours or strangers: " · 16 up close · 32 from afar".</summary>
    public static string WaysOf(IEnumerable<KeyValuePair<int, int>> group)
    {
        var heads = new int[WaysToFight.Length];
        foreach (var (id, num) in group)
            if ((ArmyBattle.Monster(id) ?? Of(id)) is { } kind) heads[kind.motionType != 0 ? 2 : IsRanged(kind) ? 1 : 0] += num;
        return string.Concat(heads.Zip(WaysToFight).Where(way => way.First > 0).Select(way => "  ·  " + string.Format(Text(way.Second), way.First)));
    }

    /// <summary>Adds up one value over all soldiers.</summary>
    public static float Sum(this IEnumerable<KeyValuePair<int, int>> soldiers, Func<ActorData, float> value) =>
        soldiers.Sum(kind => Of(kind.Key) is { } row ? kind.Value * value(row) : 0);
}
