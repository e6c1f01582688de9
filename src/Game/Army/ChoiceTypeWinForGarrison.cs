namespace Lamplight.Game.Army;

/// <summary>Picks one kind of soldier, or one thing, from a stock, for whoever asked: a garrison, an army, an airship.</summary>
public sealed partial class ChoiceTypeWinForGarrison : Script
{
    public SceneObject view = null!;
    public Button closeBut = null!, confirmBut = null!;
    public ScrollView objScrollview = null!;
    public Grid objList = null!;
    public Sprite figure = null!;
    public Label words = null!;
    public SoldierWorth worth = null!;
    public int choicedId = -1;
}
