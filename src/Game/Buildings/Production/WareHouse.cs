using Lamplight.Game.Common;

namespace Lamplight.Game.Buildings;

/// <summary>Stores what the bunker owns and sells it to customers.</summary>
public sealed class WareHouse : Building
{
    [NotBuilt] public void SetSaleGoods(int index, int itemId) { }
    [NotBuilt] public int GetCallCost() => 0;
}
