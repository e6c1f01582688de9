namespace Lamplight.Game.Tribes;

/// <summary>How much a tribe asks and gives at one level of the research centre.</summary>
public sealed class TribeEventData
{
    public int ID;
    public int level;
    public int baseHandoutNum, stepHandoutNum;
    public int baseOfferNum, stepOfferNum;
    public int coinNum;
}
