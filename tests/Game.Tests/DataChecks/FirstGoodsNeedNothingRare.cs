namespace Lamplight.Game.Tests.DataChecks;

/// <summary>The first good in the list of a new factory is made of what the bunker grows and digs up itself.</summary>
public sealed class FirstGoodsNeedNothingRare : IDataCheck
{
    static readonly int[] HomeMade = [1, 2, 3, 11, 12, 13];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var goods in Recipe.FactoryGoods(content).GroupBy(good => good["building"]))
        {
            var first = goods.First();
            foreach (var part in Recipe.PartsOf(first).Where(part => !HomeMade.Contains(part.Id)))
            {
                yield return $"{first.At}: the first good of factory {goods.Key} needs {part.Id}, which the bunker can't make yet";
            }
        }
        var food = content["itemDefData"].Rows.First(row => row["building"] == 102);
        if (food.Id != 1000 || food["matA"] != 1) yield return $"{food.At}: the food factory begins with 1000, made of crop 1";
    }
}
