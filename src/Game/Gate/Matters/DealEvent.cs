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
}
