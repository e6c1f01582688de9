namespace Lamplight.Game.World;

// Now and then a garrison needs something at once. Whoever lets it wait too long loses soldiers.
public sealed partial class AreaUIUnit
{
    const float AsksRate = .01f; // in each minute
    const int Patience = 15; // minutes
    const int Fewest = 5, Most = 29;

    /// <summary>Whoever makes meals, ammunition and medicine makes what soldiers run out of.</summary>
    static readonly int[] Suppliers = [Ids.foodFactoryID, Ids.bulletFactoryID, Ids.drugFactoryID];

    public readonly record struct Need(int Id, int Num, float Days);

    /// <summary>What they wait for, and for how many days they still can.</summary>
    public Need? Demand => pepleMapData is { soldierSpecailObjId: > 0 } land
        ? new(land.soldierSpecailObjId, land.soldierSpecailObjNum, land.soldierSpecailCountDown * flashInterval / TimeSystem.Instance.oneDayTime)
        : null;

    void FlashDemand()
    {
        if (Demand is { } need)
        {
            if (--pepleMapData.soldierSpecailCountDown > 0) return;
            pepleMapData.soldierSpecailObjId = 0;
            Tell(string.Format(Text("area_in_vain"), GUItool.NameOf(need.Id), pepleMapData.SubSolidersAsLuckItem()));
        }
        else if (Chance.Roll(AsksRate)) AskForSupplies();
    }

    /// <summary>They know what lies at home, and ask for nothing else.</summary>
    public void AskForSupplies()
    {
        var num = Chance.Range(Fewest, Most);
        var known = Game.wareHouse.warehouseObjDic.Where(thing => thing.Value >= num && Game.itemDefData.TryGetValue(thing.Key, out var row)
            && Suppliers.Contains(row.building)).Select(thing => thing.Key).ToList();
        if (known.Count == 0) return;
        var id = Chance.Pick(known);
        (pepleMapData.soldierSpecailObjId, pepleMapData.soldierSpecailObjNum, pepleMapData.soldierSpecailCountDown) = (id, num, Patience);
        Tell(string.Format(Text("area_needs"), GUItool.Amount(id, num)));
    }

    /// <summary>It is on its way, and they stop asking.</summary>
    public void Send()
    {
        if (Demand is { } need) Price.Of(need.Id, need.Num).PayFor(() => true, () => pepleMapData.soldierSpecailObjId = 0);
    }
}
