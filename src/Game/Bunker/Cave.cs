using Lamplight.Engine;
using Lamplight.Game.Buildings;

namespace Lamplight.Game.Bunker;

/// <summary>Rock that can be dug out to hold one room.</summary>
public sealed partial class Cave : Script
{
    public int index;
    public Building? building;
}
