namespace Lamplight.Game.Army;

/// <summary>Who is in a squad, and the way in and out.</summary>
public sealed partial class CampTeamChengeNumUnit : Script
{
    public Label actorNum = null!, idleActorNum = null!, names = null!, matANum = null!, matBNum = null!;
    public Sprite matAIcon = null!, matBIcon = null!;
    public Button addActorBut = null!, subActorBut = null!, fireBut = null!;
    public SoldierWorth worth = null!;
    public ProjectTeamData? team;
    public Building? building;
}
