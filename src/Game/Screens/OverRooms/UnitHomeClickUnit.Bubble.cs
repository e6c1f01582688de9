using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

// The bubble that shows what the room makes, with its ways to hurry.
public sealed partial class UnitHomeClickUnit
{
    [NotBuilt] void WireBubble() { }
    [NotBuilt] void UpdateBubble() { }
    [NotBuilt] public void FlashHomeUnitShow() { }
}
