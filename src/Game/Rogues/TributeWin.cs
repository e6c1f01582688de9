namespace Lamplight.Game.Rogues;

/// <summary>The gangs ask for a fee. It buys a week in which nothing happens to the road.</summary>
public sealed class TributeWin : PanelBase<TributeWin>
{
    public Label fee = null!;
    public Button payBut = null!, refuseBut = null!;

    public void Show(Client collector, int coinNum)
    {
        (payBut.Click, refuseBut.Click) = (() => Answer(collector, true), () => Answer(collector, false));
        fee.text = MyTool.GetNumMathStr(coinNum, 1);
        var price = Price.Coins(coinNum);
        (payBut.Enabled, payBut.Why) = (price.CanPay, price.WhyInShort);
        FlashData();
    }

    void Answer(Client collector, bool isAgree)
    {
        OnExit();
        collector.OnResPonseEvent(isAgree);
    }
}
