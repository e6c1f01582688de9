namespace Lamplight.Game.Events;

// What the calendar rolls for.
public sealed partial class RandomSystem
{
    [NotBuilt] public void TrigerEventByDayTime(int day) { }
    [NotBuilt] public void TrigerEventByWeek() { }

    /// <summary>How many of a thing a seller brings.</summary>
    [NotBuilt] public int GetSaleObjNum(int objId, bool isOffer) => 1;

    /// <summary>Who has heard the story of the march knows that it is on its way.</summary>
    public void SendWarWarringByPlots() => March.Warn(isCertain: true);
}
