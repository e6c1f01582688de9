using System.Numerics;

namespace Lamplight.Engine.Bodies;

/// <summary>What a ray met: the shape, where, and how far away.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, float Distance)
{
    public SceneObject Object => Collider.Object;
}

/// <summary>Questions about what lies where, triggers included.</summary>
public sealed partial class BodyWorld
{
    /// <summary>The first thing on the way.</summary>
    public Hit? Ray(Vector3 from, Vector3 way, float distance = 1000, int layers = LayerMask.All)
    {
        way = Vector3.Normalize(way);
        Hit? first = null;
        foreach (var collider in Asked(layers))
            if (collider.Shape.Distance(from, way, first?.Distance ?? distance) is { } at)
                first = new Hit(collider, from + way * at, at);
        return first;
    }

    /// <summary>All things on the way, nearest first; equally near ones in the order in which they were made.</summary>
    public List<Hit> RayAll(Vector3 from, Vector3 way, float distance = 1000, int layers = LayerMask.All)
    {
        var hits = new List<Hit>();
        RayAll(from, way, distance, layers, hits);
        return hits.Count < 2 ? hits : hits.OrderBy(hit => hit.Distance).ToList();
    }

    /// <summary>All things on the way, in no order, into a list that the asker keeps.</summary>
    public void RayAll(Vector3 from, Vector3 way, float distance, int layers, List<Hit> hits)
    {
        way = Vector3.Normalize(way);
        foreach (var collider in Asked(layers))
            if (collider.Shape.Distance(from, way, distance) is { } at) hits.Add(new Hit(collider, from + way * at, at));
    }

    /// <summary>All things in a ball, in no order, into a list that the asker keeps.</summary>
    public void InBall(Vector3 middle, float radius, int layers, List<Collider> found) => Overlap(Shape.Ball(middle, radius), layers, found);

    /// <summary>All things in an upright box, in no order, into a list that the asker keeps.</summary>
    public void InBox(Vector3 middle, Vector3 half, int layers, List<Collider> found) =>
        Overlap(Shape.Box(middle, half, Quaternion.Identity), layers, found);

    void Overlap(in Shape shape, int layers, List<Collider> found)
    {
        foreach (var collider in Asked(layers))
            if (collider.Shape.Meets(shape)) found.Add(collider);
    }

    AskedColliders Asked(int layers) => new(colliders, layers);

    /// <summary>Those on the layers asked for, each where it stands just now.</summary>
    struct AskedColliders(List<Collider> all, int layers)
    {
        int next;

        public Collider Current { get; private set; } = null!;
        public readonly AskedColliders GetEnumerator() => this;

        public bool MoveNext()
        {
            while (next < all.Count)
            {
                var collider = all[next++];
                if ((layers & 1 << collider.Layer) == 0) continue;
                collider.Refresh();
                Current = collider;
                return true;
            }
            return false;
        }
    }
}
