using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Trade;

/// <summary>What the wasteland pays for things.</summary>
public sealed partial class MarketSystem : Manager<MarketSystem>
{
    [NotBuilt] public void FlashMarketSystem() { }
    [NotBuilt] public void FlashItemPriceWeekRate() { }
}
