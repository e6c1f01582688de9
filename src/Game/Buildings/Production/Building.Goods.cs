using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

// Which goods a factory knows, and which of them are kept from sale.
public partial class Building
{
    [NotBuilt] public virtual int GetCanOrderItem() => 0;
    [NotBuilt] public virtual void SetCanUsedItemByResearchCenter(ItemData item) { }
    [NotBuilt] public void OnSetItemLock(int itemId, bool isLock) { }
    [NotBuilt] public bool IsLastUnLockItem(int itemId) => false;
    [NotBuilt] public bool AllGoodLocked() => false;
}
