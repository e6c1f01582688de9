using System.Text.RegularExpressions;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>A mission that names a level, of which players count the first as 1, must mean the one that its row asks for.</summary>
public sealed partial class MissionsNameTheirNumber : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content) =>
        from row in content["misDefData"].Rows
        where row.Text("typeStr").StartsWith("upgradeBuilding_") && content.Texts.ContainsKey(row.Text("misContent"))
        let words = content.Texts[row.Text("misContent")]
        from text in new[] { words.Chinese, words.English }
        where Number().Match(text).Value != (row["defNum"] + 1).ToString()
        select $"{row.At}: \"{text}\" should say {row["defNum"] + 1}";

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
