namespace Lamplight.Game.Bunker;

// Somebody has lived down here before. Behind the rock of one cave stands a room whose door is locked; its key is still about.
public sealed partial class Cave
{
    const int Oldest = 53;

    public bool isLock;

    Door? lockedDoor;

    /// <summary>The key to whatever is locked; nobody looks for it before the door has been found.</summary>
    public static int MissingKey => HomeFieldManager.Instance.allCaveList.Exists(cave => cave.isLock) ? Ids.oldKeyID : 0;

    /// <summary>Nobody needs this key any more: the rock has been dug out, and no locked door stands there.</summary>
    public static bool IsOpened(int key) =>
        key == Ids.oldKeyID && HomeFieldManager.Instance.GetCaveByIndex(Oldest) is { isActive: true, isLock: false };

    /// <summary>Nothing can be built here, and nobody needs to.</summary>
    void FindDoor()
    {
        isLock = true;
        InfoTipManager.Tell(Text("cave_door"), infoTipType.gather, seconds: 20, Position);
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
        var record = GameInfo.Instance.buildingDefData[Ids.RoomOfKey(Ids.oldKeyID)].Clone();
        record.dateStamp = MyTool.GetTimeStamp();
        CreateBuilding(record, finish: true);
        SaveData();
        FlashDirty();
        building?.door?.SetDoorClose();
        return building;
    }
}
