namespace Lamplight.Game.Army;

/// <summary>Something that a garrison asks for, and only for a while.</summary>
public sealed partial class SpecialUsedObjUnit : Script
{
    public Sprite objIcon = null!;
    public Label numLabel = null!, words = null!, countDown = null!;
    public Button fillSpecailBut = null!;
    public int id = -1, num;
}
