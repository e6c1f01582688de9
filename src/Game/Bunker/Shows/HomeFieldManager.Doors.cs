namespace Lamplight.Game.Bunker;

// The doors of all rooms that are staffed, at once or one after the other.
public sealed partial class HomeFieldManager
{
    /// <summary>Room by room, where research has taught the doors to do that.</summary>
    public void ShutDoorsBeforeAttack()
    {
        if (GameInfo.Instance.researchCenter?.ScienceIsActievd(scienceType.joyCB) == true) BuildingDoorAction(false, true);
    }

    public void BuildingDoorAction(bool isOpen, bool oneByOne)
    {
        if (oneByOne) Run(DoCloseOrOpenDoorAction(isOpen));
        else DoCloseOrOpenDoorAtOnce(isOpen);
    }

    public void DoOpen() => Run(DoCloseOrOpenDoorAction(true));
    public void DoClose() => Run(DoCloseOrOpenDoorAction(false));

    /// <summary>Opening leaves out the first room, closing the last one.</summary>
    public void DoCloseOrOpenDoorAtOnce(bool isOpen)
    {
        var rooms = GetActivedBuildingList();
        if (isOpen) foreach (var room in rooms.Skip(1).Reverse().Where(HasDoorkeeper)) room.DoorOpen();
        else foreach (var room in rooms.SkipLast(1).Where(HasDoorkeeper)) room.DoorClose();
    }

    static bool HasDoorkeeper(Building room) => room.Exists() && !room.data.isLock && room.adminActor.Exists();

    /// <summary>The camera goes along. When they close it only looks at the whole bunker again.</summary>
    IEnumerable<Wait> DoCloseOrOpenDoorAction(bool isOpen)
    {
        var rooms = GetActivedBuildingList();
        yield return Seconds(isOpen ? 0.5f : 0.6f);
        if (CamContrallor.InstanceOrNull is not { } camera) yield break;
        if (!isOpen)
        {
            camera.SetInitPos(true);
            yield break;
        }
        foreach (var room in rooms.Skip(1).Reverse().Where(HasDoorkeeper))
        {
            room.DoorOpen();
            camera.SliderToBuildingPos(room, false);
            yield return Seconds(1);
        }
        yield return Seconds(1);
        if (GameInfo.Instance.battery is { } turret) camera.SliderToBuildingPos(turret, false);
    }
}
