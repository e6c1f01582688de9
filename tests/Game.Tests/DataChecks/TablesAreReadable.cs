/*
 * Reads the raw lines of the tables in Names and reports what would be misread or lost in the
 * game. ProblemsOf goes through one table from top to bottom: it looks for the file, then at its
 * first bytes, then takes the lines in order, where the key line found so far decides how the next
 * ones are judged. The problems are produced lazily while the lines are being read.
 */
using System.Globalization;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>What the loader can't tell the author: it cuts at commas, takes any line with "ID" for the key line and drops the last column.</summary>
public sealed class TablesAreReadable : IDataCheck
{
    public static readonly string[] Names =
    [
        "misDefData", "plotsDefData", "misEventDefData", "achievementDefData", "adminDefData", "heroDefData", "soldierDefData",
        "monsterDefData", "clientDefData", "matDefData", "itemDefData", "buildingDefData", "mapDefData", "exploreMisDefData",
        "scienceDefData", "weaponDefData", "storeDefData", "weaponDefDataB", "gameLogDefData", "setDefData", "skillDefData",
        "chatDefData", "exploreEventDefData", "tribeEventData", "guidDefData", "gameFlowdefData",
    ];

    public IEnumerable<string> Problems(ContentFiles content) => Names.SelectMany(ProblemsOf);

    static IEnumerable<string> ProblemsOf(string name)
    {
        var file = name + ".csv";
        var path = ContentFolder.File("tables", file);
        if (!File.Exists(path))
        {
            yield return $"{file} is missing: the game doesn't start without it";
            yield break;
        }
        // Looked for in the raw bytes, because File.ReadLines strips the mark.
        if (File.ReadAllBytes(path).AsSpan().StartsWith("\uFEFF"u8)) yield return $"{file} begins with a byte-order mark";

        string[]? keys = null;
        var numbers = new HashSet<int>();
        var lineNumber = 0;
        foreach (var line in File.ReadLines(path))
        {
            lineNumber++;
            var at = $"{file} line {lineNumber}";
            var cells = line.Split(',');
            // "ID" counts anywhere in the line, so the comment "// ID list" isn't skipped below
            // but reported.
            var isKeyLine = line.Contains("ID") || line.Contains("typeId");

            if (cells[0].StartsWith("//") && !isKeyLine) continue;
            if (line.Contains('"') || line.Contains('\\') || line.Contains('\t')) yield return $"{at}: a table has no quotes, backslashes or tabs";
            if (line.Contains("//")) yield return $"{at}: \"//\" may only begin a comment line";

            if (isKeyLine)
            {
                if (keys != null) yield return $"{at} contains \"ID\" and would be taken for a second key line";
                else if (cells[0] != "ID" || cells[^1] != "end")
                    yield return $"{at}: the key line begins with \"ID\" and closes with the unread column \"end\"";
                // The latest key line sets the width that later rows are measured against, even
                // after a complaint.
                keys = cells;
                continue;
            }
            if (keys == null)
            {
                yield return $"{at} stands before the key line and is never read";
                continue;
            }
            if (cells.Length != keys.Length) yield return $"{at} has {cells.Length} cells, the key line {keys.Length}";
            // Digits with an optional leading sign: "-5" passes, "5.0" and " 5" don't.
            if (!int.TryParse(cells[0], NumberStyles.AllowLeadingSign, null, out var id)) yield return $"{at}: \"{cells[0]}\" is no number";
            else if (!numbers.Add(id)) yield return $"{at}: {id} stands there a second time and is ignored";
        }
    }
}
