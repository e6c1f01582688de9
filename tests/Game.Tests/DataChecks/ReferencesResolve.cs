/*
 * Each entry of References ties columns of one table to what their numbers must name. Problems
 * splits the column list, reads every row and reports a number that Exists can't find. Names is
 * either one of the group words that Exists handles itself or the name of a table, so a reference
 * to a plain table needs only a new entry.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>A number that names something must find it.</summary>
public sealed class ReferencesResolve : IDataCheck
{
    /// <summary>What a column names. Numbers below <c>From</c> mean "nothing" there.</summary>
    sealed record Reference(string Table, string Columns, string Names, int From = 1);

    /// <summary>
    /// Columns are separated by single spaces, since Split(' ') in Problems would turn a second
    /// space into an empty column name.
    /// </summary>
    static readonly Reference[] References =
    [
        new("itemDefData", "matA matB matC moneyId", "object"),
        new("buildingDefData", "buildingMat matA matB", "object"),
        new("buildingDefData", "admin", "adminDefData"),
        new("scienceDefData", "matId", "object"),
        new("weaponDefData", "bulletId addNumMatId", "object"),
        new("misDefData", "rewardA", "object"),
        new("plotsDefData", "rewardId", "reward"),
        new("plotsDefData", "actorId", "person"),
        new("misEventDefData", "actorId", "person"),
        new("misEventDefData", "giftId", "storeDefData"),
        new("achievementDefData", "rewardID", "object"),
        new("mapDefData", "matA matB matC", "matDefData"),
        new("mapDefData", "monA monB monC endMon", "monsterDefData"),
        new("mapDefData", "beginNpc endNpc", "person"),
        new("exploreMisDefData", "soldierId otherId", "itemOrMaterial"),
        new("exploreEventDefData", "objId", "eventObject"),
        new("guidDefData", "actorId", "person"),
        new("chatDefData", "actorId", "person"),
        new("storeDefData", "outputA outputB outputC outputD outputE outputF outputG outputH outputI outputJ outputK outputL", "object"),
        new("adminDefData", "objA", "itemDefData"),
        new("heroDefData", "objA objB objC", "matDefData"),
        new("heroDefData", "weaponId", "weaponDefData"),
        new("soldierDefData", "weaponId", "weaponDefData"),
        new("monsterDefData", "weaponId", "weaponDefData"),
    ];

    /// <summary>
    /// From is 1 in each entry, so 0 and negative numbers are skipped without a lookup.
    /// </summary>
    public IEnumerable<string> Problems(ContentFiles content) =>
        from reference in References
        from column in reference.Columns.Split(' ')
        from row in content[reference.Table].Rows
        let id = row[column]
        where id >= reference.From && !Exists(content, reference.Names, id)
        select $"{row.At}: {column} {id} names nothing ({reference.Names})";

    /// <summary>
    /// A reward may also be a key: its number must lie between firstKey and lastKey, and the room
    /// that RoomOfKey gives for it must exist. A word without a case of its own is taken as a table
    /// name.
    /// </summary>
    static bool Exists(ContentFiles content, string names, int id) => names switch
    {
        "object" => content.IsObject(id),
        "reward" => content.IsObject(id) || id is >= Ids.firstKey and <= Ids.lastKey && content["buildingDefData"].Has(Ids.RoomOfKey(id)),
        "itemOrMaterial" => content["itemDefData"].Has(id) || content["matDefData"].Has(id),
        "person" => IsPerson(content, id),
        "eventObject" => content.IsObject(id) || IsPerson(content, id),
        _ => content[names].Has(id),
    };

    /// <summary>
    /// Tries four tables in turn; soldierDefData isn't among them, so being a soldier's number
    /// doesn't make an id a person.
    /// </summary>
    static bool IsPerson(ContentFiles content, int id) =>
        content["clientDefData"].Has(id) || content["adminDefData"].Has(id) || content["heroDefData"].Has(id) || content["monsterDefData"].Has(id);
}
