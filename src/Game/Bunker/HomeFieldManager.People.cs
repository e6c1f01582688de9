namespace Lamplight.Game.Bunker;

// Who finds a place in the bunker: managers who come home with an expedition, and people who ask for shelter.
public sealed partial class HomeFieldManager
{
    const int FirstGunner = 910;

    /// <summary>
    /// Whom a party may find: a manager for a room that has nobody, if there is a bed; a gunner only if his gun could be learnt by now
    /// and isn't. None if there is nothing to do for them here.
    /// </summary>
    public int? WhomWeMiss(int adminId) =>
        adminId >= FirstGunner ? Battery.IsOnlyReadAbout(adminId % 10) ? adminId : null
        : BedForManager == null ? null : GetAllBuilding().Find(LacksManager)?.data.admin;

    Building? BedForManager => GetActivedBuildingListByID(Ids.adminHouseID).Find(AdminstorManager.HasBed);

    static bool LacksManager(Building room) => room is { TakesStaff: true, Manager: null, data.hasBuilded: true } and not ResearchCenter;

    /// <summary>Somebody whom a party has found takes the room that was waiting for them; some serve a gun instead.</summary>
    public Building? AddActor(int adminId)
    {
        if (!GameInfo.Instance.isInit)
        {
            Run(AddAfterLoading(adminId));
            return null;
        }
        if (adminId >= FirstGunner)
        {
            GameInfo.Instance.battery?.ActiveWeaponByAdmin(adminId);
            RocketManager.InstanceOrNull?.resourceCenter?.ActiveOneActor(new ActorData(adminId));
            var words = string.Format(Text("journey_gunner"), GUItool.NameOf(adminId), Text($"weapon_{adminId % 10}"));
            InfoTipManager.Tell(words, seconds: 30)?.data!.staysPut = true;
            return null;
        }
        var room = GetAllBuilding().Find(room => LacksManager(room) && room.data.admin == adminId);
        if (room == null) Notices.ShowLine(Text("暂无建筑需要管理员了"));
        else if (BedForManager is not { } home) Notices.ShowLine(Text(AdminstorManager.NoBed));
        else if (AdminstorManager.Instance.OnAddActor(RandomSystem.Instance.NewManager(adminId), home, "") is { } manager) room.Employ(manager);
        return room;
    }

    /// <summary>Until then all rooms seem to lack somebody.</summary>
    IEnumerable<Wait> AddAfterLoading(int adminId)
    {
        yield return Until(() => GameInfo.Instance.isInit);
        AddActor(adminId);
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
