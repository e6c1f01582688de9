/*
 * Shows one thing's price today, its course and a verdict on it. FlashData asks the market and
 * hands plain values to Show, which does all the drawing and needs no market itself. Update
 * repeats this at intervals once an id above 0 is set.
 */
namespace Lamplight.Game.Trade;

/// <summary>One of the goods on the market page.</summary>
public sealed class MarketUnit : Script
{
    public Sprite icon = null!, quotationIcon = null!;
    public Label objName = null!, price = null!, demandRate = null!, meaning = null!;
    public Bar demandSlider = null!;
    public Frame verdict = null!;
    public Trendlinered trendlinered = null!;

    int id;
    Every refresh = new(12);

    protected override void Update()
    {
        if (id > 0 && refresh.Due()) FlashData(id);
    }

    public void FlashData(int id)
    {
        this.id = id;
        var market = MarketSystem.Instance;
        Show(id, MarketSystem.GetObjCurPrice(id), market.GetPriceTrendlinered(id), market.GetMarketChenge(id));
        Get<Frame>()!.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(id);
    }

    void Show(int id, int usual, IReadOnlyList<float> prices, float change)
    {
        // Without a curve the usual price stands in, so the unit reads 0%.
        var today = prices.Count > 0 ? prices[^1] : usual;
        // Usual 24 and today 30 give 0.25: "+25%", a bar at 0.625, "market_good" and a good note.
        // A usual price of 0 counts as no difference, which avoids dividing by it.
        var above = usual > 0 ? today / usual - 1 : 0;
        (icon.sprite, objName.text, objName.colour, price.text) = (id.ToString(), GUItool.NameOf(id), Things.ToneOf(id), $"{today:0}");
        (quotationIcon.Active, quotationIcon.sprite) = (change != 0, change > 0 ? "up" : "down");
        (demandRate.text, demandRate.colour, demandSlider.value) =
            ($"{above * 100:+0;-0;0}%", above > 0 ? Tones.Good : above < 0 ? Tones.Bad : Tones.Dim, Math.Clamp(.5f + above / 2, 0, 1));
        demandSlider.colour = demandRate.colour;
        trendlinered.ShowPrice(prices, usual);
        meaning.text = Text(above switch
        {
            > .3f => "market_dear", > .08f => "market_good", > -.08f => "market_even", > -.3f => "market_low", _ => "market_cheap",
        });
        verdict.style = above > .08f ? "note.good" : above > -.3f ? "note" : "note.bad";
    }
}
