using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

/// <summary>The screen of one production line.</summary>
public sealed class ProcessDisplay : Script
{
    public Building? mBuilding;
    public int index;
    public float process; // of the present piece, 0 to 1
    public bool inWorking = true;
    public int workType = -1; // -1 off, 0 idle, 1 working
    public ItemData? itemData;
    public int curItem = -1; // -1 none, 0 an empty line

    [NotBuilt] public void Flash(int itemId, float rate) => (curItem, process) = (itemId, rate);
    [NotBuilt] public void ShowOrHide(bool isShow) { }
}
