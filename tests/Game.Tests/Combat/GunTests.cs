/*
 * Checks guns and effects as they are built from their prefabs. Tests about a prefab alone use a
 * bare Stage; the one about surfaces needs the monster table and so a whole Play. Nothing moves by
 * itself: a test sets a pose or starts a sound, steps the stage where time matters, and then
 * compares positions or matrices in world space.
 */
namespace Lamplight.Game.Tests.Combat;

public class GunTests
{
    const int Kinds = 20;

    [Fact]
    public void Whatever_recoils_jumps_at_each_shot_and_comes_home()
    {
        using var stage = new Stage();
        var parts = Enumerable.Range(0, Kinds).SelectMany(kind => stage.Resources.Make($"Prefabs/Gun/{kind}")!.All<Recoil>()).ToList();
        // One short step comes first, so home is the pose the parts hold once the scene has run.
        stage.Step(.01f);
        var home = parts.ConvertAll(part => part.Object.WorldMatrix);
        for (var shot = 0; shot < 2; shot++)
        {
            foreach (var part in parts) part.fireAudio.Play();
            stage.Step(.05f);
            Assert.All(parts.Zip(home), pair => Assert.NotEqual(pair.Second, pair.First.Object.WorldMatrix));
            // Thirty steps of .05 make 1.5 seconds for the way back. The matrices must then match
            // without tolerance, so the second shot starts from the same pose and drift would
            // show.
            for (var i = 0; i < 30; i++) stage.Step(.05f);
            Assert.All(parts.Zip(home), pair => Assert.Equal(pair.Second, pair.First.Object.WorldMatrix));
        }
    }

    /// <summary>The twin cannon tilts round z, the others that aim round x.</summary>
    [Theory, InlineData(0, 1, 0), InlineData(4, 1, 0), InlineData(1, 0, 1)]
    public void A_gun_looks_at_the_enemy_and_its_barrel_sinks_when_it_is_tilted(int kind, int roundX, int roundZ)
    {
        using var stage = new Stage();
        var gun = stage.Resources.Make($"Prefabs/Gun/{kind}")!;
        SceneObject Part(string name) => gun.FindBelow(part => part.Name == name)!;
        var level = Part("mizzleT").WorldPosition;
        Assert.True(level.X > 1 && MathF.Abs(level.Z) < .1f);
        Assert.True(Part("gunBase").Forward.X > .99f);
        // Case (1, 0, 1) gives the angles (0, 0, 10), the other two give (10, 0, 0). A tilt round
        // the wrong axis would not sink the muzzle by more than .1.
        Part("gunBarrelT").Angles = new Vector3(10 * roundX, 0, 10 * roundZ);
        Assert.True(Part("mizzleT").WorldPosition.Y < level.Y - .1f);
    }

    [Theory, InlineData("Shot/needle", 4), InlineData("Monster/monContral0Vfx", 8)]
    public void Lines_of_light_reach_their_goal(string path, int lines)
    {
        using var stage = new Stage();
        var goal = new Vector3(3, 1, 2);
        var count = 0;
        foreach (var line in stage.Resources.Make("Prefabs/" + path)!.All<LineFxUnit>())
        {
            line.Object.Active = true;
            line.Object.LookAt(goal);
            line.FlashData(goal);
            // The points are local to the line's object, which was turned to the goal just before,
            // so the last one is converted before the distance is taken.
            Assert.True(Vector3.Distance(line.Object.ToWorld(line.lineRender.points[^1]), goal) < .01f);
            count++;
        }
        // Without this count a prefab that has no lines would pass, as the loop would check
        // nothing.
        Assert.Equal(lines, count);
    }

    [Fact]
    public void What_was_struck_decides_about_the_answer()
    {
        using var play = Play.Ready();
        var earth = new SceneObject("earth", stage: play.Stage);
        Assert.Equal([Surface.earth, Surface.flesh, Surface.armour, Surface.shield],
            new[] { earth, Monster(500), Monster(504), Monster(514) }.Select(Surfaces.Of));

        SceneObject Monster(int id) => MyTool.InsNewActor(play.Game.monsterDefData[id].Clone())!;
    }
}
