using Lamplight.Game.Buildings;
using Lamplight.Game.Common;

namespace Lamplight.Game.Defence;

/// <summary>The turret over the bunker.</summary>
public sealed class Battery : Building
{
    protected override bool SwitchesItself => true;
    protected override bool HasWork => true;

    [NotBuilt] public void ActiveAllWeaponForce(bool all) { }
}
