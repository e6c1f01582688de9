namespace Lamplight.Game.Screens;

/// <summary>The soldiers of a camp, their teams and what they learn.</summary>
public sealed partial class CampPanelB : PanelBase<CampPanelB>
{
    [NotBuilt] public void FlashData(Building building) { }
}
