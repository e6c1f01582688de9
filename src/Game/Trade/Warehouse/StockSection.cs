namespace Lamplight.Game.Trade;

/// <summary>Things of one kind under their heading. It is as high as its rows, so that sections can stand in a list.</summary>
public sealed class StockSection : Script
{
    const float Row = 246, Heading = 56, Gap = 14;

    public Label title = null!;
    public Grid cells = null!;

    public void Show(string heading, IReadOnlyList<int> stock, Action<MatUnit> tapped)
    {
        var top = heading == "" ? 0 : Heading;
        var size = new Vector2(940, top + (stock.Count + cells.columns - 1) / cells.columns * Row + Gap);
        Get<Widget>()!.size = size;
        title.text = heading;
        title.At = new Vector2(0, (size.Y - Heading) / 2);
        cells.size = new Vector2(940, size.Y - top);
        cells.At = new Vector2(0, -top / 2);
        cells.Fill(stock, (MatUnit cell, int id) =>
        {
            cell.Tapped = tapped;
            cell.FlashData(id, GameInfo.Instance.GetObjStoredNum(id));
        });
    }
}
