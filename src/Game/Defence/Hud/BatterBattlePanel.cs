namespace Lamplight.Game.Defence;

/// <summary>What the player sees while the turret fights.</summary>
public sealed partial class BatterBattlePanel : Manager<BatterBattlePanel>
{
    public Widget view = null!;
    public Bar batteryHpSlider = null!, powerRate = null!, monHpSlider = null!;
    public Label batterHpV = null!, powerV = null!, teamNum = null!, waveNumLabel = null!, killMonNum = null!, monHpV = null!, timeRate = null!;
    public Button lackPowerBut = null!, lackBulletBut = null!;
    public Grid waves = null!, outputG = null!, teams = null!;
    public List<WeaponUnitInBattle> weaponUnitList = [], weaponUnitListB = [];
    public List<WeaponSkillUnit> weaponSkillList = [];

    [NotBuilt] public bool IsOpen => false;
}
