namespace Lamplight.Game.Trade;

public sealed partial class Trendlinered : IHasSample
{
    void IHasSample.ShowSample() => ShowPrice(SamplePrices(24, .35f, 3), 24);

    /// <summary>Three weeks that wander in steps of a tenth and end so far from the usual price.</summary>
    public static float[] SamplePrices(int usual, float end, int seed)
    {
        var prices = new float[20];
        for (var day = 0; day < prices.Length; day++)
        {
            var way = day / 19f;
            var wave = .32f * MathF.Sin(day * .55f + seed * 1.9f) + .12f * MathF.Sin(day * 1.7f + seed);
            prices[day] = usual * (1 + wave * (1 - way * way) + end * way * way);
        }
        return prices;
    }
}
