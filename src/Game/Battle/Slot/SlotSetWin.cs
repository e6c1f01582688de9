namespace Lamplight.Game.Battle;

/// <summary>Chooses the skills that the slot machine of the coming fight can show. They are dragged between wheels and drawer.</summary>
public sealed partial class SlotSetWin : Script
{
    public SceneObject view = null!;
    public Button backBut = null!, enterBut = null!;
    public Grid playedUnitList = null!, heroSkillUnitList = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!; // the drawer
}
