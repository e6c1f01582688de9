/*
 * Asks the content for a fixed list of rows, table by table, and reports each number that has no
 * row. The list pairs a table with a string of numbers and ranges, which NumberList turns into
 * single ids, so one missing row gives one sentence. Since a table without a file reads as empty,
 * its absence shows up here as a missing row for each of its numbers.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Rows that the game asks for by their number.</summary>
public sealed class AskedForRowsExist : IDataCheck
{
    /// <summary>
    /// A table may stand in several entries, as itemDefData does, and their numbers simply add up.
    /// Take a number out only once nothing in the game looks it up any more.
    /// </summary>
    static readonly (string Table, string Numbers)[] Asked =
    [
        ("matDefData", "0-8 10-33 40-43 50 94-99"),
        ("itemDefData",
            "1000-1004 1008 1010 1020 1023-1025 1036 1041 1043-1048 1050 1052 1056 1060 1061 1063-1067 1069 1071 1072 1075-1083 1088 1090"),
        ("itemDefData", "1111 1130 1140 1150 1160 1205 1206 1215-1217 1225-1227 1235 1236 1245 1246 1300 1400-1402 1699 1700 1703"),
        ("itemDefData", "2010 2020 2030 2031 10301-10303 10401-10403 10501-10503 10601-10603"),
        ("itemDefData", "20100-20102 20200-20202 20300-20302 20400-20402 20500-20502 20600-20602"),
        ("buildingDefData", "99-112 125 126 200-206"),
        ("clientDefData", "200 210 212 220 230 240 241 250 260 270 280 290 291 300 310 320 330 340 341 350 360 361 370 380 390 391"),
        ("clientDefData", "400 410-412 420 430 440 441 450 480-495 498 499 3800-3810 3900-3906 3908 3909"),
        ("monsterDefData", "500-504 506-508 510-512 514 515 518 540 550 600 615 620 635 640 655 660 675 680 695"),
        ("soldierDefData", "700 703 710-712 790-798"),
        ("heroDefData", "800-810"),
        ("adminDefData", "900-909 933"),
        ("weaponDefData", "0-19 50 1043 1045-1050 1061 1063-1066 1071 1072"),
        ("skillDefData", "0-9 100-107"),
        ("scienceDefData", "1 2 5 6 20-26 30 31 2440 2611 1004 1023 1024 2010 2020 2030 2031"),
        ("misDefData", "200 231 800-804 807 808"),
        ("misEventDefData", "0 509"),
        ("plotsDefData", "100"),
        ("storeDefData", "180-186"),
        ("tribeEventData", "39-80"),
    ];

    /// <summary>
    /// Runs only as the caller enumerates it. Has tells whether the row exists and nothing about
    /// its cells.
    /// </summary>
    public IEnumerable<string> Problems(ContentFiles content) =>
        from asked in Asked
        from id in NumberList.Parse(asked.Numbers)
        where !content[asked.Table].Has(id)
        select $"{asked.Table}.csv has no row {id}, which the game asks for";
}
