namespace Lamplight.Game.Battle;

/// <summary>What the player sees of a battle outside.</summary>
public sealed partial class BattlePanel : PanelBase<BattlePanel>
{
    public Grid heroIconList = null!, monIconList = null!, skillTopUnitList = null!;
    public Bar heroHP = null!, monHP = null!;
    public Label heroHPV = null!, monHPV = null!, waveNum = null!, brokenLine = null!;
    public Button norSpeedBut = null!, mulSpeedBut = null!, bagBut = null!;
    public bool slotInWorking; // the skill machine turns; until it stops, everybody stands

    protected override bool KeepsPace => true;
}
