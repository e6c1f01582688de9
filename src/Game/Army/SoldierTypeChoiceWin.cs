namespace Lamplight.Game.Army;

/// <summary>Asks for the kind of soldier of a new squad.</summary>
public sealed partial class SoldierTypeChoiceWin : Script
{
    public SceneObject view = null!, chosen = null!;
    public Button closeBut = null!, confirmBut = null!;
    public Label choiceTip = null!, kindName = null!, words = null!;
    public Grid typeList = null!;
    public Sprite figure = null!;
    public SoldierWorth worth = null!;
    public PriceRow price = null!;
    public int choiceId = -1;
}
