namespace Lamplight.Game.Trade;

/// <summary>What one kind of factory sells. It is as high as its rows, so that sections can stand in a list.</summary>
public sealed class MarketSection : Script
{
    const float Heading = 58, Row = 380;

    public Label title = null!, tip = null!;
    public Grid cells = null!;

    public void Show(string heading, IReadOnlyList<int> goods, Action<MarketUnit, int> fill)
    {
        var rows = (goods.Count + 1) / 2;
        var size = new Vector2(944, Heading + (rows == 0 ? Heading : rows * Row));
        Get<Widget>()!.size = size;
        title.text = heading;
        title.At = new Vector2(0, (size.Y - Heading) / 2);
        tip.Active = rows == 0;
        tip.At = title.At - new Vector2(0, Heading);
        cells.size = new Vector2(944, size.Y - Heading);
        cells.At = new Vector2(0, -Heading / 2);
        cells.Fill(goods, fill);
    }
}
