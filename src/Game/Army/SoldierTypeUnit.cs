namespace Lamplight.Game.Army;

/// <summary>A kind of soldier in the window that asks for one.</summary>
public sealed partial class SoldierTypeUnit : Script
{
    public Sprite soldierIcon = null!, matAIcon = null!, matBIcon = null!;
    public Label soldierName = null!, matANum = null!, matBNum = null!;
    public SceneObject lockG = null!;
    public int soldierId;
}
