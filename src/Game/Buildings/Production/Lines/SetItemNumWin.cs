namespace Lamplight.Game.Buildings;

/// <summary>How many a line shall make before it stops: up to twenty, or as long as there are materials.</summary>
public sealed partial class SetItemNumWin : Script
{
    public Widget view = null!;
    public Grid pieces = null!;
    public Label numLabel = null!;
    public Slider numSlider = null!;
    public Button addBut = null!, subBut = null!, closeBut = null!, confirmBut = null!;
}
