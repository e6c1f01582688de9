/*
 * Turns the three part columns of a good into pairs of Id and count, skipping a column below 1,
 * and picks the goods whose building is in Factories.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>What a good is made of.</summary>
public static class Recipe
{
    public static readonly int[] Factories = [102, 103, 104, 105, 106];

    public static IEnumerable<(int Id, int Count)> PartsOf(TableRow good)
    {
        foreach (var part in new[] { "matA", "matB", "matC" })
        {
            if (good[part] > 0) yield return (good[part], good[part + "Num"]);
        }
    }

    public static IEnumerable<TableRow> FactoryGoods(ContentFiles content) =>
        content["itemDefData"].Rows.Where(row => Factories.Contains(row["building"]));
}
