using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Buildings;

/// <summary>A door of two leaves in front of a room.</summary>
public sealed class Door : Script
{
    public bool isOpen;
    public Building? mbuilding;

    [NotBuilt] public void Init(Building building) => mbuilding = building;
    [NotBuilt] public void DoOpen() { }
    [NotBuilt] public void DoClose() { }

    /// <summary>Opens at once, without a show.</summary>
    [NotBuilt] public void DoOpenDoor() => isOpen = true;
}
