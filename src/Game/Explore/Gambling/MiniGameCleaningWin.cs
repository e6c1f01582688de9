namespace Lamplight.Game.Explore;

/// <summary>After a round of cards: won or lost, and whether to go on.</summary>
public sealed partial class MiniGameCleaningWin : Script
{
    public SceneObject view = null!, winG = null!, failG = null!;
    public Label exploreCarriedMoney = null!, curCapital = null!, needAddedCoinNum = null!, gain = null!;
    public Button leaveBut = null!, playAgeinBut = null!, fillCaptial = null!;
    public Sprite luckCoin = null!, rays = null!;
    /// <summary>The cards that won.</summary>
    public PukeAreaContraller hand = null!;
}
