using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.State;

namespace Lamplight.Game.Bunker;

// The rooms of the bunker. No list of them is kept: each question looks at what stands now.
public sealed partial class HomeFieldManager
{
    /// <summary>The research centre, the power station, the turret, then what stands in the caves.</summary>
    public List<Building> GetAllBuilding()
    {
        var rooms = new List<Building>();
        Add(researchCenter);
        Add(powerStation);
        Add(GameInfo.InstanceOrNull?.battery);
        foreach (var cave in allCaveList) Add(cave.building);
        return rooms;

        void Add(Building? room)
        {
            if (room.Exists() && !rooms.Contains(room)) rooms.Add(room);
        }
    }

    public Building? GetBuildingByID(int id) => GetAllBuilding().Find(room => room.data.ID == id);

    /// <summary>Built or not.</summary>
    public List<Building> GetBuildingsByID(int id) => GetAllBuilding().FindAll(room => room.data.ID == id);

    public int GetBuildingNumById(int id) => GetBuildingsByID(id).Count;

    public List<Building> GetActivedBuildingListByID(int id) => GetBuildingsByID(id).FindAll(room => room.data.hasBuilded);

    public List<Building> GetWarehouseList() => GetActivedBuildingListByID(GameInfo.wareHouseID);

    public Building? GetBuildingByDateStamp(int dateStamp) =>
        dateStamp <= 0 ? null : GetAllBuilding().Find(room => room.data.dateStamp == dateStamp);

    /// <summary>Every room of this kind, also while its record isn't there yet.</summary>
    public List<Building> GetAllBuildingByType(int buildingId) => GetAllBuilding().FindAll(room => room.ID == buildingId);

    /// <summary>All rooms that are switched on; the turret looks after itself.</summary>
    public List<Building> GetActivedBuildingList() =>
        GetAllBuilding().FindAll(room => room.turnOnPower && room.data.ID != GameInfo.batteryID);

    /// <summary>"Warehouse 2": the number of the next room of a kind.</summary>
    public int GetBuildingXuhao(int id) => GetActivedBuildingListByID(id).Select(room => room.data.xuhao + 1).DefaultIfEmpty(0).Max();
}
