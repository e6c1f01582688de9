namespace Lamplight.Game.Buildings;

/// <summary>One line of a factory: what rides on its belt, how far it is, how many are still wanted; or its price.</summary>
public sealed partial class ProcessUnit : Script
{
    public int index;
    public Sprite itemIcon = null!, workLight = null!, coinIcon = null!;
    public Grid riders = null!;
    public Label itemName = null!, timeLabel = null!, numLabel = null!, lackMat = null!, activeLabel = null!, coinNum = null!;
    public Bar rateSlider = null!;
    public Button activeBut = null!, planBut = null!;
    public Widget running = null!, locked = null!;
}
