/*
 * Sets short texts without a real font: a function gives each character's width, so at size 10 a
 * Latin letter takes 5 and a Chinese one 10. The expected lines and sizes can thus be worked out
 * by hand.
 */
using System.Numerics;
using Lamplight.Desktop.Widgets;
using Lamplight.Engine.Widgets;

namespace Lamplight.Desktop.Tests;

public class TextBlockTests
{
    /// <summary>Chinese characters are as wide as the font is large, all others half.</summary>
    static TextBlock Set(string text, float width, Fit fit, float height = 0) =>
        new(new TextOrder(text, 10, new Vector2(width, height), Align.Left, fit, 1), rune => rune.Value >= 0x2E80 ? 1 : .5f);

    /// <summary>
    /// Letters at the same height make one line.
    /// </summary>
    static string LinesOf(TextBlock block) =>
        string.Join("|", block.Letters.GroupBy(letter => letter.Pen.Y).Select(line => string.Concat(line.Select(letter => letter.Rune))));

    /// <summary>
    /// "the old" takes 35 of 50, and "lamp" would make it 60. Four Chinese characters fill 40, but
    /// a comma may not begin a line nor an opening bracket end one, so a character moves down
    /// early.
    /// </summary>
    [Theory]
    [InlineData("the old lamp burns", 50, "the old|lamp burns")]
    [InlineData("one\ntwo three", 45, "one|two three")]
    [InlineData("incomprehensible", 30, "incomp|rehens|ible")]
    [InlineData("末灯镇还有一盏灯", 40, "末灯镇还|有一盏灯")]
    [InlineData("末灯镇亮，不走", 40, "末灯镇|亮，不走")]
    [InlineData("末灯镇（亮着）", 40, "末灯镇|（亮着）")]
    [InlineData("灯 lamp 灯", 35, "灯 lamp|灯")]
    public void Lines_break_where_a_reader_expects_it(string text, float width, string lines) =>
        Assert.Equal(lines, LinesOf(Set(text, width, Fit.Wrap)));

    [Fact]
    public void Text_without_room_shrinks_or_is_cut()
    {
        // Ten letters need 50, so size 10 becomes 10 * 40 / 50 = 8. Cut instead, five letters and
        // three dots fill the 40.
        Assert.Equal(8, Set("abcdefghij", 40, Fit.Shrink).FontSize, 3);
        Assert.Equal("abcde...", LinesOf(Set("abcdefghij", 40, Fit.Clip)));
        Assert.Equal(10, Set("abcdefghij", 40, Fit.Overflow).FontSize);
        var tall = Set("aa bb cc dd ee ff", 10, Fit.Wrap, height: 40);
        Assert.True(tall.FontSize < 10 && tall.Lines * tall.FontSize <= 41);
    }

    [Fact]
    public void Colours_hold_until_they_are_closed_and_other_brackets_are_text()
    {
        var letters = Set("a[FF0000]b[00FF00]c[-]d[-]e[x]", 0, Fit.Overflow).Letters;
        Assert.Equal("abcde[x]", string.Concat(letters.Select(letter => letter.Rune)));
        // Colours nest: the first [-] closes green and returns to red for "d", the second returns
        // to none for "e".
        Assert.Equal([null, 1f, 0f, 1f, null], letters.Take(5).Select(letter => letter.Colour?.R));
    }
}
