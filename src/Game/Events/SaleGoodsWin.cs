namespace Lamplight.Game.Events;

/// <summary>Somebody has goods to sell: how many of them the player takes, and what that costs.</summary>
public sealed partial class SaleGoodsWin : Script
{
    public Sprite objIcon = null!;
    public Label objName = null!, objNumLable = null!, totalNumLabel = null!, totalCoinNumLabel = null!, priceRate = null!, curPriceLabel = null!;
    public Slider objNumSlider = null!;
    public Button addBut = null!, subBut = null!, buyBut = null!, cancelBut = null!;
    public Label overStoreTip = null!;
}
