/*
 * Reads named colours from a file into a dictionary and turns a colour text into a vector of red,
 * green and blue from 0 to 1. The indexer sends "#" texts to FromHex; others go through
 * SplitShade, then the lookup, then the shading.
 */
using System.Globalization;
using System.Numerics;

namespace Lamplight.Desktop.World.Models;

/// <summary>The named colours of the models; "name+12" is lighter, "name-20" darker, "#RRGGBB" stands for itself.</summary>
public sealed class Palette
{
    readonly Dictionary<string, Vector3> colours = [];

    public static Palette Load(string file)
    {
        var palette = new Palette();
        foreach (var line in File.ReadLines(file))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Lines without a "#" colour as second word are skipped, and a repeated name takes its
            // last colour.
            if (words.Length >= 2 && words[1][0] == '#') palette.colours[words[0]] = FromHex(words[1]);
        }
        return palette;
    }

    public Vector3 this[string text]
    {
        get
        {
            if (text[0] == '#') return FromHex(text);
            var (name, shade) = SplitShade(text);
            if (!colours.TryGetValue(name, out var colour)) throw new FormatException($"no colour \"{name}\" in the palette");
            var part = shade / 100;
            // Shade 50 goes halfway to white; -20 multiplies by .8.
            return part >= 0 ? Vector3.Lerp(colour, Vector3.One, part) : colour * (1 + part);
        }
    }

    /// <summary>"red-20+5" is red and -15.</summary>
    public static (string Name, float Shade) SplitShade(string text)
    {
        // The search skips the first character, so a name is never empty. Without a sign, -1 + 1
        // gives 0; "red-20" gives 3.
        var start = text.AsSpan(1).IndexOfAny('+', '-') + 1;
        if (start <= 0) return (text, 0);
        var name = text[..start];
        var shade = 0f;
        while (start < text.Length)
        {
            var next = text.AsSpan(start + 1).IndexOfAny('+', '-');
            var end = next < 0 ? text.Length : start + 1 + next;
            // The sign is part of the parsed slice, so shades simply add up.
            shade += float.Parse(text.AsSpan(start, end - start), CultureInfo.InvariantCulture);
            start = end;
        }
        return (name, shade);
    }

    public static Vector3 FromHex(string text)
    {
        var bits = int.Parse(text.AsSpan(1, 6), NumberStyles.HexNumber);
        return new Vector3(bits >> 16 & 255, bits >> 8 & 255, bits & 255) / 255f;
    }
}
