namespace Lamplight.Game.Defence;

/// <summary>The player chooses guns, squads and barriers for the battle.</summary>
public sealed partial class RepairBattlePanel : Manager<RepairBattlePanel>
{
    public Widget view = null!;
    public Bar batteryHpSlider = null!, powerRate = null!, numSlider = null!;
    public Label batterHpV = null!, teamNum = null!, powerV = null!, objName = null!, objNum = null!, bulletNum = null!, objContent = null!, buyNum = null!, costNum = null!;
    public Sprite objIcon = null!;
    public List<SetedUnit> weaponAList = [], weaponBList = [], soliderList = [], defenceList = [];
    public Grid candidates = null!, comers = null!;
    public Button buyBut = null!, begianBattleBut = null!;
}
