using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;

namespace Lamplight.Game.Bunker;

/// <summary>Rock that can be dug out to hold one room.</summary>
public sealed partial class Cave : Script
{
    public int index;
    public Building? building;
    public SceneObject? ground; // where people stand
    public SceneObject? mainObj; // the empty hall
    public SceneObject? rocks, dirty; // what fills it before it is dug, and before a room is built

    /// <summary>The room that stood here is gone.</summary>
    [NotBuilt] public void CleanBuildingData() => building = null;
}
