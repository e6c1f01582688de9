/*
 * Small model texts are written to a temporary folder, loaded by ModelText and turned into faces
 * by ShapeBuilder, whose colours, bounds, movers and faults are then compared with values worked
 * out by hand. Further tests read effects, both the game's own and a faulty text, and go through
 * the poses over time.
 */
using System.Numerics;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Desktop.World.Models;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop.Tests.World;

public sealed class ModelTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("lamplight");

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>
    /// Writes over both files, so a second call in a test replaces the models of the first. Faults
    /// found while loading fail the test at once.
    /// </summary>
    ModelText Text(string models)
    {
        File.WriteAllText(Path.Combine(folder.FullName, "palette.txt"), "red #800000\nblue #000080\ngrey #808080\n");
        File.WriteAllText(Path.Combine(folder.FullName, "things.txt"), models);
        return ModelText.Load(folder.FullName, Assert.Fail);
    }

    [Theory]
    [InlineData("box 0 0 0 1 1 1 green", "things.txt line 2: no colour \"green\" in the palette")]
    [InlineData("box 0 0 0 1 1", "things.txt line 2: too few numbers")]
    [InlineData("box 0 0 0 1 1 1", "things.txt line 2: the colour is missing")]
    [InlineData("box 0 0 x 1 1 1 red", "things.txt line 2: \"x\" is no number")]
    [InlineData("bowl 0 0 0 1 red", "things.txt line 2: no part is called \"bowl\"")]
    [InlineData("box 0 0 0 1 1 1 red t=fur", "things.txt line 2: no pattern \"fur\"")]
    [InlineData("use table 0 0 0", "things.txt line 2: no model \"table\"")]
    public void A_mistake_is_named_with_its_place(string line, string fault) =>
        Assert.Equal(fault, Assert.Throws<FormatException>(() => ShapeBuilder.Build(Text("model thing\n" + line), "thing")).Message);

    /// <summary>
    /// The number after the minus darkens in percent: half of 0x80 is 0x40. Darkening in both
    /// places adds up, 20 + 30 = 50; one after the other would leave 56 percent, outside the
    /// tolerance.
    /// </summary>
    [Theory]
    [InlineData("$c=blue", "$c", 0x80)]
    [InlineData("$c=blue", "$c-50", 0x40)]
    [InlineData("$c=blue-20", "$c-30", 0x40)]
    [InlineData("", "$c", 0x80)]
    public void A_slot_takes_the_colour_it_is_given(string given, string wanted, int blue)
    {
        var text = Text($"model lid\nbox 0 0 0 1 1 1 {wanted}\nmodel pot\nuse lid 0 0 0 {given}");
        Assert.All(ShapeBuilder.Build(text, "pot").Faces, face => Assert.Equal(blue / 255f, face.Colour.Z, .01f));
    }

    [Fact]
    public void Parts_stand_where_their_lines_say()
    {
        var text = Text("""
            model post
            box 0 0 0 .2 2 .2 red b=0
            model fence
            use post 1 0 0 n=3 dx=2
            cyl 0 1 0 .1 6 red ax=x
            """);
        var (low, high) = ShapeBuilder.Build(text, "fence").Bounds();
        // The posts stand at 1, 3 and 5 and are .2 wide, so the last ends at 5.1. The rail is 6
        // long round 0 and begins at -3. A box stands on its given height, so the top is at 2.
        Assert.Equal((-3f, 0f, 5.1f, 2f), (low.X, low.Y, high.X, high.Y));
    }

    [Fact]
    public void Solids_face_outwards_also_when_seen_from_afar()
    {
        var text = Text("""
            model all
            box 0 0 0 1 1 1 red
            cyl 0 0 0 .1 1 red ax=z
            cyl 0 0 0 .5 1 red r2=0
            ball 0 -.5 0 .5 red
            ext 0 0 0 1 red -.5,-.5 .5,-.5 .5,.5 0,0 -.5,.5
            wedge 0 0 0 1 1 1 red
            """);
        foreach (var face in ShapeBuilder.Build(text, "all").Faces)
            foreach (var corners in (Vector3[][])[face.Corners, face.CornersWithout(1)])
            {
                if (corners.Length == 0) continue;
                // The order of the corners decides which side is the front; their cross product
                // must point the same way as the normals.
                var facing = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
                var normal = face.Normals.Aggregate((a, b) => a + b);
                Assert.True(Vector3.Dot(facing, normal) > 0, $"part {face.Part}");
            }
    }

    [Fact]
    public void A_belt_runs_and_a_fan_turns_each_round_its_own_middle()
    {
        var shape = ShapeBuilder.Build(Text("""
            model fan
            node blade 0 1 0 spin=90
            box 1 1 0 .1 .1 .1 red
            model works
            use fan 0 0 0 n=2 dx=5
            node belt 0 0 0 run=2 axis=x time=4
            box 0 0 0 1 1 1 red
            """), "works");
        // Two fans and the belt; each copy of a model brings its own mover.
        Assert.Equal(3, shape.Movers.Count);
        // The second fan's hub is at (5, 1, 0). After 1 s at 90 degrees a second, a point to its
        // right has come round to below it.
        var tip = Vector3.Transform(new Vector3(6, 1, 0), shape.Movers[1].At(1));
        Assert.Equal(0, Vector3.Distance(tip, new Vector3(5, 0, 0)), .01f);
        // The belt moves 2 in 4 s and then begins again: 1 after 2 s, and .5 after 5 s, which is 1
        // s into the second round. M41 is the shift along x.
        Assert.Equal((1f, .5f), (shape.Movers[2].At(2).M41, shape.Movers[2].At(5).M41));
    }

    [Fact]
    public void What_the_game_puts_in_a_hand_replaces_the_usual_tool()
    {
        var text = Text("""
            model body
            node body 0 .4 0
            box 0 .4 0 .4 .4 .4 red
            node armR .25 .82 0
            box .3 .5 0 .1 .3 .1 red
            model hammer
            node armR .25 .82 0
            box .3 .4 -.3 .1 .1 .6 blue
            model gun
            box .3 .1 0 .1 .4 .1 grey
            model smith
            use body 0 0 0
            use hammer 0 0 0
            """);
        Assert.Equal(["red", "red", "blue"], Parts(""));
        Assert.Equal(["red", "red", "grey"], Parts("gun"));

        // One colour per part, in the order of the faces. Grey is asked for first, since it has
        // red in it as well.
        string[] Parts(string held) => [.. ShapeBuilder.BuildPerson(text, "smith", held, "").Faces.GroupBy(face => face.Part)
            .Select(part => part.First().Colour).Select(colour => colour.Y > 0 ? "grey" : colour.X > 0 ? "red" : "blue")];
    }

    [Fact]
    public void Every_effect_of_the_game_can_be_read()
    {
        var palette = Palette.Load(ContentFolder.File("models", "palette.txt"));
        var effects = EffectRecipe.Load(ContentFolder.File("effects"), palette, Assert.Fail);
        // One known name must be there, as a check of all effects would also pass with none
        // loaded.
        Assert.Contains("fx_hitStone", effects.Keys);
        Assert.All(effects.Values, effect => Assert.NotEmpty(effect.Particles));
    }

    [Fact]
    public void A_line_written_wrongly_is_named_and_the_rest_stays()
    {
        var faults = new List<string>();
        var file = Path.Combine(folder.FullName, "a.txt");
        var palette = Text("").Palette;
        File.WriteAllText(file, "model stone\next 0 0 0 1 red 0,zero 1,1\nbox 0 0 0 1 1 1 red");
        // The outline with "zero" is dropped and reported, and the box below it stays.
        Assert.Single(ModelText.Load(folder.FullName, faults.Add)["stone"]);
        File.WriteAllText(file, "effect\neffect smoke\nnonsense n=3\ncloud n=3 colour=red\ncloud colour=green");
        Assert.Single(EffectRecipe.Load(folder.FullName, palette, faults.Add)["smoke"].Particles);
        Assert.Equal(["a.txt line 2", "a.txt line 1", "a.txt line 3", "a.txt line 5"],
            faults.Where(fault => fault.StartsWith("a.txt")).Select(fault => fault[..fault.IndexOf(':')]));
    }

    [Fact]
    public void Every_pose_keeps_the_body_together()
    {
        foreach (var name in Poses.Names)
            for (var time = 0f; time < 4; time += .1f)
            {
                // Each pose is looked at every tenth of a second for 4 s; the message names pose
                // and time, as the first one out of bounds ends the test.
                var pose = Poses.At(name, time);
                Assert.True(pose.Shift.Length() < 1, $"{name} at {time} is off its place");
                Assert.True(MathF.Abs(pose.Head.X) < 1, $"{name} at {time} breaks its neck");
            }
    }
}
