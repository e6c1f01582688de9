namespace Lamplight.Game.Bunker;

// The key to a locked room: who had it, and what is behind the door.
public sealed partial class HomeFieldManager
{
    /// <summary>A journey has brought it home, or it has fallen out of a pocket.</summary>
    public void GetKey(int keyId)
    {
        if (Cave.LockedBy(keyId) is { } cave && cave.Unlock() is { } room) Run(GetKeyE(cave.Old!, room));
    }

    IEnumerable<Wait> GetKeyE(Cave.OldRoom old, Building room)
    {
        yield return Until(() => GameInfo.IsAtHome);
        Stage.Messages.Send(Notices.showGetObjTip, old.Key, 1);
        yield return Seconds(2);
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(room, false);
        yield return Seconds(.5f);
        if (room.Exists()) room.DoorOpen();
        yield return Seconds(3);
        Notices.ShowTip(GUItool.NameOf(old.Room) + Text(old.Opened));
        GameBeginFlow.InstanceOrNull?.ShowOpenedRoom(room, old.Talk);
    }
}
