using System.Globalization;
using System.Text.RegularExpressions;

namespace Lamplight.Desktop.Window;

/// <summary>One thing that the absent player does.</summary>
public sealed record Deed(string Place, string Name, string[] Words)
{
    public float Number(int index, float otherwise = float.NaN)
    {
        if (index >= Words.Length && !float.IsNaN(otherwise)) return otherwise;
        if (index < Words.Length && float.TryParse(Words[index], NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) return number;
        throw new FormatException($"{Place}: \"{Name}\" needs a number as word {index + 1}.");
    }

    public string Text => Words.Length > 0 ? Words[0] : throw new FormatException($"{Place}: \"{Name}\" needs a word behind it.");

    /// <summary>A place on the picture instead of the name of something.</summary>
    public bool HasPoint => Words.Length > 1 && float.TryParse(Words[0], CultureInfo.InvariantCulture, out _);
}

/// <summary>
/// Reads a list of taps, one deed a line; places count from the upper left corner of a picture whose shorter side is 1080:
/// <code>
/// tap 540 900      tap "view/close"      drag 540 900 540 300 .5      wheel 540 900 2
/// rest view/info   (the mouse, until the words beside it can be read)
/// wait 2           key Escape            type 灯                      mark after-closing
/// until FactoryPanel/view 10             set GameTestManager.timeScale 5           // a remark
/// look ExploreFieldWin   (goes where --look NAME leads, in the game that is under way)
/// </code>
/// </summary>
public static partial class TapList
{
    static readonly string[] Known = ["tap", "rest", "drag", "wheel", "wait", "key", "type", "mark", "until", "set", "look"];

    public static List<Deed> Read(string file) => [.. Read(Path.GetFileName(file), File.ReadLines(file))];

    public static IEnumerable<Deed> Read(string name, IEnumerable<string> lines)
    {
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            var words = Word().Matches(line).Select(match => match.Value.Trim('"')).ToArray();
            if (words.Length == 0 || words[0].StartsWith("//")) continue;
            var place = $"{name} line {number}";
            if (!Known.Contains(words[0])) throw new FormatException($"{place}: \"{words[0]}\" is none of {string.Join(", ", Known)}.");
            yield return new Deed(place, words[0], words[1..]);
        }
    }

    [GeneratedRegex("\"[^\"]*\"|\\S+")]
    private static partial Regex Word();
}
