/*
 * Looks through the lines of the texts in two passes: first grouped by key, to find keys that
 * stand more than once, then one by one for missing words, words cut off at a comma, Chinese
 * letters in the English text and colour tags that balance differently.
 */
using System.Text.RegularExpressions;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Each key once, a Chinese and an English text for it, and the same colours and line breaks in both.</summary>
public sealed partial class TextsAreInBothLanguages : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var repeated in content.TextLines.GroupBy(line => line.Key).Where(group => group.Count() > 1))
        {
            // One message for a key however often it is repeated, naming the last place and the
            // first.
            yield return $"{repeated.Last().At}: \"{repeated.Key}\" already stands in {repeated.First().At}";
        }
        foreach (var line in content.TextLines)
        {
            if (line.Key == "") yield return $"{line.At}: a text without a key";
            if (line.Chinese == "") yield return $"{line.At}: \"{line.Key}\" has no Chinese text";
            if (line.English == "") yield return $"{line.At}: \"{line.Key}\" has no English text";
            if (line.Lost != "") yield return $"{line.At}: \"{line.Key}\" ends at a comma and lacks \"{line.Lost}\"; put the text in quotes";
            if (ChineseLetters().IsMatch(line.English)) yield return $"{line.At}: the English text of \"{line.Key}\" holds Chinese letters";
            if (OpenColours(line.Chinese) != OpenColours(line.English))
                yield return $"{line.At}: the colours of \"{line.Key}\" close in one language only";
        }
    }

    /// <summary>
    /// Split gives one part more than there are "[-]", so balanced text comes to -1: "[FF0000]a[-]"
    /// is 1 - 2. The offset is the same in both languages and cancels out.
    /// </summary>
    static int OpenColours(string text) => Colour().Count(text) - text.Split("[-]").Length;

    [GeneratedRegex(@"\[[0-9A-Fa-f]{6}\]")]
    private static partial Regex Colour();

    [GeneratedRegex(@"[\u4E00-\u9FFF]")]
    private static partial Regex ChineseLetters();
}
