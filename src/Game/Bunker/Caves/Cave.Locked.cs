namespace Lamplight.Game.Bunker;

// People have lived down here before. Behind the rock of two caves stands a room whose door is locked; its key is still about.
public sealed partial class Cave
{
    /// <param name="Room">What is behind the door.</param>
    /// <param name="Found">The key of what is said when the rock is gone.</param>
    /// <param name="Opened">The same for the moment when the key turns, behind the room's name.</param>
    /// <param name="Talk">And of what two people say who look in.</param>
    public sealed record OldRoom(int Cave, int Room, string Found, string Opened, string Talk)
    {
        public int Key => Ids.firstKey + Room;
    }

    static readonly OldRoom[] OldRooms =
    [
        new(53, Ids.greenHouseID, "cave_door", "获得钥匙，门打开了", "getPowerFactoryKeyChatList"),
        new(54, Ids.drugFactoryID, "cave_chemist", "cave_chemist_opens", "getChemistKeyChatList"),
    ];

    public bool isLock;

    Door? lockedDoor;

    /// <summary>What was here before the bunker; none in most caves.</summary>
    public OldRoom? Old => Array.Find(OldRooms, old => old.Cave == index);

    static IEnumerable<Cave> Locked => HomeFieldManager.Instance.allCaveList.Where(cave => cave is { isLock: true, Old: not null });

    /// <summary>The key to whatever is locked; nobody looks for it before the door has been found.</summary>
    public static int MissingKey => Locked.FirstOrDefault()?.Old!.Key ?? 0;

    /// <summary>The locked room to which this key belongs.</summary>
    public static Cave? LockedBy(int key) => Locked.FirstOrDefault(cave => cave.Old!.Key == key);

    /// <summary>Nobody needs this key any more: the rock has been dug out, and no locked door stands there.</summary>
    public static bool IsOpened(int key) =>
        Array.Find(OldRooms, old => old.Key == key) is { } old && HomeFieldManager.Instance.GetCaveByIndex(old.Cave) is { isActive: true, isLock: false };

    /// <summary>Nothing can be built here, and nobody needs to.</summary>
    void FindDoor(OldRoom old)
    {
        isLock = true;
        InfoTipManager.Tell(Text(old.Found), infoTipType.gather, seconds: 20, Position);
    }

    void ShowLockedDoor(bool isShown)
    {
        if (isShown == lockedDoor.Exists()) return;
        if (!isShown) lockedDoor!.Object.Destroy();
        else lockedDoor = Stage.Resources.Make("Prefabs/Scence/RoomDoor", Object)?.Get<Door>();
        if (isShown) lockedDoor?.SetDoorClose();
    }

    /// <summary>The key turns. The room is the bunker's from now on, also if nobody is there to see the door open.</summary>
    public Building? Unlock()
    {
        isLock = false;
        var record = GameInfo.Instance.buildingDefData[Old!.Room].Clone();
        record.dateStamp = MyTool.GetTimeStamp();
        CreateBuilding(record, finish: true);
        SaveData();
        FlashDirty();
        building?.door?.SetDoorClose();
        return building;
    }
}
