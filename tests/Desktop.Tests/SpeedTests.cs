/*
 * Measures how long stage frames, saving and a whole program start take, and hands the figures to
 * Figures. Nothing here fails for being slow. The first two tests work on the engine directly,
 * while the last runs the built program and reads the times from its log.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Lamplight.Engine;
using Lamplight.Engine.Saving;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests;

[Trait("Category", "Speed")]
public partial class SpeedTests
{
    sealed class Mover : Script
    {
        /// <summary>
        /// Moves by the time of the frame, so the position changes in each one and no mover is
        /// idle.
        /// </summary>
        protected override void Update() => Object.Position += new Vector3(Delta, 0, 0);
    }

    [Fact]
    public void Frames_of_an_empty_and_a_full_stage()
    {
        using var stage = new Stage();
        Figures.Say("a frame of an empty stage", Figures.Measure(() => stage.Step(1 / 60f)));
        // The same stage is filled after its empty frame has been measured, so the order matters.
        // Each tenth object moves: 5000 / 10 = 500.
        for (var i = 0; i < 5000; i++)
        {
            var thing = new SceneObject("thing" + i);
            if (i % 10 == 0) thing.Add<Mover>();
        }
        Figures.Say("a frame of 5,000 objects, of which 500 move", Figures.Measure(() => stage.Step(1 / 60f)));
    }

    [Fact]
    public void Saving_many_keys()
    {
        var file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName(), "games.db");
        using (var store = new Store(file))
        {
            var round = 0;
            Figures.Say("saving 5,000 keys that have all changed", Figures.Measure(() =>
            {
                round++;
                // The round is part of the value, so each key differs from the last time: key 5 is
                // 6 in round 1 and 7 in round 2.
                for (var key = 0; key < 5000; key++) store.Set("key" + key, round + key);
                store.Flush();
            }, times: 30, warmUp: 5));
        }
        Directory.Delete(Path.GetDirectoryName(file)!, recursive: true);
    }

    /// <summary>What the program's own log says about a start, the second time, when everything is painted already.</summary>
    [Fact]
    public void The_program_starts()
    {
        var data = Directory.CreateTempSubdirectory("lamplight").FullName;
        // Both runs share one data folder, so the second finds what the first has left there.
        for (var i = 0; i < 2; i++)
            TheProgram.Run("--look", "grown", "--wait", "5", "--size", "540x960", "--to", Path.Combine(data, "home"), "--data", data);
        foreach (var line in File.ReadLines(Path.Combine(data, "log.txt")))
            if (Found().Match(line) is { Success: true } found)
                Figures.Say(found.Groups["what"].Value, double.Parse(found.Groups["value"].Value), found.Groups["unit"].Value);
        Directory.Delete(data, recursive: true);
    }

    /// <summary>Such as "12:30:01 First picture after 350 ms".</summary>
    [GeneratedRegex(@" (?<what>[A-Z][a-z ]+ (after|in use)) (?<value>\d+) (?<unit>ms|MB)$")]
    private static partial Regex Found();
}
