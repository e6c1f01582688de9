/*
 * Grows as tall as its goods need, keeps the heading at the top, and lets the grid hand each id to
 * a cell.
 */
namespace Lamplight.Game.Rocket;

/// <summary>Goods of one kind for the hold, under their heading.</summary>
public sealed class SpaceGoodsSection : Script
{
    const float Heading = 52, Row = 226, Gap = 12;

    public Label title = null!;
    public Grid cells = null!;

    public void Show(int group, IReadOnlyList<int> goods)
    {
        // Integer division rounds up to whole rows: 5 goods in 4 columns take 2, so 52 + 2 * 226 +
        // 12 = 516.
        var size = new Vector2(940, Heading + (goods.Count + cells.columns - 1) / cells.columns * Row + Gap);
        Get<Widget>()!.size = size;
        (title.text, title.At) = (Text("objType_" + group), new Vector2(0, (size.Y - Heading) / 2));
        (cells.size, cells.At) = (new Vector2(940, size.Y - Heading), new Vector2(0, -Heading / 2));
        cells.Fill(goods, (SpaceGoodsUnit cell, int id) => cell.FlashData(id));
    }
}
