/*
 * Turns colour names in a drawing's text into hex colours. Read builds the table from a file; Fill
 * looks up each match there, adds up its percentages and lets Shift move the three channels. A
 * name missing from the table ends Fill with a FormatException.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Lamplight.Desktop.Pictures;

/// <summary>The game's named colours. "red+12" is 12 % lighter, "red-20" 20 % darker.</summary>
public sealed partial class Palette
{
    readonly Dictionary<string, (int Red, int Green, int Blue)> colours = new(StringComparer.OrdinalIgnoreCase);

    public static Palette Read(string file)
    {
        var palette = new Palette();
        foreach (var line in File.ReadLines(file))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Lines without a second word that begins with # are skipped, and a repeated name
            // keeps its last colour.
            if (words.Length >= 2 && words[1].StartsWith('#')) palette.colours[words[0]] = FromHex(words[1]);
        }
        return palette;
    }

    /// <summary>Replaces every @name, @name-20 and @#RRGGBB+10 of a drawing by its colour.</summary>
    public string Fill(string drawing) => NamedColour().Replace(drawing, found =>
    {
        var name = found.Groups["name"].Value;
        var colour = name.StartsWith('#') ? FromHex(name)
            : colours.TryGetValue(name, out var known) ? known
            : throw new FormatException($"no colour \"{name}\" in the palette");
        // The group can repeat, so its captures are summed: +10-25 gives -0.15, and no change
        // gives 0.
        var change = found.Groups["change"].Captures.Sum(c => int.Parse(c.Value, CultureInfo.InvariantCulture)) / 100f;
        return $"#{Shift(colour.Red, change):X2}{Shift(colour.Green, change):X2}{Shift(colour.Blue, change):X2}";
    });

    /// <summary>
    /// Lightening goes part of the way to 255, darkening part of the way to 0: 100 becomes 119 at
    /// +12 and 80 at -20. The clamp catches sums beyond 100 %.
    /// </summary>
    static int Shift(int part, float change) =>
        Math.Clamp((int)MathF.Round(change >= 0 ? part + (255 - part) * change : part * (1 + change)), 0, 255);

    static (int Red, int Green, int Blue) FromHex(string hex)
    {
        var value = int.Parse(hex.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return (value >> 16 & 255, value >> 8 & 255, value & 255);
    }

    [GeneratedRegex(@"@(?<name>#[0-9A-Fa-f]{6}|[A-Za-z]+\d?)(?<change>[+-]\d+)*")]
    private static partial Regex NamedColour();
}
