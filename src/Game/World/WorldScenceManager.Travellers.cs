/*
 * Holds whoever moves over the map, mostly in pairs of lists: the records, and the units that
 * stand for them in the scene. Inserting adds the record once, makes a unit from a prefab and
 * hands it the record; deleting takes both out of their lists and destroys the scene object.
 * Airships have only a list of units here, as their records come from Airships. UpdateTravellers
 * gives armies and airships their turn, while raiders and tribes' armies are moved by
 * MoveStrangers.
 */
namespace Lamplight.Game.World;

// Everybody who travels over the map: the player's armies and airships, night raiders, the armies of the tribes.
public sealed partial class WorldScenceManager
{
    const int Horde = 150; // so many of them are seen from afar

    public List<WorldArmyData> worldArmyDataList = [];
    public List<WorldArmyUnit> worldArmyList = [];
    public List<WorldFeitingUnit> worldFeitingUnitList = [];
    public List<WorldMonArmyData> worldMonArmyDataList = [], worldTribeArmyDataList = [];
    public List<WorldMonArymyUnit> worldMonArymyUnitList = [], worldTribeArymyUnitList = [];

    /// <summary>Raiders and tribes' armies alike.</summary>
    public IEnumerable<WorldMonArymyUnit> Strangers => worldMonArymyUnitList.Concat(worldTribeArymyUnitList);

    /// <summary>
    /// The unit is already in worldArmyList when its Init runs. AddOnce looks only at the record,
    /// so call this once for each record: every call makes a unit.
    /// </summary>
    public WorldArmyUnit InsertOneArmy(WorldArmyData data)
    {
        var army = Make<WorldArmyUnit>("Army");
        AddOnce(worldArmyDataList, data);
        worldArmyList.Add(army);
        army.Init(data);
        return army;
    }

    public void DelOneArmy(WorldArmyUnit army)
    {
        worldArmyList.Remove(army);
        worldArmyDataList.Remove(army.data);
        army.Object.Destroy();
    }

    public WorldFeitingUnit InsetOneFeiting(FeitingData data)
    {
        var airship = Make<WorldFeitingUnit>("Airship");
        worldFeitingUnitList.Add(airship);
        airship.Init(data);
        return airship;
    }

    public void DelOneFeiting(WorldFeitingUnit feiting)
    {
        worldFeitingUnitList.Remove(feiting);
        feiting.Object.Destroy();
    }

    /// <summary>The airship of this record on the map; it is put there if it isn't yet.</summary>
    public WorldFeitingUnit GetFeiting(FeitingData data) => worldFeitingUnitList.Find(unit => unit.data == data) ?? InsetOneFeiting(data);

    /// <summary>
    /// The prefab is chosen by the number at insertion: 149 gives "Monsters", 150 gives "Horde".
    /// </summary>
    public WorldMonArymyUnit InsertOneMon(WorldMonArmyData data)
    {
        AddOnce(worldMonArmyDataList, data);
        return Put(worldMonArymyUnitList, data, data.GetActorNum() < Horde ? "Monsters" : "Horde");
    }

    public WorldMonArymyUnit AddOneTribeArmy(WorldMonArmyData data)
    {
        AddOnce(worldTribeArmyDataList, data);
        return Put(worldTribeArymyUnitList, data, "TribeArmy" + data.belong);
    }

    public void DelOneMon(WorldMonArymyUnit unit)
    {
        worldMonArymyUnitList.Remove(unit);
        worldMonArmyDataList.Remove(unit.data);
        unit.Object.Destroy();
    }

    public void RemoveOneTribeArmy(WorldMonArymyUnit unit)
    {
        worldTribeArymyUnitList.Remove(unit);
        worldTribeArmyDataList.Remove(unit.data);
        unit.Object.Destroy();
    }

    WorldMonArymyUnit Put(List<WorldMonArymyUnit> list, WorldMonArmyData data, string prefab)
    {
        var unit = Make<WorldMonArymyUnit>(prefab);
        list.Add(unit);
        unit.Init(data);
        return unit;
    }

    /// <summary>
    /// The prefab must exist and carry a T. What is made hangs under this manager's own object.
    /// </summary>
    T Make<T>(string prefab) where T : Script => Stage.Resources.Make("Prefabs/World/" + prefab, Object)!.Get<T>()!;

    static void AddOnce<T>(List<T> list, T record)
    {
        if (!list.Contains(record)) list.Add(record);
    }

    /// <summary>Each second. Somebody may leave the map at his turn.</summary>
    void UpdateTravellers()
    {
        // Going through a copy lets a turn delete units, which would otherwise break the loop. One
        // that is deleted during another's turn still gets its own from the copy.
        foreach (var army in worldArmyList.ToArray()) army.UpdataPreSec();
        foreach (var airship in worldFeitingUnitList.ToArray()) airship.UpdataPreSec();
    }

    void SaveTravellers(int slot)
    {
        Stage.Store.Set("worldArmyKey_" + slot, SavedText.Records(worldArmyDataList));
        Stage.Store.Set("worldMonKey_" + slot, SavedText.Records(worldMonArmyDataList));
    }

    /// <summary>
    /// Goes through the same inserts as play, so that each record gets its unit. Nothing is cleared
    /// first. Init calls it before LoadPlaces, and before it counts the raiders to see whether the
    /// country needs new ones.
    /// </summary>
    void LoadTravellers(int slot)
    {
        foreach (var army in SavedText.ReadRecords<WorldArmyData>(Stage.Store.Text("worldArmyKey_" + slot))) InsertOneArmy(army);
        foreach (var group in SavedText.ReadRecords<WorldMonArmyData>(Stage.Store.Text("worldMonKey_" + slot))) InsertOneMon(group);
        foreach (var airship in Airships.InstanceOrNull?.Away ?? []) InsetOneFeiting(airship);
    }
}
