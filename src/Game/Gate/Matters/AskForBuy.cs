namespace Lamplight.Game.Gate;

/// <summary>Somebody wants goods that one of the factories makes. Their people come for them and pay at the counter.</summary>
public sealed class AskForBuy : Matter
{
    public override infoType Type => infoType.askForBuy;

    /// <summary>Nobody walks so far without knowing what for.</summary>
    public override bool SetOut(Client visitor, EventData wish) => wish.objId > 0;

    public override Barter BarterOf(EventData wish) => Barter.Goods(wish) with
    {
        Price = (GatePrice.Of(wish), GatePrice.OfOne(wish), wish.priceRate + 100),
    };

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Answer(visitor, wish, true, "非常感谢。派人过来，希望能提前准备好");
        Deeds.Tell(Deed.Bargained, about: wish.objId);
        return true;
    }

    public override void OnRefuse(Client visitor, EventData wish) => Answer(visitor, wish, false, "你们会后悔的！！");

    public override void Settle(EventData wish) => PickUp.Send(wish);
}
