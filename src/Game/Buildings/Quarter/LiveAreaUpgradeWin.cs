namespace Lamplight.Game.Buildings;

/// <summary>The houses of the living area and what raises them.</summary>
public sealed partial class LiveAreaUpgradeWin : Script
{
    public SceneObject view = null!;
    public Button closeBut = null!, confirmBut = null!;
    public AreaWindow window = null!;
    public Grid houeUnitList = null!;
    public Frame confirmG = null!;
    public Label lockTip = null!, title = null!, words = null!, totalActorNum = null!, matANum = null!, matBNum = null!;
    public Sprite now = null!, then = null!, matAIcon = null!, matBIcon = null!;
    public int curIndex = -1;
}
