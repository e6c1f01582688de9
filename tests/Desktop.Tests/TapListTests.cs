/*
 * Checks the reader of tap lists and the lists kept in tests/Taps. One test really plays each list
 * with the program, which takes long; another only compares the names it taps with those in the
 * layouts. The rest feed TapList single lines and look at the deeds or the faults that come out.
 */
using System.Text.RegularExpressions;
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop.Tests;

public partial class TapListTests
{
    static string Root => Path.GetFullPath(Path.Combine(ContentFolder.Root, ".."));

    /// <summary>
    /// Only file names, so that each list becomes a test case of its own with a short name.
    /// </summary>
    public static TheoryData<string> Kept => [.. Directory.GetFiles(Path.Combine(Root, "tests/Taps")).Select(Path.GetFileName).OfType<string>()];

    /// <summary>As its first lines say that it is played.</summary>
    [Theory, MemberData(nameof(Kept))]
    [Trait("Category", "Balance")]
    public void A_kept_list_comes_to_its_end(string list)
    {
        var folder = Directory.CreateTempSubdirectory("lamplight").FullName;
        // All commands of a list share one folder, so what one run saves is there for the next.
        foreach (var line in File.ReadLines(Path.Combine(Root, "tests/Taps", list)).Where(line => line.StartsWith("//   ./play ")))
        {
            // The first two words, "//" and "./play", are skipped. The outputs "pictures" and
            // "saves" go to the temporary folder, and paths under tests/ are made absolute, so
            // they don't depend on the working directory.
            var (code, said) = TheProgram.Run([.. Word().Matches(line).Skip(2).Select(word => word.Value.Trim('"')).Select(word => word switch
            {
                "pictures" or "saves" => Path.Combine(folder, word),
                _ => word.StartsWith("tests/") ? Path.Combine(Root, word) : word,
            })]);
            Assert.True(code == 0, $"{line}: {said}");
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The quoted form has to come first, or a quoted name would be torn at its first space.
    /// </summary>
    [GeneratedRegex("\"[^\"]+\"|[^ ]+")]
    private static partial Regex Word();

    /// <summary>Hardly anybody plays the kept lists to their end; whoever renames a button learns here that one of them taps it.</summary>
    [Fact]
    public void Kept_lists_tap_what_stands_in_some_layout()
    {
        // A name counts if a layout file is called so or if it stands in a name attribute within
        // one.
        var named = LayoutFiles.All.Select(file => file.Name).ToHashSet();
        foreach (var layout in LayoutFiles.All)
        {
            using var text = layout.Open();
            named.UnionWith(Name().Matches(text.ReadToEnd()).Select(match => match.Groups[1].Value));
        }
        var lists = Directory.GetFiles(Path.Combine(Root, "tests/Taps"));
        Assert.NotEmpty(lists);
        // A path such as "view/the list" is looked up part by part; whether one part lies within
        // the other isn't asked. Deeds that give a point have no name to find.
        Assert.Empty(from deed in lists.SelectMany(TapList.Read)
            where deed.Name is "tap" or "rest" or "until" && !deed.HasPoint
            from part in deed.Text.Split('/')
            where !named.Contains(part)
            select $"{deed.Place}: nothing is called {part}");
    }

    [GeneratedRegex("name=\"([^\"]+)\"")]
    private static partial Regex Name();

    [Fact]
    public void A_list_is_read_with_names_in_quotes_and_remarks()
    {
        var deeds = TapList.Read("a.txt", ["// first", "", "tap \"view/the list\"", "  drag 1 2 3.5 4", "until Panel"]).ToList();
        Assert.Equal(["tap", "drag", "until"], deeds.Select(deed => deed.Name));
        Assert.Equal("view/the list", deeds[0].Text);
        // Numbers count from 0: the third is 3.5, and the fifth is missing, so the given .3 takes
        // its place.
        Assert.Equal((3.5f, .3f), (deeds[1].Number(2), deeds[1].Number(4, .3f)));
        Assert.Equal((false, true), (deeds[0].HasPoint, deeds[1].HasPoint));
    }

    [Theory]
    [InlineData("jump 3", "a.txt line 1: \"jump\"")]
    [InlineData("wait soon", "a.txt line 1: \"wait\" needs a number")]
    public void A_mistake_names_its_line(string line, string start)
    {
        // "jump" is refused while reading, "soon" only when its number is asked for, so both steps
        // stand within the same check.
        var problem = Assert.Throws<FormatException>(() => TapList.Read("a.txt", [line]).Single().Number(0));
        Assert.StartsWith(start, problem.Message);
    }
}
