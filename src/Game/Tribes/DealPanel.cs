namespace Lamplight.Game.Tribes;

/// <summary>An expedition trades with a caravan that it has met, or doesn't only trade.</summary>
public sealed partial class DealPanel : PanelBase<DealPanel>
{
    public bool isBuy, inRob;
    public int needCostV, getedCostV;

    public Window window = null!;
    public Sprite actorIcon = null!;
    public Label actorName = null!, belongTribe = null!, tribePriceRate = null!, dengerlevel = null!, exploreName = null!, hasedMoney = null!, needCost = null!, canGtedCost = null!;
    public Grid rows = null!;
    public Widget otherSaleG = null!, otherBuyG = null!;
    public Toggle saleBut = null!, buyBut = null!;
    public Button doDealBut = null!, doSaleBut = null!, robBut = null!, cancelBut = null!;
}
