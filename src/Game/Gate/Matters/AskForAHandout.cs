namespace Lamplight.Game.Gate;

/// <summary>Somebody has nothing and asks for a little. Whoever was helped has ears, and a memory.</summary>
public sealed class AskForAHandout : Matter
{
    public override infoType Type => infoType.askForAHandout;

    public override Barter BarterOf(EventData wish) =>
        Barter.Goods(wish) with { GainIcon = "chat", Gain = wish.story?.Hope ?? Text("reportByAskForAHandout") };

    public override string? Lacks(EventData wish) => Game.GetObjStoredNum(wish.objId) < wish.objNum ? "lackItem" : null;

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Deeds.Tell(Deed.GaveAlms);
        HomeFieldManager.Instance.HearMoreOfWorld(1);
        Answer(visitor, wish, true, "不知说什么好，太感动了！等我发布的消息吧");
        visitor.carryGoodNum = wish.tribe == null ? wish.objNum : 1;
        visitor.HandOver();
        if (wish.story == null) RandomSystem.Instance.CreateBegerBackChatAction();
        return true;
    }

    /// <summary>Whoever begs for a tribe leaves the rest to its porters; somebody on their own carries it all.</summary>
    public override void Settle(EventData wish)
    {
        if (wish is { tribe: not null, objNum: > 1 }) AlmsPickUp.Send(wish, wish.objNum - 1);
    }

    public override void OnRefuse(Client visitor, EventData wish) => Answer(visitor, wish, false, "这个世界没有希望了！！");
}
