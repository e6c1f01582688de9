namespace Lamplight.Game.Buildings;

/// <summary>The wishes of the living area: at most four, new ones each week.</summary>
public sealed partial class LiveAreaMisWin : Script
{
    public SceneObject view = null!;
    public Button closeBut = null!;
    public AreaWindow window = null!;
    public Grid rows = null!;
    public Label left = null!;

    [NotBuilt] public void FlashData() { }
}
