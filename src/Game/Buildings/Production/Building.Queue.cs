namespace Lamplight.Game.Buildings;

// Customers who wait here for what they have ordered.
public partial class Building
{
    public bool CanWaitForOrder() => data.isSale && turnOnPower && HasPlaceFor(null);

    /// <summary>How many may stand in the queue now. When it becomes shorter, whoever stands there already stays.</summary>
    protected virtual int LongestQueue => maxWaitOrderNum;

    /// <summary>Whether few enough others stand in the queue.</summary>
    public bool HasPlaceFor(ActorBase? customer) => waitPersonDic.Keys.Count(person =>
        person != customer && person.Exists() && person.actionState == ActionState.waitForOrder) < LongestQueue;

    /// <summary>Several stand in a shop for something that is made here.</summary>
    public bool KeepsCustomersWaiting =>
        HomeFieldManager.Instance.GetWarehouseList().Sum(shop => shop.waitPersonDic.Values.Count(goods => goods.building == ID)) > 1;

    public void AddWaitPerson(ActorBase customer, ItemData good)
    {
        if (waitPersonDic.TryAdd(customer, good)) UpdateWaitActorPos();
    }

    public void RemoveWaitActor(ActorBase customer) => Run(Leave(customer));

    IEnumerable<Wait> Leave(ActorBase customer)
    {
        // One frame later, so that a sale can still walk the queue.
        yield return NextFrame;
        waitPersonDic.Remove(customer);
    }

    public virtual bool HaveGoodForSale() => data.isSale
        && KnownGoods.Any(item => IsForSale(item) && Game.GetObjStoredNum(item) > 0);
}
