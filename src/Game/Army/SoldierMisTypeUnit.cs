namespace Lamplight.Game.Army;

/// <summary>All errands of one kind under their title.</summary>
public sealed partial class SoldierMisTypeUnit : Script
{
    public Label misType = null!, misInfo = null!, misCondition = null!;
    public Sprite objIcon = null!;
    public Button showDetailBut = null!;
    public Grid misG = null!;
    public bool showDetial;
}
