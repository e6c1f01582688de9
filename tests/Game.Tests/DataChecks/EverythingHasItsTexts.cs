/*
 * Builds the text keys that table rows call for and reports those that no text file holds. Most
 * come from Texts, where each row in a range fills its number into the patterns; the rest are the
 * fixed keys in Others and one key for each type of research. Both kinds are looked up in the same
 * index of texts.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Texts whose keys the code puts together from a word and a number. A missing one shows its key to the player.</summary>
public sealed class EverythingHasItsTexts : IDataCheck
{
    /// <summary>For the rows of a table with numbers in a range: the keys, # standing for the number.</summary>
    sealed record Needed(string Table, int First, int Last, string Keys);

    /// <summary>
    /// Both ends of a range count, and entries for one table add up. Client 250 needs "250",
    /// "handbook_250" and "unmet_250", while client 450 lies outside the two narrower ranges and
    /// needs only "450". A number in no range is asked for nothing, so new rows beyond the ranges
    /// need a new entry.
    /// </summary>
    static readonly Needed[] Texts =
    [
        new("matDefData", 0, 99, "# objInfo_#"),
        new("itemDefData", 1000, 1699, "# objInfo_#"),
        new("itemDefData", 1700, 1799, "# armyType_#"),
        new("itemDefData", 2000, 20699, "#"),
        new("buildingDefData", 100, 130, "# buildingInfo_# handbook_#"),
        new("buildingDefData", 201, 206, "# handbook_#"),
        new("clientDefData", 200, 499, "#"),
        new("clientDefData", 200, 399, "handbook_#"),
        new("clientDefData", 3800, 3909, "askforJob_#"),
        new("adminDefData", 920, 992, "askforJob_#"),
        new("monsterDefData", 500, 599, "# monInfo_# handbook_#"),
        new("monsterDefData", 600, 699, "# handbook_#"),
        new("soldierDefData", 700, 799, "#"),
        new("soldierDefData", 700, 789, "objInfo_#"),
        new("heroDefData", 800, 899, "# handbook_#"),
        new("adminDefData", 900, 992, "# handbook_#"),
        new("clientDefData", 200, 399, "unmet_#"),
        new("monsterDefData", 500, 699, "unmet_#"),
        new("heroDefData", 800, 899, "unmet_#"),
        new("adminDefData", 900, 992, "unmet_#"),
        new("plotsDefData", 0, 999, "plots_# handbook_# unmet_#"),
        new("weaponDefData", 0, 49, "weapon_# weaponInfo_#"),
        new("scienceDefData", 0, 99999, "SC_# SCContent_# SCAttr_#"),
        new("scienceDefData", 4000, 8999, "#"),
        new("setDefData", 0, 999, "SC_# SCContent_# setEffect_# effectTip_#"),
        new("storeDefData", 0, 999, "store_# storeContent_#"),
        new("skillDefData", 0, 999, "skill_# skillContent_#"),
        new("exploreMisDefData", 0, 999, "soliderMis_#"),
    ];

    /// <summary>
    /// Keys are split at single spaces, so the space that ends the first half keeps area_11 and
    /// area_12 apart.
    /// </summary>
    const string Others = "995 993 994 996 998 10000 area_0 area_1 area_2 area_3 area_4 area_5 area_6 area_7 area_8 area_9 area_10 area_11 "
        + "area_12 area_13 area_14 tribe_0 tribe_1 tribe_2 tribe_3 tribe_4 tribeInfo_0 tribeInfo_1 tribeInfo_2 tribeInfo_3 tribeInfo_4";

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var missing =
            from needed in Texts
            from row in content[needed.Table].Rows
            where row.Id >= needed.First && row.Id <= needed.Last
            from pattern in needed.Keys.Split(' ')
            let key = pattern.Replace("#", row.Id.ToString())
            where !content.Texts.ContainsKey(key)
            select $"{row.At}: no text \"{key}\"";
        // Many rows share a type, and Distinct keeps a missing one to a single sentence: type 3
        // asks once for "scType_3".
        var types = content["scienceDefData"].Rows.Select(row => "scType_" + row["type"]).Distinct();
        // These keys belong to no single row, so the sentence names the texts folder instead of a
        // line.
        return missing.Concat(Others.Split(' ').Concat(types).Where(key => !content.Texts.ContainsKey(key))
            .Select(key => $"content/texts: no text \"{key}\""));
    }
}
