/*
 * Slows the visitor on his way in, opens the trading panel with him, and hurries him and his crew
 * off after a yes. The code moves no coins; whether he is content is read from the hasTraded mark
 * on his visit's offer.
 */
namespace Lamplight.Game.Gate;

/// <summary>The travelling merchant lays out what he has.</summary>
public sealed class DealEvent : Matter
{
    public override infoType Type => infoType.dealEvent;

    /// <summary>He pulls his cart himself.</summary>
    public override bool SetOut(Client visitor, EventData wish)
    {
        visitor.SetMaxSpeed(Chance.Range(2f, 3));
        return true;
    }

    public override void Open(ActorBase visitor, EventData wish) => BusinessmanPanel.InstanceOrNull?.FlashData((Client)visitor);

    public override bool IsContent(Client visitor) => visitor.visit is TravellingMerchant { Offer.hasTraded: true };

    public override bool OnAgree(Client visitor, EventData wish)
    {
        visitor.Say("多多合作！！");
        visitor.SetMaxSpeed(Chance.Range(6f, 8));
        // Crew members that no longer exist are passed over, since the list can still hold them.
        foreach (var member in visitor.mCrew.Where(member => member.Exists()))
        {
            member.CleanBag();
            member.TransState(ActionState.leave);
            member.SetMaxSpeed(Chance.Range(6f, 8));
        }
        return true;
    }
}
