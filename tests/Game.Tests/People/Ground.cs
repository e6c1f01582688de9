/*
 * Sets up a small world for tests about people: a road at height 30.1 and two floors below it,
 * joined by ladders. The constructor readies a Play, lays the floors, links the ladders and tells
 * HomeFieldManager where people come in and leave. Afterwards tests add people with Person and
 * move time on with Run. Dispose ends the Play, so nothing made here should be used after it.
 */
using Lamplight.Engine.Walking;

namespace Lamplight.Game.Tests;

/// <summary>Two floors with a ladder, the road above them with both exits, and people on them.</summary>
public sealed class Ground : IDisposable
{
    public const float Upper = 23, Lower = 16.5f;

    public Play Play { get; }
    public Stage Stage => Play.Stage;
    public ClimbNode LadderTop { get; }
    public ClimbNode LadderFoot { get; }

    public Ground(int seed = 1)
    {
        Play = Play.Ready(seed: seed);
        Floor(30.1f, 130);
        Floor(Upper, 57);
        Floor(Lower, 57);
        (LadderTop, LadderFoot) = Ladder(-1, Upper, Lower);
        Ladder(-15.1f, 30.1f, Upper);
        // The road is 130 wide and centred on 0, so both exits, at -60 and 60, lie on it.
        HomeFieldManager.Instance.enterOrleaveArea = [Put("left end", -60, 30.1f), Put("right end", 60, 30.1f)];
    }

    void Floor(float height, float width) => Put("floor", 0, height, 2).Add(new WalkArea { size = new Vector2(width, 8) });

    (ClimbNode, ClimbNode) Ladder(float x, float top, float foot)
    {
        using var _ = Stage.Objects.Assemble();
        var (upper, lower) = (Node(x, top), Node(x, foot));
        (lower.next, upper.pre) = (upper, lower);
        lower.Object.Add(new WalkLink { to = upper.Object });
        return (upper, lower);
    }

    ClimbNode Node(float x, float y)
    {
        var thing = Put("ladder", x, y, 2.8f);
        thing.Add(new SphereCollider { isTrigger = true });
        return thing.Add<ClimbNode>();
    }

    SceneObject Put(string name, float x, float y, float z = 2) => new(name, stage: Stage) { Position = new Vector3(x, y, z) };

    /// <summary>Somebody of this kind, as the game makes people.</summary>
    public T Person<T>(int id, float x, float y = Upper, float z = 1) where T : ActorBase
    {
        // Ids from 900 to 999 come from the Actor folder and the admin table, others from the
        // client ones: 902 gives "Prefabs/Actor/902", 200 gives "Prefabs/Client/200".
        var folder = id is >= 900 and <= 999 ? "Actor" : "Client";
        var thing = Stage.Resources.Make($"Prefabs/{folder}/{id}")!;
        var person = thing.Get<T>()!;
        var table = id is >= 900 and <= 999 ? Play.Game.adminDefData : Play.Game.clientDefData;
        // A test may change this person's data, so it gets a copy and the table stays as it is for
        // the next one.
        person.data = table[id].Clone();
        thing.Position = new Vector3(x, y, z);
        // Comes last, so that Init finds the data and the place already set.
        person.Init();
        return person;
    }

    public void Run(float seconds) => Play.Run(seconds);

    public void Dispose() => Play.Dispose();
}
