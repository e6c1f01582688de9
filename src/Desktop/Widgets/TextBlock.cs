using System.Numerics;
using System.Text;
using Lamplight.Engine;
using Lamplight.Engine.Widgets;

namespace Lamplight.Desktop.Widgets;

/// <summary>A letter and where its pen stands, from the middle of its label, y down; the colour only if the text names one.</summary>
public readonly record struct Letter(Rune Rune, Vector2 Pen, Colour? Colour);

/// <summary>How a text is to be set. Two labels that ask for the same share one block.</summary>
public readonly record struct TextOrder(string Text, float FontSize, Vector2 Size, Align Align, Fit Fit, float LineHeight);

/// <summary>A text set into lines: broken where a reader expects it, and shrunk or cut when there is no room.</summary>
public sealed class TextBlock
{
    const float Smallest = .55f, ShrinkStep = .94f;
    /// <summary>From the middle of a line down to the feet of its letters, in parts of the font size.</summary>
    const float FeetBelowMiddle = .36f;
    const string NotFirst = "，。！？、：；）》」』】”’…—%,.!?:;)]}", NotLast = "（《「『【“‘([{";
    static readonly Rune Dot = new('.');

    readonly Func<Rune, float> advance;

    public float FontSize { get; private set; }
    public Letter[] Letters { get; }
    public int Lines { get; }

    /// <param name="order">What to set, and into how much room; 0 = as much as it takes.</param>
    /// <param name="advance">The width of a letter, in parts of the font size.</param>
    public TextBlock(TextOrder order, Func<Rune, float> advance)
    {
        this.advance = advance;
        FontSize = order.FontSize;
        var text = Read(order.Text);
        var lines = Set(text, order);
        Lines = lines.Count;
        Letters = Place(lines, order);
    }

    readonly record struct Part(Rune Rune, Colour? Colour);

    List<List<Part>> Set(List<Part> text, TextOrder order)
    {
        var (width, height) = (order.Size.X, order.Size.Y);
        if (order.Fit == Fit.Wrap && width > 0)
        {
            var lines = Wrap(text, width);
            while (height > 0 && lines.Count * FontSize * order.LineHeight > height + 1 && FontSize > order.FontSize * Smallest)
            {
                FontSize *= ShrinkStep;
                lines = Wrap(text, width);
            }
            return lines;
        }
        var asWritten = Split(text);
        if (width <= 0 || order.Fit == Fit.Overflow) return asWritten;
        if (order.Fit == Fit.Clip) return asWritten.ConvertAll(line => Cut(line, width));
        var widest = asWritten.Max(Width);
        if (widest > width) FontSize = MathF.Max(order.FontSize * width / widest, order.FontSize * Smallest);
        return asWritten;
    }

    Letter[] Place(List<List<Part>> lines, TextOrder order)
    {
        var letters = new List<Letter>();
        var lineHeight = FontSize * order.LineHeight;
        var y = (1 - lines.Count) * lineHeight / 2 + FontSize * FeetBelowMiddle;
        foreach (var line in lines)
        {
            var x = order.Align switch
            {
                Align.Left => -order.Size.X / 2,
                Align.Right => order.Size.X / 2 - Width(line),
                _ => -Width(line) / 2,
            };
            foreach (var part in line)
            {
                letters.Add(new Letter(part.Rune, new Vector2(x, y), part.Colour));
                x += advance(part.Rune) * FontSize;
            }
            y += lineHeight;
        }
        return [.. letters];
    }

    float Width(List<Part> line) => line.Sum(part => advance(part.Rune)) * FontSize;

    /// <summary>Takes the colours out of the text: [FFC45A] begins one, [-] goes back to the one before.</summary>
    static List<Part> Read(string text)
    {
        var parts = new List<Part>(text.Length);
        var colours = new Stack<Colour>();
        for (var i = 0; i < text.Length;)
        {
            var end = text[i] == '[' ? text.IndexOf(']', i) : -1;
            if (end == i + 2 && text[i + 1] == '-')
            {
                colours.TryPop(out _);
                i = end + 1;
                continue;
            }
            if (end == i + 7 && Colour.TryParse(text[(i + 1)..end], out var colour))
            {
                colours.Push(colour);
                i = end + 1;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length);
            if (rune.Value != '\r') parts.Add(new Part(rune, colours.TryPeek(out var current) ? current : null));
            i += length;
        }
        return parts;
    }

    static List<List<Part>> Split(List<Part> text)
    {
        var lines = new List<List<Part>> { new() };
        foreach (var part in text)
            if (part.Rune.Value == '\n') lines.Add([]);
            else lines[^1].Add(part);
        return lines;
    }

    List<Part> Cut(List<Part> line, float width)
    {
        if (Width(line) <= width) return line;
        var left = width / FontSize - 3 * advance(Dot);
        var kept = line.TakeWhile(part => (left -= advance(part.Rune)) >= 0).ToList();
        var dot = new Part(Dot, kept.Count > 0 ? kept[^1].Colour : null);
        return [.. kept, dot, dot, dot];
    }

    List<List<Part>> Wrap(List<Part> text, float width)
    {
        var wrapped = new List<List<Part>>();
        foreach (var line in Split(text))
        {
            var (from, breakAt, x) = (0, 0, 0f);
            for (var i = 0; i < line.Count; i++)
            {
                if (i > from && MayBreak(line[i - 1].Rune, line[i].Rune)) breakAt = i;
                x += advance(line[i].Rune) * FontSize;
                if (x <= width || i == from || Rune.IsWhiteSpace(line[i].Rune)) continue;
                // A word longer than the line is broken where the line ends.
                var next = breakAt > from ? breakAt : i;
                wrapped.Add(WithoutBlankEnd(line[from..next]));
                from = next;
                x = Width(line[from..(i + 1)]);
            }
            wrapped.Add(line[from..]);
        }
        return wrapped;
    }

    static List<Part> WithoutBlankEnd(List<Part> line)
    {
        while (line.Count > 0 && Rune.IsWhiteSpace(line[^1].Rune)) line.RemoveAt(line.Count - 1);
        return line;
    }

    static bool MayBreak(Rune before, Rune after)
    {
        if (Rune.IsWhiteSpace(after)) return false;
        if (Rune.IsWhiteSpace(before) || before.Value == '-') return true;
        if (!IsWide(before) && !IsWide(after)) return false;
        return !NotFirst.Contains((char)after.Value) && !NotLast.Contains((char)before.Value);
    }

    /// <summary>Chinese characters and their punctuation.</summary>
    static bool IsWide(Rune rune) => rune.Value >= 0x2E80;
}
