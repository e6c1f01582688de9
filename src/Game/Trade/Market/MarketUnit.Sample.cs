namespace Lamplight.Game.Trade;

public sealed partial class MarketUnit : IHasSample
{
    void IHasSample.ShowSample() => ShowSample(1000, 24, .42f);

    public void ShowSample(int id, int usual, float above)
    {
        var prices = Trendlinered.SamplePrices(usual, above, id);
        (icon.sprite, objName.text, price.text) = (id.ToString(), GUItool.NameOf(id), $"{prices[^1]:0}");
        quotationIcon.sprite = prices[^1] >= prices[^2] ? "up" : "down";
        (demandRate.text, demandRate.colour, demandSlider.value) = ($"{above * 100:+0;-0}%", above > 0 ? Tones.Good : Tones.Bad, .5f + above / 2);
        demandSlider.colour = demandRate.colour;
        trendlinered.ShowPrice(prices, usual);
        meaning.text = Text(above switch { > .3f => "market_dear", > .08f => "market_good", > -.08f => "market_even", > -.3f => "market_low", _ => "market_cheap" });
        verdict.style = above > .08f ? "note.good" : above > -.3f ? "note" : "note.bad";
    }
}
