namespace Lamplight.Game.Bunker;

// The rooms of the bunker. No list of them is kept: each question looks at what stands now.
public sealed partial class HomeFieldManager
{
    /// <summary>The research centre, the power station, the turret, then what stands in the caves.</summary>
    public List<Building> GetAllBuilding() => Rooms(_ => true, new(allCaveList.Count + 3));

    /// <summary>The same, but only those that are wanted. Everybody asks for some room or other all the time.</summary>
    List<Building> Rooms(Predicate<Building> areWanted, List<Building>? found = null)
    {
        found ??= [];
        var battery = GameInfo.InstanceOrNull?.battery;
        Look(researchCenter);
        Look(powerStation);
        Look(battery);
        foreach (var cave in allCaveList)
            if (cave.building != researchCenter && cave.building != powerStation && cave.building != battery) Look(cave.building);
        return found;

        void Look(Building? room)
        {
            if (room.Exists() && areWanted(room)) found.Add(room);
        }
    }

    public Building? GetBuildingByID(int id) => GetAllBuilding().Find(room => room.data.ID == id);

    /// <summary>Built or not.</summary>
    public List<Building> GetBuildingsByID(int id) => Rooms(room => room.data.ID == id);

    public int GetBuildingNumById(int id) => GetBuildingsByID(id).Count;

    public List<Building> GetActivedBuildingListByID(int id) => Rooms(room => room.data.ID == id && room.data.hasBuilded);

    public List<Building> GetWarehouseList() => GetActivedBuildingListByID(Ids.wareHouseID);

    /// <summary>Also the place from which expeditions leave.</summary>
    public Building? GetBuildingByDateStamp(int dateStamp) => dateStamp <= 0 ? null
        : exploreBuilding.Exists() && exploreBuilding.data.dateStamp == dateStamp ? exploreBuilding
        : GetAllBuilding().Find(room => room.data.dateStamp == dateStamp);

    /// <summary>Every room of this kind, also while its record isn't there yet.</summary>
    public List<Building> GetAllBuildingByType(int buildingId) => Rooms(room => room.ID == buildingId);

    /// <summary>All rooms that are switched on; the turret looks after itself.</summary>
    public List<Building> GetActivedBuildingList() =>
        Rooms(room => room.turnOnPower && room.data.ID != Ids.batteryID);

    /// <summary>The factories that have power.</summary>
    public List<Building> GetActivedFactroyList() =>
        GetActivedBuildingList().FindAll(room => room.isFactory && room.data.ID != Ids.campID);

    public List<Building> GetInteractWareHorseList() =>
        GetWarehouseList().FindAll(room => room.data.isSale && room.CanWaitForOrder() && room.HaveGoodForSale());

    /// <summary>Where customers can be sent now: warehouses first, factories only when no warehouse sells.</summary>
    public List<Building> GetCanDealBuildingList() => GetInteractWareHorseList() is { Count: > 0 } warehouses
        ? warehouses
        : GetActivedFactroyList().FindAll(room => room.data.isSale && room.HaveGoodForSale());

    /// <summary>How many of a thing all factories make together in a day.</summary>
    public float GetProduceObjNumPreDay(int objId) =>
        GetActivedFactroyList().SelectMany(room => room.Output).Where(made => made.Piece.ID == objId).Sum(made => made.ADay);

    /// <summary>"Warehouse 2": the number of the next room of a kind.</summary>
    public int GetBuildingXuhao(int id) => GetActivedBuildingListByID(id).Select(room => room.data.xuhao + 1).DefaultIfEmpty(0).Max();

    public Cave? GetCaveByIndex(int index) => allCaveList.Find(cave => cave.index == index);
}
