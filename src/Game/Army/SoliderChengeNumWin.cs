namespace Lamplight.Game.Army;

/// <summary>The members of one squad by name, and what another one would cost.</summary>
public sealed partial class SoliderChengeNumWin : Script
{
    public SceneObject view = null!;
    public Window window = null!;
    public Sprite armyIcon = null!, matAIcon = null!, matBIcon = null!;
    public Label teamName = null!, idleActorNum = null!, actorNum = null!, words = null!, keep = null!, matANum = null!, matBNum = null!;
    public Label attackV = null!, attackLv = null!, hpV = null!, hpLv = null!, intervalV = null!, intervalLv = null!;
    public List<Sprite> superAttrSignList = []; // grades of the three lessons
    public Grid unitList = null!;
    public Button addActorBut = null!, subActorBut = null!, close = null!;
    public Building? building;
    public ProjectTeamData? team;
}
