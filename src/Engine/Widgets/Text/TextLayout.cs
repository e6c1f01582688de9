/*
 * Turns a marked-up text and a style into coloured runs with positions, without keeping any state
 * between calls. Lay takes the text apart into letters, picks a font size, breaks lines, then
 * shrinks or clips them as the style's Fit asks, and places what results. Widths are held in parts
 * of the font size until Place multiplies them, so the same letters can be measured again at
 * another size. A width or height of 0 sets no limit.
 */
using System.Numerics;
using System.Text;

namespace Lamplight.Engine.Widgets.Text;

/// <summary>Everything that decides how a text stands.</summary>
public readonly record struct TextStyle(Vector2 Size, float FontSize, Align Align, Fit Fit, float LineHeight, bool Top, bool Plain = false);

/// <summary>Breaks a text into lines, makes it fit and places its pieces.</summary>
public static class TextLayout
{
    /// <summary>No text gets smaller than this part of its font size.</summary>
    const float LeastShrink = .55f;

    /// <summary>Down to this part of its font size a text shrinks before one of its words is torn apart.</summary>
    const float LeastForAWord = .8f;

    const string NeverFirst = ",.!?;:)]}%，。！？；：、）】」』》”’…·";
    const string NeverLast = "([{（【「『《“‘";

    static readonly Rune Space = new(' '), LineBreak = new('\n'), Ellipsis = new('…');

    public static LaidText Lay(string text, TextStyle style)
    {
        var letters = Markup.Letters(text, style.Plain);
        var fontSize = SizeForWords(letters, style);
        var lines = Break(letters, style, fontSize);
        if (style.Fit is Fit.Shrink or Fit.Wrap)
        {
            var least = style.FontSize * LeastShrink;
            // Each round makes the size smaller until it reaches the least, so the loop ends even
            // if the text still doesn't fit; it then stands out over its label.
            while (fontSize > least && !Fits(lines, style, fontSize))
            {
                // Shrink can compute its size, since its lines don't depend on it. Wrap goes down
                // by 1 and breaks anew, because smaller letters may need fewer lines.
                fontSize = MathF.Max(least, style.Fit == Fit.Shrink ? ShrunkTo(lines, style, fontSize) : fontSize - 1);
                lines = Break(letters, style, fontSize);
            }
        }
        else if (style.Fit == Fit.Clip && style.Size.X > 0)
        {
            for (var i = 0; i < lines.Count; i++) lines[i] = Clip(lines[i], style.Size.X / fontSize);
        }
        return Place(lines, style, fontSize);
    }

    /// <summary>
    /// For Wrap, finds the size at which the longest unbreakable piece fits the width. With a width
    /// of 100 and a font size of 26, a word 4 wide gives 25. One 5 wide would need 20, less than .8
    /// * 26 = 20.8, so 26 stays and Break tears the word.
    /// </summary>
    static float SizeForWords(List<Markup.Letter> letters, TextStyle style)
    {
        if (style.Fit != Fit.Wrap || style.Size.X <= 0) return style.FontSize;
        // The small start value keeps an empty text from dividing by zero.
        var (longest, word) = (.01f, 0f);
        for (var at = 0; at < letters.Count; at++)
        {
            var isBetween = letters[at].Rune == Space || letters[at].Rune == LineBreak;
            if (isBetween || at > 0 && CanBreak(letters[at - 1].Rune, letters[at].Rune)) word = 0;
            if (!isBetween) longest = MathF.Max(longest, word += letters[at].Width);
        }
        var fitting = style.Size.X / longest;
        return fitting < LeastForAWord * style.FontSize ? style.FontSize : MathF.Min(style.FontSize, fitting);
    }

    static float Width(List<Markup.Letter> line)
    {
        var width = 0f;
        foreach (var letter in line) width += letter.Width;
        return width;
    }

    /// <summary>
    /// A single line is never too high, however low the label. Half a unit of tolerance absorbs
    /// rounding.
    /// </summary>
    static bool Fits(List<List<Markup.Letter>> lines, TextStyle style, float fontSize) =>
        (style.Size.X <= 0 || lines.Max(Width) * fontSize <= style.Size.X + .5f)
        && (style.Size.Y <= 0 || lines.Count == 1 || lines.Count * fontSize * style.LineHeight <= style.Size.Y + .5f);

    static float ShrunkTo(List<List<Markup.Letter>> lines, TextStyle style, float fontSize)
    {
        var byWidth = style.Size.X > 0 ? style.Size.X / MathF.Max(.01f, lines.Max(Width)) : fontSize;
        var byHeight = style.Size.Y > 0 && lines.Count > 1 ? style.Size.Y / (lines.Count * style.LineHeight) : fontSize;
        // The .01 guarantees progress when neither limit gives a smaller size.
        return MathF.Min(fontSize - .01f, MathF.Min(byWidth, byHeight));
    }

    /// <summary>
    /// Only Wrap breaks by width; otherwise just line breaks in the text count. There is at least
    /// one line, even for an empty text, which lines.Max relies on.
    /// </summary>
    static List<List<Markup.Letter>> Break(List<Markup.Letter> letters, TextStyle style, float fontSize)
    {
        var widest = style.Fit == Fit.Wrap && style.Size.X > 0 ? style.Size.X / fontSize : float.MaxValue;
        var lines = new List<List<Markup.Letter>>();
        var line = new List<Markup.Letter>();
        var width = 0f;
        foreach (var letter in letters)
        {
            if (letter.Rune == LineBreak)
            {
                lines.Add(line);
                (line, width) = ([], 0);
                continue;
            }
            // A space may hang over the edge and is cut off when the next letter breaks the line.
            // A letter that is too wide by itself still gets a line, as an empty one isn't broken.
            if (width + letter.Width > widest && line.Count > 0 && letter.Rune != Space)
            {
                var rest = TakeRest(line, letter.Rune);
                lines.Add(line);
                (line, width) = (rest, Width(rest));
            }
            line.Add(letter);
            width += letter.Width;
        }
        lines.Add(line);
        return lines;
    }

    /// <summary>Cuts the line at its last good place before the next letter and returns what moves to the next line.</summary>
    static List<Markup.Letter> TakeRest(List<Markup.Letter> line, Rune next)
    {
        // Goes backwards from the end: for "ab cd" before an "e" it stops behind the space, leaves
        // "ab" and returns "cd".
        for (var at = line.Count; at > 0; at--)
        {
            var after = at < line.Count ? line[at].Rune : next;
            if (!CanBreak(line[at - 1].Rune, after)) continue;
            var rest = line.GetRange(at, line.Count - at);
            line.RemoveRange(at, line.Count - at);
            while (line.Count > 0 && line[^1].Rune == Space) line.RemoveAt(line.Count - 1);
            return rest;
        }
        // No good place: the word is torn right before the next letter.
        return [];
    }

    static bool CanBreak(Rune before, Rune after)
    {
        // Comes before the lists, so a mark that is never first may still begin a line after a
        // space.
        if (before == Space) return true;
        if (after == Space || IsOneOf(NeverFirst, after) || IsOneOf(NeverLast, before)) return false;
        return before.Value >= 0x2E80 || after.Value >= 0x2E80 || before.Value == '-' && !Rune.IsDigit(after); // "-15" is one number
    }

    /// <summary>
    /// Without the IsBmp test, the cast would cut off the high bits of a larger code point and
    /// could match a wrong character.
    /// </summary>
    static bool IsOneOf(string letters, Rune rune) => rune.IsBmp && letters.Contains((char)rune.Value);

    static List<Markup.Letter> Clip(List<Markup.Letter> line, float widest)
    {
        if (Width(line) <= widest + .01f) return line;
        var clipped = new List<Markup.Letter>();
        // Room for the "…" is counted from the start, so it fits behind the kept letters; if none
        // fits, it stands alone.
        var width = LetterWidths.Of(Ellipsis);
        foreach (var letter in line)
        {
            if ((width += letter.Width) > widest) break;
            clipped.Add(letter);
        }
        clipped.Add(new Markup.Letter(Ellipsis, clipped.Count > 0 ? clipped[^1].Colour : null));
        return clipped;
    }

    static LaidText Place(List<List<Markup.Letter>> lines, TextStyle style, float fontSize)
    {
        var step = fontSize * style.LineHeight;
        // The middle of the first line, with y pointing up: three centred lines with a step of 30
        // stand at 30, 0 and -30.
        var y = style.Top ? style.Size.Y / 2 - step / 2 : (lines.Count - 1) * step / 2;
        var runs = new List<TextRun>();
        var widest = 0f;
        foreach (var line in lines)
        {
            var width = Width(line) * fontSize;
            widest = MathF.Max(widest, width);
            var x = style.Align switch
            {
                Align.Left => -style.Size.X / 2,
                Align.Right => style.Size.X / 2 - width,
                _ => -width / 2,
            };
            AddRuns(runs, line, new Vector2(x, y), fontSize);
            y -= step;
        }
        return new LaidText(runs, fontSize, new Vector2(widest, lines.Count * step), lines.Count);
    }

    /// <summary>
    /// Joins neighbours of one colour into one run, and moves on by its width for the next. An
    /// empty line adds no run but still takes its height in Place.
    /// </summary>
    static void AddRuns(List<TextRun> runs, List<Markup.Letter> line, Vector2 start, float fontSize)
    {
        var text = new StringBuilder();
        for (var i = 0; i < line.Count; i++)
        {
            text.Append(line[i].Rune.ToString());
            if (i + 1 < line.Count && line[i + 1].Colour == line[i].Colour) continue;
            var run = text.ToString();
            runs.Add(new TextRun(run, start, line[i].Colour));
            start.X += LetterWidths.Of(run) * fontSize;
            text.Clear();
        }
    }
}
