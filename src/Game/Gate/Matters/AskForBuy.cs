namespace Lamplight.Game.Gate;

/// <summary>Somebody wants goods that one of the factories makes. Their people come for them and pay at the counter.</summary>
public sealed class AskForBuy : Matter
{
    public override infoType Type => infoType.askForBuy;

    public override bool SetOut(Client visitor, EventData wish)
    {
        if (wish is { story: not null } or { tribe: not null } && wish.objId > 0) return true;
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

    public override Barter BarterOf(EventData wish) => Barter.Goods(wish) with
    {
        Price = (GatePrice.Of(wish), GatePrice.Of(wish.objId, 1, wish.priceRate), wish.priceRate + 100),
    };

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Answer(visitor, wish, true, "非常感谢。派人过来，希望能提前准备好");
        Game.FlashMissionData(misType.dealNum, 1, 0);
        return true;
    }

    public override void OnRefuse(Client visitor, EventData wish) => Answer(visitor, wish, false, "你们会后悔的！！");

    public override void Settle(EventData wish) => PickUp.Send(wish);
}
