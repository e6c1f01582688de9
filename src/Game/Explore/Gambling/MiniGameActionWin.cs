namespace Lamplight.Game.Explore;

/// <summary>The gambling table: one person of the expedition against a dealer.</summary>
public sealed partial class MiniGameActionWin : Script
{
    public SceneObject view = null!;
    public Button backBut = null!, infoBut = null!, gengzhuBut = null!, giveUpPukeForShowHand = null!;
    public Label gameNameLabel = null!, curStakeLabel = null!, curCapitalLabel = null!, otherCapitalLabel = null!, gamblerName = null!, heroName = null!, playerNum = null!, otherNum = null!;
    public PukeAreaContraller playerArea = null!, otherArea = null!;
    public List<Chip> chipList = [];
    public Sprite gambler = null!, hero = null!;
    public ShowTipInMiniGame tipShow = null!;
}
