/*
 * Turns text files into drawings in two passes. Read only sorts lines into entries, under the
 * heading they follow; call it for all files before Drawings, which resolves names, so that a
 * drawing may use one that comes later or in another file. Finish then writes an entry's body
 * recursively: what it is based on, its own lines, and the parts it uses, with slots filled on the
 * way. Colours are put in last, over the whole body. Mistakes are collected in Problems, and the
 * other drawings still come out.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Lamplight.Desktop.Pictures;

/// <summary>Reads the drawings of content/pictures; its README explains how they are written.</summary>
public sealed partial class DrawingText(Palette palette)
{
    const int IconGrid = 64;
    const float InkEdge = 4;

    /// <summary>
    /// Holds parts too, and an entry with several names once for each; inOrder holds every entry
    /// once.
    /// </summary>
    readonly Dictionary<string, Entry> entries = new(StringComparer.OrdinalIgnoreCase);
    readonly List<Entry> inOrder = [];

    /// <summary>What could not be read, each with file and line.</summary>
    public List<string> Problems { get; } = [];

    public void Read(string fileName, string text)
    {
        // Starts empty for each file, so lines before the first heading are reported and not added
        // to the last drawing of the file before.
        Entry? entry = null;
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Trim();
            if (line.Length == 0 || line.StartsWith("//")) continue;
            if (FirstLine().IsMatch(line)) entry = Begin(line, $"{fileName} line {number}");
            else if (entry != null) entry.Lines.Add(line);
            else Problems.Add($"{fileName} line {number}: no drawing has begun yet");
        }
    }

    /// <summary>Everything that can be shown, in the order of the files.</summary>
    public List<Drawing> Drawings()
    {
        var drawings = new List<Drawing>();
        foreach (var entry in inOrder.Where(e => e.Kind != DrawingKind.Part))
        {
            try
            {
                drawings.Add(Finish(entry));
            }
            catch (FormatException mistake)
            {
                // The place is that of the drawing being finished, even when the mistake lies in a
                // part it uses.
                Problems.Add($"{entry.Where}: {mistake.Message}");
            }
        }
        return drawings;
    }

    Entry Begin(string line, string where)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var entry = new Entry(Enum.Parse<DrawingKind>(words[0], ignoreCase: true), where);
        for (var i = 1; i < words.Length; i++)
        {
            // "scene card 300 400" gives the name card and the numbers 300 and 400. Numbers count
            // only after a first name and only for frames and scenes; elsewhere they are names.
            if (words[i] == "as" && i + 1 < words.Length) entry.BasedOn = words[++i];
            else if (words[i].StartsWith('$')) entry.Slots.Add(words[i]);
            else if (entry.HasNumbers && entry.Names.Count > 0 && int.TryParse(words[i], out var size)) entry.Numbers.Add(size);
            else entry.Names.Add(words[i]);
        }
        // On a clash the first entry keeps the name for look-ups, but the second still goes into
        // inOrder and is drawn.
        foreach (var name in entry.Names)
            if (!entries.TryAdd(name, entry))
                Problems.Add($"{where}: \"{name}\" is drawn twice, see {entries[name].Where}");
        inOrder.Add(entry);
        return entry;
    }

    Drawing Finish(Entry entry)
    {
        // The order in the heading is width, height, then the left, top, right and bottom borders.
        var sizes = Numbers(entry);
        var (width, height) = entry.HasNumbers ? (sizes[0], sizes[1]) : (IconGrid, IconGrid);
        var borders = entry.Kind == DrawingKind.Frame ? new Borders(sizes[2], sizes[3], sizes[4], sizes[5]) : default;
        var body = new StringBuilder();
        Write(body, entry, entry.Slots, depth: 0);
        return new Drawing(entry.Kind, [.. entry.Names], width, height, borders, palette.Fill(Shorthand(body.ToString())));
    }

    /// <summary>
    /// An entry with too few numbers takes the whole list of what it is based on; its own are not
    /// mixed in.
    /// </summary>
    List<int> Numbers(Entry entry)
    {
        var needed = entry.Kind switch { DrawingKind.Frame => 6, DrawingKind.Scene => 2, _ => 0 };
        if (entry.Numbers.Count >= needed) return entry.Numbers;
        return entry.BasedOn != null ? Numbers(Named(entry.BasedOn)) : throw new FormatException($"needs {needed} numbers");
    }

    /// <summary>What it is based on comes first, its own lines lie on top.</summary>
    void Write(StringBuilder body, Entry entry, IEnumerable<string> given, int depth)
    {
        // The depth grows with each "as" and each "use", so a circle among them ends as a reported
        // mistake instead of endless recursion.
        if (depth > 12) throw new FormatException("uses itself");
        // Values from outside stand before the entry's own, which thereby serve as defaults.
        var slots = given.Concat(entry.Slots).ToList();
        if (entry.BasedOn != null) Write(body, Named(entry.BasedOn), slots, depth + 1);
        foreach (var line in entry.Lines)
        {
            // Slots are filled before the line is split, so a use line can hand on a value it was
            // given itself, as in "$c=$d".
            var filled = FillSlots(line, slots);
            if (filled.StartsWith("use ")) Use(body, filled, depth);
            else body.Append(filled);
        }
    }

    /// <summary>"use NAME x y s=size r=degrees o=opacity flip ink $slot=colour": x y is where the middle of the part goes.</summary>
    void Use(StringBuilder body, string line, int depth)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var slots = new List<string>();
        var place = new List<string>();
        string size = "1", turn = "0", mirrored = "", visible = "1";
        var inked = false;
        foreach (var word in words.Skip(2))
        {
            if (word.StartsWith('$')) slots.Add(word);
            else if (word.StartsWith("s=")) size = word[2..];
            else if (word.StartsWith("r=")) turn = word[2..];
            else if (word.StartsWith("o=")) visible = word[2..];
            else if (word == "flip") mirrored = " scale(-1 1)";
            else if (word == "ink") inked = true;
            else if (float.TryParse(word, CultureInfo.InvariantCulture, out _)) place.Add(word);
            else throw new FormatException($"\"{word}\" means nothing after use");
        }
        // Without exactly two numbers the part stays where it is, since 32 32 is the middle of the
        // grid.
        var middle = place.Count == 2 ? $"{place[0]} {place[1]}" : "32 32";
        var fade = visible == "1" ? "" : $" opacity=\"{visible}\"";
        // SVG applies these from right to left: the middle goes to the origin, is mirrored, scaled
        // and turned there, then moved. With "10 20 s=.5" the corner 0 0 becomes -32 -32, then -16
        // -16, then -6 4.
        body.Append($"<g{fade} transform=\"translate({middle}) rotate({turn}) scale({size}){mirrored} translate(-32 -32)\">");
        var part = Named(words[1]);
        if (inked)
        {
            // A fat copy underneath is the edge that keeps it apart from what it lies on.
            var width = (InkEdge / float.Parse(size, CultureInfo.InvariantCulture)).ToString(CultureInfo.InvariantCulture);
            // The surrounding group scales strokes too, so the width was divided by the size: s=.5
            // gives 8, which is drawn as 4.
            body.Append($"<g stroke=\"#171920\" stroke-width=\"{width}\" stroke-linejoin=\"round\">");
            Write(body, part, slots, depth + 1);
            body.Append("</g>");
        }
        Write(body, part, slots, depth + 1);
        body.Append("</g>");
    }

    Entry Named(string name) =>
        entries.TryGetValue(name, out var entry) ? entry : throw new FormatException($"no drawing \"{name}\"");

    /// <summary>The first value of a slot counts: what the user of a part says comes before the part's own.</summary>
    static string FillSlots(string line, List<string> slots) => Slot().Replace(line, found =>
    {
        var start = found.Value + "=";
        // "$c=red" names a slot of the next part and stays as it is.
        if (found.Index + found.Length < line.Length && line[found.Index + found.Length] == '=') return found.Value;
        // The equals sign belongs to the search, so $c doesn't pick up "$colour=". With "$c=blue"
        // before "$c=red" the result is blue.
        var slot = slots.Find(s => s.StartsWith(start)) ?? throw new FormatException($"nothing fills {found.Value}");
        return slot[start.Length..];
    });

    /// <summary>
    /// Each mark stands for attributes and belongs inside a tag: light, shade, inner line and light
    /// line.
    /// </summary>
    static string Shorthand(string body) => body
        .Replace("{L}", "fill=\"#fff\" fill-opacity=\".32\"")
        .Replace("{S}", "fill=\"#100818\" fill-opacity=\".26\"")
        .Replace("{I}", "fill=\"none\" stroke=\"#1B1822\" stroke-width=\"3\" stroke-linecap=\"round\" stroke-linejoin=\"round\"")
        .Replace("{L2}", "fill=\"none\" stroke=\"#fff\" stroke-opacity=\".45\" stroke-width=\"3\" stroke-linecap=\"round\"");

    /// <summary>
    /// The blank after the word is required and capitals don't match; such a line counts as content
    /// of the drawing before it.
    /// </summary>
    [GeneratedRegex(@"^(part|icon|frame|scene) ")]
    private static partial Regex FirstLine();

    /// <summary>
    /// Letters only: a digit or sign ends the slot's name, which lets a shade follow it directly.
    /// </summary>
    [GeneratedRegex(@"\$[A-Za-z]+")]
    private static partial Regex Slot();

    sealed class Entry(DrawingKind kind, string where)
    {
        public readonly DrawingKind Kind = kind;
        public readonly string Where = where;
        public readonly List<string> Names = [], Slots = [], Lines = [];
        public readonly List<int> Numbers = [];
        public string? BasedOn;

        public bool HasNumbers => Kind is DrawingKind.Frame or DrawingKind.Scene;
    }
}
