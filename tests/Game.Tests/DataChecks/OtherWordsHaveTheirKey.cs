using System.Text.RegularExpressions;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>
/// "KEY@2", "KEY@210" and "KEY~3" are other words for a KEY. Without it, or with a gap before them, nobody ever says them;
/// and what one tribe says in its own way, all four do.
/// </summary>
public sealed partial class OtherWordsHaveTheirKey : IDataCheck
{
    const int Tribes = 4, FirstVisitor = 200;

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var speakers = content["clientDefData"].Rows.Concat(content["adminDefData"].Rows).Select(row => row.Id).ToHashSet();
        foreach (var line in content.TextLines)
        {
            var parts = Other().Match(line.Key);
            if (!parts.Success) continue;
            var (key, kind, way) = (parts.Groups["key"].Value, parts.Groups["kind"].Value, parts.Groups["way"].Value);
            if (!content.Texts.ContainsKey(key)) yield return $"{line.At}: nobody ever says \"{key}\"";
            if (way.Length > 0)
            {
                var before = line.Key[..^way.Length] + (int.Parse(way) - 1);
                if (way != "2" && !content.Texts.ContainsKey(before)) yield return $"{line.At}: \"{line.Key}\" is never reached without \"{before}\"";
            }
            else if (int.Parse(kind) >= FirstVisitor)
            {
                if (!speakers.Contains(int.Parse(kind))) yield return $"{line.At}: \"{line.Key}\" waits for somebody of kind {kind}";
            }
            else if (Enumerable.Range(0, Tribes).Any(tribe => !content.Texts.ContainsKey($"{key}@{tribe}")))
            {
                yield return $"{line.At}: not every tribe has words of its own for \"{key}\"";
            }
        }
    }

    [GeneratedRegex(@"^(?<key>[^@~]+)(?=[@~])(@(?<kind>\d+))?(~(?<way>\d+))?$")]
    private static partial Regex Other();
}
