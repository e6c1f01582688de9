namespace Lamplight.Game.Rocket;

/// <summary>A kind of goods that gets the Ember's mark.</summary>
public sealed class MarkedGoods
{
    public const float Done = 100;

    public int ID;
    public float curCycle; // percent
}
