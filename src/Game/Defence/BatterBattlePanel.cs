namespace Lamplight.Game.Defence;

/// <summary>What the player sees while the turret fights.</summary>
public sealed partial class BatterBattlePanel : Manager<BatterBattlePanel>
{
    [NotBuilt] public bool IsOpen => false;
}
