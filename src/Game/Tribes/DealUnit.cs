namespace Lamplight.Game.Tribes;

/// <summary>One kind of goods in a trade, with how many of it shall change hands.</summary>
public sealed partial class DealUnit : Script
{
    public bool isBuy;
    public int objId, maxNum, curNum, priceRate;

    public Sprite icon = null!;
    public Label objName = null!, maxNumLabel = null!, unitPrice = null!, rateLabel = null!, curNumLabel = null!, totalPrice = null!, hasdLabel = null!;
    public Widget overTip = null!, rare = null!;
    public Slider numSlider = null!;
    public Button addBut = null!, subBut = null!;
}
