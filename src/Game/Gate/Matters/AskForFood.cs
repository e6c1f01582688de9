namespace Lamplight.Game.Gate;

/// <summary>A whole crowd asks for one piece each. Who was full once tells others of it; who wasn't, comes in and looks for himself.</summary>
public sealed class AskForFood : Matter
{
    const int Thanks = 10;

    public override infoType Type => infoType.askForFood;

    public override Barter BarterOf(EventData wish) =>
        Barter.Goods(wish) with { GainIcon = "star", Gain = $"{Text("gate_reputation")} +{Thanks}" };

    public override string? Lacks(EventData wish) => Game.GetObjStoredNum(wish.objId) < wish.objNum ? "lackItem" : null;

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Deeds.Tell(Deed.GaveAlms);
        visitor.carryGoodNum = wish.objNum;
        visitor.HandOver();
        visitor.Say("hungry_thanks");
        Game.AddOrSubPopularity(Thanks);
        HomeFieldManager.Instance.HearMoreOfWorld(1);
        return true;
    }

    public override void OnRefuse(Client visitor, EventData wish) => visitor.Say("hungry_refused");
}
