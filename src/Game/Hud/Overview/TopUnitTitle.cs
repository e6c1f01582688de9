namespace Lamplight.Game.Hud;

/// <summary>A hook of the board: managers (0), crews (1), soldiers (2) or stocks (3), how many are free, and the cards that hang from it.</summary>
public sealed partial class TopUnitTitle : Script
{
    public int type;
    public Button detailBut = null!;
    public Sprite arrow = null!, sign = null!;
    public Widget detailG = null!;
    public Label num = null!;
    public List<TopUnitDetailUnit> unitList = [];
}
