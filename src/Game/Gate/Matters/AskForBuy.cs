namespace Lamplight.Game.Gate;

/// <summary>Somebody wants goods that one of the factories makes.</summary>
public sealed class AskForBuy : Matter
{
    public override infoType Type => infoType.askForBuy;

    public override bool SetOut(Client visitor, EventData wish)
    {
        wish.objId = FindGoods(visitor);
        return wish.objId > 0;
    }

    static int FindGoods(Client visitor)
    {
        var factories = Home.GetInteractFactroyList();
        if (factories.Count == 0) factories = Home.GetActivedFactroyList();
        if (factories.Count == 0) return 0;
        var factory = Chance.Pick(factories);
        visitor.curBuilding = factory;
        visitor.SetOrderByFactory();
        return visitor.curOrder is { itemId: > 0 } order ? order.itemId : factory.GetCanOrderItem();
    }
}
