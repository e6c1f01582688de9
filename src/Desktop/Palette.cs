/*
 * Keeps a table from names to colours with parts between 0 and 1, and works out lighter and darker
 * shades when they are asked for. Load fills the table from a text file and notes bad colours in
 * Problems instead of stopping. The indexer splits a text into name and shade and mixes the
 * result; Fill sends each colour mark of a drawing through that indexer and writes it back as hex.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Lamplight.Desktop;

/// <summary>
/// The game's named colours, for pictures, models and effects alike. "red+12" is 12 % lighter, "red-20" 20 % darker,
/// "#RRGGBB" stands for itself.
/// </summary>
public sealed partial class Palette
{
    readonly Dictionary<string, Vector3> colours = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Lines that could not be read.</summary>
    public List<string> Problems { get; } = [];

    public static Palette Load(string file)
    {
        var palette = new Palette();
        foreach (var line in File.ReadLines(file))
        {
            // Lines without a second word that starts with # are passed over silently, so headings
            // and remarks need no mark. A name given twice keeps its last colour.
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2 || words[1][0] != '#') continue;
            try { palette.colours[words[0]] = FromHex(words[1]); }
            catch (FormatException fault) { palette.Problems.Add($"{Path.GetFileName(file)}: {fault.Message}"); }
        }
        return palette;
    }

    public Vector3 this[string text]
    {
        get
        {
            var (name, shade) = SplitShade(text);
            var colour = name[0] == '#' ? FromHex(name)
                : colours.TryGetValue(name, out var known) ? known
                : throw new FormatException($"no colour \"{name}\" in the palette");
            // +12 goes 12 % of the way to white; -20 multiplies by 0.8. Below -100 the factor
            // stays at 0, which is black.
            var part = shade / 100;
            return part >= 0 ? Vector3.Lerp(colour, Vector3.One, part) : colour * MathF.Max(0, 1 + part);
        }
    }

    /// <summary>Replaces every @name, @name-20 and @#RRGGBB+10 of a drawing by its colour.</summary>
    public string Fill(string drawing) => NamedColour().Replace(drawing, found => ToHex(this[found.Value[1..]]));

    /// <summary>"red-20+5" is red and -15.</summary>
    public static (string Name, float Shade) SplitShade(string text)
    {
        // The search skips the first character, so a name is never empty. In "red-20+5" it finds
        // start = 3; the loop then adds "-20" and "+5", each parsed with its sign.
        var start = text.AsSpan(1).IndexOfAny('+', '-') + 1;
        if (start <= 0) return (text, 0);
        var name = text[..start];
        var shade = 0f;
        while (start < text.Length)
        {
            var next = text.AsSpan(start + 1).IndexOfAny('+', '-');
            var end = next < 0 ? text.Length : start + 1 + next;
            shade += float.Parse(text.AsSpan(start, end - start), CultureInfo.InvariantCulture);
            start = end;
        }
        return (name, shade);
    }

    static Vector3 FromHex(string text)
    {
        if (text.Length != 7 || !int.TryParse(text.AsSpan(1), NumberStyles.HexNumber, null, out var bits))
            throw new FormatException($"\"{text}\" is no colour such as #FFC45A");
        return new Vector3(bits >> 16 & 255, bits >> 8 & 255, bits & 255) / 255f;
    }

    /// <summary>
    /// Shades above +100 overshoot 1, so each part is clamped to a byte here.
    /// </summary>
    static string ToHex(Vector3 colour)
    {
        return $"#{Byte(colour.X):X2}{Byte(colour.Y):X2}{Byte(colour.Z):X2}";

        static int Byte(float part) => Math.Clamp((int)MathF.Round(part * 255), 0, 255);
    }

    [GeneratedRegex(@"@(#[0-9A-Fa-f]{6}|[A-Za-z]+\d?)([+-]\d+)*")]
    private static partial Regex NamedColour();
}
