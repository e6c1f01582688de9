namespace Lamplight.Game.Bunker;

// Who finds a place in the bunker: managers who come home with an expedition, and people who ask for shelter.
public sealed partial class HomeFieldManager
{
    const int FirstGunner = 910;

    /// <summary>A manager comes home. The answer is the room that was waiting for them; some serve a gun instead.</summary>
    public Building? AddActor(int adminId, EventData? eventData)
    {
        var room = GetAllBuilding().Find(room => room.Manager == null && room.data.hasBuilded && room.data.admin == adminId);
        room?.AddAdmin();
        if (room == null && adminId < FirstGunner) Notices.ShowLine(Text("暂无建筑需要管理员了"));
        else if (room == null || adminId == Ids.keeperID) GameInfo.Instance.battery?.ActiveWeaponByAdmin(adminId);
        return room;
    }

    /// <summary>Where a group may settle: first rooms with both places free, then those with one, at last the power station.</summary>
    public Building? GetCanAsylumBuilding()
    {
        var rooms = GetAllBuilding().FindAll(room => room.data.ID is Ids.barracksID or Ids.greenHouseID);
        if (rooms.FindAll(room => !room.outsideAsylumA.Exists()) is { Count: > 0 } free) return Chance.Pick(free);
        if (rooms.FindAll(room => !room.outsideAsylumB.Exists()) is { Count: > 0 } half) return Chance.Pick(half);
        return GameInfo.Instance.powerStation?.GetPowerList().FirstOrDefault();
    }

    /// <summary>Rooms with refugees before the door; without any the research centre answers for them.</summary>
    public List<Building> GetAsylumBuildings()
    {
        var rooms = GetAllBuilding().FindAll(room => room.outsideAsylumA.Exists() || room.outsideAsylumB.Exists());
        if (rooms.Count == 0 && GameInfo.Instance.researchCenter is { } centre) rooms.Add(centre);
        return rooms;
    }
}
