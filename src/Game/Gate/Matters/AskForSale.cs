namespace Lamplight.Game.Gate;

/// <summary>Somebody has goods to sell.</summary>
public sealed class AskForSale : Matter
{
    public override infoType Type => infoType.askForSale;

    public override bool SetOut(Client visitor, EventData wish)
    {
        visitor.SetMaxSpeed(Chance.Range(4f, 6));
        return true;
    }
}
