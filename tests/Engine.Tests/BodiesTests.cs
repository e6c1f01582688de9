/*
 * Tests falling, resting, touching and searching for bodies on a stage without any graphics. The
 * objects are made without naming a stage, so each test creates its Stage first and they end up on
 * that one.
 */
using System.Numerics;
using Lamplight.Engine.Bodies;

namespace Lamplight.Engine.Tests;

public class BodiesTests
{
    static T Put<T>(string name, Vector3 at, int layer = 0) where T : Script, new() =>
        new SceneObject(name) { Position = at, Layer = layer }.Add<T>();

    /// <summary>
    /// The box is 1 high with its middle at -.5, so its upper face lies at height 0.
    /// </summary>
    static void Ground() => Put<BoxCollider>("ground", new(0, -.5f, 0), 1).size = new(200, 1, 20);

    [Fact]
    public void A_thrown_body_lands_where_its_arc_says()
    {
        using var stage = new Stage();
        var shell = Put<Body>("shell", new(0, 50, 0));
        shell.Velocity = new(10, 8, 0);
        stage.Run(2);
        // Start plus velocity times time, less half of 9.81 times the time squared: 50 + 8 * 2 -
        // 19.62 = 46.38 up and 20 along. The shell has no collider, so nothing can stop it.
        var expected = new Vector3(20, 50 + 16 - 9.81f * 2, 0);
        Assert.True((shell.Position - expected).Length() < .05f, $"{shell.Position} is not {expected}");
    }

    [Fact]
    public void Boulders_rest_on_each_other_and_on_the_ground()
    {
        using var stage = new Stage();
        Ground();
        var boulders = Enumerable.Range(0, 3).Select(i =>
        {
            var thing = new SceneObject("boulder") { Position = new(0, 2 + 3 * i, 0), Layer = 20 };
            thing.Add<SphereCollider>().radius = 1;
            return thing.Add<Body>();
        }).ToArray();
        stage.Run(6);
        // With radius 1 the lowest boulder rests with its middle at 1. The others start at 5 and 8
        // and may roll off, so they only have to end between the ground and 6.
        Assert.InRange(boulders[0].Position.Y, .9f, 1.1f);
        Assert.All(boulders, boulder => Assert.InRange(boulder.Position.Y, .9f, 6));
    }

    /// <summary>
    /// Writes down each touch in order, + for a beginning and - for an end.
    /// </summary>
    sealed class Ear : Script, ITouched
    {
        public List<string> heard = [];
        public void TouchBegins(Collider other) => heard.Add("+" + other.Name);
        public void TouchEnds(Collider other) => heard.Add("-" + other.Name);
    }

    [Fact]
    public void Triggers_report_who_comes_and_who_goes()
    {
        using var stage = new Stage();
        stage.Bodies.Ignore(3, 10);
        var door = new SceneObject("door");
        door.Add<BoxCollider>().isTrigger = true;
        var ear = door.Add<Ear>();
        var guest = Put<SphereCollider>("guest", new(5, 0, 0), 10);
        var ghost = Put<SphereCollider>("ghost", new(0, 0, 0), 3);
        // The layer changes after the collider has been added and must count by the next step. The
        // ghost stands in the doorway, and only the ignored pair 3 and 10 keeps it from being
        // heard.
        door.Layer = 10;
        stage.Step(.1f);
        Assert.Empty(ear.heard);
        guest.Position = new(.5f, 0, 0);
        stage.Step(.1f);
        // A second step with the guest still inside must not report him again.
        stage.Step(.1f);
        guest.Position = new(5, 0, 0);
        stage.Step(.1f);
        Assert.Equal(["+guest", "-guest"], ear.heard);

        guest.Position = default;
        stage.Step(.1f);
        door.Get<BoxCollider>()!.Enabled = false;
        stage.Step(.1f);
        door.Get<BoxCollider>()!.Enabled = true;
        stage.Step(.1f);
        // Three arrivals in all: the first visit, the return to the middle, and the door's
        // collider being switched on again around him. Hence 3 - 1 = 2.
        Assert.Equal(2, ear.heard.Count(line => line == "+guest") - 1);
        Assert.True(ghost.Exists());
    }

    [Fact]
    public void Rays_answer_nearest_first_and_like_overlaps_by_layer()
    {
        using var stage = new Stage();
        var near = Put<BoxCollider>("near", new(0, 0, 5), 10);
        var far = Put<SphereCollider>("far", new(0, 0, 9), 11);
        near.Object.Angles = new(0, 45, 0);
        Assert.Equal("near", stage.Bodies.Ray(default, Vector3.UnitZ)?.Object.Name);
        // Turned by 45 degrees, the box points an edge at the ray. Half the diagonal of a unit
        // square is about .707, so the hit comes at 4.293 and not at 4.5.
        Assert.Equal(5 - MathF.Sqrt(.5f), stage.Bodies.Ray(default, Vector3.UnitZ)!.Value.Distance, .01f);
        Assert.Equal("far", stage.Bodies.Ray(default, Vector3.UnitZ, layers: LayerMask.Of(11))?.Object.Name);
        Assert.Equal(["near", "far"], stage.Bodies.RayAll(default, Vector3.UnitZ).Select(hit => hit.Object.Name));
        Assert.Equal([far], Around(new(0, 0, 10), LayerMask.All));
        // No step follows, so the search has to go by the new layer at once.
        far.Object.Layer = 13;
        Assert.Empty(Around(new(0, 0, 10), LayerMask.Of(11)));

        List<Collider> Around(Vector3 middle, int layers)
        {
            var found = new List<Collider>();
            stage.Bodies.InBall(middle, 2, layers, found);
            return found;
        }
    }
}
