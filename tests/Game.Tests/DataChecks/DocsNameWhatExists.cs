/*
 * Takes the capitalised names that stand between backticks in the docs and reports each word that
 * occurs nowhere in the project. The known words come from the file paths under src, content and
 * tests and from the text of the C# files there.
 */
using System.Text.RegularExpressions;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Whoever follows a name of the docs finds it: a class, a member, a folder.</summary>
public sealed partial class DocsNameWhatExists : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        // The root is the parent of the folder that holds "tables". Without a docs folder there
        // the rule reports nothing.
        var root = Path.Combine(Path.GetDirectoryName(ContentFolder.File("tables"))!, "..");
        if (!Directory.Exists(Path.Combine(root, "docs"))) yield break;
        var files = new[] { "src", "content", "tests" }.SelectMany(folder => Directory.GetFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories))
            .Where(file => !file.Contains("/obj/") && !file.Contains("/bin/")).ToList();
        // Comments and strings count as well as declarations, since whole lines are split into
        // words.
        var known = files.SelectMany(WordsOf).Concat(files.Where(file => file.EndsWith(".cs")).SelectMany(File.ReadLines).SelectMany(WordsOf)).ToHashSet();
        foreach (var file in Directory.GetFiles(Path.Combine(root, "docs"), "*.md"))
        {
            var number = 0;
            foreach (var line in File.ReadLines(file))
            {
                number++;
                // A compound name is checked word by word: `Building.Sales` needs Building and
                // Sales to exist somewhere, not Sales inside Building.
                foreach (var name in Named().Matches(line).SelectMany(match => WordsOf(match.Value)).Where(name => !known.Contains(name)))
                    yield return $"{Path.GetFileName(file)} line {number}: there is no {name}";
            }
        }
    }

    static IEnumerable<string> WordsOf(string text) => Word().Matches(text).Select(match => match.Value);

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>`Building`, `Building.Sales` or `Kit/Price`.</summary>
    [GeneratedRegex(@"(?<=`)[A-Z][A-Za-z]+([./][A-Z][A-Za-z]+)*(?=`)")]
    private static partial Regex Named();
}
