/*
 * Checks the region's map rows first by area, then by tribe, then row by row, and last against the
 * materials, which need a merchant. Missing areas or tribes have no row to point at, so those
 * messages name the file instead.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Every area of the region has its three rows, an owner and something to find.</summary>
public sealed class AreasAreWhole : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        var rows = content["mapDefData"].Rows;
        for (var area = 0; area < 15; area++)
        {
            var layers = rows.Where(row => row["areaId"] == area).ToList();
            // Sorting first lets the rows stand in any order, while a missing or doubled mapType
            // fails. An area without rows fails here too.
            if (!layers.Select(row => row["mapType"]).Order().SequenceEqual([0, 1, 2]))
                yield return $"mapDefData.csv: area {area} needs one row of each mapType";
            // More than one distinct value means there are rows, so layers[0] exists.
            if (layers.Select(row => row["matA"]).Distinct().Count() > 1) yield return $"{layers[0].At}: all rows of area {area} have the same matA";
        }
        foreach (var tribe in Enumerable.Range(0, 4).Where(tribe => rows.All(row => row["trideId"] != tribe)))
            yield return $"mapDefData.csv: tribe {tribe} owns no area";
        foreach (var row in rows)
        {
            if (row["matOuputRate"] < 1 || content.PriceOf(row["matA"]) < 1)
                yield return $"{row.At}: matOuputRate and the price of matA must be above 0";
        }

        // The first merchant row that has a material tells the player who sells it.
        var sold = rows.Where(row => row["mapType"] == 2).SelectMany(row => new[] { row["matA"], row["matB"], row["matC"] }).ToHashSet();
        // Materials with a negative tribe need no merchant.
        foreach (var material in content["matDefData"].Rows.Where(row => row["tribe"] >= 0 && !sold.Contains(row.Id)))
        {
            yield return $"{material.At}: no merchant row of mapDefData.csv sells {material.Id}";
        }
    }
}
