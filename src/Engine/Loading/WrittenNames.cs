/*
 * Gathers names from the text files of the content folder by scanning their lines, without
 * building the models, effects or sounds themselves. Each set is found on first use and then kept.
 * The finders share Lines, which cuts the files into words, and they judge a line by its first
 * word; in models and effects, a heading line governs the lines after it until the next heading.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Lamplight.Engine.Loading;

/// <summary>Which effects, sounds and looks are written in the content folder, for whoever chooses among them without a window.</summary>
public static partial class WrittenNames
{
    /// <summary>
    /// Lazy runs each finder once, even if several threads ask together, so files changed
    /// afterwards aren't noticed.
    /// </summary>
    static readonly Lazy<Dictionary<string, float>> ReadEffects = new(FindEffects);
    static readonly Lazy<HashSet<string>> ReadSounds = new(FindSounds);
    static readonly Lazy<ILookup<string, string>> ReadOutfits = new(FindOutfits);
    static readonly Lazy<HashSet<string>> ReadBearded = new(FindBearded);

    /// <summary>How many seconds each effect lasts; 0 = until somebody ends it.</summary>
    public static IReadOnlyDictionary<string, float> Effects => ReadEffects.Value;

    public static IReadOnlySet<string> Sounds => ReadSounds.Value;

    /// <summary>The other clothes of a person, or the later looks of a room: "p.484.1" is one of "p.484".</summary>
    public static ILookup<string, string> Outfits => ReadOutfits.Value;

    /// <summary>The models of people with a beard or a moustache.</summary>
    public static IReadOnlySet<string> Bearded => ReadBearded.Value;

    /// <summary>
    /// Lines that say "use" don't name their model, so the latest "model" line is remembered for
    /// them.
    /// </summary>
    static HashSet<string> FindBearded()
    {
        var (bearded, model) = (new HashSet<string>(), "");
        foreach (var words in Lines("models"))
            if (words[0] == "model") model = words[1];
            else if (words[0] == "use" && (words[1] == "moustache" || words[1].StartsWith("beard"))) bearded.Add(model);
        return bearded;
    }

    /// <summary>
    /// The key is the name up to its last dot: "room.12.3" is found under "room.12". A name without
    /// a second number, such as "p.484", is no outfit and gets no entry of its own.
    /// </summary>
    static ILookup<string, string> FindOutfits() =>
        Lines("models").Where(words => words[0] == "model" && OutfitName().IsMatch(words[1]))
            .Select(words => words[1]).ToLookup(name => name[..name.LastIndexOf('.')]);

    [GeneratedRegex(@"^(p|room)\.\d+\.\d+$")]
    private static partial Regex OutfitName();

    static Dictionary<string, float> FindEffects()
    {
        var effects = new Dictionary<string, float>(StringComparer.OrdinalIgnoreCase);
        string[] names = [];
        var isEndless = false;
        foreach (var words in Lines("effects"))
        {
            if (words[0] == "effect")
            {
                (names, isEndless) = (words[1..], false);
                // One heading may name several effects, and the lines below count for them all.
                // With no such lines the length stays 0.
                foreach (var name in names) effects[name] = 0;
            }
            else if (words[0] != "light")
            {
                // A line without n counts as 0 as well, and one such line makes the whole effect
                // endless, whatever follows.
                isEndless |= Option(words, "n") == 0;
                // The longest line decides: "after=.5 over=1 life=1.2..2.4" lasts .5 + 1 + 2.4 =
                // 3.9 seconds; without life, 1 second is added.
                var lasts = Option(words, "after") + Option(words, "over") + Option(words, "life", 1);
                foreach (var name in names) effects[name] = isEndless ? 0 : MathF.Max(effects[name], lasts);
            }
        }
        return effects;
    }

    /// <summary>
    /// A line can name several sounds; words with "=" are options and are passed over.
    /// </summary>
    static HashSet<string> FindSounds() =>
        Lines("sounds").Where(words => words[0] is "sound" or "music")
            .SelectMany(words => words.Skip(1).Where(word => !word.Contains('=')))
            .ToHashSet(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Lines of a single word are dropped, so the finders can read words[1] without checking.
    /// </summary>
    static IEnumerable<string[]> Lines(string folder) =>
        from file in ContentFolder.Files(folder, ".txt")
        from line in ContentFolder.Lines(file)
        let words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        where words.Length > 1 && !words[0].StartsWith("//")
        select words;

    /// <summary>The higher end of what stands there, such as 2.4 of "life=1.2..2.4".</summary>
    static float Option(string[] words, string name, float without = 0)
    {
        var option = Array.Find(words, word => word.StartsWith(name + "="));
        var text = option?[(option.IndexOf('=') + 1)..];
        if (text?.LastIndexOf("..") is > 0 and var dots) text = text[(dots + 2)..];
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : without;
    }
}
