namespace Lamplight.Game.Platform;

/// <summary>Many small balls held together by springs, so that the whole of them wobbles, bulges and jumps.</summary>
public abstract class SoftBodyBase : Script
{
    const float Neighbours = 1.2f; // units within which two points hold each other

    readonly record struct Spring(Body A, Body B, float Length);

    public float springV = 10, damper = .2f;

    protected readonly List<Body> points = [];
    readonly List<Spring> springs = [];

    public Vector3 centerPos { get; private set; }

    /// <summary>Drops the old body and builds a new one where this object stands.</summary>
    protected void Build(IEnumerable<Vector3> places)
    {
        foreach (var point in points) point.Object.Destroy();
        points.Clear();
        springs.Clear();
        foreach (var place in places)
        {
            var point = Stage.Resources.Make("Platform/Workshop/SBPoint", Object)!;
            point.Position = place;
            points.Add(point.Get<Body>()!);
        }
        for (var i = 0; i < points.Count; i++)
            for (var j = 0; j < i; j++)
                if (Vector3.Distance(points[i].Position, points[j].Position) is < Neighbours and var length)
                    springs.Add(new Spring(points[i], points[j], length));
    }

    protected override void Update()
    {
        if (points.Count == 0) return;
        centerPos = points.Aggregate(Vector3.Zero, (sum, point) => sum + point.Position) / points.Count;
        foreach (var (a, b, length) in springs)
        {
            var way = b.Position - a.Position;
            if (way.Length() is not (> 1e-4f and var distance)) continue;
            way /= distance;
            var force = way * (springV * (distance - length) + damper * Vector3.Dot(b.Velocity - a.Velocity, way));
            a.AddForce(force);
            b.AddForce(-force);
        }
    }
}
