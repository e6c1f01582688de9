using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Trade;

/// <summary>What a thing is good for, and where it comes from.</summary>
public sealed partial class ItemInfoWin : Manager<ItemInfoWin>
{
    [NotBuilt] public void FlashDataById(int id) { }

    /// <summary>A picture that explains a kind of room.</summary>
    [NotBuilt] public void ShowBuildingInfo(int buildingId) { }
}
