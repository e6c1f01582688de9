namespace Lamplight.Game.Trade;

/// <summary>What one kind of factory sells. It is as high as its rows, so that sections can stand in a list.</summary>
public sealed class MarketSection : Script
{
    const float Heading = 58, Row = 380, Column = 478, Gap = 12, Indent = 22;

    public Label title = null!, tip = null!;
    public Grid cells = null!;

    public void Show(string heading, IReadOnlyList<int> goods, Action<MarketUnit, int> fill)
    {
        cells.columns = Stage.Screen.Breadth >= 1 ? 4 : 2;
        var rows = (goods.Count + cells.columns - 1) / cells.columns;
        var size = new Vector2(cells.columns * Column - Gap, Heading + (rows == 0 ? Heading : rows * Row));
        Get<Widget>()!.size = size;
        title.text = heading;
        title.At = new Vector2((title.size.X - size.X) / 2 + Indent, (size.Y - Heading) / 2);
        tip.Active = rows == 0;
        tip.At = title.At - new Vector2(0, Heading);
        cells.size = size with { Y = size.Y - Heading };
        cells.At = new Vector2(0, -Heading / 2);
        cells.Fill(goods, fill);
    }
}
