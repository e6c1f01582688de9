namespace Lamplight.Game.Rogues;

/// <summary>The gangs ask for a fee. It buys a week in which nothing happens to the road.</summary>
public sealed class TributeWin : DemandWin<TributeWin>
{
    public Label fee = null!;

    public void Show(Client collector, int coinNum)
    {
        fee.text = Short(coinNum);
        Open(collector, "protectionFee_Content", Price.Coins(coinNum));
    }
}
