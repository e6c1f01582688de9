/*
 * Gathers the labels, tabs, rows and buttons of the merchant's trading panel in public fields.
 * They start as null despite their types, so they have to be assigned before ShowSample writes to
 * them.
 */
namespace Lamplight.Game.Tribes;

/// <summary>The goods of a travelling merchant.</summary>
public sealed partial class BusinessmanPanel : PanelBase<BusinessmanPanel>
{
    public Window window = null!;
    public Label words = null!, giveNum = null!, getNum = null!, friendliness = null!;
    public Toggle sellsTab = null!, buysTab = null!;
    public Grid rows = null!;
    public Widget deal = null!;
    public BuyFeitingUnit airship = null!;
    public Sprite face = null!, giveIcon = null!, getIcon = null!;
    public Button payBut = null!, payByDiamondBut = null!, cancelBut = null!, robBut = null!;

    [NotBuilt] public void FlashData(Client actor) { }
}
