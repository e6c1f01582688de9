/*
 * Sells airships one at a time: FlashData shows the row only while there is room for another, and
 * OnBuy works out the price afresh, asks, takes payment and only then puts the ship into service.
 */
namespace Lamplight.Game.Tribes;

/// <summary>Merchants also sell what they came past in: a cargo airship. The first three cost coins, later ones pure water.</summary>
public sealed class BuyFeitingUnit : Script
{
    const int First = 10_000, ForCoins = 3;

    public Sprite costIcon = null!;
    public Label cost = null!, tip = null!;
    public Button buyBut = null!;

    protected override void Awake()
    {
        buyBut.Click = OnBuy;
        buyBut.Enabled = () => GetCostNum().CanPay();
        buyBut.Why = () => GetCostNum().WhyInShort();
    }

    /// <summary>
    /// Follows the number in service: 0, 1 and 2 give 10,000, 20,000 and 30,000 coins, then 3 gives
    /// 20 water and 4 gives 30.
    /// </summary>
    public static Price GetCostNum() =>
        Airships.InService is var flying && flying < ForCoins ? Price.Coins(First * (flying + 1)) : Price.Water(10 * flying - 10);

    /// <summary>
    /// Also brings back the button that OnBuy has swapped for the tip.
    /// </summary>
    public void FlashData()
    {
        Object.Active = Airships.HasRoom;
        if (!Object.Active) return;
        var part = GetCostNum().Parts[0];
        (cost.text, costIcon.sprite) = (Short(part.Num), part.Id == Ids.coinID ? "coin" : "diamond");
        (buyBut.Active, tip.Active) = (true, false);
    }

    void OnBuy()
    {
        var price = GetCostNum();
        if (!price.Ask()) return;
        price.Pay();
        Airships.ActiveOneFeiting();
        (buyBut.Active, tip.Active) = (false, true);
    }
}
