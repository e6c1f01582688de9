namespace Lamplight.Game.Rocket;

/// <summary>The Ember's archive: what has been achieved hangs on its wall, the pages of the diary stand on its shelf.</summary>
public sealed partial class RockResourceCenter_Panel : PanelBase<RockResourceCenter_Panel>
{
    public Label achiemvmentV = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!, pages = null!;
    public Button askClientBut = null!, upBut = null!, downBut = null!;
    public Toggle lids = null!, diary = null!;
}
