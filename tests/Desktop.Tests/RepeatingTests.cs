/*
 * Plays one list of taps twice, in the started program and on a stage without a window, and
 * compares the state of the game at each mark. The program writes its states to the log, from
 * which they are read back; the stage hands them to a callback. Both ways give a dictionary from
 * the name of a mark to a hash as text, so seed, language, window size and the form of the hash
 * must agree on both sides.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Lamplight.Desktop.Sound;
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Saving;

namespace Lamplight.Desktop.Tests;

/// <summary>The same seed and the same taps give the same game, whether or not somebody sees it.</summary>
public sealed partial class RepeatingTests : IDisposable
{
    /// <summary>From the agreement through the story into the bunker, and a first look at it.</summary>
    const string Taps = """
        wait 1
        tap agree
        wait 1
        mark difficulty
        tap difficulty/cards/normal
        wait .5
        tap difficulty/confirm
        wait 24
        mark home
        drag 540 1500 540 900
        tap 800 1250
        wait 5
        mark later
        """;

    readonly string folder = Directory.CreateTempSubdirectory("lamplight").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void With_and_without_a_window()
    {
        var seen = InTheWindow(seed: 7);
        Assert.Equal(["difficulty", "home", "later"], seen.Keys);
        Assert.Equal(seen, WithoutWindow(seed: 7));
        // Another seed must change the state, or the equality above would prove nothing about the
        // seed.
        Assert.NotEqual(seen["home"], WithoutWindow(seed: 8)["home"]);
    }

    Dictionary<string, string> InTheWindow(int seed)
    {
        var list = Path.Combine(folder, "taps.txt");
        File.WriteAllText(list, Taps);
        var (code, said) = TheProgram.Run("--taps", list, "--to", folder, "--data", folder, "--size", "270x480",
            "--seed", $"{seed}", "--language", "en");
        // The output of the program becomes the message of the failure, because the log alone may
        // not tell why it stopped.
        Assert.True(code == 0, said);
        // Other lines of the log don't match and are dropped. Two marks of the same name would
        // make ToDictionary throw.
        return File.ReadLines(Path.Combine(folder, "log.txt")).Select(line => StateLine().Match(line)).Where(found => found.Success)
            .ToDictionary(found => found.Groups[1].Value, found => found.Groups[2].Value);
    }

    static Dictionary<string, string> WithoutWindow(int seed)
    {
        var states = new Dictionary<string, string>();
        using var stage = Session.SetStage(new Options { Seed = seed, Language = "en" }, new Store(), new SoundLibrary(ContentFolder.File("sounds")));
        // The same size as --size in the other run, set before the first scene is loaded.
        stage.Screen.Window = new Vector2(270, 480);
        stage.Scenes.Load(Session.FirstScene);
        new TapPlayer(stage, stage.Step, name => states[name] = $"{stage.StateHash():x16}").Play(TapList.Read("taps", Taps.Split('\n')));
        return states;
    }

    [GeneratedRegex(@"State at (\w+): (\w+)$")]
    private static partial Regex StateLine();
}
