namespace Lamplight.Game.World;

/// <summary>Soldiers who are sent out bear the number of a good, 17xx; what they can do stands under 7xx.</summary>
public static class SoldierKinds
{
    const int Ranged = 1, Medic = 3;

    public static bool IsSoldier(int id) => id is >= 1700 and <= 1799;

    public static ActorData? Of(int id) => GameInfo.Instance.soldierDefData.GetValueOrDefault(id > 1000 ? id - 1000 : id);

    public static bool IsMedic(ActorData kind) => kind.type == Medic;
    public static bool IsRanged(ActorData kind) => kind.type == Ranged;

    /// <summary>Adds up one value over all soldiers.</summary>
    public static float Sum(this IEnumerable<KeyValuePair<int, int>> soldiers, Func<ActorData, float> value) =>
        soldiers.Sum(kind => Of(kind.Key) is { } row ? kind.Value * value(row) : 0);
}
