/*
 * Compares exploreEventDefData with EventKinds in both directions, so a kind without rows and a
 * row of an unlisted kind are both reported. The gambling tables then have their Ids checked, and
 * exploreMisDefData gets limits for each row and for the number of rows of types 0 and 1.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Events of the wasteland and missions for soldiers: every kind the game draws from must have rows.</summary>
public sealed class OutingsAreOfEveryKind : IDataCheck
{
    const int GamblingTable = 22;
    static readonly int[] EventKinds = [0, 1, 2, 3, 5, 10, 11, 12, 20, 21, GamblingTable, 24, 60, 61, 70, 71];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var events = content["exploreEventDefData"].Rows;
        foreach (var kind in EventKinds.Where(kind => events.All(row => row["typeIndex"] != kind)))
            yield return $"exploreEventDefData.csv: no event of kind {kind}";
        foreach (var row in events.Where(row => !EventKinds.Contains(row["typeIndex"])))
            yield return $"{row.At}: events of kind {row["typeIndex"]} never come";
        // The sorted remainders must be exactly 0, 1, 2, 3: Ids 20, 21, 22, 23 pass, while a fifth
        // table or two with the same remainder fail.
        var games = events.Where(row => row["typeIndex"] == GamblingTable).Select(row => row.Id % 5).Order();
        if (!games.SequenceEqual([0, 1, 2, 3])) yield return "exploreEventDefData.csv: the gambling tables are the four games, number mod 5 = 0 to 3";

        var missions = content["exploreMisDefData"].Rows;
        foreach (var row in missions)
        {
            if (row["soldierNum"] is < 1 or > 10) yield return $"{row.At}: a team has 1 to 10 soldiers";
            if (row["getObjId"] < 1) yield return $"{row.At}: without a reward nothing is paid";
            // Reads as (type == 2) != (tribeId within 0 to 3), so a row fails when just one side
            // holds.
            if (row["type"] == 2 != row["tribeId"] is >= 0 and <= 3) yield return $"{row.At}: missions of type 2, and only they, are for a tribe";
        }
        if (missions.Count(row => row["type"] == 0) > 6 || missions.Count(row => row["type"] == 1) > 5)
            yield return "exploreMisDefData.csv: the cards hold 6 missions of type 0 and 5 of type 1";
    }
}
