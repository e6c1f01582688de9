/*
 * Checks that the text keys written in the definition tables lead to a text. Keys pairs a table
 * with its columns, and Problems goes through table, row, column and key in turn, looking the key
 * up in content.Texts.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Cells that name a text must find it; several keys in one cell are parted by "|".</summary>
public sealed class TableTextsExist : IDataCheck
{
    static readonly (string Table, string Columns)[] Keys =
    [
        ("misDefData", "misContent misInfo"),
        ("misEventDefData", "misEvent actorName chatListStr"),
        ("achievementDefData", "name content"),
        ("adminDefData", "actorName"),
        ("heroDefData", "actorName"),
        ("soldierDefData", "actorName"),
        ("monsterDefData", "actorName"),
        ("plotsDefData", "title contentA contentB contentC finalContent optionA optionB optionC"),
        ("exploreMisDefData", "name"),
        ("exploreEventDefData", "contentA contentB yesResultInfo noResultInfo playerAgree playerRefuse"),
        ("gameLogDefData", "GCStar GCEnd subGCA subGCB"),
        ("guidDefData", "content"),
        ("chatDefData", "content"),
    ];

    /// <summary>
    /// Empty keys are passed over, so an empty cell, a column the table doesn't have or a stray "|"
    /// gives no problem: "a||b" looks up a and b.
    /// </summary>
    public IEnumerable<string> Problems(ContentFiles content) =>
        from keys in Keys
        from row in content[keys.Table].Rows
        from column in keys.Columns.Split(' ')
        from key in row.Text(column).Split('|')
        where key != "" && !content.Texts.ContainsKey(key)
        select $"{row.At}: no text \"{key}\" ({column})";
}
