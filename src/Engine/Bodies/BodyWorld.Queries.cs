using System.Numerics;

namespace Lamplight.Engine.Bodies;

/// <summary>What a ray met: the shape, where, and how far away.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, float Distance)
{
    public SceneObject Object => Collider.Object;
}

/// <summary>Questions about what lies where, triggers included. Answers come nearest first.</summary>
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

    /// <summary>All things on the way.</summary>
    public List<Hit> RayAll(Vector3 from, Vector3 way, float distance = 1000, int layers = LayerMask.All)
    {
        way = Vector3.Normalize(way);
        var hits = new List<Hit>();
        foreach (var collider in Asked(layers))
            if (collider.Shape.Distance(from, way, distance) is { } at) hits.Add(new Hit(collider, from + way * at, at));
        return Nearest(hits, hit => hit.Distance);
    }

    public List<Collider> InBall(Vector3 middle, float radius, int layers = LayerMask.All) =>
        Overlap(Shape.Ball(middle, radius), layers);

    public List<Collider> InBox(Vector3 middle, Vector3 half, Quaternion? turn = null, int layers = LayerMask.All) =>
        Overlap(Shape.Box(middle, half, turn ?? Quaternion.Identity), layers);

    List<Collider> Overlap(Shape shape, int layers)
    {
        var found = new List<Collider>();
        foreach (var collider in Asked(layers))
            if (collider.Shape.Meets(shape)) found.Add(collider);
        return Nearest(found, collider => (collider.Object.WorldPosition - shape.Middle).LengthSquared());
    }

    IEnumerable<Collider> Asked(int layers)
    {
        foreach (var collider in colliders)
        {
            if ((layers & 1 << collider.Layer) == 0) continue;
            collider.Refresh();
            yield return collider;
        }
    }

    /// <summary>Equally near ones keep the order in which they were made.</summary>
    static List<T> Nearest<T>(List<T> found, Func<T, float> distance) =>
        found.Count < 2 ? found : found.OrderBy(distance).ToList();
}
