namespace Lamplight.Game.Buildings;

/// <summary>A line of the foreman's list: how long upgrades of one kind of room take, and what it costs to get quicker at them.</summary>
public sealed partial class ResearchUnit : Script
{
    public Sprite buildingIcon = null!;
    public Label buildingName = null!, curUpgradeTime = null!, attr = null!, cost = null!, lastTime = null!;
    public Widget activeTip = null!, hasFinished = null!;
    public Bar upgradeSlider = null!;
    public Button upgradeBut = null!;
}
