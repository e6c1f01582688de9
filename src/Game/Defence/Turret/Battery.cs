namespace Lamplight.Game.Defence;

/// <summary>The turret over the bunker.</summary>
public sealed partial class Battery : Building, ISaved
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.weapon, unitClickType.manager, unitClickType.repair];

    SaveStep ISaved.SaveStep => SaveStep.Turret;
    void ISaved.Save(int slot, bool whole) => SaveCurData(slot);

    protected override bool SwitchesItself => true;
    protected override bool HasWork => true;

    public bool InBattleMode; // it defends the bunker just now

    /// <summary>The lamp and the horn that customers far away can notice.</summary>
    [NotBuilt] public void OnSendRadioMes() { }

    /// <summary>Research has unlocked this weapon.</summary>
    [NotBuilt] public void ActiveWeaponByScience(int weaponId) { }

    /// <summary>Research lets one attribute of a weapon rise further.</summary>
    [NotBuilt] public void AddWeaponUpgrade(ScienceData scData) { }

    /// <summary>False for the ammunition of a weapon that isn't unlocked, and for what no room here can make.</summary>
    [NotBuilt] public bool IsNotWeaponBulletOrWeaponActived(int objId) => true;

    /// <summary>Some managers know how to serve a gun of their own.</summary>
    [NotBuilt] public void ActiveWeaponByAdmin(int adminId) { }

    [NotBuilt] public void ActiveAllWeaponForce(bool all) { }

    /// <summary>A crew's work on the damaged turret, blow by blow.</summary>
    [NotBuilt] public bool RepairIsOver() => true;
    [NotBuilt] public void OnRepair(ProjectTeamData? team) { }
    [NotBuilt] public void FinishRepair(ProjectTeamData team) { }
}
