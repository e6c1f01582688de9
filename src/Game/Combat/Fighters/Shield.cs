namespace Lamplight.Game.Combat;

/// <summary>What somebody carries before them: shots wear it down before they hurt.</summary>
public sealed class Shield(int strength)
{
    public float sheildV = strength;

    public bool IsBroken => sheildV <= 0;
}
