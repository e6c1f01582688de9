namespace Lamplight.Game.World;

// The soldiers who hold the area: three slots, a kind in each.
public sealed partial class MapData
{
    const int Ration = 1001, FirstAid = 1081;

    public bool HasSoldier() => GetSoldierDic().Any(kind => kind.Value > 0);

    /// <summary>Kinds, as items, and how many there are.</summary>
    public Dictionary<int, int> GetSoldierDic()
    {
        var soldiers = new Dictionary<int, int>();
        foreach (var (kind, num) in Slots)
            if (kind > 0) soldiers[kind] = soldiers.GetValueOrDefault(kind) + num;
        return soldiers;
    }

    /// <summary>They move in with a single ration in their pockets.</summary>
    public void SetSoldier(Dictionary<int, int> soldiers)
    {
        var kinds = soldiers.Where(kind => kind.Key > 0).Select(kind => (kind.Key, kind.Value)).Take(Slots.Length).ToList();
        Slots = [.. kinds, .. Slots.Skip(kinds.Count)];
        (foodId, foodNum, waterId, waterNum) = (Ration, 1, FirstAid, 0);
        activeStep = 2;
    }

    /// <summary>Nobody is left. Their air stays for whoever comes next.</summary>
    public void Clearsoldier()
    {
        Slots = [default, default, default];
        (foodId, foodNum, waterId, waterNum, soldierSpecailObjId) = (0, 0, 0, 0, 0);
        activeStep = 1;
    }

    /// <summary>One more of a kind, or one less. Whose last one goes leaves the slot free.</summary>
    public void ChangeSoldier(int soldier, int change) =>
        Slots = [.. Slots.Select(slot => slot.Kind == soldier ? Filled(soldier, slot.Num + change) : slot)];

    /// <summary>Another kind in this slot, 0 to 2.</summary>
    public void PutSoldier(int slot, int soldier, int num)
    {
        var slots = Slots;
        slots[slot] = Filled(soldier, num);
        Slots = slots;
    }

    /// <summary>Without supplies half of them are gone. Answers how many that is.</summary>
    public int SubSolidersAsLuckItem() => Lose(num => num / 2);

    /// <summary>A raid in the night. Answers how many it has cost.</summary>
    public int SubSolidersAsEvent() => Lose(_ => 2);

    /// <summary>The last one of a kind is always lost.</summary>
    int Lose(Func<int, int> share)
    {
        var before = Slots.Sum(slot => slot.Num);
        Slots = [.. Slots.Select(slot => slot.Num < 1 ? slot : Filled(slot.Kind, slot.Num - Math.Max(1, share(slot.Num))))];
        return before - Slots.Sum(slot => slot.Num);
    }

    static (int Kind, int Num) Filled(int soldier, int num) => num > 0 ? (soldier, num) : default;

    /// <summary>Kinds and numbers in their three places; 0 where nobody stands.</summary>
    public (int Kind, int Num)[] Slots
    {
        get => [(soldierA, soldierANum), (soldierB, soldierBNum), (soldierC, soldierCNum)];
        private set => ((soldierA, soldierANum), (soldierB, soldierBNum), (soldierC, soldierCNum)) = (value[0], value[1], value[2]);
    }
}
