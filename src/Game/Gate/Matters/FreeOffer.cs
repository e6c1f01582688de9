/*
 * Shows a present for which nothing is asked. A yes only gives the answer, and the goods go out
 * through Settle.
 */
namespace Lamplight.Game.Gate;

/// <summary>Somebody brings a present.</summary>
public sealed class FreeOffer : Matter
{
    public override infoType Type => infoType.freeOffer;

    public override Barter BarterOf(EventData wish) => new("chat", Text("gate_nothing"), 0)
    {
        GainIcon = wish.objId.ToString(), Gain = GUItool.Amount(wish.objId, wish.objNum),
    };

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Answer(visitor, wish, true, "惊喜就在后面！！");
        return true;
    }

    public override void OnRefuse(Client visitor, EventData wish) => Answer(visitor, wish, false, "太丢人了！！");

    /// <summary>
    /// A story's truth cuts the number: 10 at truth 50 become 5, and at least 1 arrives.
    /// </summary>
    public override void Settle(EventData wish) => Delivery.Send(wish, wish.story?.TrueNumOf(wish.objNum) ?? wish.objNum);
}
