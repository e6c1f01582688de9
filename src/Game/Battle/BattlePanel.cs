namespace Lamplight.Game.Battle;

/// <summary>What the player sees of a battle outside.</summary>
public sealed partial class BattlePanel : PanelBase<BattlePanel>
{
    public bool slotInWorking; // the skill machine turns; until it stops, everybody stands

    protected override bool KeepsPace => true;
}
