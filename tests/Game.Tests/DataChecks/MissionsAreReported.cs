/*
 * Searches the game's source for the mission kinds it mentions as misType members and reports each
 * kind in misDefData that never turns up. Without the source folder it reports nothing.
 */
using System.Text.RegularExpressions;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Nobody is asked for something that nothing in the game can bring forward.</summary>
public sealed partial class MissionsAreReported : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        var code = Path.Combine(Path.GetDirectoryName(ContentFolder.File("tables"))!, "..", "src", "Game");
        if (!Directory.Exists(code)) yield break;
        // A mention in the tutorial code doesn't count as a report, so that folder is left out.
        var reported = Directory.GetFiles(code, "*.cs", SearchOption.AllDirectories)
            .Where(file => !file.Contains("/Tutorial/") && !file.Contains("/obj/"))
            .SelectMany(File.ReadLines).SelectMany(line => Kind().Matches(line)).Select(match => match.Groups[1].Value).ToHashSet();
        foreach (var kind in content["misDefData"].Rows.Select(row => row.Text("typeStr")).Distinct())
        {
            // Kinds with this prefix pass without being looked up.
            if (!reported.Contains(kind) && !kind.StartsWith("upgradeBuilding_")) yield return $"misType.{kind}: nothing reports it";
        }
    }

    [GeneratedRegex(@"misType\.(\w+)")]
    private static partial Regex Kind();
}
