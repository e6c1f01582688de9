namespace Lamplight.Game.Army;

/// <summary>A place to which a squad can be sent.</summary>
public sealed partial class CampTeamActionDetailUnit : Script
{
    public Sprite actionIcon = null!, outputIcon = null!, usedItemIcon = null!;
    public Label actionName = null!, outputV = null!, usedNum = null!, expV = null!;
    public Button starBut = null!;
    public int type, outputId = -1;
}
