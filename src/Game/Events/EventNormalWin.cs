namespace Lamplight.Game.Events;

/// <summary>
/// What a visitor wants and gives for it, side by side: goods to the left, their worth to the right, and below that whom it
/// pleases and how to get rid of them. What doesn't belong to the matter is hidden, and the window closes up.
/// </summary>
public sealed partial class EventNormalWin : Script
{
    public SceneObject butG = null!, priceG = null!, confirmWin = null!;
    public Label eventType = null!, itemName = null!, itemNum = null!, warehouseCapcity = null!, askforBuyTip = null!;
    public Label priceLabel = null!, priceRate = null!, onePrice = null!, totalPrice = null!, wagePayNum = null!;
    public Label tribeEffLabel = null!, confirmTip = null!;
    public Sprite factoryIcon = null!, itemIcon = null!, priceIcon = null!;
    public Button wareHouseBut = null!, agreeBut = null!, refuseBut = null!, askforBattleBut = null!, drivedBut = null!;
    public Button closeConfirmWinBut = null!, confirmBut = null!;

    public TribeTopShow tribeUnit = null!; // the tribe that hears of it

    /// <summary>The rows of the window: both sides of the barter, what a tribe will think of it, and the ways to use force.</summary>
    public SceneObject barter = null!, effect = null!, force = null!;
    public Label worthTitle = null!; // "You get", or "If you don't"
}
