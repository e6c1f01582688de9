namespace Lamplight.Game.Trade;

/// <summary>One offer of the shop.</summary>
public sealed partial class StoreUnit : Script
{
    public StoreData data = null!;

    public Label title = null!, content = null!, price = null!;
    public Label? num, limitNum;
    public Sprite storeIcon = null!, coinIcon = null!;
    public Button buyBut = null!;
    /// <summary>What lies in a box.</summary>
    public Grid? inside;
}
