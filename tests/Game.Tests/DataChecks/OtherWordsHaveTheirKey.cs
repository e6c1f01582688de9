using System.Text.RegularExpressions;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>"KEY@210" and "KEY~3" are other words for a KEY. Without it, or with a gap before them, nobody ever says them.</summary>
public sealed partial class OtherWordsHaveTheirKey : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        var visitors = content["clientDefData"].Rows.Select(row => row.Id).ToHashSet();
        foreach (var line in content.TextLines)
        {
            var parts = Other().Match(line.Key);
            if (!parts.Success) continue;
            var (key, kind, way) = (parts.Groups["key"].Value, parts.Groups["kind"].Value, parts.Groups["way"].Value);
            if (!content.Texts.ContainsKey(key)) yield return $"{line.At}: \"{line.Key}\" are other words for \"{key}\", which doesn't exist";
            if (kind.Length > 0 && !visitors.Contains(int.Parse(kind))) yield return $"{line.At}: \"{line.Key}\" waits for a visitor {kind}";
            if (way.Length == 0) continue;
            var before = line.Key[..^way.Length] + (int.Parse(way) - 1);
            if (way != "2" && !content.Texts.ContainsKey(before)) yield return $"{line.At}: \"{line.Key}\" is never reached without \"{before}\"";
        }
    }

    [GeneratedRegex(@"^(?<key>[^@~]+)(?=[@~])(@(?<kind>\d+))?(~(?<way>\d+))?$")]
    private static partial Regex Other();
}
