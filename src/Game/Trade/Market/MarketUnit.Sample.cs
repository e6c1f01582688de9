/*
 * Draws the unit from generated prices, through the same Show that live data takes.
 */
namespace Lamplight.Game.Trade;

public sealed partial class MarketUnit : IHasSample
{
    void IHasSample.ShowSample() => ShowSample(1000, 24, .42f);

    public void ShowSample(int id, int usual, float above)
    {
        var prices = Trendlinered.SamplePrices(usual, above, id);
        Show(id, usual, prices, prices[^1] - prices[^2]);
    }
}
