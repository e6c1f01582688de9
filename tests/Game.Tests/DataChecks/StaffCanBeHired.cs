/*
 * Checks adminDefData for rarity and talents, then the admin of each room from 100 to 129, then
 * the Ids of clientDefData. Rows with a negative step have no rarity and stay out of the draw's
 * count, though their talents are still checked.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Enough rare people for the draw, and for every room the kind of person that runs it.</summary>
public sealed class StaffCanBeHired : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        var staff = content["adminDefData"].Rows;
        var rare = staff.Where(row => row["step"] >= 0).ToList();
        if (rare.Count < 10) yield return $"adminDefData.csv: only {rare.Count} people with a rarity; below 10 the draw runs dry";
        foreach (var step in new[] { 0, 1, 2 })
        {
            if (rare.All(row => row["step"] != step)) yield return $"adminDefData.csv: nobody with step {step}";
        }
        foreach (var row in staff)
        {
            foreach (var talent in new[] { "produceStep", "persistenceStep", "reseachStep" })
            {
                if (row[talent] is < 0 or > 2) yield return $"{row.At}: {talent} {row[talent]} has no picture (0 to 2)";
            }
        }
        foreach (var room in content["buildingDefData"].Rows.Where(row => row.Id is > 99 and < 130))
        {
            // The last digit decides: rooms 102, 112 and 122 are all run by 902.
            if (room["admin"] != 900 + room.Id % 10) yield return $"{room.At}: room {room.Id} is run by {900 + room.Id % 10}, not {room["admin"]}";
        }
        foreach (var band in new[] { 200, 250, 300, 350 })
        {
            // Band 200 is filled by any Id from 200 to 219; 220 to 249 don't count.
            if (!content["clientDefData"].Rows.Any(row => row.Id >= band && row.Id < band + 20))
                yield return $"clientDefData.csv: no customer from {band} to {band + 19}";
        }
        // Only 201 to 206 are barred; 200 may be used.
        foreach (var row in content["clientDefData"].Rows.Where(row => row.Id is > 200 and < 207))
            yield return $"{row.At}: {row.Id} is the name of a part of the rocket";
    }
}
