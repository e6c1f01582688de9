using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Buildings;

/// <summary>The small panel over a room: its name and level, what it is doing, and what it lacks.</summary>
public sealed class BuilingDisplay : Script
{
    public Building? mBuilding;

    [NotBuilt] public void Init(Building building) => mBuilding = building;
    [NotBuilt] public void FlashData() { }
    [NotBuilt] public void UpdateActionPreSec() { }
    [NotBuilt] public void ShowProcess(int index, int workType) { }
    [NotBuilt] public void ShowLackPower() { }
    [NotBuilt] public void ShowWarring() { }
    [NotBuilt] public void ShowOvervoltageWarring() { }
    [NotBuilt] public void ShowOverWareHouseCapcity() { }
    [NotBuilt] public void ShowLackMatOrFill(int index, bool hasEnoughMat) { }
    [NotBuilt] public void ShowHavest(bool canHavest) { }
}
