/*
 * Saves the turret in its own step, passing on the slot but not the whole flag, and marks it as a
 * building that has work and switches itself.
 */
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Defence;

/// <summary>The turret over the bunker.</summary>
public sealed class Battery : Building, ISaved
{
    SaveStep ISaved.SaveStep => SaveStep.Turret;
    void ISaved.Save(int slot, bool whole) => SaveCurData(slot);

    protected override bool SwitchesItself => true;
    protected override bool HasWork => true;

    [NotBuilt] public void ActiveAllWeaponForce(bool all) { }
}
