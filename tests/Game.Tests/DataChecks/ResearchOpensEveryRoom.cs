/*
 * Looks up the scienceDefData rows of a room by type and forItemId: exactly one NewRoom row to
 * open it, then one MoreRooms row with a high enough maxStep for the rooms in SeveralOf. The last
 * check concerns room 111, whose two MoreRooms rows are told apart by their order in the table.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>A room without a research row stays locked for ever; a second row, or a low limit, is never seen.</summary>
public sealed class ResearchOpensEveryRoom : IDataCheck
{
    /// <summary>
    /// Their NewRoom row must have a negative activeLevel; 0 already counts as too late.
    /// </summary>
    static readonly int[] KnownFromTheStart = [102, 108, 112, 125];
    static readonly (int Room, int Least)[] SeveralOf = [(102, 3), (103, 2), (108, 3), (109, 2), (111, 1), (112, 3), (125, 4), (126, 2)];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var research = content["scienceDefData"].Rows;
        var inList = content["buildingDefData"].Rows.Where(row => row["activeOrder"] >= 0).Select(row => row.Id);
        // These three are checked whatever their activeOrder is.
        foreach (var room in inList.Concat([109, 112, 113]))
        {
            var rows = research.Where(row => row["type"] == ResearchKind.NewRoom && row["forItemId"] == room).ToList();
            if (rows.Count != 1) yield return $"scienceDefData.csv: {rows.Count} rows open room {room}, there must be one";
            else if (KnownFromTheStart.Contains(room) && rows[0]["activeLevel"] >= 0)
                yield return $"{rows[0].At}: room {room} is needed before there is any research";
        }
        foreach (var (room, least) in SeveralOf)
        {
            // The condition maxStep >= 1 keeps the sale shelves' row of room 111, with its -1, out
            // of this count; otherwise 111 would have two rows and fail.
            var rows = research.Where(row => row["type"] == ResearchKind.MoreRooms && row["forItemId"] == room && row["maxStep"] >= 1).ToList();
            if (rows.Count != 1 || rows[0]["maxStep"] < least)
                yield return $"scienceDefData.csv: room {room} needs one row of type 104 with maxStep {least} or more";
        }

        var warehouses = research.Where(row => row["type"] == ResearchKind.MoreRooms && row["forItemId"] == 111).ToList();
        if (warehouses.Count != 2 || warehouses[1]["maxStep"] >= 0)
            yield return "scienceDefData.csv: after the row for more warehouses comes the sale shelves' row (type 104, forItemId 111, maxStep -1)";
    }
}
