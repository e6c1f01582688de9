namespace Lamplight.Game.Buildings;

/// <summary>The heroes at home, and the way to call another one.</summary>
public sealed partial class BarracksPanel : RoomPanel<BarracksPanel>
{
    public SectionTitle heroNum = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!; // the heroes
    public Button callHeroBut = null!, addSpeedBut = null!, finishAtonceBut = null!, upgradeBut = null!, infoBut = null!;
    public Label addSpeedCost = null!, finishCost = null!, updateCost = null!;

    public Barracks? building;

    protected override Building? Room => building;
}
