namespace Lamplight.Game.Gate;

/// <summary>Somebody is angry and wants to hear that the player is sorry.</summary>
public sealed class Protest : Matter
{
    public override infoType Type => infoType.protest;

    public override Barter BarterOf(EventData wish) => Barter.ForPeace("chat", Text("gate_sorry"));

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Answer(visitor, wish, true, "不给点颜色，不知道规矩！");
        Deeds.Tell(Deed.Appeased);
        return true;
    }

    public override void OnRefuse(Client visitor, EventData wish) => Answer(visitor, wish, false, "他们会为自己的愚蠢承担结果的！！");
}
