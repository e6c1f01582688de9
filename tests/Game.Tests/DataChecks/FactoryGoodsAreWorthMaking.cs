namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Every good of a factory can be made, in a sensible time, and sells for more than its parts.</summary>
public sealed class FactoryGoodsAreWorthMaking : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var good in Recipe.FactoryGoods(content))
        {
            if (good["matA"] < 1 || good["matANum"] < 1) yield return $"{good.At}: {good.Id} has no first ingredient, so the line never starts";
            if (good["defCycle"] is < 3 or > 1200) yield return $"{good.At}: defCycle {good["defCycle"]} is not between 3 and 1200 seconds";

            var parts = Recipe.PartsOf(good).Sum(part => part.Count * content.PriceOf(part.Id));
            if (good["defPrice"] <= parts) yield return $"{good.At}: {good.Id} sells for {good["defPrice"]}, its parts for {parts}";
        }
    }
}
