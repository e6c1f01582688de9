/*
 * Checks each row of storeDefData for its price, its item and, if the item is one of Boxes, its
 * first output.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Offers need a price that can be paid, and boxes something inside.</summary>
public sealed class ShopGivesWhatItSells : IDataCheck
{
    static readonly int[] Boxes = [993, 994, 995, 996];
    static readonly int[] Sold = [ObjectIds.Coins, 96, 1044, ObjectIds.Premium, .. Boxes];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var row in content["storeDefData"].Rows)
        {
            // Rows that aren't active may have any price, but the two checks below still hold for
            // them.
            if (row["isActive"] == 1 && (row["diamond"] < 1 || row["money"] > 0))
                yield return $"{row.At}: an offer is paid in pure water (diamond above 0, money 0)";
            if (!Sold.Contains(row["itemID"])) yield return $"{row.At}: the shop has no counter for {row["itemID"]}";
            if (Boxes.Contains(row["itemID"]) && row["outputANum"] < 1) yield return $"{row.At}: the box is empty";
        }
    }
}
