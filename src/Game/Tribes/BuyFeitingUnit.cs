namespace Lamplight.Game.Tribes;

/// <summary>The offer of a cargo airship.</summary>
public sealed partial class BuyFeitingUnit : Script
{
    public Sprite costIcon = null!;
    public Label cost = null!, tip = null!;
    public Button buyBut = null!;
}
