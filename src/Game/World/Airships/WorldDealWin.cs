namespace Lamplight.Game.World;

/// <summary>Two sides and what they would give each other: loading, unloading, buying and selling out on the map.</summary>
public sealed partial class WorldDealWin : Script
{
    public SceneObject view = null!;
    public Label title_L = null!, title_R = null!, dorpOutLabel = null!, putInLabel = null!, totalCoinNumL = null!, dealTitle = null!, dealCoinNum = null!, capcityV_L = null!;
    public Bar capcitySlider_L = null!;
    public Sprite sign_R = null!;
    public Toggle goodsBut = null!, soldierBut = null!;
    public Button backBut = null!, confirmBut = null!, resetBut = null!;
    public Grid objBG_L = null!, objBG_R = null!;
}
