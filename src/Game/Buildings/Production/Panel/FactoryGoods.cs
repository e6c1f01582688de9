namespace Lamplight.Game.Buildings;

/// <summary>Goods that a factory can make: a tap shows them on the large card, the button puts them on the line.</summary>
public sealed class FactoryGoods : Script
{
    const float LeftEdge = -92, BesideShelf = 244, WholeLine = 312;

    public ItemUnit item = null!;
    public Button makeBut = null!;

    FactoryPanelB? panel;

    protected override void Awake()
    {
        Get<Frame>()!.Click = () => panel?.Choose(item.id);
        makeBut.Click = () =>
        {
            panel?.Choose(item.id);
            panel?.OnProduce();
        };
        makeBut.Enabled = () => panel?.IsOnLine(item.id) == false;
        makeBut.Text = () => Text("生产");
        makeBut.Why = () => Text("正在生产");
    }

    public void Show(FactoryPanelB panel, int id)
    {
        this.panel = panel;
        item.FlashData(id, panel.building!);
        Widen(item.expansionBut!.Active ? BesideShelf : WholeLine);
    }

    /// <summary>Before shelves can grow, this button has the place of theirs, too.</summary>
    void Widen(float width) => (makeBut.size, makeBut.At) = (makeBut.size with { X = width }, makeBut.At with { X = LeftEdge + width / 2 });

    protected override void Update() => Get<Frame>()!.selected = panel?.IsShown(item.id) == true;
}
