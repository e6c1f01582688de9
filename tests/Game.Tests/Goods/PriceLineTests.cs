/*
 * Draws price lines on a chart and checks the number of pieces, their height and the price written
 * beside them. A long line is drawn first on the same chart, so that leftovers would be counted.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>The line of prices on the market's cards.</summary>
public class PriceLineTests
{
    [Theory]
    [InlineData("", 0, "24")] // nobody has traded it yet
    [InlineData("31", 0, "31")]
    [InlineData("24 24 24", 2, "24")]
    [InlineData("3 900 24 480", 3, "480")]
    public void A_line_of_any_prices_stays_on_its_sheet(string prices, int pieces, string today)
    {
        using var stage = new Stage();
        var chart = stage.Resources.Make("Trade/Market/Trendlinered")!.Get<Trendlinered>()!;
        chart.ShowPrice([.. Enumerable.Range(1, 30).Select(_ => 500f)], 24); // what it drew before must go
        chart.ShowPrice([.. prices.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(float.Parse)], 24);

        // A piece joins two neighbouring prices, so four prices need three. Hidden pieces are not
        // counted.
        var drawn = chart.trendLineredT.Object.Children.Where(line => line.Active).Select(line => line.Get<Sprite>()!).ToList();
        Assert.Equal(pieces, drawn.Count);
        Assert.All(drawn.Append(chart.point), piece => Assert.InRange(piece.At.Y, -chart.maxY, chart.maxY));
        Assert.Equal(today, chart.curPrice.text);
    }
}
