namespace Lamplight.Game.Army;

/// <summary>The soldiers of a camp, their squads and what they learn.</summary>
public sealed partial class CampPanelB : RoomPanel<CampPanelB>
{
    public SectionTitle curCrewNum = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!; // the squads
    public Button callBut = null!, upgradeBut = null!, infoBut = null!, dismantleBut = null!;

    public Building? building;

    protected override Building? Room => building;

    [NotBuilt] public void FlashData(Building building) { }
}
