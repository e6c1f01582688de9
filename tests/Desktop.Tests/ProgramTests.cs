/*
 * Starts the program with command-line words and judges it by what a player would notice: its exit
 * code, what it says, and the files it leaves. Each test has a temporary folder, which Run hands
 * over as the data folder. Tests that need other data, another PATH or no display call TheProgram
 * directly. One test starts nothing and asks Installation about lost files instead.
 */
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;
using SkiaSharp;

namespace Lamplight.Desktop.Tests;

/// <summary>The program as it is started, in a folder of its own.</summary>
public sealed class ProgramTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lamplight").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Taps_are_played_and_marks_become_pictures()
    {
        var taps = Path.Combine(folder, "taps.txt");
        File.WriteAllText(taps, "wait .5\nmark first\ntap 500 500\nuntil nowhere .2");
        var (code, said) = Run("--taps", taps, "--to", folder, "--size", "270x480", "--seed", "3");
        Assert.Equal(1, code);
        Assert.Contains("taps.txt line 4: \"nowhere\" was not shown", said);
        // The assistant looks over the agreement, whose orange button lies on it.
        using var picture = SKBitmap.Decode(Path.Combine(folder, "first.png"));
        Assert.True(picture.GetPixel(111, 64) is { Red: > 240, Blue: > 240 });
        Assert.True(picture.GetPixel(155, 388) is { Red: > 200, Blue: < 90 });
        Assert.True(File.Exists(Path.Combine(folder, "log.txt")));
    }

    [Fact]
    public void Two_games_never_write_the_same_saves()
    {
        using var first = PlayerFolder.Open(folder);
        Assert.Contains("already running", Run("--look", "p.900").Said);
        // The second game, started with --look, leaves no log in the folder that the first one
        // holds. A start with nothing but --data does write the reason there, as the test of the
        // box shows.
        Assert.False(File.Exists(Path.Combine(folder, "log.txt")));
    }

    [Fact]
    public void Files_that_got_lost_since_the_game_was_built_are_named()
    {
        foreach (var file in Directory.GetFiles(ContentFolder.Root, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(ContentFolder.Root, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // The copies don't have the contents of the real files and still count as present: a
            // file must exist and not be empty.
            File.WriteAllText(copy, "whole");
        }
        Assert.Empty(Installation.FindMissing(folder));
        File.Delete(Path.Combine(folder, "scenes", "game.xml"));
        File.WriteAllText(Path.Combine(folder, "sounds", "guns.txt"), "");
        Assert.Equal(["scenes/game.xml", "sounds/guns.txt"], Installation.FindMissing(folder).Order());
        // With a file that the build did not know, nothing is reported any more, although game.xml
        // is still gone and guns.txt still empty.
        File.WriteAllText(Path.Combine(folder, "scenes", "renamed.xml"), "whole");
        Assert.Empty(Installation.FindMissing(folder));
    }

    /// <summary>A box stands in for the desktop's own; whoever double-clicks sees nothing else.</summary>
    [Fact]
    public void A_player_without_a_terminal_reads_in_a_box_and_in_the_log_why_nothing_opens()
    {
        if (OperatingSystem.IsWindows()) return; // there the system's own box would wait for somebody
        var shown = Path.Combine(folder, "shown");
        var box = Path.Combine(folder, "zenity");
        // The text goes to a second file that is then renamed, so "shown" appears with its whole
        // contents and the test can't read half a message.
        File.WriteAllText(box, $"#!/bin/sh\necho \"$@\" > '{shown}.part'\nmv '{shown}.part' '{shown}'\n");
        File.SetUnixFileMode(box, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        using var first = PlayerFolder.Open(folder);
        // The test's folder comes first in PATH, so its zenity is found before an installed one.
        // The other two folders are there for the mv in the script.
        var (code, _) = TheProgram.RunWith("PATH", folder + ":/usr/bin:/bin", "--data", folder);
        Assert.Equal(1, code);
        // The box may still be writing when the program has ended, hence the wait of up to ten
        // seconds.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(shown), 10_000));
        Assert.Contains("already running", File.ReadAllText(shown));
        Assert.Contains("already running", File.ReadAllText(Path.Combine(folder, "log.txt")));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_named()
    {
        var file = Path.Combine(folder, "file");
        File.WriteAllText(file, "no folder");
        // Calls TheProgram itself, because Run would add a second --data. The path is that of a
        // file, so no folder can be made there.
        var (code, said) = TheProgram.Run("--look", "p.900", "--data", file);
        Assert.Equal(1, code);
        Assert.Contains($"can't keep saved games in {file}", said);
    }

    [Fact]
    public void Without_a_display_it_says_what_it_needs()
    {
        var (code, said) = TheProgram.RunWithoutDisplay("--data", folder);
        Assert.Equal(1, code);
        Assert.Contains("needs a display", said);
        Assert.Single(said.Trim().Split('\n'));
    }

    [Theory]
    [InlineData("--size", "big")]
    [InlineData("--jump", "3")]
    [InlineData("--look", "no such thing")]
    public void What_it_doesnt_understand_it_says_in_one_sentence(string name, string value)
    {
        var (code, said) = Run(name, value);
        Assert.Equal(1, code);
        Assert.Contains(value, said);
        // Lines of a .NET stack trace begin like this; the player is to get a sentence instead.
        Assert.DoesNotContain("   at ", said);
    }

    (int Code, string Said) Run(params string[] words) => TheProgram.Run([.. words, "--data", folder]);
}
