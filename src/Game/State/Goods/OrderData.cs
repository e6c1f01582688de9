namespace Lamplight.Game.State;

/// <summary>What a customer wants.</summary>
public sealed class OrderData
{
    public int itemId;
    public int num = 1;
    public int priceRate; // percent on top

    /// <summary>Five or ten at double the price, as far as a purse goes. Of dearer goods nobody takes more than one.</summary>
    public void WantMany()
    {
        const int few = 5;
        var five = 2 * few * MarketSystem.GetObjCurPrice(itemId);
        var times = Math.Min(Stage.Current.Chance.Range(1, 2), five > 0 ? GameInfo.Instance.fullPurse / five : 1);
        if (times > 0) (num, priceRate) = (few * times, 100);
    }
}
