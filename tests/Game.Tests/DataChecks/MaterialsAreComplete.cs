/*
 * Goes through the rows of matDefData and checks number, time, price, batch and storage limit,
 * then one setting of material 1 that a lesson relies on.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Materials: no number above 99, time and price are divisors, and only coins and power have no place in the warehouse.</summary>
public sealed class MaterialsAreComplete : IDataCheck
{
    static readonly int[] NotStored = [ObjectIds.Coins, ObjectIds.Power];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var row in content["matDefData"].Rows)
        {
            if (row.Id > 99) yield return $"{row.At}: materials have numbers up to 99";
            // Read as text because the indexer gives whole numbers: 0.5 passes, while 0 or an
            // empty cell is reported.
            if (!double.TryParse(row.Text("defCycle"), out var seconds) || seconds <= 0) yield return $"{row.At}: defCycle must be above 0";
            if (row["defPrice"] < 1 || row["batchNum"] < 1) yield return $"{row.At}: defPrice and batchNum must be above 0";
            // The two sides must agree: coins with a limit of 5 are reported, and so is any other
            // material with 0.
            if (NotStored.Contains(row.Id) != row["baseMaxNum"] < 1)
                yield return $"{row.At}: baseMaxNum must be above 0 for everything but coins and power";
        }
        if (content["matDefData"].Find(1)?["canDeal"] != 1)
            yield return "matDefData.csv: material 1 needs canDeal 1, the first greenhouse lesson points at it";
    }
}
