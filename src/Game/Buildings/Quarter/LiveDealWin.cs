namespace Lamplight.Game.Buildings;

/// <summary>The exchange of the living area.</summary>
public sealed partial class LiveDealWin : Script
{
    public SceneObject view = null!;
    public Button closeBut = null!, subBut = null!, addBut = null!, buyBut = null!;
    public AreaWindow window = null!;
    public List<Toggle> tabList = [];
    public Grid cards = null!;
    public Frame confirmG = null!;
    public Sprite itemObjIcon = null!;
    public Label itemName = null!, itemNum = null!, itemInfo = null!, curNum = null!, payNum = null!;
}
