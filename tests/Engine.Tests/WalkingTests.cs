/*
 * Sends walkers over floors and checks the way they take. Put, Floor and Send build a small world:
 * walk areas as floors, obstacles as walls, links as ladders between heights, and a walker with a
 * goal. The stage then runs, and the tests look at where the walker is, at the points its way
 * passes, or at whether it is stuck.
 */
using System.Numerics;
using Lamplight.Engine.Walking;

namespace Lamplight.Engine.Tests;

public class WalkingTests
{
    static SceneObject Put(string name, Vector3 at) => new(name) { Position = at };

    /// <summary>
    /// The floor lies around X 0 and Z 0, so a width of 40 reaches from -20 to 20, and its depth of
    /// 6 from -3 to 3.
    /// </summary>
    static void Floor(float y, float width = 40) => Put("floor", new(0, y, 0)).Add<WalkArea>().size = new(width, 6);

    static Walker Send(Vector3 from, Vector3 to)
    {
        var walker = Put("walker", from).Add<Walker>();
        walker.maxSpeed = 4;
        walker.Destination = to;
        return walker;
    }

    [Fact]
    public void A_walker_goes_round_a_wall_that_appears_on_its_way()
    {
        using var stage = new Stage();
        Floor(0);
        var walker = Send(new(-8, 0, 0), new(8, 0, 0));
        stage.Run(1);
        // It covers Z from -3 to 1 and leaves a gap from 1 to 3. After one second at a speed of 4
        // at most, the walker is still on the near side.
        var wall = Put("wall", new(0, 0, -1)).Add<WalkObstacle>();
        wall.size = new(1, 4);
        var reached = 0;
        walker.Reached += () => reached++;
        var inWall = false;
        for (var i = 0; i < 300; i++)
        {
            stage.Step(1 / 30f);
            inWall |= MathF.Abs(walker.Position.X) < .4f && walker.Position.Z < .9f;
        }
        Assert.False(inWall);
        Assert.True((walker.Position - new Vector3(8, 0, 0)).Length() < .1f);
        Assert.True(reached > 3, "who stands at the goal reports it again and again");
    }

    [Fact]
    public void Ladders_join_floors_and_goals_outside_end_at_the_edge()
    {
        using var stage = new Stage();
        Floor(0);
        Floor(6.5f);
        var link = Put("ladder", new(10, 0, 2)).Add<WalkLink>();
        link.to = Put("top", new(10, 6.5f, 2));
        var walker = Send(new(-10, 0, 0), new(-30, 6.5f, 1));
        stage.Step(.1f);
        Assert.True(walker.PassesNear(new(10, 6.5f, 2)));
        stage.Run(20);
        Assert.InRange(walker.Position.X, -20, -19);
        Assert.Equal(6.5f, walker.Position.Y, .01f);
    }

    [Fact]
    public void Of_two_ladders_the_one_on_the_way_is_taken()
    {
        using var stage = new Stage();
        Floor(0);
        Floor(6.5f);
        // The ladder at 4 is nearer to the start, but leads 4 + 22 = 26 along X to the goal; the
        // one at -8 needs only 8 + 10 = 18.
        foreach (var x in (int[])[4, -8]) Put("ladder", new(x, 0, 2)).Add<WalkLink>().to = Put("top", new(x, 6.5f, 2));
        var walker = Send(default, new(-18, 6.5f, 0));
        stage.Step(.1f);
        Assert.True(walker.PassesNear(new(-8, 0, 2)));
    }

    [Fact]
    public void Without_a_way_a_walker_stays_and_says_so()
    {
        using var stage = new Stage();
        Floor(0);
        Floor(6.5f);
        var walker = Send(default, new(0, 6.5f, 0));
        stage.Run(1);
        Assert.True(walker.IsStuck);
        Assert.Equal(Vector3.Zero, walker.Position);
    }

    [Fact]
    public void A_crowd_finds_its_way_to_one_goal()
    {
        using var stage = new Stage();
        Floor(0, 200);
        Put("wall", new(0, 0, -1)).Add<WalkObstacle>().size = new(1, 4);
        var crowd = Enumerable.Range(0, 300).Select(i => Send(new(60 + i % 30, 0, i % 5 - 2), new(-90, 0, 0))).ToArray();
        // The last ones start at 89 and have 179 to go, about 45 seconds at a speed of 4. That
        // leaves some 5 for the way round the wall.
        stage.Run(50, .1f);
        Assert.All(crowd, walker => Assert.InRange(walker.Position.X, -91, -89));
    }
}
