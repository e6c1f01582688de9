/*
 * Tests the picture library on a tiny content folder that each test writes for itself. Open writes
 * a palette of two colours and one file of drawings, then opens the library with a store beside
 * the content. Calling it again in the same test plays the next start of the game, because content
 * and store stay in place until Dispose. Most checks read the one pixel in the middle of a
 * picture, since the drawings fill their whole area with one colour.
 */
using Lamplight.Desktop.Pictures;
using SkiaSharp;

namespace Lamplight.Desktop.Tests.Pictures;

/// <summary>Pictures are found by name, kept for the next start, and added while the game runs.</summary>
public sealed class PictureLibraryTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees the store of another.
    /// </summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pictures");

    string Content => Path.Combine(folder.FullName, "content");
    string Store => Path.Combine(folder.FullName, "store");

    public void Dispose() => folder.Delete(recursive: true);

    PictureLibrary Open(string drawings)
    {
        Write("models/palette.txt", "red #FF0000\nblue #0000FF");
        Write("pictures/test.txt", drawings);
        return PictureLibrary.Open(Content, Store);
    }

    void Write(string file, string text)
    {
        var path = Path.Combine(Content, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>The colour in the middle of a picture, as RRGGBB.</summary>
    static string Middle(Picture picture)
    {
        // Four bytes for each pixel: at 64 x 64 the middle is (32 * 64 + 32) * 4 = 8320. The three
        // bytes from there are red, green and blue; the fourth is left out.
        var at = (picture.Height / 2 * picture.Width + picture.Width / 2) * 4;
        return Convert.ToHexString(picture.Pixels.Read().GetPixelSpan().Slice(at, 3));
    }

    /// <summary>
    /// These are 14 lines without a line break at the end. The test of mistakes counts on from
    /// there, so a line added here moves the numbers it expects.
    /// </summary>
    const string Square = """
        part square $c=red
        <rect width="64" height="64" fill="@$c"/>
        scene plain 64 64
        use square
        scene blue 64 64 as plain
        use square $c=blue
        scene dark 64 64
        use square $c=red-50
        icon 7 seven
        use square
        frame window 40 40 10 11 12 13
        <rect width="40" height="40" fill="#00FF00"/>
        frame window.hover as window
        <rect width="40" height="40" fill="#FFFFFF"/>
        """;

    [Theory]
    [InlineData("plain", "FF0000")]
    [InlineData("BLUE", "0000FF")]
    [InlineData("dark", "800000")]
    public void A_drawing_takes_its_parts_in_the_colours_it_names(string name, string colour) =>
        Assert.Equal(colour, Middle(Open(Square).Find(name)));

    [Fact]
    public void A_name_may_carry_a_folder_and_an_unknown_one_gives_a_blank()
    {
        var library = Open(Square);
        Assert.True(library.Find("Item/7").IsDrawn);
        // The folder before the slash and the case of the letters don't matter, and "seven" is a
        // second name of icon 7.
        Assert.Equal(library.Find("7"), library.Find("mat/SEVEN"));
        Assert.False(library.Find("nobody drew this").IsDrawn);
        Assert.False(library.Find(null).IsDrawn);
        Assert.False(library.Find(" ").IsDrawn);
        // Null and a blank name ask for nothing, so they are not listed as missing.
        Assert.Equal(["nobody drew this"], library.Missing);
    }

    [Fact]
    public void A_frame_keeps_its_borders_and_shows_the_states_it_has()
    {
        var library = Open(Square);
        Assert.Equal(new Borders(10, 11, 12, 13), library.Frame("window", "hover").Borders);
        Assert.Equal("FFFFFF", Middle(library.Frame("window", "hover")));
        // No pressed state is drawn, so the plain window answers. The hover state above has its
        // own fill but takes its borders from the window it is based on.
        Assert.Equal("00FF00", Middle(library.Frame("window", "pressed")));
    }

    [Fact]
    public void The_next_start_finds_the_same_pictures_and_a_changed_drawing_is_painted_anew()
    {
        Open(Square);
        Assert.Equal("0000FF", Middle(Open(Square).Find("blue")));
        Assert.Single(Directory.GetFiles(Store));
        // The line break in the pattern limits the change to the default colour of the part;
        // "$c=red-50" stays. The plain scene names no colour and so turns blue.
        Assert.Equal("0000FF", Middle(Open(Square.Replace("$c=red\n", "$c=blue\n")).Find("plain")));
    }

    [Fact]
    public void A_store_that_was_cut_off_is_painted_again()
    {
        Open(Square);
        var stored = Directory.GetFiles(Store).Single();
        // Cuts the last 100 bytes off, as a start that was interrupted while writing might leave
        // the file.
        File.WriteAllBytes(stored, File.ReadAllBytes(stored)[..^100]);
        Assert.Equal("FF0000", Middle(Open(Square).Find("plain")));
    }

    [Fact]
    public void A_mistake_is_reported_with_its_line_and_costs_only_its_own_drawing()
    {
        var library = Open(Square + "\nicon broken\nuse nothing\nicon odd\n<rect fill=\"@nocolour\"/>");
        Assert.Contains(library.Problems, p => p.StartsWith("test.txt line 15") && p.Contains("nothing"));
        Assert.Contains(library.Problems, p => p.StartsWith("test.txt line 17") && p.Contains("nocolour"));
        Assert.True(library.Find("7").IsDrawn);
    }

    [Fact]
    public void A_portrait_is_added_while_the_game_runs_and_can_be_taken_again()
    {
        var library = Open(Square);
        var first = library.Add("900", Filled(0x40));
        var before = first.Pixels.Version;
        Assert.Equal("404040", Middle(library.Find("900").At(pixels: 40)));
        library.Add("900", Filled(0x90));
        // The picture handed out before the second Add shows the new pixels, so whoever holds it
        // need not ask again. The higher version tells that they changed.
        Assert.Equal("909090", Middle(first));
        Assert.True(first.Pixels.Version > before);

        static SKBitmap Filled(byte value)
        {
            var bitmap = DrawingPainter.NewBitmap(128, 128);
            // All four bytes of a pixel get the same value, so the order of the channels has no
            // influence on the colour read back.
            bitmap.GetPixelSpan().Fill(value);
            return bitmap;
        }
    }
}
