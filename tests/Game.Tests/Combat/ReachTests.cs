/*
 * Checks the searches of Reach by ball, box and line: who is found, in which order, what happens
 * when a search runs inside another, and what it costs in memory. Put builds monsters with several
 * colliders, so a body that is reported once per collider would show up as a repeated name, pair
 * or count.
 */
namespace Lamplight.Game.Tests.Combat;

public class ReachTests
{
    /// <summary>A monster as large as told, with two colliders and a third one on its back.</summary>
    static Monster Put(string name, float x)
    {
        var thing = new SceneObject(name) { Position = new(x, 0, 0), Layer = Layers.monLayer };
        thing.Add<SphereCollider>();
        thing.Add<BoxCollider>().size = new(1, 2, 1);
        // This collider sits on a child without a Monster of its own, so a hit on it has to lead
        // to the parent and still not count twice.
        new SceneObject("bag", thing) { Layer = Layers.monLayer }.Add<SphereCollider>();
        return thing.Add<Monster>();
    }

    [Fact]
    public void Whoever_is_in_reach_is_met_once_the_nearest_first()
    {
        using var stage = new Stage();
        foreach (var x in new[] { 3, -1, 9, 2 }) Put($"{x}", x);
        // The guest stands in the middle of the ball but on another layer and without a Monster,
        // so its name must not appear.
        new SceneObject("guest") { Layer = Layers.actorLayer }.Add<SphereCollider>();
        Assert.Equal("-1 2 3", Names(Reach.Ball<Monster>(stage, default, 5, Reach.Monsters)));
        // Order goes by distance from the box's centre at x 4: 3 is one away, 2 is two away. The
        // line below starts at x 20 and therefore meets 9 first and -1 last.
        Assert.Equal("3 2", Names(Reach.Box<Monster>(stage, new(4, 0, 0), new(2, 1, 1), Reach.Monsters)));
        Assert.Equal("9 3 2 -1", Names(Reach.Line<Monster>(stage, new(20, 0, 0), new(-5, 0, 0), Reach.Monsters)));
    }

    [Fact]
    public void A_hit_may_set_off_the_next_and_remove_who_was_still_to_come()
    {
        using var stage = new Stage();
        var monsters = new[] { Put("a", 0), Put("b", 1), Put("c", 2) };
        var met = new List<string>();
        foreach (Monster monster in Reach.Ball<Monster>(stage, default, 5, Reach.Monsters))
        {
            foreach (Monster other in Reach.Ball<Monster>(stage, monster.Position, 5, Reach.Monsters)) met.Add(monster.Name + other.Name);
            // The first round notes aa, ab, ac and then removes b. The outer search must skip b
            // and go on to c, whose own search finds c at distance 0 and a at 2: cc, ca.
            monsters[1].Object.Destroy();
        }
        Assert.Equal(["aa", "ab", "ac", "cc", "ca"], met);
    }

    [Fact]
    public void Asking_makes_no_garbage()
    {
        using var stage = new Stage();
        for (var i = 0; i < 50; i++) Put("m", i * .1f);
        // Fifty monsters from x 0 to 4.9 are met by the ball and again by the line, which makes
        // 100. This call also runs the code once before anything is measured.
        Assert.Equal(100, Ask());
        // The runtime itself takes a little now and then, while it improves the code; real garbage is there every time.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Garbage()));

        long Garbage()
        {
            // The counter belongs to this thread, so tests that run beside this one don't disturb
            // it.
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++) Ask();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        int Ask()
        {
            var count = 0;
            foreach (var _ in Reach.Ball<Monster>(stage, default, 20, Reach.Monsters)) count++;
            foreach (var _ in Reach.Line<Monster>(stage, new(-5, 0, 0), new(50, 0, 0), Reach.Monsters)) count++;
            return count;
        }
    }

    static string Names(Reached<Monster> reached)
    {
        var names = new List<string>();
        foreach (Monster monster in reached) names.Add(monster.Name);
        return string.Join(' ', names);
    }
}
