/*
 * Bakes the light of one small room and checks what comes out: shadows, the cache on disk and the
 * mesh. The constructor writes the room as model text into a temporary folder and makes a BakePlan
 * of it, from which each test bakes or builds for itself.
 */
using System.Numerics;
using Lamplight.Desktop.World.Baking;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.Tests.World;

public sealed class BakingTests : IDisposable
{
    /// <summary>
    /// A floor with its top at height 0, a table plate at height 1 to the left, a lamp at 2.5 over
    /// the middle and a crate standing on the floor.
    /// </summary>
    const string Room = """
        model room
        box 0 -.2 2 4 .2 4 white b=0
        box -1 1 2 1 .1 1 white b=0
        lamp 0 2.5 2 white 5
        box 1.5 0 2 .5 .5 .5 white b=0
        """;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("lamplight");
    readonly BakePlan plan;

    public BakingTests()
    {
        File.WriteAllText(Path.Combine(folder.FullName, "palette.txt"), "white #D0D0D0\n");
        File.WriteAllText(Path.Combine(folder.FullName, "room.txt"), Room);
        plan = new BakePlan(ShapeBuilder.Build(ModelText.Load(folder.FullName, Assert.Fail), "room"));
    }

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>Lamp light and openness on the upward face of a part, at a place from 0 to 1 across and along.</summary>
    (int Lamp, int Open) Light(BakedLight light, int part, Vector2 at)
    {
        // Faces and patches share their index, so the face found here leads to its place in the
        // light picture.
        var index = plan.Shape.Faces.FindIndex(face => face.Part == part && face.Normals[0].Y > .9f);
        var patch = plan.Patches[index];
        // Looks for the texel whose point lies nearest in X and Z, in the room's own measures. The
        // division by width or height less 1 puts the outer texels right on the edges.
        var nearest = Enumerable.Range(0, patch.Width * patch.Height).MinBy(texel =>
        {
            var (x, y) = (texel % patch.Width, texel / patch.Width);
            var point = patch.Sample(x / (patch.Width - 1f), y / (patch.Height - 1f)).Point;
            return Vector2.Distance(new Vector2(point.X, point.Z), at);
        });
        // Four bytes a pixel: the first is lamp light, the last openness. In a patch 5 wide, texel
        // 13 is row 2, column 3.
        var pixel = ((patch.Top + nearest / patch.Width) * light.Width + patch.Left + nearest % patch.Width) * 4;
        return (light.Pixels[pixel], light.Pixels[pixel + 3]);
    }

    [Fact]
    public void A_lamp_lights_the_floor_and_a_table_throws_a_shadow()
    {
        var light = Baker.Bake(plan);
        // The line from the lamp to -1.3 on the floor passes height 1 at -1.3 * 1.5 / 2.5 = -.78,
        // within the plate that reaches from -1.5 to -.5. Nothing stands between the lamp and .3.
        var (under, open) = (Light(light, 0, new(-1.3f, 2)), Light(light, 0, new(.3f, 2)));
        Assert.True(open.Lamp > under.Lamp * 1.8f, $"{open.Lamp} beside the table, {under.Lamp} below it");
        Assert.True(open.Open > under.Open);

        Span<Vector3> air = stackalloc Vector3[6];
        light.Air.At(0, 2, air);
        Assert.True(air[2].X > air[3].X * 1.5f, "light comes from above");
    }

    [Fact]
    public void Light_is_kept_for_the_next_start_and_made_again_when_its_file_is_damaged()
    {
        var cache = new BakeCache(Path.Combine(folder.FullName, "light"));
        Assert.Null(cache.Find(plan));
        var light = Baker.Bake(plan);
        cache.Keep(plan, light);
        Assert.Equal(light.Pixels, cache.Find(plan)!.Pixels);

        var file = Assert.Single(Directory.GetFiles(Path.Combine(folder.FullName, "light")));
        // A file cut short and an empty one must both count as not found, so that the light is
        // baked again instead of the start failing.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..200]);
        Assert.Null(cache.Find(plan));
        File.WriteAllText(file, "");
        Assert.Null(cache.Find(plan));

        var old = file + ".old";
        File.WriteAllText(old, "light of a model that is no longer written so");
        File.SetLastWriteTimeUtc(old, DateTime.UtcNow.AddDays(-100));
        // Keeping also tidies up: the file untouched for 100 days goes, and the damaged one is
        // written anew.
        cache.Keep(plan, light);
        Assert.Equal([file], Directory.GetFiles(Path.Combine(folder.FullName, "light")));
    }

    [Fact]
    public void The_shades_of_a_person_are_worked_out_once_for_all_starts()
    {
        var made = 0;
        // The count is part of each number, so shades made a second time would differ: with made =
        // 1, corner 3 of face 2 gets 1 + 2 + .375.
        float[][] Make(ModelShape person) => [.. person.Faces.Select((face, i) => face.Corners.Select((_, corner) => made + i + corner / 8f).ToArray())];
        // A new cache each time, so only the folder can carry the shades over.
        float[][] AtNextStart() => new BakeCache(folder.FullName).ShadesOf(plan.Shape, person =>
        {
            made++;
            return Make(person);
        });
        Assert.Equal(AtNextStart(), AtNextStart());
        Assert.Equal(1, made);
    }

    [Fact]
    public void What_nobody_can_see_is_left_out()
    {
        var piece = Assert.Single(MeshBuilder.Build(plan, Baker.Bake(plan), MeshBuilder.FineBevel));
        // Of three boxes the rears come last, and the bottom of the crate on the floor is missing.
        Assert.Equal(3 * 6 - 1, piece.Indices.Length / 6);
        Assert.Equal(3, (piece.Indices.Length - piece.MoverStarts[^1]) / 6);
    }
}
