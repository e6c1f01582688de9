/*
 * Colours are immutable values, mixed part by part or read from hexadecimal text. Parse leaves the
 * reading to TryParse and turns its refusal into an exception.
 */
using System.Globalization;

namespace Lamplight.Engine;

/// <summary>A colour with opacity, each part from 0 to 1; lights may go above 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Red = new(1, 0, 0);
    public static readonly Colour Green = new(0, 1, 0);
    public static readonly Colour Yellow = new(1, 235 / 255f, 4 / 255f);
    public static readonly Colour Clear = new(1, 1, 1, 0);

    public Colour WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// The part isn't clamped: 0 gives from, 1 gives to, and values outside that range run past
    /// them.
    /// </summary>
    public static Colour Mix(Colour from, Colour to, float part) =>
        new(from.R + (to.R - from.R) * part, from.G + (to.G - from.G) * part,
            from.B + (to.B - from.B) * part, from.A + (to.A - from.A) * part);

    /// <summary>"FFC45A", "#FFC45A" or with two more digits for the opacity.</summary>
    public static Colour Parse(string text) =>
        TryParse(text, out var colour) ? colour : throw new FormatException($"\"{text}\" is no colour such as FFC45A.");

    public static bool TryParse(string text, out Colour colour)
    {
        text = text.TrimStart('#');
        // Set before the checks, so a caller whose text is refused gets White.
        colour = White;
        if (text.Length is not (6 or 8)
            || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits)) return false;
        // Six digits move up one byte and get full opacity: FFC45A becomes FFC45AFF, whose second
        // byte C4 is 196 and gives G = 196 / 255, about .77.
        if (text.Length == 6) bits = bits << 8 | 255;
        colour = new Colour((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }
}
