namespace Lamplight.Game.Battle;

/// <summary>The page of a night that was held: loot, score, and the way home.</summary>
public sealed partial class HomeBattleWin : Script
{
    public Widget view = null!;
    public Label winTip = null!, wavesHeld = null!, coinNum = null!, battleScore = null!, doubleCost = null!, countDown = null!;
    public Grid objList = null!, fallenFaces = null!;
    public SceneObject fallen = null!;
    public Label fallenNames = null!;
    public Button doubleBut = null!;
}
