namespace Lamplight.Game.Army;

/// <summary>One of the supplies of a garrison or an army.</summary>
public sealed partial class SoldierUsedObjUnit : Script
{
    public Sprite itemIcon = null!, addIcon = null!;
    public Label objNum = null!, points = null!, lastDayNum = null!;
    public Bar objSlider = null!;
    public Button switchBut = null!, addNumBut = null!;
    public int type; // 0 food, 1 medicine, 2 air
    public int itemId = -1;
    public float itemNum;
}
