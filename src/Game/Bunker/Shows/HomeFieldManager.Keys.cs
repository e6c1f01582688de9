namespace Lamplight.Game.Bunker;

// The key to a locked room: who had it, and what is behind the door.
public sealed partial class HomeFieldManager
{
    /// <summary>A journey has brought it home, or it has fallen out of a pocket.</summary>
    public void GetKey(int keyId)
    {
        if (keyId != Cave.MissingKey || allCaveList.Find(cave => cave.isLock)?.Unlock() is not { } room) return;
        Run(GetKeyE(keyId, room));
    }

    IEnumerable<Wait> GetKeyE(int keyId, Building room)
    {
        yield return Until(() => GameInfo.IsAtHome);
        Stage.Messages.Send(Notices.showGetObjTip, keyId, 1);
        yield return Seconds(2);
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(room, false);
        yield return Seconds(.5f);
        if (room.Exists()) room.DoorOpen();
        yield return Seconds(3);
        Notices.ShowTip(GUItool.NameOf(room.ID) + Text("获得钥匙，门打开了"));
        GameBeginFlow.InstanceOrNull?.ShowOpenedRoom(room);
    }
}
