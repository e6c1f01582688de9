namespace Lamplight.Game.State;

/// <summary>What a customer wants.</summary>
public sealed class OrderData
{
    public int itemId;
    public int num = 1;
    public int priceRate; // percent on top
}
