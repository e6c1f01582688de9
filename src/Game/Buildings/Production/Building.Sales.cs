using Lamplight.Game.Common;
using Lamplight.Game.People;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

// Customers who wait here, and what they buy.
public partial class Building
{
    [NotBuilt] public virtual bool HaveGoodForSale() => false;
    [NotBuilt] public virtual void SaleGoods(ActorBase finishOrderActor) { }
    [NotBuilt] public bool CanWaitForOrder() => false;
    [NotBuilt] public void AddWaitPerson(ActorBase customer, ItemData good) { }
    [NotBuilt] public void RemoveWaitActor(ActorBase customer) { }
    [NotBuilt] public int GetMaxClientNum() => maxWaitOrderNum + 3;
    [NotBuilt] public void ReceiveOrderByManual(ActorBase customer) { }
    [NotBuilt] public void ReceiveOrderByEvent(ActorBase customer) { }
    [NotBuilt] public void ReceiveOrderByAuto() { }
    [NotBuilt] public void AskClientBySelf(int itemId, int tribe) { }
    [NotBuilt] public IEnumerable<Engine.Wait> ShowClickClient() => [];
}
