namespace Lamplight.Game.Buildings;

/// <summary>A research on the drawing board: the plan, what it does, what it costs, what it opens, and what is still missing.</summary>
public sealed partial class TechInfoWin : PanelBase<TechInfoWin>
{
    public Window back = null!;
    public Label techInfoContent = null!, activeWarring = null!, does = null!, cost = null!, time = null!;
    public Sprite diagram = null!;
    public Grid opens = null!;
    public Widget steamBuildingG = null!;
    public Label steamTitle = null!, steamBuildingCostLabel = null!, steamMatLabel = null!;
    public Button callWorkerBut = null!;
}
