/*
 * Checks how text is broken into lines, made to fit its box and split into coloured runs. Lay
 * wraps the text in a style of font size 20 and calls TextLayout.Lay; Lines folds the resulting
 * runs back into one string, so that a test can state its expectation as plain text. The theory
 * covers where lines break, and the two facts look at font size, total size and the colour and
 * start of the runs.
 */
using System.Numerics;
using Lamplight.Engine.Widgets;
using Lamplight.Engine.Widgets.Text;

namespace Lamplight.Engine.Tests;

public class TextLayoutTests
{
    static LaidText Lay(string text, float width, float height, Fit fit, Align align = Align.Left) =>
        TextLayout.Lay(text, new TextStyle(new Vector2(width, height), 20, align, fit, 1.5f, false));

    /// <summary>
    /// Runs with the same Start.Y are one line, and a bar marks the break to the next height.
    /// </summary>
    static string Lines(LaidText laid) =>
        string.Join("|", laid.Runs.GroupBy(r => r.Start.Y).Select(line => string.Concat(line.Select(r => r.Text))));

    [Theory]
    [InlineData("灯火地堡", 60, "灯火地|堡")]
    [InlineData("灯火地，堡", 60, "灯火|地，堡")]
    [InlineData("他说「好」吧", 80, "他说|「好」吧")]
    [InlineData("the lamp is out", 100, "the lamp|is out")]
    [InlineData("unbelievable", 60, "unbel|ievab|le")]
    [InlineData("not unbelievable", 105, "not|unbelievable")]
    [InlineData("high-pressure", 70, "high-|pressure")]
    [InlineData("goodwill -15", 100, "goodwill|-15")]
    [InlineData("a\nb", 100, "a|b")]
    public void Lines_break_where_readers_expect_it(string text, float width, string lines) =>
        Assert.Equal(lines, Lines(Lay(text, width, 0, Fit.Wrap)));

    [Fact]
    public void Too_much_text_shrinks_or_ends_with_dots()
    {
        var shrunk = Lay("灯火地堡", 60, 0, Fit.Shrink);
        // Four signs of 20 would need 80, so a box of 60 leaves 20 * 60 / 80 = 15.
        Assert.Equal(15, shrunk.FontSize, .1f);
        Assert.InRange(shrunk.Size.X, 59, 60.5f);
        Assert.Equal("灯火…", Lines(Lay("灯火地堡", 60, 0, Fit.Clip)));
        Assert.Equal("灯火地堡", Lines(Lay("灯火地堡", 60, 0, Fit.Overflow)));

        var page = Lay("灯火地堡灯火地堡", 80, 50, Fit.Wrap);
        Assert.True(page.FontSize < 20 && page.Size.Y <= 50.5f);
    }

    [Fact]
    public void Colour_tags_colour_their_part_and_take_no_room()
    {
        var laid = Lay("[FF0000]红[00FF00]绿[-]红[-]白 [x]", 0, 0, Fit.Shrink);
        Assert.Equal(["红", "绿", "红", "白 [x]"], laid.Runs.Select(r => r.Text));
        Assert.Equal([Colour.Parse("FF0000"), Colour.Parse("00FF00"), Colour.Parse("FF0000"), null], laid.Runs.Select(r => r.Colour));
        // The signs are 20 wide and the tags add nothing to X.
        Assert.Equal([0, 20, 40, 60], laid.Runs.Select(r => r.Start.X));
        Assert.Equal("红绿红白 [x]", Markup.Plain("[FF0000]红[00FF00]绿[-]红[-]白 [x]"));
    }
}
