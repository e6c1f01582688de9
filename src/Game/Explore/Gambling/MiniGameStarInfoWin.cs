namespace Lamplight.Game.Explore;

/// <summary>Before a gambling game: who plays, against whom and for how much.</summary>
public sealed partial class MiniGameStarInfoWin : Script
{
    public SceneObject view = null!;
    public Label title = null!, gamblerName = null!, otherCapital = null!, heroName = null!, gameName = null!, gameInfo = null!, curCapital = null!;
    public Sprite gambler = null!, hero = null!, gameIcon = null!;
    public Button addBut = null!, subBut = null!, enterBut = null!;
    public List<Frame> actorButList = [];
}
