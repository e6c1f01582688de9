namespace Lamplight.Game.Bunker;

// The doors of all rooms. Before an attack they fall shut, once research has taught them to, and open again after it.
public sealed partial class HomeFieldManager
{
    const float DoorAfterDoor = .15f;

    public void ShutDoorsBeforeAttack()
    {
        if (ResearchCenter.Knows(scienceType.joyCB)) Run(ShutDoors());
    }

    /// <summary>One after the other, with the whole bunker in view.</summary>
    IEnumerable<Wait> ShutDoors()
    {
        if (!HomeBattle.IsOn) CamContrallor.InstanceOrNull?.SetInitPos(true);
        foreach (var room in GetAllBuilding().FindAll(room => room is { door.isOpen: true, data.hasBuilded: true }))
        {
            if (room.Exists()) room.DoorClose();
            yield return Seconds(DoorAfterDoor);
        }
    }

    public void OpenDoors()
    {
        foreach (var room in GetAllBuilding()) room.DoorOpen();
    }
}
