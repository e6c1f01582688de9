namespace Lamplight.Game.Tests.Goods;

/// <summary>A customer who stands in the queue already and knows what to buy.</summary>
public sealed class Buyer : Client
{
    public static Buyer At(Play play, Building shop, int itemId, int num = 1, int priceRate = 0)
    {
        var buyer = play.Make<Buyer>();
        (buyer.curBuilding, buyer.actionState) = (shop, ActionState.waitForOrder);
        buyer.curOrder = new OrderData { itemId = itemId, num = num, priceRate = priceRate };
        shop.AddWaitPerson(buyer, new ItemData { ID = itemId });
        return buyer;
    }
}

/// <summary>Writes down what a factory has really finished, apart from what the game itself counts.</summary>
public sealed class WatchedFactory : Building
{
    public Action<int>? Finished;

    public WatchedFactory() => isFactory = true;

    public override void FinishLine(ItemData objData, int index)
    {
        Finished?.Invoke(objData.ID);
        base.FinishLine(objData, index);
    }
}
