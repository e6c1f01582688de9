namespace Lamplight.Game.Defence;

/// <summary>A gun of the turret, or one that somebody carries.</summary>
public partial class Weapon : Script
{
    public WeaponData data = new();
}
