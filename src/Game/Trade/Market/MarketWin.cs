namespace Lamplight.Game.Trade;

/// <summary>The market page: when to sell what.</summary>
public sealed partial class MarketWin : Script
{
    public SceneObject view = null!;
    public Button closeBut = null!;
    public Grid sections = null!;
}
