using System.Numerics;
using System.Text.RegularExpressions;
using Lamplight.Engine;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests;

[Trait("Category", "Speed")]
public partial class SpeedTests
{
    sealed class Mover : Script
    {
        protected override void Update() => Object.Position += new Vector3(Delta, 0, 0);
    }

    [Fact]
    public void Frames_of_an_empty_and_a_full_stage()
    {
        using var stage = new Stage();
        Figures.Say("a frame of an empty stage", Figures.Measure(() => stage.Step(1 / 60f)));
        for (var i = 0; i < 5000; i++)
        {
            var thing = new SceneObject("thing" + i);
            if (i % 10 == 0) thing.Add<Mover>();
        }
        Figures.Say("a frame of 5,000 objects, of which 500 move", Figures.Measure(() => stage.Step(1 / 60f)));
    }

    /// <summary>What the program's own log says about its start, the second time, when everything is painted already.</summary>
    [Fact]
    public void The_program_starts()
    {
        var data = Directory.CreateTempSubdirectory("lamplight").FullName;
        var taps = Path.Combine(data, "taps.txt");
        File.WriteAllText(taps, "wait 1\nmark start");
        for (var i = 0; i < 2; i++) TheProgram.Run("--taps", taps, "--to", data, "--data", data);
        foreach (var line in File.ReadLines(Path.Combine(data, "log.txt")))
            if (Found().Match(line) is { Success: true } found)
                Figures.Say(found.Groups["what"].Value, double.Parse(found.Groups["value"].Value), found.Groups["unit"].Value);
        Directory.Delete(data, recursive: true);
    }

    /// <summary>Such as "12:30:01 First picture after 350 ms".</summary>
    [GeneratedRegex(@" (?<what>[A-Z][a-z ]+ (after|in use)) (?<value>\d+) (?<unit>ms|MB)$")]
    private static partial Regex Found();
}
