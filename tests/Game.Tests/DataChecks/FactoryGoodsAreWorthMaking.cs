namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Every good of a factory can be made, in a sensible time, and sells for more than its parts. So does what the smelter makes.</summary>
public sealed class FactoryGoodsAreWorthMaking : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var good in Recipe.FactoryGoods(content))
        {
            if (good["matA"] < 1 || good["matANum"] < 1) yield return $"{good.At}: {good.Id} has no first ingredient, so the line never starts";
            if (good["defCycle"] is < 3 or > 1200) yield return $"{good.At}: defCycle {good["defCycle"]} is not between 3 and 1200 seconds";

        }
        foreach (var made in Recipe.FactoryGoods(content).Concat(content["melts"].Rows))
        {
            var parts = Recipe.PartsOf(made).Sum(part => part.Count * content.PriceOf(part.Id));
            if (content.PriceOf(made.Id) <= parts) yield return $"{made.At}: {made.Id} sells for {content.PriceOf(made.Id)}, its parts for {parts}";
        }
    }
}
