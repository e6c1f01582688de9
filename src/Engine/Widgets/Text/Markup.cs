using System.Text;

namespace Lamplight.Engine.Widgets.Text;

/// <summary>Takes <c>[FFC45A]colour[-]</c> apart into letters and their colours. Other brackets are ordinary text.</summary>
public static class Markup
{
    public readonly record struct Letter(Rune Rune, Colour? Colour)
    {
        public float Width => LetterWidths.Of(Rune);
    }

    /// <param name="isPlain">Nothing is a tag.</param>
    public static List<Letter> Letters(string text, bool isPlain = false)
    {
        var letters = new List<Letter>(text.Length);
        var colours = new Stack<Colour>();
        for (var i = 0; i < text.Length;)
        {
            if (!isPlain && text[i] == '[' && ReadTag(text, i, colours) is var length and > 0)
            {
                i += length;
                continue;
            }
            if (Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var used) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            letters.Add(new Letter(rune, colours.Count > 0 ? colours.Peek() : null));
            i += used;
        }
        return letters;
    }

    /// <summary>The text as people read it.</summary>
    public static string Plain(string text)
    {
        if (!text.Contains('[')) return text;
        var plain = new StringBuilder(text.Length);
        foreach (var letter in Letters(text)) plain.Append(letter.Rune.ToString());
        return plain.ToString();
    }

    /// <summary>The length of the tag that begins here; 0 if it is none.</summary>
    static int ReadTag(string text, int at, Stack<Colour> colours)
    {
        var end = text.IndexOf(']', at, Math.Min(10, text.Length - at));
        if (end < 0) return 0;
        var inside = text.AsSpan(at + 1, end - at - 1);
        if (inside is "-") colours.TryPop(out _);
        else if (inside.Length is 6 or 8 && Colour.TryParse(inside.ToString(), out var colour)) colours.Push(colour);
        else return 0;
        return end - at + 1;
    }
}
